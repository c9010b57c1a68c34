namespace Marrowick.Tests;

public class ZeltoRushTests
{
    static ZeltoRushManager Rush => ZeltoRushManager.Ins;

    /// <summary>
    /// Plays some days. "S" starts a stage, "C" claims its chest, "G" goes on after a loss, "." waits a second, and "X" damages the time at
    /// which the rush began.
    /// </summary>
    static EventGame Play(string days, int level = EventGame.AllOpen)
    {
        EventGame? game = null;
        game = new EventGame(level, "2026-03-02 10:00", SetNumbers,
            ('S', () => Rush.OpenState()), ('C', () => Rush.ClaimReward()), ('G', () => Rush.PlayerLoseActionUI()),
            ('.', () => game!.World.Run(1.1f)), ('X', () => Rush.Data.TimeStartEventTicks = -1));
        game.Play(days);
        return game;
    }

    /// <summary>Sets the length of a rush, and the levels, times and prizes of its stages.</summary>
    internal static void SetNumbers()
    {
        Rush.Config.Days = 3;
        Rush.Config.Stages =
        [
            new() { MinStep = 2, MaxStep = 3, MinTargetTimePlayStep = 2400, Rewards = [new(RewardType.Coin, 100)] },
            new()
            {
                MinStep = 3, MaxStep = 5, MinTargetTimePlayStep = 3000,
                Rewards = [new(RewardType.Coin, 150), new(RewardType.Collection_Pack_Bronze, 1)],
            },
            new()
            {
                MinStep = 4, MaxStepAfterRetryFirt = 6, MaxStep = 7, MinTargetTimePlayStep = 3000,
                Rewards = [new(RewardType.Coin, 200), new(RewardType.Collection_Pack_Silver, 1)],
            },
        ];
        foreach (var stage in Rush.Config.Stages) (stage.MaxTargetTimePlayStep, stage.MaxNumberRetryStep) = (7200, 3);
    }

    /// <summary>Stage, number of levels that win it, number of levels won, and state of the race.</summary>
    static string Shown => $"{Rush.Stage} {Rush.StepOf(Rush.Stage)} {Rush.Player.CurrenScore} "
        + (Rush.IsRacing ? "races" : Rush.Data.PlayerWin ? "won" : Rush.Data.PlayerLose ? "lost" : Rush.Data.EventStart ? "between" : "free");

    [Theory]
    [InlineData("WW", "1 2 0 free")]
    [InlineData("SW", "1 2 1 races")]
    [InlineData("SWW", "1 2 2 won")]
    [InlineData("SWWWWS R", "1 2 2 won")] // nothing counts until the chest is taken
    [InlineData("SWWC", "2 3 2 between")]
    [InlineData("SWWCSS R W", "2 3 1 races")]
    [InlineData("SWWCSWWWCSWWWWC", "3 6 4 between")] // the last stage comes back, a bit longer
    [InlineData("SWWCSWWWCSWWWWCSWWWWWWC", "3 6 6 between")]
    [InlineData("S +1h .", "1 2 0 races")]
    [InlineData("S +2h .", "1 2 0 lost")]
    [InlineData("SW +2h W", "1 2 1 lost")] // the win comes after the race is lost
    [InlineData("SW +2h R G", "1 2 1 between")]
    [InlineData("SW +2h . GSW +3h . GSW +2h .", "1 2 1 races")] // more time after a loss
    [InlineData("SW +81m .", "1 2 1 lost")] // the racers start with the player's first win, or 20 minutes after the start
    [InlineData("SWWCSW +100m W +51m .", "2 3 2 lost")] // the player's second win doesn't delay them
    [InlineData("SWWC +1d S +1h R WWW", "2 3 3 won")]
    [InlineData("SWWC +61h S +1h .", "2 3 0 lost")] // the rush ends before anybody has won the race
    [InlineData("SWWC +3d .", "1 3 0 free")] // the days are over, and the next rush is harder
    [InlineData("SWWC +3d . SWWW", "1 3 3 won")]
    [InlineData("SWW +9d R", "1 2 2 won")] // what was won is still there
    [InlineData("SWW +9d R C", "1 3 0 free")]
    [InlineData("SW +9d R G", "1 3 0 free")]
    [InlineData("SWWC +700d S", "1 3 0 races")]
    [InlineData("+700d SWWC -700d . S", "2 3 0 races")] // a clock that once stood ahead
    [InlineData("SWWC X . S", "2 3 0 races")]
    public void ThreeStagesLeadOn(string days, string shown)
    {
        Play(days);
        Assert.Equal(shown, Shown);
    }

    /// <summary>A flight to the west turns the clock back into the last day, but an ended rush must show no time.</summary>
    [Fact]
    public void ARushThatHasEndedShowsNoTimeAnyMore()
    {
        Play("S +62h . -1h");
        Assert.Equal(("1 2 0 lost", TimeSpan.Zero), (Shown, Rush.GetRemainingTime()));
    }

