namespace Marrowick;

/// <summary>What is saved of the climb.</summary>
static class ClimbRecord
{
    static readonly Saved<string> s_Run = new("RaceStreak_EventInstanceId");
    static readonly Saved<int> s_Step = new("RaceStreak_CurrentStep");
    static readonly Saved<bool> s_HasJoined = new("RaceStreak_HasJoined"), s_IsLost = new("RaceStreak_PendingLose");
    static readonly Saved<bool> s_KnowsRules = new("RaceStreak_HasShowTutorial"), s_IsHealed = new("RaceStreak_FixedPersistenceKeys_v1");

    static readonly Saved<DateTime> s_Day = new("RaceStreak_LastDay"), s_Invitation = new("RaceStreak_LastInvitation");

    // One value for each step of the climb
    static readonly SavedFamily<bool> s_IsPaid = new("RaceStreak_ClaimedStep_*");
    static readonly SavedFamily<int> s_Teams = new("RaceStreak_DisplaySurvival_*");

    // Only saved for earlier versions, which read them
    static readonly Saved<bool> s_IsChampion = new("RaceStreak_IsChampion");
    static readonly Saved<string> s_Team = new("RaceStreak_SelectedTeamId");

    /// <summary>Name of the race. Each race has another one.</summary>
    public static string Run { get => s_Run.Value; set => s_Run.Change(value); }

    public static bool HasJoined { get => s_HasJoined.Value; set => s_HasJoined.Change(value); }

    public static SavedMoment Start { get; } = new("RaceStreak_RoundStartedUtc", () => SeverTime.Now) { ComesBack = true };

    /// <summary>Day on which the last race began.</summary>
    public static SavedDay Day { get; } = new(s_Day);

    /// <summary>Day on which a player who hadn't joined was last invited.</summary>
    public static SavedDay Invitation { get; } = new(s_Invitation);

    /// <summary>Number of levels won in a row, which is also the team's step.</summary>
    public static int Step
    {
        get => Math.Clamp(s_Step.Value, 0, RaceStreakManager.Top);
        set
        {
            s_Step.Change(value);
            s_IsChampion.Change(value == RaceStreakManager.Top);
        }
    }

    /// <summary>True if the team has fallen and hasn't begun again.</summary>
    public static bool IsLost { get => s_IsLost.Value; set => s_IsLost.Change(value); }

    public static SavedMoment LostAt { get; } = new("RaceStreak_PendingLoseStartedUtc", () => SeverTime.Now, ahead: TimeSpan.FromMinutes(30));

    /// <summary>True if the prize of this race has been paid.</summary>
    public static bool IsPaid { get => s_IsPaid[RaceStreakManager.Top].Value; set => s_IsPaid[RaceStreakManager.Top].Change(value); }

    public static bool KnowsRules { get => s_KnowsRules.Value; set => s_KnowsRules.Change(value); }

    /// <summary>Returns the number of teams left at a step, or less than 1 if that hasn't been drawn yet.</summary>
    public static int TeamsAt(int step) => s_Teams[step].Value;

    public static void SetTeamsAt(int step, int teams) => s_Teams[step].Change(teams);

    /// <summary>Begins another race, of which nothing is paid or counted yet.</summary>
    public static void Begin()
    {
        Run = $"run_{SeverTime.Now:o}";
        Day.Begin(SeverTime.Now);
        s_Team.Change($"bot_{World.Current.Random.Int(1, 100):00}");
        IsPaid = false;
        for (var step = 0; step < RaceStreakManager.Top; step++) SetTeamsAt(step, -1);
    }

    /// <summary>Adds missing values, and renames keys that earlier versions have saved.</summary>
    public static void Heal()
    {
        if (!s_IsHealed.Value) RenameKeys();
        foreach (var sign in (Saved<bool>[])[s_HasJoined, s_IsLost, s_IsPaid[RaceStreakManager.Top]]) sign.LoadOrWrite(false);
        s_Step.LoadOrWrite(0);
        if (!HasJoined) Step = 0;
        if (HasJoined && !Start.IsSet) Start.Value = SeverTime.Now;
        if (IsLost && !LostAt.IsSet) LostAt.Value = SeverTime.Now;
    }

    /// <summary>Renames keys of earlier versions that had the race's number before that of the step.</summary>
    static void RenameKeys()
    {
        foreach (var family in (SavedKey[])[s_IsPaid, s_Teams])
        {
            var old = World.Current.Prefs.Keys.Where(key => family.Holds(key) && key.LastIndexOf('_') >= family.Key.Length).ToList();
            foreach (var key in old.OrderByDescending(key => key.Contains($"_{StableHash.Of(Run):X8}_")))
            {
                var step = key[(key.LastIndexOf('_') + 1)..];
                var value = World.Current.Prefs.GetInt(key);
                if (family == s_Teams && value > 0 && s_Teams[step].Value < 1) s_Teams[step].Value = value;
                else if (family == s_IsPaid && step == $"{RaceStreakManager.Top}") IsPaid |= value == 1;
                CloudSaveManager.Ins.RemoveKey(key);
            }
        }
        s_IsHealed.Change(true);
    }
}
