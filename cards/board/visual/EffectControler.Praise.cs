namespace Marrowick;

/// <summary>Praise for good moves in a row: a lively picture pops up where the cards landed.</summary>
public partial class EffectControler
{
    /// <summary>The first good moves go without.</summary>
    const int c_MovesBeforePraise = 3;

    const float c_IconSize = 104;

    /// <summary>From the middle of the card, in units of the board. On a title card it leaves name and number free, and what hangs above.</summary>
    static readonly Vector2 s_OnCard = new(1.1f, 1.1f), s_OnTitle = new(1.5f, -1.9f);

    static readonly string[] s_Pictures = ["thumbs-up", "clapping-hands", "sparkles", "star-struck", "fire", "glowing-star", "partying-face"];

    readonly Dictionary<Node, Node> m_Praise = [];
    int m_GoodMoves;
    int m_NextPicture;

    /// <summary>Above all that a booster lifts, or the cloud that its magnets leave in would lie behind the cards.</summary>
    public EffectControler() => (Layer, Order) = (Layers.Effects, 4);

    /// <summary>The player wants to be praised.</summary>
    public bool OnIconStreak => GameSave.Ins.MovePraiseGamePlay;

    /// <summary>Another level begins, or a drop was rejected.</summary>
    public void ForgetMoves() => m_GoodMoves = m_NextPicture = 0;

    /// <summary>A good move ended at this dock.</summary>
    public void Praise(Node place)
    {
        if (!OnIconStreak || ++m_GoodMoves < c_MovesBeforePraise) return;
        if (!World.Current.Watched || m_Praise.ContainsKey(place)) return;
        var unit = TableManager.Unit;
        if (place is DockTopicControler) Pop(place, place.WorldPosition + s_OnTitle * unit);
        else if (place is DockControler dock && HeadOf(dock) is { } head) Pop(place, head.WorldPosition + s_OnCard * unit);
    }

    /// <summary>Lowest card of the run on top; none while the player holds cards of this dock.</summary>
    static CardControler? HeadOf(DockControler dock) => !GamePlayManager.Ins.Hand.CardSelect.Exists(card => card.Dock == dock)
        && DropRule.CollectPickRun(dock) is [{ StateCard.HasTopic: true } head, ..] ? head : null;

    void Pop(Node place, Vector2 corner)
    {
        var icon = Add(new Image(new Picture(s_Pictures[m_NextPicture++ % s_Pictures.Length]), c_IconSize, c_IconSize));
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

    /// <summary>It is over, or the player takes cards away from there.</summary>
    public void EndPraise(Node place)
    {
        if (m_Praise.Remove(place, out var icon)) icon.Destroy();
    }
}
