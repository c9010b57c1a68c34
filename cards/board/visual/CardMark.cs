namespace Marrowick;

/// <summary>Padlock or key on a card: large on a free card, small in the strip that shows of a covered one.</summary>
public sealed class CardMark : Image
{
    readonly Pose m_Free, m_Covered;
    bool m_IsFree;
    Tween? m_Swinging;

    CardMark(Look look, Pose free, Pose covered) : base(look, free.Size, free.Size)
    {
        m_Free = free;
        m_Covered = covered;
        Take(free);
        m_IsFree = true;
    }

    /// <summary>Label for the keys delivered and needed. Only padlocks have it.</summary>
    public Label? Count { get; private init; }

    public static CardMark Padlock(TypeModeLockKey colour)
    {
        var hue = KeyHue.Of(colour);
        var look = new TextLook(48, SkiaSharp.SKColors.White) { Outline = hue.Rim, OutlineWidth = .22f };
        var count = new Label(look, "", 100) { Position = new Vector2(0, -32) };
        var mark = new CardMark(new PadlockIcon(hue, Keyhole: false), new Pose(0, 13, 150, 0), new Pose(0, 92, 66, 0)) { Count = count };
        mark.Add(count);
        return mark;
    }

    public static CardMark Key(TypeModeLockKey colour) =>
        new(new KeyIcon(KeyHue.Of(colour)), new Pose(60, -77, 88, 35), new Pose(64, 91, 66, -60));

    public void Settle(bool free, bool animate)
    {
        if (free == m_IsFree) return;
        m_IsFree = free;
        var pose = free ? m_Free : m_Covered;
        this.KillTweens();
        if (!animate || !World.Current.Watched)
        {
            Take(pose);
            return;
        }
        this.MoveTo(new Vector2(pose.X, pose.Y), .2f).Ease(Ease.OutBack);
        this.ScaleTo(pose.Size / m_Free.Size, .2f).Ease(Ease.OutBack);
        this.TurnTo(pose.Turn, .2f);
    }

    /// <summary>Swings the padlock when one of several keys has turned in it. Restarts if the last swing isn't over.</summary>
    public void Swing()
    {
        m_Swinging?.Kill();
        m_Swinging = this.PunchTurn(14, .35f, 14);
    }

    /// <summary>Opens the padlock and lets it drop off.</summary>
    public void SpringOpen()
    {
        if (Look is PadlockIcon closed) Look = closed with { Open = true };
        this.KillTweens();
        new Sequence()
            .Append(this.PunchScale(.2f * Zoom, .24f, 12, .5f))
            .Append(this.MoveY(Position.Y - 150, .3f).Ease(Ease.InQuad))
            .Join(this.TurnBy(-35, .3f).Ease(Ease.InQuad))
            .Join(this.FadeTo(0, .3f).Ease(Ease.InQuad))
            .On(this);
    }

    void Take(Pose pose)
    {
        Position = new Vector2(pose.X, pose.Y);
        Zoom = pose.Size / m_Free.Size;
        Rotation = pose.Turn;
    }

    readonly record struct Pose(float X, float Y, float Size, float Turn);
}
