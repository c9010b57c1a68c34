namespace Marrowick;

/// <summary>One opened pack: all that it held is the player's already.</summary>
public sealed class CollectionPackOpenResult(CollectionPackType packType)
{
    public CollectionPackType PackType { get; } = packType;

    /// <summary>In the order they were drawn.</summary>
    public List<Card> Cards { get; } = [];

    public bool HasNewCard => Cards.Exists(card => card.IsNew);

    public int StarPointsGained => Cards.Sum(static card => card.StarPointsGained);

    /// <param name="StarPointsGained">For a double.</param>
    public readonly record struct Card(CollectionAlbumCard AlbumCard, bool IsNew, int StarPointsGained);
}
