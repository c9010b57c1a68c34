/*
 * Paints a purple plate that runs 40 past the box at the left, right and bottom, so that its only
 * visible edge is the lit upper one.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Plate on which the row of tabs stands.</summary>
public sealed record TabBarPlate : Look
{
    public override float Margin => 40;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        canvas.Shadow(Shapes.Box(-40, -6, w + 80, h + 46), -8, 10, .4f);
        canvas.Fill(Shapes.Box(-40, -8, w + 80, h + 48), Hue.Plum.Rim);
        canvas.Fill(Shapes.Box(-40, 0, w + 80, h + 40), Fill.Down("#8C58E0", "#54299F"));
        canvas.Line(Shapes.Path($"M0 4H{w}"), SKColors.White, 5, .4f);
    }
}
