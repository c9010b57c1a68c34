namespace Marrowick;

/// <summary>Base of screens that fade in and out. What leaves takes no taps any more.</summary>
public abstract class FadingUI : UICanvas
{
    protected const float c_FadeTime = .2f;

    public override void Open()
    {
        base.Open();
        this.KillTweens();
        Interactable = true;
        Alpha = 0;
        this.FadeTo(1, c_FadeTime);
    }

    public override void Close(float delayTime)
    {
        this.KillTweens();
        Interactable = false;
        this.FadeTo(0, delayTime);
        base.Close(delayTime);
    }
}
