namespace Marrowick;

/// <summary>An album of the running season.</summary>
public sealed class CollectionAlbum(CollectionAlbumDefinition definition, int tierIndex)
{
    public string AlbumId => definition.AlbumId;

    public string View => definition.View;

    public string Cover => definition.Cover;

    /// <summary>Its place on the shelf, 1 to 15. Decides how rare its cards are and what it pays.</summary>
    public int TierIndex { get; } = tierIndex;

    public List<CollectionAlbumCard> Cards { get; } = [];

    public string Name => Texts.Get("Album_" + AlbumId);

    public int CollectedCount => Cards.Count(card => card.IsCollected);

    public bool IsCompleted => CollectedCount == Cards.Count;
}
