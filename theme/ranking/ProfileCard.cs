/*
 * Draws a gold frame and, clipped to the field inside it, the name band, the rays and the cream
 * sheet. Split is the height where the sheet meets the sides; the sheet is painted after the rays
 * and hides their lower half.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>A player's profile as one large title card: name band, portrait ground with rays, and a cream field for the numbers.</summary>
public sealed record ProfileCard(TopicHue Hue, float Split) : Look
{
    public const float Band = 132, Inset = 30;

    public override float Margin => 90;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        const float r = 84;
        var field = Shapes.Round(Inset, Inset, w - 2 * Inset, h - 2 * Inset, r - Inset * .6f);
        // The namespace is needed because the property Hue, a TopicHue, hides the type of that
        // name here.
        Raised.Draw(canvas, w, h, r, Marrowick.Hue.Gold, 0, Fill.Down("#FFF9D6", "#FFD25A", "#FFB52E"), 26);
        canvas.Rimmed(field, Fill.Between(0, Split, Hue.Light, Hue.Mid), "#8A4403", 7);
        canvas.Within(field, () =>
        {
            canvas.Fill(Shapes.Rays(w / 2, Band + (Split - Band) * .52f, w, 18), SKColors.White, .15f);
            canvas.Glow(w / 2, Band + (Split - Band) * .52f, w * .42f, "#FFFFFF", .55f);
            canvas.Fill(Shapes.Box(0, 0, w, Band + Inset * .5f), Hue.Band);
            canvas.Fill(Shapes.Box(0, Band + Inset * .5f, w, 6), SKColors.White, .35f);
            // The control point lies 56 above Split, so the edge rises 28 in the middle. The white
            // line below follows it 4 lower.
            var sheet = Shapes.Path($"M0 {Split}Q{w / 2} {Split - 56} {w} {Split}V{h}H0Z");
            canvas.Shadow(sheet, -8, 10, .3f);
            canvas.Fill(sheet, Fill.Down(Palette.Cream, Palette.Butter));
            canvas.Line(Shapes.Path($"M0 {Split + 4}Q{w / 2} {Split - 52} {w} {Split + 4}"), SKColors.White, 6);
        });
    }
}
