namespace Marrowick;

/// <summary>One card back that the player can own.</summary>
public sealed record BackCardData(string key, string NameBackCard, TypeUnlock TypeUnlock, int LevelUnLock, BackCardType BackCardType, Look BackCardNormal, Look BackCardInPack)
{
    public bool CheckTypeUnlock() => TypeUnlock == TypeUnlock.LevelUnLock;
}
