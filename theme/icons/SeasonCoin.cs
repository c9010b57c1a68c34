/*
 * Draws a coin in the outline its sign supplies and puts the brand in the middle of it. The sign
 * also gives the place and size for the brand, so a new shape needs no change here.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Coin that won levels earn for the season pass, in the shape of its month's sign.</summary>
public sealed record SeasonCoin(SeasonSign Sign, Hue Hue) : Look
{
    public static readonly SeasonCoin Sun = new(SeasonSign.Sun, new("#FFB23A", "#F5622A", "#C8500A", "#A8400A"));

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w, h) / 112, () =>
    {
        var (shape, middle, size) = Sign.Outline();
        // Not every sign has a stalk. It is drawn first so that the coin covers its upper end.
        if (Sign.Stalk() is { } stalk)
        {
            canvas.Pole(stalk, "#7ED957", 8, Hue.Rim, 17);
        }
        canvas.Shadow(shape, 4, 3, .35f);
        canvas.Fat(shape, Hue.Rim, 11);
        canvas.Fat(shape, Hue.Face, 2);
        // Brand and gleam are made for a size of 62 and scale with the sign: a size of 31 would
        // halve them.
        canvas.At(0, middle, size / 62, () =>
        {
            Brand.Draw(canvas, 0, 0, 28, Fill.Down("#FFF6A8", "#FFC52E"), "#C8500A", Hue.Rim);
            canvas.Line(Shapes.Path($"M-21 -12A24 24 0 0 1 -6 -23"), SKColors.White, 4, .9f);
        });
    });
}
