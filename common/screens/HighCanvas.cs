namespace Marrowick;

/// <summary>
/// The bar over all screens with coins and hearts, and what else lies above them: toasts, notices, flying rewards,
/// the ad cover and the change between home and a level.
/// </summary>
public partial class HighCanvas : Singleton<HighCanvas>
{
    /// <summary>Seconds for which the player can look at a new number.</summary>
    const float c_Look = .5f;

    TopBar m_Bar;

    /// <summary>Game seconds until which the player reads what has come.</summary>
    double m_LookEnd;

    /// <summary>
    /// True if something was flying to the bar when the cover closed. It arrives above the cover, or even over the next level.
    /// </summary>
    public bool IsCarried { get; private set; }

    /// <summary>How many things fly to the bar right now.</summary>
    public int PopupIconHudPushCount { get; private set; }

    protected override void OnEnabled() => this.Listen<OnAdBreak>(message => m_AdBreak.Show(message.IsActive));

    // What the bar shows, and when

    /// <summary>True if everything has landed at the bar, and its numbers stand still.</summary>
    public bool IsSettled => PopupIconHudPushCount == 0 && !IsCounting;

    /// <summary>True if something flies to the bar, or landed there a moment ago.</summary>
    public bool IsLookedAt => PopupIconHudPushCount > 0 || World.Current.Clock.Time < m_LookEnd;

    /// <summary>Shows the bar as the open screens want it.</summary>
    protected override void OnLate()
    {
        if (UIManager.Ins.Bar != m_Bar)
        {
            m_Bar = UIManager.Ins.Bar;
            if (m_Bar != TopBar.Hidden) Arrange(m_Bar); // while it slides away, it keeps its looks
            else if (PopupIconHudPushCount == 0 && !IsCovered) m_LookEnd = 0; // nothing flies any more, and the next title stands there
            LoadHeart();
        }
        if (!IsCounting) ShowCoins(CurrencyManager.Ins.SeenCoins);
        var isLookedAt = IsLookedAt;
        if (isLookedAt && !IsSettled) m_LookEnd = World.Current.Clock.Time + c_Look;
        Carry(isLookedAt && (IsCovered || IsCarried));
        var on = m_Bar != TopBar.Hidden || isLookedAt;
        if (on != ShowsBar) ShowMain(on);
        m_Main.BlocksInput = m_Bar != TopBar.Hidden && !IsCarried;
    }

    void Carry(bool on)
    {
        if (on == IsCarried) return;
        IsCarried = on;
        foreach (var part in (Rect[])[m_Main, Flights]) (part.Layer, part.Order) = (on ? Layers.Top : null, on ? GameTransition.Above : 0);
    }

    public bool ShowsBar { get; private set; }

    /// <summary>Fades signs out where the bar shows, and in again when it leaves. Their screen must call this in each frame.</summary>
    public void Displace(params ReadOnlySpan<Rect> signs)
    {
        var way = ShowsBar ? -5 : 5;
        foreach (var sign in signs) sign.Alpha = Math.Clamp(sign.Alpha + way * World.Current.Clock.Delta, 0, 1);
    }

    void ShowMain(bool on)
    {
        ShowsBar = on;
        m_Main.Fade(on, .2f).Real();
        if (!on || m_Bar != TopBar.Hidden) return;
        Arrange(TopBar.Plain); // the bar comes only for what flies there
        LoadHeart();
    }

    /// <summary>Shows the bar until the matching pop, while something flies to it.</summary>
    public void PushPopupIconHudForFly() => PopupIconHudPushCount++;

    public void PopPopupIconHudForFly() => PopupIconHudPushCount = Math.Max(0, PopupIconHudPushCount - 1);

    /// <summary>Starts a flight to the bar in the next frame, above what opens in this one. It counts as flying from now on.</summary>
    public void SetOut(Action flight)
    {
        PushPopupIconHudForFly();
        Tween.Call(0, () =>
        {
            flight();
            PopPopupIconHudForFly();
        }, real: true).Link(this);
    }

    // What lies above the screens

    /// <summary>True while the cover hides the change between home and a level.</summary>
    public bool IsCovered => m_Transition is { Active: true, IsOpening: false };

    /// <summary>Covers the screen, changes what is behind, and uncovers it.</summary>
    public void GameTransitionEvent(Action? EventCenter, Action? EventEnd = null) => m_Transition.Play(EventCenter, EventEnd);
}
