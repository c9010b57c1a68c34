using SkiaSharp;

namespace Marrowick;

/// <summary>Raised loaf on a lip: the base of every button.</summary>
public sealed record Slab(Hue Hue) : Look
{
    /// <summary>Of the corners; 36 % of the height if not given.</summary>
    public float? Radius { get; init; }

    /// <summary>How far the face stands above the ground.</summary>
    public float? Lip { get; init; }

    /// <summary>How far top and bottom swell.</summary>
    public float? Swell { get; init; }

    public float Gloss { get; init; } = .2f;
    public bool Pressed { get; init; }

    /// <summary>Height of the lip under a button of this height: what stands on the face is centred above it.</summary>
    public static float LipOf(float height) => MathF.Max(8, height * .1f);

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        float r = Radius ?? h * .36f, swell = Swell ?? MathF.Min(6, w * .014f), lip = Lip ?? LipOf(h), sink = Pressed ? lip * .7f : 0;
        var face = Shapes.Loaf(0, sink, w, h - lip, r, swell);
        canvas.Shadow(Shapes.Loaf(-4, -4, w + 8, h + 8, r + 4, swell), Pressed ? 4 : 10, 7, .38f);
        canvas.Fill(Shapes.Loaf(-5, -5, w + 10, h + 11, r + 5, swell), Hue.Rim);
        canvas.Fill(Shapes.Loaf(0, 0, w, h, r, swell), Hue.Lip);
        canvas.Fill(face, Hue.Face);
        canvas.Within(face, () => canvas.Fill(
            Shapes.Path($"M-5 {sink - 20}H{w + 5}V{sink + h * .34f}Q{w / 2} {sink + h * .48f} -5 {sink + h * .34f}Z"), SKColors.White, Gloss));
        canvas.Inner(face, SKColors.White, 5, 2.5f, .75f);
        canvas.Inner(face, Hue.Lip, 6, -4, .35f);
    }
}
