namespace Marrowick;

/// <summary>A topic is complete, and its box closes there.</summary>
public sealed record OnTopicComplete(Vector2 Place) : GameEvent;

/// <summary>A level was put on the board.</summary>
public sealed record OnStarLevel : GameEvent;

/// <summary>A level was won and its coins are paid; the amount is its number of topics. All that counts wins listens here.</summary>
public sealed record OnCompleteLevel(int CustomerServedAmount) : GameEvent
{
    /// <summary>Number of the won level, from 1.</summary>
    public int Level { get; init; }

    public TypeLevel Type { get; init; }

    /// <summary>Won without a retry.</summary>
    public bool FirstTry { get; init; }
}

/// <summary>A level was lost, or begun again. All that minds losses listens here.</summary>
public sealed record OnLoseLevel : GameEvent;

public sealed record OnUseBooster : GameEvent;

/// <summary>The board says why something can't be, or what to do next.</summary>
/// <param name="Warns">With the sound of a card that doesn't fit.</param>
public sealed record OnBoardNotice(string Content, bool Warns = true) : GameEvent;
