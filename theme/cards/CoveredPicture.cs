using SkiaSharp;

namespace Marrowick;

/// <summary>The small picture on a covered card. Without its dark edge teeth, clouds and swans would fade into the pale cardboard.</summary>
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
