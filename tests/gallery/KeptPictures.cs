using SkiaSharp;

namespace Marrowick.Gallery;

/// <summary>Writes the pictures that the repository keeps: the screens of its first page, and the icon of the published game.</summary>
static class KeptPictures
{
    const int c_Screen = 432, c_Icon = 256;

    public static readonly string[] Screens = ["board", "home", "album", "rush-race-1"];

    static readonly string s_Folder = Assets.Source("art");

    /// <param name="folder">Folder with the drawn pages of these screens.</param>
    public static void Keep(string folder)
    {
        foreach (var screen in Screens)
        {
            using var drawn = SKBitmap.Decode(Path.Combine(folder, screen + ".png"));
            using var small = drawn.Resize(new SKSizeI(c_Screen, c_Screen * drawn.Height / drawn.Width), new SKSamplingOptions(SKCubicResampler.Mitchell));
            Write($"screens/{screen}.webp", [], small.Encode(SKEncodedImageFormat.Webp, 75).ToArray());
        }
        KeepIcon();
    }

    /// <summary>Writes the icon for Windows and for macOS: the same picture, each with a file header of its own.</summary>
    static void KeepIcon()
    {
        using var surface = SKSurface.Create(new SKImageInfo(c_Icon, c_Icon));
        new CoinIcon().Draw(surface.Canvas, c_Icon, c_Icon * .96f);
        using var image = surface.Snapshot();
        var picture = image.Encode(SKEncodedImageFormat.Png, 100).ToArray();
        Write("icon.ico", [0, 0, 1, 0, 1, 0, 0, 0, 0, 0, 1, 0, 32, 0, .. BitConverter.GetBytes(picture.Length), 22, 0, 0, 0], picture);
        Write("icon.icns", [.. "icns"u8, .. Length(picture.Length + 16), .. "ic08"u8, .. Length(picture.Length + 8)], picture);

        static byte[] Length(int bytes) => [.. BitConverter.GetBytes(bytes).Reverse()];
    }

    static void Write(string name, byte[] head, byte[] picture) => File.WriteAllBytes(Path.Combine(s_Folder, name), [.. head, .. picture]);
}
