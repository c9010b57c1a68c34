/*
 * Paints three hills from the farthest to the nearest, each followed by the things that stand on
 * it, so a nearer hill hides the feet of what lies behind. Coordinates are those of the whole
 * screen, moved up by Top to fit the box. Nothing is scaled and the width is not used: a taller
 * box only draws the ground and the path further down.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Green hills with houses, trees, flowers and the path to the stall.</summary>
public sealed record Hills : Look
{
    /// <summary>Height above which only sky remains.</summary>
    public const float Top = 730;

    public override float Margin => 0;

    /// <summary>Drawn for a screen 1920 high whose top lies <see cref="Top"/> above the box.</summary>
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(0, -Top, 1, () =>
    {
        // The lower edge of the box lies at h + Top in screen heights, and 80 more carries the
        // ground past it. A box 1190 high gives 2000.
        var foot = h + Top + 80;
        Hill(canvas, $"M-20 980Q200 800 430 930T860 880T1100 930", foot, "#9BE0C0", "#5CC79A", null);
        Things(canvas, false, ("house", 150, 880, 110), ("evergreen-tree", 60, 890, 120), ("evergreen-tree", 240, 900, 90), ("ferris-wheel", 900, 826, 140),
            ("deciduous-tree", 1010, 870, 130), ("evergreen-tree", 810, 880, 90));
        Hill(canvas, $"M-20 1080Q260 900 560 1030T1100 1010", foot, "#8EE06A", "#3FAE5A", "#D6FF9E");
        Things(canvas, false, ("hut", 110, 1010, 150), ("deciduous-tree", 24, 1020, 180), ("house-with-garden", 985, 990, 180), ("deciduous-tree", 1080, 1030, 190));
        Hill(canvas, $"M-20 1240Q540 1060 1100 1240", foot, "#7FDB4E", "#2E9E4C", "#D6FF9E");
        // The path widens from 220 at the crest to 720 at the foot, and the edge lines below
        // repeat its two sides, so change both together.
        canvas.Fill(Shapes.Path($"M430 1180Q540 1160 650 1180Q700 1400 900 {foot}H180Q380 1400 430 1180Z"), Fill.Down("#FFE3A6", "#EDB66B"));
        canvas.Line(Shapes.Path($"M430 1180Q380 1400 180 {foot}M650 1180Q700 1400 900 {foot}"), "#B97F3F", 8, .4f);
        Things(canvas, true, ("tulip", 120, 1290, 80), ("sunflower", 60, 1350, 110), ("hibiscus", 190, 1360, 64), ("tulip", 960, 1290, 80),
            ("sunflower", 1020, 1350, 110), ("blossom", 890, 1350, 60));
    });

    static void Hill(SKCanvas canvas, FormattableString ridge, float foot, string top, string bottom, string? light)
    {
        // Invariant writes numbers with a point in every culture; a decimal comma would spoil the
        // path data.
        var line = FormattableString.Invariant(ridge);
        // A ridge must start at x -20, since the outline drops from its right end, runs back to
        // -20 and closes upwards.
        canvas.Fill(Shapes.Path($"{line}V{foot}H-20Z"), Fill.Down(top, bottom));
        if (light != null) canvas.Line(Shapes.Path($"{line}"), light, 8, .55f);
    }

    static void Things(SKCanvas canvas, bool shadow, params (string Picture, float X, float Y, float Size)[] things)
    {
        foreach (var (picture, x, y, size) in things) canvas.Picture(picture, x, y, size, shadow);
    }
}
