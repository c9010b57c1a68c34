namespace Marrowick;

/// <summary>
/// The race of three stages, for three days from the moment the player joins: who wins enough levels before the simulated racers gets
/// the stage's chest and goes on, all others try again. The last stage can be won over and over.
/// </summary>
public sealed partial class ZeltoRushManager : Singleton<ZeltoRushManager>
{
    public const int LastStage = 3;

    const string KEY_JSON_DATA_ZELTO_RUSH = nameof(KEY_JSON_DATA_ZELTO_RUSH), c_Placement = "ZeltoRush";

    public DataConfigCarRay Config { get; } = EventConfig.Read<DataConfigCarRay>("zelto-rush.json");

    public DataZeltoRush DataZeltoRush { get; private set; } = new();

    public bool IsFeatureUnlocked() => LevelManager.Ins.IndexLevel >= Config.LevelUnlock;

    public bool IsRacing => DataZeltoRush.StartStage;

    /// <summary>A race is over, and the player hasn't taken the chest or gone on yet.</summary>
    public bool HasResult => DataZeltoRush.PlayerWin || DataZeltoRush.PlayerLose;

    /// <summary>The one that runs or has a result, else the one that the player can start.</summary>
    public int Stage => IsRacing || HasResult ? DataZeltoRush.EventStage : NextStage;

    int NextStage => !DataZeltoRush.EventStart ? 1 : DataZeltoRush.RetryStage ? DataZeltoRush.EventStage : Math.Min(DataZeltoRush.EventStage + 1, LastStage);

    public DataPlayer Player => DataZeltoRush.DataRealPlayer;

    /// <summary>All others in the stage.</summary>
    public List<DataPlayer> Racers => RacersOf(DataZeltoRush.EventStage);

    /// <summary>Whoever is level with another stands before them.</summary>
    public int Rank => 1 + Racers.Count(racer => racer.CurrenScore > Player.CurrenScore);

    /// <summary>Until the days of the rush are over. Before the player joins, as if they did now.</summary>
    public TimeSpan TimeLeft
    {
        get
        {
            var left = (DataZeltoRush.EventStart ? new DateTime(DataZeltoRush.TimeStartEventTicks) : Now).Date.AddDays(Config.Days) - Now;
            return left > TimeSpan.Zero && left.TotalDays <= Config.Days + 1 ? left : TimeSpan.Zero; // a clock that once stood years ahead ends them too
        }
    }

    static DateTime Now => World.Current.Clock.Now;

    DataConfigState State => StateOf(DataZeltoRush.EventStage);

    DataConfigState StateOf(int stage) => stage switch
    {
        1 => DataZeltoRush.DataConfigState1,
        2 => DataZeltoRush.DataConfigState2,
        _ => DataZeltoRush.DataConfigState3,
    };

    List<DataPlayer> RacersOf(int stage) => stage switch
    {
        1 => DataZeltoRush.ListDataAIState1,
        2 => DataZeltoRush.ListDataAIState2,
        _ => DataZeltoRush.ListDataAIState3,
    };

    /// <summary>Levels that win the stage; of one that hasn't begun, those that it will ask for.</summary>
    public int StepOf(int stage)
    {
        if (stage == DataZeltoRush.EventStage && (IsRacing || HasResult)) return State.Step;
        var config = Config.Stages[stage - 1];
        if (DataZeltoRush.EventStart ? !DataZeltoRush.FirtJoinEvent : DataZeltoRush.HasPlayEvent) return config.MaxStep;
        return config.MaxStepAfterRetryFirt > 0 && StateOf(stage).NumberWinStage3 > 0 ? config.MaxStepAfterRetryFirt : config.MinStep;
    }

    /// <summary>What the chest of a stage holds. Packs in the last one come only with its first win.</summary>
    public IReadOnlyList<Reward> RewardsOf(int stage)
    {
        var wins = DataZeltoRush.DataConfigState3.NumberWinStage3 - (DataZeltoRush.WaitClaimReward ? 1 : 0);
        return Rewards.Now(Config.Stages[stage - 1].Rewards.Where(reward => stage < LastStage || wins <= 0 || reward.Type < RewardType.Collection_Pack_Bronze));
    }

    // What is saved

    /// <summary>At the start, and after progress came from another device.</summary>
    public void Init()
    {
        DataZeltoRush = Read() ?? new();
        DataZeltoRush.EventStage = Math.Clamp(DataZeltoRush.EventStage, 1, LastStage);
        Refresh();
    }

    static DataZeltoRush? Read()
    {
        try
        {
            return JsonText.Read<DataZeltoRush>(CloudSaveManager.Ins.LoadData<string>(KEY_JSON_DATA_ZELTO_RUSH));
        }
        catch (FormatException fault)
        {
            Log.Warn($"[ZeltoRush] What was saved can't be read, and begins anew: {fault.Message}");
            return null;
        }
    }

