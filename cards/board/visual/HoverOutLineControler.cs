using SkiaSharp;

namespace Marrowick;

/// <summary>
/// Frame around the dock under the held cards: golden and running if they may land there, pale grey if not. In a lesson it shows from the
/// start where the cards belong.
/// </summary>
public class HoverOutLineControler : Node
{
    const float c_Radius = 34;

    /// <summary>Distance between the cards and the frame.</summary>
    const float c_Gap = 6;

    /// <summary>Speed of the running dashes, in points per second.</summary>
    const float c_RunSpeed = 70;
    const float c_FadeSpeed = 9;
    const float c_FlashTime = .25f;

    /// <summary>Alpha of a frame that is drawn unseen while the game loads. Graphics drivers are slow at the first dashes.</summary>
    const float c_Unseen = .004f;

    /// <summary>Number of unseen frames that are drawn ahead, as drivers are slow at the second one, too.</summary>
    const int c_Tries = 2;

    static readonly SKColor s_Line = SKColor.Parse("#FFF6B0");
    static readonly SKColor s_Refused = SKColor.Parse("#B8BCC6");
    static readonly DropGlow s_Glow = new();
    static readonly float[] s_Dashes = [30, 16];

    readonly SKPaint m_Paint = new() { Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round, IsAntialias = true };
    Vector2 m_Size;
    SKColor m_FlashColour;
    float m_Shown, m_Flash, m_Run;
    int m_Tried;
    bool m_Accepts;

    static Hand Hand => GamePlayManager.Ins.Hand;

    /// <summary>Called late in the frame, when the drag has chosen its target.</summary>
    protected override void OnLate()
    {
        var hasTarget = FindTarget();
        if (hasTarget) m_Accepts = UnderHand == null || Hand.CanDrop;
        var wanted = hasTarget ? 1 : 0;
        if (m_Shown == 0 && wanted == 0) return;
        var delta = World.Current.Clock.Delta;
        m_Shown = Math.Clamp(wanted, m_Shown - delta * c_FadeSpeed, m_Shown + delta * c_FadeSpeed);
        if (m_Accepts) m_Run -= delta * c_RunSpeed;
        World.Current.Touch(idly: m_Shown == 1);
    }

    bool FindTarget()
    {
        if ((UnderHand ?? LessonsPlace) is not { } place) return false;
        if (place is DockControler dock) Fit(dock);
        else Fit(place.WorldPosition, CardBody.Height);
        return true;
    }

    static Node? UnderHand =>
        Hand.CardSelect is [var lead, ..] && Hand.Target is { } place && place != lead.Dock ? place : null;

    /// <summary>The dock where the move of a lesson ends, or null if no lesson shows one.</summary>
    static Node? LessonsPlace =>
        Hand.CardSelect.Count > 0 || TutorialControl.Ins.PointsAt != null ? GamePlayManager.Ins.Lessons.Only?.To : null;

    /// <summary>Fits the frame around the whole column, or around its empty place.</summary>
    void Fit(DockControler dock)
    {
        var depth = dock.ListCard.Count == 0 ? 0 : -dock.PlaceOf(dock.ListCard.Count - 1).Y * TableManager.Unit;
        Fit(dock.WorldPosition - new Vector2(0, depth / 2), CardBody.Height + depth);
    }

    void Fit(Vector2 middle, float height)
    {
        WorldPosition = middle;
        m_Size = new Vector2(CardBody.Width, height);
    }

    /// <summary>Flashes once around the dock under the hand: green if it took the cards, red if not.</summary>
    public void Flash(bool accepted)
    {
        if (!World.Current.Watched || !FindTarget()) return;
        m_FlashColour = accepted ? Hue.Leaf.Light : Hue.Coral.Mid;
        Tween.Float(1, 0, c_FlashTime, value =>
        {
            m_Flash = value;
            World.Current.Touch();
        }).Ease(Ease.Linear).Link(this);
    }

    protected override void OnDraw(Painter painter)
    {
        m_Tried++;
        var shown = m_Tried <= c_Tries ? MathF.Max(m_Shown, c_Unseen) : m_Shown;
        if (shown > 0)
        {
            if (m_Accepts) painter.Draw(s_Glow, -m_Size.X / 2, -m_Size.Y / 2, m_Size.X, m_Size.Y, alpha: shown);
            using var dashes = SKPathEffect.CreateDash(s_Dashes, m_Run);
            Frame(painter, (m_Accepts ? s_Line : s_Refused).WithAlpha((byte)(255 * shown)), m_Accepts ? 9 : 6, dashes);
        }
        if (m_Flash > 0) Frame(painter, m_FlashColour.WithAlpha((byte)(230 * m_Flash)), 16, null);
    }

    void Frame(Painter painter, SKColor colour, float width, SKPathEffect? dashes)
    {
        m_Paint.Color = colour;
        m_Paint.StrokeWidth = width;
        m_Paint.PathEffect = dashes;
        var (wide, tall) = (m_Size.X + 2 * c_Gap, m_Size.Y + 2 * c_Gap);
        painter.Canvas.DrawRoundRect(-wide / 2, -tall / 2, wide, tall, c_Radius, c_Radius, m_Paint);
    }
}
