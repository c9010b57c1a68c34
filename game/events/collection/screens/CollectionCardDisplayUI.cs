/*
 * One screen serves whichever card was tapped. Configure replaces the large copy of the last card,
 * chooses the background by whether the card is collected and golden, and starts the flight. The
 * copy is a container of its own, so the one in the album stays as it is.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Shows a card as large as the screen allows. It flies out of its place in the album.</summary>
public sealed class CollectionCardDisplayUI : CoveringUI
{
    const float c_Wide = 780;

    static readonly Vector2 s_Middle = new(0, 30);

    readonly Image m_Ground, m_Rays;
    readonly Label m_Missing;
    readonly SlabButton m_Close;
    CollectionCardContainer? m_Card;

    public CollectionCardDisplayUI()
    {
        m_Ground = Add(new Image(Spotlight.Gold, 0, 0) { Touch = true });
        m_Ground.Stretch();
        m_Rays = Add(new Image(new RaysLook(20, .22f), 2300, 2300) { Position = s_Middle }.Spin());
        m_Missing = Add(new Label(Letters.OnScene(52), "", 900, 140) { Position = new Vector2(0, -600), Wrap = true }).Say("Album_Missing");
        m_Close = Add(new SlabButton(Hue.Coral, Glyph.Cross, 124) { Position = new Vector2(390, 546) });
        m_Close.SetListener(() => Close(c_FadeTime));
    }

    /// <param name="place">The card as it lies in the album.</param>
    public void Configure(CollectionCardContainer place)
    {
        var card = place.Card;
        m_Card?.Destroy();
        m_Card = Add(new CollectionCardContainer(card, c_Wide, card.IsCollected).Marked());
        m_Card.Touch = false;
        // With more than one copy, Marked has surely added a CountBadge, so Find has one to
        // return.
        if (card.CardAmount > 1) m_Card.Find<CountBadge>()!.SetAnchor(0, 1).Anchored = new Vector2(22, -20); // opposite to the cross
        var (light, mid, band) = card.Album.Hue;
        m_Ground.Look = !card.IsCollected ? Spotlight.Night
            : card.IsGolden ? Spotlight.Gold : new Spotlight(new Hue(SKColors.White, light, mid, band));
        m_Rays.SetActive(card.IsCollected);
        m_Missing.SetActive(!card.IsCollected);
        // The card was added after the cross and would otherwise lie over it.
        m_Close.ToFront();
        m_Card.WorldPosition = place.WorldMiddle;
        // Starts at the size the card has on the page: 280 / 780 is about .36.
        m_Card.Zoom = place.Width / c_Wide;
        m_Card.MoveTo(s_Middle, .2f).Ease(Ease.OutQuad);
        // Movement ends after .2 seconds and growth after .25, so the burst waits for the longer
        // one.
        m_Card.ScaleTo(1, .25f).Ease(Ease.OutBack).OnDone(Celebrate);
    }

    void Celebrate()
    {
        if (m_Card!.Card.IsCollected) Effects.Burst.PlayOn(m_Card);
    }

    public override void BackKey() => m_Close.Click();
}
