/*
 * Draws the paper and its coloured field, then makes the teeth by painting cream dots along the
 * edge. Nothing is cut out, so the dots show their own colour and not what lies behind the stamp.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Postage stamp with a toothed edge; a mission's reward stands on it.</summary>
public sealed record Stamp(TopicHue Hue) : Look
{
    const float c_Tooth = 15;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var paper = Shapes.Box(0, 0, w, h);
        canvas.Shadow(paper, 5, 4, .3f);
        canvas.Fill(paper, Fill.Down("#FFFFFF", "#FFF3DA"));
        var field = Shapes.Round(13, 13, w - 26, h - 26, 8);
        canvas.Fill(field, Hue.Face);
        canvas.Within(field, () => canvas.Rays(w / 2, h * .45f, w, 14, .35f));
        canvas.Inner(field, SKColors.White, 4, 2, .5f);
        // The count is rounded down and the dots then spread evenly, so that one falls on each
        // corner: a width of 200 gives 13 steps of about 15.4.
        int across = (int)(w / c_Tooth), down = (int)(h / c_Tooth);
        using var gap = new SKPaint { IsAntialias = true, Color = SKColor.Parse("#FFF6E2") };
        for (var i = 0; i <= across; i++)
        {
            canvas.DrawCircle(i * w / across, 0, 4.6f, gap);
            canvas.DrawCircle(i * w / across, h, 4.6f, gap);
        }
        // Leaves out both ends, since the loop above has already set the corners.
        for (var i = 1; i < down; i++)
        {
            canvas.DrawCircle(0, i * h / down, 4.6f, gap);
            canvas.DrawCircle(w, i * h / down, 4.6f, gap);
        }
    }
}
