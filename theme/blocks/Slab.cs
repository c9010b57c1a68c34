using SkiaSharp;

namespace Marrowick;

/// <summary>Base of every button: a raised plate with bulging edges, on a darker lip.</summary>
public sealed record Slab(Hue Hue) : Look
{
    /// <summary>Radius of the corners. By default 36 % of the height.</summary>
    public float? Radius { get; init; }

    /// <summary>How far the face stands above the ground.</summary>
    public float? Lip { get; init; }

    /// <summary>How far the upper and lower edges bulge outwards.</summary>
    public float? Swell { get; init; }

    public float Gloss { get; init; } = .2f;

    /// <summary>Returns the height of the lip under a button of this height. What stands on the face is centred above the lip.</summary>
    public static float LipOf(float height) => MathF.Max(8, height * .1f);

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        float r = Radius ?? h * .36f, swell = Swell ?? MathF.Min(6, w * .014f), lip = Lip ?? LipOf(h);
        var face = Shapes.Loaf(0, 0, w, h - lip, r, swell);
        canvas.Shadow(Shapes.Loaf(-4, -4, w + 8, h + 8, r + 4, swell), 10, 7, .38f);
        canvas.Fill(Shapes.Loaf(-5, -5, w + 10, h + 11, r + 5, swell), Hue.Rim);
        canvas.Fill(Shapes.Loaf(0, 0, w, h, r, swell), Hue.Lip);
        canvas.Fill(face, Hue.Face);
        canvas.Within(face, () => canvas.Fill(
            Shapes.Path($"M-5 -20H{w + 5}V{h * .34f}Q{w / 2} {h * .48f} -5 {h * .34f}Z"), SKColors.White, Gloss));
        canvas.Inner(face, SKColors.White, 5, 2.5f, .75f);
        canvas.Inner(face, Hue.Lip, 6, -4, .35f);
    }
}
