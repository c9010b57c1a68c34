namespace Marrowick;

/// <summary>Base of popups with the usual frame: they grow in over a dimmed screen and shrink away.</summary>
public abstract class PopupUI : UICanvas
{
    protected const float c_FadeTime = .25f;

    protected PopupUI(string title, float width, float height, Hue? ribbon = null) => Frame = Add(new PopupFrame(title, width, height, ribbon));

    protected PopupFrame Frame { get; }
    protected Rect Sheet => Frame.Sheet;

    /// <summary>The board ignores taps from its opening until it begins to close.</summary>
    protected virtual bool BlocksBoard => true;

    public override void Open()
    {
        if (Active) Frame.Enter();
        base.Open();
        if (BlocksBoard) UIManager.Ins.IsBlockRay = true;
        this.KillTweens();
        Alpha = 0;
        this.FadeTo(1, c_FadeTime).Ease(Ease.Linear).OnDone(OnOpened);
    }

    /// <summary>It stands there in full.</summary>
    protected virtual void OnOpened() { }

    public override void Close(float delayTime)
    {
        if (BlocksBoard) UIManager.Ins.IsBlockRay = false;
        this.KillTweens();
        if (delayTime > 0)
        {
            Frame.Leave(delayTime);
            this.FadeTo(0, delayTime).Ease(Ease.InQuad);
        }
        base.Close(delayTime);
    }
}
