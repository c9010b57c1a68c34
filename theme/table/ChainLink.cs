using SkiaSharp;

namespace Marrowick;

/// <summary>One link of the chains around a locked card.</summary>
public sealed record ChainLink : Look
{
    public override float Margin => 6;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var link = Shapes.Round(w * .08f, h * .28f, w * .84f, h * .44f, h * .22f);
        canvas.Pole(link, "#C9D0EA", w * .15f, "#3C3560", w * .3f);
    }
}
