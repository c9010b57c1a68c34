using System.Collections.Frozen;
using SkiaSharp;

namespace Marrowick.Engine;

/// <summary>Text in lines of shaped glyphs, measured for letters of size 1. Origin: middle of the block, first line's capitals to last baseline.</summary>
sealed class TextBlock
{
    const string c_NeverFirst = "、。，．・：；？！ー」』】）〉》»”’…々ぁぃぅぇぉっゃゅょァィゥェォッャュョ,.!?:;)]}%—";

    /// <summary>Japanese has no blanks, but its phrases begin with other letters than the hiragana, or を, that end them.</summary>
    const string c_EndsPhrase = "、。，．！？…」』】）〉》を";

    /// <summary>Behind it a new line begins rather than anywhere else.</summary>
    const string c_EndsSentence = ".!?。！？؟";

    /// <summary>Hiragana that rather begin or join a word: お店, 取り消す.</summary>
    const string c_NeverLast = "おごりみきけ";

    /// <summary>Vietnamese writes each syllable apart, even those of one word.</summary>
    static readonly FrozenSet<string>.AlternateLookup<ReadOnlySpan<char>> s_OneWord = """
        chủ đề|chủ nhật|thứ hai|thứ ba|thứ tự|thứ hạng|kết thúc|kết nối|kết quả|bắt đầu|đầu tiên|trước tiên|đứng đầu|liên tiếp|tiếp theo
        có thể|món quà|phần thưởng|nhiệm vụ|bức tranh|ghép hình|tiến trình|cải tiến|hoàn thành|hoàn tác|thành công|thanh toán|sưu tập
        huy hiệu|tự chọn|chìa khóa|ổ khóa|ngôi sao|trái tim|nam châm|khinh khí|khí cầu|bánh răng|thắp sáng|đóng băng|sẵn sàng|miễn phí
        quảng cáo|mọi người|chúng tôi|tất cả|toàn bộ|kể cả|ít nhất|tối đa|bất kỳ|cuối cùng|cùng nhau|còn lại|trở lại|trở lên|nửa đêm
        hôm nay|ngày mai|bao giờ|thế giới|đấu trường|trò chơi|cửa hàng|cập nhật|phiên bản|ứng dụng|thiết bị|màn hình|dữ liệu|hình ảnh
        thư mục|tác giả|phông chữ|gợi ý|phù hợp|tương ứng|sự kiện
        """.Split(['|', '\n'], StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
        .ToFrozenSet(StringComparer.OrdinalIgnoreCase).GetAlternateLookup<ReadOnlySpan<char>>();

    /// <param name="centred">Else the lines begin at one edge.</param>
    public TextBlock(string text, FontFace face, bool rightToLeft, float lineSpacing, float wrap = float.MaxValue, bool centred = true)
    {
        Face = face;
        RightToLeft = rightToLeft;
        LineSpacing = lineSpacing * face.Leading;
        for (var start = 0; start <= text.Length;)
        {
            var end = text.IndexOf('\n', start);
            if (end < 0) end = text.Length;
            AddParagraph(text, start, end - start, wrap, centred);
            start = end + 1;
        }
        foreach (var line in Lines) Width = MathF.Max(Width, line.Width);
    }

    public FontFace Face { get; }
    public bool RightToLeft { get; }
    public float LineSpacing { get; }
    public List<TextLine> Lines { get; } = [];
    public float Width { get; }

    /// <summary>From the top of the first line's capitals to the last baseline.</summary>
    public float Height => Face.CapHeight + (Lines.Count - 1) * LineSpacing;

    /// <summary>With room for what stands above capitals and below baselines.</summary>
    public float FullHeight => Height + .35f;

    float Baseline(int line) => -Height / 2 + Face.CapHeight + line * LineSpacing;

    void AddParagraph(string text, int start, int length, float wrap, bool centred)
    {
        var whole = new TextLine(text, start, length, Face, RightToLeft);
        if (whole.Width <= wrap)
        {
            Lines.Add(whole);
            return;
        }
        var widths = new float[length];
        foreach (var run in whole.Runs)
            for (var i = 0; i < run.Chars.Length; i++) widths[run.Chars[i] - start] += run.Advances[i];
        var cuts = Cut(text, start, widths, wrap);
        if (cuts.Count > 1) cuts = Even(text, start, widths, wrap, cuts, centred);
        var from = 0;
        foreach (var cut in cuts)
        {
            var end = cut;
            while (end > from && char.IsWhiteSpace(text[start + end - 1])) end--;
            Lines.Add(new TextLine(text, start + from, end - from, Face, RightToLeft));
            from = cut;
        }
    }

    /// <summary>As many lines, as even as they can be: no word stands alone at the end, and none is short between long ones.</summary>
    static List<int> Even(string text, int start, float[] widths, float wrap, List<int> cuts, bool centred)
    {
        int[] places = [0, .. Enumerable.Range(1, widths.Length - 1).Where(i => CanBreak(text.AsSpan(start), i)), widths.Length];
        var begins = new int[cuts.Count, places.Length]; // the best last line up to each place
        var costs = new float[places.Length]; // of the best lines up to each place
        costs.AsSpan(1).Fill(float.PositiveInfinity);
        for (var line = 0; line < cuts.Count; line++)
        {
            var next = new float[places.Length];
            next.AsSpan().Fill(float.PositiveInfinity);
            var mayBeShort = line == cuts.Count - 1 || line == 0 && (centred || cuts.Count == 2);
            var weight = mayBeShort ? 1 : .82f; // of three lines rather the last is short, of centred ones also the first
            for (var to = 1; to < places.Length; to++)
            {
                var last = places[to] - 1;
                var hasBlank = char.IsWhiteSpace(text[start + last]); // which takes no room there
                var width = hasBlank ? -widths[last] : 0;
                var leavesWord = EndsSentence(to - 1) && char.IsLetter(LetterBefore(to)); // the first of the next sentence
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
        for (int line = cuts.Count - 1, at = places.Length - 1; line >= 0; at = begins[line--, at]) even.Insert(0, places[at]);
        return even;

        bool EndsSentence(int place) => place > 0 && c_EndsSentence.Contains(LetterBefore(place));

        char LetterBefore(int place)
        {
            var last = start + places[place] - 1;
            return text[last > start && char.IsWhiteSpace(text[last]) ? last - 1 : last];
        }
    }

    /// <summary>Ends of the lines if none may be wider than this; a word that is wider alone stays whole.</summary>
    static List<int> Cut(string text, int start, float[] widths, float wrap)
    {
        var cuts = new List<int>();
        var (width, word, cut) = (0f, 0f, 0);
        for (var i = 0; i < widths.Length; i++)
        {
            if (i > 0 && CanBreak(text.AsSpan(start), i)) (cut, word) = (i, 0);
            width += widths[i];
            word += widths[i];
            if (width <= wrap || char.IsWhiteSpace(text[start + i]) || cut == 0 || cuts.Count > 0 && cuts[^1] == cut) continue;
            cuts.Add(cut);
            width = word;
        }
        cuts.Add(widths.Length);
        return cuts;
    }

    static bool CanBreak(ReadOnlySpan<char> text, int at)
    {
        var (before, after) = (text[at - 1], text[at]);
        if (char.IsWhiteSpace(after) || c_NeverFirst.Contains(after)) return false;
        if (before == ' ' && at > 1 && char.IsDigit(text[at - 2]) && char.IsLetter(after)) return false; // a number stays with what it counts
        if (before == ' ' && at > 1 && LeansOnNext(text[at - 2]) && (at == 2 || text[at - 3] == ' ')) return false; // as does a word of one letter
        if (before == ' ' && at > 1 && text[at - 2] == '«') return false;
        if (before == ' ' && s_OneWord.Contains(Around(text, at - 1))) return false;
        if (before == ' ' && "것뒤때수".Contains(after) && at + 1 < text.Length && text[at + 1] == ' ') return false; // 할 수 있어요 stays whole
        if (before == 'の' && at > 1 && "こそあど".Contains(text[at - 2])) return false; // この and どの stay with what they point at
        if (before == '」' && IsHiragana(after)) return false; // 「戻す」で
        if (before is ' ' or '\u3000' or '\u200B' or '-' || c_EndsPhrase.Contains(before)) return true;
        return IsHiragana(before) && !IsHiragana(after) && !c_NeverLast.Contains(before);
    }

    /// <summary>The blank at this place with the letters on both sides.</summary>
    static ReadOnlySpan<char> Around(ReadOnlySpan<char> text, int blank)
    {
        var (from, to) = (blank, blank + 1);
        while (from > 0 && char.IsLetter(text[from - 1])) from--;
        while (to < text.Length && char.IsLetter(text[to])) to++;
        return text[from..to];
    }

    /// <summary>Where it stands alone. Of Korean syllables only some do: 첫 카드.</summary>
    static bool LeansOnNext(char c) => char.IsLower(c) || "그다더두못새세수안이첫큰한".Contains(c);

    static bool IsHiragana(char c) => c is >= '\u3040' and < '\u30A0';

    /// <summary>Where a line begins, relative to the middle of the block.</summary>
    float Left(TextLine line, Align align) => align switch
    {
        Align.Left => -Width / 2,
        Align.Right => Width / 2 - line.Width,
        _ => -line.Width / 2,
    };

    /// <summary>Where a caret before this character of the first line stands, from the middle of the block.</summary>
    public float CaretAt(int index, Align align)
    {
        var line = Lines[0];
        var last = (At: -1, Behind: 0f);
        foreach (var run in line.Runs)
        {
            var x = Left(line, align) + run.Left;
            for (var i = 0; i < run.Glyphs.Length; i++)
            {
                var (before, behind) = run.Level % 2 == 0 ? (x, x + run.Advances[i]) : (x + run.Advances[i], x);
                if (run.Chars[i] == index) return before;
                if (run.Chars[i] < index && run.Chars[i] > last.At) last = (run.Chars[i], behind);
                x += run.Advances[i];
            }
        }
        return last.At >= 0 ? last.Behind : 0;
    }

    /// <summary>The area that letters of this size really cover; all, or those of one place in the text.</summary>
    public SKRect Ink(float size, Align align, int? letter)
    {
        var ink = SKRect.Empty;
        for (var i = 0; i < Lines.Count; i++)
            foreach (var run in Lines[i].Runs)
            {
                if (letter != null && !run.Chars.Contains(letter.Value)) continue;
                using var font = run.Face.At(size);
                var boxes = new SKRect[run.Glyphs.Length];
                font.GetGlyphWidths(run.Glyphs, new float[boxes.Length], boxes);
                for (var g = 0; g < boxes.Length; g++)
                {
                    var box = boxes[g];
                    if (box.IsEmpty || letter != null && run.Chars[g] != letter) continue;
                    box.Offset((Left(Lines[i], align) + run.Left + run.Places[g].X) * size, (Baseline(i) + run.Places[g].Y) * size);
                    ink = ink.IsEmpty ? box : SKRect.Union(ink, box);
                }
            }
        return ink;
    }

    /// <summary>Draws what lies under the letters, shadow and outline, around the canvas' origin.</summary>
    /// <param name="shown">Only characters in this range.</param>
    public void DrawUnder(SKCanvas canvas, TextLook look, float size, Align align, (int From, int To) shown)
    {
        using var paint = new SKPaint { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
        if (look.Drop > 0)
        {
            canvas.Save();
            canvas.Translate(0, look.Drop * size);
            DrawAll(canvas, paint, size, align, look.Outline, look.HasOutline ? look.OutlineWidth : 0, null, shown);
            canvas.Restore();
        }
        if (look.HasOutline) DrawAll(canvas, paint, size, align, look.Outline, look.OutlineWidth, null, shown);
    }

    /// <summary>Draws the letters themselves.</summary>
    /// <param name="colors">Of single characters, in place of the look's; default leaves the look's.</param>
    /// <param name="shown">Only characters in this range.</param>
    public void DrawFace(SKCanvas canvas, TextLook look, float size, Align align, SKColor[]? colors, (int From, int To) shown)
    {
        using var paint = new SKPaint { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
        if (look.FillTo is not { } low)
        {
            DrawAll(canvas, paint, size, align, look.Fill, 0, colors, shown);
            return;
        }
        for (var i = 0; i < Lines.Count; i++)
        {
            var baseline = Baseline(i) * size;
            using var gradient = SKShader.CreateLinearGradient(new SKPoint(0, baseline - Face.CapHeight * size), new SKPoint(0, baseline),
                [look.Fill, low], SKShaderTileMode.Clamp);
            paint.Shader = gradient;
            DrawLine(canvas, paint, i, size, align, SKColors.White, 0, colors, shown);
        }
    }

    void DrawAll(SKCanvas canvas, SKPaint paint, float size, Align align, SKColor color, float stroke, SKColor[]? colors, (int From, int To) shown)
    {
        for (var i = 0; i < Lines.Count; i++) DrawLine(canvas, paint, i, size, align, color, stroke, colors, shown);
    }

    void DrawLine(SKCanvas canvas, SKPaint paint, int index, float size, Align align,
        SKColor color, float stroke, SKColor[]? colors, (int From, int To) shown)
    {
        var line = Lines[index];
        foreach (var run in line.Runs)
        {
            using var font = run.Face.At(size);
            paint.StrokeWidth = (stroke + run.Face.Bold) * size;
            paint.Style = paint.StrokeWidth > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
            var x = (Left(line, align) + run.Left) * size;
            var y = Baseline(index) * size;
            for (var from = 0; from < run.Glyphs.Length;)
            {
                var own = ColorOf(run.Chars[from]);
                var to = from + 1;
                while (to < run.Glyphs.Length && ColorOf(run.Chars[to]) == own) to++;
                if (own != null) DrawGlyphs(run, from, to, x, y, own.Value);
                from = to;
            }

            SKColor? ColorOf(int at) => at < shown.From || at >= shown.To ? null : colors == null || colors[at] == default ? color : colors[at];

            void DrawGlyphs(GlyphRun run, int from, int to, float x, float y, SKColor own)
            {
                var places = new SKPoint[to - from];
                for (var i = from; i < to; i++) places[i - from] = new SKPoint(run.Places[i].X * size, run.Places[i].Y * size);
                using var letters = new SKTextBlobBuilder();
                letters.AddPositionedRun(run.Glyphs.AsSpan(from, to - from), font, places);
                using var blob = letters.Build();
                paint.Color = own;
                if (blob != null) canvas.DrawText(blob, x, y, paint);
            }
        }
    }
}
