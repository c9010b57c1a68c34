namespace Marrowick;

/// <summary>An album of the running season.</summary>
public sealed class CollectionAlbum(CollectionAlbumDefinition definition, int tierIndex)
{
    public string AlbumId => definition.AlbumId;

    public AlbumView.Place View => definition.View;

    public string Cover => definition.Cover;

    /// <summary>Place of the album on the shelf, 1 to 15. Decides how rare its cards are and what it pays.</summary>
    public int TierIndex { get; } = tierIndex;

    /// <summary>Colours of the albums, by their place on the shelf.</summary>
    static readonly TopicHue[] s_Hues =
    [
        TopicHue.Lagoon, TopicHue.Gold, TopicHue.Leaf, TopicHue.Plum, TopicHue.Rose, TopicHue.Coral, TopicHue.Leaf, TopicHue.Plum,
        TopicHue.Lagoon, TopicHue.Gold, TopicHue.Coral, TopicHue.Rose, TopicHue.Plum, TopicHue.Lagoon, TopicHue.Gold,
    ];

    public TopicHue Hue => s_Hues[TierIndex - 1];

    public List<CollectionAlbumCard> Cards { get; } = [];

    public int CollectedCount => Cards.Count(card => card.IsCollected);

    public bool IsCompleted => CollectedCount == Cards.Count;
}
