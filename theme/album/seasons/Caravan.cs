/*
 * Draws a caravan around an origin at the middle of the lower edge, in units of which 340 span the
 * box. The height of the box only decides where the wheels stand. Parts are painted from back to
 * front, so the body hides the end of the drawbar and the awning covers the upper parts of the
 * door and left window. Pane is shared by both windows.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Small caravan with its awning out, home for the summer. Stands on the lower edge of its box.</summary>
public sealed record Caravan : Look
{
    public override float Margin => 40;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, w / 340, () =>
    {
        canvas.Fill(Shapes.Oval(0, 0, 158, 12), "#7A4A0E", .35f, blur: 6);
        canvas.Line(Shapes.Path($"M128 -32H164"), Palette.Cocoa, 13);
        var body = Shapes.Path($"M-130 -30Q-142 -70 -134 -128Q-128 -192 -66 -196H58Q128 -192 138 -112Q142 -66 134 -30Z");
        canvas.Rimmed(body, Fill.Down("#FFFDF5", "#FFEFCF"), Palette.Cocoa, 13);
        canvas.Within(body, () =>
        {
            // Reaches beyond the body on both sides; the clip trims it to the curved wall, so only
            // its upper edge needs an exact shape.
            canvas.Fill(Shapes.Path($"M-160 -84Q0 -70 160 -84V0H-160Z"), Fill.Down("#5FC9D6", "#1F8FB4"));
            canvas.Line(Shapes.Path($"M-160 -85Q0 -71 160 -85"), "#FFC42E", 8);
            canvas.Fill(Shapes.Box(-150, -200, 300, 26), SKColors.White, .6f, blur: 5);
        });
        canvas.Inner(body, SKColors.White, 5, 3, .6f);
        Pane(canvas, 44, -152, 66);
        var door = Shapes.Round(-38, -154, 56, 126, 14);
        canvas.Rimmed(door, Fill.Down("#FFB45E", "#E9703C"), Palette.Cocoa, 9);
        canvas.Fill(Shapes.Round(-26, -142, 32, 34, 8), "#FFF3B8");
        canvas.Fill(Shapes.Circle(8, -86, 4.5f), Palette.Cocoa);
        Pane(canvas, -116, -148, 58);
        canvas.Fill(Shapes.Circle(70, -26, 31), Palette.Cocoa);
        canvas.Fill(Shapes.Circle(70, -26, 21), "#FFF6E2");
        canvas.Fill(Shapes.Circle(70, -26, 10), "#FF7F6A");
        Cloth(canvas);
    });

    /// <summary>
    /// The curtains are shares of the width, so they leave the middle fifth open at the top in
    /// either size: a pane of 66 has them end at 26.4 and 39.6.
    /// </summary>
    static void Pane(SKCanvas canvas, float x, float y, float wide) => canvas.At(x, y, 1, () =>
    {
        var pane = Shapes.Round(0, 0, wide, 46, 11);
        canvas.Rimmed(pane, Fill.Down("#BFEFFF", "#6FC4E6"), Palette.Cocoa, 9);
        canvas.Within(pane, () =>
        {
            canvas.Fill(Shapes.Path($"M0 0H{wide * .4f}Q{wide * .26f} 30 0 34Z"), "#FF9CCB");
            canvas.Fill(Shapes.Path($"M{wide} 0H{wide * .6f}Q{wide * .74f} 30 {wide} 34Z"), "#FF9CCB");
        });
    });

    /// <summary>Draws the striped cloth over the door, on its pole.</summary>
    static void Cloth(SKCanvas canvas)
    {
        canvas.Line(Shapes.Path($"M-148 -160V-2"), Palette.Cocoa, 9);
        // The shift of -49 is the middle between the left window's edge at -116 and the door's at
        // 18. Moving either calls for a new shift, and for a new place for the pole and the
        // highlight.
        canvas.At(-49, 0, 1, () => StripedRoof.Draw(canvas, 7, (77, -196), (93, -160), "#FF6F61", Palette.Cocoa, 9));
        canvas.Line(Shapes.Path($"M-124 -192H24"), SKColors.White, 4, .5f);
    }
}
