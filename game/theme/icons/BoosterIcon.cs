/*
 * Draws each booster around the origin in a box of about 124 units, which is then scaled to the
 * icon's shorter side and centred: a 62 x 100 icon gets scale .5. A new booster needs a case drawn
 * in those units; without one the icon stays empty.
 */
using SkiaSharp;

namespace Marrowick;

public sealed record BoosterIcon(BoosterType Booster) : Look
{
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w, h) / 124, () =>
    {
        switch (Booster)
        {
            case BoosterType.Undo:
                canvas.Look(new GlyphIcon(Glyph.Undo, Hue.Lagoon) { Face = Hue.Lagoon }, -59, -63, 122, 122);
                break;
            case BoosterType.Magnet:
                canvas.Turned(135, 0, 0, () => canvas.Picture("magnet", 0, 0, 112));
                break;
            case BoosterType.ChooseTopic:
                canvas.Turned(-8, 0, 0, () => canvas.Look(new CardTitle("bullseye", TopicHue.Leaf), -46, -60, 92, 118.7f));
                // Drawn after the card, so that the hand lies over its lower right corner.
                canvas.Picture("backhand-index-pointing-up", 36, 36, 80, shadow: true);
                break;
            case BoosterType.Joker:
                canvas.Turned(8, 0, 0, () => canvas.Picture("joker", 0, 0, 124));
                break;
            case BoosterType.Suggest:
                canvas.Picture("light-bulb", 0, 0, 112);
                break;
        }
    });
}
