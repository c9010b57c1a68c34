namespace Marrowick;

/// <summary>
/// Values that the makers can change remotely, with their defaults. They are fetched once per start. If that
/// takes too long, those that the device remembers count.
/// </summary>
public sealed partial class FirebaseManager : Singleton<FirebaseManager>
{
    /// <summary>Real seconds that the start waits for new values.</summary>
    const float c_Patience = 3;

    /// <summary>Number of the first level with interstitials.</summary>
    public int LevelShowInter = 7;

    // Least seconds before the next interstitial: usually, for players who have paid, and after a rewarded ad
    public float CappingInter = 120;
    public float CappingInterIAP = 120;
    public float CappingReward = 120;

    // Places at which no rewarded ad is offered
    public bool BoolOffRewardAdsBooster, BoolOffRewardAdsDock, BoolOffRewardAdsHeart, BoolOffRewardAdsX2Coin;

    // Places at which a rewarded ad is offered only to players who lack the coins
    public bool BoolCheckCoinRewardBooster, BoolCheckCoinRewardDock, BoolCheckCoinRewardHeart;

    // Rewarded ads a day for more moves and for the extra dock; -1 for no limit
    public int RewardAOMInday = -1;
    public int RewardBSLInday = -1;

    /// <summary>Moves that a rewarded ad adds.</summary>
    public int CustomizeMoveAds = 10;

    /// <summary>Number of the first level, counted from 1, after whose win the player may be asked for a review.</summary>
    public int LevelRateApp = 5;

    public HalloweenDays Halloween { get; } = new();

    /// <summary>True if an empty booster button buys at once instead of opening the popup.</summary>
    public bool AllowNewRuleBuyBooster;

    public bool AllowComboActive;
    public bool AllowCheckUpdate;
    public bool AllowToShowLeaderboard = true;

    /// <summary>Seconds for which a ranking stays valid on the device.</summary>
    public int LeaderboardCacheUpdate = 86400;

    /// <summary>Mail address that players write to. Empty: the built-in one.</summary>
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

    // The three records above as they were received
    string jsonLevel = "";
    string jsonRemoteConfigureIAP = "";
    string dataShowAdsInternIngamePlay = "";

    Action? onFirebaseDone;

    /// <summary>True once the services have started, or given up.</summary>
    public bool DoneInitFirebase { get; private set; }

    static IRemoteConfig Remote => Services.Current.RemoteConfig;

    /// <summary>Fetches the remote values. Calls back once, after three seconds at the latest.</summary>
    public void Initialize(Action onDone)
    {
        if (DoneInitFirebase)
        {
            onDone();
            return;
        }
        onFirebaseDone = onDone;
        if (TryGetCachedRealCampaign(out var campaign)) Services.Current.Analytics.SetUserProperty("camp_name", campaign);
        Remote.Defaults["leaderboard_cache_ttl_seconds"] = LeaderboardCacheUpdate.ToString();
        Remote.Defaults["allow_show_leaderboard"] = "true";
        _ = Services.Current.Documents.SignIn();
        FetchRemoteConfig();
    }

    async void FetchRemoteConfig()
    {
        var budget = Tween.Call(c_Patience, UseDeviceCopy, real: true);
        try
        {
            await Remote.Fetch();
            if (DoneInitFirebase) return;
            await Remote.Activate();
        }
        catch (Exception fault)
        {
            if (DoneInitFirebase) return;
            Log.Error("[RemoteConfig] no new values: " + fault.Message);
            budget.Kill();
            UseDeviceCopy();
            return;
        }
        if (DoneInitFirebase) return;
        budget.Kill();
        UseRemoteValues();
        SaveLocalDataFireBase();
        Finish();
    }

    void UseDeviceCopy()
    {
        Guard("Load local data", LoadLocalDataFireBase);
        Finish();
    }

    void UseRemoteValues() => Guard("Load data", () =>
    {
        ReadRemoteValues(static mistake => Log.Error($"content/remote.json: {mistake}"));
        if (!AdsManager.ExistsInScene()) return;
        var ads = AdsManager.Ins;
        ads.InterCappingTimerIAP = CappingInterIAP;
        ads.GetInterCappingTime(CappingInter);
        ads.RewardCappingTimer = CappingReward;
    });

    /// <summary>Runs an action and logs a damaged value, which must not keep the game from starting.</summary>
    static void Guard(string what, Action action)
    {
        try
        {
            action();
        }
        catch (FormatException fault)
        {
            Log.Error($"[RemoteConfig] {what} exception: {fault.Message}");
        }
    }

    void Finish()
    {
        DoneInitFirebase = true;
        onFirebaseDone?.Invoke();
    }

    /// <summary>Finds the advertising campaign that brought this player. Returns false if none did.</summary>
    static bool TryGetCachedRealCampaign(out string campaign)
    {
        var prefs = World.Current.Prefs;
        campaign = prefs.GetString(prefs.Has("user_property_cloud") ? "user_property_cloud" : "camp_name");
        return campaign is not ("" or "no_camp");
    }

    /// <summary>Sends an event. Only to be called by <see cref="AnalyticManager"/>, which knows when to keep quiet.</summary>
    internal void LogEvent(string name, (string Name, object Value)[] parameters)
    {
        try
        {
            Services.Current.Analytics.Log(name, Array.ConvertAll(parameters, static parameter => (parameter.Name, Convert(parameter))));
        }
        catch (Exception fault)
        {
            Log.Error("Firebase Event Error : " + fault.Message);
        }
    }

    static object Convert((string Name, object Value) parameter)
    {
        switch (parameter.Value)
        {
            case string text: return text;
            case int whole: return (long)whole;
            case long whole: return whole;
            case float number: return (double)number;
            case double number: return number;
        }
        Log.Warn($"Unsupported parameter type for {parameter.Name}: {parameter.Value.GetType().Name}");
        return parameter.Value.ToString()!;
    }
}
