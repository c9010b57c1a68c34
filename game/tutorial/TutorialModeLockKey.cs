namespace Marrowick;

/// <summary>The lesson of keys and locks.</summary>
public sealed class TutorialModeLockKey : Singleton<TutorialModeLockKey>
{
    public bool IstuorialModeLockKey { get; set; }

    /// <summary>Puts its help panel away, if that shows.</summary>
    public void EndHelp() { }

    /// <summary>Begins, and listens to the notices of the player's taps until it is over.</summary>
    public void StartTutorialModeLockKey() { }
}
