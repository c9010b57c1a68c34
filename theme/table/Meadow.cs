/*
 * Draws a fixed list of plant pictures, each turned about its own middle, mostly along the lower
 * edge and the sides of the box.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Clover, grass and flowers around a card.</summary>
public sealed record Meadow : Look
{
    /// <summary>
    /// X and Y are shares of the box, but Size is not: a larger card spreads the plants without
    /// enlarging them. Later entries lie over earlier ones.
    /// </summary>
    static readonly (string Picture, float X, float Y, float Size, float Turn)[] s_Plants =
    [
        ("herb", .04f, .9f, 96, -70), ("herb", .97f, .86f, 96, 20), ("seedling", .28f, .99f, 84, -8), ("seedling", .74f, .99f, 84, 10),
        ("four-leaf-clover", .5f, 1.0f, 78, 0), ("blossom", .08f, 1.0f, 62, 0), ("blossom", .93f, .99f, 56, 30),
        ("seedling", .03f, .62f, 62, -40), ("seedling", .97f, .56f, 62, 40), ("four-leaf-clover", .02f, .1f, 54, -20), ("blossom", .97f, .08f, 48, 0)];

    public override float Margin => 70;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        foreach (var (picture, x, y, size, turn) in s_Plants)
            canvas.Turned(turn, w * x, h * y, () => canvas.Picture(picture, w * x, h * y, size, shadow: true));
    }
}
