/*
 * Builds the whole page once, in the constructor: a scrolling column of offers, with the awning
 * and the cross outside it. Which goods are visible isn't decided here: Configure switches the
 * kept nodes on and off, and ArrangePacks spreads the pack cards. Positions inside a section count
 * from its top, so goods add c_Heading to clear the title.
 */
namespace Marrowick;

public partial class ShopUI
{
    const float c_Hem = 150;
    const float c_Margin = 30;
    const float c_Gap = 24;

    readonly ScrollView m_List;
    readonly Rect m_Packs, m_Flowers, m_NoAds;
    readonly PackCard m_Starter, m_Limited, m_Beginner;
    readonly CoinCard[] m_Coins;
    readonly SeasonPassCard m_Pass;
    readonly SlabButton m_Close;

    public ShopUI() : base(TabPage.Shop, new Image(new ShopRoom(), 0, 0).Stretch())
    {
        // The upper padding, 150 + 70 = 220, keeps the first offer clear of the awning, which
        // covers the top 150.
        m_List = Add(new ScrollView(0, 0, new Column(c_Gap) { FitsHeight = true, Padding = (0, c_Hem + 70, 0, 240) }));
        m_List.Stretch();
        m_List.Content.Width = World.Width;
        m_List.Content.Add(new IAPScroll(
            Window("legendpack", Hue.Plum, new CoinHoard(6)),
            Window("masterpack", Hue.Coral, new CoinHoard(5)),
            Window("collectorpack", Hue.Lagoon, new CoinHoard(4)),
            Window("rarepack", Hue.Leaf, new CoinHoard(3))));
        m_List.Content.Add(new HourlyGiftContainer());

        m_Packs = AddSection("Shop_Packs", PackCard.Tall + 30);
        AddShelf(m_Packs, PackCard.Tall - 24);
        m_Flowers = m_Packs.Add(new Rect().Stretch());
        // A pot's foot is at c_Heading + Tall - 20, just 4 below the upper edge of the shelf, so
        // it seems to stand on it.
        foreach (var x in (float[])[40, 810]) m_Flowers.Add(new Image(new FlowerPot(), 230, 290)).At(x, c_Heading + PackCard.Tall - 310);
        // The three cards get no position here, because their x depends on how many are on sale;
        // ArrangePacks sets it.
        m_Starter = m_Packs.Add(new PackCard(IAPManager.StarterPack, Hue.Leaf, Hue.Leaf, () => IAPManager.Ins.StartedPackLeft));
        m_Limited = m_Packs.Add(new PackCard(IAPManager.LimitedPack, Hue.Plum, null, () => IAPManager.Ins.LimitedPackLeft));
        m_Beginner = m_Packs.Add(new PackCard(IAPManager.BeginnerPack, Hue.Lagoon, Hue.Coral));

        var coins = AddSection("Shop_Coins", 2 * CoinCard.Tall + 60);
        m_Coins = [.. Enumerable.Range(1, 6).Select(size => new CoinCard(size))];
        // One shelf for each row of three: i is 0, then 3, and the second shelf lies CoinCard.Tall
        // + 32 lower.
        for (var i = 0; i < m_Coins.Length; i += 3) AddShelf(coins, i / 3 * (CoinCard.Tall + 32) + CoinCard.Tall - 36);
        for (var i = 0; i < m_Coins.Length; i++)
            coins.Add(m_Coins[i]).At(c_Margin + i % 3 * (CoinCard.Wide + c_Gap), c_Heading + i / 3 * (CoinCard.Tall + 32));

        m_Pass = m_List.Content.Add(new SeasonPassCard());
        m_NoAds = m_List.Content.Add(new Rect(World.Width, c_NoAdsTall));
        AddNoAds<RemoveAdsSingleUI>(RemoveAdsSingleUI.Id, c_Margin);
        AddNoAds<RemoveAdsUI>(RemoveAdsUI.Id, c_Margin + PackCard.Wide + c_Gap);
        m_List.Content.Add(new NoChargeNote());

        Add(new Image(new Awning(LevelTheme.Normal), World.Width, c_Hem) { Touch = true, Over = m_List }).At(0, 0);
        m_Close = AddCross();
        m_Close.SetListener(Leave);
    }

    static OfferWindow Window(string product, Hue hue, Look goods) => new("marrowick." + product, hue, goods, "shop");

    const float c_Heading = 126;
    const float c_NoAdsTall = 344;

    /// <summary>
    /// The height is that of the goods alone; c_Heading is added to it for the title.
    /// </summary>
    Rect AddSection(string title, float height)
    {
        var section = m_List.Content.Add(new Rect(World.Width, c_Heading + height));
        section.Add(new ShelfTitle(title)).At(190, 2);
        return section;
    }

    static void AddShelf(Rect section, float y) => section.Add(new Image(new Shelf(), World.Width, 40)).At(0, c_Heading + y);

    /// <summary>Adds a card that sells the end of the ads. A tap on its price opens the popup that explains the product.</summary>
    void AddNoAds<T>(string product, float x) where T : UICanvas, new()
    {
        var card = m_NoAds.Add(new Rect(PackCard.Wide, c_NoAdsTall)).At(x, 0);
        var rewards = IAPManager.Ins.GetRewards(product);
        card.Add(new Image(new OfferPanel(Hue.Lagoon), PackCard.Wide, c_NoAdsTall));
        card.Add(new Label(Letters.On(Hue.Lagoon, 54), "", 440, 70)).At(29, 16).Say(IAPManager.TitleOf(product));
        var row = card.Add(new Row(440, 136, spacing: 8)).At(29, 80);
        row.Add(new Image(new NoAdsIcon(), 130, 130));
        foreach (var reward in rewards) row.Add(new RewardSlot(reward, 116));
        // This constructor of PriceButton sets no listener, so the tap sells nothing here. T has
        // to be the popup of the same product, or the card would show one price and open another
        // offer.
        card.Add(new PriceButton(product, 350, 104)).At(74, 226).SetListener(() => UIManager.Ins.OpenUI<T>());
    }
}
