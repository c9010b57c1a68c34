using SkiaSharp;

namespace Marrowick;

/// <summary>Balloon in the stripes of the stall, with its pilot in the basket. Natural size 340 x 560.</summary>
public sealed record HotAirBalloon(string Pilot) : Look
{
    const int c_Stripes = 7;

    public override float Margin => 40;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, (h - 560 * Scale(w, h)) / 2, Scale(w, h), () =>
    {
        var hull = Shapes.Path($"M0 6C96 6 164 76 164 164C164 244 104 296 58 348H-58C-104 296 -164 244 -164 164C-164 76 -96 6 0 6Z");
        canvas.Line(Shapes.Path($"M-54 344L-58 476M54 344L58 476"), Palette.Cocoa, 6);
        canvas.Fill(Shapes.Path($"M-16 372Q-20 350 0 330Q20 350 16 372Q0 382 -16 372Z"), Fill.Down("#FFF6C9", "#FFB21C", "#FF6F3A"));
        canvas.Shadow(hull, 16, 14, .32f);
        canvas.Rimmed(hull, "#FF6F61", Palette.Cocoa, 11);
        canvas.Within(hull, () =>
        {
            for (var i = 1; i < c_Stripes; i += 2)
            {
                float left = Bulge(i), right = Bulge(i + 1);
                canvas.Fill(Shapes.Path($"""
                    M0 0C{left * .8f} 20 {left} 90 {left} 164C{left} 244 {left * .5f} 300 {left * .34f} 350
                    H{right * .34f}C{right * .5f} 300 {right} 244 {right} 164C{right} 90 {right * .8f} 20 0 0Z
                    """), "#FFF6E2");
            }
            canvas.Fill(Shapes.Oval(-66, 96, 62, 78), SKColors.White, .28f, blur: 16);
            canvas.Fill(Shapes.Path($"M170 40V360H-60Q120 300 124 150Q124 80 90 30Z"), Palette.Ink, .13f, blur: 10);
            canvas.Fill(Shapes.Box(-170, 296, 340, 60), Fill.Down("#FFC42E", "#D96F06"));
            canvas.Line(Shapes.Path($"M-170 296H170"), Palette.Cocoa, 6, .5f);
        });
        canvas.Put(new CoinIcon(), 0, 172, 104);
        Basket(canvas);
    });

    static float Scale(float w, float h) => MathF.Min(w / 340, h / 560);

    void Basket(SKCanvas canvas)
    {
        canvas.Picture(Pilot, 0, 428, 118);
        var basket = Shapes.Path($"M-66 474H66L54 548Q52 560 38 560H-38Q-52 560 -54 548Z");
        canvas.Rimmed(basket, Fill.Down("#E8A863", "#A9602B"), Palette.Cocoa, 10);
        canvas.Within(basket, () =>
        {
            for (var row = 0; row < 4; row++)
                for (var x = -70 + row % 2 * 14; x < 70; x += 28) canvas.Line(Shapes.Path($"M{x} {496 + row * 18}h14"), Palette.Cocoa, 5, .4f);
        });
        canvas.Rimmed(Shapes.Round(-74, 462, 148, 22, 11), Fill.Down("#FFD08A", "#C98B52"), Palette.Cocoa, 9);
    }

    /// <summary>Returns how far from the middle the seam between two stripes runs at the widest point.</summary>
    static float Bulge(int seam) => -176 * MathF.Cos(seam * MathF.PI / c_Stripes);
}
