namespace Marrowick.Tests;

public class ThreePacksTests
{
    readonly EventGame m_Game;

    public ThreePacksTests()
    {
        m_Game = new EventGame(53, "2026-03-02 10:00", ('h', Look), ('b', () => Buy(IAP3SaleManager.Packs[0])));
        SeasonPassManager.MarkTutorialSeen(); // or home would open it
    }

    static IAP3SaleManager Sale => IAP3SaleManager.Ins;

    /// <summary>At home, for a moment.</summary>
    void Look() => m_Game.World.Run(1.1f);

    void Buy(string product)
    {
        IAPManager.Ins.InitializeIAP();
        m_Game.World.Run(1);
        IAPManager.Ins.Buy(product, "test", PlaceBuyIAP.Shop, static _ => { });
        m_Game.World.Run(1);
    }

    [Theory]
    [InlineData("h", true)]
    [InlineData("h +2d R h", true)]
    [InlineData("h +3d h", false)]
    [InlineData("h +3d h +11d R h", false)]
    [InlineData("h +3d h +13d h", true)]
    [InlineData("h b h", false)]
    [InlineData("h b +11d R h", false)]
    [InlineData("h b +13d R h", true)]
    [InlineData("h b +900d h -900d h", true)]
    public void OnePackCanBeBoughtThenTheSaleRests(string days, bool isActive)
    {
        m_Game.Play(days);
        Assert.Equal((isActive, isActive), (Sale.IsActive(), m_Game.World.Find<IAP3SaleButton>()!.Active));
    }

    /// <summary>The days of the sale are over by then, or the next ones have begun.</summary>
    [Theory]
    [InlineData("+4d h", false)]
    [InlineData("+4d h +13d h", false)]
    public void WhatIsPaidForComesHoweverLate(string days, bool isActive)
    {
        m_Game.Play("h");
        Services.Current.Trouble = Trouble.PurchaseWaits;
        m_Game.Play("b");
        Assert.Equal((500, true), (CurrencyManager.Ins.Coin, Sale.IsActive()));
        m_Game.Play(days);
        m_Game.World.Run(61);
        Assert.Equal((2500, isActive), (CurrencyManager.Ins.Coin, Sale.IsActive()));
    }

    [Fact]
    public void ItShowsItselfOnceAfterALevelAndEveryWayOutLeadsHome()
    {
        var world = m_Game.World;
        IAPManager.Ins.InitializeIAP();
        world.Run(2);
        var home = UIManager.Ins.GetUI<HomeUI>();
        home.TryActiveIAPBundle();
        world.Run(1);
        Assert.True(UIManager.Ins.IsOpened<IAP3SaleUI>());
        world.Tap(UIManager.Ins.GetUI<IAP3SaleUI>().All<PriceButton>().Last());
        world.Run(4);
        Assert.Equal((16000, false), (CurrencyManager.Ins.Coin, UIManager.Ins.IsOpened<IAP3SaleUI>()));
        world.Keys.PressBack();
        world.Run(4);
        Assert.True(UIManager.Ins.IsAlone(home) && !GameManager.Ins.IsBlocked);
        home.TryActiveIAPBundle();
        world.Run(1);
        Assert.True(UIManager.Ins.IsAlone(home));
    }
}
