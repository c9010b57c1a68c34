namespace Marrowick.Engine;

/// <summary>
/// The one finger or mouse, in units of the tree. It presses, taps and drags interface elements; what misses them all
/// is left to whoever reads <see cref="Down"/>, <see cref="Held"/> and <see cref="Up"/>.
/// </summary>
public sealed class Pointer(World world)
{
    /// <summary>
    /// Distance from which on a press is a drag, if something there can be dragged. Unsteady hands that click move a little, too.
    /// </summary>
    const float c_DragStart = 30;

    /// <summary>
    /// Most seconds between two quick presses in a row, most for the second press of a slow double click, and most distance between them.
    /// The time counts from the release, because slow hands press for long.
    /// </summary>
    const float c_Quick = .4f, c_SlowSecond = .7f, c_Near = 100;

    /// <summary>Most seconds between two taps of a player who taps again and again to hurry an animation.</summary>
    const float c_Beat = 1.2f;

    readonly Queue<(Kind Kind, Vector2 Value)> m_Events = new();

    /// <summary>The interface element that the press began on, until the release.</summary>
    Rect? m_Pressed;

    /// <summary>Where in the pressed element the press began.</summary>
    Vector2 m_Spot;

    Rect? m_Dragged;
    Rect? m_Hovered;
    bool m_Hovers;
    double m_LastPress = double.NegativeInfinity;
    double m_LastRelease = double.NegativeInfinity;

    enum Kind { Press, Move, Release, Leave, Scroll }

    public Vector2 Position { get; private set; }

    /// <summary>Real time at which the pointer last moved.</summary>
    public double LastMove { get; private set; } = double.NegativeInfinity;

    public Vector2 PressedAt { get; private set; }

    /// <summary>True if the pointer went down in this frame.</summary>
    public bool Down { get; private set; }

    public bool Held { get; private set; }

    /// <summary>True if the pointer went up in this frame.</summary>
    public bool Up { get; private set; }

    /// <summary>
    /// Real time at which the present row of quick presses began: with presses at 5.0, 5.3 and 5.6 it
    /// is 5.0. A press at 7.0, or elsewhere, begins anew.
    /// </summary>
    public double RowBegan { get; private set; }

    /// <summary>
    /// Real time at which the player began to tap again and again, as to hurry an animation. The first tap may have opened the screen and
    /// doesn't count: with presses at 5, 6 and 7 it is 6. Infinite for a single press.
    /// </summary>
    public double BeatBegan { get; private set; } = double.PositiveInfinity;

    /// <summary>
    /// True if another press began right before this one, near it. Slow hands don't count here, as they may mean another spot.
    /// </summary>
    public bool IsDouble { get; private set; }

    /// <summary>
    /// True for the second click of a double click if the first one has changed what can be tapped: no button takes it, as it was meant for
    /// what was there before. The next press counts again, as do those elsewhere or after a moment's rest.
    /// </summary>
    public bool IsStray { get; private set; }

    /// <summary>Real time at which what can be tapped last changed.</summary>
    public double RenewedAt { get; private set; }

    /// <summary>Number of fingers on the screen. A mouse counts as one.</summary>
    public int Count { get; set; }

    /// <summary>True if the press began on an interface element.</summary>
    public bool OverUi { get; private set; }

    /// <summary>True if the pointer moves without being pressed, as a mouse does, and no interface element is there.</summary>
    public bool IsOverBoard => m_Hovers && !Held && m_Hovered == null;

    /// <summary>True if a press on the board would do something here. Must be set in each frame.</summary>
    public bool BoardInvites { get; set; }

    /// <summary>True if the pointer moves without being pressed, as a mouse does, and a press would do something.</summary>
    public bool Inviting => m_Hovers && (BoardInvites || m_Hovered is { Invites: true });

    /// <summary>
    /// Notes that taps mean something else from now on. Must be called when a screen comes or goes, or a button changes its action.
    /// </summary>
    public void Renew() => RenewedAt = world.Clock.RealTime;

    // Called by the host or a test. Events count in the next frame, with at most one press and one release in each frame

    public void Press(Vector2 at) => m_Events.Enqueue((Kind.Press, at));

    public void MoveTo(Vector2 at) => m_Events.Enqueue((Kind.Move, at));

    public void Release() => m_Events.Enqueue((Kind.Release, default));

    /// <summary>Releases a finger. Unlike a mouse, it then hovers over nothing.</summary>
    public void Lift()
    {
        Leave();
        Release();
    }

    /// <summary>Tells that the mouse has left the window.</summary>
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
            if (next.Kind == Kind.Release && Down && world.Keys.Typing != null) break; // the text field must lose its focus before the tap counts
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

    /// <summary>
    /// Starts a drag of the element under the press. It may be another one than the element that took the press, such as a list that still
    /// moved.
    /// </summary>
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

    /// <summary>
    /// True if the finger has kept still while the pressed element moved on, as in a gliding list. The tap is still meant for it.
    /// </summary>
    bool HasSlidAway(Rect pressed) => Vector2.Distance(Position, PressedAt) <= c_DragStart && world.TouchedAt(PressedAt) != pressed
        && world.TouchedAt(pressed.ToWorld(m_Spot)) == pressed;

    void LetGo()
    {
        var pressed = m_Pressed;
        m_Pressed = m_Dragged = null;
        pressed?.OnRelease();
    }

    /// <summary>
    /// Turns the wheel over what lies here, or at the picture's edge if the mouse is beside it. Does nothing while something is held, or
    /// for fingers that move sideways on a touchpad.
    /// </summary>
    void Turn(float lines)
    {
        if (Held || lines == 0) return;
        var edge = world.Root.Size / 2 - Vector2.One;
        for (Node? node = world.TouchedAt(Vector2.Clamp(Position, -edge, edge)); node != null; node = Behind(node))
            if (node is Rect rect && rect.OnWheel(lines)) return;
    }

    /// <summary>Returns the node that is asked next if this one doesn't take a drag or the wheel.</summary>
    static Node? Behind(Node node) => (node as Rect)?.Over ?? node.Parent;

    static bool Reacts(Node node)
    {
        for (Node? above = node; above != null; above = above.Parent)
            if (!above.Interactable) return false;
        return true;
    }
}
