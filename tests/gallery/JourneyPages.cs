/*
 * Puts the journey at a chosen level through Begin, then shows either its map tab or the arrival
 * step on the home screen.
 */
namespace Marrowick.Gallery;

/// <summary>The map of the journey, and what a win may lead to there.</summary>
static class JourneyPages
{
    [Page("journey", 73)]
    [Page("journey-new", 8)]
    [Page("journey-far", 500)]
    [Page("journey-tall", 95, Height = 2340)]
    static void Map(World world, int level)
    {
        Begin(world, level);
        // Claims the reached stages but for the last, which keeps its reward waiting. ToList ends
        // the walk before the first claim changes anything.
        foreach (var stage in JourneyManager.Ins.Stages.TakeWhile(JourneyManager.IsReached).SkipLast(1).ToList()) JourneyManager.Ins.ClaimReward(stage);
        MarketManager.Ins.ChangeTab(TabPage.Journey);
        world.Run(1.6f);
    }

    [Page("journey-gift", 20, 2)]
    [Page("journey-place", 30, 1.8f)]
    [Page("journey-opened", 60, 4)]
    static void Arrival(World world, int level, float seconds)
    {
        Begin(world, level);
        UIManager.Ins.GetUI<HomeUI>().Show([new HomeStep("journey", () => JourneyManager.Ins.Arrived != null, JourneyUI.ShowArrival)]);
        world.Run(seconds);
    }

    static void Begin(World world, int level)
    {
        ShellPages.AtHome(world);
        CloudSaveManager.Ins.SaveData("BaseLevelActiveJourney", 0);
        JourneyManager.Ins.Load();
        // Stored as given, while HudPages.InLevel stores number - 1: 73 here equals number 74
        // there.
        LevelManager.Ins.IndexLevel = level;
    }
}
