using SkiaSharp;

namespace Marrowick;

/// <summary>Coins for sale, from a handful (1) to a cart full (6): each step shows at a glance that it is more.</summary>
public sealed record CoinHoard(int Size) : Look
{
    public override float Margin => 40;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w / 300, h / 240), () =>
    {
        switch (Size)
        {
            case 1: Coins(canvas, 92, (-44, 36), (44, 36), (0, -2)); break;
            case 2: Coins(canvas, 84, (-44, -18), (44, -18), (0, -46), (-84, 32), (84, 32), (-30, 42), (32, 44)); break;
            case 3: canvas.Look(new Sack(), -120, -122, 240, 240); break;
            case 4: Jar(canvas); break;
            case 5:
                canvas.At(0, 18, .8f, () =>
                {
                    canvas.Look(new Crate(Back: true), -150, -40, 300, 167);
                    Heap(canvas, 112, -34, 5);
                    canvas.Look(new Crate(), -150, -40, 300, 167);
                });
                break;
            default:
                canvas.At(0, 26, .8f, () => Cart(canvas));
                break;
        }
    });

    static void Coins(SKCanvas canvas, float size, params (float X, float Y)[] places)
    {
        canvas.Fill(Shapes.Oval(0, 92, 120, 12), Palette.Ink, .3f, blur: 7);
        foreach (var (x, y) in places) canvas.Put(new CoinIcon(), x, y, size);
    }

    /// <summary>Draws a heap that stands on y, with its widest row below.</summary>
    static void Heap(SKCanvas canvas, float half, float y, int wide)
    {
        for (var row = 0; row < 4 && wide - row > 0; row++)
        {
            var count = wide - row;
            var reach = half * (1 - row * .2f);
            for (var i = 0; i < count; i++)
            {
                var x = count == 1 ? 0 : -reach + 2 * reach * i / (count - 1);
                var tilt = (i * 53 + row * 29) % 30 - 15;
                canvas.Turned(tilt, x, y - row * 28, () => canvas.Put(new CoinIcon(), x, y - row * 28 + MathF.Abs(x) * .1f, 72));
            }
        }
    }

    static void Jar(SKCanvas canvas)
    {
        canvas.Fill(Shapes.Oval(0, 112, 92, 11), Palette.Ink, .36f, blur: 7);
        var jar = Shapes.Path($"M-62 -64C-96 -50 -98 -22 -98 6V76Q-98 110 -64 110H64Q98 110 98 76V6C98 -22 96 -50 62 -64Z");
        canvas.Rimmed(jar, Fill.Down("#F2FDFF", "#A9E6F4", "#5CBCDC"), "#0A4A70", 12);
        PouredCoins.Draw(canvas, jar, .9f);
        canvas.Fill(jar, Fill.Down(("#FFFFFF", 0, .5f), ("#E6FBFF", .3f, .06f), ("#5CC4FF", 1, .16f)));
        canvas.Inner(jar, SKColors.White, 7, 3, .8f);
        canvas.Line(Shapes.Path($"M-76 -14V58"), SKColors.White, 13, .8f);
        canvas.Fill(Shapes.Circle(-76, 80, 7), SKColors.White, .8f);
        var lid = Shapes.Round(-76, -104, 152, 44, 15);
        canvas.Rimmed(lid, Fill.Down("#FFB09A", "#F5504F", "#C92C45"), Hue.Coral.Rim, 12);
        canvas.Inner(lid, SKColors.White, 4, 3, .7f);
        for (var x = -54; x <= 54; x += 27) canvas.Line(Shapes.Path($"M{x} -90V-74"), Hue.Coral.Rim, 5, .35f);
    }

    static void Cart(SKCanvas canvas)
    {
        canvas.Fill(Shapes.Oval(0, 114, 138, 12), Palette.Ink, .38f, blur: 7);
        Heap(canvas, 60, -80, 3);
        Heap(canvas, 116, -4, 6);
        Wood.Plank(canvas, -146, 10, 292, 72, 16, "#FF9A85", "#D8383F");
        for (var x = -96; x < 140; x += 48) canvas.Line(Shapes.Path($"M{x} 14V78"), Hue.Coral.Rim, 5, .35f);
        Wood.Plank(canvas, -156, 0, 312, 24, 10, "#FFE9A6", "#F0A22A");
        foreach (var x in (float[])[-84, 84]) canvas.Look(new CartWheel(), x - 44, 32, 88, 88);
    }
}
