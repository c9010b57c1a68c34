/*
 * Draws a red heart with a dark rim, scaled by the shorter side of its box.
 */
using SkiaSharp;

namespace Marrowick;

public sealed record HeartIcon : Look
{
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w, h) / 200, () =>
    {
        var heart = Shapes.Path($"M0 86C-150 -10 -95 -100 -42 -86C-20 -82 -6 -66 0 -50C6 -66 20 -82 42 -86C95 -100 150 -10 0 86Z");
        canvas.Rimmed(heart, Fill.Down("#FF9A9A", "#F0344F"), "#7A0F2E", 24);
        // The gleam turns about its own middle, so it tilts without moving.
        canvas.Turned(-35, -42, -45, () => canvas.Fill(Shapes.Oval(-42, -45, 20, 13), SKColors.White, .85f));
    });
}
