/*
 * Layers a night market behind the cards: theme colour and scales, evening light, cottages,
 * stalls, the square in front, then a pumpkin and lanterns. The market is measured from the foot
 * of the screen and the lanterns from the top, so a taller screen only widens the space between.
 * Draw calls Stall for each stand before it paints the square, which covers the stalls' feet. The
 * theme supplies ground and cloth colours.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Ground on which the cards lie around Halloween: the market at night, lit from its stalls.</summary>
public sealed record NightGround(LevelTheme Theme) : Backdrop
{
    /// <summary>Height of the square on which the stalls stand, from the foot of the screen.</summary>
    const float c_Square = 640;

    /// <summary>
    /// Distance from the top of the screen at which the lanterns' cords begin.
    /// </summary>
    const float c_Awning = 96;

    static readonly Hue s_Amber = new("#FFE08A", "#FF9A2E", "#D9640E", "#7A3403");

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var square = h - c_Square;
        canvas.Fill(Shapes.Box(0, 0, w, h), Theme.Ground);
        Scales.Draw(canvas, w, h, alpha: .055f);
        canvas.Fill(Shapes.Oval(w / 2, 700, w * .667f, 560), Fill.Out(("#FFFFFF", 0, .16f), ("#FFFFFF", 1, 0)));
        canvas.Fill(Shapes.Oval(w / 2, square, w * .95f, 400),
            Fill.Out(("#FFB070", 0, 1), ("#EE7A78", .3f, .72f), ("#A8508F", .62f, .32f), ("#7A4AA8", 1, 0)));
        foreach (var (x, wide, tall) in ((float, float, float)[])[(150, 136, 176), (410, 118, 146), (670, 118, 156), (932, 140, 182)])
            canvas.Stand(new Cottage("#A85F8A", "#5A2C7C", Lit: true), x, square + 10, wide, tall);
        foreach (var (x, wide) in ((float, float)[])[(16, 190), (280, 180), (540, 200), (800, 180), (1064, 190)]) Stall(canvas, x, square + 18, wide);
        var ground = Shapes.Path($"M-20 {square + 10}Q{w / 2} {square - 12} 1100 {square + 10}V{h}H-20Z");
        // Repeats the first fill, box and all, through a clip, so the theme's colour runs on
        // without a seam while feet and scales vanish beneath it.
        canvas.Within(ground, () => canvas.Fill(Shapes.Box(0, 0, w, h), Theme.Ground));
        canvas.Fill(ground, Fill.Down(("#FFA868", 0, .8f), ("#D0607C", .07f, .55f), ("#8A4A9A", .2f, .3f), ("#5A3A9A", .5f, .1f), ("#5A3A9A", 1, 0)));
        canvas.Glow(294, h - 330, 120, "#FFB04A", .6f);
        canvas.Stand(new Pumpkin(Carved: true), 294, h - 284, 108, 97);
        // The body is 52 high and the cord comes on top: the first lantern ends at 96 + 52 + 58 =
        // 206.
        foreach (var (x, cord) in ((float, float)[])[(367, 58), (702, 46), (792, 66), (882, 46)]) // beside name, moves and settings
            canvas.Look(new PaperLantern(s_Amber), x - 21, c_Awning, 42, 52 + cord);
    }

    /// <summary>Draws a stall that is striped as the awning above the board, and veiled by the night.</summary>
    void Stall(SKCanvas canvas, float x, float foot, float wide)
    {
        const int stripes = 5;
        // All measures are shares of the width, with x in the middle. A stall 190 wide has its
        // roof 140.6 and its hem 87.4 above the foot, and stripes of 38.
        float left = x - wide / 2, roof = foot - wide * .74f, hem = foot - wide * .46f, stripe = wide / stripes;
        canvas.Glow(x, foot - wide * .28f, wide * .8f, "#FFC05A", .55f);
        canvas.Fill(Shapes.Box(left + 12, hem, wide - 24, foot - hem), Fill.Down("#FFF0A8", "#FFA23E"));
        foreach (var at in (float[])[left + 8, left + wide - 18]) canvas.Fill(Shapes.Round(at, hem, 10, foot - hem, 4), "#6A3550");
        canvas.Fill(Shapes.Round(left, foot - wide * .17f, wide, wide * .2f, 8), Fill.Down("#9A5560", "#5A2C50"));
        canvas.Fill(Shapes.Round(left - 4, foot - wide * .19f, wide + 8, 12, 6), "#C47A62");
        for (var i = 0; i < stripes; i++)
        {
            // The roof is 18 narrower than the hem on each side, so stripes flare, here from 30.8
            // to 38.
            float top = left + 18 + i * (wide - 36) / stripes, next = top + (wide - 36) / stripes, at = left + i * stripe;
            // The half circle runs from right to left and bulges down, which gives each stripe a
            // rounded flap below the hem.
            var cloth = Shapes.Path($"M{top} {roof}H{next}L{at + stripe} {hem}A{stripe / 2} {stripe / 2} 0 0 1 {at} {hem}Z");
            // An odd number of stripes puts the same colour at both ends.
            canvas.Fill(cloth, i % 2 == 0 ? Theme.Stripe : Theme.PaleStripe);
            // The veil goes over the same cloth, darkest at the roof, so the light from below
            // seems to catch the flaps.
            canvas.Fill(cloth, Fill.Down(("#3E1A5A", 0, .5f), ("#5A2450", 1, .22f)));
        }
    }
}
