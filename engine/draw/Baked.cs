using SkiaSharp;

namespace Marrowick.Engine;

/// <summary>A look as a ready bitmap.</summary>
/// <param name="Box">Where the bitmap lies, measured from the upper left corner of the look's box.</param>
public sealed record Baked(SKImage Image, SKRect Box, float Width, float Height, float Scale)
{
    public SKImage Image { get; private set; } = Image;

    /// <summary>
    /// Milliseconds of the system's clock at the last use. Making the bitmap counts as a use, or a new bitmap would be the oldest and go at
    /// once.
    /// </summary>
    internal long LastUsed { get; set; } = Environment.TickCount64;

    /// <summary>True once the bitmap was let go, so that nobody may begin to use it.</summary>
    internal bool Gone { get; set; }

    /// <summary>
    /// Size of the bitmap in bytes. It is computed only once, because other threads read it while the image moves to the graphics card.
    /// </summary>
    internal long Bytes { get; } = Image.Width * Image.Height * 4L;

    internal bool IsFor(float width, float height, float scale) => !Gone && Width == width && Height == height && Scale == scale;

    /// <summary>Moves the pixels to the graphics card. A copy of them here would only take room.</summary>
    internal void MoveTo(GRContext card)
    {
        if (Image.IsTextureBacked || Image.ToTextureImage(card, false, false) is not { } moved) return;
        Image.Dispose();
        Image = moved;
    }
}
