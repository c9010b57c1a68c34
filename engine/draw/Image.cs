using SkiaSharp;

namespace Marrowick.Engine;

/// <summary>A look in the tree: picture, panel, card, whatever needs no class of its own.</summary>
public class Image : Rect
{
    public Image() { }

    public Image(Look? look, float width, float height) : base(width, height) => Look = look;

    /// <summary>Look of the image. Null draws nothing.</summary>
    public Look? Look { get; set => Show(ref field, value); }

    /// <summary>True if the image is drawn without colour, and so is all that stands on it.</summary>
    public bool Grey { get; set => Show(ref field, value); }

    /// <summary>True if the image is brighter, as in the sun. What is dark on it stays dark.</summary>
    public bool Lit { get; set => Show(ref field, value); }

    /// <summary>Colour laid over the picture, as strongly as its alpha says.</summary>
    public SKColor Tint { get; set => Show(ref field, value); }

    static void Show<T>(ref T field, T value)
    {
        if (Change(ref field, value)) World.Current.Touch();
    }

    protected internal override void OnPrepare()
    {
        if (Look != null && Width > 0 && Height > 0) Bakery.Prepare(Look, Width, Height);
    }

    protected internal override void OnDraw(Painter painter)
    {
        if (Look == null) return;
        var box = Bounds;
        if (Look.FollowsReader && Parent is { IsTurned: true })
        {
            painter.Turn(box.MidX, box.MidY, 0, -1, 1);
            painter.Draw(Look, -box.Width / 2, -box.Height / 2, box.Width, box.Height, Tint);
            return;
        }
        painter.Draw(Look, box.Left, box.Top, box.Width, box.Height, Tint);
    }
}
