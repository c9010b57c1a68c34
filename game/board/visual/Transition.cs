using SkiaSharp;

namespace Marrowick;

/// <summary>A soft light that covers the board while a level appears, then opens from the middle.</summary>
public sealed class Transition : Rect
{
    const float c_FadeTime = .5f, c_OpenTime = .6f;
    const float c_Strength = .16f;

    /// <summary>From the middle to beyond the corners of the tallest screen.</summary>
    const float c_Reach = 1400;

    readonly SKPaint m_Paint = new() { Style = SKPaintStyle.Stroke, StrokeWidth = c_Reach, IsAntialias = true };
    float m_Hole;

    public Transition()
    {
        Stretch();
        SetActive(false);
    }

    public void CloseFade(Action? callback)
    {
        SetActive(true);
        m_Hole = 0;
        Alpha = 0;
        this.FadeTo(1, c_FadeTime).Ease(Ease.InOutSine).OnDone(() => callback?.Invoke());
    }

    public void Open(float delay, Action? Event) => Tween.Float(0, c_Reach, c_OpenTime, Widen).Ease(Ease.InQuad).Delay(delay).On(this).OnDone(() =>
    {
        Event?.Invoke();
        SetActive(false);
    });

    void Widen(float radius)
    {
        m_Hole = radius;
        World.Current.Touch();
    }

    /// <summary>A ring so thick that its hole is all that it leaves free.</summary>
    protected override void OnDraw(Painter painter)
    {
        m_Paint.Color = SKColors.White.WithAlpha((byte)(255 * c_Strength * painter.Alpha));
        painter.Canvas.DrawCircle(0, 0, m_Hole + c_Reach / 2, m_Paint);
    }
}
