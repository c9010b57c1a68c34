using SkiaSharp;

namespace Marrowick;

/// <summary>Icon of a booster, with a dark edge like those of coin and heart.</summary>
public sealed record BoosterIcon(BoosterType Booster) : Look
{
    /// <summary>True to mirror the icon within a larger picture that isn't mirrored itself.</summary>
    public bool IsTurned { get; init; }

    public override bool FollowsReader => Booster == BoosterType.Undo;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w, h) / 124, () =>
    {
        switch (Booster)
        {
            case BoosterType.Undo:
                if (IsTurned) canvas.Scale(-1, 1);
                canvas.Look(new GlyphIcon(Glyph.Undo, Hue.Lagoon) { Face = Hue.Lagoon }, -59, -63, 122, 122);
                break;
            case BoosterType.Magnet:
                // the magnet lies beside the middle of its square
                canvas.Turned(135, 0, 0, () => canvas.Sticker("magnet", -12, 0, 110, border: .034f, colour: Hue.Coral.Rim));
                break;
            case BoosterType.ChooseTopic:
                canvas.Turned(-8, 0, 0, () => canvas.Look(new CardTitle("bullseye", TopicHue.Leaf), -46, -60, 92, 118.7f));
                canvas.Sticker("backhand-index-pointing-up", 32, 20, 74, border: .04f, colour: Hue.Gold.Rim);
                break;
            case BoosterType.Joker:
                canvas.Turned(8, 0, 0, () => canvas.Sticker("joker", 0, 0, 118, border: .03f, colour: Hue.Plum.Rim));
                break;
            case BoosterType.Suggest:
                canvas.Picture("light-bulb", 0, 0, 112);
                break;
        }
    });
}
