/*
 * Paints a translucent capsule with a faint white border 3 wide, which reaches outside the box,
 * and a dark inner shade that makes it look sunken.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Dark capsule behind a counter.</summary>
public sealed record Pill : Look
{
    public SKColor Colour { get; init; } = Palette.Ink;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var body = Shapes.Round(0, 0, w, h, h / 2);
        canvas.Fill(Shapes.Round(-3, -3, w + 6, h + 6, h / 2 + 3), SKColors.White, .22f);
        canvas.Fill(body, Colour, .78f);
        canvas.Inner(body, SKColors.Black, 8, 4, .35f);
    }
}
