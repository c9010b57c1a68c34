using System.Globalization;

namespace Marrowick.Tests;

public class ArenaRaceTests
{
    static ArenaRaceManager Race => ArenaRaceManager.Ins;

    /// <summary>Starts a game. In its steps "I" sees the invitation, and "G" goes on after the end of a day.</summary>
    static EventGame Game(string now = "2026-03-11 08:00") => new(EventGame.AllOpen, now, SetNumbers,
        ('I', () => Race.MarkTutorialSeen()), ('G', () => Race.OnContinueNextEvent()));

    /// <summary>Sets the points of wins in a row, the first prize, and how good the simulated runners are.</summary>
    internal static void SetNumbers()
    {
        var config = Race.Config;
        config.StreakMultiples = [1, 2, 3, 5, 10];
        config.ArenaRaceRewards[0] = [new(RewardType.Coin, 200), new(RewardType.Collection_Pack_Gold, 1)];
        (config.TopBotScorePerDay, config.BottomBotScorePerDay, config.ScoreLadderCurve) = (150, 4, 1.5f);
        (config.TopBotWinRate, config.BottomBotWinRate) = (90, 45);
    }

    /// <summary>The player's points, with "~" if no race runs, or "!" if the end of one waits to be seen.</summary>
    static string State
    {
        get
        {
            Race.GetTop();
            return $"{Race.User.Score}{(Race.IsWaitingForRecycle ? "!" : Race.IsEventActive() ? "" : "~")}";
        }
    }

    [Theory]
    [InlineData("W", "0~")] // the first win brings the invitation
    [InlineData("IW", "1")]
    [InlineData("IWWWWWW", "31")]
    [InlineData("IWWW L WW", "9")]
    [InlineData("IWW R WW", "11")]
    [InlineData("IWW +1d", "3!")]
    [InlineData("IWW +9d R WW", "3!")] // the race stays until the player has seen its end
    [InlineData("IWW +1d G", "0~")]
    [InlineData("IWW +1d GW", "1")]
    [InlineData("IWW +1d WG", "1")] // the end is shown after a win, which counts in the new race
    [InlineData("IWW +1d WG W", "3")]
    [InlineData("IWW +1d W R WG", "3")] // the game was closed before the end could show itself
    [InlineData("IWW +1d W +1d G", "0~")]
    [InlineData("IWW +1d G -1d W", "0~")] // each day has one race
    [InlineData("I +15h W", "0~")] // no race begins in the last hour of a day
    [InlineData("+900d IW -900d R W", "1")] // a clock that was ahead locks nobody out
    public void DaysOfWins(string days, string state)
    {
        Game().Play(days);
        Assert.Equal(state, State);
    }

    /// <summary>The invitation says that the next win joins the race, but no race begins in the last hour of a day.</summary>
    [Fact]
    public void NobodyIsInvitedInTheLastHour()
    {
        var game = Game("2026-03-11 23:10");
        Assert.False(Race.NeedShowTutorial);
        game.Play("+1h");
        Assert.True(Race.NeedShowTutorial);
        UIManager.Ins.OpenUI<ArenaRacePopupUI>();
        foreach (var (wait, isOpen) in new[] { ("+22h", true), ("+1h", false) })
        {
            game.Play(wait);
            game.World.Run(2);
            Assert.Equal(isOpen, UIManager.Ins.IsOpened<ArenaRacePopupUI>());
        }
    }

    /// <summary>In another time zone the race must keep its runners, and still end after a whole day.</summary>
    [Theory]
    [InlineData(-6)]
    [InlineData(6)]
    public void AFlightToAnotherTimeZoneChangesNoRace(int hours)
    {
        Game("2026-03-11 02:00").Play("IWWW +22h");
        var atHome = Board();
        var game = Game("2026-03-11 02:00");
        game.Play("IWWW");
        var (names, saved) = (Names(), new Saved<string>("ArenaRace_DayEventStart"));
        var start = DateTimeOffset.Parse(saved.Value, CultureInfo.InvariantCulture);
        var zone = TimeSpan.FromHours(Math.Clamp(start.Offset.TotalHours + hours, -14, 14));
        saved.Value = new DateTimeOffset(start.DateTime, zone).ToString("o", CultureInfo.InvariantCulture);
        game.Play("+10h R");
        Assert.Equal((names, "6"), (Names(), State));
        game.Play("+11h");
        Assert.Equal("6", State);
        game.Play("+1h");
        Assert.Equal(("6!", atHome), (State, Board()));

        static string Names() => string.Join(", ", Race.GetTop().Select(static entry => entry.DisplayName).Order());
        static string Board() => string.Join(", ", Race.GetTop().Select(static entry => entry.Score));
    }

