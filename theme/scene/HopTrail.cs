using SkiaSharp;

namespace Marrowick;

/// <summary>Dots along the next jump, in an arc from the lower left corner of the box to the upper right. The last one is golden.</summary>
/// <param name="BendX">Point that the arc leans towards, as shares of the box from its upper left corner.</param>
public sealed record HopTrail(float BendX, float BendY, float Size = 26) : Look
{
    const int c_Dots = 6;

    /// <summary>Colour of the edge around each dot.</summary>
    public string Edge { get; init; } = "#1E3A7E";

    public int Dots { get; init; } = c_Dots + 1;

    public override float Margin => 120;

    public override bool FollowsReader => true;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        for (var i = 0; i < Dots; i++)
        {
            float t = (float)i / c_Dots, u = 1 - t;
            var dot = Shapes.Circle(2 * u * t * w * BendX + t * t * w, u * u * h + 2 * u * t * h * BendY, Size / 2);
            canvas.Rimmed(dot, i == c_Dots ? Hue.Gold.Mid : SKColors.White, Edge, Size * .34f);
        }
    }
}
