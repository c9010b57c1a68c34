using SkiaSharp;

namespace Marrowick;

/// <summary>A dark disc that grows over the board, so that only what a booster lifts above it stands out.</summary>
sealed class BoardDimmer : Node
{
    const float c_Covers = 1600;

    readonly SKPaint m_Paint = new() { IsAntialias = true };
    float m_Radius;

    public BoardDimmer()
    {
        Layer = Layers.Effects;
        SetActive(false);
    }

    public void Show()
    {
        if (ActiveSelf)
        {
            this.Fade(true, .2f); // it was still fading away
            return;
        }
        SetActive(true);
        Tween.Float(0, c_Covers, .5f, SetRadius).On(this);
    }

    public void Hide()
    {
        if (ActiveSelf) this.Fade(false, .5f);
    }

    void SetRadius(float radius)
    {
        m_Radius = radius;
        World.Current.Touch();
    }

    protected override void OnDraw(Painter painter)
    {
        m_Paint.Color = Palette.Ink.WithAlpha((byte)(Alpha * painter.Alpha * 200));
        painter.Canvas.DrawCircle(0, 0, m_Radius, m_Paint);
    }
}
