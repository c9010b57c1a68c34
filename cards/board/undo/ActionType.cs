namespace Marrowick;

/// <summary>A place that cards leave or reach, or a side effect of a move. Saved as a number.</summary>
public enum ActionType
{
    None = 0,
    Dock = 1,
    DockTopic = 2,
    Pack = 3,
    DockPack = 4,
    LockIceAction = 5,
    TriggerLock = 6,
    TriggerKey = 7,
    CardWait = 8,
    FlipCard = 9,
    CompleteTopic = 10,
    GamePlay = 11,
    Joker = 12,
    Shuffle = 13,
}
