/*
 * Paints a golden plate with rays clipped to it. Their centre is 68 below the top and their reach
 * 190, whatever the height of the box.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Golden plate behind the open tab.</summary>
public sealed record TabLight : Look
{
    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var face = Shapes.Loaf(0, 0, w, h, 44, 5);
        canvas.Shadow(face, 0, 9, .45f);
        canvas.Fill(Shapes.Loaf(-6, -6, w + 12, h + 10, 50, 5), Hue.Gold.Rim);
        canvas.Fill(face, Fill.Down("#FFE36B", "#FFA81C"));
        canvas.Inner(face, SKColors.White, 5, 3, .8f);
        canvas.Within(face, () => canvas.Rays(w / 2, 68, 190, 12, .5f));
    }
}
