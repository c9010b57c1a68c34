using System.Globalization;

namespace Marrowick;

public sealed partial class FirebaseManager
{
    enum Way { FromAfar, ToDevice, FromDevice }

    /// <summary>Numbers and switches: they come from afar, and the device remembers them for starts without a network.</summary>
    void Exchange(Way way)
    {
        var prefs = World.Current.Prefs;
        Number("level_show_inter", ref LevelShowInter);
        Seconds("capping_time_inter", ref CappingInter, 120);
        Seconds("capping_user_iap_inter", ref CappingInterIAP, 180);
        Seconds("capping_time_reward", ref CappingReward, 120);
        Switch("off_reward_ads_booster", ref BoolOffRewardAdsBooster);
        Switch("off_reward_ads_dock", ref BoolOffRewardAdsDock);
        Switch("off_reward_ads_heart", ref BoolOffRewardAdsHeart);
        Switch("off_reward_ads_x2coin", ref BoolOffRewardAdsX2Coin);
        Switch("check_coin_reward_ads_booster", ref BoolCheckCoinRewardBooster);
        Switch("check_coin_reward_ads_dock", ref BoolCheckCoinRewardDock);
        Switch("check_coin_reward_ads_heart", ref BoolCheckCoinRewardHeart);
        Number("reward_perday", ref RewardAOMInday);
        Number("reward_buy_slot_perday", ref RewardBSLInday);
        Number("level_rate_app", ref LevelRateApp);
        Number("customize_move_ads", ref CustomizeMoveAds);
        Text("halloween", ref Halloween.Choice, HalloweenDays.IsChoice, "\"auto\", \"on\" or \"off\"");
        Text("halloween_first_day", ref Halloween.First, HalloweenDays.IsDay, "a month and a day, such as \"10-24\"");
        Text("halloween_last_day", ref Halloween.Last, HalloweenDays.IsDay, "a month and a day, such as \"10-24\"");

        void Number(string key, ref int value)
        {
            if (way == Way.ToDevice) prefs.Set(key, value);
            else value = way == Way.FromAfar ? NumberOf(key, value) : prefs.GetInt(key, value);
        }

        void Seconds(string key, ref float value, float otherwise)
        {
            if (way == Way.ToDevice) prefs.Set(key, value);
            else value = way == Way.FromAfar ? NumberOf(key, (int)value) : prefs.GetFloat(key, otherwise);
        }

        void Switch(string key, ref bool value)
        {
            if (way == Way.ToDevice) prefs.Set(key, value);
            else value = way == Way.FromAfar ? Remote.GetBool(key) : prefs.GetBool(key);
        }

        void Text(string key, ref string value, Predicate<string> isRight, string rule)
        {
            if (way == Way.ToDevice)
            {
                prefs.Set(key, value);
                return;
            }
            var text = way == Way.FromAfar ? Remote.GetString(key) : prefs.GetString(key);
            if (isRight(text)) value = text;
            else if (text != "") Log.Error($"content/remote.json: {key} has to be {rule}, not \"{text}\"; \"{value}\" holds");
        }
    }

    /// <summary>Numbers count only above zero; switches and texts that the makers leave out are off and empty.</summary>
    void ReadRemoteValues()
    {
        Exchange(Way.FromAfar);
        AllowCheckUpdate = Remote.GetBool("allow_check_update_new");
        LeaderboardCacheUpdate = NumberOf("leaderboard_cache_ttl_seconds", LeaderboardCacheUpdate);
        AllowToShowLeaderboard = Remote.GetBool("allow_show_leaderboard");
        AllowComboActive = Remote.GetBool("allow_combo_active");
        ContactEmail = Remote.GetString("contact_email_android");
        jsonLevel = Remote.GetString("level_json");
        if (JsonText.Read<RemoteConfigLevelContainer>(jsonLevel) is { cards.Count: > 0 } levels) remoteConfigLevelList = levels;
        dataShowAdsInternIngamePlay = Remote.GetString("intern_in_game");
        var adRules = JsonText.Read<DataShowAdsInternIngamePlay>(dataShowAdsInternIngamePlay,
            static fault => Log.Warn("[RemoteConfig] intern_in_game parse fail: " + fault));
        if (adRules is { NumberOfMovesRequired: >= 1, CappingInterInGame: > 0 }) DataShowAdsInternIngamePlay = adRules;
        jsonRemoteConfigureIAP = Remote.GetString("iap_configure");
        RemoteConfigureIAP = JsonText.Read<RemoteConfigureIAP>(jsonRemoteConfigureIAP) ?? RemoteConfigureIAP;
    }

    static int NumberOf(string key, int fallback) =>
        int.TryParse(Remote.GetString(key).Trim(), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number)
            && number > 0 ? number : fallback;

    void SaveLocalDataFireBase()
    {
        var prefs = World.Current.Prefs;
        Exchange(Way.ToDevice);
        prefs.Set("level_json", jsonLevel);
        prefs.Set("data_show_ads_intern_in_game", dataShowAdsInternIngamePlay);
        prefs.Set("iap_configure", jsonRemoteConfigureIAP);
    }

    void LoadLocalDataFireBase()
    {
        Log.Info("[RemoteConfig] LoadLocalDataFireBase");
        var prefs = World.Current.Prefs;
        Exchange(Way.FromDevice);
        remoteConfigLevelList = Read("level_json", remoteConfigLevelList);
        DataShowAdsInternIngamePlay = Read("data_show_ads_intern_in_game", DataShowAdsInternIngamePlay)!;
        RemoteConfigureIAP = Read("iap_configure", RemoteConfigureIAP)!;

        T? Read<T>(string key, T? otherwise) where T : class =>
            JsonText.Read<T>(prefs.GetString(key), fault => Log.Error($"[RemoteConfig] the remembered {key} is damaged: {fault}")) ?? otherwise;
    }
}
