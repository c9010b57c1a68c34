using SkiaSharp;

namespace Marrowick.Tests;

public class KeyHueTests
{
    [Fact]
    public void LocksAndKeysCanBeToldApartWithoutTheirColours()
    {
        var hues = Enum.GetValues<TypeModeLockKey>().Select(KeyHue.Of).ToList();
        foreach (var (i, one) in hues.Index())
            foreach (var other in hues[(i + 1)..])
            {
                Assert.InRange(Differing(new KeyIcon(one), new KeyIcon(other)), 100, 4356);
                Assert.InRange(Differing(new PadlockIcon(one), new PadlockIcon(other)), 100, 4356);
            }
    }

    /// <summary>Returns the number of pixels that only one of the two pictures covers, at their size on a covered card.</summary>
    static int Differing(Look one, Look other) => Covered(one).Zip(Covered(other)).Count(pair => pair.First != pair.Second);

    static IEnumerable<bool> Covered(Look look)
    {
        using var bitmap = new SKBitmap(66, 66);
        using var canvas = new SKCanvas(bitmap);
        look.Draw(canvas, 66, 66);
        return [.. bitmap.Pixels.Select(pixel => pixel.Alpha > 127)];
    }
}
