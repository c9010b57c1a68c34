/*
 * Moves settings between the remote service, this manager's members and the device's Prefs.
 * ReadRemoteValues overwrites the members from Remote, SaveLocalDataFireBase writes many of them
 * to Prefs, and LoadLocalDataFireBase reads those back. A member's present value is the fallback
 * for a refused remote number, so values loaded from the device beforehand outlast a bad remote
 * entry. JSON settings are remembered as the raw text that ReadRemoteValues puts into fields, so
 * saving belongs after reading.
 */
using System.Globalization;

namespace Marrowick;

public sealed partial class FirebaseManager
{
    /// <summary>Numbers count only above zero; switches and texts that the makers leave out are off and empty.</summary>
    void ReadRemoteValues()
    {
        LevelShowInter = Number("level_show_inter", LevelShowInter);
        // The fallback is an int, so a refused remote number also cuts off the present value's
        // fraction: 90.5 becomes 90.
        CappingInter = Number("capping_time_inter", (int)CappingInter);
        CappingInterIAP = Number("capping_user_iap_inter", (int)CappingInterIAP);
        CappingReward = Number("capping_time_reward", (int)CappingReward);
        BoolOffRewardAdsBooster = Remote.GetBool("off_reward_ads_booster");
        BoolOffRewardAdsDock = Remote.GetBool("off_reward_ads_dock");
        BoolOffRewardAdsHeart = Remote.GetBool("off_reward_ads_heart");
        BoolOffRewardAdsX2Coin = Remote.GetBool("off_reward_ads_x2coin");
        BoolCheckCoinRewardBooster = Remote.GetBool("check_coin_reward_ads_booster");
        BoolCheckCoinRewardDock = Remote.GetBool("check_coin_reward_ads_dock");
        BoolCheckCoinRewardHeart = Remote.GetBool("check_coin_reward_ads_heart");
        AllowCheckUpdate = Remote.GetBool("allow_check_update_new");
        // This time, the update, leaderboard and combo switches and the contact address aren't
        // written to Prefs. Until a remote read they keep what the members hold.
        LeaderboardCacheUpdate = Number("leaderboard_cache_ttl_seconds", LeaderboardCacheUpdate);
        AllowToShowLeaderboard = Remote.GetBool("allow_show_leaderboard");
        AllowComboActive = Remote.GetBool("allow_combo_active");
        ContactEmail = Remote.GetString("contact_email_android");
        // The -1 for no limit can only come out of Number as the fallback, because a remote -1 is
        // refused like any number below 1.
        RewardAOMInday = Number("reward_perday", RewardAOMInday);
        RewardBSLInday = Number("reward_buy_slot_perday", RewardBSLInday);
        LevelRateApp = Number("level_rate_app", LevelRateApp);
        CustomizeMoveAds = Number("customize_move_ads", CustomizeMoveAds);
        jsonLevel = Remote.GetString("level_json");
        // A null result or an empty card list leaves the previous levels in place, while jsonLevel
        // already holds the new text.
        if (JsonText.Read<RemoteConfigLevelContainer>(jsonLevel) is { cards.Count: > 0 } levels) remoteConfigLevelList = levels;
        dataShowAdsInternIngamePlay = Remote.GetString("intern_in_game");
        var adRules = JsonText.Read<DataShowAdsInternIngamePlay>(dataShowAdsInternIngamePlay,
            static fault => Log.Warn("[RemoteConfig] intern_in_game parse fail: " + fault));
        // Both limits must hold, or the previous rules stay as a whole. One required move with a
        // capping of 0 is refused, for example.
        if (adRules is { NumberOfMovesRequired: >= 1, CappingInterInGame: > 0 }) DataShowAdsInternIngamePlay = adRules;
        jsonRemoteConfigureIAP = Remote.GetString("iap_configure");
        RemoteConfigureIAP = JsonText.Read<RemoteConfigureIAP>(jsonRemoteConfigureIAP) ?? RemoteConfigureIAP;
    }

