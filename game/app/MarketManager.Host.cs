namespace Marrowick;

/// <summary>What the market does around a level.</summary>
public partial class MarketManager : IHost
{
    /// <summary>Pays the coins of a win. The piggy bank gets as many, until it is full; home shows that later.</summary>
    public void BookWin(int coins)
    {
        IAPManager.Ins.ResetConsecutiveLevelLoss();
        CurrencyManager.Ins.AddCoinReal(coins);
        var before = IAPManager.Ins.PiggyBankCoin;
        IAPManager.Ins.AddPiggyBank(coins);
        ActionManager.Ins.PiggyBankCoinClaim += IAPManager.Ins.PiggyBankCoin - before;
    }

    public void BookLoss(string placement)
    {
        CurrencyManager.Ins.LoseHeart(1);
        AnalyticManager.LogSpend("heart", 1, placement);
        IAPManager.Ins.RegisterLevelLoss();
    }

    public void ShowWin(int coins, int number, Vector2? from)
    {
        var screen = UIManager.Ins.OpenUI<WinUI>();
        screen.Configure(coins, number);
        if (from is { } box) screen.BurstFrom(box);
    }

    public void OutOfMoves()
    {
        if (UIManager.Ins.IsOpened<OutOfMoveUI>()) return;
        UIManager.Ins.ClosePopups();
        UIManager.Ins.OpenUI<OutOfMoveUI>().Configure();
    }

    /// <summary>Shows the loss. A player who falls from the climb sees that first.</summary>
    public void ShowLoss(int hearts)
    {
        UIManager.Ins.CloseUI<OutOfMoveUI>(.25f); // the question is answered, and would show again once the climb closes
        RaceStreakManager.Ins.PlayLosePresentation(() => UIManager.Ins.OpenUI<LoseUI>().Configure(hearts));
    }

    public void Pause() => UIManager.Ins.OpenUI<PauseUI>();

    public void Sell(BoosterContainer button)
    {
        var booster = button.Booster!;
        var remote = FirebaseManager.Ins;
        if (!remote.AllowNewRuleBuyBooster) UIManager.Ins.OpenUI<BuyBoosterUI>().Configure(booster);
        else if (CurrencyManager.Ins.Coin >= booster.BoosterPrice)
        {
            button.ShowPaid();
            BoosterSale.PayCoins(booster);
        }
        else if (remote.BoolOffRewardAdsBooster) ShopUI.OpenForCoins();
        else BoosterSale.WatchAd(booster);
    }

    public void Sell(DockTopicControler dock) => UIManager.Ins.OpenUI<BuySlotUI>().DockBonus = dock;

    public bool TakesAdForDock => BuySlotUI.OffersAd;

    public void OfferNoAds() => UIManager.Ins.OpenUI<RemoveAdsSingleUI>();
}
