namespace Marrowick;

/// <summary>The seven days of the sky streak.</summary>
public class SkyStreakManager : Singleton<SkyStreakManager>
{
    public void Initialized() { }

    /// <summary>Home shows its tutorial the next time.</summary>
    public bool NeedShowTutorial { get; private set; }

    /// <summary>A loss would cost progress.</summary>
    public bool CanShowLoseSectionOnPopup() => false;

    public void OnWin() { }
    public void OnLose() { }
}
