namespace Marrowick;

/// <summary>
/// Base of an event's invitation: a sheet in its colour, in the upper part a view of its place, below that the name, what has to be
/// done, and one green button.
/// </summary>
public abstract class EventPopup : PopupUI
{
    const float c_Wide = 940;

    /// <param name="task">Key of the text on the plate; golden from <c>&lt;color=#FFC12B&gt;</c> to <c>&lt;/color&gt;</c>.</param>
    /// <param name="tall">Of the whole sheet. What is left between ribbon and plate belongs to the event.</param>
    /// <param name="view">Height of the view.</param>
    /// <param name="hasButton">Without one, the plate stands at the foot of the sheet.</param>
    /// <param name="number">Filled into the task.</param>
    protected EventPopup(string title, string task, Hue hue, float tall, float view, bool hasButton = true, int? number = null)
        : base(new PopupFrame(new TitleRibbon(hue, title, 740, 150), new Frame(hue), c_Wide, tall))
    {
        IsDestroyOnClose = true;
        View = Sheet.Add(new Rect { Clip = Clip.Round(46) }).Box(12, 6, c_Wide - 24, view);
        Sheet.Add(new Image(new Frame(hue) { Hollow = true }, c_Wide, tall));
        Hero = Sheet.Add(new Rect(c_Wide, tall));
        Frame.Ribbon.Anchored = new Vector2(0, -view - 5);
        Frame.Ribbon.ToFront();
        Frame.CloseButton.ToFront();
        var plate = Sheet.Add(new Image(new NotePlate(hue), 820, 150)).At(60, tall - (hasButton ? 428 : 238));
        plate.Add(new Label(Letters.On(hue, Letters.Body) with { Drop = 0 }, "", 780, 130) { Wrap = true }).Say(task, number);
        StartButton = Sheet.Add(new TextButton(Hue.Leaf, "StartButton", 480, 160)).At(230, tall - 228);
        StartButton.SetActive(hasButton);
        StartButton.SetListener(() => Close(c_FadeTime));
        StartButton.Breathe();
    }

    public override TopBar? Bar => TopBar.Hidden;

    /// <summary>The rules, for an event that tells them with its first invitation.</summary>
    protected InfoPanel? Rules { get; init; }

    /// <summary>Shows the place; what is larger is cut off at the frame.</summary>
    protected Rect View { get; }

    /// <summary>Over view and frame, as large as the sheet: for what stands out.</summary>
    protected Rect Hero { get; }

    protected TextButton StartButton { get; }

    /// <summary>What is heard when it opens.</summary>
    protected virtual string Jingle => AudioControler.RaceStreakPopupOpen;

    public override void Open()
    {
        base.Open();
        AudioControler.Ins.PlayAudio(Jingle, .6f);
        if (IsFirstLook() && Rules != null) Explain(); // at once: the invitation is read when they have gone
    }

    /// <summary>The player hasn't read the rules yet. Says so once.</summary>
    protected virtual bool IsFirstLook() => false;

    protected virtual void Explain()
    {
        if (!Leaving) Rules!.Open(byItself: true);
    }

    public override void BackKey()
    {
        if (Rules is { Active: true }) Rules.Frame.CloseButton.Click();
        else base.BackKey();
    }
}
