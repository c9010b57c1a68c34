using SkiaSharp;

namespace Marrowick;

/// <summary>Chest with a crest on its lock. Stands on the lower edge of its box, which is as high as wide to fit an open lid.</summary>
public sealed record ChestIcon(ChestIcon.Metal Fittings = ChestIcon.Metal.Gold, bool Open = false) : PrizeBox(Open)
{
    public enum Metal { Gold, Silver, Bronze, Royal }

    /// <summary>Picture on the lock, in place of a star.</summary>
    public Look? Crest { get; init; }

    /// <summary>Coins that show over the edge of an open chest.</summary>
    static readonly (float X, float Y, float Size)[] s_Coins = [(-72, -214, 70), (76, -212, 70), (0, -226, 76), (-122, -192, 66), (124, -190, 66),
        (-38, -194, 72), (40, -192, 72)];

    public override float Margin => 60;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, w / 400, () =>
    {
        var coat = ChestCoat.Of(Fittings);
        canvas.Fill(Shapes.Oval(0, -8, 186, 18), Palette.Ink, .5f, blur: 9);
        if (Open)
        {
            Inside(canvas, coat);
            foreach (var (x, y, size) in s_Coins) canvas.Put(new CoinIcon(), x, y, size);
        }
        Body(canvas, coat);
        if (Open) Rail(canvas, coat, -186);
        else Lid(canvas, coat);
        Lock(canvas, coat);
        canvas.Look(Crest ?? new GemStar(), -36, -184, 72, 72);
    });

    static void Body(SKCanvas canvas, ChestCoat coat)
    {
        var body = Shapes.Path($"M-172 -164L-156 -22Q0 -6 156 -22L172 -164Z");
        canvas.Rimmed(body, Fill.Down(coat.Wood, coat.WoodMid, coat.WoodDark), coat.Rim, 15);
        canvas.Within(body, () =>
        {
            canvas.Line(Shapes.Path($"M-180 -116Q0 -104 180 -116M-180 -68Q0 -56 180 -68"), coat.WoodDark, 6, .8f);
            canvas.Line(Shapes.Path($"M-180 -110Q0 -98 180 -110M-180 -62Q0 -50 180 -62"), coat.Wood, 3.5f, .8f);
            Plate(canvas, Shapes.Path($"M-128 -170H-82L-76 0H-118Z"), coat);
            Plate(canvas, Shapes.Path($"M128 -170H82L76 0H118Z"), coat);
            Plate(canvas, Shapes.Path($"M-180 -58L-132 -2H-180Z"), coat);
            Plate(canvas, Shapes.Path($"M180 -58L132 -2H180Z"), coat);
            canvas.Fill(Shapes.Box(-190, -166, 380, 40), Palette.Ink, .32f, blur: 9);
        });
        foreach (var x in (float[])[-103, 103])
            foreach (var y in (float[])[-118, -44]) Rivet(canvas, x * (1 - (y + 164) * .0005f), y, coat);
    }

    static void Lid(SKCanvas canvas, ChestCoat coat)
    {
        var lid = Shapes.Path($"M-182 -158V-204Q-180 -302 -92 -312Q0 -318 92 -312Q180 -302 182 -204V-158Z");
        canvas.Rimmed(lid, Fill.Down(coat.Wood, coat.WoodMid), coat.Rim, 15);
        canvas.Within(lid, () =>
        {
            canvas.Line(Shapes.Path($"M-190 -262Q0 -274 190 -262M-190 -212Q0 -222 190 -212"), coat.WoodDark, 6, .7f);
            canvas.Line(Shapes.Path($"M-190 -256Q0 -268 190 -256M-190 -206Q0 -216 190 -206"), "#FFFFFF", 3, .25f);
            Plate(canvas, Shapes.Path($"M-132 -150V-206Q-130 -286 -84 -322H-40Q-84 -286 -86 -206V-150Z"), coat);
            Plate(canvas, Shapes.Path($"M132 -150V-206Q130 -286 84 -322H40Q84 -286 86 -206V-150Z"), coat);
            canvas.Fill(Shapes.Path($"M-170 -220Q-166 -300 -84 -306Q0 -312 84 -306Q150 -302 166 -240Q90 -282 0 -282T-170 -220Z"), SKColors.White, .28f);
        });
        foreach (var x in (float[])[-109, 109]) Rivet(canvas, x, -226, coat);
        Rail(canvas, coat, -182);
    }

    /// <summary>Draws the open lid, and the light of what lies in the chest.</summary>
    static void Inside(SKCanvas canvas, ChestCoat coat)
    {
        var lid = Shapes.Path($"M-172 -170L-188 -300Q-184 -362 -100 -368Q0 -374 100 -368Q184 -362 188 -300L172 -170Z");
        canvas.Rimmed(lid, coat.Metal, coat.Rim, 15);
        canvas.Inner(lid, coat.Shine, 5, 3, .8f);
        var lining = Shapes.Path($"M-152 -170L-166 -294Q-162 -342 -92 -346Q0 -352 92 -346Q162 -342 166 -294L152 -170Z");
        canvas.Fill(lining, Fill.Down("#3E0A2E", coat.WoodDark, coat.Wood));
        canvas.Inner(lining, Palette.Ink, 16, 8, .7f);
        canvas.Fill(Shapes.Oval(0, -176, 190, 120), Fill.Out(("#FFFFFF", 0, 1), ("#FFF6B8", .35f, .95f), ("#FFD25A", .65f, .55f), ("#FFB01A", 1, 0)));
    }

    static void Lock(SKCanvas canvas, ChestCoat coat)
    {
        var plate = Shapes.Path($"M-42 -194Q0 -208 42 -194V-128Q38 -98 0 -88Q-38 -98 -42 -128Z");
        canvas.Shadow(plate, 6, 5, .4f);
        coat.Fit(canvas, plate);
    }

    static void Rail(SKCanvas canvas, ChestCoat coat, float y) => coat.Fit(canvas, Shapes.Round(-190, y, 380, 34, 12), 11);

    static void Plate(SKCanvas canvas, SKPath plate, ChestCoat coat)
    {
        canvas.Line(plate, coat.Rim, 9, .85f);
        canvas.Fill(plate, coat.Metal);
    }

    static void Rivet(SKCanvas canvas, float x, float y, ChestCoat coat)
    {
        canvas.Fill(Shapes.Circle(x, y + 2, 9), coat.Rim, .7f);
        canvas.Fill(Shapes.Circle(x, y, 7.5f), coat.Shine);
    }
}
