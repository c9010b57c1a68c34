/*
 * Checks how CloudSaveManager keeps typed values in the preferences of a World, and what
 * CloudSaveKeyConst knows of their keys. SaveData stores a value and enters its key and kind in a
 * list, itself a preference, and LoadData reads the value back in the kind asked for. The registry
 * tells the kind from the key alone, and a key that it doesn't know is lost to the cloud. So the
 * last tests hold the registry against the keys of earlier saves and against those that a played
 * game writes.
 */
using Marrowick.Soak;

namespace Marrowick.Tests;

public class CloudSaveManagerTests
{
    /// <summary>
    /// None is 0, the value that LoadData gives for a key that isn't there.
    /// </summary>
    enum Kind { None, Magnet }

    /// <summary>
    /// xUnit makes a new instance of this class for each case, so no test finds the keys that
    /// another one saved.
    /// </summary>
    readonly World m_World = World.Headless();
    readonly CloudSaveManager m_Store;

    public CloudSaveManagerTests() => m_Store = m_World.Root.Add(new CloudSaveManager());

    [Fact]
    public void ValuesComeBackInTheirKind()
    {
        // The seven extra ticks are 700 nanoseconds, which a format that stops at milliseconds
        // would lose.
        var time = new DateTime(2026, 3, 2, 1, 2, 3, DateTimeKind.Utc).AddTicks(7);
        m_Store.SaveData("int", -5);
        m_Store.SaveData("float", .1f);
        m_Store.SaveData("text", "hé");
        m_Store.SaveData("long", long.MinValue);
        m_Store.SaveData("on", true);
        m_Store.SaveData("time", time);
        m_Store.SaveData("kind", Kind.Magnet);
        // This value and the next are written past the manager. Keys differ by their case, so
        // "KIND" is not "kind", but the name of an enum value is also understood in lower case.
        m_World.Prefs.Set("KIND", "magnet");
        m_World.Prefs.Set("two", 2);

        Assert.Equal((-5, .1f, "hé", long.MinValue),
            (m_Store.LoadData<int>("int"), m_Store.LoadData<float>("float"), m_Store.LoadData<string>("text"), m_Store.LoadData<long>("long")));
        // A bool is kept as a number: true reads as 1, while a stored 2 does not count as true.
        Assert.Equal((true, 1, false), (m_Store.LoadData<bool>("on"), m_Store.LoadData<int>("on"), m_Store.LoadData<bool>("two")));
        // The ticks return exactly but the kind of time does not, so whoever saves UTC must
        // remember that it was UTC.
        Assert.Equal((time.Ticks, DateTimeKind.Unspecified), (m_Store.LoadData<DateTime>("time").Ticks, m_Store.LoadData<DateTime>("time").Kind));
        Assert.Equal(
            (Kind.Magnet, Kind.Magnet, Kind.None),
            (m_Store.LoadData<Kind>("kind"), m_Store.LoadData<Kind>("KIND"), m_Store.LoadData<Kind>("missing")));
        // A missing text loads as "" and not as null. Loading a key must not create it, which is
        // why HasKey is asked after the loads.
        Assert.Equal((0, "", default), (m_Store.LoadData<int>("missing"), m_Store.LoadData<string>("missing"), m_Store.LoadData<DateTime>("missing")));
        Assert.False(m_Store.HasKey("missing"));
    }

    [Fact]
    public void KeyListKeepsTheFirstPlaceAndTheLastKind()
    {
        m_Store.SaveData("PLAYER_COIN", 5);
        m_Store.SaveData("SOUND_ON", true);
        m_Store.SaveData("PLAYER_COIN", "text");
        m_Store.SaveData("gone", 1);
        m_Store.RemoveKey("gone");
        // PLAYER_COIN was a number first and a text last: it keeps its place before SOUND_ON but
        // gets the 2 of a text. The 3 is a bool, and "gone" has left the list. Kinds are written
        // as numbers, so renumbering typeData would give stored lists another meaning.
        Assert.Equal(
            """{"ListKeyPlayerKey":[{"type":2,"key":"PLAYER_COIN"},{"type":3,"key":"SOUND_ON"}]}""",
            m_World.Prefs.GetString("ListDataPlayerCloud"));
    }

    [Fact]
    public void WhatCannotBeSavedChangesNothing()
    {
        // ToArray takes a copy, so that later changes to the keys can't show up in it.
        var before = m_World.Prefs.Keys.ToArray();
        // Contains is used because .NET adds the parameter's name to the message of an
        // ArgumentNullException. Both values must be refused before anything is written, so
        // neither the key nor an entry in the list may appear.
        Assert.Contains("Cannot save null for key 'a'.", Assert.Throws<ArgumentNullException>(() => m_Store.SaveData("a", null!)).Message);
        Assert.Equal("Unsupported cloud save type: Decimal", Assert.Throws<ArgumentException>(() => m_Store.SaveData("a", 1m)).Message);
        Assert.Equal(before, m_World.Prefs.Keys);
    }

