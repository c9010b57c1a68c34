/*
 * Draws the cheat panel at three scroll positions, and home with cheats on. The --cheat option is
 * set before the game starts, so it already holds while home is built.
 */
namespace Marrowick.Gallery;

/// <summary>Screens for makers and testers of the game.</summary>
static class ToolPages
{
    [Page("cheats", 0f)]
    [Page("cheats-events", .25f)]
    [Page("cheats-end", 1f)]
    static void CheatPanel(World world, float down)
    {
        world.Set(StartOptions.Read(["--cheat"]));
        ShellPages.AtHome(world);
        var panel = UIManager.Ins.GetUI<CheatUI>();
        panel.OpenInHight();
        world.Run(.5f);
        var list = panel.Find<ScrollView>()!;
        // A share of the range, not a distance: .25 is a quarter of the way down.
        list.Offset = down * list.Range;
    }

    [Page("cheats-home")]
    static void Home(World world)
    {
        world.Set(StartOptions.Read(["--cheat"]));
        ShellPages.AtHome(world);
    }
}
