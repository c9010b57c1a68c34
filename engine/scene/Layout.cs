namespace Marrowick.Engine;

/// <summary>
/// Element that arranges its children whenever one was added, removed, hidden or resized. Hidden children take no room. Between two
/// arrangements, children may be moved by hand.
/// </summary>
public abstract class Layout : Rect
{
    readonly List<Rect> m_Shown = [];
    int m_Arranged;

    protected Layout() { }

    protected Layout(float width, float height) : base(width, height) { }

    public (float Left, float Top, float Right, float Bottom) Padding { get; set; }

    /// <summary>Where the children stand if there is free room: 0, 0 is the lower left corner, 1, 1 the upper right one.</summary>
    public Vector2 Gather { get; set; } = new(.5f);

    /// <summary>True if the layout's width follows its children.</summary>
    public bool FitsWidth { get; set; }

    /// <summary>True if the layout's height follows its children.</summary>
    public bool FitsHeight { get; set; }

    /// <summary>Arranges the children at once, for callers that need their places in this same step.</summary>
    public void Rebuild()
    {
        foreach (var child in ChildList)
            if (child is Layout { ActiveSelf: true } inner) inner.Rebuild();
        m_Shown.Clear();
        foreach (var child in ChildList)
            if (child is Rect { ActiveSelf: true } rect) m_Shown.Add(rect);
        var content = Measure(m_Shown);
        var room = content + new Vector2(Padding.Left + Padding.Right, Padding.Top + Padding.Bottom);
        Size = new Vector2(FitsWidth ? room.X : Width, FitsHeight ? room.Y : Height);
        var free = Size - room;
        Place(m_Shown, new Vector2(Padding.Left + free.X * Gather.X, Padding.Top + free.Y * (1 - Gather.Y)), content);
        m_Arranged = Fingerprint();
    }

    /// <summary>Returns the width and height that the children need.</summary>
    protected abstract Vector2 Measure(IReadOnlyList<Rect> children);

    /// <summary>Places the children from this corner on, which is measured right and down from the layout's upper left corner.</summary>
    protected abstract void Place(IReadOnlyList<Rect> children, Vector2 corner, Vector2 content);

    /// <summary>Places a child's upper left corner, measured right and down from that of the layout.</summary>
    protected void Put(Rect child, float x, float y)
    {
        var size = child.Size;
        var corner = new Vector2(-Pivot.X * Width, (1 - Pivot.Y) * Height);
        child.Position = corner + new Vector2(x + child.Pivot.X * size.X, -y - (1 - child.Pivot.Y) * size.Y);
    }

    protected internal override void OnEnabled() => Refresh();

    protected internal override void OnLate() => Refresh();

    internal void Refresh()
    {
        foreach (var child in ChildList)
            if (child is Layout { ActiveSelf: true } inner) inner.Refresh();
        if (Fingerprint() != m_Arranged) Rebuild();
    }

    /// <summary>Returns a hash of everything that the arrangement depends on.</summary>
    int Fingerprint()
    {
        var seen = new HashCode();
        seen.Add(Size);
        foreach (var child in ChildList)
            if (child is Rect { ActiveSelf: true } rect)
            {
                seen.Add(rect);
                seen.Add(rect.Size);
            }
        return seen.ToHashCode();
    }
}
