using System.Globalization;
using SkiaSharp;

namespace Marrowick.Engine;

/// <summary>
/// Text in a box: centred on its capitals, shrunk until it fits, never cut. A box without width (or height) sets no limit there.
/// </summary>
public class Label : Rect
{
    /// <summary>Width of text that slow eyes read in a second, in font sizes.</summary>
    const float c_WidthPerSecond = 4.2f;

    /// <summary>Seconds until eyes that were elsewhere have found the text.</summary>
    const float c_Finding = .5f;

    string m_Text = "";
    Func<string>? m_Source;
    int m_Version = -1;
    TextLook m_Look;
    float m_FontSize;
    float m_LineSpacing = 1.12f;
    Align m_Align = Align.Center;
    bool m_Wrap;
    bool m_Tags = true;
    string? m_WrittenIn;
    int m_Visible = int.MaxValue;

    TextBlock? m_Block;
    SKColor[]? m_Colors;
    float m_Shown;
    SKImage? m_Picture;
    SKRect m_PictureBox;
    float m_PictureScale;

    public Label(TextLook look, string text = "", float width = 0, float height = 0) : base(width, height)
    {
        m_Look = look;
        m_Text = text;
    }

    public string Text
    {
        get
        {
            Refresh();
            return m_Text;
        }
        set
        {
            m_Source = null;
            Set(ref m_Text, value ?? "");
        }
    }

    public TextLook Look { get => m_Look; set => Set(ref m_Look, value); }

    /// <summary>Size of the letters in units, as wanted. 0 takes that of the look.</summary>
    public float FontSize { get => m_FontSize > 0 ? m_FontSize : m_Look.Size; set => Set(ref m_FontSize, value); }

    /// <summary>
    /// Distance between two baselines, as a share of the font size. Fonts whose letters reach further up and down add to it.
    /// </summary>
    public float LineSpacing { get => m_LineSpacing; set => Set(ref m_LineSpacing, value); }

    public Align Align { get => m_Align; set => Set(ref m_Align, value); }

    /// <summary>True if the text breaks into lines at the width of the box.</summary>
    public bool Wrap { get => m_Wrap; set => Set(ref m_Wrap, value); }

    /// <summary>True if colour tags are read. Off for what players wrote, such as names.</summary>
    public bool Tags { get => m_Tags; set => Set(ref m_Tags, value); }

    /// <summary>Language of the text. Null: that of the world.</summary>
    public string? WrittenIn { get => m_WrittenIn; set => Set(ref m_WrittenIn, value); }

    /// <summary>Number of characters that show, tags not counted, for text that types itself. All of them keep their places.</summary>
    public int VisibleCount { get => m_Visible; set => Set(ref m_Visible, value); }

    /// <summary>Gives labels side by side or in a list the same letter size, as large as the longest text allows.</summary>
    public static void Match(params ReadOnlySpan<Label> labels)
    {
        var size = float.MaxValue;
        foreach (var label in labels)
        {
            label.FontSize = 0;
            size = MathF.Min(size, label.ShownSize);
        }
        foreach (var label in labels) label.FontSize = size;
    }

    /// <summary>The font size in which the text is shown, shrunk if need be.</summary>
    public float ShownSize
    {
        get
        {
            Arrange();
            return m_Shown;
        }
    }

    /// <summary>Width and height of the text as it is shown, shrunk if need be.</summary>
    public Vector2 TextSize
    {
        get
        {
            Arrange();
            return new Vector2(m_Block!.Width, m_Block.Height) * m_Shown;
        }
    }

    /// <summary>Box that the letters really cover, measured from the middle of the text.</summary>
    public SKRect Ink
    {
        get
        {
            Arrange();
            return m_Block!.Ink(m_Shown, Edge, null);
        }
    }

    /// <summary>Number of characters that can show, tags not counted.</summary>
    public int Count => Plain.Length;

    string Plain => m_Tags ? RichText.Plain(Text, out _) : Text;

    /// <summary>
    /// Seconds that a slow reader needs: a moment to find the text, then some ten letters each second, or half as many Japanese ones.
    /// </summary>
    public float ReadingTime
    {
        get
        {
            Arrange();
            return c_Finding + m_Block!.Lines.Sum(static line => line.Width) / c_WidthPerSecond;
        }
    }

    /// <summary>Shows a text that follows the language. The source is asked again after each change of language.</summary>
    public Label Show(Func<string> source)
    {
        m_Source = source;
        m_Version = -1;
        World.Current.Touch();
        return this;
    }

    void Refresh()
    {
        var version = World.Current.Get<Language>().Version;
        if (m_Version == version) return;
        m_Version = version;
        if (m_Source != null) m_Text = m_Source();
        Forget();
    }

    void Set<T>(ref T field, T value)
    {
        if (!Change(ref field, value)) return;
        Forget();
        World.Current.Touch();
    }

    void Forget()
    {
        m_Block = null;
        ForgetPicture();
    }

    private protected virtual void ForgetPicture()
    {
        m_Picture?.Dispose();
        m_Picture = null;
    }

    protected override void OnResized() => Forget();

    protected internal override void OnDisabled() => ForgetPicture();

