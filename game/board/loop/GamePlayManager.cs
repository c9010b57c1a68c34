namespace Marrowick;

/// <summary>The level being played: its counters and flags, and the way from one level to the next.</summary>
public sealed partial class GamePlayManager : Singleton<GamePlayManager>
{
    // Counters of the level

    /// <summary>Topics still to complete; 0 wins.</summary>
    public int NumberTopic { get; set; }

    /// <summary>Moves the level gives.</summary>
    public int maxStep { get; set; } = 200;

    /// <summary>Moves left.</summary>
    public int currentStep { get; set; }

    public int MoveUse { get; set; }

    /// <summary>Moves into topic docks whose test for the end is still to come.</summary>
    public int CountLose { get; set; }

    /// <summary>Topics that are complete but still close.</summary>
    public int CountCheckWin { get; set; }

    public int BoosterSpend { get; set; }
    public int CoinSpend { get; set; }
    public int AdsCount { get; set; }

    // Where the loop stands

    public StateGamePlay CurrenStateGamePlay { get; private set; }

    /// <summary>The board ignores the pointer.</summary>
    public bool BlockAllClick { get; set; }

    /// <summary>The last topic is complete and the win on its way.</summary>
    public bool TriggerWin { get; set; }

    public bool UndoRunning { get; set; }

    /// <summary>The settings button is refused.</summary>
    public bool BlockPauseUI { get; set; }

    /// <summary>Moves were bought once in this level: the next ones cost more.</summary>
    public bool BuyMove { get; set; }

    /// <summary>The banner of a hard level is still to come.</summary>
    public bool OpenState { get; set; }

    /// <summary>The deal is still to come.</summary>
    public bool OpenLevel { get; set; }

    /// <summary>Dealt anew, not restored.</summary>
    public bool newLoadLevel { get; set; }

    /// <summary>The first level is played once more as a tutorial: nothing of it counts or is saved.</summary>
    public bool TutorialRetry { get; set; }

    public bool IswinTutorial { get; set; }
    public bool CanRetryBanner { get; set; }
    public bool NotieGamePlay { get; set; } = true;

    /// <summary>Pile and ready row take taps.</summary>
    public bool CanClickPackCard { get; set; } = true;

    public void ChangeState(StateGamePlay State) => CurrenStateGamePlay = State;

    public void EventStartGame() { }
    public void LoadLevel(int NumberLevel, bool CheckLastState) { }
    public void NextLevel() { }
    public void NextLevelImmediate() { }
    public void PreLevelImmediate() { }
    public void ReplayLevel(bool RetryPluss) { }
    public void RepLoadLevel() { }
    public void SaveGameBackToHome() { }
    public void FirCheckDataGameSave() { }
}
