/*
 * Paints the hall from back to front: the wall with its rays, a rack of pigeonholes at either
 * side, the counter's front, and last its top with a shadow. The heights hang on Counter, while
 * the width only moves the right rack and stretches the rest.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>The daily missions' world: the sunny hall of the post office. Its counter ends 700 below the top.</summary>
public sealed record PostRoom : Backdrop
{
    public const float Counter = 600;

    static readonly string[] s_Letters = ["#FFFFFF", "#FFB3C6", "#9FDCFF", "#FFE08A", "#B9EE9A"];

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        canvas.Fill(Shapes.Box(0, 0, w, h), Fill.Down("#FFE36B", "#FFC42E", "#F59A12"));
        canvas.Rays(w / 2, Counter - 120, 1100, 20, .22f);
        // Each rack is 330 wide and runs 30 over its side of the canvas: at a width of 1080 the
        // right one spans 780 to 1110.
        Pigeonholes(canvas, -30);
        Pigeonholes(canvas, w - 300);
        canvas.Fill(Shapes.Box(0, Counter, w, h - Counter), Fill.Down("#F7A81E", "#E8820E", "#D96F06"));
        Scales.Draw(canvas, w, h - Counter, Counter + 70, .09f);
        canvas.Shadow(Shapes.Box(-20, Counter - 20, w + 40, 60), 20, 14, .35f);
        // This dark band is 6 higher and 6 lower than the wood painted over it, which leaves an
        // outline above and below.
        canvas.Fill(Shapes.Box(-20, Counter - 26, w + 40, 66), Palette.Cocoa);
        canvas.Fill(Shapes.Box(-20, Counter - 20, w + 40, 54), Fill.Down("#FFE9BE", "#E3A363", "#B5713C"));
        canvas.Fill(Shapes.Box(-20, Counter - 20, w + 40, 7), SKColors.White, .6f);
    }

    static void Pigeonholes(SKCanvas canvas, float x)
    {
        const float y = 176;
        Wood.Plank(canvas, x, y, 330, 300, 18, "#E8A863", "#A9602B");
        // Seeded by position, so a rack shows the same letters at each redraw and the two racks
        // differ. Turns and colours are drawn from one sequence, so one more call to it changes
        // the letters that follow.
        var chance = new Xorshift((int)x);
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 4; column++)
            {
                // Four columns of 77 and three rows of 94 fill the plank: the last hole ends at
                // 313 of 330 across and at 286 of 300 down.
                float left = x + 14 + column * 77, top = y + 14 + row * 94;
                var hole = Shapes.Round(left, top, 68, 84, 10);
                canvas.Fill(hole, Fill.Down("#5A2E1C", "#8A4A2C"));
                canvas.Within(hole, () =>
                {
                    for (var i = 0; i < 3; i++)
                    {
                        var turn = chance.Float(-14, 14);
                        // Each letter lies further right and lower than the one before. The third
                        // reaches past the hole, whose clip cuts it off.
                        var letter = Shapes.Round(left + 6 + i * 8, top + 30 + i * 12, 60, 60, 5);
                        canvas.Turned(turn, left + 34, top + 60, () =>
                        {
                            canvas.Shadow(letter, 3, 3, .35f);
                            canvas.Fill(letter, chance.Of(s_Letters)!);
                        });
                    }
                });
                canvas.Inner(hole, Palette.Ink, 8, 4, .5f);
            }
    }
}
