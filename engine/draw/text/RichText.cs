/*
 * Splits tagged text into its bare characters and a colour for each, both with the same index.
 * Plain walks the text once with the open colours on a stack, and TryRead recognises opening tags;
 * malformed ones stay in the text.
 */
using System.Text;
using SkiaSharp;

namespace Marrowick.Engine;

/// <summary>Reads text with <c>&lt;color=#RRGGBB&gt;</c> ... <c>&lt;/color&gt;</c> in it. RRGGBBAA works, too.</summary>
static class RichText
{
    const string c_Open = "<color=#";
    const string c_Close = "</color>";

    public static string Plain(string text, out SKColor[]? colors)
    {
        colors = null;
        if (!text.Contains(c_Open)) return text;
        var plain = new StringBuilder(text.Length);
        var marks = new List<SKColor>(text.Length);
        var open = new Stack<SKColor>();
        for (var i = 0; i < text.Length; i++)
        {
            // A closing tag counts only while a colour is open; otherwise it is kept as text.
            if (TryRead(text, i, out var color, out var length)) open.Push(color);
            else if (string.CompareOrdinal(text, i, c_Close, 0, c_Close.Length) == 0 && open.Count > 0)
            {
                open.Pop();
                length = c_Close.Length;
            }
            if (length > 0)
            {
                i += length - 1;
                continue;
            }
            plain.Append(text[i]);
            // The innermost open colour wins; default marks a character outside all tags.
            marks.Add(open.Count > 0 ? open.Peek() : default);
        }
        colors = [.. marks];
        return plain.ToString();
    }

    static bool TryRead(string text, int at, out SKColor color, out int length)
    {
        color = default;
        length = 0;
        if (string.CompareOrdinal(text, at, c_Open, 0, c_Open.Length) != 0) return false;
        var end = text.IndexOf('>', at);
        var digits = end < 0 ? "" : text[(at + c_Open.Length)..end];
        // SKColor reads alpha first, so FF000080 becomes 80FF0000.
        if (digits.Length == 8) digits = digits[6..] + digits[..6];
        // The length is checked because TryParse also takes shorter forms.
        if (digits.Length is not (6 or 8) || !SKColor.TryParse(digits, out color)) return false;
        length = end + 1 - at;
        return true;
    }
}