    /// <summary>
    /// Parses the text itself, so that missing, malformed and overflowing entries all end in the
    /// fallback. With a fallback of 7, " 12 " gives 12 and "+3" gives 3, but "", "0", "-5", "1.5"
    /// and "1,000" give 7.
    /// </summary>
    static int Number(string key, int fallback) =>
        int.TryParse(Remote.GetString(key).Trim(), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number)
            && number > 0 ? number : fallback;

    // What the device remembers of the last values, for starts without a network

    void SaveLocalDataFireBase()
    {
        var prefs = World.Current.Prefs;
        prefs.Set("level_show_inter", LevelShowInter);
        prefs.Set("capping_time_inter", CappingInter);
        prefs.Set("capping_time_reward", CappingReward);
        prefs.Set("capping_user_iap_inter", CappingInterIAP);
        prefs.Set("off_reward_ads_booster", BoolOffRewardAdsBooster);
        prefs.Set("off_reward_ads_dock", BoolOffRewardAdsDock);
        prefs.Set("off_reward_ads_heart", BoolOffRewardAdsHeart);
        prefs.Set("off_reward_ads_x2coin", BoolOffRewardAdsX2Coin);
        prefs.Set("check_coin_reward_ads_booster", BoolCheckCoinRewardBooster);
        prefs.Set("check_coin_reward_ads_dock", BoolCheckCoinRewardDock);
        prefs.Set("check_coin_reward_ads_heart", BoolCheckCoinRewardHeart);
        prefs.Set("reward_perday", RewardAOMInday);
        prefs.Set("reward_buy_slot_perday", RewardBSLInday);
        prefs.Set("level_rate_app", LevelRateApp);
        prefs.Set("level_json", jsonLevel);
        // The key on the device differs from the remote one, intern_in_game. LoadLocalDataFireBase
        // must use the same key as this line.
        prefs.Set("data_show_ads_intern_in_game", dataShowAdsInternIngamePlay);
        prefs.Set("customize_move_ads", CustomizeMoveAds);
        prefs.Set("iap_configure", jsonRemoteConfigureIAP);
    }

    void LoadLocalDataFireBase()
    {
        Log.Info("[RemoteConfig] LoadLocalDataFireBase");
        var prefs = World.Current.Prefs;
        // The second arguments are the values for a device that remembers nothing yet; they are
        // separate from the members' initial values.
        LevelShowInter = prefs.GetInt("level_show_inter", 7);
        CappingInter = prefs.GetFloat("capping_time_inter", 120);
        CappingReward = prefs.GetFloat("capping_time_reward", 120);
        CappingInterIAP = prefs.GetFloat("capping_user_iap_inter", 180);
        BoolOffRewardAdsBooster = prefs.GetBool("off_reward_ads_booster");
        BoolOffRewardAdsDock = prefs.GetBool("off_reward_ads_dock");
        BoolOffRewardAdsHeart = prefs.GetBool("off_reward_ads_heart");
        BoolOffRewardAdsX2Coin = prefs.GetBool("off_reward_ads_x2coin");
        BoolCheckCoinRewardBooster = prefs.GetBool("check_coin_reward_ads_booster");
        BoolCheckCoinRewardDock = prefs.GetBool("check_coin_reward_ads_dock");
        BoolCheckCoinRewardHeart = prefs.GetBool("check_coin_reward_ads_heart");
        RewardAOMInday = prefs.GetInt("reward_perday", -1);
        RewardBSLInday = prefs.GetInt("reward_buy_slot_perday", -1);
        LevelRateApp = prefs.GetInt("level_rate_app", 5);
        CustomizeMoveAds = prefs.GetInt("customize_move_ads", 10);
        remoteConfigLevelList = Read("level_json", remoteConfigLevelList);
        DataShowAdsInternIngamePlay = Read("data_show_ads_intern_in_game", DataShowAdsInternIngamePlay)!;
        RemoteConfigureIAP = Read("iap_configure", RemoteConfigureIAP)!;

        // Falls back to the object that the member holds at the time of the call, so damaged text
        // costs a log line and not the setting. The key appears in that line to tell the three
        // texts apart.
        T? Read<T>(string key, T? otherwise) where T : class =>
            JsonText.Read<T>(prefs.GetString(key), fault => Log.Error($"[RemoteConfig] the remembered {key} is damaged: {fault}")) ?? otherwise;
    }
}
