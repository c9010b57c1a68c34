/*
 * Draws a birdhouse that either stands on a post or hangs on a string. Draw puts the origin at the
 * foot or at the top of the box accordingly, paints the support, and then places the same House on
 * it. House paints the bird's head clipped to the entrance, and the perch and roof after it.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>House of a small bird, on a post that ends on the lower edge of its box, or on a string.</summary>
/// <param name="Bird">Colour of the bird that looks out; null while nobody does.</param>
public sealed record Birdhouse(Hue Hue, string? Bird, bool Hangs = false) : Look
{
    public override float Margin => 30;

    /// <summary>
    /// A hanging house is scaled by the width alone and a standing one by the height alone: a box
    /// 90 wide gives .5 when hanging, one 340 high gives 1 on a post.
    /// </summary>
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, Hangs ? 0 : h, Hangs ? w / 180 : h / 340, () =>
    {
        if (Hangs) canvas.Line(Shapes.Path($"M0 -6V40M-36 74L0 34L36 74"), Palette.Cocoa, 7);
        else
        {
            canvas.Fill(Shapes.Oval(0, 0, 62, 9), "#24584A", .35f, blur: 5);
            canvas.Pole(Shapes.Path($"M0 -4V-130"), "#D8924E", 18, Palette.Cocoa, 30);
            canvas.Line(Shapes.Path($"M-5 -8V-130"), "#FFDDA6", 4, .7f);
        }
        // House has its floor at 0 and its ridge at -144. Moved by 176 the ridge comes to 32,
        // where the strings meet at 34; moved by -128 the floor covers the top of the post.
        canvas.At(0, Hangs ? 176 : -128, 1, () => House(canvas));
    });

    void House(SKCanvas canvas)
    {
        var wall = Shapes.Path($"M-58 0V-78L0 -136L58 -78V0Q0 10 -58 0Z");
        canvas.Rimmed(wall, Fill.Down("#FFF9EC", "#FFE3BE"), Palette.Cocoa, 12);
        canvas.Within(wall, () =>
        {
            foreach (var y in (float[])[-22, -46, -70, -94]) canvas.Line(Shapes.Path($"M-60 {y}H60"), "#C9823C", 3.5f, .35f);
            canvas.Fill(Shapes.Box(28, -140, 40, 150), Palette.Ink, .13f, blur: 5);
            canvas.Fill(Shapes.Path($"M-70 -68L0 -138L70 -68V-48L0 -118L-70 -48Z"), Palette.Ink, .16f);
        });
        canvas.Fill(Shapes.Circle(0, -56, 34), Palette.Cocoa);
        var hole = Shapes.Circle(0, -56, 27);
        canvas.Fill(hole, "#5B3220");
        // The head reaches further down than the hole, and the clip cuts it off at the rim.
        // Without a bird the dark hole stays empty.
        if (Bird != null) canvas.Within(hole, () => Head(canvas, Bird));
        canvas.Line(Shapes.Path($"M-28 -8H28"), Palette.Cocoa, 13);
        canvas.Line(Shapes.Path($"M-27 -9H27"), "#E9A863", 5);
        canvas.Line(Shapes.Path($"M-76 -70L0 -144L76 -70"), Palette.Cocoa, 32);
        canvas.Line(Shapes.Path($"M-75 -71L0 -144L75 -71"), Hue.Mid, 20);
        canvas.Line(Shapes.Path($"M-74 -76L0 -149L30 -120"), Hue.Light, 7);
    }

    static void Head(SKCanvas canvas, string colour)
    {
        canvas.Fill(Shapes.Oval(0, -40, 26, 30), colour);
        canvas.Fill(Shapes.Oval(0, -30, 17, 18), "#FFF6E2");
        foreach (var x in (float[])[-9, 9])
        {
            canvas.Fill(Shapes.Circle(x, -52, 5), "#2B1648");
            canvas.Fill(Shapes.Circle(x + 1.6f, -54, 1.8f), SKColors.White);
        }
        canvas.Fill(Shapes.Path($"M-8 -46Q0 -52 8 -46L0 -34Z"), "#FF9A1F");
    }
}
