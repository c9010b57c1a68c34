/*
 * Paints the edge of a stage, then seven lamps along it, all placed from one line at 42% of the
 * height. The front below that line runs on past the foot of the box.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Front edge of a stage, with lamps in golden shells.</summary>
public sealed record Footlights : Look
{
    const int c_Lamps = 7;

    public override float Margin => 120;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        canvas.Fill(Shapes.Box(0, h * .42f, w, h * .6f + 40), Fill.Down("#8E1230", "#4A0A22"));
        canvas.Fill(Shapes.Box(0, h * .42f - 10, w, 22), "#7A3403");
        canvas.Fill(Shapes.Box(0, h * .42f - 6, w, 14), Fill.Down("#FFF3A0", "#E88A0A"));
        for (var i = 0; i < c_Lamps; i++)
        {
            // The half step centres each lamp in its seventh of the width: when w is 700, they
            // stand at 50, 150 and so on to 650.
            float x = w * (i + .5f) / c_Lamps, y = h * .42f;
            canvas.Fill(Shapes.Circle(x, y - 20, 120), Fill.Out(("#FFF3B0", 0, .7f), ("#FFE08A", .4f, .25f), ("#FFE08A", 1, 0)));
            var shell = Shapes.Path($"M{x - 46} {y + 14}C{x - 50} {y - 46} {x + 50} {y - 46} {x + 46} {y + 14}Z");
            canvas.Rimmed(shell, Fill.Down("#FFF3A0", "#F59A12"), "#7A3403", 11);
            foreach (var lean in (float[])[-24, 0,
                24]) canvas.Line(Shapes.Path($"M{x + lean * .5f} {y + 10}L{x + lean} {y - 22}"), "#C8650A", 5, .6f);
        }
    }
}
