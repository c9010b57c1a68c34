/*
 * Shows ads through the second network and reports what becomes of them. Initialize listens for
 * the network's news, starts it and then loads one ad of each kind. The two show methods only ask
 * for an ad; its display, payment and closing arrive later as news, which goes to OnInterstitial
 * or OnRewarded. Closing an ad loads the next one of its kind, which keeps the cycle going.
 */
namespace Marrowick;

/// <summary>The second ad network, for when the first has no ad. It grants a reward before the ad.</summary>
public sealed class AdsMobManager : Singleton<AdsMobManager>
{
    static string inter_ID => Services.Current.Accounts.inter_ID;
    static string reward_ID => Services.Current.Accounts.reward_ID;
    static IAdNetwork Network => Services.Current.SecondAds;
    static AdLabels Labels => AdsManager.Ins.Labels;

    public void Initialize()
    {
        // Listens before the start, so that early news isn't missed. A second call would add a
        // second listener and report every display and payment twice; AdsManager calls this only
        // once.
        Network.Told += news =>
        {
            if (news.Kind == AdKind.Interstitial) OnInterstitial(news);
            else OnRewarded(news);
        };
        Network.Start(() =>
        {
            LoadInterstitialAd();
            LoadRewardedAd();
        });
    }

    static void LoadInterstitialAd() => Network.Load(AdKind.Interstitial, inter_ID);

    static void LoadRewardedAd() => Network.Load(AdKind.Rewarded, reward_ID);

    /// <summary>Shows an interstitial. One of the two actions runs: success right after the ad came up, or failure at once.</summary>
    public void ShowInterstitialAd(Action? successAction, Action? failAction)
    {
        if (!Network.IsReady(inter_ID))
        {
            Log.Error("Interstitial ad is not ready yet.");
            failAction?.Invoke();
            return;
        }
        // Readiness is checked before the cover comes up, so without an ad the player sees no
        // cover and the game goes on at once.
        AdsManager.Announce(() =>
        {
            Log.Info("Showing interstitial ad.");
            Network.Show(inter_ID);
            successAction?.Invoke();
            AppsflyerEvent.LogEventAf("af_inters_logicgame");
        });
    }

    /// <summary>
    /// Without a ready ad only a toast appears and the action doesn't run. With one, the action and
    /// OnWatchAds both come at once, without waiting for Displayed or Hidden.
    /// </summary>
    public void ShowRewardedAd(Action? action)
    {
        if (!Network.IsReady(reward_ID))
        {
            Toast.Say("NotiSysterm_Ads_not_ready");
            return;
        }
        action?.Invoke();
        Network.Show(reward_ID);
        AppsflyerEvent.LogEventAf("af_rewarded_logicgame");
        EventManager.Trigger(new OnWatchAds());
    }

    void OnInterstitial(AdNews news)
    {
        switch (news.Moment)
        {
            case AdMoment.LoadFailed:
                Log.Error("interstitial ad failed to load an ad with error : " + news.Error);
                break;
            case AdMoment.Paid:
                AppsflyerEvent.LogAdRevenue(Network, Network.Name, news, "Inter", "InterPlace");
                // Both events below take dollars, while the news carries its own currency.
                var usd = OrvLibsCustomEvent.ConvertToUsd(news.Revenue, news.Currency);
                OrvLibsCustomEvent.TROASEvent(usd, "interstitial");
                OrvLibsCustomEvent.TROASEvent2(usd, "interstitial");
                break;
            case AdMoment.Displayed:
                Labels.ReportInter();
                break;
            case AdMoment.Hidden:
                LoadInterstitialAd();
                break;
            case AdMoment.DisplayFailed:
                Log.Error("Interstitial ad failed to open full screen content with error : " + news.Error);
                break;
        }
    }

    static void OnRewarded(AdNews news)
    {
        switch (news.Moment)
        {
            case AdMoment.LoadFailed:
                Log.Error("Rewarded ad failed to load an ad with error : " + news.Error);
                break;
            case AdMoment.Paid:
                AppsflyerEvent.LogAdRevenue(Network, Network.Name, news, "Reward", "RewardPlace");
                break;
            case AdMoment.Displayed:
                // Fixes the labels of this ad until ReportReward reads them on Hidden, so labels
                // sent for another ad meanwhile don't mix in.
                Labels.ReportRewardedAd();
                break;
            case AdMoment.Hidden:
                LoadRewardedAd();
                Labels.ReportReward();
                break;
            case AdMoment.DisplayFailed:
                Log.Error("Rewarded ad failed to open full screen content with error : " + news.Error);
                LoadRewardedAd();
                break;
        }
    }
}
