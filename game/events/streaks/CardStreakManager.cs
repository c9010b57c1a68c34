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

    /// <summary>Earlier versions look for it.</summary>
    static readonly Saved<int> s_Target = new("CardStreak_TargetIndex");

    readonly ClaimMarks m_Completed;

    public CardStreakManager() : base("card-streak.json", s_Start) => m_Completed = new ClaimMarks(s_Completed, Ladder.Count);

    public List<CardStreakDataBase> Ladder => Config.CardStreakDataBases;

    /// <summary>Wins in a row, as far as they count.</summary>
    public int CurrentWinStreak { get => Math.Clamp(s_Wins.Value, 0, Config.Multipliers.Count - 1); private set => s_Wins.Value = value; }

    /// <summary>The same before the last win.</summary>
    public int StreakBeforeWin { get; private set; }

    public int CurrentExp { get => Math.Max(0, s_Exp.Value); private set => s_Exp.Value = value; }

    /// <summary>Index of the prize that the points go to; the last one's once all are taken.</summary>
    public int CurrentTargetIndex => Math.Min(m_Completed.Next, Ladder.Count - 1);

    public CardStreakDataBase CurrentTarget => Ladder[CurrentTargetIndex];

    /// <summary>All prizes are taken, or the last one can be.</summary>
    public bool IsMaxLevel => CurrentTargetIndex == Ladder.Count - 1 && CurrentExp >= CurrentTarget.exp;

    public CardStreakView Now => new(CurrentWinStreak, CurrentExp, CurrentTargetIndex);

    /// <summary>What the player has seen of it. A win shows on its own screen and at home, later than it counts.</summary>
    public CardStreakView Seen { get; set; }

    /// <summary>From the first days on, others follow at once.</summary>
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

    /// <summary>What a win earns after so many in a row.</summary>
    public int GetMultiplierNumber(int winStreak) => Config.Multipliers[Math.Clamp(winStreak, 0, Config.Multipliers.Count - 1)];

    /// <summary>One win more.</summary>
    public void AddEXP(int amount)
    {
        CurrentExp += amount;
        StreakBeforeWin = CurrentWinStreak;
        CurrentWinStreak = Math.Min(CurrentWinStreak + 1, Config.Multipliers.Count - 1);
        EventManager.Trigger(new OnCardStreakPoints(amount));
    }

    /// <summary>A loss would end a run of wins.</summary>
    public bool CanShowLoseSectionOnPopup() => IsRunning && CurrentWinStreak > 0;

    protected override void CountLoss()
    {
        CurrentWinStreak = 0;
        Seen = Now;
    }

    // Prizes

    public bool IsCompleted(int index) => m_Completed[index];

    public bool CanClaimReward() => m_Completed.Next < Ladder.Count && CurrentExp >= CurrentTarget.exp;

    /// <summary>Books the prize whose turn it is. Null if its points are missing.</summary>
    public IReadOnlyList<Reward>? ClaimRewardLogic()
    {
        if (!CanClaimReward()) return null;
        var (index, target) = (CurrentTargetIndex, CurrentTarget);
        var given = Rewards.Grant([target.reward], "zelto_streak");
        AnalyticManager.LogEvent("zelto_streak", ("milestone_id", $"{index}"), ("level", LevelManager.Ins.NumberText));
        UserProfileManager.Ins.SetZeltoStreakWins(index + 1);
        m_Completed.Take(index);
        s_Target.Value = CurrentTargetIndex;
        CurrentExp = m_Completed.Next == Ladder.Count ? target.exp : CurrentExp - target.exp; // with all of them taken the bar stays full
        return given;
    }
}
