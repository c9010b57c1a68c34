namespace Marrowick;

/// <summary>One card back that the player can own.</summary>
public sealed record BackCardData(string key, TypeUnlock TypeUnlock, int LevelUnLock, BackCardType BackCardType, CardBack BackCardInPack)
{
    /// <summary>On the board it has the same look as in the pile.</summary>
    public CardBack BackCardNormal => BackCardInPack;

    public bool CheckTypeUnlock() => TypeUnlock == TypeUnlock.LevelUnLock;
}
