using SkiaSharp;

namespace Marrowick;

/// <summary>Tent of the fair and of the climbers. Stands on the lower edge of its box.</summary>
public sealed record StripedTent(Hue Hue) : Look
{
    const int c_Stripes = 7;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, w / 200, () =>
    {
        canvas.Fill(Shapes.Oval(0, 2, 104, 13), "#1E3A7E", .3f, blur: 4);
        var body = Shapes.Path($"M-6 -136Q0 -142 6 -136Q42 -62 96 0H-96Q-42 -62 -6 -136Z");
        canvas.Fat(body, Hue.Rim, 11);
        canvas.Within(body, () =>
        {
            for (var i = 0; i < c_Stripes; i++)
            {
                float a = -112 + i * 32, b = a + 32;
                canvas.Fill(Shapes.Path($"M0 -146L{a} 4H{b}Z"), i % 2 == 0 ? Hue.Mid : Palette.Cream);
            }
            canvas.Fill(Shapes.Path($"M0 -146L40 -60L110 6H20Z"), Palette.Ink, .14f);
        });
        var door = Shapes.Path($"M0 -92Q12 -40 32 0H-32Q-12 -40 0 -92Z");
        canvas.Rimmed(door, Fill.Down("#5B3220", "#FFB84A"), Hue.Rim, 6);
        canvas.Line(Shapes.Path($"M0 -138V-164"), Palette.Cocoa, 6);
        canvas.Fill(Shapes.Path($"M2 -164L34 -154L2 -144Z"), Hue.Gold.Mid);
    });
}
