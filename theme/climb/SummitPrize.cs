/*
 * Paints a glow, a shadow, the flagpole, the rear coins, the chest and the front coins, in that
 * order, so that the chest stands in the heap and hides the lower pole. All numbers are for a box
 * 420 wide, with zero at the middle of its foot and negative heights going up. The box's height
 * only places the foot and doesn't stretch the picture.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Prize at the top of the climb: a heap of coins around a chest, and the market's flag. Its box stands on the snow.</summary>
public sealed record SummitPrize : Look
{
    static readonly (float X, float Y, float Size)[] s_Behind = [(-120, -64, 74), (-66, -96, 74), (74, -98, 74), (124, -62, 74)];
    static readonly (float X, float Y, float Size)[] s_Before = [(-166, -32, 72), (-116, -28, 80), (168, -32, 72), (118, -28, 80), (-56, -22, 76),
        (58, -22, 76), (0, -14, 70)];

    /// <summary>
    /// At a width of 420 the glow reaches 40 past each side and 140 below the foot.
    /// </summary>
    public override float Margin => 220;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, w / 420, () =>
    {
        canvas.Fill(Shapes.Circle(0, -110, 250), Fill.Out(("#FFF3A8", 0, .9f), ("#FFD65A", .45f, .4f), ("#FFD65A", 1, 0)));
        canvas.Fill(Shapes.Oval(0, 0, 210, 20), "#1E3A7E", .3f, blur: 6);
        Pole(canvas);
        Coins(canvas, s_Behind);
        canvas.Look(new ChestIcon(), -124, -280, 248, 248);
        Coins(canvas, s_Before);
    });

    static void Coins(SKCanvas canvas, (float X, float Y, float Size)[] coins)
    {
        foreach (var (x, y, size) in coins) canvas.Put(new CoinIcon(), x, y, size);
    }

    static void Pole(SKCanvas canvas)
    {
        canvas.Pole(Shapes.Path($"M0 -40V-330"), "#E8A863", 10, Palette.Cocoa, 20);
        var flag = Shapes.Path($"M6 -322Q60 -352 104 -322T190 -318L168 -276L190 -232Q140 -214 104 -234T6 -232Z");
        canvas.Rimmed(flag, Hue.Coral.Face, Hue.Coral.Rim, 12);
        // The cream stripe is a plain box; the clip gives it the flag's wavy ends.
        canvas.Within(flag, () => canvas.Fill(Shapes.Box(0, -290, 200, 24), Palette.Cream, .9f));
        canvas.Look(new CoinIcon(), 54, -316, 74, 74);
        // The knob comes after pole and flag to cover the pole's upper end.
        canvas.Fill(Shapes.Circle(0, -338, 15), Palette.Cocoa);
        canvas.Fill(Shapes.Circle(0, -338, 9), Hue.Gold.Light);
    }
}
