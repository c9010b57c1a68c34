/*
 * Sets up missions and tasks in their managers before it opens the mission screen, so that the
 * screen opens on the state the picture needs.
 */
namespace Marrowick.Gallery;

/// <summary>The missions of the day and the gifts beside them.</summary>
static class MissionPages
{
    [Page("missions", 2)]
    [Page("missions-done", 5)]
    static void Missions(World world, int claimed)
    {
        Open(world, claimed);
        world.Run(1.5f);
    }

    [Page("tasks")]
    static void Tasks(World world)
    {
        ShellPages.AtHome(world);
        var manager = MissionManager.Ins;
        for (var task = 0; task < 2; task++) manager.ClaimTask(task);
        UIManager.Ins.OpenUI<MissionUI>();
        world.Run(2);
    }

    static void Open(World world, int claimed)
    {
        ShellPages.AtHome(world);
        // Goes from the last mission to the first: with claimed = 2, missions 4 and 3 are claimed,
        // 2 is full but unclaimed, and 1 and 0 stand at half.
        for (var i = 0; i < 5; i++)
        {
            var mission = MissionManager.Ins.Missions[4 - i];
            mission.Count(i <= claimed ? mission.Target : mission.Target / 2);
            if (i < claimed) mission.Claim();
        }
        var screen = UIManager.Ins.OpenUI<MissionUI>();
        world.Run(1);
        world.Tap(screen.Find<TabPair>()!.Find<BaseButton>()!);
    }
}
