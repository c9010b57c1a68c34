using SkiaSharp;

namespace Marrowick.Engine;

/// <summary>Glyphs of one font side by side, measured for letters of size 1; y points down from the baseline.</summary>
sealed record GlyphRun(FontFace Face, ushort[] Glyphs, SKPoint[] Places, float[] Advances, int[] Chars, byte Level)
{
    public float Width { get; set; }

    /// <summary>Distance of the run from the beginning of its line.</summary>
    public float Left { get; set; }
}
