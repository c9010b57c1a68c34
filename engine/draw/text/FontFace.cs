using HarfBuzzSharp;
using SkiaSharp;

namespace Marrowick.Engine;

/// <summary>One font file, ready for shaping and drawing. Unchanging, so all threads share it.</summary>
public sealed class FontFace
{
    const int c_Unit = 4096;

    readonly Font m_Shaping;
    readonly SKFont m_Font;

    /// <param name="factor">Size of its letters compared with the one asked for, to match the other fonts.</param>
    /// <param name="bold">Extra stroke around the letters, as a share of the size.</param>
    /// <param name="leading">Distance of its lines compared with those of the other fonts.</param>
    public FontFace(SKTypeface typeface, float factor = 1, float capHeight = .7f, float bold = 0, float leading = 1)
    {
        Typeface = typeface;
        Factor = factor;
        m_Font = new SKFont(typeface);
        CapHeight = capHeight * factor;
        Bold = bold;
        Leading = leading;
        var face = new Face(FileOf(typeface, out var index), index);
        m_Shaping = new Font(face);
        m_Shaping.SetFunctionsOpenType();
        m_Shaping.SetScale(c_Unit, c_Unit);
    }

    public SKTypeface Typeface { get; }
    public float Factor { get; }
    public float Bold { get; }
    public float Leading { get; }

    /// <summary>Height of capitals for letters of size 1.</summary>
    public float CapHeight { get; }

    /// <summary>
    /// Returns the font's file where it lies in memory. Copying some fonts would take longer than a frame, and twice the memory.
    /// </summary>
    static Blob FileOf(SKTypeface typeface, out int index)
    {
        var file = typeface.OpenStream(out index);
        if (file == null) return Blob.Empty;
        if (file.GetMemoryBase() is not 0 and var place) return new Blob(place, file.Length, MemoryMode.ReadOnly, file.Dispose);
        var copy = SKData.Create(file);
        return new Blob(copy.Data, (int)copy.Size, MemoryMode.ReadOnly, copy.Dispose);
    }

    public bool Has(int codepoint) => m_Font.ContainsGlyph(codepoint);

    public SKFont At(float size) => new(Typeface, size * Factor)
    {
        Hinting = SKFontHinting.None, Subpixel = true, LinearMetrics = true, Edging = SKFontEdging.Antialias,
    };

    /// <summary>Turns characters of one script and direction into glyphs, in the order in which they are seen.</summary>
    internal GlyphRun Shape(string text, int start, int length, byte level)
    {
        using var buffer = new HarfBuzzSharp.Buffer();
        buffer.AddUtf16(text.AsSpan(), start, length);
        buffer.GuessSegmentProperties();
        buffer.Direction = level % 2 == 1 ? Direction.RightToLeft : Direction.LeftToRight;
        m_Shaping.Shape(buffer);
        var infos = buffer.GetGlyphInfoSpan();
        var places = buffer.GetGlyphPositionSpan();
        var run = new GlyphRun(this, new ushort[infos.Length], new SKPoint[infos.Length], new float[infos.Length], new int[infos.Length], level);
        var unit = Factor / c_Unit;
        for (var i = 0; i < infos.Length; i++)
        {
            run.Glyphs[i] = (ushort)infos[i].Codepoint;
            run.Chars[i] = (int)infos[i].Cluster;
            run.Places[i] = new SKPoint(run.Width + places[i].XOffset * unit, -places[i].YOffset * unit);
            run.Advances[i] = places[i].XAdvance * unit;
            run.Width += run.Advances[i];
        }
        return run;
    }
}
