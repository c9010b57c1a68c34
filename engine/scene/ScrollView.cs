namespace Marrowick.Engine;

/// <summary>
/// A window on a content larger than itself, moved by finger, wheel or code. Content hangs at the top (or left) edge; rows of it
/// that are out of sight are not drawn.
/// </summary>
public class ScrollView : Rect
{
    const float c_Slowing = .135f;
    const float c_Stretch = .55f;

    /// <summary>Speed in units per second below which the content stops.</summary>
    const float c_Slowest = 30;

    /// <summary>Share of the wheel's way that the content still has to go after a second.</summary>
    const float c_WheelLag = 1e-9f;

    /// <summary>Units per second. On a list slower than this, a press taps a row instead of stopping the list.</summary>
    const float c_Creeping = 150;

    /// <summary>Share of a finger's movement that still counts for its speed after a second, so that only the last moments do.</summary>
    const float c_Memory = 1e-9f;

    /// <summary>Seconds. In a frame longer than this, the finger may have rested before it let go.</summary>
    const float c_Moment = .1f;

    /// <summary>Units per second that eyes can follow. Anything faster flickers.</summary>
    const float c_Followed = 1000;

    /// <summary>Units by which shadows and badges may stand out from a row's box.</summary>
    const float c_Overhang = 40;

    Vector2 m_Shown;
    Vector2 m_ShownSize;
    bool m_Held;

    /// <summary>Distance that finger or mouse has moved since the last frame, over all their events.</summary>
    float m_Pulled;

    /// <summary>Distance and duration of a drag's last moments, which make its speed.</summary>
    float m_Way, m_Seconds;

    /// <summary>
    /// <see cref="Clock.Uptime"/> at the last frame. The game's clock shortens a long frame, but the hand moves on for all of it.
    /// </summary>
    double m_LastFrame;

    /// <summary>Speed in units per second at which the content moves on by itself.</summary>
    float m_Velocity;

    /// <summary>
    /// Distance that the wheel has turned and the content still has to go. In one leap, rows could seem to go the other way.
    /// </summary>
    float m_Due;

    public ScrollView(float width, float height, Rect? content = null, bool horizontal = false) : base(width, height)
    {
        Horizontal = horizontal;
        Touch = true;
        Drags = true;
        Clip = Clip.Box;
        Content = Add(content ?? (horizontal ? new Row { FitsWidth = true } : new Column { FitsHeight = true }));
        Content.Pivot = horizontal ? new Vector2(0, .5f) : new Vector2(.5f, 1);
        Content.SetAnchor(Content.Pivot.X, Content.Pivot.Y);
        Content.Anchored = Vector2.Zero;
    }

    public bool Horizontal { get; }
    public Rect Content { get; }

    /// <summary>Called when the content has moved or changed its size.</summary>
    public event Action? Changed;

    /// <summary>How far the content is scrolled, from its beginning.</summary>
    public float Offset
    {
        get => Horizontal ? -Content.Anchored.X : Content.Anchored.Y;
        set => Content.Anchored = Horizontal ? Content.Anchored with { X = -value } : Content.Anchored with { Y = value };
    }

    /// <summary>Largest <see cref="Offset"/>, or 0 if all of the content fits.</summary>
    public float Range => MathF.Max(0, Horizontal ? Content.Width - Width : Content.Height - Height);

    /// <summary>Stops the content at once, also on the way of a <see cref="ScrollTo"/>.</summary>
    public void Stop()
    {
        m_Velocity = m_Due = m_Pulled = m_Way = m_Seconds = 0;
        Content.KillTweens();
    }

    /// <summary>Scrolls this row into the middle, as far as the content's ends allow.</summary>
    public Tween ScrollTo(Rect row, float seconds)
    {
        (Content as Layout)?.Rebuild();
        var middle = Content.ToLocal(row.WorldMiddle);
        return ScrollTo(Math.Clamp(Horizontal ? middle.X - Width / 2 : -middle.Y - Height / 2, 0, Range), seconds);
    }

    /// <summary>
    /// Glides to this offset. On a long way, the list first jumps close to its goal. Does nothing while the player holds the list, and ends
    /// if they take hold of it.
    /// </summary>
    public Tween ScrollTo(float offset, float seconds)
    {
        var way = Tween.To(() => Offset, now => Offset = now, offset, seconds).Ease(Ease.OutQuart);
        if (m_Held)
        {
            way.Kill();
            return way;
        }
        Stop();
        var longest = seconds * c_Followed;
        Offset = Math.Clamp(Offset, offset - longest, offset + longest);
        return way.On(Content);
    }

    protected internal override bool TakesPress => MathF.Abs(m_Velocity) > c_Creeping;

