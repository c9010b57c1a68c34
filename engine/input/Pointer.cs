namespace Marrowick.Engine;

/// <summary>
/// The one finger or mouse, in units of the tree. It presses, taps and drags interface elements; what misses them all
/// is left to whoever reads <see cref="Down"/>, <see cref="Held"/> and <see cref="Up"/>.
/// </summary>
public sealed class Pointer(World world)
{
    /// <summary>A press that moves this far is a drag, if something there can be dragged. Unsteady hands that click move a little, too.</summary>
    const float c_DragStart = 30;

    /// <summary>
    /// Seconds and distance from one press of a row to the next at most, counted from its end: slow hands hold it for long. They take longer over
    /// the second of a double click, too.
    /// </summary>
    const float c_Quick = .4f, c_SlowSecond = .7f, c_Near = 100;

    /// <summary>Between two presses of somebody who hurries on what moves, at most.</summary>
    const float c_Beat = 1.2f;

    readonly Queue<(Kind Kind, Vector2 Value)> m_Events = new();

    /// <summary>The interface element that the press began on, until the release.</summary>
    Rect? m_Pressed;

    /// <summary>Where in it.</summary>
    Vector2 m_Spot;

    Rect? m_Dragged;
    Rect? m_Hovered;
    bool m_Hovers;
    double m_LastPress = double.NegativeInfinity;
    double m_LastRelease = double.NegativeInfinity;

    enum Kind { Press, Move, Release, Leave, Scroll }

    public Vector2 Position { get; private set; }

    /// <summary>In real time.</summary>
    public double LastMove { get; private set; } = double.NegativeInfinity;

    public Vector2 PressedAt { get; private set; }

    /// <summary>Went down in this frame.</summary>
    public bool Down { get; private set; }

    public bool Held { get; private set; }

    /// <summary>Went up in this frame.</summary>
    public bool Up { get; private set; }

    /// <summary>When these quick presses began, in real time: of three at 5.0, 5.3 and 5.6 it is 5.0. One at 7.0, or elsewhere, begins anew.</summary>
    public double RowBegan { get; private set; }

    /// <summary>
    /// The same of calmer presses, as of somebody who hurries on what moves, without the first, which may have led here: of three at 5, 6 and 7
    /// it is 6. Infinite for a single one.
    /// </summary>
    public double BeatBegan { get; private set; } = double.PositiveInfinity;

    /// <summary>Another press had begun right before this one, near it. Slow hands don't count, unlike in a row: they may mean another spot.</summary>
    public bool IsDouble { get; private set; }

    /// <summary>
    /// The second click of a double click, and the first one has changed what can be tapped: it was meant for what was there. No button takes it.
    /// Presses elsewhere or after a moment's rest count, and so does the next one: whoever goes on tapping means what comes.
    /// </summary>
    public bool IsStray { get; private set; }

    /// <summary>Since then other things can be tapped, in real time.</summary>
    public double RenewedAt { get; private set; }

    /// <summary>Fingers on the screen; a mouse counts as one.</summary>
    public int Count { get; set; }

    /// <summary>The press began on an interface element.</summary>
    public bool OverUi { get; private set; }

    /// <summary>Moves about without being pressed, as a mouse does, where no interface element is.</summary>
    public bool IsOverBoard => m_Hovers && !Held && m_Hovered == null;

    /// <summary>Told in each frame by whoever would take a press there.</summary>
    public bool BoardInvites { get; set; }

    /// <summary>Moves about without being pressed, as a mouse does, and a press would do something.</summary>
    public bool Inviting => m_Hovers && (BoardInvites || m_Hovered is { Invites: true });

    /// <summary>Told by whoever shows a screen or takes one away, or gives another meaning to what can be tapped.</summary>
    public void Renew() => RenewedAt = world.Clock.RealTime;

    // Told by the host or a test; taken up in the next frame, at most one press and one release a frame

    public void Press(Vector2 at) => m_Events.Enqueue((Kind.Press, at));

    public void MoveTo(Vector2 at) => m_Events.Enqueue((Kind.Move, at));

    public void Release() => m_Events.Enqueue((Kind.Release, default));

    /// <summary>The release of a finger: unlike a mouse, it then hovers over nothing.</summary>
    public void Lift()
    {
        Leave();
        Release();
    }

    /// <summary>The mouse has left the window.</summary>
    public void Leave() => m_Events.Enqueue((Kind.Leave, default));

    public void Scroll(float lines) => m_Events.Enqueue((Kind.Scroll, new Vector2(0, lines)));

    internal void Begin()
    {
        Down = Up = BoardInvites = false;
        TakeEvents();
        if (!Held) Hover(m_Hovers ? world.TouchedAt(Position) : null);
    }

    void Hover(Rect? over)
    {
        if (over == m_Hovered) return;
        m_Hovered?.OnHover(false);
        m_Hovered = over;
        over?.OnHover(true);
    }

