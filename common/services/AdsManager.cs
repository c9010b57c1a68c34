namespace Marrowick;

/// <summary>
/// The one way to ads: holds the rules of when they may come. <see cref="MaxManager"/> and <see cref="AdsMobManager"/> show them.
/// </summary>
public sealed class AdsManager : Singleton<AdsManager>
{
    static readonly Saved<bool> s_FirstShowInter = new("FirstShowInter");

    /// <summary>Saved once the player has paid for something, and false from then on.</summary>
    public static readonly Saved<bool> FirstIAP = new("FirstIAP");

    float? m_InterCappingBase;
    bool m_IsStarted;

    public AdsType AdsType { get; set; } = AdsType.Max;

    public AdLabels Labels { get; } = new();

    /// <summary>This player has seen an interstitial before.</summary>
    public bool FirstShowInter
    {
        get => s_FirstShowInter.Value;
        set => s_FirstShowInter.Value = value;
    }

    // Game seconds of the last requests; what the networks made of them doesn't matter
    public float lastInterTime { get; set; }
    public float lastRewardTime { get; set; }

    /// <summary>Whether it was asked for by the game or by the player.</summary>
    public float LastAd => MathF.Max(lastInterTime, lastRewardTime);

    // Seconds from one interstitial to the next, the same for players who paid, and from a rewarded ad to an interstitial
    public float InterCappingTimer { get; private set; } = 60;
    public float InterCappingTimerIAP { get; set; } = 180;
    public float RewardCappingTimer { get; set; } = 90;

    static float Now => (float)World.Current.Clock.Time;
    static bool IsLevelTooLow => GameSave.Ins.Number < FirebaseManager.Ins.LevelShowInter;
    bool IsTooSoonAfterReward => Now - lastRewardTime < RewardCappingTimer;
    bool IsTooSoonInGame => IsTooSoonAfterReward || Now - lastInterTime < FirebaseManager.Ins.DataShowAdsInternIngamePlay.CappingInterInGame;

    protected override void OnCreated() => Labels.Listen();

    /// <summary>The networks start once, even when the player comes through the loading scene again.</summary>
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

    /// <summary>That this player has paid before may have come to light only now.</summary>
    public override void Load()
    {
        if (m_InterCappingBase is { } time) GetInterCappingTime(time);
    }

    /// <summary>Takes the time between interstitials; players who paid get their own.</summary>
    public void GetInterCappingTime(float time)
    {
        m_InterCappingBase = time;
        InterCappingTimer = FirstIAP.Exists && InterCappingTimerIAP > 0 ? InterCappingTimerIAP : time;
    }

    /// <summary>A film for a prize, named for the reports.</summary>
    public void ShowRewardAds(SendRewardData film, Action? rewardAction)
    {
        EventManager.Trigger(film);
        ShowRewardAds(rewardAction);
    }

    /// <summary>The reward is granted at most once, and not at all when there is no ad. Even then the next interstitial has to wait.</summary>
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

    /// <summary>An interstitial between two screens would be allowed now.</summary>
    public bool IsInterDue => !IsLevelTooLow && !IsTooSoonAfterReward && Now - lastInterTime >= InterCappingTimer;

    /// <summary>Between two screens. The action runs once in any case: at once, or when the ad comes.</summary>
    public void TryShowInter(Action? action)
    {
        if (IsInterDue) ShowInterAds(action, null);
        else action?.Invoke();
    }

    /// <summary>The player leaves a level or begins it again: an ad may come first, but never their very first one.</summary>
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

    /// <summary>In a level. The first action runs once in any case, the second only when an ad has closed. True when one was asked for.</summary>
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

    /// <summary>An interstitial in a level would be allowed now.</summary>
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

    /// <summary>The first one of a player's life. One of the two actions runs, or neither below the first level with ads.</summary>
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

    /// <summary>A short cover comes before each interstitial, so that nobody taps it by accident.</summary>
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

    /// <summary>Along the lower edge.</summary>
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
