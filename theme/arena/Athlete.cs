/*
 * Paints a cheering figure from back to front: shadow, legs, shoes, arms, hands, body, bib and
 * last the portrait, so that later parts hide the ends of earlier ones. Coordinates are for a box
 * 200 wide with the origin at the middle of its lower edge, so up is negative y.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Small runner with one of the portraits as its head, arms up. Its box stands on the ground.</summary>
public sealed record Athlete(string Head, Hue Shirt) : Look
{
    public override float Margin => 60;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, w / 200, () =>
    {
        canvas.Fill(Shapes.Oval(0, -2, 66, 11), "#5A1030", .35f, blur: 4);
        var legs = Shapes.Path($"M-22 -52V-16M22 -52V-16");
        canvas.Pole(legs, "#FFF1D8", 21, Shirt.Rim, 34);
        foreach (var x in (float[])[-26, 26])
        {
            // Centred on x, so the shoes span -50 to -2 and 2 to 50 before their rims.
            var shoe = Shapes.Round(x - 24, -20, 48, 20, 10);
            canvas.Rimmed(shoe, Fill.Down("#FFFFFF", "#FFD9A0"), Shirt.Rim, 9);
        }
        var arms = Shapes.Path($"M-42 -104Q-76 -124 -84 -166M42 -104Q76 -124 84 -166");
        canvas.Pole(arms, Shirt.Mid, 25, Shirt.Rim, 38);
        canvas.Both(0, () => canvas.Rimmed(Shapes.Circle(86, -176, 15), "#FFF1D8", Shirt.Rim, 10));
        var body = Shapes.Path($"M-48 -124Q0 -136 48 -124L58 -58Q58 -40 40 -40H-40Q-58 -40 -58 -58Z");
        canvas.Rimmed(body, Shirt.Face, Shirt.Rim, 11);
        var bib = Shapes.Round(-27, -96, 54, 42, 10);
        canvas.Rimmed(bib, Palette.Cream, Shirt.Rim, 4);
        canvas.Look(new StarIcon(), -17, -92, 34, 34);
        canvas.Picture(Head, 0, -180, 148, shadow: true);
    });
}
