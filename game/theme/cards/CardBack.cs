/*
 * Paints the shadow, the sheet and its field, then the pattern and, if wanted, the disc. Scales
 * and Lattice yield lines that run past the field, so they must be drawn within it. Sizes are
 * shares of w, so the back scales with the card.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Card face down. The golden disc is only worth drawing where nothing covers it.</summary>
public sealed record CardBack(bool Disc = true) : Look
{
    public SKColor Light { get; init; } = SKColor.Parse("#5B6BEA");
    public SKColor Dark { get; init; } = SKColor.Parse("#3A3FB4");

    /// <summary>Of the pattern.</summary>
    public SKColor Line { get; init; } = SKColor.Parse("#9FB0FF");

    /// <summary>Diamonds, as on playing cards, in place of scales.</summary>
    public bool Diamonds { get; init; }

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        CardSheet.Shadow(canvas, w, h);
        var field = CardSheet.Draw(canvas, w, h, "#1B1B56", Fill.Down("#F4F1FF", "#C9CDFB"));
        canvas.Fill(field, Fill.Down(Light, Dark));
        canvas.Within(field, () => canvas.Line(Shapes.Join(Diamonds ? Lattice(w, h) : Scales(w)), Line, w * .016f, .35f));
        canvas.Inner(field, "#1B1B66", 8, 3, .5f);
        if (!Disc) return;
        float x = w / 2, y = h / 2;
        canvas.Fill(Shapes.Circle(x, y, w * .25f), "#2A2A86");
        canvas.Fill(Shapes.Circle(x, y, w * .225f), Fill.Down("#FFE36B", "#FFA81C"));
        canvas.Line(Shapes.Path($"M{x - w * .09f} {y - w * .1f}H{x + w * .09f}L{x - w * .09f} {y + w * .1f}H{x + w * .095f}"), "#8A4403", w * .06f);
    }

    static IEnumerable<SKPath> Scales(float w)
    {
        for (var row = 0; row < 9; row++)
            for (var column = 0; column < 7; column++)
            {
                // Odd rows shift right and even ones left by .05w, half a step of .2w in all. The
                // last row hangs from 1.28w and reaches 1.38w, whatever the height.
                float x = column * w * .2f + (row % 2 == 1 ? w * .05f : -w * .05f), y = row * w * .16f;
                yield return Shapes.Path($"M{x - w * .1f} {y}A{w * .1f} {w * .1f} 0 0 0 {x + w * .1f} {y}");
            }
    }

    static IEnumerable<SKPath> Lattice(float w, float h)
    {
        // Lines lean by h on their way down, so starting at -h and going on to w + h lets both
        // directions cover the lower corners too.
        for (var x = -h; x < w + h; x += w * .18f)
        {
            yield return Shapes.Path($"M{x} 0L{x + h} {h}");
            yield return Shapes.Path($"M{x} 0L{x - h} {h}");
        }
    }
}
