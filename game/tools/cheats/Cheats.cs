/*
 * Describes each tester action as data, which CheatUI turns into sheets and buttons. Plain entries
 * are made with new, while events go through Event, which locks their own cheats until the event
 * opens and adds shared ones. A button's action receives the typed number, and lambdas that take _
 * ignore it. Many effects go through shared helpers: Turn moves the one Clock that the entries
 * have in common, OnBoard closes the cheats and acts only while a level is being played, and
 * Forget deletes saved keys and then reloads the features.
 */
using System.Globalization;

namespace Marrowick;

/// <summary>
/// Everything that a tester can do to the game, feature by feature. A new feature adds its entry here. The steps behind the entries stand
/// in Cheats.Steps.cs.
/// </summary>
public static partial class Cheats
{
    /// <summary>
    /// The order is a rule: the album entry adds a name's index to
    /// RewardType.Collection_Pack_Bronze, so Bronze adds 0, Gold 2 and Royal 4. The names must stay
    /// in the order of those enum values, which have to follow each other without gaps. Moving a
    /// name here would leave its button handing out another pack, with no error from the compiler,
    /// as label and reward are tied by position alone.
    /// </summary>
    static readonly string[] s_Packs = ["Bronze", "Silver", "Gold", "Black", "Royal"];

    /// <summary>
    /// Each read builds a new array, so the managers must exist by then. Unlock levels and
    /// remaining-time methods such as SkyStreakManager.Ins.GetRemainingTime are bound to what is
    /// found at that moment; the lambdas look up Ins when they run. Clock cheats add up: 2 days
    /// ahead and then 3 make 5, until "Real time" sets the shift to zero. "Nearly midnight" at
    /// 21:00 turns the clock by 3 hours less 10 seconds, to 23:59:50. With 10 cards missing, "All
    /// but N cards" with 3 finds the first 7. Forget takes beginnings of keys, so a shorter string
    /// deletes more.
    /// </summary>
    public static CheatGroup[] All =>
    [
        new("Level", () => $"{Level.NumberText}, {Level.NextType}",
            ("Go to N", GoTo), ("Play N", Play), ("Win N levels", WinLevels),
            ("Win this level", _ => OnBoard(() => Board.WinCheat())), ("N moves left", LeaveMoves), ("Lose this level", _ => Lose()),
            ("Show a move", _ => OnBoard(Board.Suggestion.EventBoosterSuggest)),
            ("Previous level", _ => OnBoard(Board.PreLevelImmediate)), ("Next level", _ => OnBoard(Board.NextLevelImmediate)),
            ("Toggle arrows", _ => HighCanvas.Ins.Notices.Find<CheatButtons>()!.ToggleArrows()), ("Toggle bars", _ => OnBoard(HighCanvas.Ins.Notices.Find<CheatButtons>()!.ToggleBars))),

        new("Clock", () => Clock.Now.ToString("ddd d MMM yyyy, HH:mm:ss", CultureInfo.InvariantCulture),
            ("N hours ahead", n => Turn(TimeSpan.FromHours(n))),
            ("N days ahead", n => Turn(TimeSpan.FromDays(n))), ("N days back", n => Turn(TimeSpan.FromDays(-n))),
            ("Nearly midnight", _ => EndSoon(Clock.Now.Date.AddDays(1) - Clock.Now)), ("Real time", _ => Clock.Turned = TimeSpan.Zero)),

        new("Purse", () => $"{CurrencyManager.Ins.Coin} coins, {CurrencyManager.Ins.Heart} hearts",
            ("N coins", n => CurrencyManager.Ins.Add(n)), ("No coins", _ => CurrencyManager.Ins.Pay(CurrencyManager.Ins.Coin)),
            ("N boosters", n => Repeat(BoosterManager.Ins.Boosters, booster => booster.Amount = n)),
            ("No hearts", _ => CurrencyManager.Ins.LoseHeart(CurrencyManager.Ins.Heart)), ("All hearts", _ => CurrencyManager.Ins.PlusMaxHeart()),
            ("N min. unlimited", n => CurrencyManager.Ins.BeginInfinityHeart(n * 60))),

        new("Boosters", () => FirebaseManager.Ins.AllowNewRuleBuyBooster ? "if none is left, a tap buys one" : "if none is left, a popup asks first",
            ("Change that", _ => FirebaseManager.Ins.AllowNewRuleBuyBooster ^= true)),

        new("Home", () => "shows what is due",
            ("After a start", _ => ComeHome().StartGameFlowHomeUISequence()), ("After a win", _ => ComeHome().RewardAnimationSequence()),
            ("After a loss", _ => ComeHome().TryActiveIAPBundle()), ("New frame", _ => UserProfileManager.Ins.EarnFrame("Frame9")),
            ("New card back", _ => VisualGamePlayManager.Ins.NewBackCard = World.Current.Random.Of([.. VisualGamePlayManager.Ins.ListBackCardData])),
            ("Reset wheel", _ => Forget("SpinCountToday", "LastSpinDate"))),

        Event("Card streak", CardStreakManager.Ins.Config.LevelUnlock, CardStreakManager.Ins.GetRemainingTime, ["CardStreak"],
            () => $"{CardStreakManager.Ins.CurrentExp} points, prize {CardStreakManager.Ins.CurrentTargetIndex + 1}",
            ("N wins", n => Repeat(n, () => CardStreakManager.Ins.OnWin(new OnCompleteLevel(4)))), ("N points", n => CardStreakManager.Ins.AddEXP(n)),
            ("A loss", _ => CardStreakManager.Ins.OnLose(new OnLoseLevel()))),

        Event("Sky streak", SkyStreakManager.Ins.Config.LevelUnlock, SkyStreakManager.Ins.GetRemainingTime, ["SkyStreak_"],
            () => $"rung {SkyStreakManager.Ins.CurrentStreak}",
            ("N wins", n => Repeat(n, () => SkyStreakManager.Ins.OnWin(new OnCompleteLevel(4)))),
            ("A loss", _ => SkyStreakManager.Ins.OnLose(new OnLoseLevel()))),

        Event("Zelto rush", ZeltoRushManager.Ins.Config.LevelUnlock, ZeltoRushManager.Ins.GetRemainingTime, ["KEY_JSON_DATA_ZELTO_RUSH", "ZeltoRush_"],
            () => $"stage {ZeltoRushManager.Ins.Stage}, {ZeltoRushManager.Ins.Player.CurrenScore} "
                + $"of {ZeltoRushManager.Ins.StepOf(ZeltoRushManager.Ins.Stage)} wins",
            ("Start", _ => ZeltoRushManager.Ins.OpenState()),
            ("N wins", n => Repeat(n, () => ZeltoRushManager.Ins.PlayerAddScore(new OnCompleteLevel(4)))),
            ("Others win", _ => Turn(ZeltoRushManager.Ins.IsRacing ? ZeltoRushManager.Ins.LongestRace : TimeSpan.Zero))),

        Event("Mission stage", MissionStageManager.Ins.Config.LevelUnlock, MissionStageManager.Ins.GetRemainingTime, ["MissionStage_"],
            () => $"stage {MissionStageManager.Ins.HighestUnlockedStage}, pieces to take: {MissionStageManager.Ins.GetClaimableCount()}",
            ("N coins", n => CurrencyManager.Ins.Add(n)), ("N streak points", n => MissionStageManager.Ins.TryAddProgress(MissionStageMissionSlot.M2, n)),
            ("N rush stages", n => MissionStageManager.Ins.TryAddProgress(MissionStageMissionSlot.M3, n)),
            ("N super hard", n => MissionStageManager.Ins.TryAddProgress(MissionStageMissionSlot.M4, n))),

        Event("Climb", RaceStreakManager.Ins.FeatureUnlockLevel, RaceStreakManager.Ins.GetRemainingTime, ["RaceStreak_"],
            () => $"step {RaceStreakManager.Ins.CurrentStep}",
            ("Join", _ => RaceStreakManager.Ins.TryStart()), ("N wins", n => Repeat(n, () => RaceStreakManager.Ins.OnWin(new OnCompleteLevel(4)))),
            ("A loss", _ => FallFromClimb()), ("End the rest", _ => Turn(RaceStreakManager.Ins.GetRematchCooldownRemainingTime()))),

        Event("Arena race", ArenaRaceManager.Ins.Config.LevelUnlock, ArenaRaceManager.Ins.GetRemainingTime, ["ArenaRace_"],
            () => $"place {ArenaRaceManager.Ins.Rank()}, {ArenaRaceManager.Ins.User.Score} points",
            ("N wins", RaceInArena), ("A loss", _ => ArenaRaceManager.Ins.OnLose(new OnLoseLevel()))),

        Event("Season pass", SeasonPassManager.Ins.Config.LevelUnlock, SeasonPassManager.Ins.GetRemainingTime, ["SeasonPass_"],
            () => $"{SeasonPassManager.Ins.CurrentResource} coins of the month",
            ("N month's coins", EarnForPass), ("Next step", _ => ClimbPass()), ("Buy", _ => IAPManager.Ins.Effects[SeasonPassManager.Product]())),

        Event("Coin mania", CoinManiaManager.Ins.Config.LevelUnlock, CoinManiaManager.Ins.GetRemainingTime, ["CoinMania_"],
            () => $"{CoinManiaManager.Ins.Score} wins",
            ("N wins", n => Repeat(n, () => CoinManiaManager.Ins.OnWin(new OnCompleteLevel(4)))),
            ("Buy", _ => IAPManager.Ins.Effects[CoinManiaManager.Product]())),

        Event("Holiday party", HolidayPartyManager.Ins.Config.LevelUnlock, HolidayPartyManager.Ins.GetRemainingTime, ["HolidayParty_"],
            () => $"{HolidayPartyManager.Ins.TotalPoints} points, {HolidayPartyManager.Ins.Claimed} presents",
            ("Begin", _ => Turn(HolidayPartyManager.Ins.Config.EventStartUtc - Clock.UtcNow)),
            ("N topics", n => HolidayPartyManager.Ins.CountWin(new OnCompleteLevel(n)))),

        new("Halloween", () => $"{FirebaseManager.Ins.Halloween.Choice}, next level: {VisualGamePlayManager.ThemeOfToday}",
            ("On", _ => Dress("on")), ("Off", _ => Dress("off")), ("By date", _ => Dress("auto")),
            ("Start popup", _ => InSight(() => UIManager.Ins.OpenUI<HalloweenStartEvent>())),
            ("Next ice level", _ => PlayIce()), ("N hits on ice", n => OnBoard(() => Repeat(n, HitIce)))),

        new("Missions", () => $"{MissionManager.Ins.ClaimedMissions} claimed, gift {MissionManager.Ins.CurrentTaskIndex} is next",
            ("N for each mission", n => Repeat(MissionManager.Ins.Missions, mission => mission.Count(n))), ("Free gift", _ => Forget("FreeTask0")),
            ("Reset", _ => Forget("LastLoginDate"))),

        new("Daily gifts", () => $"day {DailyLoginManger.Ins.AmountDayLoginInWeek + 1} of 7, {DailyLoginManger.Ins.AmountDayLogin} in this round",
            ("Next day", _ => Turn(TimeSpan.FromDays(1))), ("N taken", n => DailyLoginManger.Ins.AmountDayLogin = n),
            ("Reset", _ => Forget("KeyAmountDayLogin", "KeyLastTimeLogin")), ("Hourly gift", _ => Forget("HourlyGift_"))),

        new("Journey", () => JourneyManager.Ins.CurrentGameBackground.Name,
            ("Take all", _ => Repeat(JourneyManager.Ins.Stages.TakeWhile(JourneyManager.IsReached).ToList(),
                stage => JourneyManager.Ins.ClaimReward(stage))),
            ("Reset", _ => Forget("Journey"))),

        Event("Album", CollectionManager.Ins.Config.MinLevel, CollectionManager.Ins.GetSeasonRemainingTime, ["Collection_"],
            () => $"{CollectionManager.Ins.CollectedCount} cards, {CollectionManager.Ins.StarPoints} stars",
            [.. s_Packs.Select((name, i) => ($"N {name}", (Action<int>)(n => TakePacks(n, RewardType.Collection_Pack_Bronze + i)))),
                ("N wild cards", n => TakePacks(n, CollectionPackType.WildCard.AsReward(), CollectionPackType.WildCardGold.AsReward())),
                ("Open all unseen", _ => OpenPacks()), ("One album", _ => FindCards(MissingInAlbum())),
                ("All but N cards", n => FindCards(MissingCards().SkipLast(n)))]),

        new("Ranking of the week", () => $"place {FakeLeadeboardManager.Ins.GetUserGlobalRank()}, {FakeLeadeboardManager.Ins.User.Score} points",
            ("N points", n => FakeLeadeboardManager.Ins.AddScore(n)),
            ("Ends soon", _ => EndSoon(FakeLeadeboardManager.Ins.GetCurrentWeekEnd() - SeverTime.Now)), ("Reset", _ => Forget("FakeLB_"))),

        new("Ranking of the month", () => $"{LeaderboardManager.Score} points",
            ("N points", n => LeaderboardManager.Ins.AddScore(n)), ("Ends soon", _ => EndSoon(LeaderboardManager.Left)),
            ("N more players", n => _ = TestPlayers.Seed(n)), ("Board of N", TestPlayers.ShowBoard),
            ("Load again", _ => Forget("Leaderboard_GlobalC", "Leaderboard_CountryC"))),

        new("Offers", () => $"piggy bank {IAPManager.Ins.PiggyBankCoin}",
            ("N to the pig", n => IAPManager.Ins.AddPiggyBank(n)), ("Reset starter", _ => Forget("startedPack", "BoughtBasicPack")),
            ("Limited pack", _ => IAPManager.Ins.ActivateLimitedPack()), ("Reset first buys", _ => Forget("FirstBuySaleClaimedProductIds")),
            ("Three packs", _ => Forget("IAP3Sale_")), ("Double sale", _ => BeginDoubleSale())),

        new("Endless offer", () => $"step {EndlessOfferManager.Ins.GetActiveStepIndex() + 1}",
            ("Take N steps", n => Repeat(n, TakeStep)),
            ("Ends soon", _ => EndSoon(EndlessOfferManager.Ins.GetWeekRemainingTime())), ("Reset", _ => Forget("EndlessOffer_"))),

        new("Orders", () => Orders is "" ? "none yet" : $"{Orders.Length} characters long",
            ("Copy the list", _ => World.Current.Keys.Copied = Orders), ("Damage it", _ => Orders = "{"), ("Empty the list", _ => Orders = "")),

        new("Ads", () => $"{(GameManager.RemoveAds ? "none" : "on")}, rewarded ads {(GameManager.Ins.OffAdsReward ? "pay at once" : "are shown")}",
            ("Toggle ads", _ => GameManager.RemoveAds ^= true), ("Toggle rewarded ads", _ => GameManager.Ins.OffAdsReward ^= true),
            ("Ads in levels", _ => FirebaseManager.Ins.DataShowAdsInternIngamePlay.ActiveShowInterInGame ^= true)),

        new("App store", () => AppStore.IsAvailable ? "available" : "not available", ("Toggle store", _ => AppStore.IsAvailable ^= true),
            ("New version", _ => InSight(() => AppUpdateNotice.Ins.ShowCustomUpdateNotice(false))), ("Ask for stars", _ => AppStore.AskForReview())),

        new("Level files", () => Level.BuildSave ? "levels come from the editor's files" : "levels come with the game",
            ("Switch files", _ => Level.BuildSave ^= true), ("Write all", _ => WriteLevels()),
            ("Copy the path", _ => World.Current.Keys.Copied = LevelDataJsonUtility.GetPersistentLevelFolderFullPath())),

        new("Player", () => $"{Save.DataPlayer.ListKeyPlayerKey.Count} things are saved",
            ("Start again", _ => App.Restart(World.Current)), ("Empty the cloud", _ => Save.ClearAllData()), ("Forget all", _ => ForgetAll())),
    ];

