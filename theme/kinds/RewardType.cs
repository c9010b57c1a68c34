namespace Marrowick;

/// <summary>What a reward is. Lives count in seconds, packs come last.</summary>
public enum RewardType
{
    None,
    Coin,
    Booster1,
    Booster2,
    Booster3,
    Booster4,
    UnlimitedLives,
    Collection_Pack_Bronze,
    Collection_Pack_Silver,
    Collection_Pack_Gold,
    Collection_Pack_Black,
    Collection_Pack_Royal,
    Collection_Pack_WildCard,
    Collection_Pack_WildCardGold,
}

public static class RewardTypes
{
    /// <summary>Cards for the album, wild cards among them.</summary>
    public static bool IsPack(this RewardType type) => type >= RewardType.Collection_Pack_Bronze;

    /// <summary>Null for all else.</summary>
    public static BoosterType? Booster(this RewardType type) => type switch
    {
        RewardType.Booster1 => BoosterType.Undo,
        RewardType.Booster2 => BoosterType.Magnet,
        RewardType.Booster3 => BoosterType.ChooseTopic,
        RewardType.Booster4 => BoosterType.Joker,
        _ => null,
    };
}
