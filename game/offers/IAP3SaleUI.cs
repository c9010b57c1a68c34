/*
 * Lays out the sale once, in the constructor: a card for each pack, and below them a panel that
 * sells all packs together. Configure then plays the entrance and starts the endless hops of the
 * cards. The manager supplies the remaining time to the base class and decides through IsActive
 * whether the sale is over.
 */
namespace Marrowick;

/// <summary>Screen of the sale of three packs. They stand on a picnic cloth, each with more in it than the last.</summary>
public sealed class IAP3SaleUI : EventScreen
{
    public const string Placement = "popup_ChooseOne";

    /// <summary>Distance from the upper edge of the screen to the feet of the cards.</summary>
    const float c_Foot = 1480;

    static readonly Hue[] s_Cloths = [Hue.Leaf, Hue.Lagoon, Hue.Plum];

    readonly IAP3SalePackCard[] m_Cards;
    readonly Rect m_All;

    public override bool IsOutdated => IsOfOtherLanguage;

    public IAP3SaleUI() : base(Sale.GetRemainingTime, null)
    {
        Place.Add(new Image(new Sky(520), 0, 0)).Stretch();
        var meadow = Place.Add(new Rect(World.Width, 1920));
        meadow.Add(new Image(new RaysLook(18, .3f), 2000, 2000) { Position = new Vector2(0, 440) });
        foreach (var (x, y, size) in ((float, float, float)[])[(-2, 260, 264), (815, 173, 290), (238, 511, 185)])
            meadow.Add(new Image(new Cloud(), size, size * .53f)).At(x, y);
        meadow.Add(new Image(new Hills(), World.Width, 1600)).At(0, 430);
        meadow.Add(new Image(new PicnicCloth(), World.Width, 1400)).At(0, 900);
        meadow.Add(new TitleRibbon(Hue.Coral, "ThreePacks", 700, 146)).At(190, 130);
        Clock.SetParent(meadow);
        Clock.At(415, 292);
        // Zip pairs packs and cloths by position and stops at the shorter list, so a fourth pack
        // without a fourth cloth would get no card.
        m_Cards = [.. IAP3SaleManager.Packs.Zip(s_Cloths, (product, cloth) => new IAP3SalePackCard(product, cloth))];
        // Cards grow with their number of rewards, so the top is reckoned back from the common
        // foot: two rewards give a height of 478 and a top at 1002.
        for (var i = 0; i < m_Cards.Length; i++) meadow.Add(m_Cards[i]).At(30 + i * 348, c_Foot - m_Cards[i].Height);
        meadow.Add(new Image(new NotePlate(Hue.Coral), 760, 70)).At(160, 1504)
            .Add(new Label(Letters.On(Hue.Coral, 40) with { Drop = 0 }, "", 700)).Say("ThreePacks_Rule");
        m_All = meadow.Add(new Image(new OfferPanel(Hue.Gold, .3f), 1020, 256)).At(30, 1594);
        m_All.SetActive(IAPManager.Ins.GetRewards(IAP3SaleManager.BuyAll).Count > 0);
        for (var i = 0; i < m_Cards.Length; i++)
            m_All.Add(new Image(m_Cards[i].Basket, 232, 232)).At(26 + i * 152, 4 + i % 2 * 12).SetActive(m_Cards[i].ActiveSelf);
        m_All.Add(new Label(Letters.On(Hue.Gold, 66), "", 410, 90).Say("ThreePacks_All")).At(568, 13);
        m_All.Add(new PriceButton(IAP3SaleManager.BuyAll, Placement, 380, 112)).At(582, 116);
        meadow.Add(new NoChargeNote()).At(190, 1868);
        // Has to follow the last button added, as it goes through those already in the meadow.
        foreach (var price in meadow.All<PriceButton>()) price.Bought += () => Close(c_FadeTime);
    }

    static IAP3SaleManager Sale => IAP3SaleManager.Ins;

    protected override void Configure()
    {
        var delay = .1f;
        // Hidden parts use up no delay. With all four visible they start at .1, .25, .4 and .55
        // seconds.
        foreach (var part in m_Cards.Append(m_All).Where(part => part.ActiveSelf))
        {
            part.PopIn(.35f).Delay(delay);
            delay += .15f;
        }
        // This wait is part of the loop, so it also separates one round of hops from the next.
        var turns = new Sequence().Wait(.6f);
        foreach (var card in m_Cards.Where(card => card.ActiveSelf)) turns.Wait(.7f).Append(card.Hop());
        turns.Loops(-1).LinkActive(this);
    }

    protected override bool IsOver => !Sale.IsActive();
}
