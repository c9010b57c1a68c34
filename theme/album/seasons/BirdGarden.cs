/*
 * Supplies a spring scene for the album: Far paints the sky, sun, hills, trees and a twig, Ground
 * the meadow with snow and crocuses, and Parts lists the houses and the bird that stand apart from
 * them. Heights above the meadow's edge are negative, and the edge is at 0. Flowers are scattered
 * by arithmetic, not by chance, so each drawing gives the same picture. DrawBadge condenses the
 * theme into a small square.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>
/// February and March: sunrise in the garden, the last snow and the first crocuses. The birds look out of their houses in turn.
/// </summary>
public sealed record BirdGarden : SeasonScene
{
    /// <summary>
    /// Each read builds new looks. Both houses are given a bird here.
    /// </summary>
    public override IReadOnlyList<Part> Parts =>
    [
        new(new Birdhouse(Hue.Lagoon, "#FFB45E", Hangs: true), 40, -184, 96, 110, -3),
        new(new SongBird("#FFE36B", "#F0A020"), 142, -236, 56, 48, 0,
            static bird => new Sequence().Wait(2.3f).Append(bird.Jump(bird.Position, 12, 2, .4f)).Loops(-1).On(bird)),
        new(new Birdhouse(Hue.Coral, "#4FB3F0"), 872, -240, 150, 268)];

    protected override void Far(SKCanvas canvas, float w)
    {
        Sky(canvas, w, "#6C7BE8", "#A48BF0", "#F0A6D2", "#FFCBA8", "#FFEFB8");
        canvas.Glow(w / 2, -6, 420, "#FFF6C9");
        // Painted before the hills so that they hide part of the disc and the sun seems to rise
        // behind them.
        canvas.Fill(Shapes.Circle(w / 2, -4, 92), Fill.Down("#FFFBE0", "#FFE08A"));
        canvas.Fill(Shapes.Path($"M-10 4V-56Q140 -92 320 -48T700 -34T1090 -66V4Z"), Fill.Down("#B9A6E8", "#A9C8D8"));
        canvas.Fill(Shapes.Path($"M-10 4V-24Q180 -52 380 -20T760 -18T1090 -34V4Z"), Fill.Down("#8FC8C4", "#7FC4A6"));
        foreach (var (x, tall) in ((float, float)[])[(250, 62), (300, 48), (734, 54), (790, 68), (836, 48)])
            canvas.Stand(new Tree("#D6F0A8", "#6FB98A"), x, 2, tall * .8f, tall);
        Branch(canvas);
    }

    protected override void Ground(SKCanvas canvas, float w, float h)
    {
        canvas.Fill(Shapes.Box(0, 0, w, h),
            Fill.Down(("#C9F2B8", 0, 1), ("#8FDCA6", .05f, 1), ("#4FC096", .25f, 1), ("#2F9A84", .6f, 1), ("#1F706E", 1, 1)));
        Scales.Draw(canvas, w, h, 90);
        foreach (var (x, y, wide) in ((float, float, float)[])[(236, 20, 1.1f), (560, 28, 1.5f), (786, 14, .8f), (24, 34, 1.2f)])
            Snow(canvas, x, y, wide);
        // The remainders spread the flowers without visible rows: x stays below 1080, y between 20
        // and 53, and the size is .7, .85 or 1. Flower 8 stands at x = 1116 - 1080 = 36 and y = 20
        // + 16 = 36, with size 1 and yellow petals.
        for (var i = 0; i < 26; i++)
            Crocus(canvas, (i * 137 + 20) % 1080, 20 + i * 53 % 34, .7f + i % 3 * .15f,
                i % 4 == 0 ? "#FFD25A" : i % 2 == 0 ? "#B98CFF" : "#8F6BEA");
        canvas.Line(Shapes.Path($"M0 1H{w}"), "#F4FFD6", 5, .7f);
    }

    /// <summary>Draws a patch of the last snow.</summary>
    static void Snow(SKCanvas canvas, float x, float y, float size) => canvas.At(x, y, size, () =>
    {
        var patch = Shapes.Path($"M-84 3Q-80 -7 -54 -5Q-40 -13 -12 -9Q16 -15 40 -7Q76 -8 82 2Q70 10 38 7Q14 14 -14 8Q-48 12 -84 3Z");
        // The same patch, 3 lower, gives the snow a shaded lower edge.
        canvas.At(0, 3, 1, () => canvas.Fill(patch, "#4FA89A", .45f));
        canvas.Fill(patch, Fill.Down("#FFFFFF", "#E3F2FF"));
    });

    /// <summary>Draws a bare twig with the first buds, which reaches in from the left.</summary>
    static void Branch(SKCanvas canvas)
    {
        var twigs = Shapes.Path($"M-20 -150Q50 -204 120 -188T214 -196M80 -194Q110 -226 146 -238M150 -188Q170 -172 196 -168");
        canvas.Pole(twigs, "#A9704A", 11, Palette.Cocoa, 21);
        // The first three buds sit on the ends of the twigs above, so a change to that path means
        // moving them too.
        foreach (var (x, y) in ((float, float)[])[(216, -197), (198, -167), (148, -239), (112, -224), (172, -190), (44, -188)])
        {
            canvas.Fill(Shapes.Circle(x, y, 11), Palette.Cocoa);
            canvas.Fill(Shapes.Circle(x, y - 1, 7.5f), Fill.Down("#D9F57A", "#7FC64A"));
        }
    }

    static void Crocus(SKCanvas canvas, float x, float y, float size, string petals) => canvas.At(x, y, size, () =>
    {
        canvas.Line(Shapes.Path($"M-9 -4L0 6L9 -4"), "#3F9F62", 4);
        canvas.Fill(Shapes.Path($"M-10 -26L-5 -16L0 -30L5 -16L10 -26Q12 -2 0 0Q-12 -2 -10 -26Z"), petals);
        canvas.Fill(Shapes.Circle(0, -13, 2.6f), "#FFF0A0");
    });

    /// <summary>
    /// Works in a square of 80 around the origin. The house's box ends at 49, so the foot of its
    /// post lies below the square.
    /// </summary>
    public override void DrawBadge(SKCanvas canvas)
    {
        canvas.Fill(Shapes.Box(-40, -40, 80, 80), Fill.Down("#8F8BF0", "#F5B0D2", "#FFE3A0"));
        canvas.Fill(Shapes.Path($"M-40 22Q0 12 40 22V40H-40Z"), Fill.Down("#A6E89C", "#4FB88A"));
        canvas.Look(new Birdhouse(Hue.Coral, "#4FB3F0"), -22, -29, 44, 78);
    }
}
