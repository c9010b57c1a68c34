/*
 * Fills any glass outline with overlapping rows of coins, from its bottom up to a level set by the
 * share given, and clips them to the outline.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Coins that fill a glass from below.</summary>
static class PouredCoins
{
    /// <param name="full">How full the glass is, 0 to 1.</param>
    public static void Draw(SKCanvas canvas, SKPath glass, float full) => canvas.Within(glass, () =>
    {
        const float step = 46;
        var box = glass.TightBounds;
        // The share is clamped here, so callers may pass any number. At 0 the level equals the
        // bottom and no row is drawn; in a glass 212 high the first row needs a share above 12 /
        // 216, about .056.
        var top = box.Bottom - (box.Height + 4) * Math.Clamp(full, 0, 1);
        var row = 0;
        for (var y = box.Bottom - 12; y > top; y -= step * .58f, row++)
            for (var x = box.Left - 14 + row % 2 * step / 2; x < box.Right + step / 2; x += step)
            {
                // The tilt comes from row and place, not from chance, so each redraw gives the
                // same heap. The remainder keeps its sign: row 0 at x = -128 gives -384 % 34 = -10
                // and a tilt of -27.
                var tilt = (row * 37 + (int)(x * 3)) % 34 - 17;
                canvas.Turned(tilt, x, y, () => canvas.Put(new CoinIcon(), x, y + tilt * .2f, 66));
            }
    });
}
