using SkiaSharp;

namespace Marrowick;

/// <summary>Small picture on a covered card. Its dark edge keeps teeth, clouds and swans from fading into the pale cardboard.</summary>
public sealed record CoveredPicture(Look Picture) : Look
{
    static readonly SKColor s_Edge = SKColor.Parse("#4A3C80");

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        using var edge = new SKPaint { ImageFilter = SKImageFilter.CreateDropShadow(0, 0, w * .025f, w * .025f, s_Edge) };
        canvas.SaveLayer(SKRect.Create(w, h), edge);
        Picture.Draw(canvas, w, h);
        canvas.Restore();
    }
}
