/*
 * Draws a five-pointed star, lit in gold or unlit in dull tan, as one closed path painted twice
 * around the middle of the box.
 */
using SkiaSharp;

namespace Marrowick;

public sealed record StarIcon(bool Lit = true) : Look
{
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w, h) / 100, () =>
    {
        using var builder = new SKPathBuilder();
        for (var i = 0; i < 10; i++)
        {
            // Ten corners, 36 degrees apart; the quarter turn taken off puts the first at the top,
            // (0, -50). The next has radius 25 and lies near (14.7, -20.2).
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 5 - MathF.PI / 2);
            var radius = i % 2 == 1 ? 25 : 50;
            if (i == 0) builder.MoveTo(cos * radius, sin * radius);
            else builder.LineTo(cos * radius, sin * radius);
        }
        builder.Close();
        var star = builder.Detach();
        // The wide pass goes first; what the narrower one leaves uncovered is the rim.
        canvas.Fat(star, Lit ? "#A85506" : "#A98A5B", 26);
        canvas.Fat(star, Lit ? Fill.Down("#FFF08A", "#FFB81F") : "#CDB48A", 10);
    });
}
