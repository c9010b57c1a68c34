using SkiaSharp;

namespace Marrowick;

/// <summary>Golden ring around the lucky wheel, with a place for each bulb.</summary>
public sealed record WheelRim : Look
{
    public const int Bulbs = 24;

    /// <summary>Distance of the bulbs from the middle, and radius of the turning face, as shares of the ring's half width.</summary>
    public const float BulbsAt = .928f, Face = .856f;

    public override float Margin => 60;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w, h) / 1000, () =>
    {
        const float inner = 500 * Face;
        var ring = Shapes.Circle(0, 0, 500).Op(Shapes.Circle(0, 0, inner - 6), SKPathOp.Difference);
        canvas.Shadow(ring, 14, 12, .45f);
        canvas.Rimmed(ring, Fill.Down("#FFF08A", "#FFC233", "#E07C0A"), Hue.Gold.Rim, 16);
        canvas.Line(Shapes.Circle(0, 0, 494), "#FFFBD0", 7, .85f);
        canvas.Line(Shapes.Circle(0, 0, 500 * BulbsAt), "#C5400F", 46);
        canvas.Line(Shapes.Circle(0, 5, 500 * BulbsAt), "#F0642A", 34);
        canvas.Line(Shapes.Circle(0, 0, inner), Hue.Gold.Rim, 12);
    });
}
