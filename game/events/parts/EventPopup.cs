namespace Marrowick;

/// <summary>
/// Base of an event's invitation. From top to bottom: a view of the event's place, its name, the task, and one green button.
/// </summary>
public abstract class EventPopup : PopupUI
{
    const float c_Wide = 940;

    /// <param name="task">Key of the text on the plate. Words in <c>&lt;color=#FFC12B&gt;</c> … <c>&lt;/color&gt;</c> are golden.</param>
    /// <param name="tall">Height of the whole sheet. The space between ribbon and plate is left to the event.</param>
    /// <param name="view">Height of the view.</param>
    /// <param name="hasButton">Without a button, the plate stands at the foot of the sheet.</param>
    /// <param name="number">Number that is filled into the task.</param>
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

    /// <summary>Panel with the rules. Null unless the event explains them with its first invitation.</summary>
    protected InfoPanel? Rules { get; init; }

    /// <summary>View of the event's place, clipped to the frame.</summary>
    protected Rect View { get; }

    /// <summary>
    /// Layer for pictures that may reach over the frame. It lies in front of <see cref="View"/> and frame, and is as large as the sheet.
    /// </summary>
    protected Rect Hero { get; }

    protected TextButton StartButton { get; }

    /// <summary>Sound that plays when the popup opens.</summary>
    protected virtual string Jingle => AudioControler.RaceStreakPopupOpen;

    public override void Open()
    {
        base.Open();
        AudioControler.Ins.PlayAudio(Jingle, .6f);
        if (IsFirstLook() && Rules != null) Explain(); // the player reads the invitation after closing the rules
    }

    /// <summary>Returns true if the player hasn't seen the rules yet. Further calls return false.</summary>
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
