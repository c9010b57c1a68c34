namespace Marrowick;

/// <summary>State of one prize on a ladder. Current is the prize that the player is working towards.</summary>
public enum PrizeState { Locked, Current, Claimed }
