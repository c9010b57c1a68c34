/*
 * Draws three leaves and, on top of them, either a closed bud or a blossom whose colours depend on
 * the state. The blossom is built inwards: outer petals, inner petals, heart and swirl. Shapes are
 * laid out around (0, 0) in units of a hundredth of the box's shorter side.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Blossom of the card streak: a bud until its win has come, pink afterwards, red where the streak stands.</summary>
public sealed record Rose(Rose.State Shown) : Look
{
    public enum State { Bud, Open, Here }

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w, h) / 100, () =>
    {
        // A leaf points right from 18 to 56, so these turns send the three to the upper left,
        // upper right and down. They come first so that the flower overlaps their inner ends.
        foreach (var turn in (float[])[-150, -25, 95]) canvas.Turned(turn, 0, 0, () => Leaf(canvas));
        if (Shown == State.Bud)
        {
            Bud(canvas);
            return;
        }
        // Bud has already returned, so whatever is not Here takes the pink set.
        var (light, mid, dark, rim) = Shown == State.Here ? ("#FF9A8A", "#F0344F", "#B5173C", "#6B0A26")
            : ("#FFD3E8", "#FF7FB6", "#D9427F", "#7A1A4C");
        // The halo lies over the leaves but under the petals.
        if (Shown == State.Here) canvas.Fill(Shapes.Circle(0, 0, 66), Fill.Out(("#FFF3C9", 0, .95f), ("#FFE08A", 1, 0)));
        var petals = Shapes.Petals(0, 0, 5, 20, 22);
        canvas.Shadow(petals, 4, 3, .35f);
        canvas.Rimmed(petals, Fill.Between(-42, 42, light, mid), rim, 8);
        canvas.Line(petals, dark, 2.5f, .4f);
        var inner = Shapes.Petals(0, 0, 4, 11, 15, 36);
        canvas.Fill(inner, Fill.Between(-26, 26, light, mid));
        canvas.Line(inner, dark, 2.5f, .55f);
        canvas.Fill(Shapes.Circle(0, 0, 12), mid);
        canvas.Line(Shapes.Path($"M-9 2A9 9 0 1 1 6 7A6 6 0 1 1 4 -3"), dark, 3.5f, .85f);
        canvas.Fill(Shapes.Oval(-19, -24, 9, 5), SKColors.White, .6f);
    });

    static void Leaf(SKCanvas canvas)
    {
        var leaf = Shapes.Path($"M18 0Q36 -20 56 0Q36 20 18 0Z");
        canvas.Rimmed(leaf, Fill.Down("#9BE65A", "#35A552"), "#0B4A34", 6);
        canvas.Line(Shapes.Path($"M24 0H48"), "#0B4A34", 2, .45f);
    }

    static void Bud(SKCanvas canvas)
    {
        var bud = Shapes.Path($"M0 -30Q24 -12 18 12Q10 26 0 26Q-10 26 -18 12Q-24 -12 0 -30Z");
        canvas.Rimmed(bud, Fill.Down("#E88AB0", "#6FBF5A", "#2F8F4A"), "#0B4A34", 8);
        canvas.Line(Shapes.Path($"M0 -24Q-8 0 0 22M-15 0Q-8 12 0 22M15 0Q8 12 0 22"), "#0B4A34", 2.5f, .5f);
    }
}
