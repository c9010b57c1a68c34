/*
 * Paints a snowy dusk from back to front: stars and two curtains of light, peaks, then three banks
 * of snow, each laid over the feet of what stands behind it, with pines and cottages growing
 * larger from one to the next. The path and the lamps come last. Both, like the tracks in the
 * snow, are part of the land and remain when Clear drops the snowman and the sled. Irregular
 * shapes come from remainders or a fixed seed, so a redraw gives the same picture.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Snowed-in cottages at dusk, with light in every window and the northern lights above.</summary>
public sealed record WinterPlace : Scenery
{
    static readonly Pine s_Pine = new("#3FA58A", "#1F6B72", Snowy: true);

    public override MapCountry Country { get; } = new("#FFFFFF", "#EDF3FF", "#B4CBF6", "#FFFFFF")
    {
        Marks = new Speck(Speck.Kind.Streamer, "#A9C3F2"), Trees = [new Pine("#4FB496", "#227A7C", Snowy: true)],
        Houses = [new Cottage("#FFB08A", "#C8473F", true, true), new Cottage("#FFE08A", "#D9772E", true, true),
            new Cottage("#9FE3D0", "#B93A5C", true, true)],
        Landmarks = [(new Peak("#C9D8FA", "#9FB4EC", "#EEF3FF"), 250, 190), (new Snowman(), 120, 152),
            (new Cottage("#FFF3DC", "#3A7FA8", true, true), 130, 160)],
    };

    public override IReadOnlyList<Look> Falling { get; } =
        [new Speck(Speck.Kind.Dot, SKColors.White), new Speck(Speck.Kind.Dot, SKColors.White.WithAlpha(190))];

    public override string Shade => "#4A5FB0";
    public override bool Snowy => true;

    public override float Rays => .08f;

    protected override void DrawSky(SKCanvas canvas)
    {
        Land.Sky(canvas, SunY, "#FFE7D0",
            ("#2F4AB4", 0, 1), ("#6F86E0", .2f, 1), ("#C9B2EE", .34f, 1), ("#FFD0CF", .43f, 1), ("#FFE3CC", .5f, 1), ("#FFE3CC", 1, 1));
        Land.Stars(canvas, 90, 460);
        // The outlines start at -40 and end at 1120, so the ends of the curtains lie outside the
        // picture. They are painted over the stars, which shine through because the colour is
        // partly clear.
        Lights(canvas, "M-40 330C160 190 300 400 520 270S860 110 1120 250V60C900 -20 700 160 500 110S140 40 -40 150Z", "#8FFFD0", .5f);
        Lights(canvas, "M-40 500C200 420 330 520 560 440S900 330 1120 400V250C900 160 720 300 540 300S160 260 -40 340Z", "#B9A0FF", .42f);
    }

    /// <summary>Draws one curtain of northern lights, bright at its lower hem.</summary>
    static void Lights(SKCanvas canvas, string outline, string colour, float alpha)
    {
        // The path is disposed when the method returns, so it must not be kept by anything that
        // draws later.
        using var curtain = SKPath.ParseSvgPathData(outline);
        canvas.Fill(curtain, Fill.Down((colour, 0, 0), (colour, .5f, alpha * .8f), (colour, 1, alpha)), blur: 13);
        canvas.Within(curtain, () =>
        {
            // Rays of uneven place and width, cut to the curtain: ray 1 starts at 37 + 13 = 50 and
            // is 15 wide, ray 2 at 74 + 3 = 77 and is 22 wide. At 560 high they reach below the
            // lowest hem of both curtains.
            for (var i = 0; i < 30; i++)
                canvas.Fill(Shapes.Box(i * 37 + i * 13 % 23, 0, 8 + i * 7 % 16, 560),
                    Fill.Down((colour, 0, 0), (colour, .8f, .3f), ("#FFFFFF", 1, .1f)), blur: 5);
        });
    }

    protected override void DrawLand(SKCanvas canvas)
    {
        canvas.Look(new Peak("#B7BEEA", "#8F95D0", "#D6D4F4"), -150, 610, 560, 320);
        canvas.Look(new Peak("#B7BEEA", "#8F95D0", "#D6D4F4"), 690, 580, 560, 350);
        Land.Below(canvas, $"M-20 900Q200 800 430 890T860 850T1100 880", "#EEF0FF", "#B9C8F2");
        foreach (var (x, foot, tall) in ((float, float, float)[])[(250, 915, 110), (300, 925, 130), (800, 905, 120),
            (850, 910, 100), (1040, 905, 130)])
            canvas.Stand(s_Pine, x, foot, tall * .7f, tall);
        canvas.Stand(new Cottage("#F2A65A", "#8C3B4F", true, true), 90, 975, 170, 200);
        canvas.Stand(new Cottage("#C98BD6", "#4B4A9A", true, true), 960, 965, 160, 190);
        Land.Below(canvas, $"M-20 1060Q260 930 560 1040T1100 1000", "#FFFFFF", "#A9C0F0", "#FFFFFF");
        canvas.Stand(s_Pine, 10, 1130, 300 * .7f, 300);
        canvas.Stand(s_Pine, 1064, 1140, 320 * .7f, 320);
        canvas.Stand(new Cottage("#F28A7A", "#6A3A7A", true, true), 190, 1120, 190, 220);
        canvas.Stand(new Cottage("#7FC7D9", "#2F5C93", true, true), 905, 1110, 180, 215);
        Land.Below(canvas, $"M-20 1240Q540 1090 1100 1240", "#FFFFFF", "#9FB9EE", "#FFFFFF");
        Path(canvas);
        Lamp(canvas, 222, 1316);
        Lamp(canvas, 858, 1316);
    }

    protected override void DrawThings(SKCanvas canvas)
    {
        canvas.Look(new Snowman(), 16, 1180, 200, 255);
        // Borrows the colour of the stall's shadow, so changing Shade changes the sled's shadow
        // too.
        canvas.Fill(Shapes.Oval(972, 1402, 62, 11), Shade, .5f, blur: 5);
        canvas.Picture("sled", 978, 1348, 150);
    }

    /// <summary>Draws the path, trodden between drifts, with the tracks of a sled and a hare beside it.</summary>
    static void Path(SKCanvas canvas)
    {
        Way.Lay(canvas, 4, 1.14f, "#B4C9F4", ["#DCE8FF", "#D2E0FD", "#E6EFFF"], 1, shine: .8f);
        canvas.Both(Wide / 2, () =>
        {
            // Seeded inside the action, so each run of it yields the same drifts and the two banks
            // mirror each other.
            var chance = new Xorshift(5);
            List<SKPath> drifts = [];
            for (var y = 1344f; y < Tall + 60; y += 12 + (y - 1300) * .04f)
            {
                // Drifts grow towards the viewer, from about 30 before the random factor at the
                // far end to 72 at height 1900.
                var size = (30 + (y - 1340) * .075f) * chance.Float(.7f, 1.3f);
                // The middle lies .55 of the size outside the way's edge while the drift reaches
                // one full size, so it laps .45 over the edge and hides it.
                drifts.Add(Shapes.Oval(Way.Half(y) + size * .55f, y, size, size * .55f));
            }
            // Joined first, so that the shadow and the shading are applied to the bank as a whole
            // and not to each drift.
            var bank = Shapes.Join(drifts);
            canvas.At(0, 12, 1, () => canvas.Fill(bank, "#6F8FD8", .4f, blur: 6));
            canvas.Fill(bank, Fill.Between(1320, Tall, SKColors.White, "#DCE8FF"));
        });
        canvas.Line(Shapes.Path($"M1000 1430Q960 1560 1090 1700M960 1436Q900 1580 1060 1760"), "#8FABE8", 11, .5f);
        for (var i = 0; i < 9; i++)
        {
            // The hare's prints climb to the right and shrink with distance, from 1.5 at (36,
            // 1760) to .94 at (252, 1488).
            float x = 36 + i * 27, y = 1760 - i * 34, size = 1.5f - i * .07f;
            canvas.At(x, y, size, () =>
                canvas.Fill(Shapes.Join(Shapes.Oval(-9, 0, 5, 9), Shapes.Oval(9, -3, 5, 9), Shapes.Oval(-3, -22, 4, 5),
                Shapes.Oval(6, -24, 4, 5)), "#8FABE8", .7f));
        }
    }

    /// <summary>
    /// Glow and the pool of light come first, so the post and the lantern stand out sharply against
    /// them. The lantern reaches down to foot - 156, 4 units over the top of the post, which leaves
    /// no gap.
    /// </summary>
    static void Lamp(SKCanvas canvas, float x, float foot)
    {
        canvas.Glow(x, foot - 178, 120, "#FFD98A", .75f);
        canvas.Fill(Shapes.Oval(x, foot + 6, 120, 30), Fill.Out(("#FFE3A0", 0, .8f), ("#FFE3A0", 1, 0)));
        canvas.Fill(Shapes.Round(x - 6, foot - 160, 12, 160, 5), Fill.Down("#5A5590", "#332E60"));
        canvas.Fill(Shapes.Round(x - 20, foot - 206, 40, 50, 12), "#332E60");
        canvas.Fill(Shapes.Round(x - 14, foot - 200, 28, 38, 8), Fill.Down("#FFF6C9", "#FFB84A"));
        canvas.Fill(Shapes.Path($"M{x - 28} {foot - 202}Q{x} {foot - 240} {x + 28} {foot - 202}Z"), SKColors.White);
    }
}
