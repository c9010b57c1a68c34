using System.Collections.Frozen;

namespace Marrowick.Engine;

/// <summary>Finds out where text that is too long for one line goes on in the next, by the habits of each language.</summary>
static class LineBreaks
{
    const string c_NeverFirst = "、。，．・：；？！ー」』】）〉》»”’…々ぁぃぅぇぉっゃゅょァィゥェォッャュョ,.!?:;)]}%—";

    /// <summary>
    /// Signs that end a Japanese phrase. Japanese has no blanks: a phrase ends with such a sign, or with hiragana when another kind of
    /// letter follows.
    /// </summary>
    const string c_EndsPhrase = "、。，．！？…」』】）〉》を";

    /// <summary>Signs that end a sentence. A new line begins behind one rather than anywhere else.</summary>
    const string c_EndsSentence = ".!?:。！？؟";

    /// <summary>Hiragana that don't end a line, as they rather begin or join a word: お店, 取り消す.</summary>
    const string c_NeverLast = "おごりみきけ";

    /// <summary>Vietnamese words of two syllables, which are written apart but stay on one line.</summary>
    static readonly FrozenSet<string>.AlternateLookup<ReadOnlySpan<char>> s_OneWord = """
        chủ đề|chủ nhật|thứ hai|thứ ba|thứ tự|thứ hạng|kết thúc|kết nối|kết quả|bắt đầu|đầu tiên|trước tiên|đứng đầu|liên tiếp|tiếp theo
        có thể|món quà|phần thưởng|nhiệm vụ|bức tranh|ghép hình|tiến trình|cải tiến|hoàn thành|hoàn tác|thành công|thanh toán|sưu tập
        huy hiệu|tự chọn|chìa khóa|ổ khóa|ngôi sao|trái tim|nam châm|khinh khí|khí cầu|bánh răng|thắp sáng|đóng băng|sẵn sàng|miễn phí
        quảng cáo|mọi người|chúng tôi|tất cả|toàn bộ|kể cả|ít nhất|tối đa|bất kỳ|cuối cùng|cùng nhau|còn lại|trở lại|trở lên|nửa đêm
        hôm nay|ngày mai|bao giờ|thế giới|đấu trường|trò chơi|cửa hàng|cập nhật|phiên bản|ứng dụng|thiết bị|màn hình|dữ liệu|hình ảnh
        thư mục|tác giả|phông chữ|gợi ý|phù hợp|tương ứng|sự kiện|lần đầu|lá cờ|hết giờ|cơn sốt
        """.Split(['|', '\n'], StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
        .ToFrozenSet(StringComparer.OrdinalIgnoreCase).GetAlternateLookup<ReadOnlySpan<char>>();

    /// <summary>Returns the ends of the lines of a paragraph.</summary>
    /// <param name="centred">True if the lines are centred, false if they begin at one edge.</param>
    public static List<int> Find(string text, int start, float[] widths, float wrap, bool centred)
    {
        var cuts = Cut(text, start, widths, wrap);
        return cuts.Count > 1 ? Even(text, start, widths, wrap, cuts, centred) : cuts;
    }

    /// <summary>
    /// Makes the lines as even as they can be, without more of them. No word stands alone at the end, and none is short between long ones.
    /// </summary>
    static List<int> Even(string text, int start, float[] widths, float wrap, List<int> cuts, bool centred)
    {
        int[] places = [0, .. Enumerable.Range(1, widths.Length - 1).Where(i => CanBreak(text.AsSpan(start), i)), widths.Length];
        var begins = new int[cuts.Count, places.Length]; // where each line best begins if it ends at this place
        var costs = new float[places.Length]; // cost of the best lines up to each place
        costs.AsSpan(1).Fill(float.PositiveInfinity);
        for (var line = 0; line < cuts.Count; line++)
        {
            var next = new float[places.Length];
            next.AsSpan().Fill(float.PositiveInfinity);
            var mayBeShort = line == cuts.Count - 1 || line == 0 && (centred || cuts.Count == 2);
            var weight = mayBeShort ? 1 : .82f; // the last line may be shorter than the others, and so may the first of centred ones
            for (var to = 1; to < places.Length; to++)
            {
                var last = places[to] - 1;
                var hasBlank = char.IsWhiteSpace(text[start + last]); // a blank at the end of a line takes no room
                var width = hasBlank ? -widths[last] : 0;
                var leavesWord = EndsSentence(to - 1) && char.IsLetter(LetterBefore(to)); // the line would end with the first word of a sentence
                var ends = EndsSentence(to) ? .9f : leavesWord ? 1.2f : 1;
                for (var from = to - 1; from >= 0; from--)
                {
                    for (var i = places[from]; i < places[from + 1]; i++) width += widths[i];
                    if (width > wrap) break;
                    var cost = costs[from] + weight * ends * width * width;
                    if (cost < next[to]) (next[to], begins[line, to]) = (cost, from);
                }
            }
            costs = next;
        }
        if (float.IsInfinity(costs[^1])) return cuts;
        var even = new List<int>();
        var end = places.Length - 1;
        for (var line = cuts.Count - 1; line >= 0; line--)
        {
            even.Insert(0, places[end]);
            end = begins[line, end];
        }
        return even;

        bool EndsSentence(int place) => place > 0 && c_EndsSentence.Contains(LetterBefore(place));

        char LetterBefore(int place)
        {
            var last = start + places[place] - 1;
            return text[last > start && char.IsWhiteSpace(text[last]) ? last - 1 : last];
        }
    }

    /// <summary>Returns the ends of the lines if none may be wider than this. A word that is wider alone stays whole.</summary>
    static List<int> Cut(string text, int start, float[] widths, float wrap)
    {
        var cuts = new List<int>();
        var (lineStart, lineWidth) = (0, 0f);
        var (wordStart, wordWidth) = (0, 0f);
        for (var i = 0; i < widths.Length; i++)
        {
            if (i > 0 && CanBreak(text.AsSpan(start), i)) (wordStart, wordWidth) = (i, 0);
            lineWidth += widths[i];
            wordWidth += widths[i];
            if (lineWidth <= wrap || char.IsWhiteSpace(text[start + i])) continue;
            if (wordStart == lineStart) continue;
            cuts.Add(wordStart);
            (lineStart, lineWidth) = (wordStart, wordWidth);
        }
        cuts.Add(widths.Length);
        return cuts;
    }

    static bool CanBreak(ReadOnlySpan<char> text, int at)
    {
        var (before, after) = (text[at - 1], text[at]);
        if (char.IsWhiteSpace(after) || c_NeverFirst.Contains(after)) return false;
        if (before == ' ') return !Joins(text, at - 1);
        if (before == 'の' && at > 1 && "こそあど".Contains(text[at - 2])) return false; // この and どの stay with what they point at
        if (before == '」' && IsHiragana(after)) return false; // 「戻す」で
        if (before is '\u3000' or '\u200B' or '-' || c_EndsPhrase.Contains(before)) return true;
        return IsHiragana(before) && !IsHiragana(after) && !c_NeverLast.Contains(before);
    }

    /// <summary>Returns true if the words on both sides of this blank belong together.</summary>
    static bool Joins(ReadOnlySpan<char> text, int blank)
    {
        var (last, next) = (blank > 0 ? text[blank - 1] : ' ', text[blank + 1]);
        return char.IsDigit(last) && char.IsLetter(next) // a number and what it counts
            || LeansOnNext(last) && (blank == 1 || text[blank - 2] == ' ') // a word of one letter
            || last == '«'
            || "것뒤때수".Contains(next) && blank + 2 < text.Length && text[blank + 2] == ' ' // 할 수 있어요
            || s_OneWord.Contains(Around(text, blank));
    }

    /// <summary>Returns the blank at this place with the letters on both sides.</summary>
    static ReadOnlySpan<char> Around(ReadOnlySpan<char> text, int blank)
    {
        var (from, to) = (blank, blank + 1);
        while (from > 0 && char.IsLetter(text[from - 1])) from--;
        while (to < text.Length && char.IsLetter(text[to])) to++;
        return text[from..to];
    }

    /// <summary>
    /// Returns true for a letter that belongs to the next word if it stands alone. Of Korean syllables only some do: 첫 카드.
    /// </summary>
    static bool LeansOnNext(char c) => char.IsLower(c) || char.IsUpper(c) || "그다더두못새세수안이첫큰한".Contains(c);

    static bool IsHiragana(char c) => c is >= '\u3040' and < '\u30A0';
}
