namespace Marrowick;

/// <summary>A card of the running season, and how many of it the player has.</summary>
public sealed class CollectionAlbumCard(CollectionAlbumDefinition.Card definition, CollectionAlbum album, CollectionCardRarity rarity)
{
    public int CardId => definition.CardId;

    public string Picture => definition.Picture;

    public CollectionAlbum Album { get; } = album;

    public CollectionCardRarity Rarity { get; } = rarity;

    public int CardAmount { get; set; }

    /// <summary>True if the player hasn't looked at the card yet. A card with doubles is never new: it shows their number.</summary>
    public bool IsNew { get => field && CardAmount == 1; set; }

    public bool IsCollected => CardAmount > 0;

    public bool IsGolden => Rarity == CollectionCardRarity.Golden;

    public int StarCount => StarsOf(Rarity);

    /// <summary>Returns the number of stars on a card. Golden cards show five, as the rarest of the others do.</summary>
    public static int StarsOf(CollectionCardRarity rarity) => Math.Min((int)rarity, 5);
}
