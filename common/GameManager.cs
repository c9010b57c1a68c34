namespace Marrowick;

/// <summary>
/// Where the player is, and the shield against their taps: what every floor asks. In the whole game it is a MarketManager, which adds
/// pages, tabs and the start.
/// </summary>
public class GameManager : Singleton<GameManager>
{
    readonly Shield m_Shield;

    public GameManager()
    {
        Stretch();
        m_Shield = Add(new Shield());
    }

    public GameState CurrenGameState { get; private set; }

    /// <summary>For those who build the game: no analytics, device clock, cheat panel.</summary>
    public bool IsCheat { get; set; }

    /// <summary>Rewarded ads pay out without being shown.</summary>
    public bool OffAdsReward { get; set; }

    /// <summary>It was paid for, or no network is in use: ads come only where the player asks for one.</summary>
    public static bool RemoveAds
    {
        get => PaidOrders.RemoveAds.Value || AdsManager.Ins.AdsType == AdsType.None;
        set => PaidOrders.RemoveAds.Value = value;
    }

    public void ChangeState(GameState State) => CurrenGameState = State;

    /// <summary>
    /// Nothing can be tapped until the handle is given back, the holder is hidden or the time is over. Of several holds the last one counts.
    /// In a routine: <c>using var shield = GameManager.Ins.Block(this);</c>
    /// </summary>
    public IDisposable Block(Node holder, float seconds = float.PositiveInfinity) => m_Shield.Take(holder, seconds);

    public bool IsBlocked => m_Shield.Active;

    /// <summary>From a level back to where it was begun.</summary>
    public virtual void GoHome() { }

    /// <summary>Other progress has come in: every manager reads its state again.</summary>
    public virtual void ReadAgain() { }
}
