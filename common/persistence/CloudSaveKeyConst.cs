namespace Marrowick;

/// <summary>
/// Which keys belong to the player's progress, and what kind of value each holds. A key that is missing here is written to the
/// cloud but never comes back from it.
/// </summary>
public static class CloudSaveKeyConst
{
    public static readonly string[] IntKeys =
    [
        GameSave.CURREN_INDEX_LEVEL, GameSave.REAL_CURREN_INDEX_LEVEL, "PlayerDeeds",
        "PLAYER_COIN", "PLAYER_HEART", "MAX_HEARTS",
        "RewardUse", "RewardUseSlot",
        "CurrentLanguageIndex",
        "ProfileNumberFirtTryWin", "ProfileZeltoStreakWins", "ProfilePropellerMaxStreak", "ProfileHelpsMade", "ProfileHelpsReceived",
        "ProfileZeltoAlbuml", "ProfileClimbingWins", "ProfileZeltoRushWins",
        "Leaderboard_UserScore", "Leaderboard_LastMonthScore",
        "PiggyBankCoin", "limitedPackActivationCount", "limitedPackConsecutiveLose",
        "DoubleSale_PopupCount",
        "SeasonPass_CurrentResource", "SeasonPass_LastRecyclePeriodId", "SeasonPass_BonusBoxCoin", "SeasonPass_BonusBoxPendingResource",
        "SeasonPass_EndedMonth",
        "FakeLB_UserScore", "FakeLB_PendingWeekRewardRank", "FakeLB_PreviousWeekUserRank",
        "ArenaRace_UserScore", "ArenaRace_UserStreak", "ArenaRace_PendingDayRewardRank", "ArenaRace_BotBoostMinutes",
        "RaceStreak_CurrentStep", "RaceStreak_CheckpointStep", "RaceStreak_ActiveRound", "RaceStreak_AwaitingRoundStart",
        "RaceStreak_DisplaySurvival_0", "RaceStreak_DisplaySurvival_1", "RaceStreak_DisplaySurvival_2", "RaceStreak_DisplaySurvival_3",
        "RaceStreak_DisplaySurvival_4", "RaceStreak_DisplaySurvival_5", "RaceStreak_DisplaySurvival_6", "RaceStreak_DisplaySurvival_7",
        "CardStreak_WinStreak", "CardStreak_TargetIndex", "CardStreak_CurrentExp",
        "SkyStreak_CurrentStreak", "SkyStreak_HighestStreak", "SkyStreak_CheckpointStreak",
        "CurrentTaskIndex", "MissionStage_Phase", "MissionStage_HighestUnlockedStage", "FreeTask0ClaimsToday",
        "KeyAmountDayLogin", "KeyAmountDayLoginInWeek",
        "HourlyGift_ClaimsToday",
        "SpinCountToday",
        "BaseLevelActiveJourney", "JourneyActiveBG",
        "CoinMania_Score",
        "has_asked_for_rating",
    ];

    public static readonly string[] LongKeys =
    [
        "LAST_HEART_TIME", "UNLIMITED_END_TICKS", "UNLIMITED_FROM_TICKS",
        "EndTimeUseReward", "EndTimeUseRewardBuySlot",
        "KeyLastTimeLogin", "KeyRealDateTime",
    ];

