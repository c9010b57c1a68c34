namespace Marrowick;

/// <summary>
/// The rush: a race of three stages, which lasts three days from the moment the player joins. If they win enough levels before the
/// simulated racers, they get the stage's chest and go on to the next one. Otherwise they can try again. The last stage can be won over and
/// over.
/// </summary>
public sealed partial class ZeltoRushManager() : EventBase<ZeltoRushManager, DataConfigCarRay>("zelto-rush.json")
{
    public const int LastStage = 3;

    const string c_Placement = "ZeltoRush";

    static readonly Saved<string> s_Data = new("KEY_JSON_DATA_ZELTO_RUSH");
    static readonly Saved<DateTime> s_LastDay = new("ZeltoRush_LastDay");

    /// <summary>Day on which the player joined last.</summary>
    static readonly SavedDay s_Day = new(s_LastDay);

    public DataZeltoRush Data { get; private set; } = new();

    public bool IsRacing => Data.StartStage;

    /// <summary>True if a race is over and the player hasn't taken the chest or gone on yet.</summary>
    public bool HasResult => Data.PlayerWin || Data.PlayerLose;

    /// <summary>Number of the stage that runs or has a result, otherwise of the one that the player can start.</summary>
    public int Stage => IsRacing || HasResult ? Data.EventStage : NextStage;

    /// <summary>True if all stages of this rush are won. The last one then brings a chest again and again.</summary>
    public bool HasWonAll => Data.DataConfigState3.NumberWinStage3 > 0;

    int NextStage => !Data.EventStart ? 1 : Data.RetryStage ? Data.EventStage : Math.Min(Data.EventStage + 1, LastStage);

    public DataPlayer Player => Data.DataRealPlayer;

    /// <summary>Simulated racers of the current stage.</summary>
    public List<DataPlayer> Racers => RacersOf(Data.EventStage);

    /// <summary>Rank of the player, from 1. Racers with the same number of wins stand behind the player.</summary>
    public int Rank => 1 + Racers.Count(racer => racer.CurrenScore > Player.CurrenScore);

    /// <summary>Returns the time until the rush ends. Before the player joins, it is as if they joined now.</summary>
    public TimeSpan GetRemainingTime()
    {
        if (Data.EventEnd) return TimeSpan.Zero; // an ended rush stays over, even if a flight to the west brings its last day back
        var left = (Data.EventStart ? At(ref Data.TimeStartEventTicks) : Now).Date.AddDays(Config.Days) - Now;
        return left > TimeSpan.Zero ? left : TimeSpan.Zero;
    }

    static DateTime Now => World.Current.Clock.Now;

    /// <summary>Returns a saved time, or now if only a wrong clock or a damaged save can name it: nobody loses their rush by it.</summary>
    static DateTime At(ref long ticks)
    {
        if (ticks <= 0 || ticks >= Now.AddDays(1).Ticks) ticks = Now.Ticks;
        return new DateTime(ticks);
    }

    DataConfigState State => StateOf(Data.EventStage);

    DataConfigState StateOf(int stage) => stage switch
    {
        1 => Data.DataConfigState1,
        2 => Data.DataConfigState2,
        _ => Data.DataConfigState3,
    };

    List<DataPlayer> RacersOf(int stage) => stage switch
    {
        1 => Data.ListDataAIState1,
        2 => Data.ListDataAIState2,
        _ => Data.ListDataAIState3,
    };

    /// <summary>Returns the number of levels that win a stage, also of one that hasn't begun.</summary>
    public int StepOf(int stage)
    {
        if (stage == Data.EventStage && (IsRacing || HasResult)) return Math.Max(1, State.Step);
        var config = Config.Stages[stage - 1];
        if (Data.EventStart ? !Data.FirtJoinEvent : Data.HasPlayEvent) return config.MaxStep;
        return config.MaxStepAfterRetryFirt > 0 && StateOf(stage).NumberWinStage3 > 0 ? config.MaxStepAfterRetryFirt : config.MinStep;
    }

    /// <summary>Returns the rewards in a stage's chest. The last stage brings its packs only with its first win.</summary>
    public IReadOnlyList<Reward> RewardsOf(int stage)
    {
        var wins = Data.DataConfigState3.NumberWinStage3 - (Data.WaitClaimReward ? 1 : 0);
        return Rewards.Now(Config.Stages[stage - 1].Rewards.Where(reward => stage < LastStage || wins <= 0 || !reward.Type.IsPack()));
    }

    // What is saved

    public override void Load()
    {
        var saved = Read();
        Data = saved ?? new();
        Data.EventStage = Math.Clamp(Data.EventStage, 1, LastStage);
        if (saved == null) SaveData();
        RefreshEventIfExpired();
    }

