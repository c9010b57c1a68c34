/*
 * Paints the carousel in its park from back to front: sky, clouds, far hill and tents, the near
 * ground, then the carousel with balloons at either side. All of it is laid out on a picture 600
 * wide, which Draw scales to the width and fixes to the canvas's foot.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Picture of a stage: the carousel, when its lamps have just been lit.</summary>
public sealed record CarouselView : Backdrop
{
    /// <summary>
    /// Height 477 of the picture falls on the foot of the canvas. A width of 1080 gives a scale of
    /// 1.8 and a start at h - 858.6; a taller canvas shows more sky, which begins at -200.
    /// </summary>
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(0, h - 477 * w / 600, w / 600, () =>
    {
        canvas.Fill(Shapes.Box(0, -200, 600, 700), Fill.Down("#8F8CF5", "#C99AF0", "#FFB0CC", "#FFD9A8", "#FFEBB8"));
        canvas.Rays(300, 240, 660, 20, .34f, "#FFF6CF");
        foreach (var (x, y, size) in ((float, float, float)[])[(40, 30, 190), (430, 14, 210), (-40, 190, 170), (500, 180, 170)])
            canvas.Look(new PinkCloud(), x - 30, y, size, size / 2);
        Land.Below(canvas, $"M-20 366Q140 330 300 356T620 350", "#E5A6D9", "#B57FCB", foot: 600);
        canvas.Look(new StripedTent(Hue.Lagoon), -34, 276, 150, 125);
        canvas.Look(new StripedTent(Hue.Gold), 486, 270, 150, 125);
        canvas.Fill(Shapes.Path($"M-20 424Q300 372 620 424V600H-20Z"), Fill.Down("#F5C9DC", "#C98FD0"));
        canvas.Line(Shapes.Path($"M-20 424Q300 372 620 424"), "#FFF0F4", 7, .8f);
        canvas.Look(new Carousel(), 75, 14, 450, 450);
        Balloons(canvas, 46, 300);
        Balloons(canvas, 560, 316);
    });

    static void Balloons(SKCanvas canvas, float x, float y)
    {
        // The golden balloon comes last, so it hangs in front of the other two.
        foreach (var (dx, dy, hue) in ((float, float, Hue)[])[(-24, 8, Hue.Leaf), (24, 4, Hue.Coral), (0, -28, Hue.Gold)])
        {
            // The strings meet at (x, y + 130). Each starts 24 below its balloon's middle, just
            // inside the lower edge at 25, and the balloon drawn next hides that end.
            canvas.Line(Shapes.Path($"M{x + dx} {y + dy + 24}Q{x + dx * .4f} {y + 80} {x} {y + 130}"), Palette.Cocoa, 3);
            var balloon = Shapes.Oval(x + dx, y + dy, 20, 25);
            canvas.Rimmed(balloon, hue.Face, hue.Rim, 7);
            canvas.Fill(Shapes.Oval(x + dx - 7, y + dy - 10, 5, 7), SKColors.White, .8f);
        }
    }
}
