using SkiaSharp;

namespace Marrowick;

/// <summary>The <see cref="WheelFace"/> as it looks while it turns fast. All its colours are equally bright, or it would flicker.</summary>
public sealed record WheelBlur : Look
{
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.Fill(Shapes.Circle(w / 2, h / 2, MathF.Min(w, h) / 2),
        Fill.Around("#F79A94", "#C2A6F2", "#DCA975", "#76C740", "#F496C4", "#4AC2D8", "#E0AA38", "#8CB4F6"));
}
