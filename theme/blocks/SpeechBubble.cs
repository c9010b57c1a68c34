/*
 * Paints a rounded body and a triangular tip from Pointer, which overlap by 5. Both are joined for
 * the rim, so that it runs round them as one outline, and the body's fill then covers the seam.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Speech bubble that points at what it tells about. A cream one has a golden edge.</summary>
public sealed record SpeechBubble(Hue Hue, SpeechBubble.Side Points = SpeechBubble.Side.Down) : Look
{
    public enum Side { Down, Up, Left, Right }

    /// <summary>Where the tip stands, from left (0) to right (1), or from top to bottom.</summary>
    public float Tip { get; init; } = .5f;

    public override float Margin => 50;
    public override bool FollowsReader => true;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var radius = MathF.Min(Hue == Hue.Cream ? 46 : 28, h / 2);
        // The tip follows the shorter side: 100 gives 22, while 60 gives 13.2 and is raised to 16.
        var size = Math.Clamp(MathF.Min(w, h) * .22f, 16, 28);
        var body = Shapes.Loaf(0, 0, w, h, radius, 3);
        var tip = Pointer(w, h, size);
        canvas.Shadow(body, 8, 8, .4f);
        canvas.Fat(Shapes.Join(body, tip), Hue.Rim, Hue == Hue.Cream ? 16 : 10);
        if (Hue == Hue.Cream) canvas.Fat(Shapes.Join(body, tip), Hue.Gold.Mid, 6);
        canvas.Fill(body, Hue.Face);
        canvas.Inner(body, SKColors.White, 4, 2, .6f);
        // Cream bubbles, and tips of 20 or less, get no fill here and keep the colour painted by
        // Fat.
        if (Hue != Hue.Cream && size > 20) canvas.Fill(tip, Points == Side.Up ? Hue.Light : Hue.Mid);
    }

    /// <summary>
    /// Tip is a share of the side the pointer stands on, so x matters only for Up and Down, y only
    /// for Left and Right.
    /// </summary>
    SKPath Pointer(float w, float h, float s)
    {
        float x = w * Tip, y = h * Tip;
        return Points switch
        {
            Side.Up => Shapes.Path($"M{x - s} 5L{x} {-s}L{x + s} 5Z"),
            Side.Left => Shapes.Path($"M5 {y - s}L{-s} {y}L5 {y + s}Z"),
            Side.Right => Shapes.Path($"M{w - 5} {y - s}L{w + s} {y}L{w - 5} {y + s}Z"),
            _ => Shapes.Path($"M{x - s} {h - 5}L{x} {h + s}L{x + s} {h - 5}Z"),
        };
    }
}
