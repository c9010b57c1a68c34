using SkiaSharp;

namespace Marrowick.Engine;

/// <summary>
/// How letters look. Widths and distances are shares of the font size, so that a style fits every size. Size 0 draws nothing.
/// </summary>
public sealed record TextLook(float Size, SKColor Fill)
{
    /// <summary>Colour at the baseline, if the letters run from <see cref="Fill"/> at the top to another colour.</summary>
    public SKColor? FillTo { get; init; }

    /// <summary>Colour of the outline. Transparent: none.</summary>
    public SKColor Outline { get; init; }

    /// <summary>Width of the outline's stroke, half of which shows outside of the letter.</summary>
    public float OutlineWidth { get; init; } = .17f;

    /// <summary>Distance of the hard shadow below the letters. It has the colour of the outline.</summary>
    public float Drop { get; init; }

    /// <summary>True for the letters of the logo instead of those of the language.</summary>
    public bool Logo { get; init; }

    /// <summary>True if the text is in capitals, where the script has them.</summary>
    public bool Capitals { get; init; }

    /// <summary>Factor by which Japanese texts of up to three letters are larger, as their letters have more strokes.</summary>
    public float ShortJapanese { get; init; } = 1;

    public bool HasOutline => Outline.Alpha > 0 && OutlineWidth > 0;
}
