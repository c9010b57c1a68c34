/*
 * Draws the train in a fixed frame whose origin is the middle of the lower edge, with y negative
 * upwards, so that the wheels stand at 0. Draw paints from back to front: the wagon, the coupling,
 * the cab, the boiler with its chimney, then the wheels and their rod, so that later parts hide
 * the joints of earlier ones. Plate gives the gold parts of engine and wagon the same finish.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Small red engine with a wagon of coins, driving left. Stands on the lower edge of its box; natural size 500 x 230.</summary>
public sealed record CoinTrain : Look
{
    public override float Margin => 40;

    /// <summary>
    /// The smaller ratio keeps the proportions: a box of 520 x 240 gives min(1.04, 1.043) = 1.04,
    /// and the spare height stays at the top.
    /// </summary>
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, MathF.Min(w / 500, h / 230), () =>
    {
        Wagon(canvas);
        canvas.Line(Shapes.Path($"M40 -38H96"), Palette.Cocoa, 12);
        var cab = Shapes.Path($"M-58 -42V-176H40V-42Z");
        canvas.Rimmed(cab, Fill.Down("#FF8A78", "#D9363F"), Palette.Cocoa, 12);
        canvas.Rimmed(Shapes.Round(-38, -160, 58, 56, 10), Fill.Down("#D9F6FF", "#8FD4F0"), Palette.Cocoa, 9);
        // The clip repeats the pane's rectangle from the line above; change both together, or the
        // fox no longer fits its frame.
        canvas.Within(Shapes.Round(-38, -160, 58, 56, 10), () => canvas.Picture("fox", -9, -124, 62));
        Plate(canvas, Shapes.Round(-78, -196, 138, 24, 10));
        var boiler = Shapes.Round(-214, -134, 164, 88, 30);
        canvas.Rimmed(boiler, Fill.Down("#FF9A85", "#E8434A", "#B5243F"), Palette.Cocoa, 12);
        canvas.Within(boiler, () =>
        {
            canvas.Line(Shapes.Path($"M-196 -116H-60"), SKColors.White, 9, .5f);
            foreach (var x in (float[])[-172, -112]) canvas.Line(Shapes.Path($"M{x} -140V-40"), "#FFC42E", 11);
        });
        Plate(canvas, Shapes.Path($"M-188 -132L-196 -186H-146L-154 -132Z"));
        Plate(canvas, Shapes.Round(-206, -200, 70, 20, 8));
        Plate(canvas, Shapes.Path($"M-116 -134Q-116 -160 -96 -160Q-76 -160 -76 -134Z"));
        canvas.Rimmed(Shapes.Circle(-216, -90, 27), Fill.Down("#FFFBD0", "#FFC42E"), Palette.Cocoa, 11);
        canvas.Look(new CoinIcon(), -50, -92, 44, 44);
        var plough = Shapes.Path($"M-206 -46H-166V-10H-250Z");
        canvas.Rimmed(plough, Fill.Down("#7BBBF5", "#2F6FC8"), Palette.Cocoa, 11);
        Wood.Plank(canvas, -204, -52, 250, 18, 7, "#7BBBF5", "#2F6FC8");
        foreach (var (x, size) in ((float, float)[])[(-146, 58), (-82, 58), (2, 80)]) canvas.Stand(new CartWheel(), x, 0, size, size);
        // The rod ends at x -146 and 2, where the first and third wheels stand, and comes after
        // them to lie on top.
        canvas.Pole(Shapes.Path($"M-146 -28L2 -34"), "#DCE6F5", 6, Palette.Cocoa, 13);
    });

    static void Wagon(SKCanvas canvas)
    {
        // The coins come before the plank, which covers their lower parts so that they seem heaped
        // inside.
        foreach (var (x, y) in ((float, float)[])[(124, -120), (166, -128), (208, -120), (146, -142), (188, -144)])
            canvas.Put(new CoinIcon(), x, y, 54);
        Wood.Plank(canvas, 94, -112, 146, 74, 12, "#9BE65A", "#2F9A48");
        for (var x = 122; x < 236; x += 29) canvas.Line(Shapes.Path($"M{x} -106V-44"), Palette.Cocoa, 5, .35f);
        Plate(canvas, Shapes.Round(86, -120, 162, 17, 7));
        foreach (var x in (float[])[130, 204]) canvas.Stand(new CartWheel(), x, 0, 54, 54);
    }

    static void Plate(SKCanvas canvas, SKPath plate)
    {
        canvas.Rimmed(plate, Fill.Down("#FFF08A", "#FFB21C", "#E0860E"), Palette.Cocoa, 11);
        canvas.Inner(plate, SKColors.White, 3, 2, .7f);
    }
}
