namespace Marrowick.Gallery;

/// <summary>The map of the journey, and what a win may lead to there.</summary>
static class JourneyPages
{
    [Page("journey", 73, "en")]
    [Page("journey-new", 8, "de")]
    [Page("journey-ar", 41, "ar")]
    [Page("journey-far", 500, "en")]
    [Page("journey-tall", 95, "en", Height = 2340)]
    static void Map(World world, int level, string language)
    {
        Begin(world, level, language);
        foreach (var stage in JourneyManager.Ins.Stages.TakeWhile(JourneyManager.IsReached).SkipLast(1).ToList()) JourneyManager.Ins.ClaimReward(stage);
        GameManager.Ins.ChangeTab(TabPage.Journey);
        world.Run(1.6f);
    }

    [Page("journey-arrives", 39, "en", .9f)]
    [Page("journey-gift", 14, "de", 5)]
    [Page("journey-place", 29, "ar", 5)]
    [Page("journey-opened", 59, "en", 5)]
    static void Arrival(World world, int level, string language, float seconds)
    {
        Begin(world, level, language);
        UIManager.Ins.GetUI<HomeUI>().Show([new HomeStep("journey", () => JourneyManager.Ins.Arrived != null, JourneyUI.ShowArrival)]);
        world.Run(seconds);
        if (level != 59) return;
        world.Tap(UIManager.Ins.GetUI<ChangeGameBGUI>());
        world.Run(3);
    }

    static void Begin(World world, int level, string language)
    {
        ShellPages.AtHome(world, language);
        CloudSaveManager.Ins.SaveData("BaseLevelActiveJourney", 0);
        JourneyManager.Ins.Initialized();
        LevelManager.Ins.IndexLevel = level;
    }
}
