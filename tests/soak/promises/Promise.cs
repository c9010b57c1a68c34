namespace Marrowick.Soak;

/// <summary>
/// Something that players take for granted, whatever they do or leave undone. It is checked each time that home is free, and throws a
/// <see cref="Finding"/> if the game breaks it.
/// </summary>
abstract class Promise
{
    /// <summary>Checks the promise after a deed, when all that followed from it is over.</summary>
    public abstract void Ask(Regular life, Deed deed);
}
