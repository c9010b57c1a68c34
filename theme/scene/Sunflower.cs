using SkiaSharp;

namespace Marrowick;

/// <summary>Tall sunflower that can nod about its foot, the middle of the lower edge of its box.</summary>
public sealed record Sunflower : Look
{
    public override float Margin => 24;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, w / 130, () =>
    {
        var head = -h / (w / 130) + 66;
        var stem = Shapes.Path($"M0 0Q-10 {head * .5f} 0 {head}");
        canvas.Pole(stem, "#4FB04C", 10, Palette.Cocoa, 19);
        foreach (var (y, side) in ((float, int)[])[(head * .4f, 1), (head * .26f, -1)])
        {
            var leaf = Shapes.Path($"M{-4 * side} {y}Q{26 * side} {y - 44} {62 * side} {y - 26}Q{46 * side} {y + 10} {-4 * side} {y}Z");
            canvas.Rimmed(leaf, Fill.Down("#A6E45A", "#3F9F48"), Palette.Cocoa, 8);
            canvas.Line(Shapes.Path($"M{4 * side} {y - 5}Q{26 * side} {y - 20} {48 * side} {y - 22}"), SKColors.White, 3, .4f);
        }
        var petals = Shapes.Join(Enumerable.Range(0, 15).Select(i => Petal(head, i * 24)));
        canvas.Rimmed(petals, Fill.Between(head - 62, head + 62, "#FFE94F", "#FFA41C"), Palette.Cocoa, 10);
        canvas.Fill(Shapes.Circle(0, head, 32), "#B9660E");
        canvas.Fill(Shapes.Circle(0, head, 27), Fill.Down("#9A5A2C", "#5B3220"));
        for (var i = 0; i < 16; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var far = 5.6f * MathF.Sqrt(i);
            canvas.Fill(Shapes.Circle(sin * far, head + cos * far, 2.2f), "#E9A04A", .8f);
        }
    });

    static SKPath Petal(float y, float turn)
    {
        var petal = Shapes.Path($"M-9 {y - 24}Q-15 {y - 48} 0 {y - 63}Q15 {y - 48} 9 {y - 24}Z");
        petal.Transform(SKMatrix.CreateRotationDegrees(turn, 0, y));
        return petal;
    }
}
