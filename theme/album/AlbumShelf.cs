using SkiaSharp;

namespace Marrowick;

/// <summary>Part of a list that shows cards of one album: its colour above, light paper below.</summary>
public sealed record AlbumShelf(TopicHue Hue) : Look
{
    public const float Band = 112;

    public override float Margin => 40;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var body = Raised.Draw(canvas, w, h, 52, Hue.Raised, 3, Fill.Down("#FFFDF5", "#FFEFCF"), 12);
        canvas.Within(body, () =>
        {
            var band = Shapes.Box(0, -10, w, Band + 10);
            canvas.Fill(Shapes.Box(0, Band, w, 8), Hue.Band, .35f);
            canvas.Fill(band, Hue.Face);
            canvas.Fill(Shapes.Path($"M0 -10H{w}V{Band * .36f}Q{w / 2} {Band * .58f} 0 {Band * .36f}Z"), SKColors.White, .18f);
        });
        canvas.Inner(body, SKColors.White, 5, 2.5f, .7f);
    }
}
