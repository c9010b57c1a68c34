/*
 * Draws a present in the colours of its paper and band, closed or open. Draw sets the order of the
 * layers and calls Lid and Strip; Lid adds the bow and its own piece of the band. A closed lid is
 * drawn after the box and lies on it, an open one before the box and so behind it.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Wrapped present with a bow. The lid of an open one flies off in the light that comes out.</summary>
public sealed record GiftBox(Hue Paper, Hue Band, bool Open = false) : PrizeBox(Open)
{
    /// <summary>
    /// An open box asks for more room, as the glow and the tilted lid reach past the closed
    /// outline.
    /// </summary>
    public override float Margin => Open ? 160 : 40;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w, h) / 200, () =>
    {
        var box = Shapes.Round(-72, -14, 144, 100, 14);
        canvas.Fill(Shapes.Oval(0, 88, 86, 10), Palette.Ink, .35f, blur: 5);
        if (Open)
        {
            canvas.Glow(0, -20, 120, "#FFF6B8");
            // The lid turns about its right end, at x = 84. Over its width of 168, 20 degrees lift
            // the left end by about 57 units.
            canvas.Turned(20, 84, -14, () => Lid(canvas));
        }
        canvas.Fat(box, Paper.Rim, 12);
        canvas.Fill(box, Fill.Down(Paper.Mid, Paper.Lip));
        // The shade under the lid belongs to the closed box only, since nothing covers the edge of
        // an open one.
        if (!Open) canvas.Within(box, () => canvas.Fill(Shapes.Path($"M-80 -14H80V14Q0 26 -80 14Z"), Paper.Rim, .3f));
        Strip(canvas, -17, -14, 34, 100);
        if (!Open) Lid(canvas);
    });

    void Lid(SKCanvas canvas)
    {
        var lid = Shapes.Round(-84, -38, 168, 42, 13);
        // The bow comes before the lid, which hides the lower end of the knot: that reaches y =
        // -32, the lid starts at -38.
        Bow(canvas);
        canvas.Fat(lid, Paper.Rim, 12);
        canvas.Fill(lid, Paper.Face);
        canvas.Within(lid, () => canvas.Fill(Shapes.Box(-90, -38, 180, 15), SKColors.White, .28f));
        canvas.Inner(lid, SKColors.White, 4, 2.5f, .7f);
        Strip(canvas, -20, -38, 40, 42);
        canvas.Line(Shapes.Path($"M-78 7H78"), Paper.Rim, 5, .55f);
    }

    /// <summary>
    /// The light and dark edges are 5 units wide whatever the width, so a strip needs more than 10
    /// to show its face between them.
    /// </summary>
    void Strip(SKCanvas canvas, float x, float y, float w, float h)
    {
        var strip = Shapes.Box(x, y, w, h);
        canvas.Fill(strip, Band.Face);
        canvas.Fill(Shapes.Box(x, y, 5, h), SKColors.White, .5f);
        canvas.Fill(Shapes.Box(x + w - 5, y, 5, h), Band.Lip, .7f);
    }

    void Bow(SKCanvas canvas)
    {
        canvas.Both(0, () =>
        {
            canvas.Rimmed(Shapes.Path($"M0 -38C14 -92 74 -102 76 -70C76 -44 30 -36 0 -38Z"), Band.Face, Band.Rim, 12);
            canvas.Fill(Shapes.Path($"M12 -44C22 -72 54 -80 56 -66C56 -52 32 -44 12 -44Z"), Band.Lip, .75f);
        });
        var knot = Shapes.Round(-17, -66, 34, 34, 13);
        canvas.Rimmed(knot, Band.Face, Band.Rim, 11);
        canvas.Inner(knot, SKColors.White, 4, 2.5f, .7f);
    }
}