    void TakeEvents()
    {
        while (m_Events.TryPeek(out var next))
        {
            if (next.Kind == Kind.Release && Down && world.Keys.Typing != null) break; // the field first hears that it is left
            if (next.Kind == Kind.Press && (Down || Up) || next.Kind == Kind.Release && Up) break;
            m_Events.Dequeue();
            switch (next.Kind)
            {
                case Kind.Press:
                    BeginPress(next.Value);
                    break;
                case Kind.Move:
                    Move(next.Value);
                    break;
                case Kind.Release:
                    EndPress();
                    return;
                case Kind.Leave:
                    m_Hovers = false;
                    break;
                case Kind.Scroll:
                    Turn(next.Value.Y);
                    break;
            }
        }
    }

    internal void End()
    {
        if (m_Pressed is { Active: false }) LetGo();
    }

    void BeginPress(Vector2 at)
    {
        if (Held) return;
        var isNear = Vector2.Distance(at, PressedAt) <= c_Near;
        var pause = isNear ? world.Clock.RealTime - m_LastRelease : double.PositiveInfinity;
        IsDouble = isNear && world.Clock.RealTime - m_LastPress <= c_Quick;
        var isSecond = m_LastPress == RowBegan && pause <= c_SlowSecond;
        IsStray = isSecond && RenewedAt >= m_LastPress;
        if (!isSecond && pause > c_Quick) RowBegan = world.Clock.RealTime;
        BeatBegan = pause > c_Beat ? double.PositiveInfinity : Math.Min(BeatBegan, world.Clock.RealTime);
        Position = PressedAt = at;
        Down = Held = true;
        Count = Math.Max(Count, 1);
        m_LastPress = world.LastInput = world.Clock.RealTime;
        m_Pressed = TakerOf(world.TouchedAt(at));
        OverUi = m_Pressed != null;
        m_Spot = m_Pressed?.ToLocal(at) ?? default;
        if (m_Pressed != null && Reacts(m_Pressed)) m_Pressed.OnPress();
        else if (m_Pressed != null) m_Pressed = null;
    }

    static Rect? TakerOf(Rect? touched)
    {
        for (Node? node = touched; node != null; node = Behind(node))
            if (node is Rect { TakesPress: true } taker) return taker;
        return touched;
    }

    void Move(Vector2 to)
    {
        var by = to - Position;
        if (by != Vector2.Zero) LastMove = world.Clock.RealTime;
        Position = to;
        m_Hovers |= !Held;
        if (!Held) return;
        if (m_Dragged == null && Vector2.Distance(to, PressedAt) > c_DragStart) StartDrag();
        m_Dragged?.OnDrag(by);
    }

    /// <summary>By what lies there, though a list that still moved may have taken the press, or a bubble that has gone with it.</summary>
    void StartDrag()
    {
        for (Node? node = m_Pressed == null ? null : world.TouchedAt(PressedAt); node != null; node = Behind(node))
        {
            if (node is not Rect { Drags: true } target || !target.DragsAlong(Position - PressedAt)) continue;
            if (target != m_Pressed) m_Pressed!.OnRelease();
            m_Pressed = m_Dragged = target;
            target.OnDragStart();
            return;
        }
    }

    void EndPress()
    {
        if (!Held) return;
        Held = false;
        Up = true;
        m_LastRelease = world.Clock.RealTime;
        Count = 0;
        var pressed = m_Pressed;
        var dragged = m_Dragged;
        m_Pressed = m_Dragged = null;
        dragged?.OnDragEnd();
        if (pressed is not { Active: true }) return;
        var taps = dragged == null && Reacts(pressed) && (world.TouchedAt(Position) == pressed || HasSlidAway(pressed));
        pressed.OnRelease();
        if (taps) pressed.OnTap();
    }

    /// <summary>The finger has kept still and what it pressed has moved on, as in a list that glides: the tap is meant for it all the same.</summary>
    bool HasSlidAway(Rect pressed) => Vector2.Distance(Position, PressedAt) <= c_DragStart && world.TouchedAt(PressedAt) != pressed
        && world.TouchedAt(pressed.ToWorld(m_Spot)) == pressed;

    void LetGo()
    {
        var pressed = m_Pressed;
        m_Pressed = m_Dragged = null;
        pressed?.OnRelease();
    }

    /// <summary>
    /// Beside the picture of a wide window it counts as at its edge. What is held stays in the hand, and fingers that move sideways on a
    /// touchpad turn nothing.
    /// </summary>
    void Turn(float lines)
    {
        if (Held || lines == 0) return;
        var edge = world.Root.Size / 2 - Vector2.One;
        for (Node? node = world.TouchedAt(Vector2.Clamp(Position, -edge, edge)); node != null; node = Behind(node))
            if (node is Rect rect && rect.OnWheel(lines)) return;
    }

    /// <summary>Who gets what this one doesn't want.</summary>
    static Node? Behind(Node node) => (node as Rect)?.Over ?? node.Parent;

    static bool Reacts(Node node)
    {
        for (Node? above = node; above != null; above = above.Parent)
            if (!above.Interactable) return false;
        return true;
    }
}
