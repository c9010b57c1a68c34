/*
 * Paints the fair from back to front, so the order of calls decides what hides what: the wheel's
 * feet, 96 below its hub, end at h - 30 and vanish behind the hill painted next. Most heights
 * count from h, which keeps the ground at the lower edge, while sparks and garland hang from the
 * top.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>The fair at dusk, with its wheel and its lamps.</summary>
public sealed record FairView : AlbumScene
{
    protected override void Paint(SKCanvas canvas, float h)
    {
        Back(canvas, h, "#4A3AA8", "#8A5BCB", "#E58ABF", "#FFC9A0");
        foreach (var (x, y, size) in ((float, float, float)[])[(150, 54, 4), (196, 36, 5), (240, 70, 4), (122, 88, 3.5f), (344, 84, 4)])
            canvas.Put(new Speck(Speck.Kind.Spark, SKColor.Parse("#FFF6C9")), x, y, size * 2);
        Wheel(canvas, 64, h - 126, 66);
        canvas.Fill(Shapes.Path($"M0 {h - 52}Q110 {h - 72} 220 {h - 48}T{Wide} {h - 58}V{h}H0Z"), Fill.Down("#8F62CC", "#6240A6"));
        Stand(canvas, new StripedTent(Hue.Coral), 308, h - 26, 122, 96);
        canvas.Fill(Shapes.Path($"M0 {h - 30}Q180 {h - 48} {Wide} {h - 26}V{h}H0Z"), Fill.Down("#7A54C0", "#4A2F8C"));
        canvas.Fill(Shapes.Path($"M140 {h - 38}H222L262 {h}H98Z"), Fill.Down("#FFD9A8", "#E59AB4"), .8f);
        // At half scale, -20 becomes -10 and the width becomes Wide + 20, so the garland overhangs
        // both sides by 10.
        canvas.At(0, -2, .5f, () => canvas.Look(new Garland(9), -20, 0, Wide * 2 + 40, 46));
    }

    static void Wheel(SKCanvas canvas, float x, float y, float radius) => canvas.At(x, y, 1, () =>
    {
        Glow(canvas, 0, 0, radius * 1.7f, "#FFB8D6", .6f);
        canvas.Line(Shapes.Path($"M0 0L-34 96M0 0L34 96"), "#6A48B4", 8);
        canvas.Pole(Shapes.Circle(0, 0, radius), "#FFE9A8", 2.6f, "#7F5AD0", 8);
        string[] lamps = ["#FFD25A", "#FF8FB4", "#7BEBF0", "#B6F55A", "#FF9A4A"];
        for (var i = 0; i < 10; i++)
        {
            // Ten cabins stand 36 degrees apart. They are shifted to the spoke's end, not turned,
            // so they stay upright; with i % 5, opposite ones share a colour.
            var (sin, cos) = MathF.SinCos(i / 10f * MathF.Tau + .2f);
            canvas.Line(Shapes.Path($"M0 0L{cos * radius} {sin * radius}"), "#C9A6F5", 2.4f, .9f);
            canvas.Fill(Shapes.Round(cos * radius - 10, sin * radius - 3, 20, 18, 6), lamps[i % 5]);
            canvas.Fill(Shapes.Round(cos * radius - 10, sin * radius - 5, 20, 6, 3), "#FFF6E2");
        }
        canvas.Fill(Shapes.Circle(0, 0, 10), "#FFD25A");
    });
}
