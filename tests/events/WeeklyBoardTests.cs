namespace Marrowick.Tests;

public class WeeklyBoardTests
{
    static FakeLeadeboardManager Board => FakeLeadeboardManager.Ins;

    /// <summary>Starts a game on a Wednesday. In its steps "G" goes on to the running week, and "9" scores 90 points.</summary>
    static EventGame Game() => new(EventGame.AllOpen, "2026-03-11 10:00", SetNumbers,
        ('G', () => Board.OnContinueRecycle()), ('9', () => Board.AddScore(90)));

    /// <summary>Sets the first prize, and 49 simulated players who all win about ninety points a week.</summary>
    internal static void SetNumbers()
    {
        Board.Config.FakeLeaderboardRewards[0].rewards = [new(RewardType.Coin, 600), new(RewardType.Collection_Pack_Gold, 1)];
        Board.Config.AllFakeUserData = [.. Enumerable.Range(0, 49).Select(static i => new FakeUserData
        {
            UserId = $"FakeLB_Bot_{i}", MinutePerUpdateScore = 100, PercentWinRate = 90, HasZeltoPass = i % 5 == 0,
        })];
    }

    /// <summary>The player's points, and their rank if the week is over.</summary>
    static string Shown =>
        $"{Board.GetTop().Find(Board.User.Equals)!.Score}" + (Board.IsWaitingForRecycle ? $" #{Board.GetUserGlobalRank()}" : "");

    [Theory]
    [InlineData("WW", "2")]
    [InlineData("WW G W", "3")] // nobody leaves a week that runs
    [InlineData("WW +4d R WW", "4")] // Sunday
    [InlineData("WW +5d WW", "2 #50")] // a week that is over stays as it is
    [InlineData("WW +5d R G W", "1")]
    [InlineData("+5d R WW", "2")] // a week without a point is left at once
    [InlineData("99 +13d R W", "180 #1")] // weeks that nobody saw
    [InlineData("99 +13d R G WW +7d", "2 #50")]
    [InlineData("9 W +300d R G WW -300d R", "2 #50")] // the clock stood ahead for a while
    [InlineData("9 W +300d R G WW -300d R G W", "1")]
    [InlineData("WW -9000d R +9000d R W", "3")] // the clock stood far behind, as after an empty battery
    [InlineData("99 +5d R -5d R W", "181")] // the clock stood ahead, with a prize in sight
    public void WeeksOfWins(string days, string shown)
    {
        Game().Play(days);
        Assert.Equal(shown, Shown);
    }

    [Fact]
    public void ItOpensWithItsLevel()
    {
        var game = new EventGame(EventGame.Before<FakeLeaderboardDataConfig>("weekly-board.json") - 1, "2026-03-11 10:00");
        game.Play("W +7d");
        Assert.Equal("0", Shown);
        Assert.False(CloudSaveManager.Ins.HasKey("FakeLB_WeekEventStart"));
        game.Play("WW");
        Assert.Equal("2", Shown);
        Assert.StartsWith("2026-03-16T00:00:00.0000000", CloudSaveManager.Ins.LoadData<string>("FakeLB_WeekEventStart"));
    }

    [Fact]
    public void EveryDeviceSeesTheSameBoard()
    {
        var boards = new List<string>();
        foreach (var days in (string[])["", "+3d R -3d", "+7d R G -7d R G"])
        {
            Game().Play(days);
            var bots = Board.GetTop().Except([Board.User]);
            boards.Add(string.Join('\n', bots.Select(bot => $"{bot.Score} {bot.DisplayName} {bot.AvatarName} {bot.FrameName}")));
        }
        Assert.Single(boards.Distinct());
        Assert.Equal(49, boards[0].Split('\n').Length);
    }

    [Fact]
    public void WhoWearsTheFrameOfThePassHasItsGoldenName()
    {
        Game();
        var wearers = Board.GetTop().FindAll(static bot => bot.FrameName == UserProfileManager.ZeltoPassFameName);
        Assert.NotEmpty(wearers);
        Assert.All(wearers, static bot => Assert.True(bot.HasZeltoPass));
    }

    [Fact]
    public void DesignersMayGiveAPlayerLooksAndStrengths()
    {
        var game = Game();
        var bot = new FakeUserData
        {
            UserId = "Kim", MinutePerUpdateScore = 30, AvatarName = "Avatar3", TokenName = "Token4", FirstTryPercent = 65, ZeltoPercent = 99,
        };
        Board.Config.BotAllowedTokenNames.Clear(); // an empty list allows all badges
        Board.Config.AllFakeUserData.Add(bot);
        Board.Load();
        game.Play("W"); // saves the simulated players
        Board.Config.AllFakeUserData[^1] = new FakeUserData { UserId = "Kim", MinutePerUpdateScore = 30, FirstTryPercent = 80 };
        Assert.Equal(("Avatar3", "Token4", 65), Known());
        Board.Load();
        Assert.Equal(("Avatar3", "Token4", 80), Known());

        static (string, string, int) Known()
        {
            var kim = Board.GetTop().Find(entry => entry.UserId == "Kim")!;
            Assert.InRange(kim.ZeltoPercent, 10, 20);
            return (kim.AvatarName, kim.TokenName, kim.FirstTryPercent);
        }
    }

    [Fact]
    public void PointsOnlyGrowAndRaiseLevels()
    {
        var game = Game();
        var before = Board.GetTop().ToDictionary(entry => entry.UserId, entry => (entry.Score, entry.Level));
        for (var i = 0; i < 100; i++)
        {
            game.Play("+1h");
            foreach (var entry in Board.GetTop().Except([Board.User]))
            {
                var (score, level) = before[entry.UserId];
                Assert.True(entry.Score - score is >= 0 and <= 3 && entry.Level - level == entry.Score - score,
                    $"{entry.UserId} has {entry.Score} points at level {entry.Level} an hour after {score} at level {level}");
                before[entry.UserId] = (entry.Score, entry.Level);
            }
        }
    }

