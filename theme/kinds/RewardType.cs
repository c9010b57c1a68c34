namespace Marrowick;

/// <summary>Kinds of reward. The amount of UnlimitedLives is in seconds.</summary>
/// <remarks>Paid orders save these numbers, so they must stay. A new kind gets the next free number, wherever it stands here.</remarks>
public enum RewardType
{
    None = 0,
    Coin = 1,
    Booster1 = 2,
    Booster2 = 3,
    Booster3 = 4,
    Booster4 = 5,
    UnlimitedLives = 6,
    Collection_Pack_Bronze = 7,
    Collection_Pack_Silver = 8,
    Collection_Pack_Gold = 9,
    Collection_Pack_Black = 10,
    Collection_Pack_Royal = 11,
    Collection_Pack_WildCard = 12,
    Collection_Pack_WildCardGold = 13,
}

public static class RewardTypes
{
    /// <summary>True for packs of album cards, and for wild cards.</summary>
    public static bool IsPack(this RewardType type) => type is >= RewardType.Collection_Pack_Bronze and <= RewardType.Collection_Pack_WildCardGold;

    /// <summary>Returns the booster that this reward brings, or null if it is something else.</summary>
    public static BoosterType? Booster(this RewardType type) => type switch
    {
        RewardType.Booster1 => BoosterType.Undo,
        RewardType.Booster2 => BoosterType.Magnet,
        RewardType.Booster3 => BoosterType.ChooseTopic,
        RewardType.Booster4 => BoosterType.Joker,
        _ => null,
    };
}
