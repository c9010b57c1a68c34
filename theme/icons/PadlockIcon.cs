/*
 * Draws a padlock whose body has the shape of its hue. The bow comes before the body, which hides
 * its lower ends.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Padlock with a keyhole, or without one where a count stands on it.</summary>
public sealed record PadlockIcon(KeyHue Hue, bool Keyhole = true, bool Open = false) : Look
{
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w, h) / 100, () =>
    {
        var body = Hue.Shape(0, 21, 38);
        // Opening raises the arch by 12 units and ends the right leg at -26 instead of -2, so that
        // it hangs free above the body.
        var bow = Open ? Shapes.Path($"M-22 -12V-32A22 22 0 0 1 22 -32V-26") : Shapes.Path($"M-22 -2V-20A22 22 0 0 1 22 -20V-2");
        canvas.Shadow(body, 4, 3, .5f);
        canvas.Pole(bow, "#E8ECF8", 11, Hue.Rim, 20);
        canvas.Rimmed(body, Hue.Face, Hue.Rim, 10);
        canvas.Inner(body, SKColors.White, 2.7f, 1.4f, .6f);
        if (Keyhole) canvas.Fill(Shapes.Join(Shapes.Circle(0, 16, 9), Shapes.Round(-3.5f, 16, 7, 20, 3)), Hue.Rim);
    });
}
