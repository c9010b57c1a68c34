using SkiaSharp;

namespace Marrowick;

/// <summary>Card face down. The golden disc is only worth drawing where nothing covers it.</summary>
public sealed record CardBack(bool Disc = true) : Look
{
    public SKColor Light { get; init; } = SKColor.Parse("#5B6BEA");
    public SKColor Dark { get; init; } = SKColor.Parse("#3A3FB4");

    /// <summary>Colour of the pattern.</summary>
    public SKColor Line { get; init; } = SKColor.Parse("#9FB0FF");

    public BackMotif Motif { get; init; }
    public BackCardType Type { get; init; }

    /// <summary>Frame colour of the fronts that go with it, or null for the market's own fronts.</summary>
    public SKColor? Frame => Type == BackCardType.Card ? Dark : null;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        CardSheet.Shadow(canvas, w, h);
        var field = CardSheet.Draw(canvas, w, h, "#1B1B56", Fill.Down("#F4F1FF", "#C9CDFB"));
        canvas.Fill(field, Fill.Down(Light, Dark));
        canvas.Within(field, () => BackPrint.Draw(canvas, Motif, w, h, Line));
        canvas.Inner(field, "#1B1B66", 8, 3, .5f);
        if (Disc) Brand.Draw(canvas, w / 2, h / 2, w * .225f, Fill.Down("#FFE36B", "#FFA81C"), "#8A4403", "#2A2A86");
    }
}
