namespace Marrowick;

/// <summary>What a reward is. Boosters 1 to 4 are undo, magnet, choose-topic and joker; lives count in seconds.</summary>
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
