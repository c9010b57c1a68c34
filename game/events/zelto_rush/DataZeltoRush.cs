namespace Marrowick;

/// <summary>How far the player is in the rush, as it is saved. Times are ticks of the device's own clock.</summary>
public sealed class DataZeltoRush
{
    public DataPlayer DataRealPlayer = new();

    // Who races in each stage
    public List<DataPlayer> ListDataAIState1 = [];
    public List<DataPlayer> ListDataAIState2 = [];
    public List<DataPlayer> ListDataAIState3 = [];

    /// <summary>It is the player's first rush, which is easier.</summary>
    public bool FirtJoinEvent;

    /// <summary>The player has been in a rush before; it stays when that is over.</summary>
    public bool HasPlayEvent;

    /// <summary>The player has joined, and its days run.</summary>
    public bool EventStart;

    public int EventStage = 1;

    /// <summary>The stage is being raced.</summary>
    public bool StartStage;

    /// <summary>The race is over, and the player hasn't gone on yet.</summary>
    public bool EndState;

    public bool WaitClaimReward;
    public bool PlayerLose;
    public bool PlayerWin;

    /// <summary>The next start repeats the stage.</summary>
    public bool RetryStage;

    /// <summary>The player has seen how the race was lost.</summary>
    public bool ShowLose;

    public long TimeStartStateTicks;

    // The others set off with the player's first win, or after some minutes
    public bool BotGateInitialized;
    public bool BotRaceUnlocked;
    public long BotRaceStartTicks;

    public long TimeStartEventTicks;

    // The rules have been explained; both stay when a rush is over
    public bool HasSeenTutorial;
    public bool HasSeenInfo;

    /// <summary>Home has a won stage to show on the rush's button, or the player's last win.</summary>
    public bool ShowWinHome;
    public bool ShowLoseHome;
    public bool ShowGoHome;

    /// <summary>Always false; earlier versions look for it.</summary>
    public bool GiveReawrdEndEvent;

    /// <summary>The days ended before the player was done with their race.</summary>
    public bool EventEnd;

    /// <summary>Lane of the racer who has won; 0 for none.</summary>
    public int IndexAIWin;

    public DataConfigState DataConfigState1 = new();
    public DataConfigState DataConfigState2 = new();
    public DataConfigState DataConfigState3 = new();
}
