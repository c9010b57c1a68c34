namespace Marrowick;

/// <summary>All that the features have to show at home, in the order in which it comes. A new feature's step goes in its place.</summary>
static class HomeSteps
{
    static HomeUI Home => UIManager.Ins.GetUI<HomeUI>();
    static SeasonPassManager Pass => SeasonPassManager.Ins;

    static HomeStep Open<T>(string name, Func<bool> isDue) where T : UICanvas, new() => new(name, isDue, () => UIManager.Ins.OpenUI<T>());

    /// <summary>Step for the end of an event, where no win counts until the player has seen it. At most three screens come first.</summary>
    static HomeStep End(string name, Func<bool> isDue, Action show) => new(name, isDue, show) { MostBefore = 3 };

    static HomeStep End<T>(string name, Func<bool> isDue) where T : UICanvas, new() => End(name, isDue, () => UIManager.Ins.OpenUI<T>());

    static HomeStep Here(string name, Func<bool> isDue, Action play) => new(name, isDue, play) { PlaysHere = true };

    /// <param name="count">Called before the offer opens, to note that it was shown.</param>
    static HomeStep Offer<T>(string name, Func<bool> isDue, Action count) where T : UICanvas, new() =>
        new(name, isDue, count + (() => UIManager.Ins.OpenUI<T>())) { IsOffer = true, MostBefore = 3 };

    /// <summary>Something that was paid for earlier or came with a gift code, and has arrived by itself.</summary>
    public static readonly HomeStep Purchase = new("purchase", () => IAPManager.Ins.HasUnseen, () => IAPManager.Ins.ShowUnseen());

    /// <summary>A season pass that was paid for and has arrived by itself. It has a great moment of its own.</summary>
    public static readonly HomeStep BoughtPass = new("bought season pass", () => Pass.IsBoughtUnseen, SeasonPassPremiumPurchaseDoneUI.ShowBought);

    /// <summary>A frame that a level, an event or the season pass has brought.</summary>
    public static readonly HomeStep NewFrame = new("new frame", () => UserProfileManager.Ins.NewFrames.Count > 0, NewFrameUI.ShowAll);

    static readonly HomeStep s_NewBackCard = Open<UnLockBackCardUI>("new card back", () => VisualGamePlayManager.Ins.NewBackCard != null);

    static readonly HomeStep s_CardStreak = Here("card streak", () => CardStreakBar.HasNews, () => Home.StreakBar.PlayWin());

    /// <summary>Prize of the card streak. It comes when the player has seen the bar fill up.</summary>
    public static readonly HomeStep CardStreakPrize = new("prize of the card streak", () => CardStreakBar.HasPrize, () => Home.StreakBar.ShowPrize())
    { Pause = .6f };

    /// <summary>A new place or a gift of the journey. It also comes at the next start, if the player left right after the win.</summary>
    static readonly HomeStep s_Journey = new("journey", () => JourneyManager.Ins.Arrived != null, JourneyUI.ShowArrival);

    static readonly HomeStep s_SkyStreakChest = new("sky streak chest", () => SkyStreakManager.Ins.HasArrived, SkyStreakUI.ShowArrival);

    /// <summary>News of the album: packs, prizes of full albums, and seasons that begin or end. One leads to the next.</summary>
    public static readonly HomeStep Album = new("album", () => CollectionNews.IsDue, CollectionNews.Show);

    /// <summary>Lessons of streaks that the last win has opened. They also come at the next start, if the player left before.</summary>
    static readonly HomeStep[] s_StreakLessons =
    [
        Open<SkyStreakUI>("sky streak lesson", () => SkyStreakManager.Ins.NeedShowTutorial) with { CallsHome = true },
        Open<CardStreakUI>("card streak lesson", () => CardStreakManager.Ins.NeedShowTutorial) with { CallsHome = true },
    ];

    static readonly HomeStep s_PassLesson = Open<SeasonPassUI>("season pass lesson", () => Pass.NeedShowTutorial);

    /// <summary>
    /// Lights up the button of the season pass, once the player has seen what the first win brought. A tap on it leads on to the pass.
    /// </summary>
    static readonly HomeStep s_PassIsHere = new("way to the season pass", () => Pass.NeedShowTutorial, () =>
    {
        var button = Home.Find<SeasonPassButton>()!;
        SpotlightUI.Show(button, "Pass_Here", button.Click);
    })
    { Pause = 1.5f };

