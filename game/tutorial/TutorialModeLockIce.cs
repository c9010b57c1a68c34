namespace Marrowick;

/// <summary>The lesson of frozen topic docks.</summary>
public sealed class TutorialModeLockIce : Singleton<TutorialModeLockIce>
{
    public bool IstuorialModeLockIce { get; set; }

    /// <summary>Puts its help panel away, if that shows.</summary>
    public void EndHelp() { }

    /// <summary>Begins, and listens to the notices of the player's taps until it is over.</summary>
    public void StartTutorialModeLockIce() { }
}
