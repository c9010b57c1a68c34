/*
 * Paints the valley with its railway, and a badge that shows part of the train. Far draws hills
 * and trees above the horizon, and Ground then covers their lower edges and lays the track. The
 * track is scenery while the train is one of the Parts, so their heights must be kept in step by
 * hand.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>For any time of the year: a valley in the late sun. The train waits at the station.</summary>
public sealed record TrainValley : SeasonScene
{
    /// <summary>
    /// The train comes last and so stands in front. Its foot is at -68 + 100 = 32, in the middle of
    /// the rail that Ground draws from 29 to 35; tower and station end at 20, behind the gravel
    /// that starts at 26.
    /// </summary>
    public override IReadOnlyList<Part> Parts =>
    [
        new(new WaterTower(), 42, -140, 128, 160), new(new StationHouse(), 846, -132, 214, 152), new(new SteamTrain(), 226, -68, 520, 100)];

    protected override void Far(SKCanvas canvas, float w)
    {
        Sky(canvas, w, "#2F9FC4", "#6FD0C4", "#C9F0B0", "#FFF3A8");
        canvas.Glow(700, -70, 420, "#FFFBD0");
        Land.Clouds(canvas, (250, -196, .5f), (800, -206, .44f));
        canvas.Fill(Shapes.Path($"M-10 4V-96Q120 -176 280 -84T560 -52T830 -100T1090 -150V4Z"), Fill.Down("#9FDCC0", "#8FD08A"));
        canvas.Fill(Shapes.Path($"M-10 4V-70Q140 -110 330 -34T700 -14T1090 -74V4Z"), Fill.Down("#A9DC6A", "#6FBF58"));
        // The trees follow the slope of the front hill, with feet about 15 below its edge: at x =
        // 206 the edge is near -72 and the foot at -58.
        foreach (var (x, y, tall) in ((float, float, float)[])[(206, -58, 62), (262, -42, 46), (786, -22, 52), (832, -32, 66)])
            canvas.Stand(Tree.Green, x, y, tall * .8f, tall);
    }

    protected override void Ground(SKCanvas canvas, float w, float h)
    {
        canvas.Fill(Shapes.Box(0, 0, w, h),
            Fill.Down(("#DDF07A", 0, 1), ("#A6D44A", .05f, 1), ("#5FAE3C", .24f, 1), ("#2F8440", .6f, 1), ("#1F6140", 1, 1)));
        Scales.Draw(canvas, w, h, 90, .1f);
        canvas.Fill(Shapes.Box(0, 26, w, 20), Fill.Down("#D9B583", "#B98A5A"));
        for (var x = 4; x < w; x += 27) canvas.Fill(Shapes.Round(x, 32, 15, 11, 3), "#7A4F34");
        canvas.Fill(Shapes.Box(0, 29, w, 6), Fill.Down("#F4FAFF", "#8FA3BC"));
    }

    public override void DrawBadge(SKCanvas canvas)
    {
        canvas.Fill(Shapes.Box(-40, -40, 80, 80), Fill.Down("#4FB8C8", "#E9F5A8"));
        canvas.Fill(Shapes.Path($"M-40 16Q0 6 40 16V40H-40Z"), Fill.Down("#B9E05A", "#4F9F40"));
        // The train's box runs from -152 to 34, so only its right-hand end falls inside the badge.
        canvas.Look(new SteamTrain(), -152, -9, 186, 33);
    }
}
