/*
 * Fills the gift calendar by moving the server date through March 2026 and claiming as it goes.
 * The calendar screen opens after that, and some pages tap the last gift and wait for what comes.
 */
namespace Marrowick.Gallery;

/// <summary>The calendar of daily gifts.</summary>
static class DailyPages
{
    [Page("daily", 10, 0)]
    [Page("daily-tall", 0, 0, Height = 2340)]
    [Page("daily-taken", 2, 1)]
    [Page("daily-chest", 7, 1.9f)]
    [Page("daily-pack", 1, 4.5f)]
    static void Daily(World world, int taken, float after)
    {
        ShellPages.AtHome(world);
        // Runs one day past those taken and claims nothing on it: with 2, the 1st and 2nd are
        // claimed and the 3rd is still open.
        for (var day = 0; day <= taken; day++)
        {
            SeverTime.SetServerTime(new DateTime(2026, 3, 1 + day, 9, 0, 0));
            if (day < taken) DailyLoginManger.Ins.LoginClaimDay();
        }
        var screen = UIManager.Ins.OpenUI<DailyLoginUI>();
        world.Run(1);
        // Zero leaves the calendar untouched.
        if (after == 0) return;
        world.Tap(screen.All<DailyClaim>().Last());
        world.Run(after);
    }

    [Page("daily-prize")]
    static void Prize(World world)
    {
        Daily(world, 29, 1);
        world.RunToPrize();
    }

    [Page("daily-rules")]
    static void Rules(World world)
    {
        ShellPages.AtHome(world);
        SeverTime.SetServerTime(new DateTime(2026, 3, 1));
        UIManager.Ins.OpenUI<DailyLoginUI>().Introduce();
        world.Run(3.6f);
    }
}
