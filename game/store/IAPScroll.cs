namespace Marrowick;

/// <summary>Large offers side by side, one of them open. Its neighbours show at the edges, and dots tell how many there are.</summary>
public class IAPScroll : Rect
{
    const float c_Step = 958;
    const float c_Side = 30;
    const float c_SlideSeconds = .25f;
    const float c_DragDistance = 50;

    /// <summary>Share of a drag by which the row moves beyond its first or last offer.</summary>
    const float c_Stretch = .4f;

    const float c_Arrow = 80;

    readonly Rect m_Row;
    readonly Rect m_Dots;
    readonly SlabButton m_Back, m_Next;
    float m_Grip;

    /// <summary>Greatest distance from the start that the current drag has reached.</summary>
    float m_Furthest;

    public IAPScroll(params IReadOnlyList<OfferWindow> windows) : base(World.Width, OfferWindow.Tall + 62)
    {
        Touch = Drags = true;
        Windows = windows;
        m_Row = Add(new Rect(0, OfferWindow.Tall)).At(0, 0);
        m_Dots = Add(new Row(World.Width, 30, 20)).At(0, OfferWindow.Tall + 16);
        foreach (var window in windows)
        {
            m_Row.Add(window);
            m_Dots.Add(new Image(new Badge(Hue.Plum), 22, 22));
        }
        m_Back = AddArrow(Glyph.Back, 8, -1);
        m_Next = AddArrow(Glyph.Next, World.Width - 8 - c_Arrow, 1);
        Layout();
    }

    protected override void OnEnabled()
    {
        MoveClick(0); // the shop may have closed in the middle of a drag
        Shown.ElementAtOrDefault(MoveIndex)?.Present();
    }

    SlabButton AddArrow(Glyph glyph, float x, int magnitude)
    {
        var arrow = Add(new SlabButton(Hue.Gold, glyph, c_Arrow)).At(x, (OfferWindow.Tall - c_Arrow) / 2);
        arrow.SetListener(() => MoveClick(magnitude));
        return arrow;
    }

    public IReadOnlyList<OfferWindow> Windows { get; }

    /// <summary>Index of the open offer, counted among the visible ones.</summary>
    public int MoveIndex { get; private set; }

    List<OfferWindow> Shown => [.. Windows.Where(window => window.ActiveSelf)];

    /// <summary>Left edge of the open offer. The first one leaves room on the right, the last on the left, others on both sides.</summary>
    float Edge => float.Lerp(c_Side, World.Width - c_Side - OfferWindow.Wide,
        MoveIndex == 0 ? 0 : MoveIndex == Shown.Count - 1 ? 1 : .5f);

    /// <summary>Places the visible offers side by side, and goes back to the first.</summary>
    public void Layout()
    {
        MoveIndex = 0;
        m_Row.KillTweens();
        m_Row.At(0, 0);
        for (var i = 0; i < Shown.Count; i++) Shown[i].At(c_Side + i * c_Step, 0);
        ShowPlace();
    }

    void ShowPlace()
    {
        m_Back.SetActive(MoveIndex > 0);
        m_Next.SetActive(MoveIndex < Shown.Count - 1);
        for (var i = 0; i < m_Dots.Children.Count; i++)
        {
            var dot = (Image)m_Dots.Children[i];
            dot.SetActive(Shown.Count > 1 && i < Shown.Count);
            dot.Look = new Badge(i == MoveIndex ? Hue.Gold : Hue.Plum);
        }
    }

    /// <summary>Moves on by this number of offers, or back if it is negative. At the ends the row only springs back.</summary>
    public void MoveClick(int magnitude)
    {
        var before = MoveIndex;
        MoveIndex = Math.Clamp(before + magnitude, 0, Math.Max(0, Shown.Count - 1));
        if (MoveIndex != before) Shown[MoveIndex].Present();
        m_Row.AnchorX(Edge - c_Side - MoveIndex * c_Step, c_SlideSeconds).Ease(Ease.OutCubic);
        ShowPlace();
    }

    /// <summary>Opens the neighbour at the edge that was tapped.</summary>
    protected override void OnTap()
    {
        var x = SpotAt(World.Current.Pointer.Position).X + Width / 2;
        if (x > Edge + OfferWindow.Wide) MoveClick(1);
        else if (x < Edge) MoveClick(-1);
    }

    protected override bool DragsAlong(Vector2 way) => Shown.Count > 1 && MathF.Abs(way.X) > MathF.Abs(way.Y);

    protected override void OnDragStart()
    {
        m_Row.KillTweens();
        m_Grip = m_Row.Anchored.X;
        m_Furthest = 0;
    }

    protected override void OnDrag(Vector2 move)
    {
        var end = World.Width - 2 * c_Side - OfferWindow.Wide - (Shown.Count - 1) * c_Step;
        var isPast = m_Row.Anchored.X > 0 || m_Row.Anchored.X < end;
        m_Row.Anchored += new Vector2((IsTurned ? -move.X : move.X) * (isPast ? c_Stretch : 1), 0);
        m_Furthest = MathF.Max(m_Furthest, MathF.Abs(Way));
    }

    /// <summary>Stays at the open offer if the player has dragged most of the way back.</summary>
    protected override void OnDragEnd()
    {
        var isBack = MathF.Abs(Way) < MathF.Max(c_DragDistance, m_Furthest / 2);
        if (isBack) MoveClick(0);
        else MoveClick(Way < 0 ? 1 : -1);
    }

    float Way => m_Row.Anchored.X - m_Grip;
}
