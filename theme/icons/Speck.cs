/*
 * Draws one of five small shapes in its colour, in units of a hundredth of the shorter side around
 * the middle of the box, so a box of 50 x 80 halves the lengths given here.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>One flying bit of an effect.</summary>
public sealed record Speck(Speck.Kind Shape, SKColor Colour) : Look
{
    public enum Kind { Paper, Dot, Streamer, Spark, Cloud }

    /// <summary>
    /// SKColor.Parse throws if the text is not a hex colour.
    /// </summary>
    public Speck(Kind shape, string colour) : this(shape, SKColor.Parse(colour)) { }

    public override float Margin => 4;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w, h) / 100, () =>
    {
        switch (Shape)
        {
            case Kind.Paper: canvas.Fill(Shapes.Round(-38, -24, 76, 48, 8), Colour); break;
            case Kind.Dot: canvas.Fill(Shapes.Circle(0, 0, 30), Colour); break;
            case Kind.Streamer: canvas.Line(Shapes.Path($"M-42 6Q-21 -28 0 6T42 6"), Colour, 16); break;
            case Kind.Spark: canvas.Fill(Shapes.Spark(0, 0, 50), Colour); break;
            // Opacity falls from .95 in the middle to 0 at the rim, so the circle shows no edge.
            case Kind.Cloud: canvas.Fill(Shapes.Circle(0, 0, 50), Fill.Out((Colour, 0, .95f), (Colour, .6f, .6f), (Colour, 1, 0))); break;
        }
    });
}
