/*
 * Gives the lantern a size that depends on the width alone and spends the remaining height on the
 * cord. Glow and caps come before the body, which covers the caps' inner ends, and the light and
 * ribs lie on top.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Lit paper lantern that hangs from the middle of its upper edge. The taller its box, the longer its cord.</summary>
public sealed record PaperLantern(Hue Hue) : Look
{
    public override float Margin => 120;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        // The lantern takes 1.24 widths: a box of 100 x 200 leaves a cord of 76.
        var cord = h - w * 1.24f;
        canvas.Line(Shapes.Path($"M{w / 2} 0V{cord}"), Palette.Cocoa, w * .06f);
        canvas.At(w / 2, cord, w, () =>
        {
            canvas.Fill(Shapes.Circle(0, .56f, 1.5f), Fill.Out((Hue.Light, 0, .7f), (Hue.Mid, .45f, .26f), (Hue.Mid, 1, 0)));
            canvas.Fill(Shapes.Round(-.2f, -.06f, .4f, .22f, .07f), Palette.Cocoa);
            canvas.Fill(Shapes.Round(-.2f, .96f, .4f, .18f, .07f), Palette.Cocoa);
            canvas.Fill(Shapes.Round(-.54f, .02f, 1.08f, 1.04f, .46f), Palette.Cocoa);
            canvas.Fill(Shapes.Round(-.47f, .09f, .94f, .9f, .42f), Hue.Face);
            canvas.Fill(Shapes.Oval(0, .6f, .34f, .34f), Fill.Out(("#FFFDE0", 0, .9f), ("#FFF3A8", 1, 0)));
            canvas.Line(Shapes.Path($"M-.17 .14Q-.27 .54 -.17 .94M.17 .14Q.27 .54 .17 .94"), Hue.Lip, .04f, .5f);
            canvas.Fill(Shapes.Oval(-.25f, .34f, .08f, .13f), SKColors.White, .8f);
        });
    }
}
