/*
 * Shows a speech bubble that starts switched off, springs open on Open and shrinks away on Close.
 * At most one motion and one timed closing are held, and both calls cancel these first, so they
 * may come in any order.
 */
namespace Marrowick;

/// <summary>Speech bubble that springs open, and closes by itself if told to.</summary>
public class Bubble : Rect
{
    Tween? m_Motion;
    Tween? m_Closing;

    public Bubble(float width, float height, bool pointsUp = false, float tip = .5f, Hue? hue = null) : base(width, height)
    {
        // The pivot sits at the tip, on the upper edge if it points up, so the bubble grows out of
        // what it points at.
        Pivot = new Vector2(tip, pointsUp ? 1 : 0);
        Body = Add(new Image(new NameBubble(hue ?? Hue.Plum, pointsUp) { Tip = tip }, width, height));
        Label = Add(new Label(Letters.On(hue ?? Hue.Plum, Letters.Body), "", width - 48, height - 24) { Wrap = true });
        SetActive(false);
    }

    public Image Body { get; }
    public Label Label { get; }

    public void Open(float closeAfter = 0)
    {
        // A Close still under way would otherwise switch the reopened bubble off at its end.
        Cancel();
        SetActive(true);
        Zoom = 0;
        m_Motion = new Sequence()
            .Append(this.ScaleTo(1.14f, .24f).Ease(Ease.OutBackBy(1.4f)))
            .Append(this.ScaleTo(1, .18f).Ease(Ease.OutSine))
            .Link(this);
        // Zero or less leaves it open until Close is called.
        if (closeAfter > 0) m_Closing = Tween.Call(closeAfter, () => Close()).Link(this);
    }

    public void Close(float seconds = .12f)
    {
        Cancel();
        if (ActiveSelf) m_Motion = this.ScaleTo(0, seconds).Ease(Ease.InBack).OnDone(() => SetActive(false));
    }

    void Cancel()
    {
        m_Motion?.Kill();
        m_Closing?.Kill();
    }
}