    /// <summary>A mistake in the event's numbers must be reported, and replaced so that the race goes on.</summary>
    [Fact]
    public void DesignersSetTheChaseAndThePrizes()
    {
        var faults = new List<string>();
        List<List<Reward>> prizes = [[new(RewardType.Coin, 1)]], others = [[new(RewardType.Coin, 2)]];
        var config = new ArenaRaceDataConfig
        {
            ScoreLadderCurve = 0, ChaseUserTopRank = 0, ChaseThresholdRatio = -1, ChaseBotWinsAboveThreshold = 0, BotAllowedTokenNames = ["Token1", "Tokne2"],
            ChaseScoreCaps = [[100, 220], [80]],
            ArenaRaceRewards = prizes, ArenaRaceRewards_UseWhenCollectionNotActive = [[]],
        };
        config.Settle(faults.Add);
        Assert.Equal(7, faults.Count);
        Assert.Equal("BotAllowedTokenNames names \"Tokne2\", which is no token", faults[0]);
        Assert.StartsWith("ScoreLadderCurve", faults[1]);
        Assert.Equal((1.5f, 1, 1, 2), (config.ScoreLadderCurve, config.ChaseUserTopRank, config.ChaseThresholdRatio, config.ChaseBotWinsAboveThreshold));
        Assert.Empty(config.ChaseScoreCaps);
        Assert.Equal(prizes, config.ResolveArenaRaceRewards(hasAlbum: false));
        config.ArenaRaceRewards_UseWhenCollectionNotActive = others;
        Assert.Equal((prizes, others), (config.ResolveArenaRaceRewards(true), config.ResolveArenaRaceRewards(false)));
        config.ArenaRaceRewards = [];
        Assert.Equal(others, config.ResolveArenaRaceRewards(true));
        Assert.Equal(Cap(100, 220), Cap(220, 100));

        Assert.True(Lead(chased: true) > Lead(chased: false));

        int Cap(params int[] caps)
        {
            config.ChaseScoreCaps = [caps];
            var day = new ArenaDay(config, new DateTime(2026, 3, 11));
            return day.CapOf(day.Chasers[0]);
        }

        static int Lead(bool chased)
        {
            var game = Game();
            Race.MarkTutorialSeen();
            Race.Config.ChaseEnabled = chased;
            game.Play("WWWWWWWWWWWWWWW");
            return Race.GetTop().Except([Race.User]).Max(static bot => bot.Score);
        }
    }

    /// <summary>On average a game brings the best runner 3 points and the last one 1. The middle one makes twice the last one's.</summary>
    [Fact]
    public void RunnersPlayAsOftenAsTheirPointsAsk()
    {
        var config = new ArenaRaceDataConfig
        {
            StreakMultiples = [1, 3], TopBotScorePerDay = 144, BottomBotScorePerDay = 9, TopBotWinRate = 100, BottomBotWinRate = 50, ScoreLadderCurve = 2,
        };
        var runners = config.Bots().Select(static bot => (bot.Minutes, bot.WinRate)).ToList();
        Assert.Equal((49, (30, 100), (144, 75), (160, 50)), (runners.Count, runners[0], runners[24], runners[^1]));
    }

