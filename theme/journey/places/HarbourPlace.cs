/*
 * Paints a bay scene in fixed picture coordinates, which the inherited Draw scales and clips
 * before it calls the drawing overrides. Order makes the depth, since each call paints over the
 * last: headland, sea, lighthouse, hill, houses and at last the quay. The boats are not part of
 * the land; they are handed out as movers, which Draw paints after it. Barrels, buoy and rope come
 * later still and are left out when Clear is set.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Painted houses around a bay with sailing boats.</summary>
public sealed record HarbourPlace : Scenery
{
    static readonly Bay s_Bay = new("#FFF0C4", "#7FE6E4", "#2FB4D6");

    public override MapCountry Country { get; } = new("#B4EC6E", "#96E05C", "#4FB458", "#E8FFB0")
    {
        Marks = new GrassTuft("#5CC04E"), Trees = [Tree.Green, new Pine("#5CC27A", "#1F8A5A")],
        Houses = [new Cottage("#FFB08A", "#C8473F"), new Cottage("#FFE08A", "#D9772E"), new Cottage("#9FE3D0", "#B93A5C"),
            new Cottage("#FFF3DC", "#3A7FA8")],
        Landmarks = [(new PalmTree(), 144, 180), (s_Bay with { Afloat = new SailBoat("#35A9D6") }, 400, 166),
            (s_Bay with { Afloat = new SailBoat() }, 440, 184), (new Lighthouse(), 115, 230)],
    };

    /// <summary>
    /// Painted in this order, so a later house covers an earlier one: three on the hill first, with
    /// feet at 880, 940 and 990, then six at 1190. The quay's kerb starts at 1172 and is painted
    /// afterwards, so it hides the lowest 18 units of those six.
    /// </summary>
    static readonly (float X, float Foot, float Wide, float Tall, string Wall, string Roof)[] s_Houses =
    [
        (1046, 880, 110, 140, "#FFE0E6", "#D96A8A"), (950, 940, 104, 130, "#FFF0B8", "#E0914A"), (1060, 990, 120, 150, "#D9F0E6", "#5A8FC0"),
        (212, 1190, 124, 176, "#BFEBDD", "#3A7FA8"), (14, 1190, 160, 262, "#FFB08A", "#C8473F"), (122, 1190, 136, 216, "#FFE08A", "#D9772E"),
        (874, 1190, 130, 196, "#FFF3DC", "#D9568A"), (956, 1190, 146, 244, "#9FE3D0", "#3A7FA8"), (1074, 1190, 170, 285, "#FFA6B8", "#B93A5C")];

    /// <summary>
    /// Both boats dip below the sea's top edge at 880, the first down to 686 + 240 = 926. The
    /// tallest house on the left begins at 1190 - 262 = 928. Movers are painted over the land, so a
    /// boat placed lower would cover that roof instead of passing behind it.
    /// </summary>
    public override IReadOnlyList<Mover> Movers { get; } = [new(new SailBoat(), 14, 686, 222, 240, Mover.Kind.Bobs),
        new(new SailBoat("#35A9D6"), 252, 826, 70, 76, Mover.Kind.Bobs)];

    public override IReadOnlyList<(float X, float Y, float Scale)> Clouds { get; } = [(190, 250, 1), (930, 300, 1.1f), (70, 560, .7f)];

    public override string Shade => "#6B3A1E";

    protected override void DrawSky(SKCanvas canvas) =>
        Land.Sky(canvas, SunY, "#FFF6CF", ("#2E9DE6", 0, 1), ("#6CCDF2", .24f, 1), ("#C8F1F0", .4f, 1), ("#FFF0C4", .47f, 1), ("#FFF0C4", 1, 1));

    protected override void DrawLand(SKCanvas canvas)
    {
        Land.Below(canvas, $"M340 880Q420 830 520 850T720 880", "#B9E6D6", "#8FD0C0", foot: 900);
        Sea(canvas);
        canvas.Look(new Lighthouse(), 712, 508, 190, 380);
        canvas.Fill(Shapes.Path($"M800 1200Q840 980 920 910Q1010 830 1100 820V1200Z"), Fill.Down("#A9E07A", "#4FA95C"));
        foreach (var (x, foot, wide, tall, wall, roof) in s_Houses) canvas.Stand(new Cottage(wall, roof), x, foot, wide, tall);
        Quay(canvas);
        Land.Birds(canvas, "#FFFFFF", (300, 470, 30), (368, 430, 22), (640, 560, 26));
    }

    protected override void DrawThings(SKCanvas canvas)
    {
        canvas.Look(new Barrel(), 14, 1262, 112, 136);
        canvas.Look(new Barrel(), 104, 1306, 96, 117);
        Land.Things(canvas, ("ring-buoy", 968, 1380, 124), ("anchor", 1030, 1470, 120), ("fish", 186, 1464, 74));
        Rope(canvas, 884, 1474);
    }

    static void Sea(SKCanvas canvas)
    {
        canvas.Fill(Shapes.Box(0, 880, Wide, 340), Fill.Down("#8FEBE0", "#2FB4D6", "#1787C0"));
        canvas.Fill(Shapes.Box(0, 880, Wide, 5), SKColors.White, .7f);
        // Nearer rows get longer, thicker and wider-spaced waves: row 0 draws one of 56 units
        // every 150, row 8 one of 120 every 198. Odd rows start 70 further right, so the crests
        // don't line up in columns.
        for (var row = 0; row < 9; row++)
            for (var x = row % 2 * 70f - 40; x < Wide; x += 150 + row * 6)
                canvas.Line(Shapes.Path($"M{x} {910 + row * 32}q{14 + row * 2} -8 {28 + row * 4} 0t{28 + row * 4} 0"),
                    SKColors.White, 3 + row * .4f, .38f);
        canvas.Fill(Shapes.Oval(Wide / 2, 980, 190, 110), Fill.Out(("#FFF6CF", 0, .75f), ("#FFF6CF", 1, 0)));
    }

    static void Quay(SKCanvas canvas)
    {
        canvas.Fill(Shapes.Box(0, 1180, Wide, 60), Fill.Down("#C98B52", "#8A5230"));
        // Runs far past the bottom of the picture; the clip in Draw cuts it off.
        canvas.Fill(Shapes.Box(0, 1194, Wide, Tall), Fill.Down("#C99A66", "#B07F4C"));
        Way.Lay(canvas, 17, 1.125f, null, ["#F7DDAE", "#EFCF9A", "#FBE8C2", "#E6C08A"], .2f, from: 1200, wide: 5, shine: .45f);
        canvas.Fill(Shapes.Box(0, 1172, Wide, 26), Fill.Down("#FFE9BE", "#EBC184"));
        foreach (var x in (float[])[262, 818])
        {
            canvas.Fill(Shapes.Oval(x, 1250, 34, 9), Palette.Ink, .25f, blur: 4);
            canvas.Fill(Shapes.Round(x - 17, 1174, 34, 76, 12), Fill.Down("#9A6238", "#5F3820"));
            canvas.Fill(Shapes.Oval(x, 1178, 21, 9), "#D9A066");
            canvas.Line(Shapes.Path($"M{x - 17} 1208Q{x} 1220 {x + 17} 1208M{x - 17} 1220Q{x} 1232 {x + 17} 1220"), "#FFE9BE", 7);
        }
    }

    static void Rope(SKCanvas canvas, float x, float y)
    {
        canvas.Fill(Shapes.Oval(x, y + 8, 58, 18), Palette.Ink, .25f, blur: 5);
        for (var i = 0; i < 3; i++)
        {
            // Each ring lies 11 units above the last and is painted over it, which makes the coil
            // look stacked.
            canvas.Pole(Shapes.Oval(x, y - i * 11, 46, 14), "#FFE3AE", 10, "#8A5230", 17);
            canvas.Line(Shapes.Oval(x, y - i * 11, 46, 14), "#C98B52", 10, .6f, dashes: [2, 15]);
        }
    }
}