    protected internal override bool DragsAlong(Vector2 way) => MathF.Abs(way.X) > MathF.Abs(way.Y) == Horizontal;

    protected internal override void OnDragStart()
    {
        m_Held = true;
        Stop();
    }

    protected internal override void OnDrag(Vector2 move)
    {
        var by = Horizontal ? -move.X : move.Y;
        if (Excess > 0) by *= c_Stretch * MathF.Max(.1f, 1 - Excess / 300); // on the way back, too, or the row would slip from the finger
        Offset += by;
        m_Pulled += by;
    }

    protected internal override void OnDragEnd() => m_Held = false;

    protected internal override bool OnWheel(float lines) => Turn(lines);

    /// <summary>Scrolls as the wheel does. Returns false if there is nothing to scroll.</summary>
    public bool Turn(float lines)
    {
        if (Range == 0) return false;
        var to = Math.Clamp(Offset + m_Due - lines * 120, 0, Range);
        Stop();
        m_Due = to - Offset;
        return true;
    }

    /// <summary>Distance by which the content is pulled over one of its ends. Not above 0 if it isn't.</summary>
    float Excess => MathF.Max(-Offset, Offset - Range);

    protected internal override void OnDisabled()
    {
        m_Held = false;
        Stop();
    }

    protected internal override void OnFrame()
    {
        var seconds = World.Current.Clock.RealDelta;
        if (seconds <= 0) return;
        if (World.Current.Pointer.Down) m_Velocity = m_Due = 0; // what is pressed stays under the finger
        var now = World.Current.Clock.Uptime;
        var pulled = m_Pulled;
        if (m_Held || pulled != 0) Measure(MathF.Max(seconds, (float)(now - m_LastFrame)));
        m_LastFrame = now;
        if (m_Held) return;
        if (m_Due != 0)
        {
            var by = MathF.Abs(m_Due) < .5f ? m_Due : m_Due * (1 - MathF.Pow(c_WheelLag, seconds));
            Offset += by;
            m_Due -= by;
        }
        if (MathF.Abs(m_Velocity) > c_Slowest)
        {
            var by = m_Velocity * seconds - pulled; // a finger that has just let go did a part of this frame's way
            if (by * m_Velocity > 0) Offset += by;
            m_Velocity *= MathF.Pow(Excess > 0 ? c_Slowing * .0001f : c_Slowing, seconds);
        }
        else m_Velocity = 0;
        if (Excess > 0) (Content as Layout)?.Refresh(); // counts rows that were added in this frame
        if (Excess <= 0 || m_Due != 0 || Content.IsTweening()) return; // the wheel or the tween still moves the list itself
        var end = Math.Clamp(Offset, 0, Range);
        Offset = end + (Offset - end) * MathF.Pow(.00001f, seconds);
        if (MathF.Abs(Offset - end) < .5f) Offset = end;
    }

    void Measure(float seconds)
    {
        var kept = MathF.Pow(c_Memory, seconds);
        m_Way = m_Way * kept + m_Pulled;
        m_Seconds = m_Seconds * kept + seconds;
        var speed = m_Way / m_Seconds;
        var isCut = !m_Held && seconds <= c_Moment && m_Pulled * m_Velocity > 0; // let go during this frame, so the measured speed is too low
        m_Velocity = isCut ? MathF.MaxMagnitude(m_Velocity, speed) : speed;
        m_Pulled = 0;
    }

    protected internal override void OnLate()
    {
        if (Content.Anchored != m_Shown || Content.Size != m_ShownSize)
        {
            m_Shown = Content.Anchored;
            m_ShownSize = Content.Size;
            Changed?.Invoke();
        }
        if (World.Current.Changed && Matrix3x2.Invert(WorldMatrix, out var inverse)) Cull(Content, inverse);
    }

    void Cull(Rect group, Matrix3x2 toView)
    {
        var own = Bounds;
        var (from, to) = Horizontal ? (own.Left, own.Right) : (-own.Bottom, -own.Top);
        foreach (var child in group.ChildList)
        {
            if (child is not Rect { Active: true } row) continue;
            var box = row.Bounds;
            var matrix = row.WorldMatrix * toView;
            var middle = Vector2.Transform(new Vector2(box.MidX, -box.MidY), matrix);
            var half = Horizontal
                ? (MathF.Abs(matrix.M11) * box.Width + MathF.Abs(matrix.M21) * box.Height) / 2
                : (MathF.Abs(matrix.M12) * box.Width + MathF.Abs(matrix.M22) * box.Height) / 2;
            var at = Horizontal ? middle.X : middle.Y;
            row.Culled = at + half < from - c_Overhang || at - half > to + c_Overhang;
            if (row is Layout && !row.Culled) Cull(row, toView);
        }
    }
}
