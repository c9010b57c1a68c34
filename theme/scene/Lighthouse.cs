/*
 * Paints the lighthouse from back to front, with y = 0 at its foot and negative y going up. Glow
 * and rock come first, then the tower, and the gallery, lamp room and roof are stacked on its top,
 * so later shapes hide the seams of earlier ones. Rock, Window and Plank draw in the same
 * coordinates and have to be called inside Draw's action.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>The lighthouse of Marrowick on its rock. Stands on the lower edge of its box, twice as high as wide.</summary>
public sealed record Lighthouse : Look
{
    public override float Margin => 90;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, h / 400, () =>
    {
        canvas.Fill(Shapes.Circle(0, -318, 120), Fill.Out(("#FFE58A", 0, .8f), ("#FFD25A", .4f, .35f), ("#FFD25A", 1, 0)));
        Rock(canvas);
        var tower = Shapes.Path($"M-48 -34L-31 -276H31L48 -34Q0 -18 -48 -34Z");
        canvas.Rimmed(tower, Fill.Down("#FFFDF5", "#FFE9C4"), Palette.Cocoa, 12);
        canvas.Within(tower, () =>
        {
            // Three bands, 42 high and 82 apart, start at -254, -172 and -90. They reach to 60 on
            // both sides, wider than the tower's foot at 48, and rely on the tower's outline to
            // trim them.
            for (var i = 0; i < 3; i++)
            {
                var y = -254 + i * 82;
                canvas.Fill(Shapes.Path($"M-60 {y}Q0 {y + 14} 60 {y}V{y + 42}Q0 {y + 56} -60 {y + 42}Z"), Fill.Down("#FF8A78", "#E9484D"));
            }
            canvas.Fill(Shapes.Box(16, -290, 60, 280), Palette.Ink, .22f, blur: 9);
            canvas.Fill(Shapes.Box(-60, -290, 24, 280), SKColors.White, .35f, blur: 6);
        });
        // The windows stand in the pale gaps: the bands below them start at -172 and -90, just
        // under the sills at -176 and -98.
        foreach (var y in (float[])[-176, -98]) Window(canvas, -4, y);
        Plank(canvas, -50, -286, 100, 15);
        // Posts rise from the top of the plank at -286 to the rail at -308, which is drawn
        // afterwards and covers their ends.
        foreach (var x in (float[])[-42, -21, 0, 21, 42]) canvas.Line(Shapes.Path($"M{x} -286V-308"), Palette.Cocoa, 5);
        canvas.Line(Shapes.Path($"M-46 -308H46"), Palette.Cocoa, 7);
        var glass = Shapes.Round(-24, -346, 48, 58, 6);
        canvas.Rimmed(glass, Fill.Down("#FFFBE0", "#FFD03A"), Palette.Cocoa, 11);
        canvas.Line(Shapes.Path($"M-8 -346V-288M8 -346V-288"), "#D9640E", 3.5f, .55f);
        var roof = Shapes.Path($"M-38 -344Q-28 -384 0 -388Q28 -384 38 -344Q0 -334 -38 -344Z");
        canvas.Rimmed(roof, Fill.Down("#FF8A78", "#C92C4B"), Palette.Cocoa, 11);
        canvas.Line(Shapes.Path($"M-22 -356Q-16 -372 -4 -377"), SKColors.White, 5, .6f);
        canvas.Fill(Shapes.Circle(0, -394, 9), Palette.Cocoa);
        canvas.Fill(Shapes.Circle(0, -395, 5), "#FFD03A");
    });

    static void Rock(SKCanvas canvas)
    {
        var rock = Shapes.Path($"M-128 4Q-126 -30 -92 -34Q-74 -62 -38 -52Q0 -66 40 -54Q72 -62 90 -32Q126 -28 130 4Z");
        canvas.Rimmed(rock, Fill.Down("#6F8FB4", "#2E5585"), "#0B3157", 10);
        canvas.Within(rock, () =>
        {
            canvas.Fill(Shapes.Path($"M-96 -34Q-60 -44 -44 -8Q-90 -2 -130 8V-20Z"), SKColors.White, .16f);
            canvas.Fill(Shapes.Path($"M34 -56Q70 -40 62 6H140V-40Z"), Palette.Ink, .2f);
        });
        // The foam comes last so that it covers the rock's lower edge at y = 4.
        canvas.Line(Shapes.Path($"M-140 5Q-110 -5 -80 5T-20 5T40 5T100 5T142 5"), "#D9FFF4", 8, .85f);
    }

    static void Window(SKCanvas canvas, float x, float y)
    {
        // The arc's radius of 9 is half the window's width, which makes the top a half circle.
        // Change both together.
        var window = Shapes.Path($"M{x - 9} {y}V{y - 16}A9 9 0 0 1 {x + 9} {y - 16}V{y}Z");
        canvas.Rimmed(window, "#FFD96A", Palette.Cocoa, 8);
    }

    static void Plank(SKCanvas canvas, float x, float y, float w, float h) => Wood.Plank(canvas, x, y, w, h, 6);
}
