/*
 * Draws the cardboard and a dull field, then crosses two chains over it, clipped a little inside
 * the card's edge so that no link sticks out. Draw calls Chain once for each diagonal; the rising
 * one comes second and lies on top.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Card in chains. The padlock is an icon of its own, 150 wide, in the middle at 45 % of the height.</summary>
public sealed record CardLock : Look
{
    const int c_Links = 9;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        CardSheet.Shadow(canvas, w, h);
        var field = CardSheet.Draw(canvas, w, h, "#9A6230", Fill.Down("#FFFFFF", "#FFF3DA"));
        CardSheet.Field(canvas, field, w, Fill.Down("#D9D6EE", "#A9A5D0"), "#8C86BD");
        canvas.Within(Shapes.Round(4, 4, w - 8, h - 8, 26), () =>
        {
            Chain(canvas, w, h, falling: true);
            Chain(canvas, w, h, falling: false);
        });
    }

    static void Chain(SKCanvas canvas, float w, float h, bool falling)
    {
        float across = w - 8, down = h - 8, length = across * .17f;
        // The angle follows the card's real diagonal, so links stay in line at any proportion: 200
        // x 258 gives atan2(250, 192), about 52 degrees, negative for the rising chain.
        var turn = MathF.Atan2(falling ? down : -down, across) * 180 / MathF.PI;
        for (var i = 0; i < c_Links; i++)
        {
            var t = (i + .5f) / c_Links;
            float x = 4 + across * t, y = 4 + down * (falling ? t : 1 - t);
            // Even links are broad and odd ones thin, as if seen from the side.
            var thick = i % 2 == 1 ? 8 : 18;
            var link = Shapes.Round(x - length / 2, y - thick / 2f, length, thick, 9);
            canvas.Turned(turn, x, y, () => canvas.Pole(link, "#C9D0EA", 6, "#3C3560", 12));
        }
    }
}
