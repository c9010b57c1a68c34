using SkiaSharp;

namespace Marrowick;

/// <summary>Garden lantern of stone, lit. Stands on the lower edge of its box; natural size 160 x 240.</summary>
public sealed record StoneLantern : Look
{
    public override float Margin => 60;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, MathF.Min(w / 160, h / 240), () =>
    {
        canvas.Fill(Shapes.Oval(0, -1, 66, 11), Palette.Ink, .3f, blur: 6);
        canvas.Glow(0, -138, 96, "#FFE08A", .75f);
        Stone(canvas, Shapes.Path($"M-44 -2L-38 -24H38L44 -2Q0 6 -44 -2Z"));
        Stone(canvas, Shapes.Path($"M-18 -22L-14 -92H14L18 -22Z"));
        Stone(canvas, Shapes.Path($"M-44 -90L-34 -108H34L44 -90Q0 -82 -44 -90Z"));
        Stone(canvas, Shapes.Round(-32, -166, 64, 60, 7));
        var light = Shapes.Round(-17, -156, 34, 40, 8);
        canvas.Rimmed(light, Fill.Down("#FFFBD8", "#FFC03A"), "#3A4A5E", 6);
        canvas.Line(Shapes.Path($"M0 -156V-116M-17 -136H17"), "#5A6A7E", 4);
        Stone(canvas, Shapes.Path($"M-72 -160Q-40 -172 -20 -208H20Q40 -172 72 -160Q0 -150 -72 -160Z"));
        Stone(canvas, Shapes.Circle(0, -216, 12));
        canvas.Fill(Shapes.Path($"M-58 -166Q-34 -176 -18 -204H4Q-14 -170 -20 -162Z"), "#8FD06A", .8f);
    });

    static void Stone(SKCanvas canvas, SKPath stone)
    {
        canvas.Rimmed(stone, Fill.Down("#E3EAEA", "#AAB8BE", "#7F8F9C"), "#3A4A5E", 9);
        canvas.Inner(stone, SKColors.White, 4, 3, .55f);
    }
}
