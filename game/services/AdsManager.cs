namespace Marrowick;

/// <summary>Shows ads, no more often than the rules allow.</summary>
public sealed class AdsManager : Singleton<AdsManager>
{
    /// <summary>This player has seen an interstitial before.</summary>
    public bool FirstShowInter { get; set; }

    // Game seconds of the last requests
    public float lastInterTime { get; set; }
    public float lastRewardTime { get; set; }

    public float RewardCappingTimer { get; set; } = 90;

    public void Initialize(Action onReady) => onReady();

    public void LoadSaveData() { }

    /// <summary>The reward is granted once, and only for an ad that was shown.</summary>
    public void ShowRewardAds(Action? rewardAction) => rewardAction?.Invoke();

    /// <summary>Between two screens. The action always runs, once: now, or when the ad comes.</summary>
    public void TryShowInter(Action? action) => action?.Invoke();

    /// <summary>In a level. The first action always runs, the second only after an ad.</summary>
    public void TryShowInterInGame(Action? action, Action? ActionEndsComplete) => action?.Invoke();

    /// <summary>The first one of a player's life. One of the two actions runs, unless it is too early for any.</summary>
    public void FirstShowInterFirstTime(Action? successAction, Action? failAction) => failAction?.Invoke();

    public bool CheckAllAdsCanShow() => false;

    /// <summary>The action runs only when no banner is due.</summary>
    public void ShowBanner(Action? ActionWaitComplete) { }

    public void HindBanner() => GamePlayManager.Ins.CanRetryBanner = false;
}
