using SkiaSharp;

namespace Marrowick;

/// <summary>The bee that hops from card to card. Its wings can be drawn apart from it, so that they can beat.</summary>
public sealed record Bee(Bee.Part Shown = Bee.Part.All) : Look
{
    public enum Part { All, Wings, Body }

    public override bool FollowsReader => true;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w, h) / 200, () =>
    {
        if (Shown != Part.Body) Wings(canvas);
        if (Shown != Part.Wings) Body(canvas);
    });

    static void Wings(SKCanvas canvas)
    {
        foreach (var (x, turn, tall) in ((float, float, float)[])[(-14, -28, 62), (30, 14, 54)])
            canvas.Turned(turn, x, -30, () =>
            {
                var wing = Shapes.Oval(x, -30 - tall * .7f, 29, tall * .74f);
                canvas.Rimmed(wing, Fill.Down("#FFFFFF", "#BFE9FF"), "#3E6FA8", 7);
                canvas.Line(Shapes.Path($"M{x} -34V{-30 - tall}"), "#7FBDE8", 4, .6f);
            });
    }

    static void Body(SKCanvas canvas)
    {
        canvas.Fat(Shapes.Path($"M-86 16L-66 4V28Z"), "#4A2410", 8);
        var body = Shapes.Oval(0, 14, 74, 54);
        canvas.Shadow(body, 8, 6, .3f);
        canvas.Rimmed(body, Fill.Down("#FFE97A", "#FFB81F"), "#4A2410", 11);
        canvas.Within(body, () =>
        {
            foreach (var x in (float[])[-58,
                -20]) canvas.Fill(Shapes.Path($"M{x} -50Q{x + 16} 14 {x} 80H{x + 20}Q{x + 36} 14 {x + 20} -50Z"), "#5B3220");
            canvas.Fill(Shapes.Oval(-4, -18, 52, 15), SKColors.White, .4f, blur: 4);
        });
        foreach (var x in (float[])[34, 58])
        {
            canvas.Fill(Shapes.Oval(x, 4, 6.5f, 9), "#2B1208");
            canvas.Fill(Shapes.Circle(x + 2, 0, 2.8f), SKColors.White);
        }
        canvas.Line(Shapes.Path($"M40 20Q47 27 54 20"), "#4A2410", 4.5f);
        canvas.Fill(Shapes.Join(Shapes.Oval(26, 18, 7, 4.5f), Shapes.Oval(66, 17, 5, 4.5f)), "#FF7F6A", .75f);
        canvas.Line(Shapes.Path($"M34 -32Q36 -58 54 -60M50 -26Q62 -46 78 -42"), "#4A2410", 6);
        canvas.Fill(Shapes.Join(Shapes.Circle(55, -60, 7), Shapes.Circle(79, -41, 7)), "#4A2410");
    }
}
