using System.Globalization;
using System.Text.Json.Nodes;

namespace Marrowick.Tests;

public sealed class MonthBoardTests : IDisposable
{
    readonly CloudFile m_Cloud = new();

    static LeaderboardManager Month => LeaderboardManager.Ins;

    public void Dispose() => m_Cloud.Dispose();

    [Theory]
    [InlineData("2026-03-30 10:00", "WW", 2)]
    [InlineData("2026-03-30 10:00", "WW R +1d W", 3)]
    [InlineData("2026-03-30 10:00", "WW +3d", 0)]
    [InlineData("2026-03-30 10:00", "WW +3d W +30d", 0)]
    [InlineData("2026-03-30 10:00", "WW +2d WW -2d W", 1)] // a new month begins with nothing, also when the clock goes back
    public void EachWonLevelOfTheMonthCounts(string start, string days, int score)
    {
        var game = new EventGame(EventGame.AllOpen, start);
        game.Play(days);
        Assert.Equal(score, MonthScore.Of(game.World.Clock.Now.AddSeconds(-1))); // the test's clock goes on each time it is read
        Assert.Equal(score, Top(game.World, isCountry: false).Own.Score);
    }

    [Fact]
    public void ItOpensWithItsLevel()
    {
        var game = new EventGame(9, "2026-03-10 10:00");
        GameSetting.Ins.LevelUnlockLeaderboard = 12;
        game.Play("WWW");
        Assert.Equal(2, Top(game.World, isCountry: false).Own.Score);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void PlayersWhoShareACloudMeetOnItsBoards(bool isCountry)
    {
        foreach (var (name, wins) in new[] { ("Ana", 15), ("Ben", 40) })
        {
            var world = Play(name);
            Month.AddScore(wins);
            Top(world, isCountry);
            world.Run(2);
        }
        var (players, own) = Top(Play("Cleo"), isCountry);
        string[] ours = ["Ana", "Ben", "Cleo"];
        Assert.Equal(["Ben", "Ana"], players.Select(player => player.DisplayName).Where(ours.Contains).Take(2));
        Assert.Equal("Cleo", own.DisplayName);
        Assert.Equal(players.OrderByDescending(player => player.Score), players);
        Assert.InRange(players.Count, 30, 100);
    }

    [Theory]
    [InlineData(39, "Ana, Ben")]
    [InlineData(40, "Ana, Cleo")] // placed before others with the same score
    [InlineData(60, "Cleo, Ana")]
    public void WhoComesOntoABoardTakesThePlaceOfTheLast(int score, string players)
    {
        var world = Play("Cleo");
        LeaderboardManager.ShowWorld("""[{"uid":"a","displayName":"Ana","score":50},{"uid":"b","displayName":"Ben","score":40}]""");
        Month.AddScore(score);
        Assert.Equal(players, string.Join(", ", Top(world, isCountry: false).Players.Select(player => player.DisplayName)));
    }

    /// <summary>The score of a device must move to the player's account, and grow on whichever device they play next.</summary>
    [Fact]
    public void TwoDevicesOfOnePlayerAreOneEntry()
    {
        PlayAndClose(15);
        PlayAndClose(12);
        var (players, own) = Top(World.Current, isCountry: false);
        Assert.Equal(27, own.Score);
        Assert.Single(players, player => player.DisplayName == "Ana");

        void PlayAndClose(int wins)
        {
            var world = Play("Ana", account: "ana");
            Month.AddScore(wins);
            Top(world, isCountry: false);
            world.Run(2);
        }
    }

    /// <summary>This must also hold if the player signs in while the device is sending its score.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void WhoSignsInWhilePlayingStaysOneEntry(float seconds)
    {
        var world = Play("Ana");
        Month.AddScore(15);
        Top(world, isCountry: false);
        world.Run(seconds);
        ((LocalCloudStore)Services.Current.Cloud).SignIn("ana");
        for (var look = 0; look < 2; look++)
        {
            Top(world, isCountry: false);
            world.Run(2);
        }
        Assert.Equal("ana", Assert.Single(m_Cloud.ReadCollection("userdata_android")).Id);
    }

    [Fact]
    public void WhoPlaysWithoutAnAccountStaysOnTheBoard()
    {
        var world = Play("Ana");
        LeaderboardManager.ShowWorld("""[{"uid":"b","displayName":"Ben","score":5}]""");
        foreach (var wins in (int[])[15, 1])
        {
            Month.AddScore(wins);
            _ = Month.SubmitUserData();
            world.Run(2);
            Assert.Single(m_Cloud.ReadCollection("userdata_android"));
        }
    }

    /// <summary>The cloud answers late. By then somebody else may have signed in, or the month may be over.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NobodyGetsTheScoreOfAnotherPlayerOrMonth(bool isMonthOver)
    {
        var world = Play("Ana", account: "ana");
        LeaderboardManager.ShowWorld("""[{"uid":"b","displayName":"Ben","score":5}]""");
        Month.AddScore(15);
        _ = Month.SubmitUserData();
        if (isMonthOver) world.Clock.Set(new DateTime(2026, 4, 1, 0, 1, 0));
        else ((LocalCloudStore)Services.Current.Cloud).SignIn("ben");
        world.Run(2);
        Assert.Null(m_Cloud.ReadDocument("userdata_android/ana"));
    }

    /// <summary>A score is sent if it makes the known board: once in a game, but with every win when the month turns.</summary>
    [Theory]
    [InlineData("2026-03-15 10:00", 39, true, null)]
    [InlineData("2026-03-15 10:00", 40, true, 40)]
    [InlineData("2026-03-31 10:00", 38, true, null)]
    [InlineData("2026-03-31 10:00", 40, false, 40)] // won the day before, and not sent yet
    [InlineData("2026-03-31 10:00", 40, true, 41)]
    [InlineData("2026-04-01 10:00", 8, true, null)]
    [InlineData("2026-04-01 10:00", 9, true, 10)]
    public void AScoreIsSentWhenItShows(string now, int before, bool wins, int? sent)
    {
        var world = Play("Ana", account: "ana");
        world.Clock.Set(DateTime.Parse(now, CultureInfo.InvariantCulture));
        LeaderboardManager.ShowWorld("""[{"uid":"a","displayName":"Bo","score":50},{"uid":"b","displayName":"Ben","score":40}]""");
        Month.AddScore(before);
        Month.Load();
        world.Run(2);
        if (wins) EventManager.Trigger(new OnCompleteLevel(1));
        world.Run(2);
        var document = m_Cloud.ReadDocument("userdata_android/ana");
        Assert.Equal(sent, document == null ? null : (int?)JsonNode.Parse(document)!["score"]);
    }

    [Theory]
    [InlineData(50, "+5h W")]
    [InlineData(5, "+5h")] // too few to be on the board
    [InlineData(5, "+5h W R")]
    public void OnTheFirstDayTheLastMonthShowsItsEnd(int wins, string days)
    {
        var game = new EventGame(300, "2026-03-31 20:00");
        game.Play(new string('W', wins));
        Assert.Equal(wins, Top(game.World, isCountry: false).Own.Score);
        game.World.Run(2);
        game.Play(days);
        var (players, own) = Top(game.World, isCountry: false);
        _ = Month.SubmitUserData(); // the new month's score must not show on this board
        Assert.Equal((900, wins), (players[0].Score, own.Score));
        Assert.Equal(TimeSpan.Zero, LeaderboardManager.Left);
        game.Play("+1d W");
        Assert.InRange(Top(game.World, isCountry: false).Own.Score, 1, 2);
    }

    /// <summary>The wins must count even if the player stays away on the last day, or sees the board for the first time.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhatWasWonOnTheLastDaysCountsAtItsEnd(bool looksBefore)
    {
        var game = new EventGame(300, "2026-03-30 20:00");
        game.Play(new string('W', 50));
        if (looksBefore) Top(game.World, isCountry: false);
        game.World.Run(2);
        game.Play("WWW +2d");
        var (players, own) = Top(game.World, isCountry: false);
        Assert.Equal(53, own.Score);
        Assert.Single(players, own);
    }

    /// <summary>Until a new board is built, the last one that the device knows stays.</summary>
    [Fact]
    public void ABoardThatIsNotBuiltYetIsAskedForAgainWithTheNextLook()
    {
        var world = Play("Ana");
        foreach (var (day, built, seen) in new[] { (10, 0, 0), (10, 2, 2), (11, 0, 2) })
        {
            world.Clock.Set(new DateTime(2026, 3, day));
            Services.Current.Crowd = (_, _) => Enumerable.Repeat(new UserIdentity { Score = 50 }, built).Select(static player => player.ToDocument());
            Assert.Equal(seen, Top(world, isCountry: false).Players.Count);
        }
    }

    [Fact]
    public void WithoutANetworkTheMonthsLastBoardStays()
    {
        var game = new EventGame(30, "2026-03-20 10:00");
        var before = Names(Top(game.World, isCountry: false));
        Services.Current.Trouble = Trouble.Offline;
        game.Play("+3d");
        Assert.Equal(before, Names(Top(game.World, isCountry: false)));
        game.Play("+10d");
        Assert.Throws<AggregateException>(() => Top(game.World, isCountry: false));

        static string Names((List<UserIdentity> Players, UserIdentity) top) => string.Join(' ', top.Players.Select(player => player.DocumentId));
    }

    /// <summary>Names and scores must be read safely from any text that others may have sent.</summary>
    [Theory]
    [InlineData("""[{"uid":"a","displayName":"Ana","score":5}]""", "Ana 5")]
    [InlineData("""{"items":[null,{"displayName":null,"score":2},{"score":"x"},{"displayName":"B\u0007en\n","score":1}]}""", " 2, Ben 1")]
    [InlineData("""
        [{"displayName":"<color=#FF0000>Eve</color> and many many more","score":99999999999},
        {"displayName":"<color=#FF0000>Eve</color> and many many more"}]
        """, "<color=#FF0000>Eve</color> and m 0")]
    [InlineData("""[{"displayName":"0123456789012345678901234567890🦊"}]""", "0123456789012345678901234567890 0")]
    [InlineData("\uFEFF\"[{\\\"displayName\\\":\\\"Ana\\\",\\\"score\\\":5}]\"", "Ana 5")] // the list is wrapped in a text once more
    [InlineData("""{"items":7}""", "")]
    [InlineData("[{", "")]
    [InlineData("", "")]
    public void ForeignTextsDoNoHarm(string board, string players) =>
        Assert.Equal(players, string.Join(", ", UserIdentity.ReadAll(board).Select(player => $"{player.DisplayName} {player.Score}")));

    World Play(string name, string? account = null)
    {
        var world = World.Headless();
        world.Watched = false;
        world.Set(new Services(null, m_Cloud, account));
        world.Clock.Set(new DateTime(2026, 3, 5, 10, 0, 0, DateTimeKind.Local));
        App.StartAtHome(world, 100);
        UserProfileManager.Ins.Rename(name);
        world.Run(1);
        return world;
    }

    static (List<UserIdentity> Players, UserIdentity Own) Top(World world, bool isCountry)
    {
        var top = Month.GetTop(isCountry);
        for (var i = 0; i < 100 && !top.IsCompleted; i++) world.Run(.1f);
        return top.Result;
    }

    /// <summary>With names in other scripts, the board would look like another country's.</summary>
    [Theory]
    [InlineData("DE", @"^[\P{L}\p{IsBasicLatin}]+$")]
    [InlineData("BR", @"^[\P{L}\p{IsBasicLatin}]+$")]
    [InlineData("KR", @"^([\P{L}\p{IsBasicLatin}]+|\p{IsHangulSyllables}+)$")]
    public void ACountrysPlayersHaveItsNames(string country, string names)
    {
        Play("Ana");
        Assert.All(MonthCrowd.Of("2026-03", country), player => Assert.Matches(names, (string?)player["displayName"]));
    }

    /// <summary>Many systems name a language, but no country, or only a part of the world.</summary>
    [Theory]
    [InlineData("nl", "NL")]
    [InlineData("es-419", "ES")]
    [InlineData("eo", "US")]
    public void TheCountryStaysWhenThePlayerChoosesAnotherLanguage(string system, string country)
    {
        CultureInfo.CurrentCulture = CultureInfo.CurrentUICulture = new CultureInfo(system);
        Play("Ana");
        LocalizationManager.Ins.ChangeLocale(Texts.IndexOf("ja"));
        Assert.Equal(country, LeaderboardManager.Country);
    }

    /// <summary>Simulated players must not lose points or share a name, and a single win a day must not lead a country.</summary>
    [Fact]
    public void TheOthersOvertakeEachOther()
    {
        CultureInfo.CurrentCulture = new CultureInfo("de-AT");
        Play("Ana");
        HashSet<string> leaders = [];
        Dictionary<string, int> last = [];
        for (var day = 3; day <= 31; day++)
        {
            SeverTime.SetServerTime(new DateTime(2026, 3, day, 20, 0, 0));
            leaders.Add(Board("global").MaxBy(player => player.Value).Key);
            var board = Board("AT");
            Assert.All(last, player => Assert.InRange(board[player.Key], player.Value, int.MaxValue));
            last = board;
        }
        Assert.InRange(leaders.Count, 2, 10);
        Assert.True(last.Values.Max() > 31);

        static Dictionary<string, int> Board(string region) =>
            MonthCrowd.Of("2026-03", region).ToDictionary(player => (string)player["displayName"]!, player => (int)player["score"]!);
    }
}
