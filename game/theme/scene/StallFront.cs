/*
 * Paints what lies before the keeper, in the same space as StallBack: counter, name board, roof
 * and a coin as crest. Roof builds its cloth from Stripe, which joins a slanted panel to its
 * Scallop; TopX and FootX give the edges both share. Shadow and rim are laid under the whole roof
 * before single stripes are coloured, and the crest comes last because it overlaps the roof.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>The stall before its keeper: counter, sign, striped roof and crest.</summary>
sealed record StallFront : Look
{
    /// <summary>
    /// The roof spreads from 520 at the top to 720 at the hem, which lies at -555.
    /// </summary>
    const float c_Top = -720, c_Hem = c_Top + 165, c_RoofTop = 520, c_RoofFoot = 720;
    const int c_Stripes = 10;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, w / MarketStall.NaturalWidth, () =>
    {
        Wood.Plank(canvas, -318, -152, 636, 40, 14, "#F2BE78", "#C07A3C");
        Wood.Plank(canvas, -296, -108, 592, 108, 14);
        for (var i = 1; i < 6; i++) canvas.Line(Shapes.Path($"M{-296 + i * 98.6f} -104V-4"), Palette.Cocoa, 4, .35f);
        canvas.Fill(Shapes.Round(-150, -94, 300, 76, 22), Palette.Cocoa);
        canvas.Fill(Shapes.Round(-144, -88, 288, 64, 18), Fill.Down("#FFF8E8", "#FFDF9E"));
        canvas.Letters("ZELTOS", 0, -56, new TextLook(50, SKColor.Parse("#F5624F")) { FillTo = SKColor.Parse("#C92C4B"), Logo = true });
        Roof(canvas);
        canvas.Shadow(Shapes.Circle(0, -742, 72), 8, 6, .4f);
        canvas.Fill(Shapes.Circle(0, -742, 80), Palette.Cocoa);
        // The coin shares the middle of the disc, -815 + 73 = -742; move both together.
        canvas.Look(new CoinIcon(), -73, -815, 146, 146);
    });

    static void Roof(SKCanvas canvas)
    {
        // One joined shape keeps shadow and rim to the outside of the roof, with none between the
        // stripes.
        var all = Shapes.Join(Enumerable.Range(0, c_Stripes).Select(Stripe));
        canvas.Shadow(all, 22, 9, .45f);
        canvas.Fat(all, Palette.Cocoa, 12);
        for (var i = 0; i < c_Stripes; i++)
        {
            var pale = i % 2 == 1;
            canvas.Fill(Stripe(i), pale ? "#FFF6E2" : "#FF6F61");
            // The scallop is already part of its stripe; this second, faint coat only tints it
            // below the hem.
            canvas.Fill(Scallop(i), pale ? "#FF6F61" : "#B92A48", .3f);
        }
        canvas.Fill(Shapes.Path($"M{-c_RoofTop / 2} {c_Top}H{c_RoofTop / 2}L{c_RoofFoot / 2} {c_Hem}H{-c_RoofFoot / 2}Z"),
            Fill.Down(("#FFFFFF", 0, .32f), ("#FFFFFF", .4f, 0), ("#2B1648", 1, .12f)));
        canvas.Line(Shapes.Path($"M{8 - c_RoofFoot / 2} {c_Hem}H{c_RoofFoot / 2 - 8}"), Palette.Cocoa, 5, .35f);
    }

    static SKPath Stripe(int i) => Shapes.Join(
        Shapes.Path($"M{TopX(i)} {c_Top}L{TopX(i + 1)} {c_Top}L{FootX(i + 1)} {c_Hem}H{FootX(i)}Z"), Scallop(i));

    static SKPath Scallop(int i)
    {
        // 720 / 10 / 2 = 36, half a stripe's width, so the arc is a half circle. It begins 18
        // below the hem and reaches down to -501.
        var radius = c_RoofFoot / c_Stripes / 2;
        return Shapes.Path($"M{FootX(i)} {c_Hem}H{FootX(i + 1)}V{c_Hem + radius * .5f}A{radius} {radius} 0 0 1 {FootX(i)} {c_Hem + radius * .5f}Z");
    }

    /// <summary>
    /// Takes edges 0 to 10, one more than there are stripes: 0 gives -260 and 10 gives 260. Without
    /// the cast, whole-number division would put edges 0 to 9 all at -260.
    /// </summary>
    static float TopX(int i) => c_RoofTop * ((float)i / c_Stripes - .5f);

    static float FootX(int i) => c_RoofFoot * ((float)i / c_Stripes - .5f);
}
