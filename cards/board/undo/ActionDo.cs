namespace Marrowick;

/// <summary>One part of a move: cards that change place, or a side effect. Saved with the board, with its fields in this order.</summary>
public sealed class ActionDo
{
    public ActionType ActionSource;
    public ActionType ActionDestination;
    public bool Swap;
    public List<DataImportLevel>? ListCard;

    /// <summary>Index of the dock or ready slot that the cards leave.</summary>
    public int IndexSource = -1;

    /// <summary>Place of a card in its dock or in the ready row. If the pile is filled up again: number of cards from the row.</summary>
    public int IndexCard = -1;

    public int IndexDestination = -1;
    public int IndexCardDestination = -1;

    /// <summary>True if the first moved card lay face down.</summary>
    public bool Hidden;

    public int NumberLockIce = -1;
    public TypeModeLockKey TypeMode;
    public int NumberLock = -1;

    // A topic dock that the move completes

    public string? TopicName;
    public int MaxNumberTopic;
    public int CurrenNamberTopic;
    public bool OderTopicPlace;
    public int IndexOderTopicPlace;

    /// <summary>True if the topic dock is the bought extra one, which has no index of its own.</summary>
    public bool IsDockBonus;

    // The level's counters before the move

    public int CurrenStep;
    public int MoveUse;
    public int NumberTopic;
    public int CountCheckWin;
}
