/*
 * Shows the arena race by feeding wins and losses straight to its manager instead of playing
 * levels. AtHome fixes the clock at 8:00 on 11 March 2026 and sets the level, then a page records
 * results and opens the popup or board. Grows and Climbed add results in two batches with a
 * picture of the first between them, so that the change can be caught in motion.
 */
namespace Marrowick.Gallery;

/// <summary>The arena race: invitation, board, and the end of a day.</summary>
static class ArenaPages
{
    [Page("arena-start", false)]
    [Page("arena-rules", true)]
    static void Start(World world, bool isFirst)
    {
        AtHome(world);
        // The answer is dropped; the call is made to use up the first look before the popup opens.
        if (!isFirst) ArenaRaceManager.Ins.IsFirstLook();
        UIManager.Ins.OpenUI<ArenaRacePopupUI>();
        world.Run(isFirst ? 3 : 1.8f);
    }

    [Page("arena", 8, 9)]
    [Page("arena-tall", 2, 9, Height = 2340)]
    [Page("arena-over", 12, 24)]
    [Page("arena-over-behind", 4, 24)]
    static void Board(World world, int wins, int hours)
    {
        AtHome(world);
        ArenaRaceManager.Ins.MarkTutorialSeen();
        ArenaRaceManager.Ins.IsFirstLook();
        for (var win = 0; win < wins; win++)
        {
            // Puts one loss between the fifth and sixth win. Pages with 8 or 12 wins get it, those
            // with 2 or 4 don't.
            if (win == 5) ArenaRaceManager.Ins.OnLose(new OnLoseLevel());
            ArenaRaceManager.Ins.OnWin(new OnCompleteLevel(3));
        }
        // Moved after the wins, so they count at the starting hour: 9 gives 17:00 the same day, 24
        // gives 8:00 the next.
        world.Clock.Set(new DateTime(2026, 3, 11, 8, 0, 0, DateTimeKind.Local).AddHours(hours));
        UIManager.Ins.OpenUI<ArenaRaceUI>();
        world.Run(1.8f);
    }

    /// <summary>Opens the board for the second time, after more wins.</summary>
    [Page("arena-grows")]
    static void Grows(World world)
    {
        Board(world, 2, 1);
        UIManager.Ins.GetUI<ArenaRaceUI>().CloseDirectly();
        world.Run(.3f);
        // Adds four wins to the two already shown, while the board is closed, so reopening has a
        // difference to play out.
        for (var win = 0; win < 4; win++) ArenaRaceManager.Ins.OnWin(new OnCompleteLevel(3));
        UIManager.Ins.OpenUI<ArenaRaceUI>();
        world.Run(.7f);
    }

    [Page("arena-climbed")]
    static void Climbed(World world)
    {
        AtHome(world);
        ArenaRaceManager.Ins.MarkTutorialSeen();
        Win(1);
        world.Run(1.1f);
        var home = UIManager.Ins.GetUI<HomeUI>();
        // Home is inactive while nine wins are added, and the button is told to receive them only
        // once home is back.
        home.SetActive(false);
        Win(9);
        home.SetActive(true);
        world.Run(.1f);
        home.Find<ArenaRaceButton>()!.Receive();
        world.Run(1.9f);

        static void Win(int times)
        {
            for (var i = 0; i < times; i++) ArenaRaceManager.Ins.OnWin(new OnCompleteLevel(3));
        }
    }

    static void AtHome(World world)
    {
        world.Clock.Set(new DateTime(2026, 3, 11, 8, 0, 0, DateTimeKind.Local));
        ShellPages.AtHome(world);
        LevelManager.Ins.IndexLevel = 60;
    }
}
