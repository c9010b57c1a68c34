/*
 * Draws a treasure chest, closed or open, in one of three colour sets. Draw picks five colours by
 * the fittings, then paints around the middle of the box, at a scale where 100 units span the
 * shorter side. The order is back to front, so the later straps, band and clasp cover the seam of
 * box and lid.
 */
using SkiaSharp;

namespace Marrowick;

public sealed record ChestIcon(ChestIcon.Metal Fittings = ChestIcon.Metal.Gold, bool Open = false) : Look
{
    public enum Metal { Gold, Silver, Bronze }

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var (light, mid, rim, wood, shade) = Fittings switch
        {
            Metal.Gold => ("#FFE36B", "#F59A12", "#7A3403", "#C8323F", "#8C1633"),
            Metal.Silver => ("#F4F7FF", "#A9B6D6", "#39446B", "#3E7BE0", "#1D468F"),
            _ => ("#FFC08A", "#C8662E", "#5B2410", "#3FA86A", "#176040"),
        };
        canvas.At(w / 2, h / 2, MathF.Min(w, h) / 100, () =>
        {
            var box = Shapes.Round(-42, -4, 84, 42, 7);
            var lid = Open ? Shapes.Path($"M-45 -8L-40 -44Q-38 -52 -26 -52H26Q38 -52 40 -44L45 -8Z") : Shapes.Path($"M-45 0V-12Q-45 -40 -20 -40H20Q45 -40 45 -12V0Z");
            canvas.Fill(Shapes.Oval(0, 42, 46, 6), Palette.Ink, .35f);
            // Box and lid are joined first, so the rim runs round both as one silhouette.
            canvas.Fat(Shapes.Join(box, lid), rim, 8);
            canvas.Fill(lid, Fill.Down(Open ? shade : wood, shade));
            if (Open)
            {
                canvas.Inner(lid, Palette.Ink, 8, 4, .5f);
                canvas.Fill(Shapes.Oval(0, -8, 40, 17), Fill.Out(("#FFF6C9", 0, 1), ("#FFD25A", .6f, .95f), ("#FFB01A", 1, 0)));
            }
            else canvas.Inner(lid, SKColors.White, 4, 3, .6f);
            canvas.Fill(box, Fill.Down(wood, shade));
            // The straps of a closed chest run from -38.5 to 37.5, over lid and box; on an open
            // one they start at -2, as the lid is thrown back.
            foreach (var x in (float[])[-29, 29]) canvas.Fill(Shapes.Round(x - 5, Open ? -2 : -38.5f, 10, Open ? 39 : 76, 2), Fill.Down(light, mid));
            canvas.Fill(Shapes.Round(-45, -5.5f, 90, 10, 3), Fill.Down(light, mid));
            var clasp = Shapes.Round(-10, -10, 20, 24, 6);
            canvas.Fat(clasp, rim, 3);
            canvas.Fill(clasp, light);
            canvas.Fill(Shapes.Join(Shapes.Circle(0, -.5f, 3.2f), Shapes.Round(-1.4f, 0, 2.8f, 8, 1)), rim);
        });
    }
}
