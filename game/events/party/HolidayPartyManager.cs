namespace Marrowick;

/// <summary>
/// The holiday party, between two dates: each topic of a won level brings points, twice as many at the first try. They open one present
/// after another, which the player gets in that order, also when the party is over by then.
/// </summary>
public sealed class HolidayPartyManager() : EventBase<HolidayPartyManager, HolidayPartyDataConfig>("holiday-party.json")
{
    const string c_Placement = "holiday_party";

    static readonly Saved<string> s_Save = new("HolidayParty_Save");

    HolidayPartyPlayerSaveData m_Saved = new();

    public List<HolidayPartyMilestoneEntry> Milestones => Config.Milestones;

    public int TotalPoints => m_Saved.TotalPoints;

    /// <summary>Number of open presents, which is also the index of the next one.</summary>
    public int Claimed => Math.Min(m_Saved.ClaimedMilestoneIndex, Milestones.Count - 1) + 1; // another version may have more presents

    /// <summary>True if all presents are open.</summary>
    public bool Completed => Claimed >= Milestones.Count;

    /// <summary>The present that is played for; null once all are open.</summary>
    public HolidayPartyMilestoneEntry? Next => Completed ? null : Milestones[Claimed];

    /// <summary>Points since the last present, and how many lead from there to the next.</summary>
    public (int Points, int Required) Progress
    {
        get
        {
            if (Next == null) return (0, 0);
            var floor = Claimed == 0 ? 0 : Milestones[Claimed - 1].ThresholdCumulative;
            var required = Next.ThresholdCumulative - floor;
            return (Math.Clamp(TotalPoints - floor, 0, required), required);
        }
    }

    /// <summary>Points of the last wins that home still has to show.</summary>
    public int PointsToShow { get; set; }

    /// <summary>True while solved topics bring points.</summary>
    public bool IsScoringAllowed => IsEventActive() && !Completed;

    /// <summary>Points that each topic of this level brings if it is won.</summary>
    public int PointsOfTopic => PointsOf(GamePlayManager.Ins.IsFirstTry);

    int PointsOf(bool isFirstTry) => Config.TopicPoints * (isFirstTry ? Config.FirstTryMultiplier : 1);

    /// <summary>Points that the topics solved so far bring if this level is won.</summary>
    public int PointsInLevel =>
        IsScoringAllowed && LevelManager.Ins.CurrenLevel is { } level
            ? (level.NumberTopic - GamePlayManager.Ins.Counts.NumberTopic) * PointsOfTopic : 0;

    public TimeSpan GetRemainingTime() => IsEventActive() ? End - Now : TimeSpan.Zero;

    /// <summary>True if the party runs and the player hasn't been invited yet.</summary>
    public bool CanShowIntro => IsEventActive() && !m_Saved.IntroShown;

    /// <summary>True if the party is over, all presents that were won are open, and the player hasn't seen their number yet.</summary>
    public bool CanShowEndSummary => IsFeatureUnlocked() && Claimed > 0 && !CanClaimMilestone() && Now >= End && !m_Saved.EndSummaryShown;

    static DateTime Now => SeverTime.UtcNow;

    DateTime End => Config.EventEndUtc == default ? Config.EventStartUtc.AddDays(Config.Days) : Config.EventEndUtc;

    public bool IsEventActive() => Config.EventEnabled && IsFeatureUnlocked() && Now >= Config.EventStartUtc && Now < End;

    public override void Load()
    {
        var saved = JsonText.Read<HolidayPartyPlayerSaveData>(s_Save.Value,
            static fault => Log.Warn($"[HolidayParty] Parse save failed: {fault}"));
        m_Saved = saved != null && (string.IsNullOrEmpty(saved.EventId) || saved.EventId == Config.EventId) ? saved : new();
        m_Saved.TotalPoints = Math.Max(0, m_Saved.TotalPoints);
        m_Saved.ClaimedMilestoneIndex = Math.Max(-1, m_Saved.ClaimedMilestoneIndex);
    }

    public void MarkIntroShown()
    {
        m_Saved.IntroShown = true;
        SaveData();
    }

    public void MarkEndSummaryShown()
    {
        m_Saved.EndSummaryShown = true;
        SaveData();
    }

    public bool CanClaimMilestone() => TotalPoints >= Next?.ThresholdCumulative;

    public int CountClaimableMilestones() => Milestones.Skip(Claimed).Count(row => TotalPoints >= row.ThresholdCumulative);

    /// <summary>Books the next present. Returns null if there are too few points for it.</summary>
    public IReadOnlyList<Reward>? ClaimMilestoneLogic()
    {
        if (!CanClaimMilestone()) return null;
        var given = Rewards.Grant([Next!.Reward], c_Placement);
        AnalyticManager.LogEvent("holiday_party_milestone", ("milestone_index", $"{Claimed}"), ("event_id", Config.EventId));
        m_Saved.ClaimedMilestoneIndex++;
        SaveData();
        return given;
    }

    protected override void OnEnabled()
    {
        this.Listen<OnCompleteLevel>(CountWin);
        this.Listen<OnTopicComplete>(static topic => HolidayPartyScoreNotice.PlayAt(topic.Place));
    }

    public void CountWin(OnCompleteLevel win)
    {
        if (!IsScoringAllowed) return;
        var points = win.CustomerServedAmount * PointsOf(win.FirstTry);
        PointsToShow += points;
        m_Saved.TotalPoints += points;
        SaveData();
    }

    void SaveData()
    {
        m_Saved.EventId = Config.EventId;
        m_Saved.Completed = Completed;
        s_Save.Value = JsonText.Write(m_Saved);
    }
}
