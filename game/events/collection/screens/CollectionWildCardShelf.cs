/*
 * Draws one album's shelf: a header with name, missing count and prize, and below it the cards in
 * rows of three. A tap goes to the callback of the owner, which answers by calling Show on all its
 * shelves. Show then moves a single glow and a single seal to the chosen card, or hides both if
 * the card is on another shelf.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Shows the cards of one album that a wild card may become, and how many are missing there in all.</summary>
public class CollectionWildCardShelf : Rect
{
    const float c_Wide = 292, c_Tall = c_Wide * CollectionCardContainer.Shape;
    const float c_First = 142, c_PitchX = 324, c_PitchY = c_Tall + 30;

    readonly List<CollectionCardContainer> m_Cards = [];
    readonly Image m_Glow = new(new ChoiceGlow(), c_Wide, c_Tall);
    readonly Image m_Seal = new(new DoneSeal(), 120, 120);

    /// <summary>
    /// Rounds the rows up: 3 cards give (3 + 2) / 3 = 1 row, 4 cards give 2. The owner stacks
    /// shelves by the resulting height.
    /// </summary>
    public CollectionWildCardShelf(CollectionAlbum album, IReadOnlyList<CollectionAlbumCard> cards, Action<CollectionCardContainer> choose)
        : base(1020, c_First + (cards.Count + 2) / 3 * c_PitchY + 24)
    {
        var letters = new TextLook(58, SKColors.White) { Outline = album.Hue.Band, OutlineWidth = .18f, Drop = .05f };
        Add(new Image(new AlbumShelf(album.Hue), Width, Height));
        var view = Add(new Rect(Width - 36, Height - c_First) { Clip = Clip.Round(30), Alpha = .7f }).At(18, c_First - 18);
        view.Add(new Image(new AlbumView(album.View), view.Width, view.Height));
        Add(new Label(letters, "", 420, 80) { Align = Align.Left }.Say($"Album_{album.AlbumId}")).At(44, 16);
        Add(new Image(new Pill(), 270, 62)).At(480, 24)
            .Add(new Label(Letters.OnScene(38), "", 240, 50)).Say("Wild_Missing", album.Cards.Count - album.CollectedCount, album.Cards.Count);
        // Takes the first reward alone, so the album must have at least one.
        var prize = CollectionManager.Ins.GetAlbumReward(album)[0];
        var amount = Add(new IconLabel(RewardIcon.Of(prize), 70, letters with { Size = 50 }, 240, 80)).At(752, 15);
        amount.Label.Say(prize);
        // Goes in before the cards and so shines from behind them, while the seal is added last
        // and lies on top.
        Add(m_Glow).SetActive(false);
        for (var i = 0; i < cards.Count; i++)
        {
            // Card 4 gets column 1 and row 1, which puts it at x = 40 + 324 = 364.
            var card = Add(new CollectionCardContainer(cards[i], c_Wide, isFound: true)).At(40 + i % 3 * c_PitchX, c_First + i / 3 * c_PitchY);
            card.SetListener(() => choose(card));
            m_Cards.Add(card);
        }
        Add(m_Seal).SetActive(false);
    }

    /// <summary>Lets the chosen card shine and veils all others.</summary>
    public void Show(CollectionCardContainer chosen)
    {
        foreach (var card in m_Cards)
        {
            // Removes the old veil first, or veils would pile up with each new choice.
            card.Find<Veil>()?.Destroy();
            if (card != chosen) card.Add(new Veil());
        }
        var isHere = m_Cards.Contains(chosen);
        m_Glow.SetActive(isHere);
        m_Seal.SetActive(isHere);
        if (!isHere) return;
        m_Glow.Position = chosen.Position;
        // Puts the seal near the card's upper right corner, 146 - 10 = 136 units right of its
        // middle.
        m_Seal.Position = chosen.Position + new Vector2(c_Wide / 2 - 10, c_Tall / 2 - 14);
        m_Seal.PopIn(.2f);
    }

    /// <summary>
    /// Has a type of its own so that Show can find it among a card's children.
    /// </summary>
    sealed class Veil() : Image(new CardVeil(), c_Wide, c_Tall);
}
