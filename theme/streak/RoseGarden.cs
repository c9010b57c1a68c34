/*
 * Paints the backdrop from back to front: hedge, garden, arch, roses. Draw works out one radius,
 * half the width less the margin of 128 on each side, and uses it for the gate and hands it to the
 * arch and the roses, so all three follow the same curve. The garden is painted over the hedge but
 * clipped to the gate. Leaves and roses come from generators with fixed seeds, so the picture is
 * the same at each drawing.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>The card streak's world: a white arch in a high hedge, with roses on it and the evening garden behind.</summary>
public sealed record RoseGarden : Backdrop
{
    /// <summary>
    /// The posts stand this far from the sides, and the half circle starts at this height. Its top
    /// lies at c_Spring - radius: with w = 1080 the radius is 412 and the top is at 148.
    /// </summary>
    const float c_Left = 128, c_Spring = 560;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        Hedge(canvas, w, h);
        var radius = w / 2 - c_Left;
        // The feet end 40 below the canvas, so the bottom edge of the gate stays out of sight.
        var gate = Shapes.Path($"M{c_Left} {h + 40}V{c_Spring}A{radius} {radius} 0 0 1 {w - c_Left} {c_Spring}V{h + 40}Z");
        canvas.Within(gate, () => Garden(canvas, w, h));
        canvas.Inner(gate, "#0B3A34", 22, 0, .35f);
        Arch(canvas, w, h, radius);
        Roses(canvas, w, h, radius);
    }

    static void Hedge(SKCanvas canvas, float w, float h)
    {
        canvas.Fill(Shapes.Box(0, 0, w, h), Fill.Down("#3FA65A", "#1F7F56", "#0F5A4A", "#0A4340"));
        var chance = new Xorshift(4);
        for (var i = 0; i < 900; i++)
        {
            // All four numbers are taken before the skip below, so changing the skipped area
            // leaves the other leaves where they are.
            float x = chance.Float(0, w), y = chance.Float(0, h), size = chance.Float(13, 25), turn = chance.Float(0, 360);
            if (x > 190 && x < w - 190 && y > 250) continue;
            var leaf = Shapes.Path($"M{x - size} {y}Q{x} {y - size * .8f} {x + size} {y}Q{x} {y + size * .8f} {x - size} {y}Z");
            canvas.Turned(turn, x, y, () => canvas.Fill(leaf, i % 3 == 0 ? "#8FE07A" : i % 3 == 1 ? "#2F9A5E" : "#0A4340", .34f));
        }
    }

    static void Garden(SKCanvas canvas, float w, float h)
    {
        canvas.Fill(Shapes.Box(0, 0, w, h), Fill.Down(("#FF9CC4", 0, 1), ("#FFC2C9", .16f, 1), ("#FFE9C0", .33f, 1),
            ("#FFF3D0", .38f, 1), ("#FFF3D0", 1, 1)));
        canvas.Rays(w / 2, 640, 760, 20, .42f);
        canvas.Fill(Shapes.Circle(w / 2, 640, 420), Fill.Out(("#FFFDF0", 0, .9f), ("#FFF6D0", 1, 0)));
        canvas.Fill(Shapes.Path($"M0 760Q140 690 270 736T540 720T820 730T{w} 720V{h}H0Z"),
            Fill.Between(700, 860, "#BFE9A0", "#7FD06A"));
        for (var i = 0; i < 9; i++) canvas.Look(Tree.Green, 110 + i * 100, 640 + i % 2 * 14, 84, 112);
        canvas.Fill(Shapes.Path($"M0 810Q{w / 2} 740 {w} 810V{h}H0Z"), Fill.Between(770, h, "#A2E56A", "#3FA95A", "#1B7A52", "#0F5A48"));
        canvas.Line(Shapes.Path($"M0 810Q{w / 2} 740 {w} 810"), "#E8FFB0", 8, .7f);
    }

    static void Arch(SKCanvas canvas, float w, float h, float radius)
    {
        const float wide = 44;
        // Same line as the gate but left open, so no stroke runs along the bottom.
        var inner = Shapes.Path($"M{c_Left} {h + 40}V{c_Spring}A{radius} {radius} 0 0 1 {w - c_Left} {c_Spring}V{h + 40}");
        canvas.At(0, 10, 1, () => canvas.Line(inner, Palette.Ink, wide + 14, .35f, 10));
        canvas.Pole(inner, "#FFFFFF", wide, "#2E6B5E", wide + 12);
        canvas.Line(inner, "#BFE0D6", 6, .9f);
        for (var y = c_Spring + 20; y < h; y += 88)
            foreach (var x in (float[])[c_Left, w - c_Left]) canvas.Line(Shapes.Path($"M{x - 20} {y}h40"), "#9CC9BC", 7);
        for (var i = 1; i < 12; i++)
        {
            // Steps of 15 degrees from left to right, with i = 6 at the top. 0 and 12 are left
            // out, as they would lie on the spring line.
            var (sin, cos) = MathF.SinCos(MathF.PI * i / 12);
            canvas.Line(Shapes.Path($"""
                M{w / 2 - cos * (radius - 20)} {c_Spring - sin * (radius - 20)}
                L{w / 2 - cos * (radius + 20)} {c_Spring - sin * (radius + 20)}
                """), "#9CC9BC", 7);
        }
    }

    static void Roses(SKCanvas canvas, float w, float h, float radius)
    {
        var chance = new Xorshift(8);
        for (var i = 0; i <= 13; i++)
        {
            if (i is 4 or 5) continue; // the clock hangs there
            // 0 and 13 sit where the posts meet the curve; the skipped 4 and 5 are at about 55 and
            // 69 degrees, left of the top.
            var (sin, cos) = MathF.SinCos(MathF.PI * i / 13);
            Place(w / 2 - cos * radius, c_Spring - sin * radius);
        }
        // The right side hangs 56 lower, so the roses on the two posts alternate.
        for (var y = c_Spring + 120; y < h; y += 128)
            foreach (var side in (int[])[-1, 1]) Place(w / 2 + side * radius, y + (side < 0 ? 0 : 56));

        void Place(float x, float y)
        {
            // The roses share one generator, so an added, removed or reordered call changes each
            // rose after it.
            var size = chance.Float(72, 112);
            x += chance.Float(-16, 16);
            var state = chance.Int(0, 5) == 0 ? Rose.State.Bud : Rose.State.Open;
            canvas.Turned(chance.Float(0, 360), x, y, () => canvas.Put(new Rose(state), x, y, size));
        }
    }
}
