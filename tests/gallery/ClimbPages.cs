/*
 * Shows the climbing race at chosen numbers of wins and after a loss. At fixes the clock and
 * starts the app, and After joins the race and then records wins, so the race is under way before
 * a page adds a loss or opens a screen. Jump and Fall repeat one scene at several times to show
 * the course of an animation.
 */
namespace Marrowick.Gallery;

/// <summary>The climb: invitation, gathering of the teams, rocks, and the top.</summary>
static class ClimbPages
{
    [Page("climb", 3)]
    [Page("climb-foot", 0)]
    [Page("climb-last", 6)]
    [Page("climb-done", 7)]
    static void Ladder(World world, int wins)
    {
        After(world, wins);
        UIManager.Ins.OpenUI<RaceStreakStageUI>();
        world.Run(1.8f);
    }

    [Page("climb-jump-1", .9f)]
    [Page("climb-jump-2", 1.3f)]
    [Page("climb-jump-3", 1.7f)]
    [Page("climb-jump-4", 2.1f)]
    [Page("climb-jump-5", 2.5f)]
    static void Jump(World world, float seconds)
    {
        After(world, 4);
        // The step matches the four wins recorded just before. The pages lie .4 seconds apart,
        // from .9 to 2.5.
        UIManager.Ins.OpenUI<RaceStreakStageUI>().StepUp(4);
        world.Run(seconds);
    }

    [Page("climb-fall-1", 1.5f)]
    [Page("climb-fall-2", 3.2f)]
    [Page("climb-fall-3", 5f)]
    static void Fall(World world, float seconds)
    {
        After(world, 3);
        RaceStreakManager.Ins.OnLose(new OnLoseLevel());
        // The loss has to be recorded before it can be presented; nothing needs to follow, so the
        // callback is empty.
        RaceStreakManager.Ins.PlayLosePresentation(() => { });
        world.Run(seconds);
    }

    [Page("climb-start")]
    static void Invitation(World world)
    {
        At(world);
        UIManager.Ins.OpenUI<RaceStreakPopUpUI>();
        world.Run(1);
    }

    [Page("climb-rest", 0)]
    [Page("climb-over", 1)]
    static void Rest(World world, int days)
    {
        After(world, 3);
        RaceStreakManager.Ins.OnLose(new OnLoseLevel());
        // The clock moves after the loss, and the refresh comes after the clock so that it judges
        // by the new day. With 0 days the time stays put.
        world.Clock.Set(world.Clock.Now.AddDays(days));
        RaceStreakManager.Ins.RefreshEventIfExpired();
        UIManager.Ins.OpenUI<RaceStreakPopUpUI>();
        world.Run(1);
    }

    [Page("climb-team", 6f)]
    [Page("climb-team-1", 2f)]
    static void Gathering(World world, float seconds)
    {
        // Joins with no wins, as the teams gather before the first rock.
        After(world, 0);
        UIManager.Ins.OpenUI<RaceStreakFindTeamUI>();
        world.Run(seconds);
    }

    [Page("climb-won")]
    static void Won(World world)
    {
        After(world, 7);
        UIManager.Ins.OpenUI<RaceStreakRewardUI>();
        world.Run(3);
    }

    static void At(World world)
    {
        world.Clock.Set(new DateTime(2026, 3, 2, 10, 0, 0, DateTimeKind.Local));
        App.StartAtHome(world, 40);
        world.Run(.6f);
    }

    /// <summary>
    /// Starting comes before winning, so that the wins fall within the race.
    /// </summary>
    static void After(World world, int wins)
    {
        At(world);
        RaceStreakManager.Ins.TryStart();
        Playing.Win(wins);
    }
}
