/*
 * Draws one of several signs in a box of 100 units, chosen by Glyph. Signs made of lines go
 * through Strokes and filled ones through Solid, while Undo and Again mix both and order their
 * layers themselves. In each case the outline in the hue's rim colour lies beneath a narrower
 * face, which is white unless Face is set.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>White sign with the outline of the hue it stands on.</summary>
public sealed record GlyphIcon(Glyph Glyph, Hue Hue) : Look
{
    /// <summary>Colour of the sign, in place of white.</summary>
    public Hue? Face { get; init; }

    /// <summary>
    /// Back and Next point along the reading direction, so only these two follow it.
    /// </summary>
    public override bool FollowsReader => Glyph is Glyph.Back or Glyph.Next;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        Fill face = Face?.Face ?? SKColors.White;
        canvas.At(w / 2, h / 2, MathF.Min(w, h) / 100, () =>
        {
            // A new glyph needs its own case here; without one nothing is drawn and no error tells
            // of it.
            switch (Glyph)
            {
                case Glyph.Plus: Strokes(canvas, Shapes.Path($"M-32 0H32M0 -32V32"), face, 38, 20); break;
                case Glyph.Cross: Strokes(canvas, Shapes.Path($"M-30 -30L30 30M30 -30L-30 30"), face, 36, 20); break;
                case Glyph.Check: Strokes(canvas, Shapes.Path($"M-32 2L-8 26L34 -24"), face, 40, 22); break;
                case Glyph.Back: Strokes(canvas, Shapes.Path($"M14 -38L-20 0L14 38"), face, 46, 23); break;
                case Glyph.Next: Strokes(canvas, Shapes.Path($"M-14 -38L20 0L-14 38"), face, 46, 23); break;
                // The second stroke is just one unit long, so its width of 21 turns it into the
                // dot of the i.
                case Glyph.Info: Strokes(canvas, Shapes.Path($"M0 -4V32M0 -33V-32"), face, 38, 21); break;
                case Glyph.Play: Solid(canvas, Shapes.Path($"M-26 -34L36 0L-26 34Z"), face, 32, 14); break;
                case Glyph.Gear: Solid(canvas, Gear(), face, 20, 5); break;
                case Glyph.Undo: Undo(canvas, face); break;
                case Glyph.Again: Again(canvas, face); break;
                // Edit draws the pencil upright with its point down; the turn of 45 degrees brings
                // the point to the lower left.
                case Glyph.Edit: canvas.Turned(45, 0, 0, () => Edit(canvas, face)); break;
            }
        });
    }

    /// <summary>
    /// Both widths are measured across the line, so half their difference shows as rim on either
    /// side: 38 and 20 leave 9 units for the plus.
    /// </summary>
    void Strokes(SKCanvas canvas, SKPath path, Fill face, float outline, float width) => canvas.Pole(path, face, width, Hue.Rim, outline);

    /// <summary>
    /// The outline has to come first and be the larger number, or the face would cover it.
    /// </summary>
    void Solid(SKCanvas canvas, SKPath path, Fill face, float outline, float width)
    {
        canvas.Fat(path, Hue.Rim, outline);
        canvas.Fat(path, face, width);
    }

    /// <summary>
    /// Draws both outlines before both faces; otherwise the outline of the tip would cut across the
    /// face of the bow.
    /// </summary>
    void Undo(SKCanvas canvas, Fill face)
    {
        var bow = Shapes.Path($"M-20 -12H10A21 21 0 0 1 10 30H-20");
        var tip = Shapes.Path($"M-14 -36L-42 -12L-14 12Z");
        canvas.Line(bow, Hue.Rim, 34);
        canvas.Fat(tip, Hue.Rim, 24);
        // With a Face set, bow and tip share one gradient from -48 to 48, so the colours meet
        // without a step where the two overlap.
        canvas.Line(bow, Face == null ? face : Fill.Between(-48, 48, Face.Light, Face.Mid), 17);
        canvas.Fat(tip, Face == null ? face : Fill.Between(-48, 48, Face.Light, Face.Mid), 7);
    }

    /// <summary>Draws two arrows that chase each other.</summary>
    void Again(SKCanvas canvas, Fill face)
    {
        // The second arrow is the first with all signs flipped, a half turn about the middle.
        // Change both together, in the tips too.
        var bows = Shapes.Path($"M-31 -6A32 32 0 0 1 22 -23M31 6A32 32 0 0 1 -22 23");
        var tips = Shapes.Path($"M32 -38V-12H6ZM-32 38V12H-6Z");
        canvas.Line(bows, Hue.Rim, 28);
        canvas.Fat(tips, Hue.Rim, 18);
        canvas.Line(bows, face, 13);
        canvas.Fat(tips, face, 5);
    }

    /// <summary>Draws a pencil.</summary>
    void Edit(SKCanvas canvas, Fill face)
    {
        Solid(canvas, Shapes.Path($"M-11 -40H11V20L0 42L-11 20Z"), face, 22, 5);
        canvas.Line(Shapes.Path($"M-11 -24H11M-11 20H11"), Hue.Rim, 5, .55f);
    }

    /// <summary>
    /// Builds a wheel with eight teeth of four corners each, narrower at the top (.34 radians) than
    /// at the foot (.56). A tooth has .79 radians to itself, so about .23 remain as the gap to the
    /// next.
    /// </summary>
    static SKPath Gear()
    {
        // Even-odd filling makes the circle added last a hole; the face and the outline both leave
        // it open.
        using var builder = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
        for (var tooth = 0; tooth < 8; tooth++)
        {
            Corner(tooth, -.28f, 34);
            Corner(tooth, -.17f, 46);
            Corner(tooth, .17f, 46);
            Corner(tooth, .28f, 34);
        }
        builder.Close();
        builder.AddCircle(0, 0, 15);
        return builder.Detach();

        void Corner(int tooth, float turn, float radius)
        {
            var (sin, cos) = MathF.SinCos(tooth / 8f * MathF.Tau + turn);
            // Only the very first corner starts the contour. The comparison is exact because turn
            // is the same literal that the loop passes, so change both together.
            if (tooth == 0 && turn == -.28f) builder.MoveTo(cos * radius, sin * radius);
            else builder.LineTo(cos * radius, sin * radius);
        }
    }
}
