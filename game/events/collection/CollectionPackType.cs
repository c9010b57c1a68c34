namespace Marrowick;

/// <summary>What waits in the player's bag: packs of cards, and wild cards, which become a missing card of the player's choice.</summary>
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
