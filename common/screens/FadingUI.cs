namespace Marrowick;

/// <summary>
/// Base of screens that fade in and out. What leaves takes no taps any more, and fades away above the next one, so that nothing behind
/// both shines through.
/// </summary>
public abstract class FadingUI : UICanvas
{
    protected const float c_FadeTime = .2f;

    public override bool BlocksBoard => true;

    public override void Open()
    {
        var last = UIManager.Ins.LeavingCover;
        var alpha = last?.Alpha ?? (Leaving ? Alpha : 0);
        base.Open();
        this.KillTweens();
        Interactable = true;
        Alpha = alpha;
        last?.ToFront();
        this.FadeTo(1, c_FadeTime);
    }

    public override void Close(float delayTime)
    {
        this.KillTweens();
        Interactable = false;
        this.FadeTo(0, delayTime).Ease(Ease.InOutSine);
        base.Close(delayTime);
    }
}
