/*
 * Runs the testers' cheats in a whole game that Start opens at home, with a fixed clock and its
 * data in a temporary folder. Do runs a cheat by its group and name and lets the game go on for a
 * moment, after which the tests read the result. They reach managers and screens through static
 * Ins members, not through the world.
 */
namespace Marrowick.Tests;

public sealed class CheatTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test case, so no case finds what another has saved.
    /// </summary>
    readonly string m_Folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(m_Folder, true);

    /// <summary>
    /// Options, clock and fault handler are set before the game starts, so its first steps use them
    /// too. A fault the world reports fails the test.
    /// </summary>
    World Start(params string[] options)
    {
        var world = World.Headless();
        world.Watched = false;
        world.OnFault = fault => Assert.Fail($"{fault}");
        world.Set(StartOptions.Read(["--data", m_Folder, .. options]));
        world.Clock.Set(new DateTime(2026, 12, 23, 12, 0, 0));
        App.StartAtHome(world, 60);
        world.Run(.5f);
        return world;
    }

    /// <summary>
    /// Single throws if a name is missing or stands there twice, so a renamed cheat must be renamed
    /// in these tests as well.
    /// </summary>
    static void Do(World world, string group, string cheat, int number = 1)
    {
        Cheats.All.Single(all => all.Name == group).Cheats.Single(one => one.Name == cheat).Do(number);
        world.Run(.2f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void EveryCheatWorksAtHomeAndInALevel(bool isPlaying)
    {
        var world = Start("--cheat");
        // The cheats run one after another in the same game, so each must also cope with what
        // those before it left behind.
        foreach (var (group, cheat) in Cheats.All.SelectMany(group => group.Cheats.Select(cheat => (group.Name, cheat.Name))))
        {
            if (world.Find<GameScene>() is not { Active: true }) world.Run(8); // the last cheat started the game again
            // A cheat may have ended the level, so play is begun again where the next one needs
            // it.
            if (isPlaying && GameManager.Ins.CurrenGameState != GameState.Play) GamePlayManager.Ins.EventStartGame();
            world.Run(isPlaying ? 3 : .3f);
            Do(world, group, cheat, 3);
            // Each group must still be able to describe its state, not just the one whose cheat
            // ran.
            Assert.All(Cheats.All, static group => Assert.NotEmpty(group.State()));
        }
    }

    [Fact]
    public void OnlyTestersFindThePanel()
    {
        // Both games use the same folder, so what the first one saves mustn't bring the panel into
        // the second.
        Assert.Equal((1, 0), (Buttons("--cheat"), Buttons()));

        int Buttons(params string[] options)
        {
            Start(options);
            return HighCanvas.Ins.All<CheatButtons>().Count();
        }
    }

    [Fact]
    public void TestersTakePicturesOfABoardWithoutItsBarsAndGoOnFromThere()
    {
        var world = Start("--cheat");
        Do(world, "Level", "Play N", 30);
        world.Run(8);
        Do(world, "Level", "Toggle bars");
        Assert.False(UIManager.Ins.IsOpened<GameplayUI>());
        // With the bars hidden, this button must still lead to the cheats, or a tester couldn't
        // get the bars back.
        world.Tap(HighCanvas.Ins.Notices.Find<CheatButtons>()!.Children.OfType<SlabButton>().Single());
        world.Run(.5f);
        Assert.True(UIManager.Ins.IsOpened<CheatUI>());
        Do(world, "Level", "Toggle arrows");
        Do(world, "Level", "Toggle bars");
        Assert.True(UIManager.Ins.IsOpened<GameplayUI>());
        world.Tap(HighCanvas.Ins.Notices.Find<CheatButtons>()!.All<SlabButton>().First());
        // Level 30 has index 29, and the first button goes back by one.
        Assert.Equal(28, LevelManager.Ins.IndexLevel);
    }

    [Fact]
    public void ALevelThatIsAskedForAmongPacksHasNoneOverIt()
    {
        var world = Start("--cheat");
        CollectionManager.Ins.TakePacks([new Reward(RewardType.Collection_Pack_Bronze, 3)]);
        CollectionNews.Show();
        world.Run(1);
        // The packs must be open before the cheat runs, or the last check would prove nothing.
        world.LeaveUntil(UIManager.Ins.IsOpened<CollectionPackOpenUI>);
        Do(world, "Level", "Play N", 30);
        world.Run(3);
        Assert.Equal((GameState.Play, false), (GameManager.Ins.CurrenGameState, UIManager.Ins.IsOpened<CollectionPackOpenUI>()));
    }

    [Fact]
    public void AnEventComesIntoEachOfItsStates()
    {
        var world = Start("--cheat");
        HomeUI.Only = ["sky streak lesson"];
        Do(world, "Sky streak", "First time");
        world.LeaveUntil(UIManager.Ins.IsOpened<SkyStreakUI>);

        Do(world, "Sky streak", "N wins", 5);
        // Read now, because the event will have run out by the time it is compared.
        var reached = SkyStreakManager.Ins.CurrentStreak;
        Do(world, "Sky streak", "Ends soon");
        Assert.InRange(SkyStreakManager.Ins.GetRemainingTime().TotalSeconds, 1, 11);
        // Outlasts the 11 seconds that are left at most.
        world.Run(12);
        SkyStreakManager.Ins.RefreshEventIfExpired();
        Assert.Equal((5, true), (reached, SkyStreakManager.Ins.WaitingForRecycle));

        Do(world, "Sky streak", "Reset");
        Assert.Equal((0, false), (SkyStreakManager.Ins.CurrentStreak, SkyStreakManager.Ins.WaitingForRecycle));
    }

    [Fact]
    public void NothingIsWonThatNoPlayerCouldHaveReached()
    {
        var world = Start("--cheat");
        Do(world, "Journey", "Take all");
        // Going back to level 5 comes after taking all, so no stage may stay claimed that isn't
        // reached at that level.
        Do(world, "Level", "Go to N", 5);
        Do(world, "Season pass", "N month's coins", 100);
        Do(world, "Card streak", "N points", 100);
        // Both cheats asked for 100, but at level 5 nothing may be added.
        Assert.Equal((0, 0), (SeasonPassManager.Ins.CurrentResource, CardStreakManager.Ins.CurrentExp));
        Assert.DoesNotContain(JourneyManager.Ins.Stages.Take(30), static stage => JourneyManager.Ins.IsClaimed(stage) && !JourneyManager.IsReached(stage));
    }

    [Fact]
    public void RacesAreWonAndLostAtOnce()
    {
        var world = Start("--cheat");
        Do(world, "Arena race", "N wins", 200);
        Assert.Equal((true, 1), (ArenaRaceManager.Ins.IsEventActive(), ArenaRaceManager.Ins.Rank()));
        Do(world, "Arena race", "Ends soon");
        world.Run(12);
        Assert.True(ArenaRaceManager.Ins.IsWaitingForRecycle);

        var rush = ZeltoRushManager.Ins;
        Do(world, "Zelto rush", "Start");
        Do(world, "Zelto rush", "N wins", 50);
        Assert.True(rush.Data.PlayerWin);
        // Clears the win first, so that the next race can be lost.
        Do(world, "Zelto rush", "Reset");
        Do(world, "Zelto rush", "Start");
        Do(world, "Zelto rush", "Others win");
        rush.RefreshEventIfExpired();
        Assert.True(rush.Data.PlayerLose);
    }

    [Fact]
    public void TestersFillTheMonthlyBoard()
    {
        Start("--cheat");
        // The scores fall by one from place to place: 5000 - 999 = 4001 for the last of 1000.
        var players = UserIdentity.ReadAll(TestPlayers.Board(1000));
        Assert.Equal((1000, 5000, 4001), (players.Count, players[0].Score, players[^1].Score));
        Assert.Equal(("test_lb_0000", "VN", 50, true), (players[0].DocumentId, players[0].CountryCode, players[0].Level, players[0].HasZeltoPass));
    }
}
