/*
 * Builds the mill from the ground up, with y = 0 at its foot and negative y going up. The ground
 * shadow and tower come first, then windows, door, gallery and cap, each laid over the wall behind
 * it. Details of the wall and cap run past their outlines and are trimmed by Within.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Mill of the tulip fields, without its sails. Stands on the lower edge of its box.</summary>
public sealed record MillTower : Look
{
    public override float Margin => 40;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, h / 340, () =>
    {
        canvas.Fill(Shapes.Oval(0, 0, 108, 14), "#0F4F34", .35f, blur: 6);
        var tower = Shapes.Path($"M-78 -4L-46 -244H46L78 -4Q0 12 -78 -4Z");
        canvas.Rimmed(tower, Fill.Down("#FFFDF5", "#FFE3BE"), Palette.Cocoa, 12);
        canvas.Within(tower, () =>
        {
            // The red base reaches to 90 on both sides, while the tower's foot ends at 78, so its
            // sides follow the slanting wall.
            canvas.Fill(Shapes.Path($"M-90 -78Q0 -62 90 -78V20H-90Z"), Fill.Down("#FF9A85", "#D9434F"));
            foreach (var (x, y) in ((float, float)[])[(-58, -56), (-24, -46), (14, -50), (48, -56), (-44, -26), (-4, -20), (34, -28)])
                canvas.Line(Shapes.Path($"M{x - 10} {y}H{x + 10}"), "#8A1F38", 4, .3f);
            canvas.Fill(Shapes.Path($"M14 -250H90V20H40Z"), Palette.Ink, .16f, blur: 6);
            canvas.Fill(Shapes.Path($"M-46 -250H-30L-58 10H-90Z"), SKColors.White, .5f, blur: 4);
        });
        foreach (var (x, y) in ((float, float)[])[(-14, -186), (16, -126)]) Window(canvas, x, y);
        var door = Shapes.Path($"M-22 2V-38A20 20 0 0 1 18 -38V2Z");
        canvas.Rimmed(door, Fill.Down("#4FB3D6", "#1A6F9C"), Palette.Cocoa, 9);
        // The seam is at -2 because the door runs from -22 to 18. It starts at -56, just under the
        // arch's top at -58.
        canvas.Line(Shapes.Path($"M-2 -56V2"), Palette.Ink, 3, .25f);
        // The plank spans -92 to -78 and so ends where the red base begins at the sides.
        Wood.Plank(canvas, -86, -92, 172, 14, 6);
        foreach (var x in (float[])[-78, -46, -14, 18, 50, 78]) canvas.Line(Shapes.Path($"M{x} -92V-114"), Palette.Cocoa, 5);
        canvas.Line(Shapes.Path($"M-82 -114H82"), Palette.Cocoa, 7);
        // The cap's foot at -240 overlaps the tower's top at -244 and hides it, so the cap has to
        // follow the tower.
        var cap = Shapes.Path($"M-58 -240Q-56 -322 0 -326Q56 -322 58 -240Q0 -226 -58 -240Z");
        canvas.Rimmed(cap, Fill.Down("#7FD0E6", "#1F7FB0"), Palette.Cocoa, 12);
        canvas.Within(cap, () => canvas.Line(Shapes.Path($"M-24 -330Q-34 -290 -32 -220M24 -330Q34 -290 32 -220"), Palette.Ink, 4, .2f));
        canvas.Line(Shapes.Path($"M-38 -266Q-34 -300 -10 -310"), SKColors.White, 6, .6f);
    });

    static void Window(SKCanvas canvas, float x, float y) => canvas.At(x, y, 1, () =>
    {
        var window = Shapes.Path($"M-10 0V-18A10 10 0 0 1 10 -18V0Z");
        canvas.Rimmed(window, Fill.Down("#BFEFFF", "#5FB9DC"), Palette.Cocoa, 8);
    });
}
