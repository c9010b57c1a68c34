/*
 * Paints a cone with a ball on its tip in a 100 x 140 space, scaled to fit and standing on the
 * foot of the box. The slanted stripes run past both sides of the cone, so they must be drawn
 * inside its clip.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Pointed paper hat; its foot is the foot of the box.</summary>
public sealed record PartyHat(Hue Hue) : Look
{
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, MathF.Min(w / 100, h / 140), () =>
    {
        var cone = Shapes.Path($"M0 -120L44 -8Q0 10 -44 -8Z");
        canvas.Rimmed(cone, Hue.Face, Hue.Rim, 10);
        canvas.Within(cone, () => canvas.Line(Shapes.Path($"M-50 -30L50 -58M-50 -64L50 -92M-50 4L50 -24"), SKColors.White, 9, .75f));
        canvas.Fill(Shapes.Circle(0, -122, 17), Hue.Rim);
        canvas.Fill(Shapes.Circle(0, -122, 13), Fill.Down("#FFFFFF", "#FFE9A8"));
    });
}
