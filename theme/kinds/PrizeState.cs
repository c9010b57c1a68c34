namespace Marrowick;

/// <summary>How far the player is with one prize of a ladder. Current is the one that is played for now.</summary>
public enum PrizeState { Locked, Current, Claimed }
