/*
 * Layers weed, branches and a rock from back to front, with the foot at height 0. The rock comes
 * last because it hides where weed and branches begin. Branches are plain strokes painted in
 * passes, which lets them merge into one plant.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Branching coral with weed around its foot. Stands on the lower edge of its box; natural size 360 x 520.</summary>
public sealed record Coral(Hue Hue) : Look
{
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, MathF.Min(w / 360, h / 520), () =>
    {
        canvas.Fill(Shapes.Oval(0, 0, 150, 18), Palette.Ink, .3f, blur: 8);
        Weed(canvas, -120, 330, -1);
        Weed(canvas, 126, 280, 1);
        SKPath[] branches =
        [
            Shapes.Path($"M0 0Q-10 -120 -6 -240Q-10 -340 -40 -440"), Shapes.Path($"M-6 -150Q-80 -190 -104 -330"),
                Shapes.Path($"M-4 -210Q70 -260 76 -400"),
            Shapes.Path($"M2 -110Q104 -150 128 -270"), Shapes.Path($"M-84 -240Q-140 -260 -146 -316"),
                Shapes.Path($"M60 -300Q112 -330 118 -372"), Shapes.Path($"M-20 -360Q12 -400 14 -456")];
        // Widths pair with branches by index, so a new branch needs a width here too, or the loops
        // run past the end.
        float[] wide = [56, 42, 42, 42, 32, 32, 32];
        // All rims come before any fill, which keeps the forks open; the extra 14 leaves 7 of rim
        // on each side.
        for (var i = 0; i < branches.Length; i++) canvas.Line(branches[i], Hue.Rim, wide[i] + 14);
        for (var i = 0; i < branches.Length; i++) canvas.Line(branches[i], Fill.Between(-460, 0, Hue.Light, Hue.Mid, Hue.Lip), wide[i]);
        for (var i = 0; i < branches.Length; i++)
        {
            // The highlight is the same stroke, thinner and moved left: for width 56 it is about 9
            // wide and 12.3 aside.
            canvas.At(-wide[i] * .22f, 0, 1, () => canvas.Line(branches[i], SKColors.White, wide[i] * .16f, .5f));
            canvas.At(wide[i] * .14f, 8, 1, () => canvas.Line(branches[i], Hue.Rim, 6, .3f, dashes: [1, 34]));
        }
        var rock = Shapes.Path($"M-128 4Q-130 -40 -84 -46Q-40 -76 6 -56Q60 -76 92 -42Q134 -34 134 4Q0 16 -128 4Z");
        canvas.Rimmed(rock, Fill.Down("#8FB4E0", "#3F6AA8"), "#14406E", 12);
        canvas.Line(Shapes.Path($"M-96 -28Q-70 -44 -40 -40M20 -44Q50 -52 76 -34"), SKColors.White, 7, .45f);
    });

    static void Weed(SKCanvas canvas, float x, float tall, int lean)
    {
        for (var i = 0; i < 3; i++)
        {
            // Blades stand 20 apart and each is shorter by .18 of tall: 330 gives 330, 270.6 and
            // 211.2. A lean of -1 mirrors their curve.
            float foot = x + i * 20 - 20, top = tall * (1 - i * .18f);
            var blade = Shapes.Path($"M{foot} 0C{foot - 50 * lean} {-top * .3f} {foot + 60 * lean} {-top * .6f} {foot + 10 * lean} {-top}");
            canvas.Pole(blade, i % 2 == 0 ? "#4FD08A" : "#8FE87A", 16, "#0B5A4A", 28);
        }
    }
}
