/*
 * Paints a letter card in layers: lower edge, pale card, coloured field, gloss and finally the
 * letter. Place selects both colour and letter.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>One letter of the game's first word, on its card.</summary>
public sealed record LogoTile(int Place) : Look
{
    public const float Width = 172, Height = 216;

    static readonly TopicHue[] s_Hues = [TopicHue.Coral, TopicHue.Gold, TopicHue.Leaf, TopicHue.Lagoon, TopicHue.Plum];

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        // Place has to be 0 to 4, since it indexes the five hues here and the five letters below.
        // Other values throw.
        var (light, mid, band) = s_Hues[Place];
        var field = Shapes.Round(13, 13, w - 26, h - 26, 22);
        canvas.Fill(Shapes.Round(0, 9, w, h, 32), "#C98A3C");
        canvas.Fill(Shapes.Round(0, 0, w, h, 32), Fill.Down("#FFFFFF", "#FFEBC0"));
        canvas.Fill(field, Fill.Down(light, mid));
        canvas.Inner(field, band, 9, 4, .5f);
        canvas.Within(field, () =>
            canvas.Fill(Shapes.Path($"M{-w / 2} 0H{w * 1.5f}V{h * .38f}Q{w / 2} {h * .58f} {-w / 2} {h * .38f}Z"), SKColors.White, .18f));
        // Outline and drop are shares of the letter size: 17f / 164 is 17 at size 164.
        canvas.Letters("ZELTO"[Place].ToString(), w / 2, h / 2, new TextLook(164, SKColors.White)
        {
            FillTo = SKColor.Parse("#FFE9B0"), Outline = band, OutlineWidth = 17f / 164, Drop = 8f / 164, Logo = true,
        });
    }
}
