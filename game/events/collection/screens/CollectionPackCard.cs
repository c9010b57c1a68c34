/*
 * Lays a face and a back of equal size over each other and shows one at a time. Turn swaps them
 * midway, while ShowFace alone does it at once.
 */
namespace Marrowick;

/// <summary>A card that came out of a pack: face down until it turns.</summary>
public class CollectionPackCard : Rect
{
    const float c_HalfTurn = .175f;

    readonly Image m_Back;
    readonly CollectionCardContainer m_Face;

    public CollectionPackCard(CollectionPackOpenResult.Card card, float width) : base(width, width * CollectionCardContainer.Shape)
    {
        Card = card;
        m_Face = Add(new CollectionCardContainer(card.AlbumCard, width, isFound: true) { Touch = false });
        m_Face.SetActive(false);
        // Newness comes from the pack's result, not from the album card.
        if (card.IsNew) m_Face.MarkNew();
        m_Back = Add(new Image(new AlbumBack(card.AlbumCard.IsGolden), Width, Height));
    }

    public CollectionPackOpenResult.Card Card { get; }

    /// <summary>
    /// At 90 degrees the card stands edge on, which hides the swap. Both halves take .35 seconds
    /// together.
    /// </summary>
    public Tween Turn() => new Sequence()
        .Append(this.AnglesTo(new Vector3(0, 90, 0), c_HalfTurn).Ease(Ease.InQuad))
        .Call(ShowFace)
        .Append(this.AnglesTo(Vector3.Zero, c_HalfTurn).Ease(Ease.OutQuad))
        .Append(this.PunchScale(Card.IsNew ? .12f : .05f, .25f, 4))
        .On(this);

    public void ShowFace()
    {
        m_Back.SetActive(false);
        m_Face.SetActive(true);
        // The burst plays on the parent, so the card must have been added to one.
        if (Card.IsNew) Effects.Burst.PlayOn(Parent!, Position);
    }
}
