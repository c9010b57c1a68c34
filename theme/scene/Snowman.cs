/*
 * Draws the snowman from shadow and arms to body, face, scarf and hat, with y = 0 at the ground
 * and negative y going up. Clothes come after the snow because they cover it: the scarf hides the
 * neck, and the brim hides the hat's foot.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Snowman with a striped scarf. Stands on the lower edge of its box.</summary>
public sealed record Snowman : Look
{
    public override float Margin => 30;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, h / 250, () =>
    {
        canvas.Fill(Shapes.Oval(0, 0, 78, 10), "#2F5A9C", .35f, blur: 5);
        canvas.Line(Shapes.Path($"M-52 -112L-96 -146M-80 -134L-84 -156M52 -112L98 -136M82 -128L100 -114"), Palette.Cocoa, 8);
        // Joining both balls gives one outline around the figure, without a line through the neck.
        var body = Shapes.Join(Shapes.Circle(0, -58, 62), Shapes.Circle(0, -140, 46));
        canvas.Fat(body, "#4F7FC4", 10);
        // Heights and radii repeat those of the joined body and have to change with them. The head
        // comes second and overlaps the trunk.
        foreach (var (y, size) in ((float, float)[])[(-58, 62), (-140, 46)])
        {
            canvas.Fill(Shapes.Circle(0, y, size), Fill.Down("#FFFFFF", "#F0F7FF", "#B9D3F5"));
            canvas.Fill(Shapes.Oval(-size * .36f, y - size * .42f, size * .3f, size * .22f), SKColors.White, .9f, blur: 4);
        }
        foreach (var y in (float[])[-74, -48]) canvas.Fill(Shapes.Circle(4, y, 6), "#3A2C5C");
        foreach (var x in (float[])[-14, 18]) canvas.Fill(Shapes.Circle(x, -150, 5.6f), "#3A2C5C");
        canvas.Line(Shapes.Path($"M-14 -126Q2 -114 20 -127"), "#3A2C5C", 4.5f);
        var nose = Shapes.Path($"M-2 -146L44 -134L-2 -132Z");
        canvas.Rimmed(nose, "#FF9A2E", Palette.Cocoa, 6);
        var scarf = Shapes.Path($"M-42 -112Q0 -92 44 -112L46 -96Q30 -88 30 -88L38 -44L14 -42L8 -84Q-26 -84 -44 -98Z");
        canvas.Rimmed(scarf, "#F5504F", Palette.Cocoa, 8);
        // The stripes run past the scarf's edges and are trimmed to it.
        canvas.Within(scarf, () => canvas.Line(Shapes.Path($"M-26 -116L-30 -80M-4 -110L-6 -76M18 -112V-70M6 -64L44 -68M8 -50L44 -54"), "#FFF6E2", 7));
        var hat = Shapes.Path($"M-30 -182L-26 -226Q2 -236 32 -224L34 -180Z");
        canvas.Rimmed(hat, Fill.Down("#7E5BDA", "#4E2FA0"), Palette.Cocoa, 9);
        canvas.Line(Shapes.Path($"M-46 -180Q2 -166 50 -177"), Palette.Cocoa, 20);
        // A stroke of 11 on one of 20 leaves a dark edge of about 4.5 around the brim.
        canvas.Line(Shapes.Path($"M-45 -181Q2 -167 49 -178"), "#6A48C4", 11);
        canvas.Line(Shapes.Path($"M-27 -194Q2 -184 32 -192"), "#FFC42E", 9);
    });
}
