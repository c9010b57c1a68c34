/*
 * Paints a night square in layers that are measured from Horizon, the height where the houses meet
 * the floor. Sky, stars and glow come first, then the far houses, a haze that pales them, the near
 * houses in front of it, and the floor with its pool of light. House builds a single front from
 * one row of the tables; Draw passes it the wall colours and the strength of the lit windows.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>The market square at night: lit houses, a warm glow behind the winners, and a floor that fades into the dark.</summary>
public sealed record LanternMarket(float Horizon) : Backdrop
{
    /// <summary>
    /// Heights here count from the top of the box, so the stars stay in place when Horizon changes,
    /// unlike the houses.
    /// </summary>
    static readonly (float X, float Y, float Size)[] s_Stars =
        [(70, 330, 5), (176, 250, 4), (250, 330, 6), (330, 200, 3), (410, 286, 4), (690, 250, 4), (764, 330, 5), (850, 300, 4), (936, 330, 6),
            (1020, 390, 4), (60, 440, 3), (1000, 470, 3)];

    /// <summary>
    /// X is the left edge, and Height runs from Horizon up to the eaves; the gable comes on top.
    /// </summary>
    static readonly (float X, float Width, float Height, string Roof)[] s_Far =
        [(-30, 150, 250, "#B04FB8"), (112, 130, 330, "#8C44C4"), (236, 150, 240, "#B04FB8"), (694, 150, 250, "#8C44C4"), (838, 130, 340, "#B04FB8"),
            (962, 150, 260, "#8C44C4")];

    static readonly (float X, float Width, float Height, string Roof)[] s_Near =
        [(-60, 170, 170, "#E0567A"), (370, 150, 190, "#E0567A"), (566, 150, 170, "#6C3AB8"), (980, 170, 180, "#E0567A")];

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        // Reaches 4 below Horizon, as the walls and the haze do, so that the floor, painted later,
        // overlaps them and leaves no gap.
        canvas.Fill(Shapes.Box(0, 0, w, Horizon + 4), Fill.Down("#1E0C48", "#41199A", "#8538CC", "#DF66B8", "#FFA98C"));
        foreach (var (x, y, size) in s_Stars) canvas.Fill(Shapes.Spark(x, y, size * 2), "#FFF3C9");
        canvas.Fill(Shapes.Circle(w / 2, Horizon - 250, 560), Fill.Out(("#FFEBA8", 0, .95f), ("#FFC06A", .35f, .5f), ("#FF9A6A", 1, 0)));
        foreach (var house in s_Far) House(canvas, house, "#9A4AD0", "#6D31AE", .8f);
        // Starts 420 above Horizon, just over the tallest far gable: 340 + .56 * 130 = 412.8. It
        // has to come before the near houses, or they would be veiled too.
        canvas.Fill(Shapes.Box(0, Horizon - 420, w, 424), Fill.Down(("#B45AD8", 0, 0), ("#C465D0", .6f, .4f), ("#E87AC0", 1, .55f)));
        foreach (var house in s_Near) House(canvas, house, "#6A34B4", "#43208A", 1);
        canvas.Fill(Shapes.Box(0, Horizon, w, h - Horizon), Fill.Down(("#7B3FC0", 0, 1), ("#4B2399", .18f, 1), ("#2B1259", 1, 1)));
        canvas.Fill(Shapes.Oval(w / 2, Horizon + 70, w * .62f, 120), Fill.Out(("#FFD27A", 0, .55f), ("#FFB46A", .6f, .2f), ("#FFB46A", 1, 0)));
    }

    void House(SKCanvas canvas, (float X, float Width, float Height, string Roof) house, string wall, string foot, float light)
    {
        var (x, width, height, roof) = house;
        var top = Horizon - height;
        canvas.Fill(Shapes.Box(x, top, width, height + 4), Fill.Down(wall, foot));
        // The chimney goes in before the gable, which then hides its lower end.
        canvas.Fill(Shapes.Box(x + width * .7f, top - width * .42f, 18, 50), foot);
        var gable = Shapes.Path($"""
            M{x - 14} {top + 8}Q{x - 8} {top} {x + width / 2 - 8} {top - width * .5f}
            Q{x + width / 2} {top - width * .56f} {x + width / 2 + 8} {top - width * .5f}Q{x + width + 8} {top} {x + width + 14} {top + 8}Z
            """);
        canvas.Fill(gable, roof);
        // Shades the right half of the roof: the box begins at the ridge and is cut to the gable.
        canvas.Within(gable, () => canvas.Fill(Shapes.Box(x + width / 2, top - width, width, width * 1.2f), Palette.Ink, .18f));
        canvas.Fill(Shapes.Circle(x + width / 2, top - width * .16f, 13), "#FFE08A", light);
        // A row needs 60 units of wall: a height of 170 gives two rows, 340 gives four.
        for (var row = 0; row * 72 + 60 < height; row++)
            for (var side = 0; side < 2; side++)
            {
                var window = Shapes.Round(x + width * (side == 0 ? .18f : .58f), top + 30 + row * 72, width * .24f, 42, 14);
                // Picks dark windows from position alone, so they stay the same at each drawing.
                // At X 112, row 0 left and row 3 right are dark. A negative X works too, as the
                // remainder is still 0 for multiples of 4.
                var dark = (row + side + (int)x) % 4 == 0;
                if (!dark) canvas.Fill(window, "#FFC46A", .5f, blur: 9);
                canvas.Fill(window, dark ? "#4B2399" : "#FFE493", dark ? .6f : light);
            }
    }
}
