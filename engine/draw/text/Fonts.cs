using System.Collections.Concurrent;
using SkiaSharp;

namespace Marrowick.Engine;

/// <summary>The fonts of the game: which one a language starts with, and which one steps in for letters it lacks.</summary>
public static class Fonts
{
    const uint c_Shapes = 0x676C7966; // "glyf"

    static readonly Lazy<FontFace> s_Baloo = Load("Baloo2_800ExtraBold.ttf", capHeight: .6f);
    static readonly Lazy<FontFace> s_Rounded = Load("MPLUSRounded1c_900Black.ttf", .88f, .73f);
    static readonly Lazy<FontFace> s_Jua = Load("Jua_400Regular.ttf", capHeight: .7f, bold: .015f);
    static readonly Lazy<FontFace> s_Bhaijaan = Load("BalooBhaijaan2_800ExtraBold.ttf", capHeight: .6f, leading: 1.16f);
    static readonly Lazy<FontFace> s_Titan = Load("TitanOne_400Regular.ttf", capHeight: .71f);

    /// <summary>Font with signs by which players adorn their names.</summary>
    static readonly Lazy<FontFace> s_Javanese = Load("NotoSansJavanese_700Bold.ttf");

    /// <summary>Font for Chinese names.</summary>
    static readonly Lazy<FontFace> s_KuaiLe = Load("ZCOOLKuaiLe_400Regular.ttf", bold: .03f);

    /// <summary>Font for small pictures in names, in the colours of the letters around them.</summary>
    static readonly Lazy<FontFace> s_Emoji = Load("NotoEmoji_700Bold.ttf", .8f);

    static readonly Lazy<FontFace>[] s_All = [s_Baloo, s_Rounded, s_Jua, s_Bhaijaan, s_KuaiLe, s_Javanese, s_Emoji];
    static readonly ConcurrentDictionary<int, FontFace?> s_Foreign = new();
    static readonly ConcurrentDictionary<string, FontFace> s_System = new();

    public static FontFace Of(string language) => language switch
    {
        "ru" or "ja" => s_Rounded.Value,
        "ko" => s_Jua.Value,
        "ar" => s_Bhaijaan.Value,
        _ => s_Baloo.Value,
    };

    public static FontFace Logo => s_Titan.Value;

    /// <summary>
    /// Returns the font that draws this character: the wanted one, else the first of ours that can, else one of the machine's.
    /// </summary>
    public static FontFace For(int codepoint, FontFace wanted)
    {
        if (wanted.Has(codepoint)) return wanted;
        foreach (var font in s_All)
            if (font.Value.Has(codepoint)) return font.Value;
        return s_Foreign.GetOrAdd(codepoint, FindOnMachine) ?? wanted;
    }

    static FontFace? FindOnMachine(int codepoint)
    {
        var found = SKFontManager.Default.MatchCharacter(codepoint);
        return found == null ? null : s_System.GetOrAdd(found.FamilyName, _ => new FontFace(found, .9f));
    }

    static Lazy<FontFace> Load(string file, float factor = 1, float capHeight = .7f, float bold = 0, float leading = 1) =>
        new(() => new FontFace(Open(Assets.Path($"fonts/{file}")), factor, capHeight, bold, leading));

    /// <summary>
    /// Opens a font file, or returns a font without letters if it is missing or damaged. A file that was
    /// cut short can open all the same, but has no shapes.
    /// </summary>
    public static SKTypeface Open(string path)
    {
        if (SKTypeface.FromFile(path) is { } typeface && typeface.GetTableSize(c_Shapes) > 0) return typeface;
        Log.Error($"font {Path.GetFileName(path)} is missing or damaged; another font is used instead");
        return SKTypeface.Empty;
    }
}
