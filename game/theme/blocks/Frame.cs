/*
 * Paints nested shapes from the outside in, each covering the middle of the last, so that only a
 * border of it stays visible; a changed order would bury the frame or the sheet.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Cream sheet in a coloured frame: the body of every popup.</summary>
public sealed record Frame(Hue? Hue = null) : Look
{
    public float Radius { get; init; } = 64;
    public float Swell { get; init; } = 10;

    /// <summary>Width of the frame around the sheet.</summary>
    public float Thick { get; init; } = 18;

    public override float Margin => 80;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        float t = Thick, r = Radius, b = Swell;
        // The property hides the type of the same name, hence the qualified name; without a hue
        // the frame is plum.
        var hue = Hue ?? Marrowick.Hue.Plum;
        var body = Shapes.Loaf(0, 0, w, h, r, b);
        // The sheet ends 4 higher than Thick alone would give: with 18 and h = 1000 it runs from
        // 18 to 978.
        var sheet = Shapes.Loaf(t, t, w - 2 * t, h - 2 * t - 4, r - t * .7f, b * .8f);
        canvas.Shadow(body, 24, 22, .5f);
        canvas.Fill(Shapes.Loaf(-7, -7, w + 14, h + 20, r + 6, b), hue.Rim);
        canvas.Fill(Shapes.Loaf(0, 3, w, h + 3, r, b), hue.Lip);
        canvas.Fill(body, Fill.Down(hue.Light, hue.Mid));
        canvas.Inner(body, SKColors.White, 5, 2.5f, .6f);
        canvas.Fill(Shapes.Loaf(t - 5, t - 5, w - 2 * t + 10, h - 2 * t + 6, r - t * .5f, b * .8f), hue.Lip);
        canvas.Fill(sheet, Fill.Down(Palette.Cream, Palette.Butter));
        canvas.Inner(sheet, Palette.Toffee, 16, 6, .32f);
    }
}
