namespace Marrowick;

/// <summary>What waits in the player's bag: packs of cards, and wild cards, which become a missing card of the player's choice.</summary>
/// <remarks>The numbers are saved: add new kinds at the end.</remarks>
public enum CollectionPackType
{
    Bronze,
    Silver,
    Gold,
    Black,
    Royal,
    WildCard,
    WildCardGold,
}

static class CollectionPackTypes
{
    public static RewardType AsReward(this CollectionPackType pack) => RewardType.Collection_Pack_Bronze + (int)pack;

    public static CollectionPackType AsPack(this RewardType reward) => (CollectionPackType)(reward - RewardType.Collection_Pack_Bronze);
}
