/*
 * Requires a contrast of at least 4.5 between the colour of small texts and what lies behind or
 * around them.
 */
using SkiaSharp;

namespace Marrowick.Tests;

public class LettersTests
{
    [Fact]
    public void SmallTextsCanBeReadWithWeakEyes()
    {
        SKColor[] sheets = [Palette.Cream, Palette.Butter, Palette.Well];
        foreach (var sheet in sheets) Assert.InRange(Contrast(Letters.Note().Fill, sheet), 4.5, 21);
        foreach (var hue in (Hue[])[Hue.Leaf, Hue.Gold, Hue.Coral, Hue.Lagoon, Hue.Plum, Hue.Rose, Hue.Grey, Hue.Silver, Hue.Bronze])
            Assert.InRange(Contrast(Letters.On(hue).Fill, Letters.On(hue).Outline), 4.5, 21);
    }

    /// <summary>
    /// The order of the colours doesn't matter; black and white give 1.05 / .05 = 21, the upper
    /// bound above.
    /// </summary>
    static double Contrast(SKColor one, SKColor other)
    {
        var (a, b) = (Light(one), Light(other));
        return (Math.Max(a, b) + .05) / (Math.Min(a, b) + .05);
    }

    static double Light(SKColor colour) => .2126 * Linear(colour.Red) + .7152 * Linear(colour.Green) + .0722 * Linear(colour.Blue);

    /// <summary>
    /// Undoes the sRGB curve, whose straight part ends just above 10 of 255.
    /// </summary>
    static double Linear(byte part) => part <= 10 ? part / 255.0 / 12.92 : Math.Pow((part / 255.0 + .055) / 1.055, 2.4);
}
