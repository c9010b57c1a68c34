/*
 * Hangs nine signs from one curved string, in two colours by turns. Each sign takes its place from
 * the string's own curve, and its thread and stalk are painted before its shape, which then lies
 * on top.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Signs of the month on a string between the upper corners of its box.</summary>
public sealed record Festoon(SeasonSign Sign, Hue One, Hue Other) : Look
{
    const int c_Count = 9;

    public override float Margin => 40;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var (shape, _, _) = Sign.Outline();
        var deep = h * .5f;
        canvas.Line(Shapes.Path($"M0 0Q{w / 2} {deep * 2} {w} 0"), Palette.Cocoa, 6);
        for (var i = 0; i < c_Count; i++)
        {
            // This y is the string's height at t, as its control point lies at twice deep: the
            // middle sign, at t = .5, hangs from exactly deep.
            float t = (i + .5f) / c_Count, x = w * t, y = 4 * deep * t * (1 - t), size = h * .0054f;
            var hue = i % 2 == 0 ? One : Other;
            canvas.Line(Shapes.Path($"M{x} {y}v{18 * size}"), Palette.Cocoa, 5);
            // The remainders give 0, 5, 1, 6 and so on, so the tilts run -12, 3, -9, 6 and stay
            // within 12 degrees either way.
            canvas.At(x, y + 62 * size, size, () => canvas.Turned(i * 5 % 9 * 3 - 12, 0, 0, () =>
            {
                if (Sign.Stalk() is { } stalk)
                {
                    canvas.Pole(stalk, "#7ED957", 7, hue.Rim, 16);
                }
                canvas.Shadow(shape, 6, 5, .25f);
                canvas.Rimmed(shape, hue.Face, hue.Rim, 12);
                canvas.Fill(Shapes.Oval(-16, -20, 13, 8), SKColors.White, .5f);
            }));
        }
    }
}
