namespace Marrowick;

/// <summary>So many films of one kind a day, by the device's calendar.</summary>
public sealed class DailyCap(string countKey, string timeKey, Func<int> cap)
{
    public const int Unlimited = 999;

    public static readonly DailyCap Moves = new("RewardUse", "EndTimeUseReward", () => FirebaseManager.Ins.RewardAOMInday);
    public static readonly DailyCap Docks = new("RewardUseSlot", "EndTimeUseRewardBuySlot", () => FirebaseManager.Ins.RewardBSLInday);

    static CloudSaveManager Save => CloudSaveManager.Ins;

    public int Left => cap() switch
    {
        -1 => Unlimited,
        < 1 => 0,
        var most => Math.Max(0, most - UsedToday()),
    };

    /// <summary>A count that has reached its cap stays as it is.</summary>
    public void Use()
    {
        if (Left == 0) return;
        if (cap() > 0) Save.SaveData(countKey, UsedToday() + 1);
        Save.SaveData(timeKey, World.Current.Clock.Now);
    }

    /// <summary>A count of another day is over, also one of a day to come: the clock was ahead then.</summary>
    int UsedToday() => World.Current.Clock.Now.Date == Save.LoadData<DateTime>(timeKey).Date ? Save.LoadData<int>(countKey) : 0;
}
