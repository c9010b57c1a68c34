using System.Collections;

namespace Marrowick;

/// <summary>
/// Base of an event's own screen. It brings what all of them have in the same places: ribbon, clock, the way out, and the panel that
/// explains the event. The event adds its world and contents to <see cref="Place"/>, behind those.
/// </summary>
public abstract class EventScreen : CoveringUI
{
    /// <summary>For a first look at it. The rules come before the player has found something to tap.</summary>
    const float c_FirstLook = .8f;

    readonly InfoPanel? m_Info;
    readonly Tips m_Tips;
    Routine? m_Look;

    /// <param name="left">Until the event is over.</param>
    /// <param name="rules">Pictures and keys of the lines that explain it.</param>
    protected EventScreen(string title, Hue hue, Func<TimeSpan> left, params (Look Picture, string Key)[] rules)
        : this(left, new InfoPanel("HowItWorks", rules)) =>
        Ribbon = Add(new TitleRibbon(hue, title, 610, 134)).At(235, 36);

    /// <summary>For one whose heading belongs to its world.</summary>
    /// <param name="rules">Null for a screen that explains itself.</param>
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

    /// <summary>Fills the screen.</summary>
    protected Rect Place { get; }

    /// <summary>Its heading, or whatever else stands in the place of the purse. Null where no rewards fly.</summary>
    protected Rect? Ribbon { get; init; }

    protected SlabButton CloseButton { get; }

    /// <summary>To the rules. Null for a screen that explains itself.</summary>
    protected SlabButton? InfoButton { get; }

    protected EventClock Clock { get; }

    /// <summary>One that can't be filled closes again: half of it might have no way out.</summary>
    public override void Open()
    {
        IsIntroducing = IsFirstLook(); // its days may begin with that
        base.Open();
        if (!World.Current.Guard(Configure)) CloseDirectly();
        else if (IsIntroducing) Introduce();
    }

    /// <summary>The player hasn't seen the event's rules yet, whoever opens it. Says so once.</summary>
    protected virtual bool IsFirstLook() => false;

    /// <summary>Shows what stands now.</summary>
    protected abstract void Configure();

    /// <summary>The rules, line by line.</summary>
    /// <param name="byItself">Nobody has asked for them.</param>
    public void Explain(bool byItself = false)
    {
        HideTip();
        AudioControler.Ins.PlayAudio(Lesson, .6f);
        m_Info?.Open(byItself);
    }

    /// <summary>The player is new here and hasn't read the rules to their end: nothing else asks for a tap.</summary>
    protected bool IsIntroducing { get; private set; }

    /// <summary>The player reads the rules.</summary>
    protected bool IsExplaining => m_Info is { Active: true };

    /// <summary>What is heard with the rules.</summary>
    protected virtual string Lesson => AudioControler.RaceStreakTutorial;

    /// <summary>What is heard when it comes for the first time.</summary>
    protected virtual string Jingle => AudioControler.StreakTutorial;

    /// <summary>The first time: a look at it, then the rules. A tap goes there at once.</summary>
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

    /// <summary>Leads the eye over the screen once.</summary>
    protected virtual IEnumerator ShowAround()
    {
        yield return c_FirstLook;
    }

    /// <summary>With the rules read, the player sees what there is to win, or hears what to do first.</summary>
    protected virtual void PointOut() { }

    /// <summary>A look over a list begins at one of its ends. It fades there: too far to glide, and a jump would look like a fault.</summary>
    protected static void Cut(ScrollView list, float offset, Action then) => list.FadeTo(0, .15f).OnDone(() =>
    {
        list.Offset = offset;
        list.FadeTo(1, .25f);
        then();
    });

    /// <summary>What the back key taps.</summary>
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

    /// <summary>What they explain moves with this list.</summary>
    protected void HideTipsWith(ScrollView list) => m_Tips.HideWith(list);

    /// <summary>Opens a bubble whose tip points there.</summary>
    /// <param name="offset">From the middle of what it explains.</param>
    protected void Tell(Bubble bubble, Rect about, Vector2 offset) => m_Tips.Tell(bubble, about, offset);

    /// <summary>The same with a text alone, above what it explains.</summary>
    protected void Tell(string key, Rect about, Vector2 offset, params object?[] args) => m_Tips.Tell(Texts.Get(key, args), about, offset);

    /// <summary>For what is read at a glance.</summary>
    protected void HideTipSoon() => m_Tips.HideSoon();

    protected void HideTip() => m_Tips.Hide();
}
