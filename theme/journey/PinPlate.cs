/*
 * Builds the head of the pin from the width alone and puts the tip at h, so a taller box gives a
 * longer point under the same head.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Drop-shaped pin whose tip, the foot of the box, marks where a player stands.</summary>
public sealed record PinPlate(string Picture, Hue Hue) : Look
{
    public override void Draw(SKCanvas canvas, float w, float h)
    {
        float x = w / 2, r = w / 2;
        canvas.Fill(Shapes.Oval(x, h, r * .5f, r * .16f), Palette.Ink, .4f, blur: 4);
        // The arc's centre falls close to (x, r), where the discs sit. At w 100 the head ends at y
        // 85, so h must be greater.
        var drop = Shapes.Path($"""
            M{x} {h}Q{x - r * .3f} {h - r * .5f} {x - r * .72f} {r * 1.7f}
            A{r} {r} 0 1 1 {x + r * .72f} {r * 1.7f}Q{x + r * .3f} {h - r * .5f} {x} {h}Z
            """);
        canvas.Rimmed(drop, Hue.Face, Hue.Rim, 12);
        canvas.Inner(drop, SKColors.White, 5, 2.5f, .8f);
        canvas.Fill(Shapes.Circle(x, r, r * .78f), SKColors.White);
        canvas.Fill(Shapes.Circle(x, r, r * .7f), Fill.Down("#BFF3F0", "#58C4DA"));
        canvas.Picture(Picture, x, r + 1, r * 1.2f);
    }
}
