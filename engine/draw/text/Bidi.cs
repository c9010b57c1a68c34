using System.Globalization;
using System.Text;

namespace Marrowick.Engine;

/// <summary>
/// Finds out which way each character runs in mixed text. It follows the implicit rules of the Unicode bidirectional algorithm, but a plus,
/// a minus or a currency always stays before its number, as on all our signs.
/// </summary>
static class Bidi
{
    const string c_Open = "([{";
    const string c_Close = ")]}";

    enum Kind : byte { Left, Right, Arabic, Number, ArabicNumber, Sign, Unit, Separator, Mark, Neutral }

    /// <summary>
    /// Returns true if a text as a whole reads from the right: by its first letter, or by any letter if the reader's language does.
    /// </summary>
    public static bool IsRightToLeft(string text, bool reader)
    {
        if (!HasRightToLeft(text)) return false;
        if (reader) return true;
        foreach (var rune in text.EnumerateRunes())
            if (KindOf(rune) is var kind and (Kind.Left or Kind.Right or Kind.Arabic)) return kind != Kind.Left;
        return false;
    }

    static bool HasRightToLeft(ReadOnlySpan<char> text)
    {
        foreach (var c in text)
            if (c is >= '\u0590' and < '\u0900' or '\u200F' or >= '\uFB1D' and <= '\uFEFC') return true;
        return false;
    }

    /// <summary>Returns a level for each character: odd ones run from right to left, higher ones are nested in lower ones.</summary>
    public static byte[] Levels(string text, int start, int length, bool rightToLeft)
    {
        var levels = new byte[length];
        var span = text.AsSpan(start, length);
        if (!rightToLeft && !HasRightToLeft(span)) return levels;
        var kinds = new Kind[length];
        for (var i = 0; i < length;)
        {
            if (Rune.DecodeFromUtf16(span[i..], out var rune, out var size) != System.Buffers.OperationStatus.Done) rune = Rune.ReplacementChar;
            for (var end = i + size; i < end; i++) kinds[i] = KindOf(rune);
        }
        var around = rightToLeft ? Kind.Right : Kind.Left;
        SettleNumbers(kinds, around);
        SettleBrackets(kinds, span, around);
        SettleNeutrals(kinds, around);
        for (var i = 0; i < length; i++)
            levels[i] = (kinds[i], rightToLeft) switch
            {
                (Kind.Right, _) => 1,
                (Kind.Left, false) => 0,
                _ => 2,
            };
        return levels;
    }

    static void SettleNumbers(Kind[] kinds, Kind around)
    {
        var strong = around;
        for (var i = 0; i < kinds.Length; i++)
        {
            if (kinds[i] == Kind.Mark) kinds[i] = i == 0 ? around : kinds[i - 1];
            if (kinds[i] is Kind.Left or Kind.Right or Kind.Arabic) strong = kinds[i];
            else if (kinds[i] == Kind.Number && strong == Kind.Arabic) kinds[i] = Kind.ArabicNumber;
        }
        for (var i = 1; i < kinds.Length - 1; i++)
        {
            var (before, after) = (kinds[i - 1], kinds[i + 1]);
            var joins = before == Kind.Number && kinds[i] is Kind.Sign or Kind.Separator
                || before == Kind.ArabicNumber && kinds[i] == Kind.Separator;
            if (before == after && joins) kinds[i] = before;
        }
        for (var i = 0; i < kinds.Length - 1; i++)
            if (kinds[i] == Kind.Sign && kinds[i + 1] is Kind.Number or Kind.ArabicNumber) kinds[i] = kinds[i + 1];
        for (var i = 1; i < kinds.Length; i++)
            if (kinds[i] == Kind.Unit && kinds[i - 1] == Kind.Number) kinds[i] = Kind.Number;
        for (var i = kinds.Length - 2; i >= 0; i--)
            if (kinds[i] == Kind.Unit && kinds[i + 1] is Kind.Number or Kind.ArabicNumber) kinds[i] = kinds[i + 1];
        strong = around;
        for (var i = 0; i < kinds.Length; i++)
        {
            if (kinds[i] is Kind.Sign or Kind.Unit or Kind.Separator) kinds[i] = Kind.Neutral;
            if (kinds[i] == Kind.Arabic) kinds[i] = Kind.Right;
            if (kinds[i] is Kind.Left or Kind.Right) strong = kinds[i];
            else if (kinds[i] == Kind.Number && strong == Kind.Left) kinds[i] = Kind.Left;
        }
    }

