/*
 * Fills a field with one of eight repeating patterns in the ink of a card back. Draw picks the
 * pattern; Scatter places the clover, petals and stars, and the other motifs have loops of their
 * own. Sizes come from the width, so a taller field mostly gets more rows, not larger shapes. Most
 * patterns run over the edges to leave no gaps there, so the caller has to clip, as CardBack does
 * with its field.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Draws the motifs of card backs over a field of this size.</summary>
static class BackPrint
{
    public static void Draw(SKCanvas canvas, BackMotif motif, float w, float h, SKColor ink)
    {
        switch (motif)
        {
            case BackMotif.Stripes: Stripes(canvas, w, h, ink); break;
            case BackMotif.Clover:
                // Odd rows are turned by 45 degrees, half the angle between two of the four
                // petals.
                Scatter(w, h, .235f, (x, y, odd) => canvas.Turned(odd ? 45 : 0, x, y,
                    () => canvas.Fill(Shapes.Petals(x, y, 4, w * .048f, w * .04f), ink, .5f)));
                break;
            case BackMotif.Waves: Waves(canvas, w, h, ink); break;
            case BackMotif.Honeycomb: Honeycomb(canvas, w, h, ink); break;
            case BackMotif.Diamonds: Diamonds(canvas, w, h, ink); break;
            case BackMotif.Petals: Scatter(w, h, .26f, (x, y, odd) => Flower(canvas, x, y, w * (odd ? .05f : .042f), ink)); break;
            case BackMotif.Stars:
                Scatter(w, h, .22f, (x, y, odd) => canvas.Fill(Shapes.Spark(x, y, w * (odd ? .075f : .042f)), ink, odd ? .85f : .55f));
                break;
            // Any motif not listed above ends up as scales.
            default: Scales(canvas, w, h, ink); break;
        }
    }

    /// <summary>Calls an action for many places in rows, which are shifted against each other.</summary>
    static void Scatter(float w, float h, float step, Action<float, float, bool> draw)
    {
        var row = 0;
        // Rows lie .86 of a step apart, close to the height of an equilateral triangle, so
        // neighbours are about equally far apart. Even rows have a motif on the middle line, odd
        // ones start half a step further left. With w = 100 and a step of .235, even rows stand at
        // 3, 26.5, 50, 73.5 and 97.
        for (var y = w * .1f; y < h; y += w * step * .86f, row++)
            for (var x = row % 2 == 0 ? w * .5f - 2 * w * step : w * .5f - 2.5f * w * step; x < w * 1.1f; x += w * step) draw(x, y, row % 2 == 1);
    }

    static void Scales(SKCanvas canvas, float w, float h, SKColor ink)
    {
        using var scales = new SKPathBuilder();
        for (var row = 0; row * w * .16f < h + w * .1f; row++)
            for (var column = -1; column < 7; column++)
            {
                // Rows are shifted by .05 of the width to either side, which puts them half a
                // scale apart, as a scale is .2 wide.
                float x = column * w * .2f + (row % 2 == 1 ? w * .05f : -w * .05f), y = row * w * .16f;
                // The negative sweep goes from the left end through the bottom to the right, so
                // only the lower half of each circle is drawn.
                scales.AddArc(SKRect.Create(x - w * .1f, y - w * .1f, w * .2f, w * .2f), 180, -180);
            }
        canvas.Line(scales.Detach(), ink, w * .016f, .4f);
    }

    static void Stripes(SKCanvas canvas, float w, float h, SKColor ink)
    {
        // An odd count makes the first and the last stripe alike.
        const int count = 7;
        var wide = w / count;
        for (var i = 0; i < count; i++)
        {
            if (i % 2 == 0) canvas.Fill(Shapes.Box(i * wide, 0, wide, h), ink, .62f);
            foreach (var y in (float[])[h * .13f, h * .87f])
            {
                // The arc runs from right to left. Sweep flag 1 makes the upper row bulge
                // downwards, 0 makes the lower row bulge upwards, so both face the middle.
                var sign = y < h / 2 ? 1 : -1;
                canvas.Fill(Shapes.Path($"M{i * wide} {y}H{(i + 1) * wide}A{wide / 2} {wide / 2} 0 0 {(sign > 0 ? 1 : 0)} {i * wide} {y}Z"),
                    i % 2 == 0 ? "#B92A48" : "#FFF6E2", i % 2 == 0 ? .4f : .85f);
            }
        }
    }

    static void Waves(SKCanvas canvas, float w, float h, SKColor ink)
    {
        var step = w * .125f;
        for (var y = 0f; y < h + step; y += step)
        {
            using var wave = new SKPathBuilder();
            wave.MoveTo(-step, y);
            // Each turn adds a crest and a trough, two steps in all. The curve reaches half of .7
            // steps, about 4.4 for w = 100.
            for (var x = -step; x < w + step; x += step * 2)
            {
                wave.QuadTo(x + step / 2, y - step * .7f, x + step, y);
                wave.QuadTo(x + step * 1.5f, y + step * .7f, x + step * 2, y);
            }
            canvas.Line(wave.Detach(), ink, w * .026f, .5f);
        }
    }

    static void Honeycomb(SKCanvas canvas, float w, float h, SKColor ink)
    {
        var radius = w * .105f;
        var row = 0;
        // Spacing of pointed-top hexagons: rows 1.5 radii apart, columns 1.732 (the root of 3),
        // odd rows shifted by half a column. Drawing them at .86 of the radius leaves the gaps.
        for (var y = 0f; y < h + radius; y += radius * 1.5f, row++)
            for (var x = row % 2 == 0 ? 0 : radius * .866f; x < w + radius; x += radius * 1.732f)
                canvas.At(x, y, radius * .86f, () => canvas.Fill(Shapes.Around(6, _ => 1), ink, (row * 2 + (int)(x / radius)) % 3 == 0 ? .62f : .3f));
    }

    static void Diamonds(SKCanvas canvas, float w, float h, SKColor ink)
    {
        var step = w * .2f;
        // Starts at -h because a line falling at 45 degrees from there just reaches the lower left
        // corner. The mirrored lines need the same room on the right.
        for (var x = -h; x < w + h; x += step) canvas.Line(Shapes.Path($"M{x} 0L{x + h} {h}M{x} 0L{x - h} {h}"), ink, w * .014f, .4f);
        var row = 0;
        for (var y = 0f; y < h + step; y += step / 2, row++)
            for (var x = row % 2 == 0 ? step / 2 : 0; x < w + step; x += step)
                canvas.Fill(Shapes.Path($"M{x} {y - step * .17f}L{x + step * .17f} {y}L{x} {y + step * .17f}L{x - step * .17f} {y}Z"), ink, .55f);
    }

    static void Flower(SKCanvas canvas, float x, float y, float size, SKColor ink)
    {
        canvas.Fill(Shapes.Petals(x, y, 5, size * 1.05f, size * .8f), ink, .62f);
        canvas.Fill(Shapes.Circle(x, y, size * .5f), "#FFC93A");
    }
}
