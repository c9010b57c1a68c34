namespace Marrowick;

/// <summary>One card back that the player can own.</summary>
/// <param name="LevelUnLock">Comes with this level, or can only be won if there is none.</param>
public sealed record BackCardData(string key, int? LevelUnLock, CardBack BackCardNormal);
