using SkiaSharp;

namespace Marrowick;

/// <summary>The market's spider from above, in striped socks. It looks towards the player, and walks that way. Natural size 84.</summary>
/// <param name="Step">-1 to 1: which feet are ahead.</param>
public sealed record Spider(int Step = 0) : Look
{
    static readonly (float Y, float KneeX, float KneeY, float FootX, float FootY)[] s_Legs =
        [(-12, 27, -36, 38, -27), (-4, 36, -16, 46, -2), (5, 35, 6, 45, 21), (12, 25, 25, 31, 42)];

    public override float Margin => 20;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, w / 100, () =>
    {
        canvas.Fill(Shapes.Oval(3, 10, 36, 34), Palette.Ink, .35f, blur: 6);
        for (var side = -1; side <= 1; side += 2)
            for (var i = 0; i < s_Legs.Length; i++)
            {
                var leg = s_Legs[i];
                var move = Step * side * (i % 2 == 0 ? 5 : -5);
                float kneeX = leg.KneeX * side, footX = leg.FootX * side, kneeY = leg.KneeY + move / 2, footY = leg.FootY + move;
                var whole = Shapes.Path($"M{8 * side} {leg.Y}Q{kneeX} {kneeY} {footX} {footY}");
                canvas.Pole(whole, "#9A6AF0", 6.5f, "#2B1259", 13);
                var sock = Shapes.Path($"M{footX - (footX - kneeX) * .35f} {footY - (footY - kneeY) * .35f}L{footX} {footY}");
                canvas.Line(sock, "#FF9A2E", 8);
            }
        canvas.Rimmed(Shapes.Circle(0, -13, 24), Fill.Down("#B98CFF", "#6A3CC8"), "#2B1259", 7);
        canvas.Fill(Shapes.Path($"M0 -6C-16 -16 -9 -28 0 -21C9 -28 16 -16 0 -6Z"), "#FFC24A");
        canvas.Fill(Shapes.Oval(-10, -28, 6, 3.5f), SKColors.White, .6f);
        canvas.Rimmed(Shapes.Oval(0, 17, 21, 18), Fill.Down("#C9A2FF", "#8A58E0"), "#2B1259", 7);
        foreach (var x in (float[])[-8.5f, 8.5f])
        {
            canvas.Fill(Shapes.Oval(x, 14, 8, 9), SKColors.White);
            canvas.Fill(Shapes.Circle(x * .88f, 16, 5), "#1E0E33");
            canvas.Fill(Shapes.Circle(x * .88f - 1.6f, 13.6f, 1.9f), SKColors.White);
            canvas.Fill(Shapes.Oval(x * 1.62f, 24, 3.6f, 2.4f), "#FF8FB4", .9f);
        }
        canvas.Line(Shapes.Path($"M-4.5 26Q0 30.500 4.500 26"), "#2B1259", 2.6f);
    });
}
