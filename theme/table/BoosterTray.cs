/*
 * Draws the tray as a shadow, an edge that shows 8 above the body, the body and a line of light.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Arched foot of the level screen. The arch rises 24 above its box.</summary>
public sealed record BoosterTray(LevelTheme Theme) : Look
{
    public override float Margin => 60;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        // A quadratic curve reaches half the height of its control point, so -48 gives a rise of
        // 24.
        var body = Shapes.Path($"M-20 0Q{w / 2} -48 {w + 20} 0V{h + 40}H-20Z");
        canvas.Shadow(body, -10, 10, .35f);
        canvas.Fill(Shapes.Path($"M-20 -8Q{w / 2} -56 {w + 20} -8V{h + 40}H-20Z"), Theme.TrayEdge);
        canvas.Fill(body, Fill.Down(Theme.Tray, Theme.TrayFoot));
        canvas.Line(Shapes.Path($"M-20 6Q{w / 2} -42 {w + 20} 6"), SKColors.White, 5, .45f);
    }
}
