using SkiaSharp;

namespace Marrowick;

/// <summary>Broad flat cloud that carries a milestone's chest.</summary>
public sealed record CloudIsle : Look
{
    static readonly (float X, float Y, float Radius)[] s_Puffs =
        [(-150, 8, 38), (-100, 24, 50), (-34, 34, 58), (36, 36, 56), (100, 24, 48), (150, 8, 36)];

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h * .3f, w / 400, () =>
    {
        var puffs = Shapes.Join(Shapes.Puffs(s_Puffs), Shapes.Round(-188, -26, 376, 60, 30));
        canvas.Shadow(puffs, 16, 12, .22f);
        canvas.At(0, 9, 1, () => canvas.Fill(puffs, "#E58BB8"));
        canvas.Fill(puffs, Fill.Between(-26, 92, "#FFFFFF", "#FFF0F4", "#FFC2D6"));
        canvas.Within(puffs, () =>
        {
            foreach (var (x, y, radius) in s_Puffs)
                canvas.Line(Shapes.Path($"""
                    M{x - radius * .6f} {y + radius * .5f}
                    A{radius * .9f} {radius * .9f} 0 0 0 {x + radius * .6f} {y + radius * .5f}
                    """), "#FFFFFF", 6, .8f);
        });
        canvas.Fill(Shapes.Oval(0, -8, 160, 14), "#F7A9C8", .3f, blur: 5);
    });
}