    /// <summary>
    /// Gives both brackets of a pair the direction of the whole text, unless the text between them and the text before them both run the
    /// other way.
    /// </summary>
    static void SettleBrackets(Kind[] kinds, ReadOnlySpan<char> text, Kind around)
    {
        for (var open = 0; open < kinds.Length; open++)
        {
            var close = c_Open.IndexOf(text[open]) is var pair and >= 0 ? text[open..].IndexOf(c_Close[pair]) + open : -1;
            if (close <= open) continue;
            var (holdsLeft, holdsRight) = (false, false);
            foreach (var kind in kinds.AsSpan(open, close - open))
            {
                holdsLeft |= kind == Kind.Left;
                holdsRight |= kind is Kind.Right or Kind.Number or Kind.ArabicNumber;
            }
            if (!holdsLeft && !holdsRight) continue;
            var other = around == Kind.Left ? Kind.Right : Kind.Left;
            var before = open - 1;
            while (before >= 0 && kinds[before] == Kind.Neutral) before--;
            var follows = before >= 0 && (kinds[before] == Kind.Left) == (other == Kind.Left);
            var holdsAround = around == Kind.Left ? holdsLeft : holdsRight;
            kinds[open] = kinds[close] = !holdsAround && follows ? other : around;
        }
    }

    static void SettleNeutrals(Kind[] kinds, Kind around)
    {
        for (var i = 0; i < kinds.Length; i++)
        {
            if (kinds[i] != Kind.Neutral) continue;
            var end = i;
            while (end < kinds.Length && kinds[end] == Kind.Neutral) end++;
            var before = i == 0 ? around : kinds[i - 1] == Kind.Left ? Kind.Left : Kind.Right;
            var after = end == kinds.Length ? around : kinds[end] == Kind.Left ? Kind.Left : Kind.Right;
            kinds.AsSpan(i, end - i).Fill(before == after ? before : around);
            i = end - 1;
        }
    }

    static Kind KindOf(Rune rune)
    {
        var code = rune.Value;
        if (code is >= '0' and <= '9' or >= 0x6F0 and <= 0x6F9) return Kind.Number;
        if (code is >= 0x660 and <= 0x669 or 0x66B or 0x66C) return Kind.ArabicNumber;
        if (code is '+' or '-' or 0x2212) return Kind.Sign;
        if (code is ',' or '.' or ':' or '/' or 0xA0 or 0x60C) return Kind.Separator;
        if (code is '#' or '%' or 0xB0 or 0x66A or 0x2030) return Kind.Unit;
        if (code == 0x200E) return Kind.Left;
        if (code == 0x200F) return Kind.Right;
        var category = Rune.GetUnicodeCategory(rune);
        if (category == UnicodeCategory.CurrencySymbol) return Kind.Unit;
        if (category is UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark) return Kind.Mark;
        if (category > UnicodeCategory.OtherNumber) return Kind.Neutral;
        if (code is >= 0x600 and < 0x7C0 or >= 0x860 and < 0x900 or >= 0xFB50 and <= 0xFDFF or >= 0xFE70 and <= 0xFEFC) return Kind.Arabic;
        return code is >= 0x590 and < 0x860 or >= 0xFB1D and < 0xFB50 ? Kind.Right : Kind.Left;
    }

    /// <summary>
    /// Puts runs from reading order into the order in which they are seen. Nested runs are turned around, the innermost first.
    /// </summary>
    public static void Reorder<T>(List<T> runs, Func<T, byte> level)
    {
        for (var turn = runs.Count == 0 ? 0 : runs.Max(level); turn > 0; turn--)
            for (var i = 0; i < runs.Count; i++)
            {
                var end = i;
                while (end < runs.Count && level(runs[end]) >= turn) end++;
                if (end - i > 1) runs.Reverse(i, end - i);
                i = Math.Max(i, end - 1);
            }
    }
}
