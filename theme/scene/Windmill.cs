using SkiaSharp;

namespace Marrowick;

/// <summary>Mill with its sails, which here stand still. Stands on the lower edge of its box; natural size 340 x 442.</summary>
/// <param name="Turn">Rotation of the sails, in degrees.</param>
public sealed record Windmill(float Turn = 18) : Look
{
    public override float Margin => 30;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, MathF.Min(w / 340, h / 442), () =>
    {
        canvas.Look(new MillTower(), -120, -340, 240, 340);
        canvas.Turned(Turn, 0, -272, () => canvas.Look(new MillSails(), -170, -442, 340, 340));
    });
}
