/*
 * Sets up game states over a running level so that the bars and popups can be pictured. A page
 * method first calls InLevel, which starts the app, loads a level and forces its type. It then
 * changes the shared manager singletons, opens or refreshes a screen, and lets world.Run pass
 * enough time for the wanted moment. State must be set before the screen is configured or
 * refreshed, and the last Run decides which moment is left standing.
 */
namespace Marrowick.Gallery;

/// <summary>The bars of a level and everything that opens over the board.</summary>
static class HudPages
{
    [Page("hud-normal", TypeLevel.Normal)]
    [Page("hud-hard", TypeLevel.Hard)]
    [Page("hud-superhard", TypeLevel.SupperHard)]
    static void Bars(World world, TypeLevel type)
    {
        InLevel(world, type);
        var boosters = BoosterManager.Ins.Boosters;
        // Amounts become 3, 2 and 1 for the first three boosters, so the list must hold at least
        // three. They are set before UpdateBoosterDisplay, which is asked to show them.
        for (var i = 0; i < 3; i++) boosters[i].Amount = 3 - i;
        StreakManager.Ins.Restore(true, 4, 2, 3);
        UIManager.Ins.GetUI<GameplayUI>().UpdateBoosterDisplay();
        world.Run(.5f);
    }

    /// <summary>
    /// Level 4 keeps locked the boosters whose BoosterLevelUnlock is 4 or more, by the test in
    /// InLevel.
    /// </summary>
    [Page("hud-locked")]
    static void Locked(World world) => InLevel(world, number: 4);

    [Page("hud-no-banner")]
    static void NoBanner(World world)
    {
        InLevel(world);
        GameManager.RemoveAds = true;
        UIManager.Ins.GetUI<GameplayUI>().BottomPositionUpdate();
        // The count and the display are set apart, so both need the same 7.
        GamePlayManager.Ins.Counts.currentStep = 7;
        UIManager.Ins.GetUI<GameplayUI>().ChangeStep(7);
        world.Run(.6f);
    }

    [Page("hud-ad-soon")]
    static void AdSoon(World world)
    {
        InLevel(world);
        MaxManager.Ins.Initialize(() => { });
        world.Run(5);
        GamePlayManager.Ins.AdBreaks.ResumeCountDownAds(new CurrenStateGame { CheckAdsMove = true, SaveQuit = true, MoveAdsTime = 12 });
        world.Run(.6f);
    }

    [Page("hud-intro-hard", TypeLevel.Hard)]
    [Page("hud-intro-superhard", TypeLevel.SupperHard)]
    static void HardIntro(World world, TypeLevel type)
    {
        InLevel(world, type);
        UIManager.Ins.GetUI<GameplayUI>().Warn(type);
        world.Run(.7f);
    }

    /// <summary>
    /// Two moments of one sequence: .9 seconds stops early, 3.4 seconds goes on to the popup. The
    /// values after the name fill the parameters after world, in order.
    /// </summary>
    [Page("win-cheer", .9f, TypeLevel.Normal)]
    [Page("win-popup", 3.4f, TypeLevel.Normal)]
    [Page("win-popup-hard", 3.4f, TypeLevel.Hard)]
    [Page("win-popup-superhard", 3.4f, TypeLevel.SupperHard)]
    static void Win(World world, float seconds, TypeLevel type)
    {
        InLevel(world, type);
        StreakManager.Ins.Restore(true, 6, 2, 1);
        UIManager.Ins.OpenUI<WinUI>().Configure(GamePlayManager.Ins.WinCoins, 24);
        world.Run(seconds);
    }

    [Page("win-lesson")]
    static void WinLesson(World world)
    {
        InLevel(world, number: 1);
        GamePlayManager.Ins.WinCheat();
        world.Run(3.4f);
    }

