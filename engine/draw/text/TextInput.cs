using System.Globalization;
using SkiaSharp;

namespace Marrowick.Engine;

/// <summary>
/// Field for one line of text. A tap takes the focus, a second one selects all, and a tap elsewhere, Enter or Escape ends the editing.
/// </summary>
public class TextInput : Rect, ITyping
{
    readonly Label m_Label;
    readonly Label m_Hint;
    string m_Text = "";
    string m_Composing = "";
    int m_Caret;
    int m_Anchor;
    double m_Moved;
    bool m_Lit;

    public TextInput(TextLook look, float width, float height) : base(width, height)
    {
        Touch = true;
        Drags = true;
        m_Hint = Add(new Label(look) { Align = Align.Left, Alpha = .7f });
        m_Label = Add(new Label(look) { Align = Align.Left, Tags = false });
        m_Hint.Stretch();
        m_Label.Stretch();
    }

    public string Text
    {
        get => m_Text;
        set => Replace(0, m_Text.Length, value);
    }

    /// <summary>Label that is shown while the field is empty.</summary>
    public Label Hint => m_Hint;

    public Align Align { get => m_Label.Align; set => m_Label.Align = m_Hint.Align = value; }

    public int MaxLength { get; set; } = 64;

    /// <summary>
    /// True if the screen is there for this field alone: whatever is typed there goes into it, and the back key closes both.
    /// </summary>
    public bool OwnsScreen { get; init; }

    public bool Focused { get; private set; }

    /// <summary>Called after each change, by the player or by code.</summary>
    public event Action<string>? Changed;

    /// <summary>Called when the player is done, by Enter, Escape or a tap elsewhere.</summary>
    public event Action<string>? Ended;

    Rect ITyping.Area => this;

    (int From, int To) Selection => (Math.Min(m_Caret, m_Anchor), Math.Max(m_Caret, m_Anchor));

    public void Clear() => Text = "";

    public void Focus()
    {
        if (!Active || !Interactable) return;
        Focused = true;
        World.Current.Keys.Typing = this;
        m_Caret = m_Anchor = m_Text.Length;
        Show();
    }

    void Unfocus()
    {
        if (!Focused) return;
        Focused = false;
        if (World.Current.Keys.Typing == this) World.Current.Keys.Typing = null;
        m_Composing = "";
        m_Anchor = m_Caret;
        Show();
        Ended?.Invoke(m_Text);
    }

    public void SelectAll() => Move(m_Text.Length, false, anchor: 0);

    void ITyping.Type(string text)
    {
        m_Composing = "";
        var (from, to) = Selection;
        Replace(from, to, text);
    }

    void ITyping.Compose(string text)
    {
        m_Composing = text;
        Show();
    }

    void ITyping.Edit(EditKey key, bool select)
    {
        var (from, to) = Selection;
        switch (key)
        {
            case EditKey.Left:
                Move(from < to && !select ? from : Step(-1), select);
                break;
            case EditKey.Right:
                Move(from < to && !select ? to : Step(1), select);
                break;
            case EditKey.Home:
                Move(0, select);
                break;
            case EditKey.End:
                Move(m_Text.Length, select);
                break;
            case EditKey.Backspace:
                Replace(from < to ? from : Step(-1), to, "");
                break;
            case EditKey.Delete:
                Replace(from, from < to ? to : Step(1), "");
                break;
            case EditKey.SelectAll:
                SelectAll();
                break;
            case EditKey.Copy or EditKey.Cut when from < to:
                World.Current.Keys.Copied = m_Text[from..to];
                if (key == EditKey.Cut) Replace(from, to, "");
                break;
            case EditKey.Enter when !OwnsScreen:
                Unfocus();
                break;
        }
    }

