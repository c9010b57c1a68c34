/*
 * Paints the grove from far to near. DrawSky lays a gradient and four hazy hills; DrawLand covers
 * their feet with a meadow and adds stream, bridge, tea house, near canes and path; DrawThings
 * puts a lantern and a basin at the sides. Later calls cover earlier ones, so their order is the
 * depth of the picture. Country and Movers hold data only: the looks for the map and the lanterns
 * that sway.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Garden in a bamboo grove: still water, a red bridge, and light that falls through the mist.</summary>
public sealed record BambooPlace : Scenery
{
    public override MapCountry Country { get; } = new("#B9EBA4", "#9CDF96", "#4FA884", "#EAFFD6")
    {
        Marks = new GrassTuft("#5CB07A"), Trees = [new Bamboo(), new Bamboo(1), new Bamboo(2), new Bamboo(3)], TreeSize = (.17f, 2),
        Landmarks = [(new TeaHouse(), 190, 174), (new Bay("#D9F2B8", "#C9F5E0", "#3FA8AC") { Afloat = new ArchedBridge() }, 440, 184),
            (new StoneLantern(), 94, 140)],
    };

    /// <summary>
    /// The numbers are left, top, width and height; a top of -10 lets the lanterns hang in from
    /// above the picture.
    /// </summary>
    public override IReadOnlyList<Mover> Movers { get; } = [new(new PaperLantern(Hue.Coral), 176, -10, 74, 400, Mover.Kind.Sways),
        new(new PaperLantern(Hue.Coral), 846, -10, 64, 300, Mover.Kind.Sways)];

    public override string Shade => "#1F5A48";

    public override float Rays => .2f;

    protected override void DrawSky(SKCanvas canvas)
    {
        // The last two stops share a colour, so the sky is plain from .48 down.
        Land.Sky(canvas, SunY, "#FFFFE0", ("#1F8F86", 0, 1), ("#5CC0A0", .18f, 1), ("#BDE9B8", .36f, 1), ("#F1FBD0", .48f, 1), ("#F1FBD0", 1, 1));
        // Each hill ends at y + tall, which is 980 or 990, just below the meadow's edge in
        // DrawLand, so its foot is hidden.
        foreach (var (x, y, wide, tall) in ((float, float, float, float)[])[(120, 560, 190, 420), (330, 470, 170, 520),
            (720, 500, 200, 480), (930, 420, 210, 560)])
            canvas.Fill(Shapes.Path($"""
                M{x - wide} {y + tall}Q{x - wide * .55f} {y + tall * .6f} {x - wide * .4f} {y + wide * .4f}
                Q{x} {y - wide * .4f} {x + wide * .42f} {y + wide * .5f}Q{x + wide * .6f} {y + tall * .7f} {x + wide} {y + tall}Z
                """), Fill.Down(("#4FA894", 0, .6f), ("#BDE9C8", 1, .1f)));
    }

    protected override void DrawLand(SKCanvas canvas)
    {
        var mist = new Hue("#E9F9C4", "#A9DDA6", "#7FC6A0", "#7FC6A0");
        for (var i = 0; i < 16; i++)
        {
            // The product is taken before the remainder, so i * 7 % 9 gives 0 to 8 and the widths
            // vary from 13 to 21.
            var wide = 13 + i * 7 % 9;
            // Leaving out 6 to 9 opens the view in the middle: cane 5 ends at x 381 and cane 10
            // starts at 700.
            if (i is < 6 or > 9) canvas.Look(new Bamboo(i) { Far = true, Hue = mist }, 20 + i * 68, -20, wide, 1000 + i * 13 % 60);
        }
        Land.Below(canvas, $"M-20 960Q200 900 430 950T860 930T1100 950", "#BFE8A0", "#6FBF7C");
        Stream(canvas);
        canvas.Look(new ArchedBridge(), -70, 940, 400, 184);
        canvas.Look(new TeaHouse(), 720, 800, 360, 330);
        foreach (var (number, x, wide) in ((int, float, float)[])[(1, 18, 32), (4, 84, 26), (2, 1030, 34), (7, 968, 25)])
            canvas.Look(new Bamboo(number), x, -40, wide, 1240 + number * 9);
        Land.Below(canvas, $"M-20 1240Q540 1120 1100 1240", "#A8DF7C", "#2F8F5C", "#E3FFB8");
        Way.Lay(canvas, 2, 1.24f, null, ["#D9DED8", "#C9D1CE", "#E3E6DC"], 1);
        Turf.Edge(canvas, "#2F8A54", "#4FA85C");
        Turf.Grow(canvas, 12, 90, "#2F8F58", "#8FDB78", ["#FFFFFF", "#FFB3D2"]);
    }

    protected override void DrawThings(SKCanvas canvas)
    {
        canvas.Look(new StoneLantern(), 18, 1200, 176, 264);
        Basin(canvas, 950, 1430);
    }

    /// <summary>Draws a hollow stone with a water lily.</summary>
    static void Basin(SKCanvas canvas, float x, float foot) => canvas.At(x, foot, 1, () =>
    {
        canvas.Fill(Shapes.Oval(0, -2, 96, 15), Palette.Ink, .3f, blur: 6);
        var stone = Shapes.Path($"M-92 -56Q-96 -8 -62 -2Q0 8 62 -2Q96 -8 92 -56Z");
        canvas.Rimmed(stone, Fill.Down("#D9E2E2", "#93A2AC"), "#3A4A5E", 10);
        // Rim and water are two ovals: 92 against 76 leaves 16 of stone at each side, 9 at the
        // back and 5 in front.
        canvas.Rimmed(Shapes.Oval(0, -58, 92, 22), Fill.Down("#F3F7F5", "#C2CED2"), "#3A4A5E", 10);
        canvas.Fill(Shapes.Oval(0, -56, 76, 15), Fill.Down("#3F9FB0", "#8FE6E0"));
        canvas.Look(new Lotus(), -44, -124, 88, 88);
    });

    static void Stream(SKCanvas canvas)
    {
        canvas.Fill(Shapes.Path($"M-20 1060Q260 1010 560 1060T1100 1030V1190Q760 1220 540 1190T-20 1210Z"),
            Fill.Down("#C9F5E0", "#5CC0BE", "#2F93A4"));
        // The ripples start at y 1080 to 1169, between the banks. The last one starts at x 13 * 83
        // = 1079, so the wrap at 1080 takes effect only with a higher count.
        for (var i = 0; i < 14; i++) canvas.Line(Shapes.Path($"M{i * 83 % 1080} {1080 + i * 29 % 90}h{50 + i * 5}"), SKColors.White, 5, .5f);
    }
}
