using SkiaSharp;

namespace Marrowick;

/// <summary>Calendar leaf with a whole week: six plain days, and a large one at the end.</summary>
public sealed record WeekIcon : Look
{
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w, h) / 100, () =>
    {
        canvas.Look(new CalendarLeaf(), -44, -44, 88, 92);
        for (var i = 0; i < 6; i++) canvas.Fill(Shapes.Round(-36 + i % 3 * 15, -6 + i / 3 * 20, 12, 14, 4), "#E9CFA6");
        canvas.Look(new StarIcon(), 4, -14, 44, 44);
    });
}
