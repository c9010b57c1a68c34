namespace Marrowick;

/// <summary>Decides when ads may come, and asks for them. <see cref="MaxManager"/> and <see cref="AdsMobManager"/> show them.</summary>
public sealed class AdsManager : Singleton<AdsManager>
{
    static readonly Saved<bool> s_FirstShowInter = new("FirstShowInter");

    /// <summary>Exists once the player has paid for something. Its value is false from then on.</summary>
    public static readonly Saved<bool> FirstIAP = new("FirstIAP");

    float? m_InterCappingBase;
    bool m_IsStarted;

    public AdsType AdsType { get; set; } = AdsType.Max;

    public AdLabels Labels { get; } = new();

    /// <summary>True if this player has seen an interstitial before.</summary>
    public bool FirstShowInter
    {
        get => s_FirstShowInter.Value;
        set => s_FirstShowInter.Value = value;
    }

    // Game seconds of the last requests; what the networks made of them doesn't matter
    public float lastInterTime { get; set; }
    public float lastRewardTime { get; set; }

    /// <summary>Game seconds at the last request for any ad, by the game or by the player.</summary>
    public float LastAd => MathF.Max(lastInterTime, lastRewardTime);

    // Least seconds before the next interstitial: usually, for players who have paid, and after a rewarded ad
    public float InterCappingTimer { get; private set; } = 60;
    public float InterCappingTimerIAP { get; set; } = 180;
    public float RewardCappingTimer { get; set; } = 90;

    static float Now => (float)World.Current.Clock.Time;
    static bool IsLevelTooLow => GameSave.Ins.Number < FirebaseManager.Ins.LevelShowInter;
    bool IsTooSoonAfterReward => Now - lastRewardTime < RewardCappingTimer;
    bool IsTooSoonInGame => IsTooSoonAfterReward || Now - lastInterTime < FirebaseManager.Ins.DataShowAdsInternIngamePlay.CappingInterInGame;

    protected override void OnCreated() => Labels.Listen();

    /// <summary>Starts the ad networks, but only once, even if the player comes through the loading scene again.</summary>
    public void Initialize(Action onReady)
    {
        lastInterTime = lastRewardTime = Now;
        if (AdsType == AdsType.None || m_IsStarted)
        {
            onReady();
            return;
        }
        m_IsStarted = true;
        _ = OrvLibsCustomEventConfig.Instance.FetchAndApplyHttpAsync();
        MaxManager.Ins.Initialize(onReady);
        AdsMobManager.Ins.Initialize();
    }

    /// <summary>Sets the time between interstitials anew, as it may have come to light only now that this player has paid before.</summary>
    public override void Load()
    {
        if (m_InterCappingBase is { } time) GetInterCappingTime(time);
    }

    /// <summary>Sets the seconds between interstitials. For players who have paid, their own number counts if there is one.</summary>
    public void GetInterCappingTime(float time)
    {
        m_InterCappingBase = time;
        InterCappingTimer = FirstIAP.Exists && InterCappingTimerIAP > 0 ? InterCappingTimerIAP : time;
    }

    /// <summary>Shows a rewarded ad, with labels for its reports.</summary>
    public void ShowRewardAds(SendRewardData labels, Action? rewardAction)
    {
        EventManager.Trigger(labels);
        ShowRewardAds(rewardAction);
    }

    /// <summary>
    /// Shows a rewarded ad. The action runs at most once, and not at all if there is no ad. Even then the next interstitial has to wait.
    /// </summary>
    public void ShowRewardAds(Action? rewardAction)
    {
        lastRewardTime = Now;
        EventManager.Trigger(new OnAdAsked());
        if (GameManager.Ins.OffAdsReward || AdsType == AdsType.None)
        {
            rewardAction?.Invoke();
            EventManager.Trigger(new OnWatchAds());
            return;
        }
        MuteLikeEffects();
        if (AdsType == AdsType.Max) MaxManager.Ins.ShowReward(rewardAction);
        else AdsMobManager.Ins.ShowRewardedAd(rewardAction);
    }

