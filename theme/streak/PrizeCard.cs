using SkiaSharp;

namespace Marrowick;

/// <summary>Playing card on its side that shows a milestone's prize. Its number stands above the suit.</summary>
public sealed record PrizeCard(PrizeState Shown) : Look
{
    public override float Margin => 50;

    public override bool FollowsReader => true;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var (rim, sheet, ground, line, suit) = Shown switch
        {
            PrizeState.Current => ("#8A4403", Fill.Down("#FFF9C9", "#FFC531"), Fill.Down("#FFFDF2", "#FFEFC2"), "#F5A82E", "#E3509A"),
            PrizeState.Locked => ("#0B3A34", Fill.Down("#E9F8E6", "#A9D6B4"), Fill.Down("#CDEBCB", "#86BF9A"), "#4F9A7A", "#4F9A7A"),
            _ => ("#8C1F5C", Fill.Down("#FFFFFF", "#FFDCEB"), Fill.Down("#FFF6FA", "#FFD3E6"), "#F28FBE", "#F28FBE"),
        };
        var current = Shown == PrizeState.Current;
        var card = Shapes.Round(0, 0, w, h, 40);
        if (current) canvas.Line(card, "#FFE36B", 34, .7f, 12);
        canvas.Shadow(card, 12, 8, .45f);
        canvas.Fill(Shapes.Round(-4, -4, w + 8, h + 14, 43), rim);
        canvas.Fill(card, sheet);
        var field = Shapes.Round(14, 14, w - 28, h - 28, 30);
        canvas.Fill(field, ground);
        canvas.Within(field, () => canvas.Rays(w / 2, h / 2, w * .6f, 18, current ? .9f : .3f, current ? "#FFE08A" : "#FFFFFF"));
        canvas.Line(field, line, 4);
        canvas.Fat(Shapes.Path($"M74 {h - 84}L87 {h - 66}L74 {h - 48}L61 {h - 66}Z"), suit, 5);
    }
}
