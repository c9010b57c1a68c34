using SkiaSharp;

namespace Marrowick;

/// <summary>Haze at the upper edge of the climb's sky: rocks that float up there fade behind the numbers.</summary>
public sealed record HighSky : Backdrop
{
    public override void Draw(SKCanvas canvas, float w, float h) =>
        canvas.Fill(Shapes.Box(0, 0, w, h), Fill.Down(("#1F78D8", 0, 1), ("#2B86DF", .55f, .92f), ("#3C9DE8", 1, 0)));
}
