/*
 * Builds the tile in layers: glow, raised body, inner field with rays, and last a veil if the
 * reward is taken. Ready outranks Premium for the body's colour, while the field still shows which
 * kind it is.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Tile under a reward of the season pass: bright if free, plum in gold if premium. It glows while the reward waits.</summary>
public sealed record PassTile(bool Premium, bool Ready = false, bool Taken = false) : Look
{
    public override float Margin => 50;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        const float radius = 42, edge = 9;
        var body = Shapes.Loaf(0, 0, w, h, radius, 3);
        // Drawn before the body, which then covers the inner half of this line and leaves a glow
        // outside.
        if (Ready) canvas.Line(body, "#FFFFFF", 24, .9f, blur: 7);
        var face = Ready ? null : Premium ? Fill.Down("#FFF6B0", "#FFC233") : Fill.Down("#FFFFFF", "#C9F2FA");
        Raised.Draw(canvas, w, h, radius, Ready ? Hue.Leaf : Premium ? Hue.Gold : Hue.Lagoon, 3, face, 10);
        // The corner radius shrinks with the inset, 42 - 6.3 = 35.7, so the border keeps a nearly
        // even width round the corners.
        var field = Shapes.Loaf(edge, edge, w - 2 * edge, h - 2 * edge - 2, radius - edge * .7f, 2.4f);
        canvas.Fill(field, Premium ? Fill.Down("#A77BF5", "#6A3BC4") : Fill.Down("#F2FDFF", "#BDEBF7"));
        canvas.Within(field, () => canvas.Rays(w / 2, h / 2, w * .62f, 16, Premium ? .3f : .75f));
        canvas.Inner(field, Premium ? "#2B1259" : "#0C7299", 9, 4, .3f);
        if (Taken) canvas.Fill(body, Premium ? "#3A1A80" : "#5FA8C0", .38f);
    }
}
