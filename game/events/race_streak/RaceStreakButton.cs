namespace Marrowick;

/// <summary>Button at home that leads to the climb. Players at the top don't see it until the next round.</summary>
public sealed class RaceStreakButton() : FeatureButton(new ClimbIcon(), 92)
{
    static RaceStreakManager Climb => RaceStreakManager.Ins;

    public override int Level => Climb.FeatureUnlockLevel + 1;
    public override bool ShowsLocked => true;

    protected override void BringUpToDate() => Climb.RefreshEventIfExpired();

    protected override FeatureSign? Sign
    {
        get
        {
            if (Climb.IsChampion || !Climb.HasJoined && !Climb.CanStart) return null;
            if (Climb.CanStart) return Climb.HasJoined ? FeatureSign.Start : FeatureSign.Start with { Tag = Texts.Get("Join") };
            var sign = Climb.IsWaitingForRecycle ? FeatureSign.Finished : FeatureSign.Until(Climb.GetDisplayTime());
            return Climb.PendingLose ? sign : sign with { Mark = $"{Climb.CurrentStep}" };
        }
    }

    public override UICanvas Screen => UIManager.Ins.GetUI<RaceStreakStageUI>();

    /// <summary>Opens the rocks for a player on the way up. All others are invited, or told how long their team rests.</summary>
    public static void ShowClimb()
    {
        if (Climb.CanStart || Climb.PendingLose) UIManager.Ins.OpenUI<RaceStreakPopUpUI>();
        else UIManager.Ins.OpenUI<RaceStreakStageUI>();
    }

    protected override void Enter()
    {
        BringUpToDate();
        ShowClimb();
    }
}