    public static readonly string[] StringKeys =
    [
        "ProfileAvatar", "ProfileFrame", "ProfileToken", "ProfileUserName", "ProfileUserNameFont",
        "Leaderboard_UserScoreMonth",
        PaidOrders.Key,
        "startedPackStartTime", "limitedPackStartTime", "limitedPackLastActivationUtcDate", "FirstBuySaleClaimedProductIds",
        "IAP3Sale_PurchasedProductId", "IAP3Sale_CycleStart", "IAP3Sale_NextAvailableTime",
        "EndlessOffer_WeekStart", "EndlessOffer_CompletedAt",
        "DoubleSale_LastPurchaseDate", "DoubleSale_LastFreeClaimDate", "DoubleSale_PopupDate",
        "Collection_PlayerSaveJson", "Collection_LeftSeasonJson",
        "SeasonPass_EventStartTime", "SeasonPass_LeftStartTime",
        "FakeLB_WeekEventStart", "FakeLB_LastUpdate", "FakeLB_PendingWeekRewardWeek", "FakeLB_RecycleFromWeekStart",
        "FakeLB_GrantedWeekRewardWeek",
        "ArenaRace_DayEventStart", "ArenaRace_PendingDayRewardDay", "ArenaRace_GrantedDayRewardDay", "ArenaRace_RecycleFromDay",
        "RaceStreak_EventInstanceId", "RaceStreak_SelectedTeamId", "RaceStreak_PendingLoseStartedUtc", "RaceStreak_RoundStartedUtc",
        "KEY_JSON_DATA_ZELTO_RUSH",
        "CardStreakEventStartTime",
        "SkyStreak_EventStartTime",
        "MissionStage_EventStartTime", "MissionStage_OffEndTime", "FreeTask0LastClaimUtc", "FreeTask0ClaimsDate",
        "LastLoginDate",
        "HourlyGift_LastClaimUtc", "HourlyGift_ClaimsDate",
        "LastSpinDate",
        "JourneyClaimedLevels",
        "CoinMania_EventStart",
        "HolidayParty_Save",
        "JsonBackCardConfigureKey", "NewBackCard", "NewFrames",
        "user_property_cloud", "install_date_cloud",
    ];

    public static readonly string[] BoolKeys =
    [
        GameSave.KEY_SOUND, GameSave.KEY_HAPTIC, GameSave.KEY_MUSIC, GameSave.KEY_NOTIE_GAME_PLAY, GameSave.KEY_MOVE_PRAISE_GAME_PLAY, "AllowHaptics",
        "migrated", "IsUserLogin",
        "HaveUserNameFontDefault",
        "FirstIAP", "startedPackFinished", "RemoveAds", "BoughtBasicPack", "BoughtBeginnerPack",
        "IAP3Sale_IsCompleted", "IAP3Sale_HasSeenPopupThisCycle",
        "EndlessOffer_HasAnyPurchase",
        "SeasonPass_HasPremium", "SeasonPass_HasSeenTutorial", "SeasonPass_WaitingForRecycle",
        "FakeLB_WaitingForRecycle",
        "ArenaRace_WaitingForStart", "ArenaRace_WaitingForRecycle", "ArenaRace_HasSeenTutorial", "ArenaRace_HasSeenInfo",
        "ArenaRace_EverRank1",
        "RaceStreak_HasJoined", "RaceStreak_IsChampion", "RaceStreak_PendingLose", "RaceStreak_InSession", "RaceStreak_UsedExtraTime",
        "RaceStreak_FtueCompleted", "RaceStreak_WaitingForRecycle", "RaceStreak_HasShowTutorial", "RaceStreak_HasFakeLoseAnimation",
        "RaceStreak_FixedPersistenceKeys_v1",
        "CardStreakUnlock",
        "SkyStreak_CycleDone", "SkyStreak_InSession", "SkyStreak_WaitingForRecycle",
        "IsClaimMissionChest", "MissionStage_HasSeenTutorial",
        "FirstOpenDailyReward", "KeyFirtShowDailyLogin",
        "IsInitJourney", "JourneySaveMigratedV3",
        "CoinMania_HasPurchased", "CoinMania_WaitingForRecycle", "CoinMania_HasCompletedIntroCycle",
        "Is_Active_Halloween_Event_2026",
        "BoosterUndoConverted",
        "MOD_KEY_LOCK_UNLOCK", "MOD_KEY_LOCK_UNLOCK_TUT", "LOCK_ICE_UNLOCK", "ODER_UNLOCK",
        "MOD_ODER_UNLOCK_TUT", "MOD_LOCK_ICE_UNLOCK_TUT", "TutorialModeLockkey", "OPEN_PILE_TUT",
        "FirstShowInter", "FirstShowAdsInGame", "IsAskNotify",
    ];

    /// <summary>Second copies of the player's progress, on this device alone. They go with it.</summary>
    public static readonly string[] BackupKeys =
    [
        "FakeLB_Local_WeekEventStart", "FakeLB_Local_WaitingForRecycle", "FakeLB_Local_RecycleFromWeekStart", "FakeLB_Local_UserScore",
        "FakeLB_Local_PendingWeekRewardRank", "FakeLB_Local_PendingWeekRewardWeek", "FakeLB_Local_PreviousWeekUserRank",
        "FakeLB_Local_GrantedWeekRewardWeek",
        PaidOrders.KeyOfAll,
    ];

