using SkiaSharp;

namespace Marrowick.Engine;

/// <summary>
/// Text in lines of shaped glyphs, measured for letters of size 1. The origin is the middle, between
/// the first line's capitals and the last baseline.
/// </summary>
sealed class TextBlock
{
    /// <summary>
    /// Path effect that changes no shape, but makes letters be drawn as paths. Drawn as glyphs, small letters get dark spots where their
    /// strokes overlap.
    /// </summary>
    static readonly SKPathEffect s_Smooth = SKPathEffect.CreateCorner(.001f);

    /// <param name="centred">True if the lines are centred, false if they begin at one edge.</param>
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

    /// <summary>Height from the top of the first line's capitals to the last baseline.</summary>
    public float Height => Face.CapHeight + (Lines.Count - 1) * LineSpacing;

    /// <summary>Height with room for what stands above capitals and below baselines.</summary>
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
        var from = 0;
        foreach (var cut in LineBreaks.Find(text, start, widths, wrap, centred))
        {
            var end = cut;
            while (end > from && char.IsWhiteSpace(text[start + end - 1])) end--;
            Lines.Add(new TextLine(text, start + from, end - from, Face, RightToLeft));
            from = cut;
        }
    }

    /// <summary>Returns where a line begins, relative to the middle of the block.</summary>
    float Left(TextLine line, Align align) => align switch
    {
        Align.Left => -Width / 2,
        Align.Right => Width / 2 - line.Width,
        _ => -line.Width / 2,
    };

    /// <summary>Returns the x of a caret before this character of the first line, measured from the middle of the block.</summary>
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

    /// <summary>Returns the box that letters of this size really cover.</summary>
    /// <param name="shown">Range of characters that count. Null: all.</param>
    public SKRect Ink(float size, Align align, (int From, int To)? shown)
    {
        var ink = SKRect.Empty;
        for (var i = 0; i < Lines.Count; i++)
            foreach (var run in Lines[i].Runs)
            {
                if (!Array.Exists(run.Chars, Counts)) continue;
                using var font = run.Face.At(size);
                var boxes = new SKRect[run.Glyphs.Length];
                font.GetGlyphWidths(run.Glyphs, new float[boxes.Length], boxes);
                for (var g = 0; g < boxes.Length; g++)
                {
                    var box = boxes[g];
                    if (box.IsEmpty || !Counts(run.Chars[g])) continue;
                    box.Offset((Left(Lines[i], align) + run.Left + run.Places[g].X) * size, (Baseline(i) + run.Places[g].Y) * size);
                    ink = ink.IsEmpty ? box : SKRect.Union(ink, box);
                }
            }
        return ink;

        bool Counts(int at) => shown is not var (from, to) || at >= from && at < to;
    }

    /// <summary>Draws what lies under the letters, shadow and outline, around the origin of the canvas.</summary>
    /// <param name="shown">Range of characters that are drawn.</param>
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
    /// <param name="colors">Colours of single characters, in place of the look's. The default colour leaves that of the look.</param>
    /// <param name="shown">Range of characters that are drawn.</param>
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
            paint.PathEffect = paint.StrokeWidth > 0 ? null : s_Smooth;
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
