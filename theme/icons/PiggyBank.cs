/*
 * Draws a glass pig, seen from the side, with as many coins in it as Full says. Draw works from
 * back to front: far legs, tail, waiting coin and far ear, then the body, its contents, the near
 * legs and the face. Inside lays the coins on the painted body and a sheen over them, and Face
 * then hides those that would shine through the head. The order of these calls is what makes the
 * glass look hollow.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Pig of rosy glass: one sees how full it is. A coin waits in its slot.</summary>
/// <param name="Full">How full the bank is, 0 to 1.</param>
public sealed record PiggyBank(float Full = .5f) : Look
{
    const string c_Rim = "#8A1F52", c_Rose = "#FF9DC2", c_Deep = "#E7568F";

    /// <summary>Natural size of the picture.</summary>
    public const float Wide = 440, Tall = 400;

    /// <summary>
    /// The origin lies 24 units of the natural height below the middle, as coin and ears rise far
    /// above the body. In a box of 440 x 400 the scale is 1 and the origin (220, 224).
    /// </summary>
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2 + 24 * h / Tall, MathF.Min(w / Wide, h / Tall), () =>
    {
        var trunk = Shapes.Oval(22, 0, 158, 124);
        var head = Shapes.Oval(-112, -10, 84, 80);
        // Trunk and head become one outline, so no rim divides them at the neck.
        var body = trunk.Op(head, SKPathOp.Union);
        canvas.Fill(Shapes.Oval(10, 154, 180, 20), Palette.Ink, .35f, blur: 8);
        foreach (var x in (float[])[-32, 112]) Leg(canvas, x, "#E0709D", "#B53C71");
        canvas.Pole(Shapes.Path($"M172 -20C206 -18 214 -56 190 -58C168 -58 172 -26 208 -34"), "#FF8FB8", 12, c_Rim, 24);
        // The coin is drawn before the body, which covers its lower part. It is 108 wide, like the
        // slot drawn later at the same x, so move both together.
        canvas.Turned(-8, 30, -128, () => canvas.Look(new CoinIcon(), -24, -186, 108, 108));
        Ear(canvas, -72, -84, 16, "#F277A6");
        canvas.Rimmed(body, Fill.Down("#FFE9F2", "#FFC1DA", "#F58DB5"), c_Rim, 16);
        Inside(canvas);
        canvas.Inner(body, SKColors.White, 12, 6, .8f);
        canvas.Inner(body, c_Deep, 18, -10, .6f);
        canvas.Fill(Shapes.Round(-24, -120, 108, 17, 8), c_Rim);
        canvas.Line(Shapes.Path($"M-16 -101H76"), SKColors.White, 4, .7f);
        foreach (var x in (float[])[-84, 66]) Leg(canvas, x, "#FFB2D0", c_Deep);
        Face(canvas);
        canvas.Line(Shapes.Path($"M96 -84Q146 -58 154 -6"), SKColors.White, 17, .85f);
        canvas.Fill(Shapes.Circle(150, 28, 9), SKColors.White, .85f);
    });

    /// <summary>
    /// Makes the glass in three steps: a dark hollow, the coins clipped to it, then light and a
    /// pink veil on top. Coins drawn after the veil would seem to lie outside.
    /// </summary>
    void Inside(SKCanvas canvas)
    {
        // The room is smaller than the trunk, which leaves a wall of 14 to 22 units that stays
        // free of coins.
        var room = Shapes.Oval(26, 2, 140, 106);
        canvas.Fill(room, Fill.Down("#B93C78", "#8C2560"), .34f);
        PouredCoins.Draw(canvas, room, Full);
        canvas.Inner(room, "#7A1C50", 12, 6, .35f);
        // Each stop has a colour, a place and an opacity. The veil is thinnest about a third of
        // the way down, where the coins show best.
        canvas.Fill(room, Fill.Down(("#FFFFFF", 0, .5f), ("#FFD3E4", .34f, .1f), ("#FF7FB0", 1, .32f)));
    }

    static void Face(SKCanvas canvas)
    {
        // The room reaches to x = -114, well into the head. This disc covers the coins there and
        // fades out from .72 of its radius, so that no hard edge shows against the glass.
        canvas.Within(Shapes.Oval(-112, -10, 82, 78), () => canvas.Fill(Shapes.Oval(-126, -8, 92, 92),
            Fill.Out(("#FFC4DB", 0, 1), ("#FFB3D0", .72f, 1), ("#FFA3C6", 1, 0))));
        Ear(canvas, -142, -82, -18, c_Rose);
        canvas.Fill(Shapes.Oval(-92, 26, 22, 14), "#FF6E9F", .55f, blur: 4);
        var snout = Shapes.Oval(-172, 14, 37, 32);
        canvas.Rimmed(snout, Fill.Down("#FFB3CF", "#F2689B"), c_Rim, 11);
        canvas.Inner(snout, SKColors.White, 5, 3, .7f);
        canvas.Fill(Shapes.Join(Shapes.Oval(-184, 14, 6, 10), Shapes.Oval(-161, 14, 6, 10)), c_Rim);
        canvas.Line(Shapes.Path($"M-146 52Q-126 66 -106 52"), c_Rim, 8);
        foreach (var x in (float[])[-158, -102])
        {
            canvas.Fill(Shapes.Oval(x, -28, 11, 14), "#3A1030");
            canvas.Fill(Shapes.Circle(x + 4, -33, 4.6f), SKColors.White);
        }
    }

    /// <summary>
    /// All points are measured from (x, y), which is also the pivot, so an ear can be moved or
    /// tilted without changing its shape.
    /// </summary>
    static void Ear(SKCanvas canvas, float x, float y, float turn, string colour) => canvas.Turned(turn, x, y, () =>
    {
        var ear = Shapes.Path($"M{x - 30} {y + 20}Q{x - 34} {y - 34} {x} {y - 46}Q{x + 34} {y - 34} {x + 30} {y + 20}Q{x} {y + 34} {x - 30} {y + 20}Z");
        canvas.Rimmed(ear, Fill.Down("#FFC9DE", colour), c_Rim, 14);
        canvas.Fill(Shapes.Path($"M{x - 15} {y + 12}Q{x - 18} {y - 18} {x} {y - 28}Q{x + 18} {y - 18} {x + 15} {y + 12}Z"), "#E7568F", .75f);
    });

    /// <summary>
    /// Here x is the middle of the leg. Leg and hoof both end at y = 154, the middle of the ground
    /// shadow, so the pig stands on it.
    /// </summary>
    static void Leg(SKCanvas canvas, float x, string top, string foot)
    {
        var leg = Shapes.Round(x - 27, 84, 54, 70, 20);
        canvas.Rimmed(leg, Fill.Down(top, foot), c_Rim, 13);
        canvas.Fill(Shapes.Round(x - 27, 136, 54, 18, 9), c_Rim, .35f);
    }
}
