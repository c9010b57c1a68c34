using SkiaSharp;

namespace Marrowick;

/// <summary>Row of a list; the first three places shine in gold, silver and bronze. The player's own row is a green slab.</summary>
public sealed record ListRow(int Rank = 0) : Look
{
    public static readonly Look Own = new Slab(Hue.Leaf) { Radius = 50, Lip = 14, Swell = 4, Gloss = .14f };

    public float Radius { get; init; } = 30;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var (top, bottom, lip, line) = Rank switch
        {
            1 => ("#FFF6C4", "#FFD766", "#E79A1C", "#C97A12"),
            2 => ("#FBFCFF", "#D5DDF2", "#9DAACB", "#7F8DB5"),
            3 => ("#FFEBD6", "#F7BE8E", "#CE7F42", "#B5672F"),
            _ => ("#FFFDF6", "#FFEFD0", "#DDB27A", "#C8955A"),
        };
        var row = Shapes.Loaf(0, 0, w, h, Radius, 2);
        canvas.Shadow(row, 5, 4, .2f);
        canvas.Fill(Shapes.Loaf(0, 6, w, h, Radius, 2), lip);
        canvas.Fill(row, Fill.Down(top, bottom));
        canvas.Inner(row, SKColors.White, 4, 2, .9f);
        canvas.Line(row, line, 2.5f);
    }
}
