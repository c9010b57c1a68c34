using SkiaSharp;

namespace Marrowick;

/// <summary>Joker card, which fits every topic. When another card covers it, its picture is small, so that it shows as a whole.</summary>
public sealed record CardJoker(bool Covered = false, bool Framed = false) : Look
{
    public override void Draw(SKCanvas canvas, float w, float h)
    {
        CardSheet.Shadow(canvas, w, h);
        var field = CardSheet.Draw(canvas, w, h, "#8A4403", Fill.Down("#FFF6C9", "#FFC94A"));
        canvas.Fill(field, Fill.Down("#FF7FB2", "#9B5CF0", "#35C9D6"));
        canvas.Inner(field, SKColors.White, 5, 2.5f, .5f);
        if (Framed) CardSheet.PlayingFrame(canvas, w, h, SKColors.White);
        if (Covered) canvas.Picture("joker", w / 2, w * .21f, w * .27f);
        else canvas.Picture("joker", w / 2, h / 2, w * .93f, shadow: true);
    }
}
