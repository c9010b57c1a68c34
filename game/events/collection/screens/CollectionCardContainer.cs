using System.Collections;
using SkiaSharp;

namespace Marrowick;

/// <summary>A card of the album with everything that is written on it, or the empty place that waits for it.</summary>
public class CollectionCardContainer : BaseButton
{
    /// <summary>Height of a card divided by its width.</summary>
    public const float Shape = 1.33f;

    /// <summary>Width of a card on the page of its album; all else grows with it.</summary>
    const float c_Usual = 280;

    readonly float m_Size;
    readonly List<Image> m_Stars = [];

    /// <param name="isFound">True if the card shows its picture.</param>
    public CollectionCardContainer(CollectionAlbumCard card, float width, bool isFound)
        : base(new AlbumCard(card.Album.View, card.Picture, card.Album.Hue, isFound, card.IsGolden), width, width * Shape)
    {
        Card = card;
        SizeClick = .96f;
        m_Size = width / c_Usual;
        var ink = card.IsGolden ? Hue.Coral.Rim : card.Album.Hue.Band;
        if (!isFound)
        {
            ink = SKColor.Parse(card.IsGolden ? "#8A4A06" : "#23667C");
            Write(new TextLook(110 * m_Size, SKColors.White) { Outline = ink, OutlineWidth = .12f }, .325f).Text = "?";
        }
        Write(new TextLook(42 * m_Size, SKColors.White) { Outline = ink, OutlineWidth = .17f }, AlbumCard.Name).Say($"Card_{card.CardId}");
        var isLarge = isFound && m_Size >= 1.4f;
        Look star = isLarge ? new GemStar() : new StarIcon { Print = isFound ? null : ink };
        var size = (isLarge ? 49 : 42) * m_Size;
        var y = Height * (.5f - AlbumCard.Stars) - 4 * m_Size;
        for (var i = 0; i < card.StarCount; i++)
            m_Stars.Add(new Image(star, size, size) { Position = new Vector2((i - (card.StarCount - 1) / 2f) * 45 * m_Size, y) });
        foreach (var one in m_Stars) Face!.Add(one);
        if (card.IsGolden) Face!.Add(new Shine(Width, Height, Width * AlbumCard.Corner, pause: 3.4f));
    }

    public CollectionAlbumCard Card { get; }

    /// <param name="y">Place of the text from the top, as a share of the card's height.</param>
    Label Write(TextLook letters, float y) =>
        Face!.Add(new Label(letters, "", Width * .72f) { Position = new Vector2(0, Height * (.5f - y)) });

    /// <summary>Drops the stars onto the card, one after another. Needs a card that was made <see cref="WithoutStars"/>.</summary>
    public IEnumerator DropStars()
    {
        foreach (var star in m_Stars)
        {
            star.Fade(true, .1f);
            star.Zoom = 3;
            yield return star.ScaleTo(1, .2f).Ease(Ease.InQuad);
            AudioControler.Ins.PlayAudio(AudioControler.StreakObjectTouch, .55f);
            AudioControler.Ins.PlayHaptic(HapticType.Emphasis_Light);
            star.PunchScale(.3f, .25f, 4);
            Face!.PunchScale(.015f, .16f, 3);
        }
    }

    /// <summary>Hides the stars until <see cref="DropStars"/> brings them.</summary>
    public CollectionCardContainer WithoutStars()
    {
        foreach (var star in m_Stars) star.SetActive(false);
        return this;
    }

    /// <summary>Adds a badge with the number of doubles, or one that says that the card is new.</summary>
    public CollectionCardContainer Marked()
    {
        if (Card.CardAmount > 1)
            Face!.Add(new CountBadge($"+{Card.CardAmount - 1}", 58 * m_Size, Hue.Plum)).SetAnchor(1, 1).Anchored = new Vector2(-22, -20) * m_Size;
        else if (Card.IsNew) MarkNew();
        return this;
    }

    public CountBadge MarkNew()
    {
        // a longer word grows to the right: at the left, the next card tells its doubles
        var badge = Face!.Add(new CountBadge("", 54 * m_Size) { Rotation = 10, Pivot = new Vector2(0, .5f) }.Say("Album_New"));
        badge.SetAnchor(0, 1).Anchored = new Vector2(-10, -25) * m_Size;
        return badge;
    }
}