    [Fact]
    public void PointsNeverFallAndThePrizeComesOnce()
    {
        var game = Game();
        Race.MarkTutorialSeen();
        game.Play("WWWWWWWWWWWWWWW");
        var before = Race.GetTop().ToDictionary(bot => bot.UserId, bot => bot.Score);
        var levels = Race.GetTop().ToDictionary(bot => bot.UserId, bot => bot.Level);
        for (var step = 0; step < 100; step++)
        {
            game.World.Clock.Set(new DateTime(2026, 3, 11, 8, 0, 0, DateTimeKind.Local).AddMinutes(10 * step));
            foreach (var bot in Race.GetTop())
            {
                var (score, level) = (before[bot.UserId], levels[bot.UserId]);
                Assert.True(bot.Score >= score && bot.Level - level is >= 0 and <= 4, // each win raises the level by one
                    $"{bot.UserId} has {bot.Score} points at level {bot.Level} by {game.World.Clock.Now:t}, after {score} at level {level}");
                (before[bot.UserId], levels[bot.UserId]) = (bot.Score, bot.Level);
            }
        }
        game.Play("+1d R");
        var rank = Race.Rank();
        Assert.Equal(before, Race.GetTop().ToDictionary(bot => bot.UserId, bot => bot.Score));
        var coins = CurrencyManager.Ins.Coin;
        game.Play("GG R G");
        Assert.Equal(coins + Paid.CoinsOf(Race.PrizesOf(rank)), CurrencyManager.Ins.Coin);
    }

    /// <summary>Simulated players must win when they play, not as an answer to the player's wins.</summary>
    [Fact]
    public void NoCrowdAnswersAWin()
    {
        var game = Game("2026-03-11 19:00");
        Race.MarkTutorialSeen();
        for (var day = 0; day < 5; day++)
        {
            game.Play("W");
            for (var win = 0; win < 15; win++)
            {
                var before = Race.GetTop().ToDictionary(bot => bot.UserId, bot => bot.Score);
                game.Play("W");
                var gains = Race.GetTop().Except([Race.User]).Select(bot => bot.Score - before[bot.UserId]).ToList();
                Assert.InRange(gains.Count(static points => points >= 20), 0, 2);
                Assert.InRange(gains.Max(), 0, 50); // at most two wins in answer to the player, and three of its own
            }
            game.Play("+1d G");
        }
    }

    [Fact]
    public void ARaceBegunOnAnotherDeviceStartsWithoutTheOldPoints()
    {
        var game = Game();
        game.Play("IWWWWW +15h");
        Race.GetTop();
        game.Play("W +9h");
        CloudSaveManager.Ins.SaveData("ArenaRace_DayEventStart", "2026-03-12T08:00:00.0000000");
        Race.Load();
        Assert.All(Race.GetTop().Where(bot => bot != Race.User), bot => Assert.InRange(bot.Score, 0, 15));
    }

    [Fact]
    public void ARaceGoesOnInAVersionThatNamesARunnerOtherwise()
    {
        var game = Game();
        game.Play("IWWWWW");
        Race.GetTop()[^1].DisplayName = "Robin";
        game.Play("W");
        var points = Points();
        game.Play("R");
        Assert.Equal(points, Points());

        static IEnumerable<int> Points() => Race.GetTop().ConvertAll(static runner => runner.Score);
    }

    /// <summary>The player wins fifteen levels a day, with a loss after the fifth and the tenth.</summary>
    [Fact]
    public void WhoWinsFifteenTimesIsUsuallyAmongTheFirstTen()
    {
        var game = Game();
        Race.MarkTutorialSeen();
        var ranks = new List<int>();
        for (var day = 0; day < 20; day++)
        {
            game.Play("WWWWWL +4h WWWWWL +5h WWWWW +15h");
            ranks.Add(Race.Rank());
            game.Play("G");
        }
        Assert.InRange(ranks.Count(rank => rank <= 10), 15, 20);
    }

    [Fact]
    public void TheBoardFollowsTheRaceWhileThePlayerLooks()
    {
        var game = Game();
        Race.MarkTutorialSeen();
        game.Play("WWW");
        var board = UIManager.Ins.OpenUI<ArenaRaceUI>();
        game.World.Run(4);
        Assert.True(board.Find<InfoPanel>()!.Active); // the board explains itself once
        game.World.Keys.PressBack();
        var list = board.Find<ScrollView>()!;
        list.Offset = 300;
        game.Play("+3h");
        game.World.Run(2.5f);
        var best = Race.GetTop()[0];
        var row = board.All<BoardRow>().First(row => row.All<Label>().Any(label => label.Text == best.DisplayName));
        Assert.Contains(row.All<Label>(), label => label.Text == $"{best.Score}");
        Assert.Equal(300, list.Offset, 1f);
        board.Close(0);
        var points = Race.User.Score;
        game.Play("WWWW");
        Assert.False(UIManager.Ins.OpenUI<ArenaRaceUI>().Find<InfoPanel>()!.Active);
        var own = board.All<CountingLabel>().Last(label => label.Active);
        game.World.Run(.3f);
        Assert.InRange(own.Value, points, Race.User.Score - 1); // points that were won since the last visit are counted up
        game.World.Tap(board.All<Image>().First(static image => image.Look is FireBowl));
        Assert.Equal(Texts.Get("ArenaRace_Rule1"), board.Find<Bubble>()?.Label.Text);
        game.World.Run(2);
        Assert.Equal(Race.User.Score, own.Value);
    }

