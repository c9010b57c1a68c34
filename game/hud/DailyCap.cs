namespace Marrowick;

/// <summary>Counts films of one kind per day of the device's calendar.</summary>
static class DailyCap
{
    public const int Unlimited = 999;

    /// <summary>Books one and gives what is left; a count that has reached its cap stays as it is, and -1 says so.</summary>
    public static int Use(string countKey, string timeKey, int cap)
    {
        var store = CloudSaveManager.Ins;
        if (cap == -1)
        {
            store.SaveData(timeKey, World.Current.Clock.Now);
            return Unlimited;
        }
        var used = UsedToday(countKey, timeKey);
        if (used >= cap) return -1;
        store.SaveData(countKey, used + 1);
        store.SaveData(timeKey, World.Current.Clock.Now);
        return cap - used - 1;
    }

    /// <summary>What is left today.</summary>
    public static int Left(string countKey, string timeKey, int cap) =>
        cap == -1 ? Unlimited : Math.Max(0, cap - UsedToday(countKey, timeKey));

    /// <summary>A count of an earlier day is over.</summary>
    static int UsedToday(string countKey, string timeKey)
    {
        var store = CloudSaveManager.Ins;
        if (World.Current.Clock.Now.Date <= store.LoadData<DateTime>(timeKey).Date) return store.LoadData<int>(countKey);
        store.SaveData(countKey, 0);
        store.SaveData(timeKey, World.Current.Clock.Now);
        return 0;
    }
}