    static readonly HomeStep s_RushWin = Here("win in the rush", () => ZeltoRushManager.Ins is { HasWinToShow: true, Data.PlayerWin: false },
        () => Home.Find<ZeltoRushButton>()!.ShowWin());

    /// <summary>The chest of a race that the player has won. They see the end of the race first.</summary>
    static readonly HomeStep s_RushChest = Open<ZeltoRushUI>("chest of the rush", () => ZeltoRushManager.Ins.Data.PlayerWin);

    /// <summary>Pay for missions of an earlier day. The keeper asks for this step himself, as a day may begin while home is open.</summary>
    public static readonly HomeStep PaidLate =
        Here("missions of an earlier day", () => MissionManager.Ins.PaidLate.Count > 0, () => Home.Buttons.Missions.PayLate());

    static readonly HomeStep s_CoinsLeft = new("end of coin mania", () => CoinManiaManager.Ins.WaitingForRecycle, CoinManiaUI.ClaimRest);

    /// <summary>The chest of a completed jigsaw, if the player left before it opened.</summary>
    public static readonly HomeStep JigsawChest =
        new("chest of a jigsaw", () => MissionStageManager.Ins.PendingChestStageIndex > 0, MissionStageUI.OpenChest);

    /// <summary>The first daily gift. It waits for a moment, because home itself is new to the player, too.</summary>
    static readonly HomeStep s_FirstGift = Open<DailyLoginUI>("first daily gift", () => DailyLoginUI.NeedShowTutorial) with { Pause = 1.5f };

    static readonly HomeStep s_ThreePacks =
        Offer<IAP3SaleUI>("sale of three packs", () => IAP3SaleManager.Ins.IsPopupDue, () => IAP3SaleManager.Ins.MarkPopupSeen());

    static readonly HomeStep s_DoubleSale =
        Offer<DoubleSaleUI>("double sale", () => DoubleSaleManager.Ins.IsPopupDue, () => DoubleSaleManager.Ins.CountPopup());

    static readonly HomeStep s_FreePack = new("free pack of the double sale", () => DoubleSaleManager.Ins.IsFreePopupDue, DoubleSaleUI.ClaimFree);

    /// <summary>Everything that was paid for or won: nothing keeps it waiting.</summary>
    static readonly HomeStep[] s_Prizes =
    [
        Purchase, BoughtPass, s_CoinsLeft, CardStreakPrize, s_Journey, s_SkyStreakChest, s_RushChest, JigsawChest, NewFrame, Album, s_NewBackCard,
    ];

    /// <summary>Number of screens for what is left of a season that is over: one for all, then one each for packs and wild cards.</summary>
    static int ScreensOfGifts
    {
        get
        {
            var gifts = Pass.GetAggregatedUnclaimedRewards();
            var hasPacks = gifts.Any(static gift => gift.Type.IsPack() && gift.Type < RewardType.Collection_Pack_WildCard);
            var hasWildCards = gifts.Any(static gift => gift.Type >= RewardType.Collection_Pack_WildCard);
            return (gifts.Count > 0 ? 1 : 0) + (hasPacks ? 1 : 0) + (hasWildCards ? 1 : 0);
        }
    }

    /// <summary>
    /// Ends of events, and the season that follows one. They come early, because no win counts in an event until the player has seen its
    /// end.
    /// </summary>
    static readonly HomeStep[] s_Ends =
    [
        Open<SeasonPassStartUI>("new season", () => Pass.HasWinSinceRecycleClaim), // in any case, because the player was told so
        End("end of a season", () => Pass.WaitingForRecycle, SeasonPassEndUI.ShowEnd) with { Followed = () => ScreensOfGifts },
        End<SkyStreakUI>("end of the sky streak", () => SkyStreakManager.Ins.WaitingForRecycle),
        End("end of the week", () => WeekBoard.HasEnded, WeekEndUI.ShowEnd),
        End<ZeltoRushUI>("lost race of the rush", () => ZeltoRushManager.Ins.Data.PlayerLose) with { Followed = () => 1 }, // next invitation
        End<MissionStageUI>("end of the mission stage", () => MissionStageManager.Ins.CurrentPhase == MissionStageEventPhase.WaitingForFinish)
            with { Followed = () => 2 }, // a chest, maybe with a pack
        End("end of the climb", () => RaceStreakManager.Ins.IsWaitingForRecycle, RaceStreakButton.ShowClimb) with { Followed = () => 1 }, // next invitation
    ];

