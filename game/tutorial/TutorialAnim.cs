namespace Marrowick;

/// <summary>The lesson of the first level.</summary>
public sealed class TutorialAnim : Singleton<TutorialAnim>
{
    /// <summary>It leads the player's hand right now.</summary>
    public bool ToturialPlaying { get; set; }

    /// <summary>Puts its help panel away, if that shows.</summary>
    public void EndHelp() { }

    /// <summary>Begins, and listens to the notices of the player's taps until it is over.</summary>
    public void StartAnimTutorial() { }

    /// <summary>The player knows it all.</summary>
    public void SkipTutorial() => ToturialPlaying = false;
}
