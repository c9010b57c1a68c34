/*
 * Paints the counter and its sign, then the roof, then the coin crest over the roof's upper edge.
 * Scale comes from the width alone; the height just sets where the foot stands. Draw and Roof
 * share the same coordinates, with y = 0 at the foot.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>The stall before its keeper: counter, sign, striped roof and crest.</summary>
sealed record StallFront : Look
{
    /// <summary>
    /// The hem lies at -555. Roof widths are full widths and are halved around x = 0 where used.
    /// </summary>
    const float c_Top = -720, c_Hem = c_Top + 165, c_RoofTop = 520, c_RoofFoot = 720;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, w / MarketStall.NaturalWidth, () =>
    {
        Wood.Plank(canvas, -318, -152, 636, 40, 14, "#F2BE78", "#C07A3C");
        Wood.Plank(canvas, -296, -108, 592, 108, 14);
        // Five seams at steps of 98.6 split the 592 wide front into six boards.
        for (var i = 1; i < 6; i++) canvas.Line(Shapes.Path($"M{-296 + i * 98.6f} -104V-4"), Palette.Cocoa, 4, .35f);
        canvas.Fill(Shapes.Round(-150, -94, 300, 76, 22), Palette.Cocoa);
        canvas.Fill(Shapes.Round(-144, -88, 288, 64, 18), Fill.Down("#FFF8E8", "#FFDF9E"));
        canvas.Letters("ZELTOS", 0, -56, new TextLook(50, SKColor.Parse("#F5624F")) { FillTo = SKColor.Parse("#C92C4B"), Logo = true });
        Roof(canvas);
        canvas.Shadow(Shapes.Circle(0, -742, 72), 8, 6, .4f);
        canvas.Fill(Shapes.Circle(0, -742, 80), Palette.Cocoa);
        canvas.Look(new CoinIcon(), -73, -815, 146, 146);
    });

    static void Roof(SKCanvas canvas)
    {
        StripedRoof.Draw(canvas, 10, (c_RoofTop / 2, c_Top), (c_RoofFoot / 2, c_Hem), "#FF6F61", Palette.Cocoa, 12);
        // Repeats the roof's corners to lay light and shade over the stripes.
        canvas.Fill(Shapes.Path($"M{-c_RoofTop / 2} {c_Top}H{c_RoofTop / 2}L{c_RoofFoot / 2} {c_Hem}H{-c_RoofFoot / 2}Z"),
            Fill.Down(("#FFFFFF", 0, .32f), ("#FFFFFF", .4f, 0), ("#2B1648", 1, .12f)));
        canvas.Line(Shapes.Path($"M{8 - c_RoofFoot / 2} {c_Hem}H{c_RoofFoot / 2 - 8}"), Palette.Cocoa, 5, .35f);
    }
}
