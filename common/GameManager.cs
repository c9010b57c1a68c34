namespace Marrowick;

/// <summary>
/// Knows whether the player is at home or in a level, and holds the shield against taps. In the whole game it is a MarketManager, which
/// adds pages, tabs and the start.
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

    /// <summary>True for developers and testers: no analytics, the device's own clock, and the cheat panel.</summary>
    public bool IsCheat { get; set; }

    /// <summary>True if rewarded ads pay out without being shown.</summary>
    public bool OffAdsReward { get; set; }

    /// <summary>
    /// True if the player has paid to remove ads, or no ad network is in use. Ads then only come where the player asks for one.
    /// </summary>
    public static bool RemoveAds
    {
        get => PaidOrders.RemoveAds.Value || AdsManager.Ins.AdsType == AdsType.None;
        set => PaidOrders.RemoveAds.Value = value;
    }

    public void ChangeState(GameState State) => CurrenGameState = State;

    /// <summary>
    /// Blocks all taps until the returned handle is disposed, the holder is hidden or the time is over. If there are several blocks, the
    /// last one to end counts. In a routine: <c>using var shield = GameManager.Ins.Block(this);</c>
    /// </summary>
    public IDisposable Block(Node holder, float seconds = float.PositiveInfinity) => m_Shield.Take(holder, seconds);

    public bool IsBlocked => m_Shield.Active;

    /// <summary>Leads from a level back to where it was started.</summary>
    public virtual void GoHome() { }

    /// <summary>Lets every manager read its state again, because other progress has come in.</summary>
    public virtual void ReadAgain() { }
}