    private protected void Arrange()
    {
        Refresh();
        if (m_Block != null) return;
        var language = m_WrittenIn ?? World.Current.Get<Language>().Code;
        m_Colors = null;
        var text = m_Tags ? RichText.Plain(m_Text, out m_Colors) : m_Text;
        if (m_Look.Capitals) text = text.ToUpper(CultureInfo.GetCultureInfo(language));
        var face = m_Look.Logo ? Fonts.Logo : Fonts.Of(language);
        var rightToLeft = Bidi.IsRightToLeft(text, Language.RunsFromRight(language));
        var size = Size;
        m_Shown = FontSize * (language == "ja" && text.Length <= 3 ? m_Look.ShortJapanese : 1);
        if (!m_Wrap || size.X <= 0)
        {
            m_Block = new TextBlock(text, face, rightToLeft, m_LineSpacing);
            m_Shown = MathF.Min(m_Shown, Whole(MathF.Min(Room(size.X, m_Block.Width), Room(size.Y, m_Block.FullHeight))));
            return;
        }
        while (true)
        {
            m_Block = new TextBlock(text, face, rightToLeft, m_LineSpacing, size.X / m_Shown, m_Align == Align.Center);
            if (m_Shown < 8) return;
            var hasLongWord = m_Block.Width * m_Shown > size.X + .5f;
            if (!hasLongWord && (size.Y <= 0 || m_Block.FullHeight * m_Shown <= size.Y)) return;
            m_Shown = Whole(hasLongWord ? size.X / m_Block.Width : m_Shown * .95f);
        }
    }

    /// <summary>Rounds the size of shrunk letters down. Letters of each size are drawn anew, so labels better share a few sizes.</summary>
    static float Whole(float size) => size > 16 ? MathF.Floor(size) : size;

    static float Room(float box, float text) => box <= 0 || text <= 0 ? float.MaxValue : box / text;

    /// <summary>Horizontal place of the text's middle.</summary>
    private protected float Middle
    {
        get
        {
            var box = Bounds;
            var half = m_Block!.Width * m_Shown / 2;
            return Side switch { Align.Left => box.Left + half, Align.Right => box.Right - half, _ => box.MidX };
        }
    }

    /// <summary>Returns the x of a caret before this character, for text of one line without tags.</summary>
    public float CaretAt(int index)
    {
        Arrange();
        return Middle + m_Block!.CaretAt(index, Edge) * m_Shown;
    }

    /// <summary>Side at which the text stands, mirrored if the parent mirrors its children.</summary>
    Align Side => m_Align == Align.Center || Parent is not { IsTurned: true } ? m_Align : m_Align == Align.Left ? Align.Right : Align.Left;

    /// <summary>Side at which the lines are flush. For a paragraph in a language that runs from the right, that is the right.</summary>
    Align Edge => Side == Align.Left && m_Block is { RightToLeft: true, Lines.Count: > 1 } ? Align.Right : Side;

    protected internal override void OnDraw(Painter painter)
    {
        Arrange();
        if (m_Shown <= 0 || m_Visible <= 0) return;
        if (m_Picture == null || m_PictureScale != painter.PixelScale) Bake(painter.PixelScale);
        if (m_Picture == null) return;
        var box = Bounds;
        var x = Middle;
        painter.Draw(m_Picture, SKRect.Create(x + m_PictureBox.Left, box.MidY + m_PictureBox.Top, m_PictureBox.Width, m_PictureBox.Height));
    }

    void Bake(float scale)
    {
        m_Picture?.Dispose();
        m_Picture = null;
        m_PictureScale = scale;
        if (Paint(scale, null, true, true) is not { } made) return;
        (m_Picture, m_PictureBox) = made;
    }

    /// <summary>
    /// True if letters move together with their word, because Arabic ones join. The word stands at the place of its first letter.
    /// </summary>
    protected bool MovesByWord => m_Block!.RightToLeft;

    /// <summary>Returns the range of letters that move with this one, itself included. It is empty if this one follows another.</summary>
    (int From, int To) PieceAt(int letter)
    {
        if (!MovesByWord) return (letter, letter + 1);
        var text = Plain;
        if (letter > 0 && !char.IsWhiteSpace(text[letter - 1])) return (letter, letter);
        var end = letter;
        while (end < text.Length && !char.IsWhiteSpace(text[end])) end++;
        return (letter, end);
    }

    private protected SKRect InkOf(int letter) => m_Block!.Ink(m_Shown, Edge, PieceAt(letter));

    /// <summary>
    /// Draws the text as a bitmap. Returns it with its place, measured from the middle of the text, or null if nothing shows.
    /// </summary>
    /// <param name="letter">Draws only what moves with the letter at this place. Null: as many letters as are visible.</param>
    private protected (SKImage Image, SKRect Box)? Paint(float scale, int? letter, bool under, bool face)
    {
        (int, int)? piece = letter is { } at ? PieceAt(at) : null;
        var ink = m_Block!.Ink(m_Shown, Edge, piece);
        if (ink.IsEmpty) return null;
        var stroke = (m_Look.HasOutline ? m_Look.OutlineWidth / 2 : 0) * m_Shown + 2 / scale;
        ink.Inflate(stroke, stroke);
        ink.Bottom += m_Look.Drop * m_Shown;
        var (left, top) = (MathF.Floor(ink.Left * scale), MathF.Floor(ink.Top * scale));
        var (width, height) = ((int)MathF.Ceiling(ink.Right * scale - left), (int)MathF.Ceiling(ink.Bottom * scale - top));
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        surface.Canvas.Translate(-left, -top);
        surface.Canvas.Scale(scale);
        var shown = piece ?? (0, m_Visible);
        if (under) m_Block.DrawUnder(surface.Canvas, m_Look, m_Shown, Edge, shown);
        if (face) m_Block.DrawFace(surface.Canvas, m_Look, m_Shown, Edge, m_Colors, shown);
        return (surface.Snapshot(), SKRect.Create(left / scale, top / scale, width / scale, height / scale));
    }
}
