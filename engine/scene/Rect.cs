using SkiaSharp;

namespace Marrowick.Engine;

/// <summary>An element with a size, placed by anchors in its parent, that may catch the pointer.</summary>
public class Rect : Node
{
    Vector2 m_SizeDelta = new(100);
    Vector2 m_Pivot = new(.5f);
    Vector2 m_AnchorMin = new(.5f);
    Vector2 m_AnchorMax = new(.5f);

    public Rect() { }

    public Rect(float width, float height) => m_SizeDelta = new Vector2(width, height);

    /// <summary>True if the element catches the pointer, so that elements below it don't react.</summary>
    public bool Touch { get; set; }

    /// <summary>True if the element takes over a press on its children once the pointer moves, as scroll views do.</summary>
    public bool Drags { get; set; }

    public Clip Clip { get; set { if (Change(ref field, value)) World.Current.MarkReordered(); } }

    public Vector2 Size
    {
        get => m_SizeDelta + (m_AnchorMax - m_AnchorMin) * ParentSize;
        set
        {
            var delta = value - (m_AnchorMax - m_AnchorMin) * ParentSize;
            if (delta == m_SizeDelta) return;
            m_SizeDelta = delta;
            Resized();
        }
    }

    public float Width { get => Size.X; set => Size = Size with { X = value }; }
    public float Height { get => Size.Y; set => Size = Size with { Y = value }; }

    public Vector2 Pivot { get => m_Pivot; set { m_Pivot = value; Resized(); } }

    /// <summary>Place of the pivot relative to the anchors.</summary>
    public Vector2 Anchored { get; set { if (Change(ref field, value)) MarkMoved(); } }

    public override Vector2 Position
    {
        get => Anchored + AnchorPoint;
        set => Anchored = value - AnchorPoint;
    }

    /// <summary>The box in drawing coordinates: origin at the pivot, y pointing down.</summary>
    public SKRect Bounds
    {
        get
        {
            var size = Size;
            return SKRect.Create(-SeenPivot * size.X, (m_Pivot.Y - 1) * size.Y, size.X, size.Y);
        }
    }

    Vector2 ParentSize => (Parent as Rect)?.Size ?? Vector2.Zero;

    Vector2 AnchorPoint => Parent is Rect parent
        ? (m_AnchorMin + (m_AnchorMax - m_AnchorMin) * m_Pivot - parent.m_Pivot) * parent.Size
        : Vector2.Zero;

    /// <summary>Horizontal pivot as it is seen: on the other side if the parent mirrors its children.</summary>
    float SeenPivot => Parent is { IsTurned: true } ? 1 - m_Pivot.X : m_Pivot.X;

    private protected override float BothSides => (1 - m_Pivot.X - SeenPivot) * Width;

    /// <summary>Anchors the element to one point of the parent: 0, 0 is the lower left corner, 1, 1 the upper right one.</summary>
    public Rect SetAnchor(float x, float y)
    {
        m_AnchorMin = m_AnchorMax = new Vector2(x, y);
        Resized();
        return this;
    }

    /// <summary>Makes the element follow the parent's size, with these distances to its edges.</summary>
    public Rect Stretch(float left = 0, float top = 0, float right = 0, float bottom = 0)
    {
        var before = (m_AnchorMin, m_AnchorMax, m_SizeDelta);
        m_AnchorMin = Vector2.Zero;
        m_AnchorMax = Vector2.One;
        m_SizeDelta = new Vector2(-left - right, -top - bottom);
        Anchored = new Vector2(left + m_Pivot.X * m_SizeDelta.X, bottom + m_Pivot.Y * m_SizeDelta.Y);
        if (before != (m_AnchorMin, m_AnchorMax, m_SizeDelta)) Resized();
        return this;
    }

    public Vector2 WorldMiddle => ToWorld(new(Bounds.MidX, -Bounds.MidY));

    /// <summary>Returns the corners in the order lower left, upper left, upper right, lower right.</summary>
    public Vector2[] WorldCorners()
    {
        var b = Bounds;
        return [ToWorld(new(b.Left, -b.Bottom)), ToWorld(new(b.Left, -b.Top)), ToWorld(new(b.Right, -b.Top)), ToWorld(new(b.Right, -b.Bottom))];
    }

    public virtual bool Contains(Vector2 world)
    {
        if (WorldMatrix.GetDeterminant() == 0) return false; // squeezed to nothing
        var local = ToLocal(world);
        var b = Bounds;
        if (local.X < b.Left || local.X > b.Right || -local.Y < b.Top || -local.Y > b.Bottom) return false;
        return Clip.Shape != Clip.Kind.Hole || Vector2.Distance(local, new Vector2(b.MidX, -b.MidY)) > MathF.Min(b.Width, b.Height) / 2;
    }

    /// <summary>Called when the size has changed, the element's own or through the parent.</summary>
    protected virtual void OnResized() { }

    void Resized()
    {
        MarkMoved();
        OnResized();
        foreach (var child in ChildList)
            if (child is Rect rect && rect.m_AnchorMin != rect.m_AnchorMax) rect.Resized();
    }

    /// <summary>True if a press does something here. The mouse turns into a hand over the element.</summary>
    protected internal virtual bool Invites => false;

    /// <summary>Called when the mouse enters or leaves the element. Fingers never call it.</summary>
    protected internal virtual void OnHover(bool over) { }

    /// <summary>
    /// True while presses on the children belong to this element, as on a list that still moves: it stops, and nothing is tapped.
    /// </summary>
    protected internal virtual bool TakesPress => false;

    protected internal virtual void OnPress() { }

    /// <summary>Called when the press ends, here or elsewhere, or a drag takes it over.</summary>
    protected internal virtual void OnRelease() { }

    /// <summary>Called when the pointer was pressed and released over this element.</summary>
    protected internal virtual void OnTap() { }

    /// <summary>List behind this element that isn't its parent. Drags and the wheel over this element move the list, too.</summary>
    public Rect? Over { get; set; }

    /// <summary>Returns true if the element takes a drag that begins in this direction. Otherwise its parents are asked.</summary>
    protected internal virtual bool DragsAlong(Vector2 way) => true;

    protected internal virtual void OnDragStart() { }
    protected internal virtual void OnDrag(Vector2 move) { }
    protected internal virtual void OnDragEnd() { }

    /// <summary>Called when the wheel turns over this element. Returns true if that was used.</summary>
    protected internal virtual bool OnWheel(float lines) => false;
}
