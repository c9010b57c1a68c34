/*
 * Paints the bridge scene in a frame 600 units wide, from the sky forward to the water. The order
 * carries the depth: Bridge covers the foot of the hills, Steam comes before the train so that the
 * engine stands in front of it, and the water comes late to hide the feet of the piers.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Picture of a stage: the little train on its high bridge.</summary>
public sealed record TrainView : Backdrop
{
    /// <summary>
    /// The scale follows the width alone and unit 477 is pinned to the lower edge, so a taller box
    /// shows more sky. A box of 600 x 600 puts the origin at y 123, and the sky, which starts at
    /// -200, still covers the top.
    /// </summary>
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(0, h - 477 * w / 600, w / 600, () =>
    {
        canvas.Fill(Shapes.Box(0, -200, 600, 700), Fill.Down("#7FB8F5", "#BFDDF8", "#FFE3D0", "#FFF0C0"));
        canvas.Rays(300, 260, 640, 18, .32f);
        canvas.Look(new Peak("#B9C9F5", "#93A8E4", "#DCE3F5"), 330, 60, 330, 270);
        canvas.Look(new Peak("#B9C9F5", "#93A8E4", "#DCE3F5"), -90, 100, 300, 230);
        Land.Below(canvas, $"M-20 350Q130 290 300 330T620 320", "#BFEB8A", "#7FC86A", foot: 600);
        // For i from 0 to 8, i * 31 % 30 equals i, so the tops step down from 268 to 276.
        for (var i = 0; i < 9; i++) canvas.Look(new Pine("#6FCB84", "#2F9068"), i * 72 - 14, 268 + i * 31 % 30, 52, 74);
        Bridge(canvas);
        Steam(canvas);
        // The box ends at 68 + 240 = 308, which sets the wheels on the planks that Bridge lays
        // from 300 to 318.
        canvas.Look(new CoinTrain(), 36, 68, 520, 240);
        canvas.Fill(Shapes.Path($"M-10 452Q140 420 300 446T610 436V600H-10Z"), Fill.Down("#8FE6E6", "#3FB0DC"));
        foreach (var (x, y) in ((float, float)[])[(60, 462), (190, 456), (330, 466), (470, 458), (560, 468)])
            canvas.Line(Shapes.Path($"M{x} {y}h44"), SKColors.White, 5, .8f);
    });

    static void Bridge(SKCanvas canvas)
    {
        const string line = "#5A4A7A";
        // The arches have radius 66 around x 490, 300 and 110; the light edges drawn below use the
        // same centres and radius and must move with them.
        var bridge = Shapes.Path($"M-20 312H620V480H556V420A66 66 0 0 0 424 420V480H366V420A66 66 0 0 0 234 420V480H176V420A66 66 0 0 0 44 420V480H-20Z");
        canvas.Rimmed(bridge, Fill.Down("#F5E6DC", "#D9BFC4", "#B59AB4"), line, 11);
        canvas.Within(bridge, () =>
        {
            // Odd rows start 24 further right, half the spacing of 48, which makes the joints
            // alternate like brickwork.
            for (var row = 0; row < 8; row++)
                for (var x = -20 + row % 2 * 24; x < 620; x += 48) canvas.Line(Shapes.Path($"M{x} {338 + row * 19}h30"), line, 4, .25f);
        });
        foreach (var x in (float[])[110, 300, 490]) canvas.Line(Shapes.Path($"M{x - 66} 430V420A66 66 0 0 1 {x + 66} 420V430"), "#FFF6EE", 8, .8f);
        Wood.Plank(canvas, -20, 300, 640, 18, 4, "#F2BE78", "#B06A32");
        for (var x = 6; x < 600; x += 42) canvas.Fill(Shapes.Round(x, 296, 24, 9, 3), Palette.Cocoa);
    }

    static void Steam(SKCanvas canvas)
    {
        (float X, float Y, float Size)[] puffs = [(142, 66, 20), (168, 42, 28), (214, 26, 36), (274, 20, 42), (340, 26, 38), (396, 36, 26)];
        var steam = Shapes.Puffs(puffs);
        canvas.Rimmed(steam, Fill.Between(-20, 86, SKColors.White, "#DDE6F8"), "#6F82B4", 10);
        foreach (var (x, y, size) in puffs)
            canvas.Line(Shapes.Path($"M{x - size * .5f} {y + size * .3f}Q{x} {y + size * .8f} {x + size * .5f} {y + size * .3f}"), "#6F82B4", 4, .3f);
    }
}
