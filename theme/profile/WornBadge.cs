using SkiaSharp;

namespace Marrowick;

/// <summary>A player's portrait with a badge at its corner, as others see both.</summary>
public sealed record WornBadge(Portrait Player, Look Badge) : Look
{
    public override float Margin => Player.Margin;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        canvas.Look(Player, w * .08f, h * .08f, w * .72f, h * .72f);
        canvas.Look(Badge, w * .58f, h * .56f, w * .44f, h * .44f);
    }
}
