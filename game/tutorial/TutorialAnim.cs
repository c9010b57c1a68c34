namespace Marrowick;

/// <summary>The lesson of the first level.</summary>
public sealed class TutorialAnim : Singleton<TutorialAnim>
{
    /// <summary>It leads the player's hand right now.</summary>
    public bool ToturialPlaying { get; set; }
}