    /// <summary>Returns the cheats of an event, including those that all events share. An event with a broken file has none.</summary>
    /// <param name="opens">Number of levels that must be won before the event opens.</param>
    /// <param name="keys">Beginnings of the keys under which the event is saved.</param>
    static CheatGroup Event(string name, int opens, Func<TimeSpan> left, string[] keys, Func<string> state,
        params (string Name, Action<int> Do)[] cheats)
    {
        // An event that can't open ends here, before left, state, keys or cheats are used, so
        // neither a refresh nor a press calls into the event. The result has an empty Cheats
        // array, for which CheatUI lays out no button rows. The test must come first: otherwise
        // "First time" would take opens as a level number to save and win.
        if (opens >= EventConfig.Never) return new(name, static () => "never opens");
        // The caller's cheats pass through WhenOpen, but the shared three don't: "First time" has
        // to work before the event is open. With opens = 20, a gated cheat needs an IndexLevel of
        // 20 or more, else a toast names level 21. "First time" saves index 19, deletes the keys
        // and then wins one level, so the event meets its opening win without its old data. A
        // remaining time of 2 days, 3 hours and 5 minutes reads "2d 03h 05m left"; zero or less
        // reads "closed", and "Ends soon" then changes nothing.
        return new(name, () => $"{state()}, {(left() > TimeSpan.Zero ? $"{left():d'd 'hh'h 'mm'm'} left" : "closed")}",
            [.. cheats.Select(cheat => (cheat.Name, WhenOpen(opens, cheat.Do))),
                ("Ends soon", _ => EndSoon(left())), ("Reset", _ => Forget(keys)), ("First time", _ => MeetFirst(opens, keys))]);
    }
}
