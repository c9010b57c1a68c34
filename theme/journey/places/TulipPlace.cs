/*
 * Draws tulip beds in perspective: At gives the edge of a bed at any height, and bed stripes,
 * flower rows and their limits all take their positions from it. Rows are painted from far to
 * near, so nearer flowers overlap those behind, and the way is laid last. The mills are split:
 * towers belong to the land, while the sails are movers painted later.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Mills between fields of tulips, early in the day.</summary>
public sealed record TulipPlace : Scenery
{
    /// <summary>Height where the fields begin, and width of a bed there. All beds run apart from one point.</summary>
    const float c_Far = 880, c_Bed = 46;

    public override MapCountry Country { get; } = new("#D3F082", "#BCE66A", "#6FBE50", "#F8FFC9")
    {
        Marks = new GrassTuft("#86CC50"), Trees = [Tree.Green],
        Houses = [new Cottage("#FFF3DC", "#E0684A"), new Cottage("#FFD9A0", "#3A7FA8"), new Cottage("#FFB08A", "#C8473F")],
        Landmarks = [(new Windmill(30), 172, 224), (new TulipField(), 300, 104), (new TulipField(2), 300, 104),
            (new Windmill(60), 172, 224), (new TulipField(4), 320, 110)],
    };

    /// <summary>
    /// Each set of sails is centred on its tower: 62 + 103 = 165 matches 65 + 100, and 606 + 250 =
    /// 856 matches 616 + 240. Move or resize a tower and its sails must follow.
    /// </summary>
    public override IReadOnlyList<Mover> Movers { get; } =
        [new(new MillSails(), 62, 610, 206, 206, Mover.Kind.Turns, 40), new(new MillSails(), 606, 300, 500, 500, Mover.Kind.Turns, 18)];

    public override IReadOnlyList<(float X, float Y, float Scale)> Clouds { get; } = [(180, 230, .9f), (600, 130, .6f), (960, 250, 1.05f)];

    public override string Shade => "#5A3A1E";

    protected override void DrawSky(SKCanvas canvas) =>
        Land.Sky(canvas, SunY, "#FFFBD0", ("#38AEE0", 0, 1), ("#8FDDEB", .2f, 1), ("#FFF3B8", .36f, 1), ("#FFD27A", .46f, 1), ("#FFD27A", 1, 1));

    protected override void DrawLand(SKCanvas canvas)
    {
        Land.Below(canvas, $"M-20 880Q200 840 430 870T860 850T1100 870", "#D6E88A", "#9CD06A");
        for (var i = 0; i < 22; i++) canvas.Look(Tree.Green, i * 52 - 20, 826 + i * 31 % 14, 50, 66);
        canvas.Look(new MillTower(), 65, 667, 200, 231);
        canvas.Fill(Shapes.Box(0, c_Far, Wide, Tall), Fill.Down("#A8DE62", "#5FBB48", "#3F9A40"));
        canvas.Look(new MillTower(), 616, 438, 480, 562);
        for (var bed = -12; bed <= 12; bed++)
        {
            var hue = Of(bed);
            canvas.Fill(Shapes.Path($"M{At(bed, c_Far)} {c_Far}H{At(bed + .76f, c_Far)}L{At(bed + .76f, 960)} 960H{At(bed, 960)}Z"),
                Fill.Down(hue.Mid, hue.Lip));
        }
        // Goes on below the picture, because flowers rooted there still reach up into it.
        for (var y = 926f; y < Tall + 70; y += 8 + (y - 900) * .034f)
            for (var bed = -12; bed <= 12; bed++) Row(canvas, bed, y);
        Way.Lay(canvas, 4, 1.085f, "#B35C48", ["#F09A7C", "#E88A6E", "#F5AC8C", "#EC9274"], .12f);
    }

    static void Row(SKCanvas canvas, int bed, float y)
    {
        var size = 7 + (y - c_Far) * .072f;
        // The start shifts with the row's height, by .3 to .66 of a flower, so that flowers of
        // successive rows don't line up.
        for (var x = At(bed, y) + size * (.3f + y % 3 * .12f); x < At(bed + .76f, y); x += size * .66f)
            if (x > -size && x < Wide + size && MathF.Abs(x - Wide / 2) > Way.Half(y) + size * .35f)
                canvas.Stand(new Tulip(Of(bed)), x, y, size, size * 2);
    }

    /// <summary>
    /// Bed 1 begins at 540 + 46 = 586 at height 880, and at 540 + 46 * 11.92 = 1088 at height 1920.
    /// </summary>
    static float At(float bed, float y) => Wide / 2 + bed * c_Bed * (1 + (y - c_Far) * .0105f);

    /// <summary>
    /// Adding 24 keeps the index from going negative: bed -12 becomes 12.
    /// </summary>
    static Hue Of(int bed) => Tulip.Hues[(bed + 24) % Tulip.Hues.Length];
}