    /// <summary>True if an interstitial may come between two screens now.</summary>
    public bool IsInterDue => !IsLevelTooLow && !IsTooSoonAfterReward && Now - lastInterTime >= InterCappingTimer;

    /// <summary>
    /// Shows an interstitial between two screens if one is due. The action runs once in any case: at once, or when the ad comes.
    /// </summary>
    public void TryShowInter(Action? action)
    {
        if (IsInterDue) ShowInterAds(action, null);
        else action?.Invoke();
    }

    /// <summary>
    /// Runs an action that leaves a level or begins it again, after an interstitial if one is due. A player's very first interstitial never
    /// comes here.
    /// </summary>
    public void TryShowInterOnLeaving(string placement, Action go)
    {
        if (GameManager.RemoveAds || !FirstShowInter)
        {
            go();
            return;
        }
        EventManager.Trigger(new SendInterData(placement, GameSave.Ins.NumberText));
        TryShowInter(go);
    }

    /// <summary>
    /// Asks for an interstitial in a level. Returns false if none may come now. The first action runs
    /// once in any case, the second only after an ad.
    /// </summary>
    public bool TryShowInterInGame(Action? action, Action? ActionEndsComplete)
    {
        if (IsLevelTooLow || IsTooSoonInGame)
        {
            action?.Invoke();
            return false;
        }
        ShowInterAds(action, ActionEndsComplete);
        return true;
    }

    /// <summary>Returns true if an interstitial may come in a level now.</summary>
    public bool CheckAllAdsCanShow() => !IsLevelTooLow && !IsTooSoonInGame && !GameManager.RemoveAds;

    void ShowInterAds(Action? action, Action? ActionEndsComplete)
    {
        if (GameManager.RemoveAds)
        {
            action?.Invoke();
            return;
        }
        lastInterTime = Now;
        EventManager.Trigger(new OnAdAsked());
        MuteLikeEffects();
        if (AdsType == AdsType.Max) MaxManager.Ins.ShowInter(action, ActionEndsComplete);
        else AdsMobManager.Ins.ShowInterstitialAd(action, action);
    }

    /// <summary>
    /// Shows the first interstitial of a player's life. One of the two actions runs, or neither below the first level with ads.
    /// </summary>
    public void FirstShowInterFirstTime(Action? successAction, Action? failAction)
    {
        if (IsLevelTooLow) return;
        if (GameManager.RemoveAds)
        {
            FirstShowInter = true;
            failAction?.Invoke();
            return;
        }
        successAction += () => lastInterTime = Now;
        MuteLikeEffects();
        if (AdsType == AdsType.Max) MaxManager.Ins.FirstShowInter(successAction, failAction);
        else AdsMobManager.Ins.ShowInterstitialAd(successAction, failAction);
    }

    /// <summary>Shows a short cover before an interstitial, so that nobody taps the ad by accident.</summary>
    internal static void Announce(Action show)
    {
        EventManager.Trigger(new OnAdBreak(true));
        Tween.Call(GameSetting.Ins.AdsBreakTimeWaiting, () =>
        {
            EventManager.Trigger(new OnAdBreak(false));
            show();
        }, real: true);
    }

    static void MuteLikeEffects() => Services.Current.Ads.IsMuted = Services.Current.SecondAds.IsMuted = !AudioControler.Ins.IsPlaySFX;

    /// <summary>Shows the banner along the lower edge, but not in the very first level.</summary>
    public void ShowBanner()
    {
        if (GameSave.Ins.IndexLevel > 0) MaxManager.Ins.ShowBanner();
    }

    public void HindBanner()
    {
        MaxManager.Ins.HideBanner();
        EventManager.Trigger(new OnBannerGone());
    }
}
