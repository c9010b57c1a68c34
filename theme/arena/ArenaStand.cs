using SkiaSharp;

namespace Marrowick;

/// <summary>Inside the arena: rows of cheering animals around a ring of sand.</summary>
/// <param name="Ring">Height of the sand's far edge.</param>
/// <param name="Wide">Half the width of the sand.</param>
/// <param name="Tall">Half the height of the sand. It also tells how steeply the rows bend.</param>
public sealed record ArenaStand(float Ring, float Wide = 600, float Tall = 330, int Rows = 6) : Backdrop
{
    public override void Draw(SKCanvas canvas, float w, float h)
    {
        float middle = w / 2, deep = Ring + Tall;
        canvas.Fill(Shapes.Box(0, 0, w, h), Fill.Down(("#FF6E48", 0, 1), ("#FFB36A", .14f, 1), ("#FFE3A0", .3f, 1), ("#FFE3A0", 1, 1)));
        canvas.Rays(middle, Ring - 60, 1100, 20, .3f, "#FFF6CF");
        for (var row = Rows; row >= 0; row--)
        {
            float rx = Wide + row * 92, ry = Tall + row * 47;
            canvas.Fill(Shapes.Oval(middle, deep, rx + 8, ry + 8), "#7A1E24");
            canvas.Fill(Shapes.Oval(middle, deep, rx, ry), Fill.Between(deep - ry, deep, SKColor.Parse(row % 2 == 0 ? "#E8604A" : "#D84E42"),
                SKColor.Parse("#A83038")));
            if (row > 0) Crowd(canvas, middle, deep, rx - 40, ry - 26, row);
        }
        Wall(canvas, middle, deep);
        canvas.Fill(Shapes.Oval(middle, deep, Wide - 28, Tall - 34), Fill.Between(Ring + 30, Ring + Tall, "#FFF0C8", "#F7C67C"));
        canvas.Fill(Shapes.Box(0, deep, w, h - deep), Fill.Down("#F7C67C", "#E08A4A", "#B8443C", "#7A1E34", "#4A0F2A"));
    }

    static void Crowd(SKCanvas canvas, float x, float y, float rx, float ry, int row)
    {
        var seats = (int)(rx * MathF.PI / 56);
        for (var seat = 0; seat <= seats; seat++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * (seat + row % 2 * .5f) / seats);
            float px = x - cos * rx, py = y - sin * ry;
            if (px < -40 || px > x * 2 + 40) continue;
            var chance = (seat * 73 + row * 151 + seat * seat * 7) % 97;
            canvas.Look(new Fan(chance), px - 30, py - 30 - chance % 9, 60, 60);
        }
    }

    /// <summary>Draws the wall of the ring, over which hangs a striped cloth with scallops.</summary>
    void Wall(SKCanvas canvas, float x, float y)
    {
        const int stripes = 48;
        for (var i = 0; i < stripes; i++)
        {
            float a = MathF.PI * i / stripes, b = MathF.PI * (i + 1) / stripes;
            SKPoint p = At(a, 8), q = At(b, 8), r = At(b, -38), s = At(a, -38), drop = At((a + b) / 2, -66);
            canvas.Fill(Shapes.Path($"M{p.X} {p.Y}L{q.X} {q.Y}L{r.X} {r.Y}Q{drop.X} {drop.Y} {s.X} {s.Y}Z"), i % 2 == 0 ? "#FF6F61" : "#FFF6E2");
        }
        canvas.Line(Shapes.Oval(x, y, Wide + 8, Tall + 8), "#7A1E24", 8);

        SKPoint At(float turn, float more) => new(x - MathF.Cos(turn) * (Wide + more), y - MathF.Sin(turn) * (Tall + more));
    }
}
