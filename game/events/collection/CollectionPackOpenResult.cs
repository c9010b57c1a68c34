namespace Marrowick;

/// <summary>An opened pack, whose cards are all booked already.</summary>
public sealed class CollectionPackOpenResult(CollectionPackType packType)
{
    public CollectionPackType PackType { get; } = packType;

    /// <summary>Cards of the pack, in the order in which they were drawn.</summary>
    public List<Card> Cards { get; } = [];

    public bool HasNewCard => Cards.Exists(card => card.IsNew);

    public int StarPointsGained => Cards.Sum(static card => card.StarPointsGained);

    /// <param name="StarPointsGained">Number of stars that a double has brought.</param>
    public readonly record struct Card(CollectionAlbumCard AlbumCard, bool IsNew, int StarPointsGained);
}
