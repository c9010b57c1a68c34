using System.Globalization;
using HarfBuzzSharp;

namespace Marrowick.Engine;

/// <summary>One line of glyphs in the order in which they are seen, from left to right.</summary>
sealed class TextLine
{
    public TextLine(string text, int start, int length, FontFace face, bool rightToLeft)
    {
        var levels = Bidi.Levels(text, start, length, rightToLeft);
        for (var from = 0; from < length;)
        {
            var (font, script) = LetterAt(text, start + from, face, face);
            var to = from + SizeAt(text, start + from);
            while (to < length && levels[to] == levels[from])
            {
                var (next, nextScript) = LetterAt(text, start + to, face, font);
                if (next != font || script != default && nextScript != default && nextScript != script) break;
                if (script == default) script = nextScript;
                to += SizeAt(text, start + to);
            }
            Runs.Add(font.Shape(text, start + from, Math.Min(to, length) - from, levels[from]));
            from = to;
        }
        Bidi.Reorder(Runs, run => run.Level);
        foreach (var run in Runs)
        {
            run.Left = Width;
            Width += run.Width;
        }
    }

    public List<GlyphRun> Runs { get; } = [];
    public float Width { get; }

    /// <summary>
    /// Returns the font and the script of a letter, with no script for what all share. Marks and joiners stay in the font before them.
    /// </summary>
    static (FontFace, Script) LetterAt(string text, int at, FontFace wanted, FontFace before)
    {
        var code = SizeAt(text, at) == 2 ? char.ConvertToUtf32(text, at) : text[at];
        var script = UnicodeFunctions.Default.GetScript(code);
        if (script == Script.Common || script == Script.Inherited) script = default;
        var sticks = code is 0x200D or >= 0xFE00 and <= 0xFE0F || char.GetUnicodeCategory(text, at) == UnicodeCategory.NonSpacingMark;
        return (sticks && (code >= 0x200D || before.Has(code)) ? before : Fonts.For(code, wanted), script);
    }

    static int SizeAt(string text, int at) => at + 1 < text.Length && char.IsSurrogatePair(text, at) ? 2 : 1;
}
