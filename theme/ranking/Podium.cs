/*
 * Draws the counter from the body outwards: the front with its rays, the cloth hem, and the board
 * on top. The front starts at y 34 and the hem at 40, both behind the board, which is 48 high and
 * therefore has to be painted last. The rank decides the colours alone, not the size.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Market counter in gold, silver or bronze on which one of the best three stands. Their names go on its front.</summary>
public sealed record Podium(int Rank) : Look
{
    const float c_Board = 48, c_Scallop = 44;

    public override float Margin => 50;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var hue = Hue.OfRank(Rank);
        var front = Shapes.Path($"M14 34H{w - 14}V{h - 20}Q{w - 14} {h} {w - 34} {h}H34Q14 {h} 14 {h - 20}Z");
        canvas.Shadow(front, 10, 12, .45f);
        canvas.Rimmed(front, Fill.Down(hue.Mid, hue.Mid, hue.Lip), hue.Rim, 12);
        canvas.Within(front, () => canvas.Rays(w / 2, 120, w * .8f, 16, .3f));
        Hem(canvas, w, hue);
        var board = Shapes.Round(0, 0, w, c_Board, 18);
        canvas.Rimmed(board, hue.Face, hue.Rim, 12);
        canvas.Inner(board, SKColors.White, 5, 3, .9f);
    }

    static void Hem(SKCanvas canvas, float w, Hue hue)
    {
        // Rounds to whole scallops and stretches them to fit: w 300 gives 272 / 44, so 6 of 45.3
        // each. Below a width of about 50 the count is 0 and the loop draws nothing.
        var count = (int)MathF.Round((w - 28) / c_Scallop);
        var width = (w - 28) / count;
        for (var i = 0; i < count; i++)
        {
            var x = 14 + i * width;
            var scallop = Shapes.Path($"M{x} {c_Board - 8}H{x + width}V{c_Board + 12}A{width / 2} 20 0 0 1 {x} {c_Board + 12}Z");
            canvas.Shadow(scallop, 5, 3, .3f);
            canvas.Fill(scallop, i % 2 == 0 ? Palette.Cream : hue.Light);
            canvas.Line(scallop, hue.Lip, 2, .35f);
        }
    }
}
