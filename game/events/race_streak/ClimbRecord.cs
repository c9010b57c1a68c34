namespace Marrowick;

/// <summary>What is saved of the climb.</summary>
static class ClimbRecord
{
    const string c_Prefix = "RaceStreak_";

    static CloudSaveManager Save => CloudSaveManager.Ins;

    /// <summary>Name of the race; each has another one.</summary>
    public static string Run { get => Read<string>("EventInstanceId"); set => Write("EventInstanceId", value); }

    public static bool HasJoined { get => Read<bool>("HasJoined"); set => Write("HasJoined", value); }

    public static SavedMoment Start { get; } = new(c_Prefix + "RoundStartedUtc", () => SeverTime.Now, ahead: TimeSpan.FromDays(1));

    /// <summary>Levels won in a row.</summary>
    public static int Step
    {
        get => Math.Clamp(Read<int>("CurrentStep"), 0, RaceStreakManager.Top);
        set
        {
            Write("CurrentStep", value);
            Write("IsChampion", value == RaceStreakManager.Top);
        }
    }

    /// <summary>The team has fallen and hasn't begun again.</summary>
    public static bool IsLost { get => Read<bool>("PendingLose"); set => Write("PendingLose", value); }

    public static SavedMoment LostAt { get; } =
        new(c_Prefix + "PendingLoseStartedUtc", () => SeverTime.Now, ahead: TimeSpan.FromMinutes(30));

    /// <summary>The round is over, and the player hasn't seen it yet.</summary>
    public static bool IsWaiting { get => Read<bool>("WaitingForRecycle"); set => Write("WaitingForRecycle", value); }

    /// <summary>The prize of this race is in the player's purse.</summary>
    public static bool IsPaid { get => Read<bool>("ClaimedStep_7"); set => Write("ClaimedStep_7", value); }

    public static bool KnowsRules { get => Read<bool>("HasShowTutorial"); set => Write("HasShowTutorial", value); }

    /// <summary>Teams left at a step; none or -1 before anybody asked.</summary>
    public static int TeamsAt(int step) => Read<int>($"DisplaySurvival_{step}");

    public static void SetTeamsAt(int step, int teams) => Write($"DisplaySurvival_{step}", teams);

    /// <summary>Another race: nothing of it is paid or counted yet.</summary>
    public static void Begin()
    {
        Run = $"run_{SeverTime.Now:o}";
        Write("SelectedTeamId", $"bot_{World.Current.Random.Int(1, 100):00}"); // earlier versions look for it
        IsPaid = false;
        for (var step = 0; step < RaceStreakManager.Top; step++) SetTeamsAt(step, -1);
    }

    /// <summary>Completes what earlier versions have saved.</summary>
    public static void Heal()
    {
        if (!Read<bool>("FixedPersistenceKeys_v1")) RenameKeys();
        if (!HasJoined && Step > 0) Step = 0;
        if (HasJoined && !IsWaiting && !Start.IsSet) Start.Value = SeverTime.Now;
        if (IsLost && !LostAt.IsSet) LostAt.Value = SeverTime.Now;
    }

    /// <summary>Some keys had the race's number before that of the step.</summary>
    static void RenameKeys()
    {
        foreach (var kind in (string[])["ClaimedStep_", "DisplaySurvival_"])
        {
            var begin = c_Prefix + kind;
            var old = World.Current.Prefs.Keys
                .Where(key => key.StartsWith(begin, StringComparison.Ordinal) && key.LastIndexOf('_') > begin.Length).ToList();
            foreach (var key in old.OrderByDescending(key => key.Contains($"_{StableHash.Of(Run):X8}_")))
            {
                var name = kind + key[(key.LastIndexOf('_') + 1)..];
                var value = World.Current.Prefs.GetInt(key);
                if (name == "ClaimedStep_7") IsPaid |= value == 1;
                else if (kind == "DisplaySurvival_" && value > 0 && Read<int>(name) < 1) Write(name, value);
                Save.RemoveKey(key);
            }
        }
        Write("FixedPersistenceKeys_v1", true);
    }

    static T Read<T>(string name) => Save.LoadData<T>(c_Prefix + name);

    static void Write<T>(string name, T value) where T : notnull
    {
        if (!Read<T>(name).Equals(value)) Save.SaveData(c_Prefix + name, value);
    }
}
