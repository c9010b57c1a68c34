/*
 * Adds one booster to the player's stock, for coins or an ad, and starts it. PayCoins does so
 * inside the call, WatchAd only in the callback of the ad, so nothing is granted before that runs.
 * Both end in Start.
 */
namespace Marrowick;

/// <summary>Sells one booster during a level and starts it at once. One whose start is refused stays with the player.</summary>
static class BoosterSale
{
    /// <summary>The caller has made sure that the coins suffice.</summary>
    public static void PayCoins(Booster booster)
    {
        CurrencyManager.Ins.Pay(booster.BoosterPrice);
        BoosterManager.Ins.AddBoosterAmount(booster, 1);
        AnalyticManager.LogSpend("coin", booster.BoosterPrice, "buy_booster");
        Start(booster, "buy_coin");
    }

    public static void WatchAd(Booster booster, Action? rewarded = null)
    {
        EventManager.Trigger(new SendRewardData
        {
            levelReward = LevelManager.Ins.NumberText, button_name = "buyBoosterByAds_button", reward_name = booster.LogName,
            reward_type = "booster", value = 1, rewardPlacement = "popup_buyBooster",
        });
        AdsManager.Ins.ShowRewardAds(() =>
        {
            // Runs before the booster starts, so that BuyBoosterUI can begin to close first.
            rewarded?.Invoke();
            GamePlayManager.Ins.AdsCount++;
            BoosterManager.Ins.AddBoosterAmount(booster, 1);
            Start(booster, "ads");
        });
    }

    static void Start(Booster booster, string placement)
    {
        AnalyticManager.LogEvent("booster_earn", ("booster_name", booster.LogName), ("placement", placement), ("value", 1));
        UIManager.Ins.GetUI<GameplayUI>().UpdateBoosterDisplay();
        BoosterControler.Ins.StartBooster(booster.BoosterType);
        // Must be read right after StartBooster, as it tells how this start went; a refusal shows
        // a notice and lifts the click block.
        if (BoosterControler.Ins.LastBoosterSuccess) return;
        BoosterContainer.ShowNotice(booster);
        GamePlayManager.Ins.BlockAllClick = false;
    }
}
