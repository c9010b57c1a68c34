/*
 * Paints water with a patch of light, scatters ripples over it, then sets four clumps of reeds at
 * the sides. No random source is used: remainders of multiples of the index scatter the ripples
 * and vary the reeds, so the same size gives the same picture.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Still water seen from above, with reeds at its banks: the place of the endless offer.</summary>
public sealed record Pond : Backdrop
{
    public override bool FollowsReader => true;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        canvas.Fill(Shapes.Box(0, 0, w, h), Fill.Down("#7FF0D8", "#39C6CF", "#1C93C4", "#1566A8"));
        canvas.Fill(Shapes.Oval(w * .4f, h * .68f, w * .8f, 620), Fill.Out(("#E6FFF0", 0, .5f), ("#BFFFF0", .5f, .2f), ("#BFFFF0", 1, 0)));
        for (var i = 0; i < 34; i++)
        {
            // For i = 3, x is 1149 % 1080 = 69 and wide is 50 + 93 % 90 = 53.
            float x = i * 383 % 1080, y = i * 229 % h, wide = 50 + i * 31 % 90;
            canvas.Line(Shapes.Path($"M{x - wide} {y}Q{x - wide / 2} {y - 16} {x} {y}T{x + wide} {y}"), SKColors.White, 5, .2f);
        }
        foreach (var (x, y, side) in ((float, float, int)[])[(0, .2f, 1), (1, .42f, -1), (0, .6f, 1),
            (1, .86f, -1)]) Reeds(canvas, w * x, h * y, side);
    }

    static void Reeds(SKCanvas canvas, float x, float y, int side)
    {
        canvas.Line(Shapes.Oval(x, y + 46, 116, 44), SKColors.White, 5, .3f);
        for (var i = 0; i < 5; i++)
        {
            // Side is 1 at the left bank and -1 at the right, so the reeds spread and lean towards
            // the water.
            float foot = x + side * (i * 17 - 6), tall = 130 + i * 47 % 90, lean = side * (8 + i * 9);
            canvas.Line(Shapes.Path($"M{foot} {y + 40}Q{foot} {y - tall * .5f} {foot + lean} {y - tall}"), i % 2 == 0 ? "#1F8B4C" : "#37B45A", 13);
            if (i % 2 == 0) canvas.Line(Shapes.Path($"M{foot + lean * .8f} {y - tall * .86f}L{foot + lean} {y - tall - 14}"), "#8A4E22", 22);
        }
        // Comes last to hide the feet of the reeds, which end at y + 40.
        var bank = Shapes.Oval(x, y + 48, 100, 34);
        canvas.Rimmed(bank, Fill.Down("#B6F07A", "#4FB84A"), "#0D4A48", 9);
    }
}
