/*
 * Paints a village above the sea at sunset. DrawSky puts down the gradient, the sun and streaks of
 * cloud; DrawLand then covers the sun's lower part with Sea, adds Village on the right, and closes
 * the front with terrace, paving and Wall. DrawThings sets pots, cat and amphora on the terrace.
 * The parts share fixed heights, such as the horizon near 868 and the terrace at 1190, so moving
 * one means checking the others.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>White village on a cliff, while the sun goes down into the sea.</summary>
public sealed record CliffPlace : Scenery
{
    /// <summary>
    /// Both landmarks with a boat start from this bay; "with" makes a copy, so each has its own
    /// Afloat and this one stays empty.
    /// </summary>
    static readonly Bay s_Sea = new("#FFF3E0", "#FFB0A0", "#7A6FD8");

    public override MapCountry Country { get; } = new("#FFE0BC", "#FFD0A8", "#E89A86", "#FFF6E2")
    {
        Marks = new GrassTuft("#E0A878"), Trees = [new Cypress()], TreeSize = (.38f, 1.1f),
        Houses = [new IslandHouse(Domed: true), new IslandHouse(Lit: true), new IslandHouse(), new IslandHouse(Domed: true, Lit: true)],
        Landmarks = [(s_Sea with { Afloat = new SailBoat("#5B8CF0") }, 380, 158),
            (s_Sea with { Afloat = new SailBoat("#FF8A5C") }, 440, 184), (new IslandHouse(Domed: true, Lit: true), 150, 186)],
    };

    /// <summary>Houses by the middle of their foot and their size, the farthest first. Every third one has a dome.</summary>
    static readonly (float X, float Foot, float Wide, float Tall)[] s_Houses =
    [
        (1010, 520, 96, 130), (930, 580, 100, 112), (1060, 620, 110, 126), (850, 670, 92, 104), (980, 700, 116, 140),
            (1080, 790, 130, 150), (890, 790, 110, 124),
        (800, 790, 84, 100), (990, 870, 124, 130), (900, 950, 130, 160), (1070, 990, 140, 150), (980, 1090, 150, 176),
            (880, 1120, 120, 130), (1090, 1180, 150, 170)];

    /// <summary>
    /// The boats' feet are at 894 and 1025, below the horizon at 868; the lower one counts as
    /// nearer and is larger.
    /// </summary>
    public override IReadOnlyList<Mover> Movers { get; } = [new(new SailBoat("#5B8CF0"), 186, 838, 52, 56, Mover.Kind.Bobs),
        new(new SailBoat("#FF8A5C"), 36, 884, 130, 141, Mover.Kind.Bobs)];

    public override string Shade => "#8A4A7A";

    public override float Rays => .2f;

    protected override void DrawSky(SKCanvas canvas)
    {
        Land.Sky(canvas, SunY, "#FFF6B8", ("#D8477E", 0, 1), ("#F9776E", .16f, 1), ("#FFA766", .3f, 1), ("#FFD882", .44f, 1), ("#FFE9A0", 1, 1));
        // The disc reaches from 480 to 952. Sea begins at 868 and hides the last 84, which makes
        // the sun look half sunk.
        canvas.Fill(Shapes.Circle(Wide / 2, 716, 236), Fill.Down("#FFFDE0", "#FFE27A"));
        foreach (var (x, y, wide) in ((float, float, float)[])[(60, 300, 240), (150, 334, 320), (720, 220, 260), (640, 254, 190),
            (-40, 560, 260), (40, 592, 200)])
            canvas.Line(Shapes.Path($"M{x} {y}H{x + wide}"), "#FFE0C0", 22, .5f);
    }

    protected override void DrawLand(SKCanvas canvas)
    {
        Sea(canvas);
        Village(canvas);
        // The terrace covers the lower ends of the sea (1228) and the cliff (1240). A height of
        // Tall runs past the lower edge, which does no harm.
        canvas.Fill(Shapes.Box(0, 1190, Wide, Tall), Fill.Down("#FFF1E2", "#F0B9A4"));
        Way.Lay(canvas, 15, 1.13f, null, ["#F3CFC4", "#EDC2BE", "#F8DACB", "#E9BCC2"], .9f, from: 1226, wide: 6);
        // The wall comes last because it spans 1136 to 1214 and so hides the terrace's upper edge
        // at 1190.
        Wall(canvas);
    }

    protected override void DrawThings(SKCanvas canvas)
    {
        canvas.Look(new FlowerPot(), -6, 1200, 190, 238);
        canvas.Look(new FlowerPot("#FFFFFF") { Clay = new("#A9DCFF", "#4A94E6", "#2A5FB4", "#173A7A") }, 902, 1200, 180, 225);
        Land.Things(canvas, ("cat", 190, 1456, 116), ("amphora", 872, 1440, 96));
    }

    static void Sea(SKCanvas canvas)
    {
        // The islands end at 872 and are drawn before the water, which starts at 868 and cuts
        // their feet straight.
        canvas.Fill(Shapes.Path($"M-20 872Q60 800 130 846Q190 800 260 872Z"), Fill.Down("#E58AA0", "#B86AA8"));
        canvas.Fill(Shapes.Path($"M200 872Q290 826 380 872Z"), Fill.Down("#F0A08A", "#D97FA0"));
        canvas.Fill(Shapes.Box(0, 868, Wide, 360), Fill.Down("#FFD08A", "#F08FA0", "#8A6FD0", "#4A58C0"));
        canvas.Fill(Shapes.Box(0, 866, Wide, 5), "#FFF6CF", .9f);
        for (var i = 0; i < 44; i++)
        {
            // Glints get longer and thicker towards the viewer. wide is half the length, so they
            // grow from 48 to about 168; x jumps by 271 and wraps at 1080, which scatters them.
            float y = 884 + i * 7, x = (i * 271 + 40) % 1080, wide = 24 + i * 1.4f;
            canvas.Line(Shapes.Path($"M{x - wide} {y}H{x + wide}"), i % 3 == 0 ? "#FFF3C0" : "#FFC9A8", 4 + i * .06f, .55f);
        }
    }

    static void Village(SKCanvas canvas)
    {
        var cliff = Shapes.Path($"M1100 430Q960 460 900 560Q800 640 760 760Q720 900 700 1240H1100Z");
        canvas.Fill(cliff, Fill.Down("#E9A08C", "#B86A86", "#7A4A80"));
        canvas.Line(cliff, "#FFD9B0", 7, .5f);
        // The list runs from far to near, so nearer houses cover those behind. The index also
        // picks the extras, so a house put in between changes those of the houses after it: number
        // 5 has a cypress and no light, number 6 a dome, light and blossoms.
        for (var i = 0; i < s_Houses.Length; i++)
        {
            var (x, foot, wide, tall) = s_Houses[i];
            // The cypress is drawn before its house, so the house overlaps it; the blossoms come
            // after and lie on the wall.
            if (i % 4 == 1) canvas.Stand(new Cypress(), x + wide * .62f, foot + 6, tall * .34f, tall);
            canvas.Stand(new IslandHouse(i % 3 == 0, i % 2 == 0), x, foot, wide, tall);
            if (i % 4 == 2) Blossoms(canvas, x - wide * .42f, foot, wide * .3f);
        }
    }

    static void Blossoms(SKCanvas canvas, float x, float foot, float size)
    {
        // Nine discs climb by .2 of size each and are .6 across, so they merge into one vine about
        // 2.2 sizes high; the sine sways it by up to half a size.
        for (var i = 0; i < 9; i++)
            canvas.Fill(Shapes.Circle(x + MathF.Sin(i * 2.4f) * size * .5f, foot - size * .3f - i * size * .2f, size * .3f),
                i % 2 == 0 ? "#F23E9A" : "#FF7DBE");
    }

    /// <summary>Draws the low white wall at the edge of the terrace.</summary>
    static void Wall(SKCanvas canvas)
    {
        canvas.Fill(Shapes.Box(0, 1204, Wide, 26), "#9A5F86", .3f, blur: 8);
        canvas.Fill(Shapes.Box(0, 1150, Wide, 64), Fill.Down("#FFF6F0", "#F2C6C6"));
        // Arches 40 wide stand 92 apart, and the last ends at 1066. Count and step have to change
        // together to fill the wall.
        for (var i = 0; i < 12; i++)
            canvas.Fill(Shapes.Path($"M{i * 92 + 14} 1206V1186Q{i * 92 + 34} 1160 {i * 92 + 54} 1186V1206Z"), Fill.Down("#B87FB0", "#D99AB0"));
        canvas.Fill(Shapes.Round(-10, 1136, Wide + 20, 24, 9), "#FFFFFF");
        canvas.Fill(Shapes.Box(0, 1158, Wide, 5), "#C98AA8", .5f);
    }
}
