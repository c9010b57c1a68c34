using SkiaSharp;

namespace Marrowick;

/// <summary>Badge for players who have filled all albums of a season. It shows the season's little house.</summary>
/// <param name="Season">Null for the badge of a second round, which shows a train.</param>
public sealed record SeasonBadge(SeasonScene? Season) : Look
{
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w, h) / 100, () =>
    {
        var seal = Shapes.Around(72, i => 45 + 3.4f * MathF.Cos(i * MathF.Tau / 6));
        var view = Shapes.Circle(0, 1, 33);
        canvas.Shadow(seal, 4, 3, .4f);
        canvas.Rimmed(seal, Fill.Down("#FFF08A", "#FFB21C"), "#7A3403", 5);
        canvas.Fill(Shapes.Circle(0, 0, 36), "#A85506");
        canvas.Fill(view, Fill.Down("#FFFFFF", "#FFEFCF"));
        canvas.Within(view, () =>
        {
            if (Season != null) Season.DrawBadge(canvas);
            else DrawTrain(canvas);
        });
        canvas.Line(Shapes.Path($"M-30 -26A40 40 0 0 1 -8 -39"), SKColors.White, 4, .9f);
    });

    static void DrawTrain(SKCanvas canvas)
    {
        canvas.Fill(Shapes.Box(-40, -40, 80, 80), Fill.Down("#4FB8C8", "#E9F5A8"));
        canvas.Fill(Shapes.Path($"M-40 16Q0 6 40 16V40H-40Z"), Fill.Down("#B9E05A", "#4F9F40"));
        canvas.Look(new SteamTrain(), -152, -9, 186, 33);
    }
}
