using SkiaSharp;

namespace Marrowick;

/// <summary>Ground behind an advert: the product's colour, lit from the middle.</summary>
sealed record AdvertGround(Hue Hue) : Backdrop
{
    public override void Draw(SKCanvas canvas, float w, float h)
    {
        canvas.Fill(Shapes.Box(0, 0, w, h), Fill.Down(Hue.Mid, Hue.Lip));
        canvas.Fill(Shapes.Oval(w / 2, h * .45f, w * .8f, h * .5f), Fill.Out(("#FFFFFF", 0, .45f), ("#FFFFFF", 1, 0)));
    }
}
