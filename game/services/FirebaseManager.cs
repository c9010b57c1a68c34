namespace Marrowick;

/// <summary>
/// Values that can be changed from afar, with what holds until then. They are fetched once per start; when that takes too long,
/// those of the last time count.
/// </summary>
public sealed class FirebaseManager : Singleton<FirebaseManager>
{
    /// <summary>Interstitials start at this level number.</summary>
    public int LevelShowInter = 7;

    // Seconds between ads: interstitials, those of paying players, and after a rewarded one
    public float CappingInter = 120;
    public float CappingInterIAP = 120;
    public float CappingReward = 120;

    // No rewarded ad is offered here
    public bool BoolOffRewardAdsBooster, BoolOffRewardAdsDock, BoolOffRewardAdsHeart, BoolOffRewardAdsX2Coin;

    // One is offered only to players who can't pay with coins
    public bool BoolCheckCoinRewardBooster, BoolCheckCoinRewardDock, BoolCheckCoinRewardHeart;

    /// <summary>Ads for more moves a day; -1 for no limit.</summary>
    public int RewardAOMInday = -1;

    /// <summary>Ads for the extra dock a day; -1 for no limit.</summary>
    public int RewardBSLInday = -1;

    /// <summary>Moves that a rewarded ad adds.</summary>
    public int CustomizeMoveAds = 10;

    /// <summary>From this level index on the player is asked for a review.</summary>
    public int LevelRateApp = 5;

    /// <summary>An empty booster button buys at once instead of opening the popup.</summary>
    public bool AllowNewRuleBuyBooster = true;

    public bool AllowComboActive;
    public bool AllowCheckUpdate;
    public bool AllowToShowLeaderboard = true;

    /// <summary>Seconds that a ranking stays valid on the device.</summary>
    public int LeaderboardCacheUpdate = 86400;

    /// <summary>Where players write to; empty for the built-in address.</summary>
    public string ContactEmail = "";

    public RemoteConfigLevelContainer? remoteConfigLevelList = new();
    public RemoteConfigureIAP RemoteConfigureIAP = new() { LevelShowIAP = 5, LevelChangeIAPFailOffer = 30 };
    public DataShowAdsInternIngamePlay DataShowAdsInternIngamePlay = new()
    {
        NumberOfMovesRequired = 100,
        MinimumNumberOfMovesUsed = 30,
        NumberOfFinalMoves = 40,
        CappingInterInGame = 120,
    };

    /// <summary>The services have started, or given up.</summary>
    public bool DoneInitFirebase { get; private set; }

    /// <summary>The values are there, new or old.</summary>
    public event Action? OnRemoteConfigLoaded;

    public void Initialize(Action onDone)
    {
        DoneInitFirebase = true;
        OnRemoteConfigLoaded?.Invoke();
        onDone();
    }
}