    [Page("out-of-moves", 0)]
    [Page("out-of-moves-loss", 1)]
    [Page("out-of-moves-limit", 2)]
    [Page("out-of-moves-close", 3)]
    [Page("out-of-moves-stuck", 4)]
    static void OutOfMoves(World world, int page)
    {
        InLevel(world, TypeLevel.Hard);
        // The page number picks a state that has to stand before Configure runs: 2 sets the day's
        // reward count to 3, while 3 and 4 empty docks and the pack.
        if (page == 2) FirebaseManager.Ins.RewardAOMInday = 3;
        var docks = TableManager.Ins.ListDockUnlock;
        // GetRange(1, 3) takes docks 1, 2 and 3 and leaves dock 0 filled, so it needs at least
        // four docks. Page 4 clears the whole list.
        if (page >= 3) (page == 3 ? docks.GetRange(1, 3) : docks).ForEach(static dock => dock.Clear());
        if (page >= 3) TableManager.Ins.Pack.ListData.Clear();
        var screen = UIManager.Ins.OpenUI<OutOfMoveUI>();
        screen.Configure();
        world.Run(.6f);
        // The tap waits for the first .6 seconds, so the popup has had time to come in before its
        // close button is used.
        if (page == 1) world.Tap(screen.Find<PopupFrame>()!.CloseButton);
        world.Run(.6f);
    }

    [Page("lose", TypeLevel.Normal)]
    [Page("lose-hard", TypeLevel.Hard)]
    static void Lose(World world, TypeLevel type)
    {
        InLevel(world, type);
        GamePlayManager.Ins.GiveUp();
        world.Run(1);
    }

    [Page("pause", false)]
    [Page("pause-replay", true)]
    static void Pause(World world, bool replay)
    {
        InLevel(world);
        var screen = UIManager.Ins.GetUI<PauseUI>();
        screen.Open();
        world.Run(.6f);
        // Takes the last active text button of the open screen; with none active, Last would
        // throw.
        if (replay) world.Tap(screen.All<TextButton>().Last(button => button.Active));
        world.Run(.6f);
    }

    [Page("hearts")]
    static void Hearts(World world)
    {
        InLevel(world);
        CurrencyManager.Ins.Heart = 0;
        UIManager.Ins.OpenUI<LiveOutUI>();
        world.Run(1);
    }

    [Page("booster-buy", BoosterType.Magnet)]
    static void BuyBooster(World world, BoosterType type)
    {
        InLevel(world);
        UIManager.Ins.OpenUI<BuyBoosterUI>().Configure(BoosterManager.Ins.GetBooster(type)!);
        world.Run(1);
    }

    [Page("booster-new", BoosterType.Joker)]
    static void NewBooster(World world, BoosterType type)
    {
        InLevel(world);
        UIManager.Ins.OpenUI<BoosterUnlockUI>().Configure(BoosterManager.Ins.GetBooster(type)!);
        world.Run(2);
    }

    [Page("booster-converted")]
    static void Converted(World world)
    {
        InLevel(world);
        UIManager.Ins.OpenUI<ConvertedBooster>();
        world.Run(1);
    }

    [Page("extra-dock")]
    static void ExtraDock(World world)
    {
        InLevel(world);
        UIManager.Ins.OpenUI<BuySlotUI>();
        world.Run(1);
    }

    [Page("combo-intro")]
    static void ComboIntro(World world)
    {
        InLevel(world, number: 4);
        UIManager.Ins.OpenUI<CardStreakIntro>().ConfigStart();
        world.Run(4.5f);
    }

    /// <summary>
    /// Takes the level number as players count it, from 1, and hands on number - 1 as the index: 24
    /// becomes 23. Callers start 1.6 seconds into the run.
    /// </summary>
    internal static void InLevel(World world, TypeLevel type = TypeLevel.Normal, int number = 24)
    {
        App.StartAtHome(world, number - 1);
        world.Run(.6f);
        LevelManager.Ins.IndexLevel = number - 1;
        // The test is strict: at number 24 a booster with BoosterLevelUnlock 23 is unlocked, and
        // one with 24 is not.
        foreach (var booster in BoosterManager.Ins.Boosters) booster.Unlock = booster.BoosterLevelUnlock < number;
        GamePlayManager.Ins.LoadLevel(number - 1, false);
        // CurrenLevel is replaced by the result of CloneLevel before Type is written, so the write
        // doesn't go straight to the object held until then.
        LevelManager.Ins.CurrenLevel = LevelDataJsonUtility.CloneLevel(LevelManager.Ins.CurrenLevel!);
        LevelManager.Ins.CurrenLevel.Type = type;
        GamePlayManager.Ins.SetActive(true);
        UIManager.Ins.CloseUI<HomeUI>();
        HomeTab.Ins.SetActive(false);
        GameManager.Ins.ChangeState(GameState.Play);
        GamePlayManager.Ins.ChangeState(StateGamePlay.Play);
        // Gets the same type as the level above, so that bars and level agree.
        UIManager.Ins.GetUI<GameplayUI>().Configure(type);
        world.Run(1);
    }
}
