namespace Marrowick;

/// <summary>Sent when a topic is complete. Its box closes at this place.</summary>
public sealed record OnTopicComplete(Vector2 Place) : GameEvent;

/// <summary>Sent when a new level was put on the board, but not when a saved one is continued.</summary>
public sealed record OnStarLevel : GameEvent;

/// <summary>Sent when a level was won and its coins are paid; whatever counts wins listens. The amount is its number of topics.</summary>
public sealed record OnCompleteLevel(int CustomerServedAmount) : GameEvent
{
    /// <summary>Number of the won level, from 1.</summary>
    public int Level { get; init; }

    public TypeLevel Type { get; init; }

    /// <summary>True if the level was won without a retry.</summary>
    public bool FirstTry { get; init; }
}

/// <summary>Sent when a level was lost or begun again. Whatever a loss affects listens to it.</summary>
public sealed record OnLoseLevel : GameEvent;

public sealed record OnUseBooster : GameEvent;

/// <summary>Shows the player a notice on the board: why something isn't possible, or what to do next.</summary>
/// <param name="Warns">True to play the sound of a card that doesn't fit.</param>
public sealed record OnBoardNotice(string Content, bool Warns = true) : GameEvent;
