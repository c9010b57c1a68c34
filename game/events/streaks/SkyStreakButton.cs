/*
 * Supplies FeatureButton with the level, sign and screen of the sky streak, reading its progress
 * from SkyStreakManager on each request instead of keeping a copy.
 */
namespace Marrowick;

/// <summary>Button at home that leads to the sky streak.</summary>
public sealed class SkyStreakButton() : FeatureButton(new HotAirBalloon("bear"), 96)
{
    static SkyStreakManager Streak => SkyStreakManager.Ins;

    public override int Level => Streak.Config.LevelUnlock + 1;
    public override bool ShowsLocked => true;
    protected override void BringUpToDate() => Streak.RefreshEventIfExpired();

    protected override FeatureSign? Sign
    {
        get
        {
            if (!Streak.IsEventActive() && !Streak.WaitingForRecycle) return null;
            // A waiting round takes precedence, so it shows the finished sign and not a countdown.
            var sign = Streak.WaitingForRecycle ? FeatureSign.Finished : FeatureSign.Until(Streak.GetRemainingTime());
            return sign with { Picture = SkyStreakUI.Balloon, Waiting = Streak.GetRewardWaitingCount() };
        }
    }

    public override UICanvas Screen => UIManager.Ins.GetUI<SkyStreakUI>();
}
