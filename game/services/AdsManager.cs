namespace Marrowick;

/// <summary>Shows ads, no more often than the rules allow.</summary>
public sealed class AdsManager : Singleton<AdsManager>
{
    /// <summary>This installation has seen an interstitial before.</summary>
    public bool FirstShowInter { get; set; }

    public float lastInterTime { get; set; }
    public float lastRewardTime { get; set; }
    public float RewardCappingTimer { get; set; }

    public void Initialize(Action onReady) => onReady();

    public void LoadSaveData() { }

    public void ShowBanner(Action? ActionWaitComplete) { }
    public void HindBanner() => GamePlayManager.Ins.CanRetryBanner = false;
    public bool CheckAllAdsCanShow() => false;

    /// <summary>The first action runs before an ad or in place of one, the second after it.</summary>
    public void TryShowInterInGame(Action action, Action endAction) => action();
}
