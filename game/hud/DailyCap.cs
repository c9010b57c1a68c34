namespace Marrowick;

/// <summary>Limits how many rewarded ads of one kind can be watched in a day of the device's calendar.</summary>
public sealed class DailyCap(Saved<int> used, Saved<DateTime> lastUse, Func<int> cap)
{
    public const int Unlimited = 999;

    static readonly Saved<int> s_Moves = new("RewardUse"), s_Docks = new("RewardUseSlot");
    static readonly Saved<DateTime> s_LastMoves = new("EndTimeUseReward"), s_LastDock = new("EndTimeUseRewardBuySlot");

    public static readonly DailyCap Moves = new(s_Moves, s_LastMoves, () => FirebaseManager.Ins.RewardAOMInday);
    public static readonly DailyCap Docks = new(s_Docks, s_LastDock, () => FirebaseManager.Ins.RewardBSLInday);

    readonly SavedDay m_Day = new(lastUse);

    public int Left => cap() switch
    {
        -1 => Unlimited,
        < 1 => 0,
        var most => Math.Max(0, most - UsedToday()),
    };

    /// <summary>Counts one rewarded ad. A count that has reached its limit stays as it is.</summary>
    public void Use()
    {
        if (Left == 0) return;
        if (cap() > 0) used.Value = UsedToday() + 1;
        m_Day.Begin(World.Current.Clock.Now);
    }

    int UsedToday() => m_Day.IsOver(World.Current.Clock.Now) ? 0 : used.Value;
}
