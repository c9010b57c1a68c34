namespace Marrowick.Gallery;

/// <summary>The missions of the day and the gifts beside them.</summary>
static class MissionPages
{
    [Page("missions", "en", 2)]
    [Page("missions-de", "de", 2)]
    [Page("missions-ar", "ar", 4)]
    [Page("missions-done", "en", 5)]
    static void Missions(World world, string language, int claimed)
    {
        Open(world, language, claimed);
        world.Run(1.5f);
    }

    [Page("tasks", "en")]
    [Page("tasks-de", "de")]
    [Page("tasks-ar", "ar")]
    static void Tasks(World world, string language)
    {
        ShellPages.AtHome(world, language);
        var manager = MissionManager.Ins;
        for (var task = 0; task < 2; task++) manager.ClaimTask(task);
        UIManager.Ins.OpenUI<MissionUI>();
        world.Run(2);
    }

    static void Open(World world, string language, int claimed)
    {
        ShellPages.AtHome(world, language);
        for (var i = 0; i < 5; i++)
        {
            var mission = MissionManager.Ins.Missions[4 - i];
            mission.Count(i <= claimed ? mission.Target : mission.Target / 2);
            if (i < claimed) mission.Claim();
        }
        UIManager.Ins.OpenUI<MissionUI>();
        world.Run(1);
    }
}
