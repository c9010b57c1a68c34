namespace Marrowick;

/// <summary>The lesson of ordered topics.</summary>
public sealed class TutorialModeOder : Singleton<TutorialModeOder>
{
    public bool IstuorialModeOder { get; set; }

    /// <summary>Puts its help panel away, if that shows.</summary>
    public void EndHelp() { }

    /// <summary>Begins, and listens to the notices of the player's taps until it is over.</summary>
    public void StartTutorialModeOder() { }
}
