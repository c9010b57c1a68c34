namespace Marrowick;

/// <summary>A topic is complete, and its box closes there.</summary>
public sealed record OnTopicComplete(Vector2 Place) : GameEvent;
