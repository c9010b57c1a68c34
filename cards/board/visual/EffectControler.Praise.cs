namespace Marrowick;

/// <summary>Praise for good moves in a row: a lively picture pops up where the cards landed.</summary>
public partial class EffectControler
{
    /// <summary>Number of good moves before the first praise.</summary>
    const int c_MovesBeforePraise = 3;

    const float c_IconSize = 104;

    /// <summary>Offset of the praise from the middle of a card, in units of the board. Name and count of a title card stay free.</summary>
    static readonly Vector2 s_OnCard = new(1.1f, 1.1f), s_OnTitle = new(1.5f, -1.9f);

    static readonly string[] s_Pictures = ["thumbs-up", "clapping-hands", "sparkles", "star-struck", "fire", "glowing-star", "partying-face"];

    readonly Dictionary<Node, Node> m_Praise = [];
    int m_GoodMoves;
    int m_NextPicture;

    /// <summary>Draws effects above all that a booster lifts, or the cloud of its magnets would lie behind the cards.</summary>
    public EffectControler() => (Layer, Order) = (Layers.Effects, 4);

    /// <summary>True if the player wants to be praised for good moves.</summary>
    public bool OnIconStreak => GameSave.Ins.MovePraiseGamePlay;

    /// <summary>Forgets the good moves so far, because another level begins or a drop was rejected.</summary>
    public void ForgetMoves() => m_GoodMoves = m_NextPicture = 0;

    /// <summary>Counts a good move that ended at this dock, and praises the player after several in a row.</summary>
    public void Praise(Node place)
    {
        if (!OnIconStreak) return;
        m_GoodMoves++;
        if (m_GoodMoves < c_MovesBeforePraise || !World.Current.Watched || m_Praise.ContainsKey(place)) return;
        var unit = TableManager.Unit;
        if (place is DockTopicControler) Pop(place, place.WorldPosition + s_OnTitle * unit);
        else if (place is DockControler dock && HeadOf(dock) is { } head) Pop(place, head.WorldPosition + s_OnCard * unit);
    }

    /// <summary>Returns the lowest card of the run on top of the dock, or null while the player holds cards of this dock.</summary>
    static CardControler? HeadOf(DockControler dock)
    {
        if (GamePlayManager.Ins.Hand.CardSelect.Exists(card => card.Dock == dock)) return null;
        return DropRule.CollectPickRun(dock) is [{ StateCard.HasTopic: true } head, ..] ? head : null;
    }

    void Pop(Node place, Vector2 corner)
    {
        var icon = Add(new Image(new Picture(s_Pictures[m_NextPicture % s_Pictures.Length]), c_IconSize, c_IconSize));
        m_NextPicture++;
        icon.WorldPosition = corner with { X = MathF.Min(corner.X, (World.Width - c_IconSize) / 2 - 10) };
        icon.Zoom = 0;
        icon.Rotation = 25;
        m_Praise[place] = icon;
        new Sequence()
            .Append(icon.ScaleTo(1.15f, .28f).Ease(Ease.OutBack))
            .Join(icon.TurnTo(-8, .28f).Ease(Ease.OutBack))
            .Append(icon.PunchTurn(14, .5f, 8))
            .Wait(.15f)
            .Append(icon.MoveY(icon.Position.Y + 60, .3f).Ease(Ease.InQuad))
            .Join(icon.FadeTo(0, .3f))
            .On(icon)
            .OnDone(() => EndPraise(place));
    }

    /// <summary>Removes the praise from a dock, because it is over or the player takes cards from there.</summary>
    public void EndPraise(Node place)
    {
        if (!m_Praise.Remove(place, out var icon)) return;
        icon.KillTweens();
        icon.FadeTo(0, .1f).OnDone(icon.Destroy);
    }
}
