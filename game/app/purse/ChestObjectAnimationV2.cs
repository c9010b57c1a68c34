/*
 * Plays one opening as a single sequence: the chest falls in, bounces, squashes, bursts with shine
 * and glow, and is carried off by Leave. OpenChestAnimation builds the sequence and keeps it in
 * m_Running, so a new opening can stop the old one. Reset is the common rest state before, between
 * and after runs. The open look is shown only from the burst until the next Reset.
 */
namespace Marrowick;

/// <summary>A reward chest that drops onto the screen, bursts open and leaves.</summary>
public class ChestObjectAnimationV2 : Rect
{
    const float c_DropDistance = 220;
    const float c_ExitFallDistance = 320;
    const float c_HoldDuration = .04f;
    const float c_ExitDuration = .26f;

    readonly Image m_Chest;
    readonly Image m_Shine;
    readonly Image m_Glow;
    Look m_Open;
    Look m_Closed;
    Tween? m_Running;

    public ChestObjectAnimationV2(Look open, Look closed, float size) : base(size, size)
    {
        m_Open = open;
        m_Closed = closed;
        m_Glow = Add(new Image(new RaysLook(14, .8f, "#FFE08A"), size * 2.4f, size * 2.4f));
        m_Chest = Add(new Image(closed, size, size));
        // A child of the chest, so it follows the chest's moves and turns, while the glow stays
        // where it is.
        m_Shine = m_Chest.Add(new Image(new RaysLook(10, 1), size * 1.4f, size * 1.4f));
        Reset();
    }

    /// <summary>Where rewards come out of it, in the tree.</summary>
    public Vector2 ChestBurstWorldPosition => m_Chest.ToWorld(new Vector2(0, m_Chest.Height * .12f));

    /// <summary>
    /// Shows the closed look at once; the open one waits for the next burst.
    /// </summary>
    public void SetChestSprites(Look open, Look closed)
    {
        m_Open = open;
        m_Chest.Look = m_Closed = closed;
    }

    public void OpenChestAnimation(Action? startSequenceAction = null, Action? endSequenceAction = null, Action? onChestOpened = null)
    {
        // Without this, two sequences would drive the same images.
        m_Running?.Kill();
        // Must come before the starting pose below, since it sets position, rotation and zoom
        // itself.
        Reset();
        var random = World.Current.Random;
        m_Chest.Rotation = random.Float(-12, 12);
        m_Chest.Position = new Vector2(0, c_DropDistance);
        m_Chest.Scale = new Vector2(.65f);
        // The squash waits .32 s and takes .1 s, so it ends at .42 s, together with the fall.
        var show = new Sequence()
            .Append(m_Chest.MoveY(0, .42f).Ease(Ease.InQuad))
            .Join(m_Chest.FadeTo(1, .28f))
            .Join(m_Chest.ScaleTo(new Vector2(1.18f, .78f), .1f).Delay(.32f))
            .Append(m_Chest.MoveY(28, .16f))
            .Join(m_Chest.ScaleTo(new Vector2(.92f, 1.12f), .16f))
            .Append(m_Chest.MoveY(0, .14f).Ease(Ease.InQuad))
            .Join(m_Chest.ScaleTo(1, .14f).Ease(Ease.OutBack))
            .Append(m_Chest.PunchScale(.06f, .22f, 3, .55f))
            .Append(m_Chest.ScaleTo(new Vector2(1.08f, .82f), .1f).Ease(Ease.InQuad))
            .Join(m_Chest.TurnTo(-8, .1f).Ease(Ease.InQuad))
            .Wait(.04f)
            .Append(m_Chest.ScaleTo(1.28f, .16f).Ease(Ease.OutBackBy(1.6f)))
            .Join(m_Chest.TurnTo(14, .12f))
            .Join(new Sequence().Append(m_Shine.FadeTo(.85f, .055f)).Append(m_Shine.FadeTo(0, .165f).Ease(Ease.InQuad)))
            .Join(new Sequence().Append(m_Glow.FadeTo(.55f, .1225f)).Append(m_Glow.FadeTo(.2f, .2275f).Ease(Ease.InOutSine)))
            .Call(() =>
            {
                m_Chest.Look = m_Open;
                Effects.Burst.PlayOn(this);
                onChestOpened?.Invoke();
            })
            .Append(m_Chest.ShakeTurn(.14f, 12, 10, 60))
            .Join(m_Chest.ScaleTo(1, .14f))
            .Wait(c_HoldDuration);
        Leave(show, random.Float(-18, 18), random.Float(-25, 25));
        // Resets before telling the caller, so a callback that opens the chest again doesn't have
        // its new starting pose wiped.
        show.Call(() =>
        {
            Reset();
            endSequenceAction?.Invoke();
        });
        m_Running = show.Link(this);
        startSequenceAction?.Invoke();
    }

    /// <summary>A big hop, then it tumbles away and is gone.</summary>
    void Leave(Sequence show, float drift, float turn)
    {
        // Hop and fall share the exit time: .0572 s and .2028 s make .26 s. The fade of the chest
        // runs through both, the other steps wait for the hop to end.
        const float hop = .22f * c_ExitDuration;
        const float fall = .78f * c_ExitDuration;
        var peak = new Vector2(0, c_DropDistance + 14);
        // Ends at 220 - .45 * 320 = 76, which is 158 below the peak of 234.
        var end = new Vector2(drift, c_DropDistance - .45f * c_ExitFallDistance);
        // The path is eased inside the callback, so the tween itself stays linear. The sine adds
        // nothing at t = 0 and t = 1 and 22 at the middle, so the fall joins the peak and the end
        // without a jump.
        show.Append(m_Chest.MoveTo(peak, hop))
            .Join(m_Chest.FadeTo(0, c_ExitDuration).Ease(Ease.InQuad))
            .Join(Tween.Float(0, 1, fall, t => m_Chest.Position =
                Vector2.Lerp(peak, end, Ease.InCubic(t)) + new Vector2(0, 22 * MathF.Sin(MathF.PI * t))).Ease(Ease.Linear).Delay(hop))
            .Join(m_Chest.ScaleTo(.45f, fall).Ease(Ease.InBack).Delay(hop))
            .Join(m_Chest.TurnTo(turn, fall).Ease(Ease.InQuad).Delay(hop))
            .Join(m_Glow.FadeTo(0, .5f * c_ExitDuration).Delay(hop));
    }

    void Reset()
    {
        m_Chest.Alpha = m_Shine.Alpha = m_Glow.Alpha = 0;
        m_Chest.Zoom = 0;
        m_Chest.Position = Vector2.Zero;
        m_Chest.Rotation = 0;
        m_Chest.Look = m_Closed;
    }
}
