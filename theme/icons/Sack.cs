/*
 * Draws a full sack from back to front: ground shadow, far side of the opening, coins, body, rope
 * and brand. The coins lie between the far hem and the body, so they seem to stick in the sack.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Open linen sack, full of coins.</summary>
public sealed record Sack : Look
{
    public override float Margin => 40;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w, h) / 240, () =>
    {
        canvas.Fill(Shapes.Oval(0, 106, 100, 12), Palette.Ink, .38f, blur: 7);
        var hem = Shapes.Path($"M-74 -42Q-84 -66 -62 -70Q0 -86 62 -70Q84 -66 74 -42Q0 -20 -74 -42Z");
        canvas.Rimmed(hem, "#7A4A22", Palette.Cocoa, 13);
        // Later coins cover earlier ones, so the list runs from the back of the heap to the front.
        // The body then hides their lower parts.
        foreach (var (x, y, turn) in ((float, float, float)[])[(-34, -74, -16), (34, -74, 14), (0, -92, 4), (-58, -50, -24), (58, -50, 22),
            (-22, -52, 8), (22, -52, -8)])
            canvas.Turned(turn, x, y, () => canvas.Put(new CoinIcon(), x, y, 70));
        // The upper edge sags from y = -44 at the sides to -31 in the middle, while the hem behind
        // it arches up; the opening is what lies between.
        var body = Shapes.Path($"M-74 -44Q0 -18 74 -44C82 -20 112 20 108 62C104 98 66 108 0 108C-66 108 -104 98 -108 62C-112 20 -82 -20 -74 -44Z");
        canvas.Rimmed(body, Fill.Down("#FFE9BE", "#EDBC78", "#C98A4A"), Palette.Cocoa, 13);
        canvas.Within(body, () =>
        {
            canvas.Line(Shapes.Path($"M-48 -30Q-66 20 -58 70M52 -30Q72 20 62 76"), "#A8692F", 6, .45f);
            canvas.Fill(Shapes.Oval(-54, 4, 22, 44), SKColors.White, .35f, blur: 8);
        });
        canvas.Inner(body, SKColors.White, 5, 3, .6f);
        var rope = Shapes.Path($"M-80 -30Q0 0 80 -30");
        // The rope sags like the edge, about 15 units below it in the middle. Keep the two curves
        // alike when changing either.
        canvas.Pole(rope, Fill.Between(-40, 0, "#FF8A7A", "#D8383F"), 11, Palette.Cocoa, 20);
        Brand.Draw(canvas, 0, 45, 31, Fill.Down("#FFF6DC", "#FFD98E"), "#B8602A", "#8A4A1E");
    });
}
