/*
 * Layers a desert from back to front: a far dune, the town and a camel, a second dune, the pool
 * with its palms, the near dune and at last the carpet, which is laid here as the way. Each dune
 * is painted after the things behind it and covers whatever reaches below its edge. The ripples
 * follow the near dune, because they mark its sand, and precede the carpet, which may cover them.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Palms around a pool between the dunes, before the gates of a town of clay.</summary>
public sealed record OasisPlace : Scenery
{
    static readonly Bay s_Pool = new("#A9DC6A", "#9DF2E4", "#2FB9C9");

    public override MapCountry Country { get; } = new("#FFE8B0", "#FFDA98", "#EBA760", "#FFF8DC")
    {
        Marks = new Speck(Speck.Kind.Streamer, "#E3A35E"), Trees = [new PalmTree(), new PalmTree(LeansLeft: true)],
        Houses = [new ClayHouse("#2F9CB0"), new ClayHouse("#E9A23A"), new ClayHouse("#E0684A"), new ClayHouse("#3FB4B0")],
        Landmarks = [(new Picture("camel", Shadow: false), 130, 130), (s_Pool, 380, 158), (new StripedTent(Hue.Coral), 156, 130),
            (new Picture("cactus", Shadow: false), 120, 120)],
    };

    public override IReadOnlyList<(float X, float Y, float Scale)> Clouds { get; } = [(170, 250, .8f), (930, 300, .9f)];

    public override string Shade => "#9A4A1E";

    protected override void DrawSky(SKCanvas canvas) =>
        Land.Sky(canvas, SunY, "#FFFBD6", ("#1FA3BC", 0, 1), ("#7FDCC4", .2f, 1), ("#FFF0A8", .36f, 1), ("#FFC45E", .47f, 1), ("#FFC45E", 1, 1));

    protected override void DrawLand(SKCanvas canvas)
    {
        Land.Below(canvas, $"M-20 840Q160 740 330 820Q420 860 560 810Q760 730 900 800T1100 770", "#FFD99C", "#F0A45C");
        // Array order is painting order, so the last house of each group stands in front. Height
        // follows from width, as in 150 * 1.4 = 210, which keeps the houses in proportion.
        foreach (var (x, foot, size, roof) in ((float, float, float, string)[])
            [(716, 890, 150, "#3FB4B0"), (1040, 900, 210, "#E0864A"), (850, 905, 280, "#2F9CB0"), (960, 925, 190, "#E9A23A"),
                (250, 880, 120, "#E9A23A"), (166, 905, 160, "#3FB4B0")])
            canvas.Stand(new ClayHouse(roof), x, foot, size, size * 1.4f);
        canvas.Picture("camel", 60, 866, 100);
        Land.Below(canvas, $"M-20 990Q180 870 420 950Q620 1020 800 940T1100 930", "#FFE3A8", "#E79B50", "#FFF6D2");
        Pool(canvas);
        // The outer pair leans the opposite way to the inner pair, and comes later because it
        // stands nearer.
        foreach (var (x, foot, tall, left) in ((float, float, float, bool)[])[(220, 1050, 330, true), (890, 1044, 340, false),
            (36, 1110, 470, false), (1046, 1100, 480, true)])
            canvas.Stand(new PalmTree(left), x, foot, tall * .6f, tall);
        Land.Below(canvas, $"M-20 1230Q540 1090 1100 1230", "#FFE6AE", "#E08E48", "#FFF6D2");
        Ripples(canvas);
        Carpet.Lay(canvas, new Hue("#F0685C", "#C9304A", "#7A1638", "#4A0A26"), "#FFD25A", "#3FC4C0");
    }

    protected override void DrawThings(SKCanvas canvas)
    {
        Land.Things(canvas, ("amphora", 62, 1380, 130), ("amphora", 142, 1420, 92), ("cactus", 214, 1360, 90),
            ("two-hump-camel", 964, 1420, 220), ("spiral-shell", 120, 1560, 54));
    }

    /// <summary>
    /// Stacks three ovals, grass, sand and water, each smaller than the one before. Their centres
    /// sink from 1090 to 1100, so the sand shows 8 units wide at the back and 10 at the sides, and
    /// narrows to nothing at the front, where sand and water both end at 1170.
    /// </summary>
    static void Pool(SKCanvas canvas)
    {
        canvas.Fill(Shapes.Oval(540, 1090, 510, 96), Fill.Down("#A9E070", "#4FA95C"));
        canvas.Fill(Shapes.Oval(540, 1096, 450, 74), "#FFF3C9", .8f);
        canvas.Fill(Shapes.Oval(540, 1100, 440, 70), Fill.Down("#9DF2E4", "#2FB9C9"));
        foreach (var (x, y, length) in ((float, float, float)[])[(190, 1090, 60), (250, 1116, 90), (820, 1086, 80), (870, 1112, 50), (150, 1106, 30)])
            canvas.Line(Shapes.Path($"M{x} {y}h{length}"), SKColors.White, 6, .7f);
        foreach (var x in (float[])[120, 176, 900, 964])
            canvas.Line(Shapes.Path($"""
                M{x} 1140Q{x - 4} 1100 {x - 14} 1070
                M{x + 8} 1140Q{x + 10} 1100 {x + 8} 1060
                M{x + 16} 1142Q{x + 24} 1110 {x + 34} 1082
                """), "#3F9A4C", 7);
    }

    static void Ripples(SKCanvas canvas)
    {
        for (var i = 0; i < 9; i++)
        {
            // Rows spread out towards the viewer: the gaps grow by 10 each time, from 51 to 61 to
            // 71, and the waves lengthen. Row 1 lies at 1290 + 46 + 5 = 1341 with half-waves of
            // 68.
            float y = 1290 + i * 46 + i * i * 5, wide = 60 + i * 8;
            canvas.Line(Shapes.Path($"M{-50 + i * 13 % 40} {y}q{wide * .5f} -22 {wide} 0t{wide} 0"), "#C8743C", 5 + i * .5f, .24f);
            // Counts back from the right edge by the full length, 2 * wide, so longer waves grow
            // inwards. For row 1 the stroke runs from 1090 - 136 - 17 = 937 to 1073, 18 units
            // lower than its partner on the left.
            canvas.Line(Shapes.Path($"M{1090 - 2 * wide - i * 17 % 40} {y + 18}q{wide * .5f} -22 {wide} 0t{wide} 0"), "#C8743C", 5 + i * .5f, .24f);
        }
    }
}