    /// <summary>This simulated player plays five games in ten hours, and must win half of them.</summary>
    [Fact]
    public void OthersWinAsOftenAsDesignersSay()
    {
        var bot = new FakeUserData { UserId = "Kim", MinutePerUpdateScore = 120, PercentWinRate = 50 };
        var weeks = Enumerable.Range(0, 200).Select(static week => new DateTime(2026, 3, 2).AddDays(7 * week));
        var points = weeks.Select(week => FakeLeadeboardManager.PointsOf(bot, week, week.AddHours(10))).ToList();
        Assert.Equal([2, 3], points.Distinct().Order());
        Assert.InRange(points.Average(), 2.35, 2.65);
    }

    [Fact]
    public void TheFirstThreeArePaidOnce()
    {
        var game = Game();
        game.Play("99 +5d R");
        Assert.NotEmpty(Board.OnContinueRecycle());
        Assert.Empty(Board.OnContinueRecycle());
        game.Play("R G W +7d R G");
        game.Play("-12d W G 99 +5d W G"); // the clock is turned back, and the same week comes once more
        Assert.Equal((600, 1), (Paid.By("weekly_leaderboard"), CollectionManager.Ins.GetPendingPackCount(CollectionPackType.Gold)));
    }

    /// <summary>Of two dates the older one must count, and of two scores the larger one.</summary>
    [Theory]
    [InlineData("FakeLB_UserScore", 1, "2")]
    [InlineData("FakeLB_UserScore", 7, "7")]
    [InlineData("FakeLB_WeekEventStart", "", "2")]
    [InlineData("FakeLB_WeekEventStart", "2026-03-09T00:00:00.0000000-11:00", "2")] // the player has travelled
    [InlineData("FakeLB_WeekEventStart", "2026-03-02T00:00:00.0000000+02:00", "2 #50")]
    [InlineData("FakeLB_WeekEventStart", "2026-03-16T00:00:00.0000000+02:00", "2")] // the other device's clock stands ahead
    public void NewsFromAnotherDeviceTakeNothingAway(string key, object value, string shown)
    {
        Game().Play("WW");
        CloudSaveManager.Ins.SaveData(key, value);
        Board.Load();
        Assert.Equal(shown, Shown);
    }

    /// <summary>The player scores at home on Saturday, at the office on Monday, and then plays on at home.</summary>
    [Theory]
    [InlineData("+3d 99 +2d")]
    [InlineData("+3d 99 +2d R")]
    public void PointsOfThisWeekComeAlongFromAnotherDevice(string atHome)
    {
        var game = Game();
        game.Play(atHome);
        CloudSaveManager.Ins.SaveData("FakeLB_WeekEventStart", "2026-03-16T00:00:00.0000000");
        CloudSaveManager.Ins.SaveData("FakeLB_WaitingForRecycle", false);
        CloudSaveManager.Ins.SaveData("FakeLB_UserScore", 12);
        game.Play("R W");
        Assert.Equal("13", Shown);
        Assert.Empty(Board.OnContinueRecycle());
    }

    [Fact]
    public void AnotherAccountGetsNoneOfIt()
    {
        Game().Play("99 +5d R");
        CloudSaveManager.Ins.DeleteAllKeyPrefs();
        Board.Load();
        Assert.Equal("0", Shown);
    }

    /// <summary>In earlier versions a week ended only after its prize had been shown, so a paid week may still be there.</summary>
    [Fact]
    public void AWeekThatWasPaidBeforeIsntPaidAgain()
    {
        var game = Game();
        game.Play("99 +5d R");
        var coins = CurrencyManager.Ins.Coin;
        CloudSaveManager.Ins.SaveData("FakeLB_GrantedWeekRewardWeek", CloudSaveManager.Ins.LoadData<string>("FakeLB_WeekEventStart"));
        game.Play("R");
        Assert.Equal("0", Shown);
        game.Play("G");
        Assert.Equal(coins, CurrencyManager.Ins.Coin);
    }

    /// <summary>An earlier version would take these signs for the end of the running week, and pay for an old week once more.</summary>
    [Fact]
    public void EarlierVersionsFindNoWeekThatIsOver()
    {
        var game = Game();
        string[] signs = ["FakeLB_WaitingForRecycle", "FakeLB_Local_WaitingForRecycle"];
        foreach (var sign in signs) World.Current.Prefs.Set(sign, true);
        game.Play("R W");
        Assert.DoesNotContain(signs, World.Current.Prefs.GetBool);
    }

    [Fact]
    public void SimulatedPlayersOfEarlierVersionsMoveIn()
    {
        var game = Game();
        World.Current.Prefs.Delete("FakeLB_BotsLocal");
        World.Current.Prefs.Delete("FakeLB_BotsCloudCleanupDone");
        CloudSaveManager.Ins.SaveData("FakeLB_FakeLB_Bot_3_Level", 340);
        CloudSaveManager.Ins.SaveData("FakeLB_FakeLB_Bot_3_FrameName", "WC1");
        game.Play("R R");
        var bot = Board.GetTop().Find(entry => entry.UserId == "FakeLB_Bot_3")!;
        Assert.Equal((340 + bot.Score, "WC1"), (bot.Level, bot.FrameName));
        Assert.DoesNotContain(World.Current.Prefs.Keys, key => key.StartsWith("FakeLB_FakeLB_Bot"));
    }
}
