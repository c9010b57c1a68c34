using SkiaSharp;

namespace Marrowick;

/// <summary>
/// Chest of rosy glass that replaces the <see cref="PiggyBank"/> in some languages, because not everybody likes pigs. Both are drawn for
/// the same box.
/// </summary>
/// <param name="Full">How full the chest is, 0 to 1.</param>
public sealed record CoinChest(float Full = .5f) : Look
{
    const string c_Rim = "#8A1F52";

    public override void Draw(SKCanvas canvas, float w, float h) =>
        canvas.At(w / 2, h / 2 + 24 * h / PiggyBank.Tall, MathF.Min(w / PiggyBank.Wide, h / PiggyBank.Tall), () =>
        {
            canvas.Fill(Shapes.Oval(0, 154, 190, 20), Palette.Ink, .35f, blur: 8);
            foreach (var x in (float[])[-132, 132]) Gold(canvas, Shapes.Round(x - 30, 122, 60, 32, 13));
            canvas.Turned(-8, 0, -134, () => canvas.Look(new CoinIcon(), -54, -204, 108, 108));
            Body(canvas);
            Lid(canvas);
            Gold(canvas, Shapes.Round(-188, -50, 376, 30, 12));
            Lock(canvas);
        });

    void Body(SKCanvas canvas)
    {
        var body = Shapes.Path($"M-174 -36L-162 118Q-160 136 -140 137Q0 146 140 137Q160 136 162 118L174 -36Z");
        canvas.Rimmed(body, Fill.Down("#FFE9F2", "#FFC1DA", "#F58DB5"), c_Rim, 16);
        var room = Shapes.Path($"M-154 -36L-144 108Q-142 120 -128 121Q0 129 128 121Q142 120 144 108L154 -36Z");
        canvas.Fill(room, Fill.Down("#B93C78", "#8C2560"), .36f);
        PouredCoins.Draw(canvas, room, Full);
        canvas.Inner(room, "#7A1C50", 12, 6, .35f);
        canvas.Fill(room, Fill.Down(("#FFFFFF", 0, .42f), ("#FFD3E4", .36f, .06f), ("#FF7FB0", 1, .26f)));
        canvas.Inner(body, SKColors.White, 9, 4, .8f);
        canvas.Line(Shapes.Path($"M-128 2L-120 92"), SKColors.White, 16, .8f);
        canvas.Fill(Shapes.Circle(-114, 112, 8), SKColors.White, .8f);
        canvas.Both(0, () => Gold(canvas, Shapes.Path($"M166 84L160 120Q158 137 138 137L108 139Z")));
    }

    static void Lid(SKCanvas canvas)
    {
        var lid = Shapes.Path($"M-182 -34V-66Q-178 -136 -100 -140Q0 -146 100 -140Q178 -136 182 -66V-34Z");
        canvas.Rimmed(lid, Fill.Down("#FFC4DB", "#FF8FB8", "#E0568F"), c_Rim, 16);
        canvas.Within(lid, () =>
        {
            canvas.Line(Shapes.Path($"M-190 -92Q0 -104 190 -92"), c_Rim, 5, .4f);
            canvas.Line(Shapes.Path($"M-190 -87Q0 -99 190 -87"), SKColors.White, 4, .4f);
            canvas.Both(0, () => Gold(canvas, Shapes.Path($"M138 -30V-70Q134 -122 92 -148H62Q100 -122 102 -70V-30Z")));
            canvas.Fill(Shapes.Path($"M-170 -66Q-164 -128 -96 -132Q0 -138 96 -132Q150 -128 164 -92Q90 -116 0 -116T-170 -66Z"), SKColors.White, .32f);
        });
        canvas.Fill(Shapes.Round(-60, -144, 120, 18, 8), c_Rim);
        canvas.Line(Shapes.Path($"M-50 -124H50"), SKColors.White, 4, .7f);
    }

    static void Lock(SKCanvas canvas)
    {
        var plate = Shapes.Path($"M-42 -62Q0 -76 42 -62V2Q38 32 0 44Q-38 32 -42 2Z");
        canvas.Shadow(plate, 7, 5, .4f);
        Gold(canvas, plate);
        canvas.Look(new HeartIcon(), -28, -42, 56, 56);
    }

    static void Gold(SKCanvas canvas, SKPath plate) => ChestCoat.Of(ChestIcon.Metal.Gold).Fit(canvas, plate);
}
