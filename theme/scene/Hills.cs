using SkiaSharp;

namespace Marrowick;

/// <summary>Green hills with the town, its fair, flowers and the path to the stall.</summary>
/// <param name="Flowers">False where something else stands beside the path.</param>
public sealed record Hills(bool Flowers = true) : Backdrop
{
    /// <summary>Height above which only sky remains.</summary>
    public const float Top = 730;

    /// <summary>Height where the path begins, behind the stall.</summary>
    const float c_Way = 1250;

    /// <summary>Drawn for a screen 1920 high whose top lies <see cref="Top"/> above the box.</summary>
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(0, -Top, 1, () =>
    {
        var foot = h + Top + 80;
        Land.Below(canvas, $"M-20 980Q200 800 430 930T860 880T1100 930", "#A6E8C0", "#5CC79A", foot: foot);
        for (var i = 0; i < 15; i++)
            canvas.Look(i % 4 == 1 ? new Pine("#6FCFA0", "#35A07A") : new Tree("#9BE6A0", "#4FB488"), i * 76 - 30, 830 + i * 29 % 26, 56, 72);
        canvas.Look(new FerrisWheel(Lit: false), 812, 736, 142, 173);
        foreach (var (x, y, wide, wall, roof) in ((float, float, float, string, string)[])
            [(196, 900, 92, "#FFF3DC", "#D9772E"), (120, 912, 104, "#FFD9C0", "#C8473F"), (976, 916, 100, "#E3F3DC", "#3A7FA8")])
            canvas.Stand(new Cottage(wall, roof), x, y, wide, wide * 1.16f);
        Land.Below(canvas, $"M-20 1080Q260 900 560 1030T1100 1010", "#9BE86E", "#3FAE5A", "#D6FF9E", foot);
        canvas.Look(new StripedTent(Hue.Coral), 96, 886, 168, 140);
        canvas.Look(new StripedTent(Hue.Lagoon), 836, 892, 150, 125);
        canvas.Look(new Cottage("#FFF3DC", "#C8473F"), 930, 850, 150, 186);
        canvas.Look(BroadTree.Summer, -172, 738, 300, 343);
        canvas.Look(BroadTree.Summer, 960, 738, 300, 343);
        Land.Below(canvas, $"M-20 1240Q540 1060 1100 1240", "#86E054", "#2E9E4C", "#D6FF9E", foot);
        Way.Lay(canvas, 5, 1.12f, "#D9A25E", ["#FFE6B4", "#F9D79C", "#FFEFCB", "#F2CB8C"], .8f, c_Way, foot);
        Turf.Edge(canvas, "#2F9A48", "#6FD04E", c_Way, foot);
        Turf.Grow(canvas, 8, 84, "#37A34C", "#9BEA66", Flowers ? ["#FFFFFF", "#FF8FB4", "#FFD23A"] : ["#FFFFFF"], 1180, foot, c_Way);
        if (Flowers) Land.Things(canvas, ("tulip", 126, 1330, 80), ("sunflower", 60, 1400, 116), ("hibiscus", 196, 1404, 66),
            ("tulip", 956, 1330, 80),
            ("sunflower", 1020, 1400, 116), ("blossom", 886, 1396, 62));
    });
}
