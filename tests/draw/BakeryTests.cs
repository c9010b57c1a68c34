/*
 * Checks that Bakery reuses bitmaps for equal looks and trims them to what was drawn, and that
 * Pictures answers for unknown names. Dot is the look under test: as a record it is equal to
 * another with the same values, which lets a fresh copy find the cached bitmap.
 */
using SkiaSharp;

namespace Marrowick.Tests;

public class BakeryTests
{
    sealed record Dot(float X, float Y, string Colour = "#FF0000") : Look
    {
        /// <summary>
        /// The box may reach up to 50 outside the look's area, as the cases with -40 and -50 do;
        /// drawing further out is not covered.
        /// </summary>
        public override float Margin => 50;

        public override void Draw(SKCanvas canvas, float width, float height) => canvas.Fill(Shapes.Box(X, Y, 10, 20), Colour);
    }

    [Fact]
    public void EqualLooksShareOneBitmapAndChangedCopiesGetTheirOwn()
    {
        var red = new Dot(5, 5);
        var first = Bakery.Get(red, 100, 100, 1);
        Assert.Same(first, Bakery.Get(new Dot(5, 5), 100, 100, 1));

        var green = red with { Colour = "#00FF00" };
        using var pixels = Bakery.Get(green, 100, 100, 1).Image.PeekPixels();
        Assert.Equal(SKColor.Parse("#00FF00"), pixels.GetPixelColor(5, 5));

        // The box is 10 wide, so at scale 2 the trimmed image has 20 pixels. Each scale has its
        // own bitmap, and the one for scale 1 must survive.
        Assert.Equal(20, Bakery.Get(red, 100, 100, 2).Image.Width);
        Assert.Same(first, Bakery.Get(red, 100, 100, 1));
    }

    [Theory]
    [InlineData(5, 5, 1)]
    [InlineData(-40, 30, 2)]
    [InlineData(92, -50, .5f)]
    public void EmptyMarginsAreCutWithoutMovingThePicture(float x, float y, float scale)
    {
        var baked = Bakery.Get(new Dot(x, y), 100, 100, scale);
        // Box is in the look's own units at every scale tried: at .5 it is still 10 by 20.
        Assert.Equal(SKRect.Create(x, y, 10, 20), baked.Box);
    }

    [Fact]
    public void UnknownPicturesGetAPlaceholderAndOldNamesStillWork()
    {
        Assert.False(Pictures.Has("no-such-thing"));
        Assert.Equal(128, Pictures.Get("no-such-thing").CullRect.Width);
        Assert.Same(Pictures.Get("fox"), Pictures.Get("fox"));
        Assert.True(Pictures.Get("adult").ApproximateOperationCount > 3);
    }
}
