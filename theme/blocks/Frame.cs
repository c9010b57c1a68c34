using SkiaSharp;

namespace Marrowick;

/// <summary>Cream sheet in a coloured frame: the body of every popup.</summary>
public sealed record Frame(Hue? Hue = null) : Look
{
    public float Radius { get; init; } = 64;
    public float Swell { get; init; } = 10;

    /// <summary>Width of the frame around the sheet.</summary>
    public float Thick { get; init; } = 18;

    /// <summary>True for a frame without its sheet. Laid over a picture, it gives that a clean edge.</summary>
    public bool Hollow { get; init; }

    public override float Margin => 80;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        float t = Thick, r = Radius, b = Swell;
        var hue = Hue ?? Marrowick.Hue.Plum;
        var sheet = Shapes.Loaf(t, t, w - 2 * t, h - 2 * t - 4, r - t * .7f, b * .8f);
        canvas.Save();
        if (Hollow)
        {
            canvas.Inner(sheet, hue.Rim, 8, 5, .45f);
            canvas.ClipPath(sheet, SKClipOperation.Difference, true);
        }
        Raised.Draw(canvas, w, h, r, hue, b, shadow: Hollow ? 0 : 24);
        canvas.Fill(Shapes.Loaf(t - 5, t - 5, w - 2 * t + 10, h - 2 * t + 6, r - t * .5f, b * .8f), hue.Lip);
        canvas.Restore();
        if (Hollow) return;
        canvas.Fill(sheet, Fill.Down(Palette.Cream, Palette.Butter));
        canvas.Inner(sheet, Palette.Toffee, 16, 6, .32f);
    }
}
