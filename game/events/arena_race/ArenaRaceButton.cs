namespace Marrowick;

/// <summary>The way to the arena race: the invitation first, then the board with the player's place.</summary>
public sealed class ArenaRaceButton() : FeatureButton(new FlameIcon(), 98)
{
    static ArenaRaceManager Race => ArenaRaceManager.Ins;

    public override int Level => Race.Config.LevelUnlock + 1;
    public override bool ShowsLocked => true;

    protected override FeatureSign? Sign
    {
        get
        {
            Race.TryRefreshEvent();
            return Race.IsWaitingForRecycle ? FeatureSign.Finished
                : Race.IsEventActive() ? FeatureSign.Until(Race.TimeLeft) with { Mark = $"{Race.Rank()}" }
                : Race.AllowUserToJoin ? FeatureSign.Start : null;
        }
    }

    public override UICanvas Screen => Race.AllowUserToJoin ? UIManager.Ins.GetUI<ArenaRacePopupUI>() : UIManager.Ins.GetUI<ArenaRaceUI>();

    /// <summary>Points of the last win.</summary>
    public void Receive()
    {
        var points = Race.ScoreWaitingForAnimation;
        Race.ScoreWaitingForAnimation = 0;
        Receive(new FlameIcon(), points);
    }
}
