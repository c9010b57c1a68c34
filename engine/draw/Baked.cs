using SkiaSharp;

namespace Marrowick.Engine;

/// <summary>A look as a ready bitmap.</summary>
/// <param name="Box">Where the bitmap lies, measured from the upper left corner of the look's box.</param>
public sealed record Baked(SKImage Image, SKRect Box, float Width, float Height, float Scale)
{
    public SKImage Image { get; private set; } = Image;

    /// <summary>Its making counts: until its first use it would be the oldest of all, and let go at once.</summary>
    internal long LastUsed { get; set; } = Environment.TickCount64;

    /// <summary>Let go: nobody may begin to use it any more.</summary>
    internal bool Gone { get; set; }

    /// <summary>Counted once: other threads ask for it while the image moves.</summary>
    internal long Bytes { get; } = Image.Width * Image.Height * 4L;

    internal bool IsFor(float width, float height, float scale) => !Gone && Width == width && Height == height && Scale == scale;

    /// <summary>The graphics card keeps the pixels from now on: a copy of them here would only take room.</summary>
    internal void MoveTo(GRContext card)
    {
        if (Image.IsTextureBacked || Image.ToTextureImage(card, false, false) is not { } moved) return;
        Image.Dispose();
        Image = moved;
    }
}