    /// <summary>
    /// Null stands for a key that the registry doesn't know. Some cases differ little: "task
    /// 3isReady" is a bool but "isReady" alone is unknown, a further "Amount" turns the text
    /// UseBoostersboosterReward into a number, JourneyClaimed7 is a bool but JourneyClaimedLevels a
    /// text, and "player_coin" fails by its case.
    /// </summary>
    [Theory]
    [InlineData("PLAYER_COIN", typeData.Int)]
    [InlineData("SuggestUnlock", typeData.Bool)]
    [InlineData("UndoAmount", typeData.Int)]
    [InlineData("NoneAmount", null)]
    [InlineData("CompleteLevelcurrentAmount", typeData.Int)]
    [InlineData("WatchAds_usedToday", typeData.Bool)]
    [InlineData("UseBoostersboosterReward", typeData.String)]
    [InlineData("UseBoostersboosterRewardAmount", typeData.Int)]
    [InlineData("task 3isReady", typeData.Bool)]
    [InlineData("isReady", null)]
    [InlineData("isClaimed", null)]
    [InlineData("JourneyClaimedLevels", typeData.String)]
    [InlineData("JourneyClaimed7", typeData.Bool)]
    [InlineData("MissionStage_Progress_2", typeData.Int)]
    [InlineData("STATE_GAME_JSON", null)]
    [InlineData("FlagSyncKey", null)]
    [InlineData("player_coin", null)]
    [InlineData("", null)]
    public void RegistryKnowsTheKindOfAKey(string key, typeData? kind) =>
        Assert.Equal(kind, CloudSaveKeyConst.TryGetValueType(key, out var found) ? found : null);

