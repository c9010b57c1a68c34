/*
 * Paints the fair by night, from the sky with stars and moon, over two hills with wheel, tents and
 * carousel, to the lit ground in front. The wheel is split: DrawLand paints its legs, while the
 * ring with the cabins is a Mover, so that it can turn. Post and Paper are helpers of DrawLand,
 * and Paper comes last to lie on top of the ground and the path.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>The fair after sunset: a lit wheel, a carousel, tents and strings of lamps.</summary>
public sealed record FairPlace : Scenery
{
    public override MapCountry Country { get; } = new("#7C70E4", "#6A5CD2", "#3A2F8C", "#BBAEFF")
    {
        Marks = new Speck(Speck.Kind.Spark, "#8F80F0"), Trees = [new Tree("#7FB4F0", "#34509E")],
        Houses = [new Cottage("#C98BD6", "#E0506A", true), new Cottage("#8FA0F0", "#D9683F", true), new Cottage("#E59AD0", "#5A3A9A", true)],
        Landmarks = [(new Carousel(), 190, 190), (new FerrisWheel(), 190, 232), (new StripedTent(Hue.Coral), 156, 130),
            (new StripedTent(Hue.Lagoon), 156, 130)],
    };

    /// <summary>
    /// The ring has to share its centre with the legs in DrawLand: 641 + 209 = 850 and 371 + 209 =
    /// 580, the same as 610 + 240 and 340 + 240. Move both together.
    /// </summary>
    public override IReadOnlyList<Mover> Movers { get; } =
        [new(new FerrisRing(), 641, 371, 418, 418, Mover.Kind.Turns, 6) { Riders = FerrisCabin.All(lit: true) }];

    public override string Shade => "#0E0A3A";

    public override float Rays => .1f;

    protected override void DrawSky(SKCanvas canvas)
    {
        Land.Sky(canvas, SunY, "#FF9EC4", ("#150E45", 0, 1), ("#36207E", .2f, 1), ("#7A3BB4", .36f, 1), ("#E5659F", .46f, 1), ("#E5659F", 1, 1));
        Land.Stars(canvas, 130, 760);
        // The glow goes under the moon, near the centre of its outer arc.
        canvas.Glow(118, 216, 130, "#FFF3C9", .5f);
        // The crescent is a large arc of radius 64 closed by a flatter one of radius 78 that bends
        // the same way.
        canvas.Fill(Shapes.Path($"M143 156A64 64 0 1 0 178 256A78 78 0 0 1 143 156Z"), Fill.Down("#FFFBE0", "#FFE08A"));
    }

    protected override void DrawLand(SKCanvas canvas)
    {
        // The far hill, the legs and two small tents come before the second hill, the carousel and
        // the large tent, so the near things overlap the far ones.
        Land.Below(canvas, $"M-20 900Q240 820 520 880T1100 850", "#6A3FA8", "#3A2478");
        canvas.Look(new FerrisWheel { LegsOnly = true }, 610, 340, 480, 584);
        foreach (var (hue, x, foot, wide) in ((Hue, float, float, float)[])[(Hue.Gold, 336, 900, 120), (Hue.Plum, 30, 900, 130)])
            canvas.Stand(new StripedTent(hue), x, foot, wide, wide * .83f);
        Land.Below(canvas, $"M-20 1010Q260 920 560 990T1100 960", "#5A46B8", "#2F2674", "#A98BFF");
        canvas.Look(new Carousel(), -90, 690, 430, 430);
        canvas.Look(new StripedTent(Hue.Lagoon), 850, 900, 270, 225);
        canvas.Fill(Shapes.Box(0, 1150, Wide, Tall), Fill.Down("#4A3CA0", "#241C66"));
        Way.Lay(canvas, 12, 1.15f, null, ["#6A5CCB", "#5A4CBB", "#7468D6", "#5044AE"], .35f, from: 1200, wide: 5, shine: .16f);
        // Flat pools of lamp light, fading to nothing at the rim. They follow the path so that
        // they tint it as well as the ground.
        foreach (var (x, y, colour) in ((float, float, string)[])[(150, 1520, "#FF8FB4"), (930, 1500, "#6FE3F0"), (540, 1420, "#FFD98A"),
            (250, 1760, "#FFD98A"), (840, 1780, "#B98CFF")])
            canvas.Fill(Shapes.Oval(x, y, 330, 110), Fill.Out((colour, 0, .42f), (colour, 1, 0)));
        // Posts and garlands belong together: the outer ends of the garlands are at 30 and at 792
        // + 258 = 1050, right on the posts.
        Post(canvas, 30, 1270);
        Post(canvas, 1050, 1270);
        canvas.Look(new Garland(6), 30, 956, 258, 74);
        canvas.Look(new Garland(6), 792, 956, 258, 74);
        Paper(canvas);
    }

    protected override void DrawThings(SKCanvas canvas) =>
        Land.Things(canvas, ("popcorn", 104, 1440, 150), ("balloon", 950, 1400, 160), ("balloon", 1024, 1440, 126));

    static void Post(SKCanvas canvas, float x, float foot)
    {
        canvas.Pole(Shapes.Path($"M{x} {foot}V950"), "#FFF6E2", 12, "#150E45", 22);
        canvas.Line(Shapes.Path($"M{x} {foot}V950"), "#F5504F", 12, dashes: [1, 30]);
        // The bulb spans 910 to 970 and covers the post's end at 950.
        canvas.Look(new Bulb(true, "#FFE9A8"), x - 30, 910, 60, 60);
    }

    /// <summary>Draws bits of paper that are left over from the last parade.</summary>
    static void Paper(SKCanvas canvas)
    {
        string[] colours = ["#FFD25A", "#FF7F9E", "#6FE3F0", "#B6F55A", "#FFFFFF"];
        var i = 0;
        foreach (var (x, y, size) in Turf.Places(41, 90, 1260, free: false))
        {
            // A half turn leaves the oblong scrap unchanged, so angles below 180 are enough. The
            // lambda reads the shared i, which moves on only after the call, so Turned has to run
            // it at once.
            canvas.Turned(i * 53 % 180, x, y, () =>
                canvas.Fill(Shapes.Round(x - 9 * size, y - 5 * size, 18 * size, 10 * size, 3), colours[i % 5], .8f));
            i++;
        }
    }
}
