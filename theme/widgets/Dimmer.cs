using SkiaSharp;

namespace Marrowick;

/// <summary>Darkens everything behind a popup and keeps taps from it.</summary>
public class Dimmer : Rect
{
    public const float Usual = .7f;

    readonly SKPaint m_Paint = new();

    public Dimmer(float strength = Usual)
    {
        Strength = strength;
        Touch = true;
        Stretch();
    }

    public float Strength { get; set; }

    protected override void OnDraw(Painter painter)
    {
        m_Paint.Color = Palette.Ink.WithAlpha((byte)(255 * Math.Clamp(Strength * painter.Alpha, 0, 1)));
        painter.Canvas.DrawRect(Bounds, m_Paint);
    }
}
