using SkiaSharp;

namespace Marrowick;

/// <summary>Playing card on its side that shows a milestone's prize. Its number stands above the suit.</summary>
public sealed record PrizeCard(PrizeState Shown) : Look
{
    public override float Margin => 50;

    public override bool FollowsReader => true;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var current = Shown == PrizeState.Current;
        var locked = Shown == PrizeState.Locked;
        var card = Shapes.Round(0, 0, w, h, 40);
        if (current) canvas.Line(card, "#FFE36B", 34, .7f, 12);
        canvas.Shadow(card, 12, 8, .45f);
        canvas.Fill(Shapes.Round(-4, -4, w + 8, h + 14, 43), current ? "#8A4403" : locked ? "#0B3A34" : "#8C1F5C");
        canvas.Fill(card, current ? Fill.Down("#FFF9C9", "#FFC531") : locked ? Fill.Down("#E9F8E6", "#A9D6B4") : Fill.Down("#FFFFFF", "#FFDCEB"));
        var field = Shapes.Round(14, 14, w - 28, h - 28, 30);
        canvas.Fill(field, current ? Fill.Down("#FFFDF2", "#FFEFC2") : locked ? Fill.Down("#CDEBCB", "#86BF9A") : Fill.Down("#FFF6FA", "#FFD3E6"));
        canvas.Within(field, () => canvas.Rays(w / 2, h / 2, w * .6f, 18, current ? .9f : .3f, current ? "#FFE08A" : "#FFFFFF"));
        canvas.Line(field, current ? "#F5A82E" : locked ? "#4F9A7A" : "#F28FBE", 4);
        canvas.Fat(Shapes.Path($"M74 {h - 84}L87 {h - 66}L74 {h - 48}L61 {h - 66}Z"), current ? "#E3509A" : locked ? "#4F9A7A" : "#F28FBE", 5);
    }
}
