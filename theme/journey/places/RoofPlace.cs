/*
 * Paints a town at night as rows of roofs that get larger and brighter towards the viewer, ending
 * in a terrace with railing, garlands and pools of coloured light. Skyline draws both distant
 * rows, with the clock tower between them so that the nearer row covers its base. Separate
 * cottages follow, then the terrace floor over their feet. Sizes and lit windows come from
 * remainders of the loop index, not from chance, so redrawing gives the same town.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Terrace over the roofs of the old town, under a great moon.</summary>
public sealed record RoofPlace : Scenery
{
    static readonly Cottage[] s_Houses = [new("#4F7AB8", "#D9506A", true), new("#5A6AB8", "#D9683F", true), new("#3F8AA8", "#8A5AC8", true),
        new("#6A8ACB", "#C8506A", true)];

    public override MapCountry Country { get; } = new("#3A6AA8", "#2F5A98", "#17356E", "#8FC4E8")
    {
        Marks = new Speck(Speck.Kind.Spark, "#4F80BC"), Trees = [.. s_Houses, new Tree("#4FA8B0", "#1F5A80")], TreeSize = (.75f, 1),
        Houses = s_Houses,
        Landmarks = [(new Cottage("#5A6AB8", "#D9683F", true), 150, 210),
            (new Bay("#5C8CC8", "#FFE9A0", "#2F6FB4") { Afloat = new ArchedBridge() }, 440, 184)],
    };

    public override string Shade => "#06122E";

    public override float Rays => .07f;

    protected override void DrawSky(SKCanvas canvas)
    {
        Land.Sky(canvas, SunY, "#9FE6DC", ("#06183A", 0, 1), ("#0C3460", .2f, 1), ("#1D6A8E", .36f, 1), ("#5CB8B4", .47f, 1), ("#5CB8B4", 1, 1));
        Land.Stars(canvas, 150, 760);
        // Painted after the stars, so halo and disc cover those behind the moon. The middle stop
        // falls at .45 * 330 = 148, just outside the disc's radius of 142, so most of the brighter
        // inner glow is hidden by the disc.
        canvas.Fill(Shapes.Circle(800, 400, 330), Fill.Out(("#FFF6C9", 0, .65f), ("#FFF6C9", .45f, .3f), ("#FFF6C9", 1, 0)));
        canvas.Fill(Shapes.Circle(800, 400, 142), Fill.Down("#FFFDE6", "#FFE9A0"));
        // The spots need no clip, since each lies within 95 units of the moon's middle.
        foreach (var (x, y, size) in ((float, float, float)[])[(750, 360, 26), (846, 440, 34), (820, 330, 15), (760, 460, 18), (874, 366, 12)])
            canvas.Fill(Shapes.Circle(x, y, size), "#F2CF7A", .4f);
    }

    protected override void DrawLand(SKCanvas canvas)
    {
        Skyline(canvas, 860, 10, "#1F6484", "#17506E", .5f);
        Tower(canvas, 250, 900);
        Skyline(canvas, 960, 7, "#174A72", "#0F3558", .8f);
        foreach (var (x, foot, wide, tall, wall, roof) in ((float, float, float, float, string, string)[])
            [(70, 1130, 230, 330, "#3A5F9A", "#C8506A"), (1010, 1120, 240, 350, "#4A5AA0", "#D9683F"),
                (216, 1170, 170, 230, "#4F7AA8", "#8A4FA8"), (876, 1170, 170, 220, "#3F6A9E", "#C8506A")])
            canvas.Stand(new Cottage(wall, roof, Lit: true), x, foot, wide, tall);
        canvas.Fill(Shapes.Box(0, 1150, Wide, Tall), Fill.Down("#2F4C90", "#182660"));
        Way.Lay(canvas, 12, 1.16f, null, ["#5572BA", "#3C58A2"], 0, from: 1200, wide: 5, shine: .16f);
        Railing(canvas);
        // The second number is the width handed to Look, not an edge: the right garland spans 830
        // to 830 + 270 = 1100.
        foreach (var (x, right) in ((float, float)[])[(-20, 250), (830, 270)]) canvas.Look(new Garland(5), x, 1010, right, 46);
        foreach (var (x, y, colour) in ((float, float, string)[])[(540, 1420, "#FFD98A"), (120, 1560, "#FF8FB4"), (960, 1540, "#7BEBF0"),
            (300, 1760, "#FFE9A8"), (820, 1780, "#B6F55A")])
            canvas.Fill(Shapes.Oval(x, y, 360, 120), Fill.Out((colour, 0, .4f), (colour, 1, 0)));
    }

    protected override void DrawThings(SKCanvas canvas)
    {
        canvas.Look(new FlowerPot("#FFC42E"), 4, 1190, 168, 210);
        canvas.Look(new FlowerPot("#FF8FB4"), 916, 1190, 168, 210);
        Land.Things(canvas, ("telescope", 196, 1434, 130));
    }

    static void Skyline(SKCanvas canvas, float foot, int count, string wall, string roof, float light)
    {
        for (var i = 0; i < count; i++)
        {
            // Houses are 16% wider than their slot, so neighbours overlap and no sky shows between
            // the walls. With 10 of them the slot is 108 and the house about 125. Heights start at
            // 90, and house 1 gets 90 + 53 = 143.
            float wide = Wide / count * 1.16f, x = (i + .5f) * Wide / count, tall = 90 + i * 53 % 110, top = foot - tall;
            // Walls run 200 units below the foot. For the nearer row that is 1160, past the top of
            // the terrace at 1150, so no gap opens between them.
            canvas.Fill(Shapes.Box(x - wide / 2, top, wide, tall + 200), wall);
            canvas.Fill(Shapes.Path($"M{x - wide / 2 - 8} {top + 4}L{x} {top - wide * .46f}L{x + wide / 2 + 8} {top + 4}Z"), roof);
            canvas.Fill(Shapes.Box(x + wide * .2f, top - wide * .42f, 14, 40), roof);
            // Window k sits in column k % 2 and row k / 2. The test leaves some dark: house 0
            // loses windows 0 and 3, house 1 only window 2.
            for (var k = 0; k < 4; k++)
                if ((i + k) % 3 != 0) canvas.Fill(Shapes.Round(x - wide * .26f + k % 2 * wide * .34f, top + 20 + k / 2 * 44, wide * .14f,
                    24, 4), "#FFD977", light);
        }
    }

    /// <summary>
    /// Coordinates count from the tower's foot, with heights negative. The long hand points
    /// straight up and the short one to the lower right, at four o'clock.
    /// </summary>
    static void Tower(SKCanvas canvas, float x, float foot) => canvas.At(x, foot, 1, () =>
    {
        canvas.Fill(Shapes.Box(-52, -330, 104, 340), Fill.Down("#3F7FA8", "#1F5580"));
        canvas.Fill(Shapes.Box(16, -330, 36, 340), Palette.Ink, .2f);
        canvas.Fill(Shapes.Path($"M-66 -326L0 -470L66 -326Z"), Fill.Down("#C86A8A", "#8A3F78"));
        canvas.Fill(Shapes.Box(-62, -334, 124, 16), "#6FA8C8");
        canvas.Glow(0, -262, 66, "#FFE9A0", .7f);
        canvas.Fill(Shapes.Circle(0, -262, 38), "#1F4F78");
        canvas.Fill(Shapes.Circle(0, -262, 32), Fill.Down("#FFFDE0", "#FFE08A"));
        canvas.Line(Shapes.Path($"M0 -262V-284M0 -262L14 -254"), "#3A2A5E", 5);
    });

    /// <summary>
    /// Numbers are distances from the middle of the picture, and Both draws them on either side.
    /// The rails start 290 out, at 250 and 830, which leaves the way between them open.
    /// </summary>
    static void Railing(SKCanvas canvas) => canvas.Both(Wide / 2, () =>
    {
        for (var i = 0; i < 8; i++) canvas.Line(Shapes.Path($"M{306 + i * 34} 1108V1206"), "#0B1E48", 10);
        canvas.Line(Shapes.Path($"M290 1112H580M290 1200H580"), "#0B1E48", 18);
        canvas.Line(Shapes.Path($"M290 1109H580"), "#6F93D8", 6);
    });
}
