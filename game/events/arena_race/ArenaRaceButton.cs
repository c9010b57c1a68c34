namespace Marrowick;

/// <summary>Button at home that leads to the arena race: to the invitation first, then to the board with the player's rank.</summary>
public sealed class ArenaRaceButton : FeatureButton
{
    readonly UpgradeArrowAnimation m_RankUp;

    /// <summary>Rank of the player when they left home, or 0 outside of a race.</summary>
    int m_Rank;

    public ArenaRaceButton() : base(new FlameIcon(), 86) => m_RankUp = Add(new UpgradeArrowAnimation { Position = new Vector2(-100, 0) });

    static ArenaRaceManager Race => ArenaRaceManager.Ins;

    public override int Level => Race.Config.LevelUnlock + 1;
    public override bool ShowsLocked => true;

    protected override FeatureSign? Sign =>
        Race.IsWaitingForRecycle ? FeatureSign.Finished with { Mark = $"{Race.Rank()}" }
        : Race.IsEventActive() ? FeatureSign.Until(Race.GetRemainingTime()) with { Mark = $"{Race.Rank()}" }
        : Race.AllowUserToJoin ? FeatureSign.Until(ArenaRaceManager.LeftToday) with { Mark = "?" } : null;

    public override UICanvas Screen => Race.AllowUserToJoin ? UIManager.Ins.GetUI<ArenaRacePopupUI>() : UIManager.Ins.GetUI<ArenaRaceUI>();

    /// <summary>Shows the points of the last wins as they hop into the button.</summary>
    public void Receive()
    {
        var points = Race.ScoreWaitingForAnimation;
        Race.ScoreWaitingForAnimation = 0;
        Receive(new FlameIcon(), points, Race.Rank() < m_Rank ? m_RankUp.StartAnimation : null);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        m_Rank = ArenaRaceManager.ExistsInScene() && Race.IsEventActive() ? Race.Rank() : 0;
    }
}