    /// <summary>What players have saved keeps its name and its kind, whatever becomes of the class that uses it.</summary>
    [Theory]
    [InlineData(typeData.Int, """
        ArenaRace_BotBoostMinutes ArenaRace_PendingDayRewardRank ArenaRace_UserScore ArenaRace_UserStreak BaseLevelActiveJourney
        CardStreak_CurrentExp CardStreak_TargetIndex CardStreak_WinStreak ChooseTopicAmount CoinMania_Score CompleteLevelcoinRewardAmount
        CompleteLevelcurrentAmount CompletedluckySpintargetAmount CurrenIndexLevel CurrentLanguageIndex CurrentTaskIndex
        DoubleSale_PopupCount FakeLB_PendingWeekRewardRank FakeLB_PreviousWeekUserRank FakeLB_UserScore FreeTask0ClaimsToday
        HourlyGift_ClaimsToday JokerAmount JourneyActiveBG KeyAmountDayLogin KeyAmountDayLoginInWeek Leaderboard_LastMonthScore
        Leaderboard_UserScore MAX_HEARTS MagnetAmount MissionStage_HighestUnlockedStage MissionStage_Phase MissionStage_Progress_M1
        PLAYER_COIN PLAYER_HEART PiggyBankCoin PlayerDeeds ProfileClimbingWins ProfileHelpsMade ProfileHelpsReceived ProfileNumberFirtTryWin
        ProfilePropellerMaxStreak ProfileZeltoAlbuml ProfileZeltoRushWins ProfileZeltoStreakWins RaceStreak_ActiveRound
        RaceStreak_AwaitingRoundStart RaceStreak_CheckpointStep RaceStreak_CurrentStep RaceStreak_DisplaySurvival_0
        RaceStreak_DisplaySurvival_1 RaceStreak_DisplaySurvival_2 RaceStreak_DisplaySurvival_3 RaceStreak_DisplaySurvival_4
        RaceStreak_DisplaySurvival_5 RaceStreak_DisplaySurvival_6 RaceStreak_DisplaySurvival_7 RealCurrenIndexLevel RewardUse RewardUseSlot
        SeasonPass_BonusBoxCoin SeasonPass_BonusBoxPendingResource SeasonPass_CurrentResource SeasonPass_EndedMonth
        SeasonPass_LastRecyclePeriodId SkyStreak_CheckpointStreak SkyStreak_CurrentStreak SkyStreak_HighestStreak SpinCountToday
        UseBoostersunlimitLifeTime WatchAdsboosterRewardAmount has_asked_for_rating limitedPackActivationCount limitedPackConsecutiveLose
        """)]
    [InlineData(typeData.Long, """
        EndTimeUseReward EndTimeUseRewardBuySlot KeyLastTimeLogin KeyRealDateTime LAST_HEART_TIME UNLIMITED_END_TICKS UNLIMITED_FROM_TICKS
        """)]
    [InlineData(typeData.String, """
        ArenaRace_DayEventStart ArenaRace_GrantedDayRewardDay ArenaRace_PendingDayRewardDay ArenaRace_RecycleFromDay
        CardStreakEventStartTime CoinMania_EventStart CollectZeltoboosterReward Collection_LeftSeasonJson Collection_PlayerSaveJson
        DoubleSale_LastFreeClaimDate DoubleSale_LastPurchaseDate DoubleSale_PopupDate EndlessOffer_CompletedAt EndlessOffer_WeekStart
        FakeLB_GrantedWeekRewardWeek FakeLB_LastUpdate FakeLB_PendingWeekRewardWeek FakeLB_RecycleFromWeekStart FakeLB_WeekEventStart
        FirstBuySaleClaimedProductIds FreeTask0ClaimsDate FreeTask0LastClaimUtc HolidayParty_Save HourlyGift_ClaimsDate
        HourlyGift_LastClaimUtc IAP3Sale_CycleStart IAP3Sale_NextAvailableTime IAP3Sale_PurchasedProductId IAP_WaitsSincemarrowick.basicpack
        JourneyClaimedLevels JsonBackCardConfigureKey KEY_JSON_DATA_ZELTO_RUSH LastLoginDate LastSpinDate Leaderboard_UserScoreMonth
        MissionStage_EventStartTime MissionStage_OffEndTime NewBackCard NewFrames PaidOrders ProfileAvatar ProfileFrame ProfileToken
        ProfileUserName ProfileUserNameFont RaceStreak_EventInstanceId RaceStreak_PendingLoseStartedUtc RaceStreak_RoundStartedUtc
        RaceStreak_SelectedTeamId SeasonPass_EventStartTime SeasonPass_LeftStartTime SkyStreak_EventStartTime install_date_cloud
        limitedPackLastActivationUtcDate limitedPackStartTime startedPackStartTime user_property_cloud
        """)]
    [InlineData(typeData.Bool, """
        AllowHaptics ArenaRace_EverRank1 ArenaRace_HasSeenInfo ArenaRace_HasSeenTutorial ArenaRace_WaitingForRecycle
        ArenaRace_WaitingForStart BoosterUndoConverted BoughtBasicPack BoughtBeginnerPack CardStreakUnlock CardStreak_Completed_0
        CoinMania_Claimed_0 CoinMania_HasCompletedIntroCycle CoinMania_HasPurchased CoinMania_WaitingForRecycle CollectZelto_usedToday
        EndlessOffer_Claimed_0 EndlessOffer_HasAnyPurchase FakeLB_WaitingForRecycle FirstIAP FirstOpenDailyReward FirstShowAdsInGame
        FirstShowInter HAPTIC_ON HaveAvatar2 HaveUserNameFontBP01 HaveUserNameFontDefault IAP3Sale_HasSeenPopupThisCycle
        IAP3Sale_IsCompleted IsAskNotify IsClaimMissionChest IsInitJourney IsUserLogin Is_Active_Halloween_Event_2026 JourneyClaimed7
        JourneySaveMigratedV3 JourneyUsingBG7 KeyAmountDayLoginPointReceived7 KeyFirtShowDailyLogin LOCK_ICE_UNLOCK MOD_KEY_LOCK_UNLOCK
        MOD_KEY_LOCK_UNLOCK_TUT MOD_LOCK_ICE_UNLOCK_TUT MOD_ODER_UNLOCK_TUT MOVE_PRAISE_GAME_PLAY MUSIC_ON MissionStage_ChestClaimed_1
        MissionStage_Claimed_1_2 MissionStage_HasSeenTutorial NOTIE_GAME_PLAY ODER_UNLOCK OPEN_PILE_TUT RaceStreak_ClaimedStep_7
        RaceStreak_FixedPersistenceKeys_v1 RaceStreak_FtueCompleted RaceStreak_HasFakeLoseAnimation RaceStreak_HasJoined
        RaceStreak_HasShowTutorial RaceStreak_InSession RaceStreak_IsChampion RaceStreak_PendingLose RaceStreak_UsedExtraTime
        RaceStreak_WaitingForRecycle RemoveAds SOUND_ON SeasonPass_Claimed_0_Free SeasonPass_HasPremium SeasonPass_HasSeenTutorial
        SeasonPass_WaitingForRecycle SkyStreak_Claimed_0 SkyStreak_CycleDone SkyStreak_InSession SkyStreak_WaitingForRecycle SuggestUnlock
        TutorialModeLockkey UndoUnlock UseBoostersisClaimed WatchAdsisCompleted migrated startedPackFinished
        """)]
    public void EarlierSavesStayReadable(typeData kind, string keys)
    {
        // A null separator splits at white space, so the line breaks and indents of the lists
        // don't matter. The key stands on both sides of the comparison only so that a failure
        // names it.
        foreach (var key in keys.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
            Assert.Equal((key, true, kind), (key, CloudSaveKeyConst.TryGetValueType(key, out var found), found));
    }

    [Fact]
    public void NoTwoValuesShareAKey()
    {
        var keys = CloudSaveKeyConst.All.Where(static key => !key.StaysHere).Select(static key => key.Key).ToList();
        // Distinct drops repeats, so the two lists are equal only if there were none.
        Assert.Equal(keys.Distinct(), keys);
    }

    /// <summary>A key that the registry doesn't know never comes back from the cloud.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(60)]
    public void RegistryKnowsWhatTheGameSaves(int level)
    {
        var game = new EventGame(level, "2026-03-02 10:00");
        game.World.Run(5);
        // The play comes before the check, because a key can be held against the registry only
        // once the game has saved it. The letters pass ten days, so values that change with the
        // date get their turn too.
        game.Play("W L W +1d R W +9d R");
        new SavedKeys().Check();
    }
}
