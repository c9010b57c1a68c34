using SkiaSharp;

namespace Marrowick.Engine;

/// <summary>
/// How letters look. Widths and distances are shares of the font size, so a style fits every size; size 0 draws nothing.
/// </summary>
public sealed record TextLook(float Size, SKColor Fill)
{
    /// <summary>With it the letters run from <see cref="Fill"/> at the top to this colour at the baseline.</summary>
    public SKColor? FillTo { get; init; }

    /// <summary>Transparent: no outline.</summary>
    public SKColor Outline { get; init; }

    /// <summary>Width of the stroke, half of which shows outside of the letter.</summary>
    public float OutlineWidth { get; init; } = .17f;

    /// <summary>How far below the letters their hard shadow lies, in the colour of the outline.</summary>
    public float Drop { get; init; }

    /// <summary>Letters of the logo instead of those of the language.</summary>
    public bool Logo { get; init; }

    /// <summary>In capitals, where the script has them.</summary>
    public bool Capitals { get; init; }

    /// <summary>Japanese letters have more strokes: up to three of them are so much larger.</summary>
    public float ShortJapanese { get; init; } = 1;

    public bool HasOutline => Outline.Alpha > 0 && OutlineWidth > 0;
}
