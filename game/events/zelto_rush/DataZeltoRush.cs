namespace Marrowick;

/// <summary>How far the player is in the rush, as it is saved. Times are ticks of the device's own clock.</summary>
public sealed class DataZeltoRush
{
    public DataPlayer DataRealPlayer = new();

    // Simulated racers of each stage
    public List<DataPlayer> ListDataAIState1 = [];
    public List<DataPlayer> ListDataAIState2 = [];
    public List<DataPlayer> ListDataAIState3 = [];

    /// <summary>True during the player's first rush, which is easier.</summary>
    public bool FirtJoinEvent;

    /// <summary>True once the player has joined any rush. Stays when that is over.</summary>
    public bool HasPlayEvent;

    /// <summary>True from the moment the player joins until the rush is over.</summary>
    public bool EventStart;

    public int EventStage = 1;

    /// <summary>True while the stage is being raced.</summary>
    public bool StartStage;

    /// <summary>True if the race is over and the player hasn't gone on yet.</summary>
    public bool EndState;

    public bool WaitClaimReward;
    public bool PlayerLose;
    public bool PlayerWin;

    /// <summary>True if the next start repeats the stage.</summary>
    public bool RetryStage;

    /// <summary>True if the player has seen how the race was lost.</summary>
    public bool ShowLose;

    public long TimeStartStateTicks;

    // The simulated racers start with the player's first win, or after some minutes
    public bool BotGateInitialized;
    public bool BotRaceUnlocked;
    public long BotRaceStartTicks;

    public long TimeStartEventTicks;

    // The rules have been explained; both stay when a rush is over
    public bool HasSeenTutorial;
    public bool HasSeenInfo;

    /// <summary>True while home still has to show a won stage. <see cref="ShowGoHome"/> tells that of a won level.</summary>
    public bool ShowWinHome;
    public bool ShowLoseHome;
    public bool ShowGoHome;

    /// <summary>Always false. Only saved for earlier versions, which read it.</summary>
    public bool GiveReawrdEndEvent;

    /// <summary>True if the rush has ended before the player was done with their race.</summary>
    public bool EventEnd;

    /// <summary>Lane of the racer who has won; 0 for none.</summary>
    public int IndexAIWin;

    public DataConfigState DataConfigState1 = new();
    public DataConfigState DataConfigState2 = new();
    public DataConfigState DataConfigState3 = new();
}
