/*
 * Brings the rush into a chosen state and draws it: invitation, rules, race, end, chest and home
 * button. Start opens the game at home and plays the stages before the wanted one. A page then
 * opens the state itself where it needs a race, adds wins with Playing.Win, and runs the world up
 * to the moment to be drawn.
 */
namespace Marrowick.Gallery;

/// <summary>The rush, from its invitation to the chest.</summary>
static class RushPages
{
    static ZeltoRushManager Rush => ZeltoRushManager.Ins;

    [Page("rush", 1)]
    [Page("rush-2", 2)]
    [Page("rush-3", 3)]
    [Page("rush-again", 4)]
    static void Invitation(World world, int stage)
    {
        Start(world, stage);
        UIManager.Ins.OpenUI<PopupZeltoRushUI>();
        world.Run(1);
    }

    [Page("rush-rules")]
    static void Rules(World world)
    {
        Start(world, 1);
        // Start has marked the rules as seen, so the flag is taken back before the popup opens.
        Rush.Data.HasSeenInfo = false;
        UIManager.Ins.OpenUI<PopupZeltoRushUI>();
        world.Run(3.6f);
    }

    [Page("rush-start", 1, 0, .9f)]
    [Page("rush-race-1", 1, 1, 4f)]
    [Page("rush-race", 2, 2, 4f)]
    [Page("rush-race-3", 3, 3, 4f)]
    [Page("rush-tall", 1, 1, 4f, Height = 2340)]
    [Page("rush-race-drive", 2, 2, 1.2f)]
    [Page("rush-won", 2, 9, 4f)]
    static void Race(World world, int stage, int wins, float seconds)
    {
        Start(world, stage);
        Rush.OpenState();
        // A racer scores its own index, capped one below its maximum, so none is at the finish
        // yet: index 4 with a maximum of 4 gives 3.
        foreach (var racer in Rush.Racers) racer.CurrenScore = Math.Min(racer.MaxScore - 1, racer.IndexPlayer);
        Playing.Win(wins);
        if (wins > 0) UIManager.Ins.OpenUI<ZeltoRushUI>();
        else ZeltoRushUI.OpenFirstTime();
        world.Run(seconds);
    }

    [Page("rush-lost", 1)]
    [Page("rush-over", 4)]
    static void Lost(World world, int days)
    {
        Start(world, 2);
        Rush.OpenState();
        Playing.Win(1);
        // The clock moves only after the race was opened and one win played: one day on for
        // rush-lost, four for rush-over.
        world.Clock.Set(world.Clock.Now.AddDays(days));
        UIManager.Ins.OpenUI<ZeltoRushUI>();
        world.Run(5);
    }

    [Page("rush-chest")]
    static void Chest(World world)
    {
        Race(world, 3, 9, 4);
        world.Keys.PressBack();
        world.RunToPrize();
    }

    [Page("rush-home", .8f)]
    [Page("rush-home-won", 3f)]
    static void Home(World world, float seconds)
    {
        Start(world, 1);
        Rush.OpenState();
        // The running time also picks the state: .8 seconds goes with one win, 3 seconds with two.
        Playing.Win(seconds > 1 ? 2 : 1);
        var home = UIManager.Ins.GetUI<HomeUI>();
        home.Configure();
        home.Find<ZeltoRushButton>()!.ShowWin();
        world.Run(seconds);
    }

    /// <summary>Starts at home, with all stages before this one won.</summary>
    static void Start(World world, int stage)
    {
        App.StartAtHome(world, 33);
        Rush.MarkInfoSeen();
        world.Run(.6f);
        // Stage 3 passes here twice and claims both rewards; stage 1 skips the loop. The wanted
        // stage itself is left for the page to open.
        for (var i = 1; i < stage; i++)
        {
            Rush.OpenState();
            Playing.Win(9);
            Rush.ClaimReward();
        }
    }
}
