/*
 * Draws a foil bag in a fixed space of 600 by 860, scaled by the width of the box. Outline picks
 * the silhouette for the shown piece, and the foil, seams and emblem are clipped to it. All pieces
 * use the same coordinates, and both halves take their torn edge from Rip, so bag and strip fit
 * together when laid over each other. The strip stops before the stickers and the last streak of
 * light.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>
/// Large foil bag of album cards. It comes whole, or as the two halves it tears into: all three fill the same box, so that the
/// strip can leave from where it was.
/// </summary>
public sealed record FoilPack(FoilHue Hue, FoilPack.Piece Shown = FoilPack.Piece.Whole) : Look
{
    public enum Piece { Whole, Bag, Strip }

    /// <summary>Natural size, and the height at which it tears.</summary>
    public const float Width = 600, Height = 860, Tear = 136;

    const int c_Teeth = 24;

    public override float Margin => 60;

    /// <summary>
    /// The height passed in is not used: a box 300 wide gets a bag 430 high, so callers need to
    /// keep the proportion of Width to Height.
    /// </summary>
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(0, 0, w / Width, () =>
    {
        var outline = Outline();
        canvas.Shadow(outline, 22, 18, .45f);
        canvas.Rimmed(outline, Fill.Down(Hue.Light, Hue.Mid, Hue.Mid, Hue.Dark), Hue.Rim, 16);
        canvas.Within(outline, () =>
        {
            Foil(canvas);
            if (Shown != Piece.Bag) Crimp(canvas, 0, 74);
            if (Shown != Piece.Strip) Crimp(canvas, Height - 74, Height);
            // The emblem begins at about y = 166, below the lowest point of the tear, so the strip
            // has no part of it to show.
            if (Shown != Piece.Strip) Emblem(canvas);
        });
        if (Shown == Piece.Strip) return;
        canvas.Sticker("teddy-bear", 112, 628, 190, -14);
        canvas.Sticker("octopus", 486, 640, 200, 10);
        canvas.Sticker("croissant", 300, 716, 168, 4);
        // Clipped a second time because the stickers are painted outside the first clip, where
        // they may overhang the edge. The streak comes after them so that it shines over them too.
        canvas.Within(outline, () => canvas.Fill(Shapes.Path($"M-60 560L430 -60H560L-60 740ZM-60 800L620 -40H660L-60 860Z"), SKColors.White, .2f));
    });

    /// <summary>
    /// Runs clockwise from the upper left: top edge, right side, bottom edge, left side. The curves
    /// pull the sides of the whole bag in by 13 at half height. For the strip, the torn edge leads
    /// back to the left and Close adds the short left side.
    /// </summary>
    SKPath Outline()
    {
        using var bag = new SKPathBuilder();
        if (Shown == Piece.Bag) Rip(bag, right: true);
        else Teeth(bag, 8, 592, 0);
        if (Shown == Piece.Strip) Rip(bag, right: false);
        else
        {
            bag.QuadTo(566, Height / 2, 592, Height);
            Teeth(bag, 592, 8, Height);
            if (Shown == Piece.Whole) bag.QuadTo(34, Height / 2, 8, 0);
            else bag.QuadTo(36, Height / 2, 16, Tear);
        }
        bag.Close();
        return bag.Detach();
    }

    /// <summary>
    /// Adds a zigzag edge whose tips point away from the bag. The count of 24 is even, so both ends
    /// fall on y itself and meet the sides. An edge at y = 0 starts the path and must come first;
    /// any other continues it.
    /// </summary>
    static void Teeth(SKPathBuilder bag, float from, float to, float y)
    {
        for (var i = 0; i <= c_Teeth; i++)
        {
            var (x, tip) = (float.Lerp(from, to, (float)i / c_Teeth), i % 2 == 1 ? 11 : 0);
            if (i == 0 && y == 0) bag.MoveTo(x, y);
            else bag.LineTo(x, y == 0 ? y - tip : y + tip);
        }
    }

    /// <summary>Adds the torn edge to an outline, in either direction.</summary>
    static void Rip(SKPathBuilder bag, bool right)
    {
        const int steps = 17;
        for (var i = 0; i <= steps; i++)
        {
            // The shape depends on the place along the edge, not on the order of drawing, so both
            // directions give the same points. Place 3 lies at x = 116 and y = 136 + 6 - 20 = 122
            // either way.
            var at = right ? i : steps - i;
            var x = float.Lerp(16, 584, (float)at / steps);
            var y = Tear + MathF.Sin(at * .7f) * 7;
            if (at % 2 == 1) y -= at % 3 == 0 ? 20 : 12; // the tip of a tooth
            if (right && i == 0) bag.MoveTo(x, y);
            else bag.LineTo(x, y);
        }
    }

    /// <summary>Draws the bright and dark bands that run down metal foil.</summary>
    void Foil(SKCanvas canvas)
    {
        canvas.Fill(Shapes.Path($"M60 -20Q96 430 60 {Height + 20}H150Q176 430 150 -20Z"), Hue.Shine, .85f, blur: 22);
        canvas.Fill(Shapes.Path($"M390 -20Q410 430 390 {Height + 20}H420Q440 430 420 -20Z"), Hue.Shine, .6f, blur: 14);
        canvas.Fill(Shapes.Path($"M-30 -20H18Q44 430 18 {Height + 20}H-30Z"), Hue.Dark, .75f, blur: 14);
        canvas.Fill(Shapes.Path($"M{Width + 30} -20H548Q520 430 548 {Height + 20}H{Width + 30}Z"), Hue.Dark, .85f, blur: 20);
        foreach (var (x, y, turn) in ((float, float, float)[])[(70, 190, 28), (540, 210, -32), (60, 690, -30), (545, 700, 26), (300, 776, 4)])
            canvas.Turned(turn, x, y, () =>
            {
                canvas.Fill(Shapes.Oval(x, y, 58, 5), Hue.Shine, .8f, blur: 3);
                canvas.Fill(Shapes.Oval(x, y + 11, 50, 5), Hue.Dark, .4f, blur: 4);
            });
    }

    /// <summary>Draws the pressed seam at one end of the bag.</summary>
    void Crimp(SKCanvas canvas, float top, float bottom)
    {
        for (var x = 12f; x < Width; x += 16)
        {
            canvas.Line(Shapes.Path($"M{x} {top + 6}V{bottom - 6}"), Hue.Dark, 5, .42f);
            canvas.Line(Shapes.Path($"M{x + 6} {top + 6}V{bottom - 6}"), Hue.Shine, 4, .6f);
        }
        // Marks the inner end of the seam, which is the bottom of the upper one and the top of the
        // lower one. The cast keeps both branches FormattableString; without it they would be
        // plain strings, formatted before Shapes.Path gets them.
        canvas.Line(Shapes.Path(top == 0 ? (FormattableString)$"M0 {bottom}H{Width}" : $"M0 {top}H{Width}"), Hue.Dark, 6, .55f);
    }

    void Emblem(SKCanvas canvas)
    {
        const float x = 300, y = 394, radius = 212;
        canvas.Fill(Shapes.Circle(x, y + 6, radius + 20), Hue.Rim, .55f);
        canvas.Fill(Shapes.Circle(x, y, radius + 16), Fill.Down(Hue.Shine, Hue.Mid));
        canvas.Fill(Shapes.Circle(x, y, radius), Hue.Rim);
        var view = Shapes.Circle(x, y, radius - 7);
        canvas.Within(view, () =>
        {
            // The scale of 212 / 270 makes the circle 540 units wide in the harbour's own measure,
            // so it shows the left half of the 1080.
            canvas.At(x - radius, y - radius, radius / 270, () => canvas.Look(new Harbour(), 0, 0, 1080, 620));
            canvas.Fill(view, "#14246B", .12f);
            canvas.Rays(x, y - 10, 300, 16, .5f, "#FFF6C9");
        });
        canvas.Inner(view, "#0E1550", 18, 8, .5f);
        canvas.Look(new GemStar(), x - 165, y - 172, 330, 330);
    }
}
