/*
 * Paints the tree house scene from back to front in a frame 600 units wide: sky, clouds, far
 * trees, the near hill, the big tree, then what hangs on it. House, Ladder and Swing use
 * coordinates of that same frame and rely on the tree being there already, since they are drawn
 * over its crown and stem. The ladder follows the house because its upper end overlaps the
 * platform.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Picture of a stage: a house in an old tree, on a golden afternoon.</summary>
public sealed record TreeHouseView : Backdrop
{
    /// <summary>
    /// Unit 477 lies on the lower edge whatever the height, so extra height goes to the sky, which
    /// is painted up to 200 units above the origin.
    /// </summary>
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(0, h - 477 * w / 600, w / 600, () =>
    {
        canvas.Fill(Shapes.Box(0, -200, 600, 700), Fill.Down("#9AE0F0", "#D9F6E4", "#FFF3B8", "#FFE08A"));
        canvas.Rays(300, 250, 640, 18, .34f, "#FFFBE0");
        // The places are the middles of the clouds, hence half the width and half of .54 are taken
        // off: (64, 96, 120) becomes a box at 4, 63.6.
        foreach (var (x, y, size) in ((float, float, float)[])[(64, 96, 120), (530, 130, 130)])
            canvas.Look(new Cloud(), x - size / 2, y - size * .27f, size, size * .54f);
        Land.Below(canvas, $"M-20 340Q130 280 300 330T620 310", "#C9EE8A", "#8CD06A", foot: 600);
        foreach (var (x, foot, tall) in ((float, float, float)[])[(36, 372, 100), (92, 360, 70), (520, 352, 76), (576, 366, 104)])
            canvas.Stand(Tree.Green, x, foot, tall * .8f, tall);
        Land.Below(canvas, $"M-20 420Q300 350 620 420", "#A6E45A", "#4FB04A", "#F0FFB8", 600);
        canvas.Look(BroadTree.Summer with { Stem = 60 }, 14, -176, 572, 640);
        House(canvas);
        Ladder(canvas);
        Swing(canvas);
        foreach (var (x, y) in ((float, float)[])[(140, 430), (470, 446), (548, 430), (60, 452), (402, 462)])
            canvas.At(x, y, .7f, () => Turf.Flower(canvas, x > 400 ? "#FF8FB4" : "#FFFFFF"));
    });

    static void House(SKCanvas canvas)
    {
        Wood.Plank(canvas, 176, 286, 248, 22, 8, "#F2BE78", "#B06A32");
        var wall = Shapes.Path($"M206 286V176H394V286Z");
        canvas.Rimmed(wall, Fill.Down("#F7CF92", "#D9924E"), Palette.Cocoa, 11);
        canvas.Within(wall, () =>
        {
            for (var x = 230; x < 394; x += 27) canvas.Line(Shapes.Path($"M{x} 170V290"), Palette.Cocoa, 4, .3f);
            canvas.Fill(Shapes.Box(200, 170, 200, 26), Palette.Ink, .2f, blur: 6);
        });
        canvas.Rimmed(Shapes.Circle(258, 236, 34), Fill.Down("#FFE9A0", "#FFB84A"), Palette.Cocoa, 10);
        // The picture is clipped to the round window, and the pale ring is drawn afterwards to
        // cover the cut edge.
        canvas.Within(Shapes.Circle(258, 236, 34), () => canvas.Picture("fox", 258, 248, 62));
        canvas.Line(Shapes.Circle(258, 236, 34), "#FFF3DC", 6);
        var door = Shapes.Path($"M322 286V226Q348 196 374 226V286Z");
        canvas.Rimmed(door, Fill.Down("#7BEBF0", "#26A4C8"), Palette.Cocoa, 9);
        canvas.Fill(Shapes.Circle(364, 256, 4), "#FFE36B");
        // StripedRoof is laid out around x 0, so the origin moves to 300, the middle of the wall
        // between 206 and 394.
        canvas.At(300, 0, 1, () => StripedRoof.Draw(canvas, 8, (58, 108), (120, 176), "#FF6F61", Palette.Cocoa));
        canvas.Put(new CoinIcon(), 300, 104, 44);
        foreach (var x in (float[])[196, 404]) canvas.Look(new Lantern(), x - 17, 182, 34, 34);
        for (var x = 184; x <= 420; x += 26)
            if (x is < 318 or > 380) canvas.Line(Shapes.Path($"M{x} 286V262"), Palette.Cocoa, 7);
        canvas.Line(Shapes.Path($"M182 262H312M386 262H420"), Palette.Cocoa, 8);
    }

    static void Ladder(SKCanvas canvas)
    {
        // Two passes, wide and dark, then narrow and light: the whole outline is down before the
        // wood, so no dark line crosses where rungs meet rails.
        foreach (var (colour, width) in ((string, float)[])[(Palette.Cocoa.ToString(), 12), ("#F2C27E", 6)])
        {
            canvas.Line(Shapes.Path($"M328 308L316 440M366 308L372 440"), colour, width);
            // The rungs widen as the rails spread: the first runs from 326 to 368, the last, at y
            // 426, from 316.4 to 372.
            for (var i = 0; i < 5; i++) canvas.Line(Shapes.Path($"M{326 - i * 2.4f} {326 + i * 25}H{368 + i}"), colour, width);
        }
    }

    static void Swing(SKCanvas canvas)
    {
        canvas.Line(Shapes.Path($"M106 244V386M160 250V386"), Palette.Cocoa, 5);
        Wood.Plank(canvas, 96, 384, 74, 13, 5, "#FF9A85", "#E0484F");
    }
}
