/*
 * Builds a loaded cart from simple shapes, painted back to front, so that later layers hide the
 * lower parts of earlier ones: coin heaps and wheels, then tub, rim, and loose coins on top. Its
 * numbers count from the middle of the foot, with negative y upwards. Only the width sets the
 * scale; the height just places the foot.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Cart full of coins; its wheels stand on the foot of the box. Natural size 520 x 400.</summary>
public sealed record MineCart : Look
{
    public override float Margin => 60;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, w / 520, () =>
    {
        canvas.Fill(Shapes.Oval(0, 2, 230, 14), Palette.Ink, .5f, blur: 8);
        // Each x and y is the middle of a heap half as high as it is wide: (0, -344, 280) fills
        // 280 x 140 from (-140, -414). The widest comes last, and the tub hides its lower part.
        foreach (var (x, y, wide) in ((float, float, float)[])[(0, -344, 280), (-70, -316, 330), (70, -314, 330), (0, -286, 440)])
            canvas.Look(new CoinHeap(), x - wide / 2, y - wide * .25f, wide, wide * .5f);
        foreach (var x in (float[])[-128, 128])
        {
            canvas.Fill(Shapes.Circle(x, -42, 46), "#241026");
            canvas.Fill(Shapes.Circle(x, -42, 37), Fill.Down("#C9D0EA", "#6B6A90"));
            canvas.Fill(Shapes.Circle(x, -42, 23), "#4A4668");
            canvas.Fill(Shapes.Circle(x, -42, 11), Fill.Down("#FFE36B", "#F59A12"));
        }
        var tub = Shapes.Path($"M-246 -226H246L206 -66Q202 -52 186 -52H-186Q-202 -52 -206 -66Z");
        canvas.Rimmed(tub, Fill.Down("#F29A5A", "#C8552E", "#8C2E2A"), Palette.Cocoa, 14);
        canvas.Within(tub, () =>
        {
            foreach (var y in (float[])[-172, -122]) canvas.Line(Shapes.Path($"M-260 {y}H260"), Palette.Cocoa, 5, .4f);
            canvas.Fill(Shapes.Box(-260, -226, 520, 30), Palette.Ink, .22f, blur: 8);
            // The straps lean 13 degrees outwards at the top, close to the slope of the tub's
            // sides, which go 40 across in 160 down.
            foreach (var x in (float[])[-190, 190])
                canvas.Turned(x < 0 ? -13 : 13, x, -140, () => canvas.Fill(Shapes.Box(x - 17, -240, 34, 220), Fill.Down("#E8ECF8", "#8A87B0")));
            foreach (var (x, y) in ((float, float)[])[(-206, -190), (-192, -134), (-180, -84), (206, -190), (192, -134), (180, -84)])
                canvas.Fill(Shapes.Circle(x, y, 6), "#4A4668");
        });
        var rim = Shapes.Round(-262, -248, 524, 40, 18);
        canvas.Rimmed(rim, Fill.Down("#F4F7FF", "#A9B6D6", "#7685AE"), "#39446B", 10);
        canvas.Fill(Shapes.Circle(0, -138, 58), Palette.Cocoa);
        canvas.Look(new CoinIcon(), -50, -188, 100, 100);
        canvas.Turned(-12, -150, -262, () => canvas.Look(new CoinIcon(), -198, -310, 96, 96));
        canvas.Turned(14, 160, -264, () => canvas.Look(new CoinIcon(), 112, -312, 96, 96));
    });
}
