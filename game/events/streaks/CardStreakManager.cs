namespace Marrowick;

/// <summary>Prizes for levels won in a row.</summary>
public class CardStreakManager : Singleton<CardStreakManager>
{
    public void Initialized() { }

    /// <summary>Home shows its tutorial the next time.</summary>
    public bool NeedShowTutorial { get; private set; }

    public bool IsEventActive() => false;

    public bool CanClaimReward() => false;

    /// <summary>A loss would end a run of wins.</summary>
    public bool CanShowLoseSectionOnPopup() => false;

    public void OnWin() { }
    public void LoseStreak() { }
}
