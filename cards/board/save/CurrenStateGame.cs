namespace Marrowick;

/// <summary>The board of a level in progress, as it is saved. The names and their order are the saved form.</summary>
public sealed class CurrenStateGame
{
    public bool SaveHome;
    public bool SaveQuit;
    public bool PauseTime = true;
    public int CurrenIndexGame;
    public int RealIndexGame;
    public int CurrenStepMove;
    public int MaxStepMove;
    public int MoveUse;
    public int NumberTopic;
    public int CoinStreak;
    public int CurrenlevelStreak = 1;
    public int CurrenStreak;
    public bool StreakLevel;
    public int CoinSpend;
    public int AdsCount;
    public int BoosterSpend;
    public bool CheckAdsMove;
    public int MoveAdsTime;
    public int InterInGameCount;
    public List<DataLockKeyState> DataLockKey = [];
    public List<DataImportLevel> ListDataInDockPack = [];
    public List<DataImportLevel> ListDataWait = [];
    public List<DataImportLevel> ListCardInPack = [];
    public bool OpenBonus;
    public DockTopicState DockBonus = new();
    public List<DockState> ListStateCardInDock = [];
    public List<DockTopicState> ListDataInDockTopic = [];
    public SnapshotDataBaseCommad UndoData = new();

    /// <summary>The counts of the level. They are saved one by one, in the fields above.</summary>
    public LevelCounts Counts
    {
        get => new()
        {
            currentStep = CurrenStepMove, maxStep = MaxStepMove, MoveUse = MoveUse, NumberTopic = NumberTopic,
            CoinSpend = CoinSpend, AdsCount = AdsCount, BoosterSpend = BoosterSpend, InterInGameCount = InterInGameCount,
        };
        set
        {
            (CurrenStepMove, MaxStepMove, MoveUse, NumberTopic) = (value.currentStep, value.maxStep, value.MoveUse, value.NumberTopic);
            (CoinSpend, AdsCount, BoosterSpend, InterInGameCount) = (value.CoinSpend, value.AdsCount, value.BoosterSpend, value.InterInGameCount);
        }
    }
}
