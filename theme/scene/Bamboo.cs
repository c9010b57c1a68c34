using SkiaSharp;

namespace Marrowick;

/// <summary>One stalk from the foot of the box to its top, with leaves at some of its knots.</summary>
/// <param name="Number">Decides the looks of the stalk, so that no two neighbours are alike.</param>
public sealed record Bamboo(int Number = 0) : Look
{
    public Hue Hue { get; init; } = new("#D9F58A", "#7CC84A", "#2F8F4A", "#14562F");

    /// <summary>True for a stalk far away in the mist. It has no outline and no leaves.</summary>
    public bool Far { get; init; }

    public override float Margin => 120;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var lean = (Number * 37 % 9 - 4) * w * .22f;
        float X(float y) => w / 2 + lean * (1 - y / h) * (1 - y / h);
        var step = w * 3.1f;
        for (var y = h; y > -step; y -= step)
        {
            float top = y - step + w * .07f, a = X(y), b = X(top);
            var part = Shapes.Path($"""
                M{a - w * .5f} {y}Q{a - w * .4f} {(y + top) / 2} {b - w * .46f} {top}H{b + w * .46f}
                Q{a + w * .4f} {(y + top) / 2} {a + w * .5f} {y}Q{a} {y + w * .12f} {a - w * .5f} {y}Z
                """);
            if (!Far) canvas.Fat(part, Hue.Rim, w * .2f);
            canvas.Fill(part, Hue.Mid);
            canvas.Within(part, () =>
            {
                canvas.Line(Shapes.Path($"M{a - w * .22f} {y}L{b - w * .2f} {top}"), Hue.Light, w * .24f, .9f);
                canvas.Line(Shapes.Path($"M{a + w * .42f} {y}L{b + w * .4f} {top}"), Hue.Lip, w * .34f, .6f);
            });
            canvas.Line(Shapes.Path($"M{a - w * .46f} {y}Q{a} {y + w * .12f} {a + w * .46f} {y}"), Far ? Hue.Lip : Hue.Rim, w * .1f, Far ? .6f : 1);
        }
        if (Far) return;
        var knot = 0;
        for (var y = h - step * 2; y > -step * .5f; y -= step, knot++)
            if ((knot + Number) % 2 == 0) Twig(canvas, X(y), y, w, (knot / 2 + Number) % 2 == 0 ? 1 : -1);
    }

    void Twig(SKCanvas canvas, float x, float y, float w, int side) => canvas.At(x, y, w / 20, () =>
    {
        canvas.Scale(side, 1);
        canvas.Line(Shapes.Path($"M8 0Q30 -8 52 4"), Hue.Lip, 3);
        foreach (var (from, turn, far) in ((float, float, float)[])[(22, 62, 44), (34, 16, 56), (50, 40, 58), (46, 84, 46), (52, -4, 46)])
            canvas.At(from, -2, 1, () =>
            {
                canvas.RotateDegrees(turn);
                var leaf = Shapes.Path($"M0 0Q{far * .4f} -10 {far} 0Q{far * .4f} 8 0 0Z");
                canvas.Rimmed(leaf, Hue.Face, Hue.Rim, 3);
            });
    });
}
