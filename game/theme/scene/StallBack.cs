/*
 * Paints what lies behind the keeper: ground shadow, two posts, the glowing room and a shelf of
 * four cards. The origin is the middle of the ground line, so heights are negative, and the scale
 * comes from the width alone. The shelf is drawn last, to pass in front of the cards' lower edges.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>The stall behind its keeper: posts, glow, shelf with cards. Drawn around the middle of the ground line, see <see cref="MarketStall"/>.</summary>
sealed record StallBack : Look
{
    static readonly string[] s_Cards = ["octopus", "strawberry", "rocket", "violin"];

    public override float Margin => 60;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, w / MarketStall.NaturalWidth, () =>
    {
        canvas.Fill(Shapes.Oval(0, 4, 370, 42), "#1F5A2E", .45f, blur: 10);
        Wood.Plank(canvas, -285, -560, 34, 560, 8);
        Wood.Plank(canvas, 251, -560, 34, 560, 8);
        var room = Shapes.Round(-255, -540, 510, 400, 6);
        canvas.Fill(room, Fill.Down("#6A2E58", "#A6496A", "#E58A5A"));
        canvas.Inner(room, Palette.Ink, 30, 14, .5f);
        canvas.Fill(Shapes.Oval(0, -330, 240, 170), Fill.Out(("#FFE08A", 0, .85f), ("#FFE08A", 1, 0)));
        for (var i = 0; i < s_Cards.Length; i++)
        {
            // Taking off 1.5 centres four cards, at -177, -59, 59 and 177.
            var x = (i - 1.5f) * 118;
            var card = new CardFront(s_Cards[i]);
            // Each card turns about the middle of its lower edge, -471.5 + 113.5 = -358, so it
            // tilts without leaving the shelf.
            canvas.Turned(i % 2 == 1 ? 3 : -3, x, -358, () => canvas.Look(card, x - 44, -471.5f, 88, 113.5f));
        }
        Wood.Plank(canvas, -252, -356, 504, 20, 6, "#E8A863", "#B06A32");
    });
}
