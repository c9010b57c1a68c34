/*
 * Moves remotely changeable values between the remote service, this object's fields and the
 * device's prefs. After a fetch, ReadRemoteValues fills the fields and SaveLocalDataFireBase then
 * writes them to the prefs; if the fetch fails or takes too long, LoadLocalDataFireBase fills them
 * from there. All three go through Exchange, whose one list of keys serves reading and saving, so
 * a value added to it is also remembered. JSON records are handled beside it and saved as the raw
 * text received.
 */
namespace Marrowick;

public sealed partial class FirebaseManager
{
    /// <summary>
    /// Reads all numbers, switches and texts: the remote values, or those saved on the device if there are none. With <paramref
    /// name="remember"/>, saves the present values on the device instead, for starts without a network.
    /// </summary>
    void Exchange(bool remember, RemoteValues? afar = null)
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

        // The remote call returns a plain int, so the prefs are read only when afar is null.
        void Number(string key, ref int value)
        {
            if (remember) prefs.Set(key, value);
            else value = afar?.Number(key, value) ?? prefs.GetInt(key, value);
        }

        // Remote seconds are whole numbers, so the present value is handed over without its
        // fraction, 2.5 as 2. The device copy keeps fractions and has its own default: with
        // nothing saved, capping_user_iap_inter becomes 180, not the field's initial 120.
        void Seconds(string key, ref float value, float otherwise)
        {
            if (remember) prefs.Set(key, value);
            else value = afar?.Number(key, (int)value) ?? prefs.GetFloat(key, otherwise);
        }

        void Switch(string key, ref bool value)
        {
            if (remember) prefs.Set(key, value);
            else value = afar?.Switch(key) ?? prefs.GetBool(key);
        }

        // Saved text is checked again on reading, so an empty or malformed entry leaves the
        // present value, such as "auto" for halloween.
        void Text(string key, ref string value, Predicate<string> isRight, string rule)
        {
            if (remember) prefs.Set(key, value);
            else if (afar != null) value = afar.Text(key, value, isRight, rule);
            else if (isRight(prefs.GetString(key))) value = prefs.GetString(key);
        }
    }

    /// <summary>
    /// Takes over the remote values and names their mistakes. Numbers count only above 0, and switches that the makers leave out are off.
    /// </summary>
    internal void ReadRemoteValues(Action<string> complain)
    {
        var afar = new RemoteValues(Remote, complain);
        Exchange(remember: false, afar);
        // These five are not in Exchange and are not saved, so a start from the device copy leaves
        // them as they are.
        AllowCheckUpdate = afar.Switch("allow_check_update_new");
        LeaderboardCacheUpdate = afar.Number("leaderboard_cache_ttl_seconds", LeaderboardCacheUpdate);
        AllowToShowLeaderboard = afar.Switch("allow_show_leaderboard");
        AllowComboActive = afar.Switch("allow_combo_active");
        ContactEmail = afar.Text("contact_email_android", "", static text => text.Contains('@'), "a mail address");
        jsonLevel = afar.Record<RemoteConfigLevelContainer>("level_json");
        // A record without cards leaves the present levels in place.
        if (JsonText.Read<RemoteConfigLevelContainer>(jsonLevel) is { cards.Count: > 0 } levels) remoteConfigLevelList = levels;
        dataShowAdsInternIngamePlay = afar.Record<DataShowAdsInternIngamePlay>("intern_in_game");
        var adRules = JsonText.Read<DataShowAdsInternIngamePlay>(dataShowAdsInternIngamePlay,
            static fault => Log.Warn("[RemoteConfig] intern_in_game parse fail: " + fault));
        // Fields that the record omits take the defaults of its class, not those set in
        // FirebaseManager: a record with only CappingInterInGame 60 requires 80 moves, not 100,
        // and passes. With CappingInterInGame 0 it is refused as a whole and the present rules
        // stay. Null brings no complaint here, as a parse fault is logged above.
        if (adRules is { NumberOfMovesRequired: >= 1, CappingInterInGame: > 0 }) DataShowAdsInternIngamePlay = adRules;
        else if (adRules != null) complain("intern_in_game needs NumberOfMovesRequired and CappingInterInGame above 0");
        jsonRemoteConfigureIAP = afar.Record<RemoteConfigureIAP>("iap_configure");
        RemoteConfigureIAP = JsonText.Read<RemoteConfigureIAP>(jsonRemoteConfigureIAP) ?? RemoteConfigureIAP;
        afar.NameTheRest();
    }

    void SaveLocalDataFireBase()
    {
        var prefs = World.Current.Prefs;
        Exchange(remember: true);
        prefs.Set("level_json", jsonLevel);
        // The device key differs from the remote one, intern_in_game; LoadLocalDataFireBase must
        // read this same name.
        prefs.Set("data_show_ads_intern_in_game", dataShowAdsInternIngamePlay);
        prefs.Set("iap_configure", jsonRemoteConfigureIAP);
    }

    void LoadLocalDataFireBase()
    {
        Log.Info("[RemoteConfig] LoadLocalDataFireBase");
        var prefs = World.Current.Prefs;
        Exchange(remember: false);
        remoteConfigLevelList = Read("level_json", remoteConfigLevelList);
        DataShowAdsInternIngamePlay = Read("data_show_ads_intern_in_game", DataShowAdsInternIngamePlay)!;
        RemoteConfigureIAP = Read("iap_configure", RemoteConfigureIAP)!;

        // A damaged record is logged and the present object stays, so one bad entry doesn't stop
        // the others from loading.
        T? Read<T>(string key, T? otherwise) where T : class =>
            JsonText.Read<T>(prefs.GetString(key), fault => Log.Error($"[RemoteConfig] the remembered {key} is damaged: {fault}")) ?? otherwise;
    }
}
