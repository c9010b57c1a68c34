namespace Marrowick;

/// <summary>An album as content/albums.json describes it. Names stand among the texts, as Album_ and Card_ with the id.</summary>
public sealed class CollectionAlbumDefinition
{
    public string AlbumId = "";

    /// <summary>View behind the album's cards.</summary>
    public AlbumView.Place View;

    /// <summary>Picture of the card that stands on its cover.</summary>
    public string Cover = "";

    /// <summary>The album's nine cards, from the most common to the rarest.</summary>
    public List<Card> Cards = [];

    public sealed class Card
    {
        public int CardId;
        public string Picture = "";
    }
}