    [Fact]
    public void ItOpensWithItsLevel()
    {
        var level = EventGame.Before<DataConfigCarRay>("zelto-rush.json");
        Play("S", level);
        Assert.Equal((false, false, false), (Rush.IsRacing, Rush.IsFeatureUnlocked(), Rush.NeedShowTutorial));
        Play("WS", level);
        Assert.Equal((true, true, true), (Rush.IsRacing, Rush.IsFeatureUnlocked(), Rush.NeedShowTutorial));
    }

    [Theory]
    [InlineData("SWW C R C CC", 100, 1, 0)]
    [InlineData("SWW +9d R C R C", 100, 1, 0)]
    [InlineData("SWWCSWWWCSWWWWC", 450, 3, 2)]
    [InlineData("SWWCSWWWCSWWWWCSWWWWWW R C C", 650, 4, 2)] // its pack comes only once
    [InlineData("S +2h . C G C", 0, 0, 0)]
    public void EachChestPaysOnce(string days, int coins, int wins, int packs)
    {
        var game = Play("A");
        var packsBefore = Packs();
        game.Play(days);
        var won = UserProfileManager.Ins.Describe(new PlayerEntry()).ZeltoRushWins;
        Assert.Equal((coins, wins, packs), (Paid.By("ZeltoRush"), won, Packs() - packsBefore));
        Assert.Equal(wins >= 3, UserProfileManager.Owns("Frame8"));
    }

    static int Packs() => CollectionManager.Ins.GetPendingPackCount(CollectionPackType.Bronze)
        + CollectionManager.Ins.GetPendingPackCount(CollectionPackType.Silver);

    [Fact]
    public void EachWonStageIsTold()
    {
        List<int> told = [];
        Action<OnCompleteZeltoRushStage> listen = won => told.Add(won.Stage);
        var game = Play("");
        EventManager.AddListener(listen);
        game.Play("SWWWCSW +1d . GSWWWC");
        Assert.Equal([1, 2], told);
    }

    /// <summary>The two levels may take 40 minutes each at first, and 2 hours each after three lost races.</summary>
    [Fact]
    public void EachLossGivesThePlayerMoreTime()
    {
        var game = Play("S");
        List<double> minutes = [];
        for (var race = 0; race < 4; race++)
        {
            minutes.Add(Math.Round(Rush.LongestRace.TotalMinutes));
            game.Play("+5h . GS");
        }
        Assert.Equal([100, 153, 207, 260], minutes);
    }

    /// <summary>With any seed one racer must finish in time, none may step back, and none may win the last levels in one leap.</summary>
    [Fact]
    public void RacersPlayAsPeopleDo()
    {
        Assert.All(Enumerable.Range(0, 300), static seed =>
        {
            var levels = 2 + seed % 6;
            const double whole = 7200;
            var times = Enumerable.Range(1, levels).Select(score => FirstWith(score, levels, whole, seed)).ToList();
            Assert.Equal(times.Order(), times);
            Assert.InRange(times[0], 100, whole * .9);
            Assert.InRange(times[^1], whole * .75, whole);
            Assert.InRange(times[^1] - times[^2], 300, whole);
        });
    }

    static double FirstWith(int score, int levels, double whole, int seed)
    {
        var seconds = 0;
        while (RushRacers.ScoreAt(seconds, levels, whole, seed) < score) seconds += 30;
        return seconds;
    }

    [Fact]
    public void OneRacerWinsIfThePlayerSleeps()
    {
        for (var i = 0; i < 20; i++)
        {
            Play("SW +20h .");
            var winner = Assert.Single(Rush.Racers, racer => racer.CurrenScore >= 2);
            Assert.Equal((4, winner.IndexPlayer, true), (Rush.Racers.Count, Rush.Data.IndexAIWin, Rush.Data.PlayerLose));
            Assert.Equal([1, 2, 3, 4], Rush.Racers.Select(racer => racer.IndexPlayer).Order());
        }
    }

    [Theory]
    [InlineData("null")]
    [InlineData("{\"EventStart\":")]
    [InlineData("  {\"EventStage\":9,\"HasPlayEvent\":true}")]
    public void DamagedDataStopsNobody(string saved)
    {
        var game = Play("SW");
        CloudSaveManager.Ins.SaveData("KEY_JSON_DATA_ZELTO_RUSH", saved);
        game.Play("R");
        Assert.NotNull(JsonText.Read<DataZeltoRush>(CloudSaveManager.Ins.LoadData<string>("KEY_JSON_DATA_ZELTO_RUSH")));
        game.Play("+1d SW");
        Assert.Equal((1, 1, true), (Rush.Stage, Rush.Player.CurrenScore, Rush.IsRacing));
    }

    /// <summary>Progress that another device has saved must be taken over, not overwritten.</summary>
    [Fact]
    public void ProgressFromAnotherDeviceCounts()
    {
        Play("SWWCSW");
        var other = CloudSaveManager.Ins.LoadData<string>("KEY_JSON_DATA_ZELTO_RUSH");
        var game = Play("S");
        CloudSaveManager.Ins.SaveData("KEY_JSON_DATA_ZELTO_RUSH", other);
        Features.Load();
        game.Play("W R");
        Assert.Equal("2 3 2 races", Shown);
    }
}
