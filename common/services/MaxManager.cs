namespace Marrowick;

/// <summary>First ad network: three interstitial units in turn, a rewarded one, a banner. Where it has no ad, the second is asked.</summary>
public sealed partial class MaxManager : Singleton<MaxManager>
{
    const int c_LongestWait = 6;

    /// <summary>Game seconds without news after which an ad counts as failed. They stand still while an ad covers the game.</summary>
    const float c_Patience = 5;

    readonly Dictionary<string, int> m_Failures = [];
    bool isShowingAd;
    Action? interAction;
    Action? rewardAction;
    Tween? m_Silence;

    static string[] interID => Services.Current.Accounts.interID;
    static string[] rewardIDs => Services.Current.Accounts.rewardIDs;
    static IAdNetwork Network => Services.Current.Ads;
    static AdLabels Labels => AdsManager.Ins.Labels;

    public void Initialize(Action onReady)
    {
        Network.Told += OnTold;
        Network.Start(() =>
        {
            onReady();
            foreach (var unit in interID) Network.Load(AdKind.Interstitial, unit);
            foreach (var unit in rewardIDs) Network.Load(AdKind.Rewarded, unit);
            Network.Load(AdKind.Banner, Services.Current.Accounts.bannerID);
        });
    }

    public bool IsReadyToShowInter() => ReadyUnit(interID) != null;

    static string? ReadyUnit(string[] units) => Array.Find(units, Network.IsReady);

    /// <summary>
    /// Shows an interstitial. The first action always runs once: as the ad comes, or at once if there is none. The second one runs after
    /// the ad, but not if the second network shows it.
    /// </summary>
    public void ShowInter(Action? Actionsuccess, Action? ActionEndsComplete)
    {
        if (GameManager.RemoveAds) Actionsuccess?.Invoke();
        else if (ReadyUnit(interID) is { } unit)
            AdsManager.Announce(() =>
            {
                interAction = ActionEndsComplete;
                Actionsuccess?.Invoke();
                ShowInter(unit);
            });
        else AskSecondNetwork(Actionsuccess, Actionsuccess);
    }

    /// <summary>Shows the player's first interstitial. Success is reported right after the ad came up.</summary>
    public void FirstShowInter(Action? successAction, Action? failAction)
    {
        if (ReadyUnit(interID) is { } unit)
            AdsManager.Announce(() =>
            {
                ShowInter(unit);
                successAction?.Invoke();
            });
        else AskSecondNetwork(successAction, failAction);
    }

    static void AskSecondNetwork(Action? successAction, Action? failAction)
    {
        Log.Warn("[Inter] no unit is ready, asking the second network");
        AdsMobManager.Ins.ShowInterstitialAd(successAction, failAction);
    }

    void Show(AdKind kind, string unit)
    {
        isShowingAd = true;
        m_Silence = Tween.Call(c_Patience, () => OnOver(new AdNews(AdMoment.DisplayFailed, kind, unit)));
        Network.Show(unit);
    }

    void ShowInter(string unit)
    {
        Show(AdKind.Interstitial, unit);
        AppsflyerEvent.LogEventAf("af_inters_logicgame");
        Log.Info($"[Inter] Show index {Array.IndexOf(interID, unit)}");
    }

    /// <summary>
    /// Shows a rewarded ad. The action runs when the player has watched it to the end. An ad that is up already keeps its own action.
    /// </summary>
    public void ShowReward(Action? action)
    {
        if (ReadyUnit(rewardIDs) is { } unit)
        {
            rewardAction = action;
            Show(AdKind.Rewarded, unit);
            AppsflyerEvent.LogEventAf("af_rewarded_logicgame");
            EventManager.Trigger(new OnWatchAds());
            Log.Info($"[Reward] Show index {Array.IndexOf(rewardIDs, unit)}");
        }
        else if (isShowingAd) Toast.Say("Ads_not_ready");
        else AdsMobManager.Ins.ShowRewardedAd(action);
    }

    public bool IsBannerReady => Network.IsReady(Services.Current.Accounts.bannerID);

    public void ShowBanner()
    {
        if (!GameManager.RemoveAds) Network.ShowBanner(true);
    }

    public void HideBanner() => Network.ShowBanner(false);

    void OnTold(AdNews news)
    {
        if (news.Kind == AdKind.Banner)
        {
            if (news.Moment == AdMoment.LoadFailed) Log.Info("Banner Load Failed: " + news.Error);
            return;
        }
        switch (news.Moment)
        {
            case AdMoment.Loaded:
                m_Failures.Remove(news.Unit);
                break;
            case AdMoment.LoadFailed:
                OnLoadFailed(news);
                break;
            case AdMoment.Displayed:
                isShowingAd = true;
                if (news.Kind == AdKind.Interstitial) Labels.ReportInter();
                else Labels.ReportRewardedAd();
                break;
            case AdMoment.Paid:
                ReportRevenue(news);
                break;
            case AdMoment.Rewarded:
                isShowingAd = false;
                Labels.ReportReward();
                (var reward, rewardAction) = (rewardAction, null);
                reward?.Invoke();
                break;
            case AdMoment.Hidden:
                Network.IsMuted = !GameSave.Ins.MusicOn;
                OnOver(news);
                break;
            case AdMoment.DisplayFailed:
                OnOver(news);
                break;
        }
    }

    /// <summary>Loads an ad again, however often that fails. The wait doubles each time, up to about a minute.</summary>
    void OnLoadFailed(AdNews news)
    {
        var failures = m_Failures.GetValueOrDefault(news.Unit) + 1;
        m_Failures[news.Unit] = failures;
        var wait = 1 << Math.Min(failures, c_LongestWait);
        var (tag, units) = news.Kind == AdKind.Interstitial ? ("Inter", interID) : ("Reward", rewardIDs);
        Log.Warn($"[{tag}] Failed index {Array.IndexOf(units, news.Unit)} | Code: {news.Error} | Retry sau {wait}s");
        Tween.Call(wait, () => Network.Load(news.Kind, news.Unit));
    }

    void OnOver(AdNews news)
    {
        m_Silence?.Kill();
        isShowingAd = false;
        Network.Load(news.Kind, news.Unit);
        if (news.Kind != AdKind.Interstitial) return;
        (var after, interAction) = (interAction, null);
        after?.Invoke();
    }
}
