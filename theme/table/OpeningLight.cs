using SkiaSharp;

namespace Marrowick;

/// <summary>A soft ring of light that runs over the board of a new level.</summary>
public sealed record OpeningLight : Backdrop
{
    static readonly Fill s_Light = "#E6FAFF";

    public override float Detail => .5f;

    public override void Draw(SKCanvas canvas, float w, float h) =>
        canvas.Fill(Shapes.Oval(w / 2, h / 2, w / 2, h / 2), Fill.Out((s_Light, .1f, 0), (s_Light, .72f, .45f), (s_Light, 1, 0)));
}
