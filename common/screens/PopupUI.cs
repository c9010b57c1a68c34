namespace Marrowick;

/// <summary>
/// Base of popups with the usual frame: they grow in over a dimmed screen and shrink away, the cross closes them, and until then the
/// board waits.
/// </summary>
public abstract class PopupUI : UICanvas
{
    protected const float c_FadeTime = .25f;

    protected PopupUI(string title, float width, float height, Hue? ribbon = null) : this(new PopupFrame(title, width, height, ribbon)) { }

    protected PopupUI(PopupFrame frame)
    {
        Frame = Add(frame);
        Frame.CloseButton.SetListener(() => Close(c_FadeTime));
    }

    protected PopupFrame Frame { get; }
    protected Rect Sheet => Frame.Sheet;

    public override bool BlocksBoard => true;

    public override void Open()
    {
        if (Active) Frame.Enter();
        else
        {
            var isOverPopup = UIManager.Ins.GetTopUI() is PopupUI { Interactable: true };
            Frame.Dimmer.Strength = isOverPopup ? .5f : Dimmer.Usual; // the popup below has darkened the screen already
        }
        var alpha = Active ? Alpha : 0;
        base.Open();
        Alpha = alpha;
        this.FadeTo(1, c_FadeTime).Ease(Ease.OutCubic).OnDone(OnOpened); // nearly opaque at once, or the texts behind would show through
    }

    /// <summary>Shows only the sheet of the last popup, so that no frame looks out behind another.</summary>
    protected override void OnFrame()
    {
        if (Leaving) return;
        var way = UIManager.Ins.LastPopup == this ? 1 : -1;
        Sheet.Alpha = Math.Clamp(Sheet.Alpha + way * World.Current.Clock.Delta / c_FadeTime, 0, 1);
    }

    /// <summary>Called when the popup has faded in.</summary>
    protected virtual void OnOpened() { }

    /// <summary>Presses the cross that is shown.</summary>
    public override void BackKey() => Children.OfType<PopupFrame>().LastOrDefault(static frame => frame.Active)?.CloseButton.Click();

    public override void Close(float delayTime)
    {
        if (delayTime > 0) Frame.Leave(delayTime);
        base.Close(delayTime);
    }
}
