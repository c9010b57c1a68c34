namespace Marrowick;

/// <summary>
/// Base of screens that also fade in. When one leaves, it fades away above the next one, so that nothing behind both shines through.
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
        Alpha = alpha;
        last?.ToFront();
        this.FadeTo(1, c_FadeTime);
    }
}