    void SaveData() => CloudSaveManager.Ins.SaveData(KEY_JSON_DATA_ZELTO_RUSH, JsonText.Write(DataZeltoRush));

    /// <summary>The player can join a new rush at once.</summary>
    void ResetDayData()
    {
        var old = DataZeltoRush;
        DataZeltoRush = new() { HasPlayEvent = old.HasPlayEvent, HasSeenInfo = old.HasSeenInfo, HasSeenTutorial = old.HasSeenTutorial };
        SaveData();
    }

    /// <summary>Home explains the rush the next time.</summary>
    public bool NeedShowTutorial => IsFeatureUnlocked() && !DataZeltoRush.HasSeenInfo;

    public void MarkInfoSeen()
    {
        if (DataZeltoRush is { HasSeenInfo: true, HasSeenTutorial: true }) return;
        DataZeltoRush.HasSeenInfo = DataZeltoRush.HasSeenTutorial = true;
        SaveData();
    }

    /// <summary>Home hasn't shown the last win yet.</summary>
    public bool HasWinToShow => DataZeltoRush.ShowWinHome || DataZeltoRush.ShowGoHome;

    /// <summary>Home has shown the last win.</summary>
    public void MarkWinShown()
    {
        DataZeltoRush.ShowWinHome = DataZeltoRush.ShowGoHome = false;
        SaveData();
    }

    /// <summary>The carts have driven as far as everybody has won.</summary>
    public void MarkRaceShown()
    {
        foreach (var racer in (DataPlayer[])[Player, .. Racers]) racer.LastCoreShow = racer.CurrenScore;
        DataZeltoRush.ShowLose |= DataZeltoRush.PlayerLose;
        SaveData();
    }

    // The player goes on

    /// <summary>Joins, or starts the next stage or the lost one again.</summary>
    public void OpenState()
    {
        Refresh();
        if (!IsFeatureUnlocked() || IsRacing || HasResult) return;
        var stage = NextStage;
        if (!DataZeltoRush.EventStart)
        {
            DataZeltoRush.FirtJoinEvent = !DataZeltoRush.HasPlayEvent;
            DataZeltoRush.HasPlayEvent = DataZeltoRush.EventStart = true;
            DataZeltoRush.TimeStartEventTicks = Now.Ticks;
        }
        var state = StateOf(stage);
        if (DataZeltoRush.RetryStage) state.NumberRetryState++;
        state.Step = StepOf(stage);
        state.TargetTimePlay = state.Step * SecondsPerLevel(Config.Stages[stage - 1], state.NumberRetryState);
        Player.CurrenScore = Player.LastCoreShow = 0;
        RacersOf(stage).Clear();
        RacersOf(stage).AddRange(RushRacers.Make(stage, state.Step));
        DataZeltoRush.EventStage = stage;
        DataZeltoRush.TimeStartStateTicks = Now.Ticks;
        DataZeltoRush.BotGateInitialized = DataZeltoRush.StartStage = true;
        DataZeltoRush.BotRaceUnlocked = DataZeltoRush.RetryStage = DataZeltoRush.ShowLose = false;
        DataZeltoRush.BotRaceStartTicks = DataZeltoRush.IndexAIWin = 0;
        SaveData();
    }

    /// <summary>Each loss gives the player more time.</summary>
    static int SecondsPerLevel(RushStageConfig stage, int retries) =>
        stage.MinTargetTimePlayStep + (stage.MaxTargetTimePlayStep - stage.MinTargetTimePlayStep) * retries / stage.MaxNumberRetryStep;

    /// <summary>Books the chest of the stage that was won. Null if there is none, or it was taken before.</summary>
    public IReadOnlyList<Reward>? ClaimReward()
    {
        if (!DataZeltoRush.PlayerWin) return null;
        using var saves = World.Current.Prefs.Batch();
        var given = Rewards.Grant(RewardsOf(DataZeltoRush.EventStage), c_Placement);
        if (DataZeltoRush.EventStage == LastStage) UserProfileManager.Ins.EarnFrame("Frame8");
        UserProfileManager.Ins.PlusZeltoRushWins();
        DataZeltoRush.WaitClaimReward = DataZeltoRush.PlayerWin = false;
        Leave();
        return given;
    }

    /// <summary>After a loss.</summary>
    public void PlayerLoseActionUI()
    {
        if (!DataZeltoRush.PlayerLose) return;
        DataZeltoRush.PlayerLose = false;
        DataZeltoRush.RetryStage = true;
        Leave();
    }

    void Leave()
    {
        DataZeltoRush.EndState = DataZeltoRush.ShowWinHome = DataZeltoRush.ShowGoHome = DataZeltoRush.ShowLoseHome = false;
        if (DataZeltoRush.EventEnd) ResetDayData();
        else SaveData();
    }
}
