using System.Collections;

namespace Marrowick;

/// <summary>
/// Base of every screen and popup. Its constructor builds the looks and stands in a file of its own, WinUI.Layout.cs;
/// what the screen does stands in WinUI.cs. It says what it wants of board and top bar; <see cref="UIManager"/> sees to that.
/// </summary>
public abstract class UICanvas : Rect
{
    /// <summary>Seconds after which a tap can't have been meant for what was here before.</summary>
    protected const float c_Fresh = .3f;

    readonly string m_Language = Texts.Language;
    Tween? m_Closing;
    int m_Opening;

    protected UICanvas() => Stretch();

    /// <summary>True if the screen is destroyed when it closes, and made anew each time it opens.</summary>
    public bool IsDestroyOnClose { get; protected set; }

    /// <summary>True if what the screen was made for is over, so that the next opening makes a new one.</summary>
    public virtual bool IsOutdated => false;

    /// <summary>
    /// True if the time of an offer is up, maybe while the player looks. Its screen closes by itself, once nothing lies over it.
    /// </summary>
    protected internal virtual bool IsOver => false;

    /// <summary>
    /// True if the language has changed since the screen was made. Labels follow by themselves, amounts and arrows within pictures don't.
    /// </summary>
    protected bool IsOfOtherLanguage => m_Language != Texts.Language;

    /// <summary>
    /// Called once, as the frame ends in which the screen begins to close. Whatever follows is asked for here: it comes while this one
    /// still fades, so that nothing behind both flashes up.
    /// </summary>
    public event Action? Closed;

    /// <summary>True if nothing can be seen behind the screen, so that nothing there is drawn.</summary>
    public virtual bool CoversAll => false;

    /// <summary>True if the board takes no taps while the screen is open.</summary>
    public virtual bool BlocksBoard => false;

    /// <summary>True if the screen opens below those that are open already.</summary>
    public virtual bool LiesBelow => false;

    /// <summary>What the top bar shows while the screen is open. Null leaves that to the screen below.</summary>
    public virtual TopBar? Bar => null;

    /// <summary>True while the screen fades away. Its wishes for the board and the top bar no longer count then.</summary>
    public bool Leaving => m_Closing is { Alive: true };

    /// <summary>True if the screen is open and doesn't fade away.</summary>
    public bool IsHere => Active && !Leaving;

    /// <summary>True if the screen fades away and nothing is to follow, so that the next one needn't wait for its end.</summary>
    internal bool GivesWay => Leaving && Closed == null;

    /// <summary>Called for the device's back key, if this screen was opened last.</summary>
    public virtual void BackKey() { }

    public virtual void Open()
    {
        if (!Active || Leaving) m_Opening++;
        m_Closing?.Kill();
        SetActive(true);
        UIManager.Ins.canvasParentTF.Add(this); // in front of the others, wherever it was
        UIManager.Ins.Opened(this);
        this.KillTweens();
        (Alpha, Interactable) = (1, true);
    }

    /// <summary>Opens the screen above the top bar.</summary>
    public virtual void OpenInHight()
    {
        Open();
        SetParent(UIManager.Ins.canvasHight);
    }

    public virtual void CloseDirectly()
    {
        m_Closing?.Kill();
        SetActive(false);
        if (IsDestroyOnClose) Destroy();
        else ToBack();
    }

    /// <summary>Fades the screen away in this many game seconds, unless it is opened again before. It takes no more taps.</summary>
    public virtual void Close(float delayTime)
    {
        m_Closing?.Kill();
        this.KillTweens();
        if (delayTime <= 0)
        {
            CloseDirectly();
            return;
        }
        Interactable = false;
        this.FadeTo(0, delayTime).Ease(Ease.InOutSine);
        m_Closing = Tween.Call(delayTime, CloseDirectly).Link(this);
    }

    /// <summary>Adds the cross that closes a screen. It has the same corner on all screens that fill the window.</summary>
    /// <param name="part">Part of the screen that the cross belongs to. Null: the screen itself.</param>
    protected SlabButton AddCross(Rect? part = null) => (part ?? this).Add(new SlabButton(Hue.Coral, Glyph.Cross, 108)).At(942, 40);

    /// <summary>
    /// Returns an action that only runs while the screen is open, for answers that may come late, such as that of a rewarded ad or the
    /// store. Once the screen has closed, opened again or not, only the purse shows what they have brought.
    /// </summary>
    protected Action WhileOpen(Action action)
    {
        var opening = m_Opening;
        return () =>
        {
            if (opening == m_Opening && IsHere) action();
            else if (HighCanvas.ExistsInScene()) HighCanvas.Ins.LoadCointAndHeart();
        };
    }

    /// <summary>Shows a rewarded ad.</summary>
    /// <param name="book">Books what the ad brings once it was seen, wherever the player is by then.</param>
    /// <param name="show">Shows what the ad has brought, but only if this screen is still open.</param>
    protected void WatchAd(SendRewardData labels, Action book, Action show) => AdsManager.Ins.ShowRewardAds(labels, book + WhileOpen(show));

    /// <summary>Waits for the next tap or key, so that the player can look for as long as they like.</summary>
    /// <param name="atMost">Seconds after which it goes on by itself, for what only leads to something else.</param>
    protected IEnumerator UntilTapped(float atMost = float.PositiveInfinity)
    {
        using var shield = GameManager.Ins.Block(this);
        yield return c_Fresh;
        yield return new Wait.Until(static () => IsTapped, atMost - c_Fresh);
    }

    /// <summary>True if the player taps anywhere, or presses a key that does the same.</summary>
    protected static bool IsTapped => World.Current is { Pointer.Down: true } or { Keys.Enter: true } or { Keys.Back: true };

    internal void TellClosed()
    {
        var closed = Closed;
        Closed = null;
        foreach (var action in closed?.GetInvocationList() ?? []) World.Current.Guard((Action)action);
    }
}
