/*
 * Tests when Halloween comes, how the ice on a topic dock changes its look with it, and when home
 * announces it. GoTo moves the time, and Frozen builds a board with an ice lock on a given day.
 * The look is chosen when a level is loaded, so the tests move the clock first and load
 * afterwards.
 */
namespace Marrowick.Tests;

public class HalloweenTests
{
    /// <summary>
    /// Sets the world's clock and the server's time together, so that code reading either of them
    /// sees the same day. The parsed time has no kind and is marked as local.
    /// </summary>
    static void GoTo(World world, string time)
    {
        world.Clock.Set(DateTime.SpecifyKind(DateTime.Parse(time), DateTimeKind.Local));
        SeverTime.SetServerTime(world.Clock.Now);
    }

    static TestBoard Frozen(int layers, string day)
    {
        // The world gets its day before the board is built, because building it loads the level
        // and so picks the ice.
        var world = World.Headless();
        GoTo(world, day);
        return new TestBoard("A2 A3 A4|B1|B2", "A:6 A1||", world: world, change: save =>
            save.ListDataInDockTopic[1] = new DockTopicState { LockGlass = true, NumberLockGlass = layers, MaxNumberLockGlass = 8 });
    }

    [Theory]
    [InlineData("auto", "10-24", "11-02", "10-23 no, 10-24 yes, 11-02 yes, 11-03 no")]
    [InlineData("auto", "12-30", "01-02", "12-29 no, 12-30 yes, 01-02 yes, 01-03 no")]
    [InlineData("on", "10-24", "11-02", "03-02 yes")]
    [InlineData("off", "10-24", "11-02", "10-31 no")]
    public void ItComesOnItsDaysOrAsTheMakersSay(string choice, string first, string last, string days)
    {
        var halloween = new HalloweenDays { Choice = choice, First = first, Last = last };
        // An entry such as "10-24 yes" holds the day and the answer. It is built again from the
        // result and compared as a whole, so a failure names its day. The time 23:59 shows that
        // the last day counts to its end. The range from 12-30 to 01-02 runs over the turn of the
        // year.
        foreach (var day in days.Split(", "))
            Assert.Equal(day, day[..6] + (halloween.Includes(DateTime.Parse($"2026-{day[..5]} 23:59")) ? "yes" : "no"));
    }

    /// <summary>A level that is loaded again takes the look of the new day, but must keep the board as it was saved.</summary>
    [Fact]
    public void ALevelKeepsItsLookAndTheNextOneTakesThatOfItsDay()
    {
        var board = Frozen(5, "2026-10-23 23:59");
        // The first round goes into the season and the second out of it, both just after midnight.
        foreach (var (day, before, after) in ((string, Type, Type)[])[("2026-10-24 00:01", typeof(DayIce), typeof(NightIce)), ("2026-11-03 00:01", typeof(NightIce), typeof(DayIce))])
        {
            GoTo(board.World, day);
            board.World.Run(1);
            // Midnight has passed, but the board in play keeps its ice until it is loaded again.
            Assert.IsType(before, board.Topic(1).LockGlassAnim);
            var saved = board.Saved();
            board.Level.LoadLevel(20, true);
            Assert.False(board.Level.newLoadLevel);
            Assert.IsType(after, board.Topic(1).LockGlassAnim);
            Assert.Equal(saved, board.Saved());
            board.Level.ChangeState(StateGamePlay.Play);
        }
    }

    /// <summary>Each layer has its own picture. The spider sits on the next piece, also after an undo, and goes with the last.</summary>
    [Fact]
    public void TheSpiderFollowsTheIce()
    {
        var board = Frozen(8, "2026-10-31 20:00");
        var ice = board.Topic(1).LockGlassAnim!;
        var spider = ice.Find<SpiderBotControler>()!;
        ice.AnimLock();
        board.World.Run(4);
        var start = Seen();
        board.Move(0, topic: board.Topic(0));
        board.World.Run(4);
        // The run of A2, A3 and A4 goes up in one move and breaks one layer for each card: 8 - 3 =
        // 5.
        Assert.Equal(5, board.Topic(1).NumberLockGlass);
        Assert.NotEqual(start, Seen());
        Assert.True(board.Undo());
        board.World.Run(4);
        Assert.Equal(start, Seen());
        // The set drops equal entries. The ice is looked at with 8 layers down to 1, so a count of
        // 8 proves that no two of these states look the same.
        var pictures = new HashSet<(Look?, Vector2, float)>();
        for (var left = 8; left > 0; left--)
        {
            pictures.Add(Seen());
            ice.RemoveLayer();
            board.World.Run(4);
        }
        Assert.Equal((8, false), (pictures.Count, spider.Active));

        (Look?, Vector2, float) Seen() => (ice.Find<Image>()!.Look, spider.Position, spider.Rotation);
    }

    /// <summary>"H" opens home and notes "!" if it announces Halloween, "." if not.</summary>
    [Fact]
    public void HomeAnnouncesItOnceInEachYear()
    {
        var seen = "";
        var game = new EventGame(30, "2026-10-20 12:00", ('H', () =>
        {
            UIManager.Ins.GetUI<HomeUI>().RewardAnimationSequence();
            World.Current.Run(1);
            seen += UIManager.Ins.IsOpened<HalloweenStartEvent>() ? "!" : ".";
            // Whatever home has opened must be closed before the next step of the script.
            World.Current.LeaveUntil(Leaving.IsHomeFree);
        }
        ));
        HomeUI.Only = ["halloween"];
        // The visits fall on 20 October, three times on 30 October, on 31 October, on 20 November
        // and on 26 October of the next year. Only the first visit within a season may announce
        // it.
        game.Play("H +10d H H R H +1d H +20d R H +340d H");
        Assert.Equal(".!....!", seen);
    }
}
