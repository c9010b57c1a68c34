namespace Marrowick.Soak;

/// <summary>
/// Something that players take for granted, whatever they do or leave undone. It is asked each time that home is free, and throws a
/// <see cref="Finding"/> when the game breaks its word.
/// </summary>
abstract class Promise
{
    /// <summary>This has been done, and all that came of it is over.</summary>
    public abstract void Ask(Regular life, Deed deed);
}
