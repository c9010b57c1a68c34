/*
 * Draws twelve equal strips of cloth across the width, each with a scallop below the hem, then
 * shades the top and marks the hem over all of them. Cloth gives the outline for both the shadow
 * and the fill, so the two match.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>The striped awning at the top of a screen. Its box ends at the hem, the scallops hang below.</summary>
public sealed record Awning(SKColor Stripe, SKColor PaleStripe, SKColor Hem) : Look
{
    const int c_Stripes = 12;
    const float c_Drop = 46;

    /// <summary>Golden awning for the list screens of the market.</summary>
    public static readonly Awning Golden = new(SKColor.Parse("#FFB81F"), SKColor.Parse("#FFF6DC"), SKColor.Parse("#C8650A"));

    public Awning(LevelTheme theme) : this(theme.Stripe, theme.PaleStripe, theme.Hem) { }

    public override float Margin => 90;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var stripe = w / c_Stripes;
        // One shadow for the joined outline, so that no strip throws its own on its neighbour.
        canvas.Shadow(Shapes.Join(Enumerable.Range(0, c_Stripes).Select(i => Cloth(i * stripe, stripe, h))), 12, 8, .4f);
        for (var i = 0; i < c_Stripes; i++)
        {
            var x = i * stripe;
            var pale = i % 2 == 1;
            canvas.Fill(Cloth(x, stripe, h), pale ? PaleStripe : Stripe);
            canvas.Fill(Shapes.Path($"M{x} {h}H{x + stripe}A{stripe / 2} {c_Drop} 0 0 1 {x} {h}Z"), pale ? Stripe : Hem, .28f);
            canvas.Line(Shapes.Path($"M{x + 4} {h + 3}A{stripe / 2 - 4} {c_Drop - 5} 0 0 0 {x + stripe - 4} {h + 3}"), SKColors.White, 4, .5f);
        }
        canvas.Fill(Shapes.Box(0, 0, w, h), Fill.Down(("#2B1648", 0, .32f), ("#2B1648", .6f, 0), ("#2B1648", 1, 0)));
        canvas.Fill(Shapes.Box(0, h - 5, w, 6), Hem, .35f);
    }

    /// <summary>
    /// The arc is half an ellipse as wide as the strip, so its lowest point is c_Drop below the
    /// hem.
    /// </summary>
    static SKPath Cloth(float x, float width, float hem) =>
        Shapes.Path($"M{x} 0H{x + width}V{hem}A{width / 2} {c_Drop} 0 0 1 {x} {hem}Z");
}