    [Fact]
    public void ADoubleClickOnTheFlameOpensTheBoardAndNobodysCard()
    {
        var game = Game();
        Race.MarkTutorialSeen();
        Race.IsFirstLook();
        game.Play("WW +1d R");
        game.TapThrough();
        var flame = game.World.Find<ArenaRaceButton>()!.WorldMiddle;
        game.World.Tap(flame);
        game.World.Run(.1f);
        game.World.Tap(flame);
        game.World.Run(1);
        Assert.IsType<ArenaRaceUI>(UIManager.Ins.BackTopUI);
    }

    [Fact]
    public void ADayThatWasTakenOnAnotherDeviceLeavesTheBoard()
    {
        var game = Game();
        Race.MarkTutorialSeen();
        Race.IsFirstLook();
        game.Play("WW");
        var board = UIManager.Ins.OpenUI<ArenaRaceUI>();
        Hear("ArenaRace_UserScore", 70);
        game.World.Run(2);
        Assert.Contains(board.All<CountingLabel>(), static label => label is { Active: true, Value: 70 });
        Hear("ArenaRace_DayEventStart", "");
        game.World.Run(1);
        Assert.False(board.Active);

        static void Hear(string key, object value)
        {
            CloudSaveManager.Ins.SaveData(key, value);
            CloudSaveManager.Ins.ApplySyncedDataToRuntime();
        }
    }

    [Fact]
    public void TheFrameOfTheFirstPlaceComesRightAfterItsPrize()
    {
        var game = Game();
        Race.MarkTutorialSeen();
        Race.IsFirstLook();
        game.Play(new string('W', 40));
        UserProfileManager.Ins.NewFrames = []; // forget the frames that levels have brought
        game.Play("+1d R");
        Assert.Empty(UserProfileManager.Ins.NewFrames); // or home would celebrate the frame before the prize
        UIManager.Ins.OpenUI<ArenaRaceUI>();
        var isShown = false;
        game.TapThrough(4, () => isShown |= UIManager.Ins.IsOpened<NewFrameUI>());
        Assert.Equal((true, 200), (isShown, Paid.By("arena_race")));
    }

    /// <summary>Without a prize the end is shown after the next win, or at the start after it if the game was closed right then.</summary>
    [Theory]
    [InlineData(1, "R", false)]
    [InlineData(1, "W +1d R", true)]
    [InlineData(40, "R", true)]
    public void WhoHasWonAPrizeSeesItWithTheNextStart(int wins, string then, bool isShown)
    {
        var game = Game();
        HomeUI.Only = ["awaited end of the arena race"];
        game.Play($"I{new string('W', wins)} +1d {then}");
        game.World.Run(3);
        Assert.Equal(isShown, UIManager.Ins.IsOpened<ArenaRaceUI>());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ADayThatEndsWhileTheBoardIsOpenShowsItsResultOnce(bool isLeft)
    {
        var game = Game();
        Race.MarkTutorialSeen();
        Race.IsFirstLook();
        game.Play("WW");
        var board = UIManager.Ins.OpenUI<ArenaRaceUI>();
        game.World.Run(1);
        Assert.False(board.Find<BoardEnd>()!.Active);
        game.Play("+1d");
        game.World.Run(1.5f);
        if (isLeft) game.World.Keys.PressBack();
        else game.World.Tap(board.Find<BoardEnd>()!.Find<TextButton>()!);
        game.World.Run(1);
        Assert.False(Race.IsWaitingForRecycle || board.Active);
    }
}
