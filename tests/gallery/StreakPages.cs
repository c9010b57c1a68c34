/*
 * Draws the card streak and the sky streak as they grow, pay out, are at risk and end. After fixes
 * the clock, starts at home and plays wins; InLevel starts in a level, refreshes both events and
 * plays wins there. Pages then open a screen or go through the taps that lead to a loss. The level
 * passed in also decides how many wins are played and which further races join in.
 */
namespace Marrowick.Gallery;

/// <summary>Card streak and sky streak: progress, warnings, and their end.</summary>
static class StreakPages
{
    [Page("card-streak", 3)]
    [Page("card-streak-new", 0)]
    [Page("card-streak-done", 900)]
    static void Cards(World world, int wins)
    {
        After(world, 18, wins);
        // Claims until null comes back, so the screen opens with no reward waiting. The loop
        // relies on ClaimRewardLogic returning null in the end, even after 900 wins.
        while (CardStreakManager.Ins.ClaimRewardLogic() != null) { }
        UIManager.Ins.OpenUI<CardStreakUI>();
        world.Run(1.5f);
    }

    [Page("card-streak-rules")]
    static void Rules(World world)
    {
        After(world, 18, 2);
        UIManager.Ins.OpenUI<CardStreakUI>().Introduce();
        world.Run(4);
    }

    [Page("sky-streak", 10)]
    [Page("sky-streak-new", 0)]
    [Page("sky-streak-top", 60)]
    static void Sky(World world, int wins)
    {
        After(world, 29, wins);
        // The pages with 10 and 60 wins claim the first milestone, index 0; the one with no wins
        // has nothing to claim.
        if (wins > 4) SkyStreakManager.Ins.ClaimMilestoneLogic(0);
        UIManager.Ins.OpenUI<SkyStreakUI>();
        world.Run(1.5f);
    }

    /// <summary>The ladder when the last win has led to a chest, with one prize or with several.</summary>
    [Page("sky-streak-arrived", 8)]
    [Page("sky-streak-arrived-chest", 16)]
    static void Arrived(World world, int wins)
    {
        After(world, 29, wins);
        SkyStreakUI.ShowArrival();
        world.Run(4);
    }

    [Page("card-streak-home-1", .45f)]
    [Page("card-streak-home-2", 1f)]
    [Page("card-streak-home-3", 1.5f)]
    [Page("card-streak-home-4", 1.8f)]
    static void Home(World world, float seconds)
    {
        After(world, 30, 3);
        UIManager.Ins.GetUI<HomeUI>().RewardAnimationSequence();
        world.Run(seconds);
    }

    [Page("streak-result", 24, 4.6f)]
    [Page("streak-result-start", 24, 1.9f)]
    [Page("streak-result-sky", 40, 4.6f)]
    static void Result(World world, int level, float seconds)
    {
        InLevel(world, level);
        // Marks the wins so far as seen, so that only the one played next is new to the result:
        // the third at level 24, the seventh at level 40.
        CardStreakManager.Ins.Seen = CardStreakManager.Ins.Now;
        Playing.Win(1);
        UIManager.Ins.OpenUI<WinUI>().Configure(GamePlayManager.Ins.WinCoins, level);
        world.Run(seconds);
    }

    [Page("streak-warning", 24)]
    [Page("streak-warning-sky", 40)]
    [Page("streak-warning-climb", 41)]
    [Page("streak-warning-all", 60)]
    static void Warning(World world, int level)
    {
        InLevel(world, level);
        if (level == 41) EventManager.Trigger(new OnLoseLevel()); // ends all streaks, so that only the climb is left
        // Levels 41 and 60 start the climb; 24 and 40 go on without it.
        if (level > 40) RaceStreakManager.Ins.TryStart();
        if (level == 60)
        {
            ArenaRaceManager.Ins.MarkTutorialSeen();
            // Adds to the six wins from InLevel, and only after the climb was started and the
            // arena tutorial marked as seen.
            Playing.Win(5);
        }
        var screen = UIManager.Ins.OpenUI<OutOfMoveUI>();
        screen.Configure();
        world.Run(.6f);
        // Closing the popup does not end the level yet: the screen stays, and the next tap has to
        // find its button there.
        world.Tap(screen.Find<PopupFrame>()!.CloseButton);
        world.Run(.6f);
        // Last throws if no active button is 460 wide, so this page depends on that width.
        world.Tap(screen.All<TextButton>().Last(static button => button is { Active: true, Width: 460 })); // gives up
        world.Run(1.6f);
    }

    [Page("streak-warning-pause")]
    static void WarningInPause(World world)
    {
        InLevel(world, 24);
        CurrencyManager.Ins.BeginInfinityHeart(600);
        var screen = UIManager.Ins.OpenUI<PauseUI>();
        world.Run(.6f);
        world.Tap(screen.All<TextButton>().Last(button => button.Active));
        world.Run(1.2f);
    }

    [Page("streak-lost")]
    static void Lost(World world)
    {
        InLevel(world, 24);
        // Gives up straight through the manager, so no warning stands in between and the picture
        // shows what follows the loss.
        GamePlayManager.Ins.GiveUp();
        world.Run(2.5f);
    }

    static void InLevel(World world, int level)
    {
        HudPages.InLevel(world, number: level);
        // Both events are refreshed before the wins are played, so that the wins find them up to
        // date.
        CardStreakManager.Ins.RefreshEventIfExpired();
        SkyStreakManager.Ins.RefreshEventIfExpired();
        // Level 24 gets two wins; 40, 41 and 60 get six.
        Playing.Win(level == 24 ? 2 : 6);
    }

    [Page("sky-streak-over")]
    static void Over(World world)
    {
        After(world, 29, 9);
        // Two days after the time that After has set. The world runs on before the screen opens,
        // so the jump is noticed first.
        world.Clock.Set(new DateTime(2026, 3, 4, 10, 0, 0, DateTimeKind.Local));
        world.Run(1.5f);
        UIManager.Ins.OpenUI<SkyStreakUI>();
        world.Run(1.5f);
    }

    static void After(World world, int level, int wins)
    {
        // The clock is set before the game starts, so the events begin at the same time on each
        // run.
        world.Clock.Set(new DateTime(2026, 3, 2, 10, 0, 0, DateTimeKind.Local));
        App.StartAtHome(world, level);
        world.Run(.6f);
        _ = (CardStreakManager.Ins.IsFirstLook(), SkyStreakManager.Ins.IsFirstLook()); // their rules were read
        Playing.Win(wins);
    }
}
