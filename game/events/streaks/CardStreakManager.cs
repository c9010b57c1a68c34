namespace Marrowick;

/// <summary>
/// Three days of prizes for levels won in a row. The longer the run, the more points a win earns; points buy the prizes, one after
/// the other. A loss ends the run and leaves the points.
/// </summary>
public sealed class CardStreakManager : LocalEvent<CardStreakManager, CardStreakConfig>
{
    static readonly Saved<string> s_Start = new("CardStreakEventStartTime");
    static readonly Saved<int> s_Wins = new("CardStreak_WinStreak"), s_Exp = new("CardStreak_CurrentExp");
    static readonly SavedFamily<bool> s_Completed = new("CardStreak_Completed_*");

    /// <summary>Index of the next prize. Only saved for earlier versions, which read it.</summary>
    static readonly Saved<int> s_Target = new("CardStreak_TargetIndex");

    readonly ClaimMarks m_Completed;

    public CardStreakManager() : base("card-streak.json", s_Start) => m_Completed = new ClaimMarks(s_Completed, Ladder.Count);

    public List<CardStreakDataBase> Ladder => Config.CardStreakDataBases;

    /// <summary>Number of wins in a row, up to the highest multiplier.</summary>
    public int CurrentWinStreak { get => Math.Clamp(s_Wins.Value, 0, Config.Multipliers.Count - 1); private set => s_Wins.Value = value; }

    /// <summary>Number of wins in a row before the last win.</summary>
    public int StreakBeforeWin { get; private set; }

    public int CurrentExp { get => Math.Max(0, s_Exp.Value); private set => s_Exp.Value = value; }

    /// <summary>Index of the next prize, or of the last one once all are taken.</summary>
    public int CurrentTargetIndex => Math.Min(m_Completed.Next, Ladder.Count - 1);

    public CardStreakDataBase CurrentTarget => Ladder[CurrentTargetIndex];

    /// <summary>True if all prizes are taken, or the last one can be.</summary>
    public bool IsMaxLevel => CurrentTargetIndex == Ladder.Count - 1 && CurrentExp >= CurrentTarget.exp;

    public CardStreakView Now => new(CurrentWinStreak, CurrentExp, CurrentTargetIndex);

    /// <summary>What the player has been shown so far. Wins show later than they count, on their own screen and at home.</summary>
    public CardStreakView Seen { get; set; }

    /// <summary>True once the player's first round has begun.</summary>
    public static bool HasBegun => s_Start.Value != "";

    protected override bool HoldsOn => CanClaimReward();

    protected override void Read()
    {
        m_Completed.Load();
        Seen = Now;
    }

    protected override void StartOver()
    {
        m_Completed.Clear();
        CurrentWinStreak = CurrentExp = s_Target.Value = 0;
        Seen = Now;
    }

    // Wins and losses

    protected override void CountWin(OnCompleteLevel win) => AddEXP(GetMultiplierNumber(CurrentWinStreak));

    /// <summary>Returns the points that a win earns after this number of wins in a row.</summary>
    public int GetMultiplierNumber(int winStreak) => Config.Multipliers[Math.Clamp(winStreak, 0, Config.Multipliers.Count - 1)];

    /// <summary>Adds the points of a win, and the win to the streak.</summary>
    public void AddEXP(int amount)
    {
        CurrentExp += amount;
        StreakBeforeWin = CurrentWinStreak;
        CurrentWinStreak = Math.Min(CurrentWinStreak + 1, Config.Multipliers.Count - 1);
        EventManager.Trigger(new OnCardStreakPoints(amount));
    }

    /// <summary>True if a loss would end a streak of wins.</summary>
    public bool CanShowLoseSectionOnPopup() => IsRunning && CurrentWinStreak > 0;

    protected override void CountLoss()
    {
        CurrentWinStreak = 0;
        Seen = Now;
    }

    // Prizes

    public bool IsCompleted(int index) => m_Completed[index];

    public bool CanClaimReward() => m_Completed.Next < Ladder.Count && CurrentExp >= CurrentTarget.exp;

    /// <summary>Books the next prize. Returns null if there are too few points for it.</summary>
    public IReadOnlyList<Reward>? ClaimRewardLogic()
    {
        if (!CanClaimReward()) return null;
        var (index, target) = (CurrentTargetIndex, CurrentTarget);
        var given = Rewards.Grant([target.reward], "zelto_streak");
        AnalyticManager.LogEvent("zelto_streak", ("milestone_id", $"{index}"), ("level", LevelManager.Ins.NumberText));
        UserProfileManager.Ins.SetZeltoStreakWins(index + 1);
        m_Completed.Take(index);
        s_Target.Value = CurrentTargetIndex;
        CurrentExp = m_Completed.Next == Ladder.Count ? target.exp : CurrentExp - target.exp; // the bar stays full when all prizes are taken
        return given;
    }
}
