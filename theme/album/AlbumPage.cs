/*
 * Paints an open album from back to front: the raised cover, the edges of four leaves, the top
 * sheet with a faint wave pattern, and a metal plate on each corner. Nothing is scaled to the box
 * except the extent of these shapes, so borders and corners keep their size on a larger page.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>An open album: the page with its cards, the cover around it, and golden corners.</summary>
public sealed record AlbumPage(TopicHue Hue) : Look
{
    const string c_Paper = "#E9FBF6";
    const string c_PaperFoot = "#BFEBEA";

    public const float Thick = 30;

    public override float Margin => 90;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        const float radius = 56;
        Raised.Draw(canvas, w, h, radius, Hue.Raised, shadow: 26);
        // Counts down so that the lowest leaf is painted first. With h = 1000 the leaves end at
        // 992.5, 985, 977.5 and 970, which leaves a strip of each in view below the next.
        for (var i = 3; i >= 0; i--)
        {
            var leaf = Shapes.Round(Thick - 4 + i, Thick + i * 4, w - 2 * Thick + 8 - i * 2, h - 2 * Thick + i * 3.5f, 34);
            canvas.Fill(leaf, i % 2 == 0 ? "#FFF8E8" : "#C9B48E");
        }
        var sheet = Shapes.Round(Thick, Thick, w - 2 * Thick, h - 2 * Thick - 6, 32);
        canvas.Fill(sheet, Fill.Down(c_Paper, c_PaperFoot));
        canvas.Within(sheet, () =>
        {
            using var waves = new SKPathBuilder();
            for (var y = 0; y * 54 < h; y++)
                for (var x = y % 2 == 1 ? -45f : 0f; x < w; x += 90) waves.AddArc(SKRect.Create(x, y * 54, 90, 60), 200, 140);
            canvas.Line(waves.Detach(), Hue.Mid, 4, .12f);
        });
        canvas.Inner(sheet, Hue.Band, 14, 6, .28f);
        // Corner is shaped for the upper left; a quarter turn about each further corner makes it
        // point into the page there.
        foreach (var (x, y, turn) in ((float, float, float)[])[(0, 0, 0), (w, 0, 90), (w, h, 180), (0, h, 270)])
            canvas.Turned(turn, x, y, () => Corner(canvas, x, y));
    }

    static void Corner(SKCanvas canvas, float x, float y) => canvas.At(x, y, .84f, () =>
    {
        var plate = Shapes.Path($"M-10 34Q-10 -10 34 -10H112Q112 20 84 30Q44 44 30 84Q20 112 -10 112Z");
        canvas.Shadow(plate, 4, 4, .35f);
        canvas.Rimmed(plate, Fill.Down("#FFF08A", "#FFB21C"), Marrowick.Hue.Gold.Rim, 8);
        canvas.Inner(plate, SKColors.White, 5, 2, .8f);
        canvas.Fill(Shapes.Circle(22, 22, 10), Marrowick.Hue.Gold.Rim, .8f);
        canvas.Fill(Shapes.Circle(22, 20, 8), "#FFF6C9");
    });
}
