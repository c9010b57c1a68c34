/*
 * Plays days around the sale of three packs and checks when it is on, what a purchase pays and
 * that the sale then rests. The constructor teaches a SaleDay the letter "b", which buys the first
 * pack; the tests then play days and compare the state of the sale, the coins and what the player
 * sees.
 */
namespace Marrowick.Tests;

public class ThreePacksTests
{
    readonly SaleDay m_Day;

    public ThreePacksTests()
    {
        // The step reads m_Day only when a "b" is played, by which time the constructor has
        // assigned it.
        m_Day = new SaleDay(EventGame.AllOpen, "2026-03-02 10:00", SetNumbers, ('b', () => m_Day!.Buy(IAP3SaleManager.Packs[0])));
        HomeUI.Only = ["sale of three packs"];
    }

    static IAP3SaleManager Sale => IAP3SaleManager.Ins;

    internal static void SetNumbers() => (Sale.Config.Days, Sale.Config.CooldownDays) = (3, 12);

    [Theory]
    [InlineData("h", true)]
    [InlineData("h +2d R h", true)]
    [InlineData("h +3d h", false)]
    [InlineData("h +3d h +11d +9h R h", false)]
    [InlineData("h +3d h +13d h", true)]
    [InlineData("h b h", false)]
    [InlineData("h b +11d R h", false)]
    [InlineData("h b +13d R h", true)]
    [InlineData("h b +900d h -900d h", true)]
    public void OnePackCanBeBoughtThenTheSaleRests(string days, bool isActive)
    {
        m_Day.Play(days);
        Assert.Equal((isActive, isActive), (Sale.IsActive(), m_Day.World.Find<IAP3SaleButton>()!.Active));
    }

    /// <summary>The payment may come when the sale is over, or when the next one has begun.</summary>
    [Theory]
    [InlineData("+4d h", false)]
    [InlineData("+4d h +13d h", false)]
    public void WhatIsPaidForComesHoweverLate(string days, bool isActive)
    {
        m_Day.Play("h");
        Services.Current.Trouble = Trouble.PurchaseWaits;
        m_Day.Play("b");
        Assert.Equal((500, true), (CurrencyManager.Ins.Coin, Sale.IsActive()));
        m_Day.Play(days);
        m_Day.World.Run(61);
        // Both cases end with the sale off. In the second, 13 days exceed the 12 of rest, so a new
        // sale has begun, and the late payment for the old one ends that too.
        Assert.Equal((500 + Goods.Coins(IAP3SaleManager.Packs[0]), isActive), (CurrencyManager.Ins.Coin, Sale.IsActive()));
    }

    [Fact]
    public void ItShowsItselfOnceAndAllThreeCanBeBoughtThere()
    {
        m_Day.ComeHome();
        UIManager.Ins.GetUI<IAP3SaleUI>().CloseDirectly();
        // The second return must show nothing, as the first has used up this sale's one showing.
        m_Day.ComeHome();
        Assert.Equal("", Leaving.InTheWay());
        UIManager.Ins.OpenUI<IAP3SaleUI>();
        m_Day.World.Run(1.5f);
        m_Day.Tap(UIManager.Ins.GetUI<IAP3SaleUI>().All<PriceButton>().Last());
        Assert.Equal((500 + Goods.Coins(IAP3SaleManager.BuyAll), false), (CurrencyManager.Ins.Coin, UIManager.Ins.IsOpened<IAP3SaleUI>()));
        m_Day.Tap(UIManager.Ins.GetUI<IAPClaim>().Find<TextButton>()!);
        Assert.Equal("", Leaving.InTheWay());
        m_Day.ComeHome();
        Assert.Equal("", Leaving.InTheWay());
    }
}
