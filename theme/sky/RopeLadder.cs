using SkiaSharp;

namespace Marrowick;

/// <summary>Ladder with one rung for each win; those reached shine.</summary>
/// <param name="Step">Distance from rung to rung.</param>
/// <param name="Reached">Number of rungs that were reached, from the foot.</param>
public sealed record RopeLadder(float Step, int Reached) : Look
{
    public override float Margin => 40;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var ropes = Shapes.Path($"M14 0V{h}M{w - 14} 0V{h}");
        canvas.At(0, 8, 1, () => canvas.Line(ropes, Palette.Ink, 20, .18f, blur: 4));
        canvas.Pole(ropes, "#FFE3AE", 14, "#8A4A2C", 22);
        canvas.Line(ropes, "#C98B52", 14, .6f, dashes: [3, 22]);
        for (var rung = 0; h - (rung + .5f) * Step > 0; rung++)
        {
            var y = h - (rung + .5f) * Step;
            var lit = rung < Reached;
            var plank = Shapes.Round(-10, y - 14, w + 20, 28, 13);
            canvas.Shadow(plank, 7, 4, .28f);
            canvas.Rimmed(plank, lit ? Fill.Down("#FFF08A", "#FFB21C") : Fill.Down("#E8B074", "#B5713C"), lit ? Hue.Gold.Rim : Palette.Cocoa, 9);
            canvas.Line(Shapes.Path($"M4 {y - 6}H{w - 4}"), SKColors.White, 4, lit ? .8f : .4f);
        }
    }
}