    /// <summary>Returns the next place between two letters as readers count them, with accents and joined signs.</summary>
    int Step(int by)
    {
        var starts = StringInfo.ParseCombiningCharacters(m_Text);
        return by < 0 ? starts.LastOrDefault(start => start < m_Caret) : starts.FirstOrDefault(start => start > m_Caret, m_Text.Length);
    }

    void Move(int caret, bool select, int? anchor = null)
    {
        m_Caret = caret;
        if (!select) m_Anchor = anchor ?? caret;
        Show();
    }

    void Replace(int from, int to, string with)
    {
        var room = MaxLength - (m_Text.Length - (to - from));
        with = Cut(string.Concat(with.Where(letter => !char.IsControl(letter))), room);
        var text = m_Text[..from] + with + m_Text[to..];
        m_Caret = m_Anchor = from + with.Length;
        var changed = text != m_Text;
        m_Text = text;
        Show();
        if (changed) Changed?.Invoke(text);
    }

    /// <summary>Cuts a text to this length, but no letter in part: a flag or a family counts as one.</summary>
    public static string Cut(string text, int room) => text.Length <= room ? text
        : text[..StringInfo.ParseCombiningCharacters(text).LastOrDefault(start => start <= room)];

    void Show()
    {
        m_Label.Text = m_Text.Insert(m_Caret, m_Composing);
        m_Hint.SetActive(m_Label.Text.Length == 0);
        m_Moved = World.Current.Clock.RealTime;
        World.Current.Touch();
    }

    /// <summary>Returns the place between two letters that is nearest to a point.</summary>
    int PlaceAt(Vector2 point)
    {
        var x = m_Label.ToLocal(point).X;
        return StringInfo.ParseCombiningCharacters(m_Text).Append(m_Text.Length).MinBy(place => MathF.Abs(m_Label.CaretAt(place) - x));
    }

    protected internal override bool Invites => Interactable;

    protected internal override void OnPress()
    {
        if (!Focused) Focus();
        if (!Focused) return;
        if (World.Current.Pointer.IsDouble) SelectAll();
        else Move(PlaceAt(World.Current.Pointer.Position), false);
    }

    protected internal override void OnDrag(Vector2 move)
    {
        if (Focused) Move(PlaceAt(World.Current.Pointer.Position), true);
    }

    protected internal override void OnDisabled() => Unfocus();

    protected internal override void OnFrame()
    {
        if (!Focused) return;
        var world = World.Current;
        var isNew = world.Clock.RealTime == m_Moved; // the press that gave the field its focus still counts in this frame
        var isLeft = world.Pointer.Down && !isNew && !Contains(world.Pointer.Position);
        if (world.Keys.Typing != this || !OwnsScreen && (world.Keys.TakeBack() || isLeft) || !Interactable) Unfocus();
        var lit = (world.Clock.RealTime - m_Moved) % 1 < .5;
        if (lit != m_Lit) world.Touch();
        m_Lit = lit;
    }

    protected internal override void OnDraw(Painter painter)
    {
        if (!Focused) return;
        var half = m_Label.FontSize * .45f;
        using var paint = new SKPaint { IsAntialias = true, Color = m_Label.Look.Fill };
        var (from, to) = Selection;
        var shift = m_Label.Position.X;
        if (from < to)
        {
            paint.Color = new SKColor(0x8026B4D2);
            var (a, b) = (m_Label.CaretAt(from) + shift, m_Label.CaretAt(to) + shift);
            painter.Canvas.DrawRoundRect(new SKRect(MathF.Min(a, b), Bounds.MidY - half, MathF.Max(a, b), Bounds.MidY + half), 8, 8, paint);
            return;
        }
        if (!m_Lit) return;
        var caret = (m_Hint.ActiveSelf ? m_Hint : m_Label).CaretAt(m_Caret + m_Composing.Length) + shift; // in an empty field: before the hint
        painter.Canvas.DrawRoundRect(SKRect.Create(caret - 2.5f, Bounds.MidY - half, 5, half * 2), 2.5f, 2.5f, paint);
    }
}
