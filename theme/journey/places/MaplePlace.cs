/*
 * Builds a wood from layers that run from pale to near: faint trunks, a hill, middle trees, a
 * second hill with a cottage, two huge trees at the sides, then the clearing with its path. Each
 * hill is painted after what stands behind it and hides the feet there. The leaves in Falling
 * serve twice, as the ones that drift down and as the ones already lying on the ground.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Clearing in the autumn wood, full of low golden light.</summary>
public sealed record MaplePlace : Scenery
{
    public override MapCountry Country { get; } = new("#FFD88A", "#FFC870", "#D98442", "#FFF3C0")
    {
        Marks = new MapleLeaf("#F0703A"), Trees = [new Tree("#FFB04A", "#D9402F"), new Tree("#FFEB7A", "#E88A1E")],
        Houses = [new Cottage("#FFE3B0", "#A8403A", true), new Cottage("#FFD08A", "#8C3B2F", true), new Cottage("#FFF3DC", "#C8573A", true)],
        Landmarks = [(BroadTree.Maple, 170, 194), (BroadTree.Amber, 180, 206), (new Pumpkin(), 122, 110), (new Toadstool(), 96, 104)],
    };

    public override IReadOnlyList<Look> Falling { get; } = [new MapleLeaf("#FFC23A"), new MapleLeaf("#F4652F"), new MapleLeaf("#E03A34"),
        new MapleLeaf("#FF9A2E"), new MapleLeaf("#C12F34")];

    public override string Shade => "#6A2A16";

    public override float Rays => .34f;

    protected override void DrawSky(SKCanvas canvas) =>
        Land.Sky(canvas, SunY, "#FFFCD6", ("#E0702E", 0, 1), ("#F79C3E", .16f, 1), ("#FFC963", .32f, 1), ("#FFE9A6", .46f, 1), ("#FFE9A6", 1, 1));

    protected override void DrawLand(SKCanvas canvas)
    {
        // Widths vary between 20 and 33 by remainder, so the row looks the same on each redraw.
        // The feet at 940 lie below the next hill's edge, which sinks to about 931 at its lowest.
        for (var i = 0; i < 15; i++) Trunk(canvas, 10 + i * 76, 940, 20 + i * 11 % 14, "#F0A24A", .5f);
        Land.Below(canvas, $"M-20 920Q200 860 430 910T860 890T1100 910", "#FFD88A", "#E08A3A");
        // The kind of tree hangs on the exact x: 330 and 890 give a maple, other values an amber.
        // Moving one of those two trees means changing the test as well.
        foreach (var (x, foot, wide) in ((float, float, float)[])[(330, 930, 230), (760, 930, 250), (210, 990, 280), (890, 1000, 300)])
            canvas.Stand(x is 330 or 890 ? BroadTree.Maple : BroadTree.Amber, x, foot, wide, wide * 1.143f);
        Land.Below(canvas, $"M-20 1060Q260 960 560 1040T1100 1010", "#FFBE58", "#C96A2A", "#FFE9A0");
        canvas.Look(new Cottage("#FFE3B0", "#A8403A", Lit: true), 104, 850, 190, 240);
        // These two frame the view: their tops lie above the picture and about half of each is cut
        // off at the side.
        canvas.Look(BroadTree.Maple with { Stem = 420 }, -270, -150, 600, 1310);
        canvas.Look(BroadTree.Amber with { Stem = 460 }, 770, -190, 600, 1380);
        Land.Below(canvas, $"M-20 1240Q540 1090 1100 1240", "#F7A23E", "#A9502A", "#FFE08A");
        Way.Lay(canvas, 3, 1.17f, "#B8642E", ["#F2C489", "#E9B274", "#F7D09A"], 1);
        var leaf = 0;
        // The turn is worked out before the action moves leaf on, so leaf 1 is turned by 67 and
        // takes colour 1, and leaf 6 by 402 with colour 1 again. The 5 has to match the number of
        // leaves in Falling.
        foreach (var (x, y, size) in Turf.Places(31, 240, 1200, free: false))
            canvas.Turned(leaf * 67, x, y, () => canvas.Look(Falling[leaf++ % 5], x - 18 * size, y - 18 * size, 36 * size, 36 * size));
    }

    protected override void DrawThings(SKCanvas canvas)
    {
        canvas.Look(new Pumpkin(), 20, 1300, 168, 151);
        canvas.Look(new Pumpkin(), 148, 1352, 100, 90);
        canvas.Look(new Toadstool(), 968, 1310, 96, 104);
        canvas.Look(new Toadstool(), 908, 1362, 62, 67);
    }

    static void Trunk(SKCanvas canvas, float x, float foot, float wide, string colour, float alpha) =>
        canvas.Fill(Shapes.Path($"""
            M{x - wide * .7f} {foot}Q{x - wide * .4f} {foot - 120} {x - wide * .4f} 0
            H{x + wide * .4f}Q{x + wide * .4f} {foot - 120} {x + wide * .7f} {foot}Z
            """), Fill.Down((colour, 0, alpha * .2f), (colour, .5f, alpha), (colour, 1, alpha)));
}
