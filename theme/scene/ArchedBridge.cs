/*
 * Draws the bridge around the middle of its foot, with the far rail first, the deck over it and
 * the near rail last, so that the walkway seems to lie between them. Rail serves both sides: the
 * far one is darker, smaller and moved up by half its shift, 26 units.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Red wooden bridge in a high arch. Both its ends stand on the lower edge of its box; natural size 480 x 220.</summary>
public sealed record ArchedBridge : Look
{
    public override float Margin => 30;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, MathF.Min(w / 480, h / 220), () =>
    {
        Rail(canvas, -52, "#B02A30", "#8A1A2A", .9f);
        var deck = Shapes.Path($"M-232 0Q0 -196 232 0H176Q0 -136 -176 0Z");
        canvas.Rimmed(deck, Fill.Down("#FF8A6A", "#E0403F", "#A8203A"), "#5A0F22", 12);
        canvas.Within(deck, () =>
        {
            for (var i = -9; i <= 9; i++) canvas.Line(Shapes.Path($"M{i * 24} -140L{i * 25} 0"), "#7A1630", 4, .4f);
            canvas.Line(Shapes.Path($"M-232 4Q0 -190 232 4"), "#FFD0A8", 7, .8f);
        });
        Rail(canvas, 0, "#FF7A5C", "#D8363C", 1);
    });

    static void Rail(SKCanvas canvas, float shift, string light, string dark, float size) => canvas.At(0, shift * .5f, size, () =>
    {
        var rail = Shapes.Path($"M-236 -52Q0 -250 236 -52");
        for (var i = -4; i <= 4; i++)
        {
            // The posts follow the deck's curve: the foot is at -98 in the middle, the top of the
            // arch, and at -8.4 for i = 4.
            float x = i * 54, foot = -98 + i * i * 5.6f;
            canvas.Pole(Shapes.Path($"M{x} {foot}V{foot - 58}"), dark, 10, "#5A0F22", 20);
            if (i % 2 == 0) canvas.Fill(Shapes.Circle(x, foot - 66, 10), "#5A0F22");
            if (i % 2 == 0) canvas.Fill(Shapes.Circle(x, foot - 67, 6), "#FFD25A");
        }
        // Comes after the posts to cover their upper ends.
        canvas.Pole(rail, dark, 12, "#5A0F22", 22);
        canvas.At(0, -3, 1, () => canvas.Line(rail, light, 6));
    });
}
