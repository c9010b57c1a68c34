using System.Collections;

namespace Marrowick;

/// <summary>
/// Base of an event's full screen, with what all of them have in the same places: ribbon, clock, close button, and the panel with the
/// rules. The event adds its own contents to <see cref="Place"/>, behind those.
/// </summary>
public abstract class EventScreen : CoveringUI
{
    /// <summary>Seconds that a new player sees the screen before the rules open: too short to find something to tap.</summary>
    const float c_FirstLook = .8f;

    readonly InfoPanel? m_Info;
    readonly Tips m_Tips;
    Routine? m_Look;

    /// <param name="left">Returns the time until the event is over.</param>
    /// <param name="rules">Lines that explain the event, each with a picture and the key of its text.</param>
    protected EventScreen(string title, Hue hue, Func<TimeSpan> left, params (Look Picture, string Key)[] rules)
        : this(left, new InfoPanel("HowItWorks", rules)) =>
        Ribbon = Add(new TitleRibbon(hue, title, 610, 134)).At(235, 36);

    /// <summary>For a screen whose heading is part of its scenery instead of a ribbon.</summary>
    /// <param name="rules">Panel with the rules. Null for a screen that explains itself.</param>
    protected EventScreen(Func<TimeSpan> left, InfoPanel? rules)
    {
        Place = Add(new Rect { Touch = true }.Stretch());
        CloseButton = AddCross();
        CloseButton.SetListener(() => Close(c_FadeTime));
        Clock = Add(new EventClock(left)).At(46, 214);
        m_Tips = Add(new Tips());
        if (rules == null) return;
        InfoButton = Add(new SlabButton(Hue.Lagoon, Glyph.Info, 108)).At(30, 40);
        InfoButton.SetListener(() => Explain());
        m_Info = Add(rules);
    }

    /// <summary>Area for the event's own contents. Fills the screen.</summary>
    protected Rect Place { get; }

    /// <summary>Heading, or whatever else stands where the purse appears. It fades out for that. Null where no rewards fly.</summary>
    protected Rect? Ribbon { get; init; }

    protected SlabButton CloseButton { get; }

    /// <summary>Opens the rules. Null for a screen that explains itself.</summary>
    protected SlabButton? InfoButton { get; }

    protected EventClock Clock { get; }

    /// <summary>Fills and opens the screen. If that fails, it closes again: half a screen might have no way out.</summary>
    public override void Open()
    {
        IsIntroducing = IsFirstLook(); // first, because the player's first round may begin with this
        base.Open();
        if (!World.Current.Guard(Configure)) CloseDirectly();
        else if (IsIntroducing) Introduce();
    }

    /// <summary>Returns true if the player hasn't seen the event's rules yet. Further calls return false.</summary>
    protected virtual bool IsFirstLook() => false;

    /// <summary>Updates the screen to the event's current state.</summary>
    protected abstract void Configure();

    /// <summary>Opens the panel with the rules.</summary>
    /// <param name="byItself">True if the player hasn't asked for the rules.</param>
    public void Explain(bool byItself = false)
    {
        HideTip();
        AudioControler.Ins.PlayAudio(Lesson, .6f);
        m_Info?.Open(byItself);
    }

    /// <summary>True while a new player hasn't read the rules to their end. Nothing else asks for a tap until then.</summary>
    protected bool IsIntroducing { get; private set; }

    /// <summary>True while the rules are open.</summary>
    protected bool IsExplaining => m_Info is { Active: true };

    /// <summary>Sound that plays when the rules open.</summary>
    protected virtual string Lesson => AudioControler.RaceStreakTutorial;

    /// <summary>Sound that plays when the screen introduces itself.</summary>
    protected virtual string Jingle => AudioControler.StreakTutorial;

    /// <summary>Shows a new player around the screen, then opens the rules. A tap skips to the rules.</summary>
    public void Introduce()
    {
        AudioControler.Ins.PlayAudio(Jingle, .6f);
        Run(Introduction());
    }

    IEnumerator Introduction()
    {
        m_Look = Run(ShowAround());
        yield return new Wait.Until(() => !m_Look.Running || IsTapped());
        m_Look.Stop();
        if (Leaving) yield break; // the tap was on the cross
        Explain(byItself: true);
        yield return new Wait.Until(() => !IsExplaining);
        IsIntroducing = false;
        PointOut();

        bool IsTapped() => World.Current.Pointer is { Down: true, IsStray: false } && UIManager.Ins.BackTopUI == this && !GameManager.Ins.IsBlocked;
    }

    /// <summary>Leads the eye over the screen once, before the rules open.</summary>
    protected virtual IEnumerator ShowAround()
    {
        yield return c_FirstLook;
    }

    /// <summary>Called when a new player has read the rules. Points out what there is to win, or what to do first.</summary>
    protected virtual void PointOut() { }

    /// <summary>Fades the list out and in again at another offset: too far to scroll, and a jump would look like a fault.</summary>
    protected static void Cut(ScrollView list, float offset, Action then) => list.FadeTo(0, .15f).OnDone(() =>
    {
        list.Offset = offset;
        list.FadeTo(1, .25f);
        then();
    });

    /// <summary>Button that the back key presses.</summary>
    protected virtual SlabButton WayOut => CloseButton;

    public override void BackKey()
    {
        if (m_Look is { Running: true }) m_Look.Stop();
        else (m_Info is { Active: true } ? m_Info.Frame.CloseButton : WayOut).Click();
    }

    public override void Close(float delayTime)
    {
        HideTip();
        base.Close(delayTime);
    }

    protected override void OnFrame()
    {
        if (Ribbon != null) HighCanvas.Ins.Displace(Ribbon);
    }

    // Bubbles

    /// <summary>Hides each bubble as soon as this list is scrolled, since what it explains moves away.</summary>
    protected void HideTipsWith(ScrollView list) => m_Tips.HideWith(list);

    /// <summary>Opens a bubble that points at <paramref name="about"/>.</summary>
    /// <param name="offset">Where the tip points, from the middle of <paramref name="about"/>.</param>
    protected void Tell(Bubble bubble, Rect about, Vector2 offset) => m_Tips.Tell(bubble, about, offset);

    /// <summary>Opens a bubble with a text above <paramref name="about"/>.</summary>
    protected void Tell(string key, Rect about, Vector2 offset, params object?[] args) => m_Tips.Tell(Texts.Get(key, args), about, offset);

    /// <summary>Hides the bubble after a moment, for what is read at a glance.</summary>
    protected void HideTipSoon() => m_Tips.HideSoon();

    protected void HideTip() => m_Tips.Hide();
}
