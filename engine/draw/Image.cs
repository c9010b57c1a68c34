using SkiaSharp;

namespace Marrowick.Engine;

/// <summary>A look in the tree: picture, panel, card, whatever needs no class of its own.</summary>
public class Image : Rect
{
    Look? m_Look;
    float m_Fill = 1;
    bool m_Grey;
    SKColor m_Tint;

    public Image() { }

    public Image(Look? look, float width, float height) : base(width, height) => m_Look = look;

    /// <summary>Null draws nothing.</summary>
    public Look? Look { get => m_Look; set => Change(ref m_Look, value); }

    /// <summary>How much of it shows, from the left, 0 to 1.</summary>
    public float Fill { get => m_Fill; set => Change(ref m_Fill, value); }

    /// <summary>Without colour, and all that stands on it too.</summary>
    public bool Grey { get => m_Grey; set => Change(ref m_Grey, value); }

    /// <summary>Laid over the picture as strongly as its alpha says.</summary>
    public SKColor Tint { get => m_Tint; set => Change(ref m_Tint, value); }

    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        World.Current.Touch();
    }

    protected internal override void OnPrepare()
    {
        if (m_Look != null && Width > 0 && Height > 0) Bakery.Prepare(m_Look, Width, Height);
    }

    protected internal override void OnDraw(Painter painter)
    {
        if (m_Look == null || m_Fill <= 0) return;
        var box = Bounds;
        if (m_Fill >= 1)
        {
            painter.Draw(m_Look, box.Left, box.Top, box.Width, box.Height, m_Tint);
            return;
        }
        var margin = m_Look.Margin;
        painter.Canvas.Save();
        painter.Canvas.ClipRect(new SKRect(box.Left - margin, box.Top - margin, box.Left + box.Width * m_Fill, box.Bottom + margin));
        painter.Draw(m_Look, box.Left, box.Top, box.Width, box.Height, m_Tint);
        painter.Canvas.Restore();
    }
}
