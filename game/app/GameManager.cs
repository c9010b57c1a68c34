namespace Marrowick;

/// <summary>Runs the game scene: start order, the five tabs, the input blocker, what is saved when the player leaves.</summary>
public class GameManager : Singleton<GameManager>
{
    public GameState CurrenGameState { get; private set; }

    /// <summary>For those who build the game: no analytics, device clock, cheat panel.</summary>
    public bool IsCheat { get; set; }

    /// <summary>Rewarded ads pay out without being shown.</summary>
    public bool OffAdsReward { get; set; }

    public bool RemoveAds { get; set; }

    /// <summary>Tab taps are ignored meanwhile.</summary>
    public bool DelayChangeTab { get; set; }

    /// <summary>Ads for more moves left today.</summary>
    public int RewardPerDay { get; set; }

    /// <summary>Ads for the extra dock left today.</summary>
    public int RewardPerDayBuySlot { get; set; }

    public bool DoneInitGameManger { get; private set; }

    /// <summary>Product of a purchase that was granted while loading, for the home screen to show.</summary>
    public string ProductIdClaim { get; set; } = "";

    public int LastIndexCardStreak { get; set; } = 1;

    public void ChangeState(GameState State) => CurrenGameState = State;

    /// <summary>A full-screen shield against taps between two popups. It doesn't count: the last call wins.</summary>
    public void Block(bool isBlock) { }

    /// <summary>From a level back to the home screen.</summary>
    public void GoHome() { }
}
