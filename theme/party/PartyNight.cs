/*
 * Paints a winter night from far to near: sky and stars, a distant ridge with pines, cottages, the
 * near snow with a pool of light, garlands, and falling flakes over everything. Land, trees and
 * cottages stand at fixed numbers, which span about 1080 units, while garlands and flakes spread
 * with w.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>The holiday party's world: a clear night over the snowed-in square, under strings of lamps.</summary>
public sealed record PartyNight : Backdrop
{
    public override void Draw(SKCanvas canvas, float w, float h)
    {
        canvas.Fill(Shapes.Box(0, 0, w, h), Fill.Down(("#0B1A4F", 0, 1), ("#1B3A8C", .34f, 1), ("#3E6CC4", .58f, 1),
            ("#A9C6F5", .72f, 1), ("#A9C6F5", 1, 1)));
        Land.Stars(canvas, 120, h * .5f);
        canvas.Fill(Shapes.Circle(w / 2, h * .5f, 720), Fill.Out(("#D9E8FF", 0, .62f), ("#8FB6F5", .45f, .34f), ("#5C8AE0", 1, 0)));
        Land.Below(canvas, $"M-20 1130Q200 1030 430 1110T860 1080T1100 1100", "#C9D9FB", "#8FACE8", "#FFFFFF", h);
        foreach (var (x, foot, tall) in ((float, float, float)[])[(40, 1150, 240), (1044, 1150, 250), (300, 1110, 130), (790, 1106, 130)])
            canvas.Stand(new Pine("#2F8F86", "#155A66", Snowy: true), x, foot, tall * .7f, tall);
        House(canvas, 166, 1190, 220, "#F28A7A", "#6A3A7A");
        House(canvas, 918, 1180, 220, "#F2B45A", "#8C3B4F");
        Land.Below(canvas, $"M-20 1260Q540 1110 1100 1260", "#FFFFFF", "#8FB0EC", "#FFFFFF", h);
        canvas.Fill(Shapes.Oval(w / 2, 1330, 520, 130), Fill.Out(("#FFF6D6", 0, .9f), ("#FFF6E2", 1, 0)));
        // Two garlands make each row: one from -20 to the middle, the next from there to 20 past
        // the right edge.
        foreach (var (y, sag) in ((float, float)[])[(150, 60), (250, 85)])
            foreach (var x in (float[])[-20, w / 2]) canvas.Look(new Garland(8), x, y, w / 2 + 20, sag);
        // The fixed seed repeats the same snow at each draw. Numbers are taken in the order x, y,
        // radius, opacity, so another order would move the flakes.
        var chance = new Xorshift(21);
        for (var i = 0; i < 110; i++)
            canvas.Fill(Shapes.Circle(chance.Float(0, w), chance.Float(0, h), chance.Float(3, 9)), SKColors.White, chance.Float(.45f, .95f));
    }

    static void House(SKCanvas canvas, float x, float foot, float wide, string wall, string roof) =>
        canvas.Stand(new Cottage(wall, roof, Lit: true, Snowy: true), x, foot, wide, wide * 1.2f);
}
