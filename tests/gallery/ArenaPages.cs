namespace Marrowick.Gallery;

/// <summary>The arena race: invitation, board, and the end of a day.</summary>
static class ArenaPages
{
    [Page("arena-start", "en")]
    [Page("arena-start-de", "de")]
    [Page("arena-start-ar", "ar")]
    static void Start(World world, string language)
    {
        AtHome(world, language);
        UIManager.Ins.OpenUI<ArenaRacePopupUI>();
        world.Run(1.8f);
    }

    [Page("arena", "en", 8, 9)]
    [Page("arena-de", "de", 3, 9)]
    [Page("arena-ar", "ar", 8, 9)]
    [Page("arena-tall", "en", 2, 9, Height = 2340)]
    [Page("arena-over", "en", 12, 24)]
    [Page("arena-over-de", "de", 4, 24)]
    static void Board(World world, string language, int wins, int hours)
    {
        AtHome(world, language);
        ArenaRaceManager.Ins.MarkTutorialSeen();
        ArenaRaceManager.Ins.IsFirstLook();
        for (var win = 0; win < wins; win++)
        {
            if (win == 5) ArenaRaceManager.Ins.OnLose(new OnLoseLevel());
            ArenaRaceManager.Ins.OnWin(new OnCompleteLevel(3));
        }
        world.Clock.Set(new DateTime(2026, 3, 11, 8, 0, 0, DateTimeKind.Local).AddHours(hours));
        UIManager.Ins.OpenUI<ArenaRaceUI>();
        world.Run(1.8f);
    }

    [Page("arena-climbed")]
    static void Climbed(World world)
    {
        AtHome(world, "en");
        ArenaRaceManager.Ins.MarkTutorialSeen();
        Win(1);
        world.Run(1.1f);
        var home = UIManager.Ins.GetUI<HomeUI>();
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

    static void AtHome(World world, string language)
    {
        world.Clock.Set(new DateTime(2026, 3, 11, 8, 0, 0, DateTimeKind.Local));
        ShellPages.AtHome(world, language);
        LevelManager.Ins.IndexLevel = 60;
    }
}
