/*
 * Covers the box with nearly opaque white and lays two blurred patches over it.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>White breath on the ice, before it clears.</summary>
public sealed record Frost : Look
{
    public override void Draw(SKCanvas canvas, float w, float h)
    {
        canvas.Fill(Shapes.Loaf(0, 0, w, h, 30, 3), Fill.Down(("#FFFFFF", 0, .95f), ("#E3F6FF", 1, .85f)));
        // Both radii come from the width, so the patches keep their form whatever the height.
        canvas.Fill(Shapes.Join(Shapes.Oval(w * .3f, h * .3f, w * .22f, w * .16f), Shapes.Oval(w * .68f, h * .62f, w * .25f, w * .18f)),
            SKColors.White, .7f, blur: 14);
    }
}
