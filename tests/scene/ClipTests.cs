/*
 * Draws a clipped frame with an oversized picture into a bitmap and reads single pixels to see
 * where the picture shows. The test places its spots in the frame's own coordinates and takes them
 * through the world to the window, so the same four spots serve for turned and stretched frames.
 */
using SkiaSharp;

namespace Marrowick.Tests;

public class ClipTests
{
    sealed record Red : Look
    {
        public override void Draw(SKCanvas canvas, float width, float height) => canvas.Clear(SKColors.Red);
    }

    /// <summary>A red picture is larger than its frame. seen lists the places where it must show: "beyond" is outside the frame.</summary>
    [Theory]
    [InlineData("box", 0, 1, 1, "middle corner edge")]
    [InlineData("round", 0, 1, 1, "middle edge")]
    [InlineData("round", 90, 1, 1, "middle edge")]
    [InlineData("round", 0, 1.5f, .5f, "middle edge")]
    [InlineData("round", 45, 1, 1, "middle edge")]
    [InlineData("hole", 0, 1, 1, "corner beyond")]
    [InlineData("hole", 90, 1, 1, "corner beyond")]
    public void OnlyWhatLiesInTheFrameShows(string shape, float turn, float scaleX, float scaleY, string seen)
    {
        using var surface = SKSurface.Create(new SKImageInfo(540, 960));
        var world = new World();
        var frame = world.Root.Add(new Rect(400, 400) { Position = new Vector2(100, 50), Rotation = turn, Scale = new Vector2(scaleX, scaleY) });
        frame.Clip = shape == "box" ? Clip.Box : shape == "hole" ? Clip.Hole : Clip.Round(100);
        frame.Add(new Image(new Red(), 500, 500));
        world.Draw(surface.Canvas, 540, 960);
        using var pixels = surface.PeekPixels();
        // The frame reaches 200 from its middle and the picture 250, so 215 is outside the one and
        // inside the other. The corner at 194 is about 133 from the centre of a rounding of 100,
        // hence cut off. The query runs when the names are joined, while pixels is still open.
        var shown = new (string Name, Vector2 Place)[] { ("middle", new(0, 0)), ("corner", new(194, 194)), ("edge", new(0, 194)), ("beyond", new(0, 215)) }.Where(spot =>
        {
            var at = world.ToWindow(frame.ToWorld(spot.Place));
            return pixels.GetPixelColor((int)at.X, (int)at.Y) == SKColors.Red;
        });
        Assert.Equal(seen, string.Join(' ', shown.Select(static spot => spot.Name)));
    }
}
