/*
 * Draws five letter tiles in an arch, a ribbon with the second word below them, and four sparks.
 * Each walks over the tiles and gives every one its place and turn; Outline works out the same
 * place again for the common shadow. The layers go shadow, dark edges, letters, ribbon, sparks.
 * Hues, turns and drops are read by the index of the letter, so those arrays need an entry for
 * each letter.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>The name of the game. Natural size 900 x 440.</summary>
public sealed record Logo : Look
{
    const string c_Letters = "ZELTO";
    const float c_Width = 172, c_Height = 216;

    static readonly TopicHue[] s_Hues = [TopicHue.Coral, TopicHue.Gold, TopicHue.Leaf, TopicHue.Lagoon, TopicHue.Plum];
    static readonly float[] s_Turns = [-11, -5, 0, 5, 11];
    static readonly float[] s_Drops = [34, 8, 0, 8, 34];
    static readonly (float X, float Y, float Size)[] s_Sparks = [(-418, -120, 46), (424, -110, 56), (-250, -190, 34), (250, -186, 30)];

    public override float Margin => 60;

    /// <summary>
    /// The scale follows the width alone; the height only moves the middle, to about 226 in a box
    /// 440 high.
    /// </summary>
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h * .514f, w / 900, () =>
    {
        canvas.Shadow(Shapes.Join(Enumerable.Range(0, c_Letters.Length).Select(Outline)), 32, 14, .5f);
        // All dark edges are laid before the first letter: tiles are 172 wide but only 166 apart,
        // so an edge drawn later would cover its neighbour.
        Each(canvas, (x, y, _) => canvas.At(0, 10, 1, () => canvas.Fat(Tile(x, y), Palette.Ink, 26)));
        Each(canvas, (x, y, i) => Letter(canvas, x, y, i));
        canvas.Look(new Ribbon(Hue.Plum), -320, 86, 640, 112);
        canvas.Letters("MARROWICK", 0, 137.5f, new TextLook(84, SKColors.White) { Outline = Hue.Plum.Rim, OutlineWidth = .173f, Drop = .067f });
        foreach (var (x, y, z) in s_Sparks)
        {
            var k = z * .14f;
            // A spark has four points z from its middle, and its sides bend in to k: for z = 50
            // that is 7.
            canvas.Fill(Shapes.Path($"M{x} {y - z}Q{x + k} {y - k} {x + z} {y}Q{x + k} {y + k} {x} {y + z}Q{x - k} {y + k} {x - z} {y}Q{x - k} {y - k} {x} {y - z}Z"), "#FFF6C9");
        }
    });

    static void Each(SKCanvas canvas, Action<float, float, int> draw)
    {
        for (var i = 0; i < c_Letters.Length; i++)
        {
            // Taking off 2 centres five letters, from -332 to 332. The drops put the middle one
            // highest, at -40, and the outer ones at -6.
            float x = (i - 2) * 166, y = s_Drops[i] - 40;
            canvas.Turned(s_Turns[i], x, y, () => draw(x, y, i));
        }
    }

    static SKPath Outline(int i)
    {
        float x = (i - 2) * 166, y = s_Drops[i] - 40;
        // The tile grown by 13 on each side, half of the 26 used for the dark edge; the corner
        // grows likewise, from 32 to 45.
        var outline = Shapes.Round(x - c_Width / 2 - 13, y - c_Height / 2 - 13, c_Width + 26, c_Height + 26, 45);
        // The path itself is turned, not the canvas, because the outlines are joined into one
        // shape for the shadow.
        outline.Transform(SKMatrix.CreateRotationDegrees(s_Turns[i], x, y));
        return outline;
    }

    static SKPath Tile(float x, float y) => Shapes.Round(x - c_Width / 2, y - c_Height / 2, c_Width, c_Height, 32);

    static void Letter(SKCanvas canvas, float x, float y, int i)
    {
        const float w = c_Width, h = c_Height;
        var (light, mid, band) = s_Hues[i];
        var field = Shapes.Round(x - w / 2 + 13, y - h / 2 + 13, w - 26, h - 26, 22);
        canvas.Fill(Shapes.Round(x - w / 2, y - h / 2 + 9, w, h, 32), "#C98A3C");
        canvas.Fill(Tile(x, y), Fill.Down("#FFFFFF", "#FFEBC0"));
        canvas.Fill(field, Fill.Down(light, mid));
        canvas.Inner(field, band, 9, 4, .5f);
        // The gloss is twice as wide as the tile and starts above the field, so the clip gives it
        // its sides and top; only its curved lower edge is its own.
        canvas.Within(field, () => canvas.Fill(
            Shapes.Path($"M{x - w} {y - h / 2}H{x + w}V{y - h * .12f}Q{x} {y + h * .08f} {x - w} {y - h * .12f}Z"), SKColors.White, .18f));
        canvas.Letters(c_Letters[i].ToString(), x, y, new TextLook(164, SKColors.White)
        {
            FillTo = SKColor.Parse("#FFE9B0"), Outline = band, OutlineWidth = 17f / 164, Drop = 8f / 164, Logo = true,
        });
    }
}
