/*
 * Paints a snowbound evening behind the albums and a small version of it for the badge. The
 * inherited Draw moves the origin to the horizon and then calls Far and Ground, so heights above
 * the horizon are negative and the snow covers whatever hangs below 0. The badge draws the same
 * lights and cabin looks as Parts, so a change to either shows in both places.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>December and January: snowed in, and warm inside. Snow falls, smoke rises, the northern lights drift.</summary>
public sealed record SnowyCabin : SeasonScene
{
    /// <summary>
    /// The drift aims 60 to the right of where the lights stand, so their left edge moves between
    /// -120 and -60 and stays outside the view.
    /// </summary>
    public override IReadOnlyList<Part> Parts =>
    [
        new(new NorthernLights(), -120, -306, 1320, 200, 0,
            static lights => lights.MoveX(lights.Position.X + 60, 6).Ease(Ease.InOutSine).Loops(-1, yoyo: true)),
        new(new LogCabin(), 832, -160, 222, 184), new(new Snowman(), 46, -150, 150, 180)];

    public override IReadOnlyList<Look> Falling => [new Speck(Speck.Kind.Dot, SKColors.White)];

    protected override void Far(SKCanvas canvas, float w)
    {
        Sky(canvas, w, "#10205E", "#1F4590", "#3F86B8", "#9FDCD6");
        // Stars are laid out from the top of the view, so the origin first goes back up from the
        // horizon.
        canvas.At(0, -Horizon, 1, () => Land.Stars(canvas, 80, Horizon));
        foreach (var (x, wide, tall) in ((float, float, float)[])[(-60, 420, 120), (300, 360, 92), (560, 420, 130), (860, 380, 110)])
            canvas.Look(new Peak("#7FB4E0", "#5A8CC8", "#A9D3EE"), x, -tall, wide, tall + 6);
        canvas.Fill(Shapes.Path($"M-10 4V-26Q200 -58 420 -22T820 -26T1090 -40V4Z"), Fill.Down("#DCEEFF", "#A9CBF0"));
        foreach (var (x, tall) in ((float, float)[])[(236, 96), (286, 74), (328, 58), (690, 60), (734, 82), (786, 104), (1064, 140), (10, 150)])
            canvas.Stand(new Pine("#4FA8A0", "#1F6A80", Snowy: true), x, 6, tall * .7f, tall);
    }

    protected override void Ground(SKCanvas canvas, float w, float h)
    {
        canvas.Fill(Shapes.Box(0, 0, w, h),
            Fill.Down(("#FFFFFF", 0, 1), ("#DCECFF", .05f, 1), ("#A6C8F5", .24f, 1), ("#7A9FE6", .6f, 1), ("#5A6FC8", 1, 1)));
        Scales.Draw(canvas, w, h, 90, .16f);
        // Warm light on the snow, placed under the cabin, whose box runs from 832 to 1054; move
        // both together.
        canvas.Fill(Shapes.Oval(940, 34, 210, 26), Fill.Out(("#FFD98A", 0, .75f), ("#FFD98A", 1, 0)));
        canvas.Line(Shapes.Path($"M200 26Q420 10 560 34T850 30"), "#A9C6EE", 4, .8f, dashes: [3, 13]);
    }

    public override void DrawBadge(SKCanvas canvas)
    {
        canvas.Fill(Shapes.Box(-40, -40, 80, 80), Fill.Down("#1F3F8C", "#4FB0B8"));
        canvas.Look(new NorthernLights(), -46, -40, 92, 44);
        canvas.Fill(Shapes.Path($"M-40 18Q0 10 40 18V40H-40Z"), Fill.Down("#FFFFFF", "#B4D0F5"));
        canvas.Look(new LogCabin(), -26, -22, 52, 44);
    }
}
