using System.Collections;

namespace Marrowick;

/// <summary>
/// Base of every screen and popup. Its constructor builds the looks and stands in a file of its own, WinUI.Layout.cs;
/// what the screen does stands in WinUI.cs. It says what it wants of board and top bar; <see cref="UIManager"/> sees to that.
/// </summary>
public abstract class UICanvas : Rect
{
    /// <summary>A tap that was meant for what was here before is over by then.</summary>
    protected const float c_Fresh = .3f;

    readonly string m_Language = Texts.Language;
    Tween? m_Closing;
    int m_Opening;

    protected UICanvas() => Stretch();

    /// <summary>A new one is made each time it opens.</summary>
    public bool IsDestroyOnClose { get; protected set; }

    /// <summary>What it was made for is over: the next opening makes a new one.</summary>
    public virtual bool IsOutdated => false;

    /// <summary>The time of what it offers is up, maybe while the player looks: it goes by itself, once nothing lies over it.</summary>
    protected internal virtual bool IsOver => false;

    /// <summary>The language was another one when it was made. Labels follow by themselves, amounts and arrows within pictures don't.</summary>
    protected bool IsOfOtherLanguage => m_Language != Texts.Language;

    /// <summary>
    /// Runs once, as the frame ends in which the screen begins to go. What follows is asked for here: it comes while this one still fades,
    /// so that nothing behind both flashes up.
    /// </summary>
    public event Action? Closed;

    /// <summary>Nothing can be seen behind it, so nothing there is drawn.</summary>
    public virtual bool CoversAll => false;

    /// <summary>The board takes no taps while it is open.</summary>
    public virtual bool BlocksBoard => false;

    /// <summary>It opens below what is open already.</summary>
    public virtual bool LiesBelow => false;

    /// <summary>What the top bar shows meanwhile; null leaves that to the screen below.</summary>
    public virtual TopBar? Bar => null;

    /// <summary>It only fades away now, and wants nothing any more.</summary>
    public bool Leaving => m_Closing is { Alive: true };

    /// <summary>It is open, and doesn't fade away.</summary>
    public bool IsHere => Active && !Leaving;

    /// <summary>It leaves, and nothing is to follow: whatever comes next needn't wait for its end.</summary>
    internal bool GivesWay => Leaving && Closed == null;

    /// <summary>The device's back key, while this screen was opened last.</summary>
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

    /// <summary>Above the top bar.</summary>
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

    /// <summary>Fades away in so many game seconds, unless it is opened again before. What leaves takes no taps any more.</summary>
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

    /// <summary>The way out of a screen that fills the window, in the same corner of all of them.</summary>
    /// <param name="part">Of the screen, if the cross belongs to that.</param>
    protected SlabButton AddCross(Rect? part = null) => (part ?? this).Add(new SlabButton(Hue.Coral, Glyph.Cross, 108)).At(942, 40);

    /// <summary>
    /// For answers that may come late, such as that of a film or the store: once this screen has closed, opened again or not, only the purse shows
    /// what they have brought.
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

    /// <summary>A film that brings something.</summary>
    /// <param name="book">Once it was seen, wherever the player is by then.</param>
    /// <param name="show">Only if this screen is still open.</param>
    protected void WatchFilm(SendRewardData film, Action book, Action show) => AdsManager.Ins.ShowRewardAds(film, book + WhileOpen(show));

    /// <summary>What is shown here stays for as long as the player likes: the next tap or key goes on, from the first moment on.</summary>
    /// <param name="atMost">For what only leads to something else: then it goes on by itself.</param>
    protected IEnumerator UntilTapped(float atMost = float.PositiveInfinity)
    {
        using var shield = GameManager.Ins.Block(this);
        yield return c_Fresh;
        yield return new Wait.Until(static () => IsTapped, atMost - c_Fresh);
    }

    /// <summary>Anywhere, or a key that does the same.</summary>
    protected static bool IsTapped => World.Current is { Pointer.Down: true } or { Keys.Enter: true } or { Keys.Back: true };

    internal void TellClosed()
    {
        var closed = Closed;
        Closed = null;
        foreach (var action in closed?.GetInvocationList() ?? []) World.Current.Guard((Action)action);
    }
}
