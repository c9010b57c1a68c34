using SkiaSharp;

namespace Marrowick;

/// <summary>Cloud lit from below by the evening sun. Natural size 400 x 200.</summary>
public sealed record PinkCloud : Look
{
    static readonly (float X, float Y, float Radius)[] s_Puffs =
        [(-140, 16, 46), (-84, -16, 58), (-10, -36, 68), (66, -20, 58), (124, 14, 48), (160, 30, 28), (-168, 30, 26), (-96, 30, 42), (-30, 34, 46),
            (40, 32, 46), (96, 32, 40)];

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h * .52f, w / 400, () =>
    {
        var puffs = Shapes.Puffs(s_Puffs);
        canvas.At(0, 9, 1, () => canvas.Fill(puffs, "#F59AC0"));
        canvas.Fill(puffs, Fill.Between(-104, 80, "#FFFFFF", "#FFF3F6", "#FFC9DA"));
        canvas.Within(puffs, () =>
        {
            foreach (var (x, y, radius) in s_Puffs.Take(5))
                canvas.Fill(Shapes.Circle(x - radius * .16f, y - radius * .2f, radius * .74f), SKColors.White, .5f, blur: radius * .16f);
        });
    });
}
