namespace Marrowick;

/// <summary>Sells one booster during a level and starts it at once. One whose start is refused stays with the player.</summary>
static class BoosterSale
{
    /// <summary>Sells the booster for coins. The caller must have made sure that there are enough.</summary>
    public static void PayCoins(Booster booster)
    {
        CurrencyManager.Ins.Pay(booster.BoosterPrice);
        AnalyticManager.LogSpend("coin", booster.BoosterPrice, "buy_booster");
        BoosterManager.Ins.AddAllBoosterReal(booster.BoosterType, 1, "buy_coin");
        Start(booster);
    }

    public static void WatchAd(Booster booster, Action? rewarded = null)
    {
        var start = GamePlayManager.Ins.InThisLevel(() =>
        {
            rewarded?.Invoke();
            GamePlayManager.Ins.Counts.AdsCount++;
            if (GamePlayManager.Ins.CurrenStateGamePlay == StateGamePlay.Play) Start(booster);
        });
        AdsManager.Ins.ShowRewardAds(new SendRewardData
        {
            levelReward = LevelManager.Ins.NumberText, button_name = "buyBoosterByAds_button", reward_name = booster.LogName,
            reward_type = "booster", value = 1, rewardPlacement = "popup_buyBooster",
        }, () =>
        {
            BoosterManager.Ins.AddAllBoosterReal(booster.BoosterType, 1, "ads");
            start();
        });
    }

    static void Start(Booster booster)
    {
        BoosterControler.Ins.StartBooster(booster.BoosterType, isBought: true);
        if (!BoosterControler.Ins.LastBoosterSuccess) BoosterContainer.ShowNotice(booster);
    }
}
