/*
 * Draws the player's picture on a rounded tile with a ring around it, in units of a hundredth of
 * the box's shorter side, measured from its middle. Frame decides three things: what is drawn
 * behind the tile, the ring's four colours, and which ornaments go on top. Around gives points
 * along the rounded square and so places the lamps, leaves and flames.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>A player's picture in the frame they earned. The box is the picture's; frame and ornaments stand around it.</summary>
public sealed record Portrait(string? Picture, Hue Ground, Portrait.Kind Frame = Portrait.Kind.Wood) : Look
{
    /// <summary>
    /// A new kind needs its own colours in Draw, or it falls into the golden ones there. It needs a
    /// case in Ornaments only if something is to lie on its ring.
    /// </summary>
    public enum Kind { Wood, Market, Laurel, Bakery, Lights, Garden, Sky, Rush, Champion, Gem, Sun }

    /// <summary>True for a crown over any frame, as leading players wear it, and false for none. Null leaves it to the frame.</summary>
    public bool? Crowned { get; init; }

    /// <summary>
    /// Leaves room for what stands outside the box: the crown begins 108 above the middle, while a
    /// square box ends at 50.
    /// </summary>
    public override float Margin => 280;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w, h) / 100, () =>
    {
        // Wings, flames and leaves come first, so that tile and ring cover their inner ends.
        if (Frame == Kind.Sky) Wings(canvas);
        if (Frame == Kind.Sun) Flames(canvas);
        if (Frame is Kind.Laurel or Kind.Champion) Leaves(canvas, Frame == Kind.Champion);
        // The tile's edge, at 52, lies under the ring drawn along 53, so no gap shows between
        // them.
        var tile = Shapes.Round(-52, -52, 104, 104, 34);
        canvas.Shadow(Shapes.Round(-60, -60, 120, 120, 40), 5, 4, .4f);
        canvas.Fill(tile, Ground.Face);
        canvas.Within(tile, () => canvas.Rays(0, 0, 80, 12, .3f));
        canvas.Inner(tile, Palette.Ink, 5, 3, .25f);
        // Without a picture the tile stays empty, with its rays and frame.
        if (Picture != null) canvas.Picture(Picture, 0, 2, 82, shadow: true);
        // Champion is the one kind not named here; it takes the golden colours of the last arm.
        var (light, mid, dark, rim) = Frame switch
        {
            Kind.Wood => ("#F8D09A", "#D8924E", "#A9602B", "#5B3220"),
            Kind.Market => ("#FF9A85", "#F5504F", "#B9233F", "#6B1030"),
            Kind.Laurel => ("#C4F57A", "#5CCB2C", "#1F8B2C", "#0F4F24"),
            Kind.Bakery => ("#FFE9B8", "#F3B765", "#CC7F36", "#7A4A22"),
            Kind.Lights => ("#B98CFF", "#7E4BDA", "#4E2599", "#2B1259"),
            Kind.Garden => ("#FFC4E0", "#FF7FB2", "#D8418F", "#6E1449"),
            Kind.Sky => ("#D9F6FF", "#6FC8F7", "#2E8FE0", "#12488F"),
            Kind.Rush => ("#FFC46A", "#FF7A2E", "#D63B28", "#6B1A10"),
            Kind.Gem => ("#E3FFFB", "#5FDDEA", "#1A9CC4", "#0A4A70"),
            Kind.Sun => ("#FFF08A", "#FFB21C", "#F5622A", "#8A2E06"),
            _ => ("#FFF6B0", "#FFCF3D", "#E88A0A", "#7A3403"),
        };
        var ring = Shapes.Round(-53, -53, 106, 106, 35);
        canvas.Pole(ring, Fill.Between(-60, 60, light, mid, dark), 12, rim, 18);
        canvas.Line(Shapes.Round(-56.5f, -56.5f, 113, 113, 38), SKColors.White, 1.8f, .7f);
        canvas.Line(Shapes.Round(-49, -49, 98, 98, 31), rim, 1.8f, .35f);
        Ornaments(canvas, rim);
        // The comparison binds before ??, so the frame is asked only when Crowned is null. False
        // takes the crown even from a champion.
        if (Crowned ?? Frame == Kind.Champion) canvas.Look(new CrownIcon(), -36, -108, 72, 72);
    });

    void Ornaments(SKCanvas canvas, string rim)
    {
        // Wood and Champion have no case: wood stays plain, and the champion's leaves and crown
        // are drawn by Draw.
        switch (Frame)
        {
            case Kind.Market: Roof(canvas); break;
            case Kind.Laurel: canvas.Picture("lady-beetle", 42, -48, 30, shadow: true); break;
            case Kind.Bakery:
                canvas.Sticker("croissant", -46, 48, 44, -12, .05f);
                canvas.Sticker("pretzel", 46, -48, 40, 12, .05f);
                break;
            case Kind.Lights:
                for (var i = 0; i < 12; i++)
                {
                    // A twelfth of the way round for each lamp: the first is at the top, the
                    // fourth at (53, 0) on the right.
                    var (x, y) = Around(i / 12f, 53);
                    canvas.Glow(x, y, 11, "#FFE58A", .8f);
                    canvas.Fill(Shapes.Circle(x, y, 5.4f), rim);
                    canvas.Fill(Shapes.Circle(x, y, 4.2f), "#FFF6B0");
                }
                break;
            case Kind.Garden:
                foreach (var (name, x, y, size) in ((string, float, float, float)[])[("hibiscus", -48, -46, 36), ("blossom", 50, -48, 28),
                    ("sunflower", 48, 46, 38), ("blossom", -50, 44, 30), ("rosette", -30, 54, 22)])
                    canvas.Picture(name, x, y, size, shadow: true);
                break;
            case Kind.Sky:
                foreach (var (x, y, size) in ((float, float, float)[])[(-42, 54, 54), (44, 54, 58), (0, 62, 44)])
                    canvas.Look(new Cloud(), x - size / 2, y - size * .3f, size, size * .54f);
                break;
            case Kind.Rush: canvas.Look(new RaceCart(null, Hue.Coral), -76, 14, 58, 61); break;
            case Kind.Gem:
                foreach (var (x, y) in ((float, float)[])[(0, -54), (54, 0), (0, 54), (-54, 0)]) Gem(canvas, x, y);
                break;
            case Kind.Sun: canvas.Look(SeasonCoin.Sun, -19, 36, 38, 38); break;
        }
    }

    /// <summary>Returns a point on the frame, clockwise from the middle of its upper edge.</summary>
    static (float X, float Y) Around(float at, float half)
    {
        // Takes the point on a circle and divides it by its length under the power 4.4, which
        // pushes the diagonals out to a rounded square. The middles of the sides stay at half: at
        // 0 gives (0, -half). For at = .125 and half = 53 the result is about (45.3, -45.3), where
        // a circle would give 37.5. Values past 1 simply go round again.
        var (sin, cos) = MathF.SinCos(at * MathF.Tau);
        var corner = MathF.Pow(MathF.Pow(MathF.Abs(sin), 4.4f) + MathF.Pow(MathF.Abs(cos), 4.4f), 1 / 4.4f);
        return (sin / corner * half, -cos / corner * half);
    }

    static void Roof(SKCanvas canvas)
    {
        // The gloss below repeats this outline, 50 wide to each side at -70 and 66 at -46, so
        // change both together.
        StripedRoof.Draw(canvas, 6, (50, -70), (66, -46), "#FF6F61", Palette.Cocoa, 5);
        canvas.Fill(Shapes.Path($"M-50 -70H50L66 -46H-66Z"), Fill.Down(("#FFFFFF", 0, .35f), ("#FFFFFF", 1, 0)));
        canvas.Put(new CoinIcon(), 0, -73, 22);
    }

    static void Leaves(SKCanvas canvas, bool golden)
    {
        foreach (var side in (int[])[-1, 1])
            for (var i = 0; i < 7; i++)
            {
                // Starts beside the middle of the lower edge, at .5, and climbs either side: from
                // .47 to .17 on the right, from .53 to .83 on the left.
                var at = .5f - side * (.03f + i * .05f);
                // The second point lies .01 further up the same side. The line between the two
                // gives the leaf's direction, and the 24 degrees added below tilt its tip outward.
                var ((x, y), (onX, onY)) = (Around(at, 66), Around(at - side * .01f, 66));
                var turn = MathF.Atan2(onY - y, onX - x) * 180 / MathF.PI + side * 24;
                canvas.Turned(turn, x, y, () =>
                {
                    var leaf = Shapes.Path($"M{x - 14} {y}Q{x} {y - 13} {x + 18} {y}Q{x} {y + 13} {x - 14} {y}Z");
                    canvas.Rimmed(leaf, golden ? Fill.Down("#FFF6B0", "#F59A12") : Fill.Down("#B6F55A", "#35A552"),
                        golden ? "#7A3403" : "#0F4F24", 4);
                });
            }
    }

    static void Wings(SKCanvas canvas) => canvas.Both(0, () =>
    {
        // The feathers fan out from (50, 4) at -76, -51, -26 and -1 degrees, with lengths of 50,
        // 43, 36 and 29. The lowest is the shortest and lies on top.
        for (var i = 0; i < 4; i++)
            canvas.Turned(-76 + i * 25, 50, 4, () =>
            {
                var far = 50 - i * 7f;
                var feather = Shapes.Path($"M52 -6Q{52 + far * .6f} -16 {52 + far} -2Q{52 + far * .6f} 12 52 12Z");
                canvas.Rimmed(feather, Fill.Down("#FFFFFF", "#BFE6FF"), "#12488F", 5);
            });
    });

    static void Flames(SKCanvas canvas)
    {
        using var builder = new SKPathBuilder();
        for (var i = 0; i < 40; i++)
        {
            // Turns between 76 and 60 from the middle, which makes 20 tips. The number of points
            // must stay even, or two outer points would meet where the path closes.
            var (x, y) = Around(i / 40f, i % 2 == 0 ? 76 : 60);
            if (i == 0) builder.MoveTo(x, y);
            else builder.LineTo(x, y);
        }
        builder.Close();
        var flames = builder.Detach();
        canvas.Shadow(flames, 4, 4, .35f);
        // The dark shape is drawn fatter than the coloured one over it, so an outline remains.
        canvas.Fat(flames, "#8A2E06", 8);
        canvas.Fat(flames, Fill.Down("#FFD24A", "#F5622A"), 2.5f);
    }

    static void Gem(SKCanvas canvas, float x, float y)
    {
        var gem = Shapes.Path($"M{x} {y - 12}L{x + 10} {y}L{x} {y + 12}L{x - 10} {y}Z");
        canvas.Rimmed(gem, Fill.Down("#FFFFFF", "#35C9D6"), "#0A4A70", 5);
        // The pale facet covers 14 of the gem's 20 in width and leaves a darker strip on the
        // right.
        canvas.Fill(Shapes.Path($"M{x} {y - 12}L{x + 4} {y}L{x} {y + 12}L{x - 10} {y}Z"), SKColors.White, .4f);
    }
}
