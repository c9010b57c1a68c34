/*
 * Draws a snowed-in cabin around an origin at the middle of the lower edge, with 300 units across
 * the box. The order carries the depth: the chimney goes behind the wall, the roof snow over both,
 * and the drifts last, over the foot of the wall. Window adds its own glow on the wall.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>
/// Cabin of logs under thick snow, the stove is lit. Stands on the lower edge of its box; smoke rises from <see cref="Chimney"/>.
/// </summary>
public sealed record LogCabin : Look
{
    /// <summary>Middle of the chimney's mouth, as shares of the box from its upper left corner.</summary>
    public static readonly SKPoint Chimney = new(.72f, .08f);

    public override float Margin => 60;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, w / 300, () =>
    {
        canvas.Glow(0, -66, 170, "#FFC85A", .5f);
        var chimney = Shapes.Round(44, -232, 40, 90, 5);
        canvas.Rimmed(chimney, Fill.Down("#D98A7A", "#A9545A"), Palette.Cocoa, 11);
        canvas.Fill(Shapes.Round(36, -244, 56, 20, 10), SKColors.White);
        var wall = Shapes.Path($"M-106 -4V-108L0 -186L106 -108V-4Z");
        canvas.Rimmed(wall, "#C9824A", Palette.Cocoa, 12);
        canvas.Within(wall, () =>
        {
            // Nine logs, from -182 to -6, each 20 high with a dark joint below. The clip shapes
            // them to the gable and cuts the last one off at -4.
            for (var y = -182; y < 0; y += 22)
            {
                canvas.Fill(Shapes.Box(-110, y, 220, 20), Fill.Down("#E9A863", "#B56E3A"));
                canvas.Fill(Shapes.Box(-110, y + 20, 220, 2.5f), Palette.Cocoa, .7f);
            }
            canvas.Fill(Shapes.Path($"M-130 -84L0 -182L130 -84V-60L0 -158L-130 -60Z"), Palette.Ink, .2f);
        });
        Window(canvas, -76);
        Window(canvas, 36);
        var door = Shapes.Path($"M-22 -2V-66A22 22 0 0 1 22 -66V-2Z");
        canvas.Rimmed(door, Fill.Down("#F2706A", "#B9304A"), Palette.Cocoa, 9);
        canvas.Fill(Shapes.Circle(12, -40, 4.5f), "#FFD25A");
        var snow = Shapes.Path($"""
            M-146 -92Q-150 -116 -120 -126L-14 -208Q0 -218 14 -208L120 -126Q150 -116 146 -92
            Q132 -76 112 -92Q98 -72 78 -102L0 -162L-78 -102Q-92 -78 -110 -92Q-132 -74 -146 -92Z
            """);
        canvas.Rimmed(snow, Fill.Down("#FFFFFF", "#CFE3FA"), "#4F7FC4", 9);
        // The outline drops to 0 between -22 and 26, which keeps the door free of snow.
        canvas.Fill(Shapes.Path($"M-150 8Q-120 -20 -84 -8Q-40 -20 -22 0H26Q60 -22 92 -8Q128 -20 150 8Z"), Fill.Down("#FFFFFF", "#DCEBFF"));
    });

    static void Window(SKCanvas canvas, float x)
    {
        canvas.Fill(Shapes.Circle(x + 20, -62, 48), Fill.Out(("#FFE38A", 0, .8f), ("#FFD25A", 1, 0)));
        var pane = Shapes.Round(x, -84, 40, 42, 6);
        canvas.Rimmed(pane, Fill.Down("#FFFBD0", "#FFB93C"), Palette.Cocoa, 9);
        canvas.Line(Shapes.Path($"M{x + 20} -84V-42M{x} -63H{x + 40}"), Palette.Cocoa, 4.5f);
        canvas.Fill(Shapes.Round(x - 6, -46, 52, 10, 5), SKColors.White);
    }
}
