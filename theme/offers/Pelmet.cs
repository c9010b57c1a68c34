/*
 * Hangs two rows of cloth bows: a darker, shorter row behind, shifted by half a bow, and a
 * brighter one in front. Knobs and tassels come last, since they cover the seams between the front
 * bows.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Red cloth that hangs in bows over a stage, with a golden fringe.</summary>
public sealed record Pelmet : Look
{
    public override float Margin => 80;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        const int bows = 5;
        var wide = w / bows;
        // With w at 1000, front bows start at 0, 200 and so on to 800, and back ones at -100, 100
        // and so on, so that their middles lie behind the front seams.
        for (var pass = 0; pass < 2; pass++)
            for (var i = pass == 0 ? -1 : 0; i <= bows; i++)
            {
                var x = pass == 0 ? (i + .5f) * wide : i * wide;
                if (pass == 1 && i == bows) continue;
                var deep = pass == 0 ? h * .82f : h;
                // The curve gets only three quarters of the way from .42 h to deep: front bows
                // hang to about .86 h, back ones to .72 h.
                var bow = Shapes.Path($"M{x - 12} -40H{x + wide + 12}V{h * .42f}C{x + wide * .86f} {deep} {x + wide * .14f} {deep} {x - 12} {h * .42f}Z");
                canvas.Shadow(bow, 12, 10, .5f);
                canvas.Pole(bow, "#FFC93A", 13, "#7A3403", 22);
                canvas.Fill(bow, pass == 0 ? Fill.Down("#8E1230", "#B01F3C") : Fill.Down("#B51C3A", "#F0505A"));
                canvas.Within(bow, () =>
                {
                    for (var k = 1; k < 4; k++)
                    {
                        var y = deep * (.18f + k * .16f);
                        canvas.Line(Shapes.Path($"M{x} {y - deep * .22f}Q{x + wide / 2} {y + deep * .3f} {x + wide} {y - deep * .22f}"),
                            "#5A0A24", 9, .32f, blur: 3);
                        canvas.Line(Shapes.Path($"M{x} {y - deep * .26f}Q{x + wide / 2} {y + deep * .26f} {x + wide} {y - deep * .26f}"),
                            "#FFB0A0", 6, .35f, blur: 2);
                    }
                });
            }
        // Six for five bows: one at each seam and one at each end.
        for (var i = 0; i <= bows; i++)
        {
            var x = i * wide;
            canvas.Fill(Shapes.Circle(x, h * .36f, 27), "#7A3403");
            canvas.Fill(Shapes.Circle(x, h * .36f, 21), Fill.Down("#FFF3A0", "#F59A12"));
            canvas.Fill(Shapes.Path($"M{x - 12} {h * .46f}H{x + 12}L{x + 20} {h * .78f}H{x - 20}Z"), Fill.Down("#FFE36B", "#D97A0A"));
        }
    }
}
