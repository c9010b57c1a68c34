namespace Marrowick;

/// <summary>Card in the shop that sells coins. The first purchase brings more of them, and the card says so.</summary>
public class CoinCard : Rect
{
    public const float Wide = 324;
    public const float Tall = 424;

    /// <summary>Seconds between two shakes of the same tag.</summary>
    const float c_Tags = 6;

    readonly string m_Product;
    readonly Image m_Heap;
    readonly Label m_Coins;
    readonly Label m_Old;
    readonly Image m_Strike;
    readonly FeatureLabel m_First;
    readonly float m_Turn;

    /// <param name="size">Size of the heap, 1 to 6.</param>
    public CoinCard(int size) : base(Wide, Tall)
    {
        m_Product = $"marrowick.coins{size}";
        m_Turn = size;
        Add(new Image(new Frame(Hue.Gold) { Radius = 48, Thick = 11, Swell = 3 }, Wide, Tall));
        Add(new Image(new Halo("#FFE27A", .9f), 300, 240)).At(12, 10);
        m_Heap = Add(new Image(new CoinHoard(size), 200, 160));
        m_Old = Add(new Label(Letters.Note(34), "", 200, 34)).At(62, 194);
        m_Strike = Add(new Image(new Strike(), 0, 28));
        m_Coins = Add(new Label(Letters.Prize(58), "", 290, 80)).At(17, 222);
        Add(new PriceButton(m_Product, "shop", 272, 102)).At(26, 308);
        m_First = Add(new FeatureLabel(272, 52)).At(26, -20);
        Refresh();
    }

    /// <summary>Shakes the tag now and then. The cards take turns, so that never two tags shake at once.</summary>
    protected override void OnEnabled() =>
        new Sequence().Wait(m_Turn).Append(m_First.ShakeTurn(.35f, 10, 10)).Wait(c_Tags - m_Turn).Loops(-1).LinkActive(this);

    public void Refresh()
    {
        var coins = IAPManager.Ins.GetRewards(m_Product).FirstOrDefault().Amount;
        var usual = IapDataConfig.Find(m_Product)?.Rewards.GetValueOrDefault(RewardType.Coin) ?? 0;
        var isFirst = coins != usual;
        m_Heap.At(62, isFirst ? 32 : 46);
        m_Heap.Zoom = isFirst ? 1 : 1.24f;
        m_Coins.Show(() => $"{coins:N0}");
        foreach (var sign in (Rect[])[m_Old, m_Strike, m_First]) sign.SetActive(isFirst);
        m_Old.Show(() => $"{usual:N0}");
        m_Strike.Width = m_Old.TextSize.X + 12;
        m_Strike.Position = m_Old.Position;
        m_First.Say(static () => Texts.Get("Shop_FirstBuy"), Hue.Coral);
    }
}
