namespace Marrowick;

/// <summary>The way to the climb. Who is at the top has nothing left to do there until the next round.</summary>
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

    /// <summary>Who is on the way up sees the rocks; all others are invited, or hear how their race ended.</summary>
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
