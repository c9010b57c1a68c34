using System.Reflection;

namespace Marrowick;

/// <summary>
/// Registry of all saved keys and their kinds of value. They are declared where they are used, as static fields of the type <see
/// cref="SavedKey"/>, and collected on first use, also from classes that nobody has used yet.
/// </summary>
public static class CloudSaveKeyConst
{
    /// <summary>Keys of earlier versions, which are deleted wherever they are found.</summary>
    public static readonly string[] DeprecatedKeys =
    [
        "CURRENT_GAME_STATE_JSON", "DeviceIdLederBoard", "FirstBuySaleClaimed",
        "RaceStreak_RematchCostTier", "RaceStreak_HasWinAnimation", "RaceStreak_CacheOnCurrentStep",
    ];

    /// <summary>Keys that this version doesn't use. Saved games hold them, and another device may run a version that does.</summary>
    static readonly SavedKey[] s_Left =
    [
        .. Of<int>(
            "ProfileHelpsMade", "ProfileHelpsReceived", "RaceStreak_CheckpointStep", "RaceStreak_ActiveRound", "RaceStreak_AwaitingRoundStart",
            "Collection_LookedAt", "FakeLB_PreviousWeekUserRank", "ArenaRace_PendingDayRewardRank",
            "SeasonPass_EndedMonth", "SeasonPass_LastRecyclePeriodId"),
        .. Of<string>("FakeLB_LastUpdate", "ArenaRace_RecycleFromDay", "ArenaRace_PendingDayRewardDay"),
        .. Of<bool>(
            "AllowHaptics", "FirstOpenDailyReward", "RaceStreak_InSession", "RaceStreak_UsedExtraTime",
            "RaceStreak_FtueCompleted", "RaceStreak_HasFakeLoseAnimation", "ArenaRace_WaitingForStart"),
        new SavedFamily<bool>("*isReady"),
        new SavedFamily<DateTime>("SeenAhead_*"),
        new Saved<string>("ListKeyPlayerPrefs") { StaysHere = true },
        new Saved<string>("IDKeyCloud") { StaysHere = true },
        new Saved<string>("LastAccStatus") { StaysHere = true },
    ];

    /// <summary>
    /// Keys by which earlier versions know that an event is over. They are cleared at each start. Otherwise they would end the current
    /// event on another device with such a version, and its prize would be paid twice.
    /// </summary>
    public static readonly SavedKey[] Ends =
    [
        .. Of<bool>(
            "FakeLB_WaitingForRecycle", "ArenaRace_WaitingForRecycle", "RaceStreak_WaitingForRecycle", "SeasonPass_WaitingForRecycle",
            "CoinMania_WaitingForRecycle"),
        .. Of<string>("FakeLB_RecycleFromWeekStart", "FakeLB_PendingWeekRewardWeek"),
        .. Of<int>("FakeLB_PendingWeekRewardRank"),
    ];

    static IEnumerable<SavedKey> Of<T>(params string[] keys) where T : notnull => keys.Select(static key => new Saved<T>(key));

    static readonly string[] s_Floors = ["Marrowick.Common", "Marrowick.Cards", "Marrowick"];

    /// <summary>
    /// All declared keys in the order of their search: single ones before families, and families with a longer beginning first.
    /// </summary>
    static readonly Lazy<SavedKey[]> s_All = new(static () =>
        [.. Collect().Distinct().OrderBy(static key => key.IsFamily).ThenByDescending(static key => key.Key.IndexOf('*'))]);

    /// <summary>All keys that are declared in the game.</summary>
    public static IReadOnlyList<SavedKey> All => s_All.Value;

    static IEnumerable<SavedKey> Collect()
    {
        const BindingFlags everyStatic = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        return s_Floors.SelectMany(static floor => Assembly.Load(floor).GetTypes())
            .Where(static type => !type.ContainsGenericParameters)
            .SelectMany(static type => type.GetFields(everyStatic))
            .SelectMany(KeysIn);
    }

    static IEnumerable<SavedKey> KeysIn(FieldInfo field)
    {
        if (typeof(SavedKey).IsAssignableFrom(field.FieldType)) return [(SavedKey)field.GetValue(null)!];
        if (typeof(IEnumerable<SavedKey>).IsAssignableFrom(field.FieldType)) return (IEnumerable<SavedKey>)field.GetValue(null)!;
        return [];
    }

    static SavedKey? Find(string key) => Array.Find(s_All.Value, declared => declared.Holds(key));

    public static bool TryGetValueType(string? key, out typeData type)
    {
        var found = string.IsNullOrEmpty(key) ? null : Find(key);
        type = found?.Kind ?? default;
        return found is { StaysHere: false };
    }

    public static bool IsMetaOrLocalOnlyKey(string? key) => string.IsNullOrEmpty(key) || Find(key) is { StaysHere: true };

    public static bool LeavesWithPlayer(string key) => Find(key) is { LeavesWithPlayer: true };

    public static bool WaitsForPlayer(string key) => Find(key) is { WaitsForPlayer: true };
}
