using SkiaSharp;

namespace Marrowick;

/// <summary>Draws what grows and lies on the ground before the stall, larger towards the player.</summary>
static class Turf
{
    /// <summary>Returns places on the ground, from back to front, with the size that things have there. The way stays free.</summary>
    public static IEnumerable<(float X, float Y, float Size)> Places(int seed, int count, float from, float foot = World.Height,
        bool free = true, float way = 1340)
    {
        var chance = new Xorshift(seed);
        for (var i = 0; i < count; i++)
        {
            var y = from + (foot - from) * (i + chance.Float(0, .9f)) / count;
            var x = chance.Float(-10, World.Width + 10);
            var size = .42f + (y - 1240) * .0011f;
            if (free && MathF.Abs(x - World.Width / 2) < Way.Half(y, way) + 26 * size) continue;
            yield return (x, y, size * chance.Float(.8f, 1.15f));
        }
    }

    /// <summary>Draws tufts of grass, and a flower now and then.</summary>
    public static void Grow(SKCanvas canvas, int seed, int count, string dark, string light, string[] flowers, float from = 1270,
        float foot = World.Height, float way = 1340)
    {
        var i = 0;
        foreach (var (x, y, size) in Places(seed, count, from, foot, way: way))
        {
            canvas.At(x, y, size, () =>
            {
                if (flowers.Length > 0 && i % 3 == 0) Flower(canvas, flowers[i / 3 % flowers.Length]);
                else Tuft(canvas, i % 2 == 0 ? dark : light);
            });
            i++;
        }
    }

    /// <summary>Draws grass that hangs over both edges of the way.</summary>
    public static void Edge(SKCanvas canvas, string dark, string light, float from = 1340, float foot = World.Height)
    {
        var i = 0;
        for (var y = from + 34; y < foot; i++)
        {
            var size = .4f + (y - from + 100) * .0011f;
            foreach (var side in (int[])[-1, 1])
                canvas.At(World.Width / 2 + side * (Way.Half(y, from) + (16 + i * 7 % 5 * 3) * size), y + (side + 1) * 7, size, () =>
                    Tuft(canvas, i % 2 == 0 ? dark : light));
            y += 30 * size + i * 13 % 20 * size;
        }
    }

    public static void Tuft(SKCanvas canvas, string colour) =>
        canvas.Fill(Shapes.Path($"M-15 2Q-16 -16 -29 -25Q-10 -22 -6 -8Q-9 -28 -3 -44Q4 -28 4 -9Q8 -24 25 -32Q15 -16 15 2Q0 7 -15 2Z"), colour);

    public static void Flower(SKCanvas canvas, string colour)
    {
        canvas.Line(Shapes.Path($"M0 2Q-3 -12 0 -26"), "#2E8A3C", 5);
        canvas.Fill(Shapes.Path($"M0 -4Q-16 -6 -20 -18Q-4 -18 0 -4ZM0 0Q14 -2 18 -12Q4 -14 0 0Z"), "#3FA94A");
        var petals = Shapes.Petals(0, -35, 5, 10, 8.5f);
        canvas.At(0, 3, 1, () => canvas.Fill(petals, Palette.Ink, .22f));
        canvas.Fill(petals, colour);
        canvas.Fill(Shapes.Circle(0, -35, 6.5f), colour == "#FFD23A" ? "#E8820E" : "#FFC52E");
    }
}
