using SkiaSharp;

namespace Marrowick;

/// <summary>Darkens everything behind a popup and keeps taps from it.</summary>
public class Dimmer : Rect
{
    public const float Usual = .7f;

    /// <summary>Width and corner radius of the rim of light around the node that is spared.</summary>
    const float c_Rim = 14, c_Radius = 44;

    static readonly SKColor s_Rim = SKColor.Parse("#FFF6B0");

    readonly SKPaint m_Paint = new();

    public Dimmer(float strength = Usual)
    {
        Strength = strength;
        Touch = true;
        Stretch();
    }

    public float Strength { get; set; }

    /// <summary>Node that isn't darkened, or null.</summary>
    public Rect? Spares { get; set; }

    protected override void OnDraw(Painter painter)
    {
        m_Paint.Color = Palette.Ink.WithAlpha((byte)(255 * Math.Clamp(Strength * painter.Alpha, 0, 1)));
        if (Spares is { Active: true } lit) DrawAround(painter, lit.WorldCorners().Select(ToLocal).ToList());
        else painter.Canvas.DrawRect(Bounds, m_Paint);
    }

    void DrawAround(Painter painter, List<Vector2> corners)
    {
        var canvas = painter.Canvas;
        var (low, high) = (corners.Aggregate(Vector2.Min), corners.Aggregate(Vector2.Max));
        var hole = new SKRect(low.X - c_Rim, -high.Y - c_Rim, high.X + c_Rim, c_Rim - low.Y);
        using var rim = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = 8, IsAntialias = true };
        rim.Color = s_Rim.WithAlpha(m_Paint.Color.Alpha);
        canvas.Save();
        painter.ClipRound(hole, c_Radius, isHole: true);
        canvas.DrawRect(Bounds, m_Paint);
        canvas.Restore();
        canvas.DrawRoundRect(hole, c_Radius, c_Radius, rim);
    }
}
