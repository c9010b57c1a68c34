namespace Marrowick;

/// <summary>One card back that the player can own.</summary>
/// <param name="LevelUnLock">Level that brings the card back. If null, it can only be won.</param>
public sealed record BackCardData(string key, int? LevelUnLock, CardBack BackCardNormal);