    /// <summary>True if the last stage is won. Read from what is saved, so that it can be asked before the rush itself is loaded.</summary>
    public static bool HasWonLastStage => Read()?.DataConfigState3.NumberWinStage3 > 0;

    static DataZeltoRush? Read() => JsonText.Read<DataZeltoRush>(s_Data.Value,
        static fault => Log.Warn($"[ZeltoRush] What was saved can't be read, and begins anew: {fault}"));

    void SaveData() => s_Data.Value = JsonText.Write(Data);

    /// <summary>Ends the rush. The player can join a new one.</summary>
    void ResetDayData()
    {
        var old = Data;
        Data = new() { HasPlayEvent = old.HasPlayEvent, HasSeenInfo = old.HasSeenInfo, HasSeenTutorial = old.HasSeenTutorial };
        SaveData();
    }

    /// <summary>True if home still has to explain the rush.</summary>
    public bool NeedShowTutorial => IsFeatureUnlocked() && !Data.HasSeenInfo;

    public void MarkInfoSeen()
    {
        if (Data is { HasSeenInfo: true, HasSeenTutorial: true }) return;
        Data.HasSeenInfo = Data.HasSeenTutorial = true;
        SaveData();
    }

    /// <summary>True if home hasn't shown the last win yet.</summary>
    public bool HasWinToShow => Data.ShowWinHome || Data.ShowGoHome;

    public void MarkWinShown()
    {
        Data.ShowWinHome = Data.ShowGoHome = false;
        SaveData();
    }

    /// <summary>Notes that the player has seen all wins of the race.</summary>
    public void MarkRaceShown()
    {
        foreach (var racer in (DataPlayer[])[Player, .. Racers]) racer.LastCoreShow = racer.CurrenScore;
        SaveData();
    }

    public void MarkLossShown()
    {
        Data.ShowLose = true;
        SaveData();
    }

    // The player goes on

    /// <summary>True if the player can join the rush, or start a stage of it.</summary>
    public bool CanStart => IsFeatureUnlocked() && !IsRacing && !HasResult && (Data.EventStart || s_Day.IsOver(Now));

    /// <summary>Joins the rush, or starts its next stage, or a lost one again.</summary>
    public void OpenState()
    {
        RefreshEventIfExpired();
        if (!CanStart) return;
        var stage = NextStage;
        if (!Data.EventStart)
        {
            Data.FirtJoinEvent = !Data.HasPlayEvent;
            Data.HasPlayEvent = Data.EventStart = true;
            Data.TimeStartEventTicks = Now.Ticks;
            s_Day.Begin(Now);
        }
        var state = StateOf(stage);
        if (Data.RetryStage) state.NumberRetryState++;
        state.Step = StepOf(stage);
        state.TargetTimePlay = state.Step * SecondsPerLevel(Config.Stages[stage - 1], state.NumberRetryState);
        Player.CurrenScore = Player.LastCoreShow = 0;
        RacersOf(stage).Clear();
        RacersOf(stage).AddRange(RushRacers.Make(stage, state.Step));
        Data.EventStage = stage;
        Data.TimeStartStateTicks = Now.Ticks;
        Data.BotGateInitialized = Data.StartStage = true;
        Data.BotRaceUnlocked = Data.RetryStage = Data.ShowLose = false;
        Data.BotRaceStartTicks = Data.IndexAIWin = 0;
        SaveData();
    }

    /// <summary>Returns the seconds that the fastest racer takes for each level. Each loss gives the player more time.</summary>
    static int SecondsPerLevel(RushStageConfig stage, int retries) =>
        stage.MinTargetTimePlayStep + (stage.MaxTargetTimePlayStep - stage.MinTargetTimePlayStep) * retries / stage.MaxNumberRetryStep;

    /// <summary>Books the chest of the stage that was won. Returns null if there is none, or it was taken before.</summary>
    public IReadOnlyList<Reward>? ClaimReward()
    {
        if (!Data.PlayerWin) return null;
        var given = Rewards.Grant(RewardsOf(Data.EventStage), c_Placement, boosters: c_Placement);
        if (Data.EventStage == LastStage) UserProfileManager.Ins.EarnFrame("Frame8");
        UserProfileManager.Ins.PlusZeltoRushWins();
        Data.WaitClaimReward = Data.PlayerWin = false;
        Leave();
        return given;
    }

    /// <summary>Leaves a lost race, so that the player can try again.</summary>
    public void PlayerLoseActionUI()
    {
        if (!Data.PlayerLose) return;
        Data.PlayerLose = false;
        Data.RetryStage = true;
        Leave();
    }

    void Leave()
    {
        Data.EndState = Data.ShowWinHome = Data.ShowGoHome = Data.ShowLoseHome = false;
        if (Data.EventEnd) ResetDayData();
        else SaveData();
    }
}
