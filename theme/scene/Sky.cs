using SkiaSharp;

namespace Marrowick;

/// <summary>Morning sky over Marrowick, with the glow of the sun.</summary>
public sealed record Sky(float SunY) : Backdrop
{
    public override void Draw(SKCanvas canvas, float w, float h)
    {
        canvas.Fill(Shapes.Box(0, 0, w, h), Fill.Down(("#2FA6E0", 0, 1), ("#5CCFEA", .3f, 1), ("#BFF0E4", .52f, 1),
            ("#FFE9B0", .66f, 1), ("#FFE9B0", 1, 1)));
        canvas.Fill(Shapes.Circle(w / 2, SunY, 430), Fill.Out(("#FFF6CF", 0, .95f), ("#FFF0B0", .35f, .6f), ("#FFF0B0", 1, 0)));
    }
}
