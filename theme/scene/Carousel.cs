/*
 * Paints around a vertical axis at x = 0, from back to front: ground shade, two platform discs,
 * light, column, horses and roof. The roof has to come last, because it hides the tops of the
 * column and of the horses' poles. Its stripes are worked out by Stripe from the borders that X
 * gives, and are used twice: joined for the shadow and outline, then singly for their colours.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Merry-go-round under the market's stripes. Stands on the lower edge of its box; natural size 560 x 560.</summary>
public sealed record Carousel : Look
{
    const int c_Stripes = 9;

    public override float Margin => 60;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, MathF.Min(w / 560, h / 560), () =>
    {
        canvas.Fill(Shapes.Oval(0, -12, 262, 34), Palette.Ink, .34f, blur: 12);
        Disc(canvas, 252, -34, 40, Hue.Plum);
        Disc(canvas, 232, -62, 26, Hue.Gold);
        canvas.Fill(Shapes.Oval(0, -250, 220, 170), Fill.Out(("#FFF3B8", 0, .9f), ("#FFD98A", .6f, .4f), ("#FFD98A", 1, 0)));
        Column(canvas);
        // Horses go from the far, small ones (118) to the near, large one (172), so nearer ones
        // overlap those behind.
        Horse(canvas, -88, -190, 118, Hue.Lagoon);
        Horse(canvas, 96, -196, 118, Hue.Leaf);
        Horse(canvas, -162, -146, 150, Hue.Coral);
        Horse(canvas, 168, -146, 150, Hue.Plum);
        Horse(canvas, 4, -128, 172, Hue.Rose);
        Roof(canvas);
    });

    static void Disc(SKCanvas canvas, float half, float y, float deep, Hue hue)
    {
        // The outline follows the far edge of the top and the near edge of the bottom; the oval
        // below then covers the top. Only .6 of deep shows as the side, so 40 gives 24.
        var disc = Shapes.Path(
            $"M{-half} {y}A{half} {half * .15f} 0 0 1 {half} {y}V{y + deep * .6f}A{half} {half * .15f} 0 0 1 {-half} {y + deep * .6f}Z");
        canvas.Rimmed(disc, Fill.Down(hue.Mid, hue.Lip), Palette.Cocoa, 12);
        canvas.Fill(Shapes.Oval(0, y, half, half * .15f), hue.Face);
    }

    static void Column(SKCanvas canvas)
    {
        var column = Shapes.Path($"M-44 -76Q0 -62 44 -76V-400H-44Z");
        canvas.Rimmed(column, Fill.Down("#FFE9F3", "#FFA9D3"), Palette.Cocoa, 11);
        foreach (var (x, wide) in ((float, float)[])[(-32, 20), (-8, 28), (24, 14)])
            canvas.Fill(Shapes.Round(x, -330, wide, 230, 10), Fill.Down("#FFFFFF", "#BFF0FA", "#FFFFFF"), .9f);
    }

    static void Horse(SKCanvas canvas, float x, float y, float size, Hue saddle)
    {
        // The pole comes first, so the horse hides its middle. It ends .62 of size below y, past
        // the horse's box, which ends at .475.
        var pole = Shapes.Path($"M{x + size * .05f} -380V{y + size * .62f}");
        canvas.Pole(pole, Fill.Between(-380, y, "#FFF08A", "#F0A01E"), size * .055f, Palette.Cocoa, size * .1f);
        // x and y are the middle of the horse: size 150 at (168, -146) gives a box from (93,
        // -217.25).
        canvas.Look(new CarouselHorse(saddle), x - size / 2, y - size * .475f, size, size * .95f);
    }

    static void Roof(SKCanvas canvas)
    {
        canvas.Line(Shapes.Path($"M0 -520V-552"), Palette.Cocoa, 8);
        var flag = Shapes.Path($"M2 -562L44 -550L2 -536Z");
        canvas.Rimmed(flag, "#FFC42E", Palette.Cocoa, 7);
        // Shadow and outline are made from the joined stripes, so no dark lines appear between
        // neighbours.
        var all = Shapes.Join(Enumerable.Range(0, c_Stripes).Select(Stripe));
        canvas.Shadow(all, 14, 9, .35f);
        canvas.Fat(all, Palette.Cocoa, 13);
        for (var i = 0; i < c_Stripes; i++) canvas.Fill(Stripe(i), i % 2 == 0 ? "#FF6F61" : "#FFF6E2");
        canvas.Within(all, () =>
        {
            canvas.Fill(Shapes.Path($"M-270 -360Q-150 -410 -30 -524Q-70 -410 -130 -350Z"), SKColors.White, .25f);
            canvas.Fill(Shapes.Path($"M270 -330Q150 -400 20 -530Q110 -400 150 -330Z"), Palette.Ink, .1f);
        });
        var band = Shapes.Path($"M-262 -372Q0 -320 262 -372V-344Q0 -290 -262 -344Z");
        canvas.Rimmed(band, Fill.Down("#FFF08A", "#FFB21C"), Palette.Cocoa, 11);
        for (var i = 0; i < 11; i++)
        {
            // t runs from -1 to 1, and 1 - t * t lowers the bulbs towards the middle to follow the
            // band: the first sits at (-244, -343), the sixth at (0, -317).
            var t = i / 5f - 1;
            canvas.Put(new Bulb(true, i % 2 == 0 ? "#FFFBE0" : "#FF8FB4"), t * 244, -343 + (1 - t * t) * 26, 24);
        }
        // The knob covers the point at -524 where the stripes meet.
        canvas.Fill(Shapes.Circle(0, -520, 16), Palette.Cocoa);
        canvas.Fill(Shapes.Circle(0, -521, 10), "#FFD25A");
    }

    static SKPath Stripe(int i)
    {
        float a = X(i), b = X(i + 1), foot = -362;
        // 67600 is 260 squared, so the hem hangs 26 lower at the middle (-336) and is almost back
        // at foot by x = 258.
        float drop(float x) => foot + 26 * (1 - x * x / 67600);
        return Shapes.Path($"""
            M0 -524Q{a * .42f} -420 {a} {drop(a)}V{drop(a) + 34}
            Q{(a + b) / 2} {drop(a) + 66} {b} {drop(b) + 34}V{drop(b)}Q{b * .42f} -420 0 -524Z
            """);
    }

    /// <summary>
    /// Equal angles seen from the side give narrower stripes towards the edges: the middle one is
    /// about 90 wide, the outermost about 16. Stripe i ends where i + 1 begins, so no gaps open.
    /// </summary>
    static float X(int i) => 258 * MathF.Sin((i - c_Stripes / 2f) / (c_Stripes / 2f) * MathF.PI / 2);
}