    /// <summary>Introduces the holiday party. Topics earn points for it from the first day on, so it also comes behind a prize.</summary>
    static readonly HomeStep s_Party = Open<HolidayPartyIntroUI>("holiday party", () => HolidayPartyManager.Ins.CanShowIntro) with { MostBefore = 2 };

    /// <summary>What was neither paid for nor just won, and loses no win while it waits: mostly what is new, and how it works.</summary>
    static readonly HomeStep[] s_CanWait = Array.ConvertAll<HomeStep, HomeStep>(
    [
        Open<HolidayPartyEndSummaryUI>("end of the holiday party", () => HolidayPartyManager.Ins.CanShowEndSummary),
        Open<ConvertedBooster>("hints became undos", () => BoosterManager.Ins.NeedConvertSuggestPopup()),
        Open<ArenaRacePopupUI>("arena lesson", () => ArenaRaceManager.Ins.NeedShowTutorial) with { CallsHome = true },
        Open<MissionStageUI>("mission stage lesson", () => MissionStageManager.Ins.NeedShowTutorial) with { CallsHome = true },
        s_FirstGift,
        Open<PopupZeltoRushUI>("rush lesson", () => ZeltoRushManager.Ins.NeedShowTutorial),
    ], static step => step with { MostBefore = 0 });

    /// <summary>The greeting at Halloween. The board is dressed from the first day on, so it also comes behind a screen or two.</summary>
    static readonly HomeStep s_Halloween = Open<HalloweenStartEvent>("halloween", () => VisualGamePlayManager.IsHalloweenNew) with { MostBefore = 2 };

    public static readonly HomeStep[] AtStart =
    [
        s_RushWin,
        s_CardStreak,
        .. s_Prizes,
        s_FreePack,
        .. s_Ends,
        End<ArenaRaceUI>("awaited end of the arena race", () => ArenaRaceManager.Ins.IsEndAwaited) with { Followed = () => 2 }, // a chest and a pack
        s_PassLesson,
        .. s_StreakLessons.Select(static step => step with { MostBefore = 2 }), // these events run already, and a later start wouldn't explain them
        s_Party,
        .. s_CanWait,
        s_Halloween,
        new("newer version", () => !AppUpdateNotice.Ins.HomeUpdateGateDone, () => AppUpdateNotice.Ins.TryRunHomeUpdateGate()),
        s_DoubleSale,
    ];

    public static readonly HomeStep[] AfterWin =
    [
        s_CardStreak,
        Here("won coins", () => Home.WinActionCoin != null, () => Home.ShowWonCoins()),
        Here("coins of the month", () => Pass.ResourceWaitingForAnimation > 0, () => Home.Find<SeasonPassButton>()!.Receive()),
        Here("points of the party", () => HolidayPartyManager.Ins.PointsToShow > 0, () => Home.Find<HolidayPartyButton>()!.Receive()),
        Here("points of the arena", () => ArenaRaceManager.Ins.ScoreWaitingForAnimation > 0, () => Home.Find<ArenaRaceButton>()!.Receive()),
        s_RushWin,
        .. s_Prizes,
        .. s_Ends,
        End<ArenaRaceUI>("end of the arena race", () => ArenaRaceManager.Ins.IsWaitingForRecycle), // at a start, only an awaited end comes
        s_PassIsHere,
        .. s_StreakLessons,
        s_Party,
        .. s_CanWait,
        s_Halloween,
        Open<RaceStreakPopUpUI>("climb", () => RaceStreakManager.Ins.IsInvitationDue) with { MostBefore = 0 },
        Offer<StartedPackUI>("starter pack", () => IAPManager.Ins.IsStartedPackDue, () => IAPManager.Ins.ActivateStartedPack()),
        s_ThreePacks,
        s_DoubleSale,
    ];

    /// <summary>Steps for a player who left a level without winning it.</summary>
    public static readonly HomeStep[] AfterLeaving =
    [
        Purchase,
        BoughtPass,
        NewFrame,
        Offer<LimitedPackUI>("limited pack", () => IAPManager.Ins.IsLimitedPackDue, () => IAPManager.Ins.ActivateLimitedPack()),
        s_ThreePacks,
        s_DoubleSale,
        s_FreePack,
        s_FirstGift,
    ];

    public static IEnumerable<HomeStep> All => AtStart.Concat(AfterWin).Concat(AfterLeaving);
}
