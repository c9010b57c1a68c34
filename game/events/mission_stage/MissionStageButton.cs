/*
 * Shows the state of the jigsaw season at home: the sign counts down while progress counts, then
 * reads finished, and is null while the event rests or is locked.
 */
namespace Marrowick;

/// <summary>Button at home that leads to the jigsaws.</summary>
public sealed class MissionStageButton() : FeatureButton(new PuzzlePiece(), 86)
{
    static MissionStageManager Season => MissionStageManager.Ins;

    public override int Level => Season.Config.LevelUnlock + 1;
    public override bool ShowsLocked => true;

    protected override void BringUpToDate() => Season.RefreshEventIfExpired();

    protected override FeatureSign? Sign
    {
        get
        {
            if (!Season.IsEventVisible()) return null;
            var sign = Season.IsEventActive() ? FeatureSign.Until(Season.GetRemainingTime()) : FeatureSign.Finished;
            // Counted after the time is up too, because earned pieces can still be placed then.
            return sign with { Waiting = Season.GetClaimableCount() };
        }
    }

    public override UICanvas Screen => UIManager.Ins.GetUI<MissionStageUI>();
}
