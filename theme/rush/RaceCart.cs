using SkiaSharp;

namespace Marrowick;

/// <summary>Market cart on the run, with its driver under the awning. It drives to the right; its box stands on the road.</summary>
/// <param name="Driver">Picture of whoever sits in it; null leaves it empty.</param>
public sealed record RaceCart(string? Driver, Hue Hue, bool Fast = false, bool Sad = false) : Look
{
    public const float Wide = 260, Tall = 275;

    /// <summary>Left edges of the wheels, from the middle of the cart. Their upper edge lies at the height <see cref="Axle"/>.</summary>
    public static readonly float[] Wheels = [-100, 28];
    public const float Axle = 74;

    public override float Margin => 200;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, w / Wide, () =>
    {
        canvas.Fill(Shapes.Oval(0, -3, 116, 13), Palette.Ink, .32f, blur: 5);
        if (Fast) Dust(canvas);
        canvas.Turned(Fast ? -4 : Sad ? 4 : 0, -60, -20, () =>
        {
            Post(canvas, -72);
            Post(canvas, 62);
            if (Driver != null) canvas.Turned(Sad ? 16 : 0, -2, -90, () => canvas.Picture(Driver, -2, Sad ? -132 : -148, 116, shadow: true));
            if (Sad) canvas.Picture("droplet", 66, -170, 40, shadow: true);
            Tub(canvas);
            Roof(canvas);
        });
        foreach (var x in Wheels) canvas.Look(new CartWheel(), x, -Axle, 76, 76);
    });

    static void Post(SKCanvas canvas, float x) => canvas.Pole(Shapes.Path($"M{x} -84V-214"), "#E8A863", 8, Palette.Cocoa, 17);

    void Tub(SKCanvas canvas)
    {
        var tub = Shapes.Path($"M-112 -92Q-118 -34 -88 -30H78Q100 -30 112 -56L124 -84Q128 -96 114 -96H-104Q-112 -98 -112 -92Z");
        canvas.Rimmed(tub, Fill.Down(Hue.Light, Hue.Mid, Hue.Lip), Hue.Rim, 12);
        canvas.Within(tub, () =>
        {
            canvas.Fill(Shapes.Path($"M-130 -62Q0 -50 130 -66V-48Q0 -34 -130 -46Z"), Palette.Cream, .95f);
            canvas.Fill(Shapes.Path($"M-130 -100H130V-86Q0 -74 -130 -84Z"), SKColors.White, .35f);
        });
        canvas.Look(new CoinIcon(), -27, -88, 54, 54);
        var edge = Shapes.Round(-120, -104, 248, 17, 8);
        canvas.Rimmed(edge, Fill.Down("#FFF6DC", "#E9B878"), Hue.Rim, 9);
    }

    void Roof(SKCanvas canvas)
    {
        StripedRoof.Draw(canvas, 7, (84, -256), (112, -216), Hue.Mid, Hue.Rim);
        canvas.Fill(Shapes.Path($"M-84 -256H84L94 -243H-94Z"), SKColors.White, .4f);
    }

    static void Dust(SKCanvas canvas)
    {
        (float, float, float, float)[] puffs = [(-128, -22, 26, .95f), (-158, -34, 20, .8f), (-150, -10, 16, .8f), (-186, -20, 13, .6f)];
        foreach (var (x, y, size, alpha) in puffs)
            canvas.Fill(Shapes.Circle(x, y, size), "#FFF6E2", alpha);
        canvas.Line(Shapes.Path($"M-140 -96H-196M-132 -132H-210M-140 -168H-186"), SKColors.White, 9, .75f);
    }
}