    /// <summary>Bookkeeping of the store and of features that keep to this device.</summary>
    static readonly string[] s_LocalKeys =
    [
        "ListKeyPlayerPrefs", "ListDataPlayerCloud", "AccCloudID", "IDKeyCloud", "FirtSetSnapShotPlayerPrefs", "LastAccStatus", "FlagSyncKey",
        "STATE_GAME_JSON",
        "FakeLB_BotsLocal", "FakeLB_BotsCloudCleanupDone", "ArenaRace_BotsLocal", "ArenaRace_BotsCloudCleanupDone",
        .. BackupKeys,
    ];

    static readonly (string Prefix, typeData Kind)[] s_Prefixes =
    [
        ("MissionStage_Progress_", typeData.Int),
        ("MissionStage_Claimed_", typeData.Bool), ("MissionStage_ChestClaimed_", typeData.Bool), ("SeasonPass_Claimed_", typeData.Bool),
        ("SkyStreak_Claimed_", typeData.Bool), ("RaceStreak_ClaimedStep_", typeData.Bool), ("CardStreak_Completed_", typeData.Bool),
        ("CoinMania_Claimed_", typeData.Bool), ("KeyAmountDayLoginPointReceived", typeData.Bool), ("Have", typeData.Bool),
        ("EndlessOffer_Claimed_", typeData.Bool), ("JourneyClaimed", typeData.Bool), ("JourneyUsingBG", typeData.Bool),
        (PaidOrders.WaitsSince, typeData.String),
    ];

    /// <summary>Daily missions end like this, daily tasks in isReady or isClaimed.</summary>
    static readonly (string Suffix, typeData Kind)[] s_Suffixes =
    [
        ("currentAmount", typeData.Int), ("isCompleted", typeData.Bool), ("isClaimed", typeData.Bool), ("boosterReward", typeData.String),
        ("targetAmount", typeData.Int), ("coinRewardAmount", typeData.Int), ("boosterRewardAmount", typeData.Int),
        ("unlimitLifeTime", typeData.Int), ("_usedToday", typeData.Bool), ("isReady", typeData.Bool),
    ];

    /// <summary>Left behind by earlier versions, deleted wherever they are found.</summary>
    public static readonly string[] DeprecatedKeys =
    [
        "CURRENT_GAME_STATE_JSON", "DeviceIdLederBoard", "FirstBuySaleClaimed",
        "RaceStreak_RematchCostTier", "RaceStreak_HasWinAnimation", "RaceStreak_CacheOnCurrentStep",
    ];

    static readonly Dictionary<string, typeData> s_Exact = MakeExact();

    static Dictionary<string, typeData> MakeExact()
    {
        var kinds = new Dictionary<string, typeData>();
        foreach (var key in IntKeys) kinds.Add(key, typeData.Int);
        foreach (var key in LongKeys) kinds.Add(key, typeData.Long);
        foreach (var key in StringKeys) kinds.Add(key, typeData.String);
        foreach (var key in BoolKeys) kinds.Add(key, typeData.Bool);
        foreach (var booster in Enum.GetValues<BoosterType>().Where(static type => type != BoosterType.None))
        {
            kinds.Add(booster + "Unlock", typeData.Bool);
            kinds.Add(booster + "Amount", typeData.Int);
        }
        return kinds;
    }

    /// <summary>Exact names come before prefixes, prefixes before endings.</summary>
    public static bool TryGetValueType(string? key, out typeData type)
    {
        type = default;
        if (IsMetaOrLocalOnlyKey(key)) return false;
        if (s_Exact.TryGetValue(key!, out type)) return true;
        foreach (var (prefix, kind) in s_Prefixes)
            if (key!.StartsWith(prefix, StringComparison.Ordinal))
            {
                type = kind;
                return true;
            }
        foreach (var (suffix, kind) in s_Suffixes)
            if (key!.Length > suffix.Length && key.EndsWith(suffix, StringComparison.Ordinal))
            {
                type = kind;
                return true;
            }
        return false;
    }

    public static bool IsMetaOrLocalOnlyKey(string? key) => string.IsNullOrEmpty(key) || s_LocalKeys.Contains(key);
}
