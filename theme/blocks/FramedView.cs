/*
 * Layers a picture into a raised plate: plate, dark edge, the clipped view with its veil, then the
 * Pane on top, so that streaks and shade also cover a veiled picture.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>A picture in a broad frame, behind glass. Veiled while it can't be had yet.</summary>
public sealed record FramedView(Look View, Hue Hue, bool Veiled = false) : Look
{
    public float Radius { get; init; } = 52;
    public float Thick { get; init; } = 20;

    public override float Margin => 60;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        float t = Thick, r = Radius;
        Raised.Draw(canvas, w, h, r, Hue);
        // The inner radius shrinks with the frame: 52 - 20 * .6 = 40 by default. The Pane gets the
        // same one, to match this outline.
        var glass = Shapes.Round(t, t, w - 2 * t, h - 2 * t, r - t * .6f);
        canvas.Fat(glass, Hue.Lip, 8);
        canvas.Within(glass, () =>
        {
            canvas.Look(View, t, t, w - 2 * t, h - 2 * t);
            if (Veiled) canvas.Fill(Shapes.Box(0, 0, w, h), Fill.Down(("#2B1648", 0, .2f), ("#2B1648", 1, .55f)));
        });
        canvas.Look(new Pane(r - t * .6f), t, t, w - 2 * t, h - 2 * t);
    }
}
