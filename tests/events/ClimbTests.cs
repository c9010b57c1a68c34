namespace Marrowick.Tests;

public class ClimbTests
{
    static RaceStreakManager Climb => RaceStreakManager.Ins;

    /// <summary>Starts a game. In its steps "J" joins or begins again, "G" goes on to the next race, "H" spends a second at home.</summary>
    static EventGame Game() => new(EventGame.AllOpen, "2026-03-02 08:00", SetNumbers,
        ('J', () => Climb.TryStart()), ('G', () => Climb.OnContinueNextEvent()), ('H', () => World.Current.Run(1.1f)));

    /// <summary>Sets the level of the climb, how long a race and the rest after a loss take, and what the winners share.</summary>
    internal static void SetNumbers()
    {
        var config = Climb.Config;
        (config.LevelUnlock, config.RoundDurationHours, config.RematchCooldownMinutes) = (38, 24, 30);
        (config.PoolCoin, config.SurvivorMin, config.SurvivorMax) = (5000, 8, 12);
    }

    /// <summary>Step and hours left, "?" if the player can start, "x" if they rest after a loss, "!" if an ended race waits.</summary>
    static string Shown => $"{Climb.CurrentStep} {Climb.GetRemainingTime().TotalHours:0}{(Climb.CanStart ? "?" : "")}"
        + $"{(Climb.GetRematchCooldownRemainingTime() > TimeSpan.Zero ? "x" : "")}{(Climb.IsWaitingForRecycle ? "!" : "")}";

    [Theory]
    [InlineData("WW", "0 0?")]
    [InlineData("J WWW R", "3 24")]
    [InlineData("J WWWW L W J R", "4 24x")]
    [InlineData("J WWWW L +1h W", "4 23?")]
    [InlineData("J WWWW L +1h J W", "1 23")]
    [InlineData("J WWW +1d R W J", "3 0!")]
    [InlineData("J WWW +9d R G J W", "1 24")]
    [InlineData("J WWW L +1d R", "3 0!")]
    [InlineData("J WWW L +1d R G", "0 0?")]
    [InlineData("J WWW +23h +45m R W", "4 0")]
    [InlineData("J WWW L +23h +45m R", "3 0!")] // seven levels take longer than the last quarter of an hour
    [InlineData("J WWWWWWWWW L R", "7 24")]
    [InlineData("J WWWWWWW +1d R", "0 0?")]
    [InlineData("J WWWWWWW +1d H", "0 0?")]
    [InlineData("J WW L -9d R", "2 24?")] // the clock was ahead once
    public void AClimbInDays(string days, string shown)
    {
        Game().Play(days);
        Assert.Equal(shown, Shown);
    }

    /// <summary>The clock shows a whole day before the race, the time left during it, and the rest of a break after a loss.</summary>
    [Theory]
    [InlineData("", 1440)]
    [InlineData("J +1h", 1380)]
    [InlineData("J +1h L +9m", 21)]
    [InlineData("J +1h L +1h", 1320)]
    [InlineData("J +1d", 0)]
    public void ItsClockShowsWhatThePlayerWaitsFor(string days, double minutes)
    {
        Game().Play(days);
        Assert.Equal(minutes, Math.Round(Climb.GetDisplayTime().TotalMinutes));
    }

    [Fact]
    public void ShorterRacesFollowEachOtherOnTheSameDay()
    {
        var game = Game();
        Climb.Config.RoundDurationHours = 2;
        game.Play("J WWW L +3h");
        Climb.RefreshEventIfExpired();
        game.Play("G J W");
        Assert.Equal("1 2", Shown);
    }

    /// <summary>An invitation that was refused must only come back at a start on the next day, or after a fall.</summary>
    [Theory]
    [InlineData("R", false)]
    [InlineData("J L +1h", false)]
    [InlineData("+1d R", true)]
    [InlineData("J L +1h R", true)]
    public void ANoToTheInvitationHoldsForTheDay(string then, bool isAskedAgain)
    {
        var game = Game();
        HomeUI.Only = ["climb"];
        Assert.True(IsAsked());
        game.World.Keys.PressBack();
        game.World.Run(1);
        game.Play(then);
        Assert.Equal(isAskedAgain, IsAsked());

        bool IsAsked()
        {
            UIManager.Ins.GetUI<HomeUI>().RewardAnimationSequence();
            game.World.Run(2);
            return UIManager.Ins.IsOpened<RaceStreakPopUpUI>();
        }
    }

    [Fact]
    public void WhoRestedWhenTheRaceEndedHearsItOnceAndCanJoinTheNextOne()
    {
        var game = Game();
        HomeUI.Only = ["end of the climb"];
        game.Play("J WWW L +1d R");
        game.World.Run(5); // coins of missions may fly first
        var popup = UIManager.Ins.GetUI<RaceStreakPopUpUI>();
        Assert.Contains(popup.All<Label>(), static label => label.Text == Texts.Get("Climb_Over"));
        game.World.Keys.PressBack();
        game.World.Run(1);
        Assert.Equal((true, "0 0?"), (UIManager.Ins.IsAlone(UIManager.Ins.GetUI<HomeUI>()), Shown));
    }

    [Fact]
    public void AMistakeIsNamedAndTheRaceGoesOnWithoutIt()
    {
        var faults = new List<string>();
        var config = new RaceStreakDataConfig { LevelUnlock = 38, RoundDurationHours = 0, RematchCooldownMinutes = -1, Bots = ["fox", "no such animal"] };
        config.Settle(faults.Add);
        Assert.Equal(
            ["RoundDurationHours must be above 0", "RematchCooldownMinutes must not be below 0", "Bots names \"no such animal\", which is no picture"], faults);
        Assert.Equal((24, 30, 38), (config.RoundDurationHours, config.RematchCooldownMinutes, config.LevelUnlock));
        Assert.Equal(["fox"], config.Bots);
        config.EventEnabled = false;
        config.Bots.Clear();
        config.Settle(faults.Add);
        Assert.Equal((EventConfig.Never, 4, "fox"), (config.LevelUnlock, faults.Count, config.Bots[0]));
    }

    [Fact]
    public void ARaceFromTheEndOfTimeGoesOn()
    {
        var game = Game();
        game.Play("J WW");
        CloudSaveManager.Ins.SaveData("RaceStreak_RoundStartedUtc", "9999-12-31T23:59:59.9999999Z");
        game.Play("R W");
        Assert.Equal("3 24", Shown);
    }

    [Fact]
    public void ThePrizeIsPaidOnceInEachRace()
    {
        var game = Game();
        for (var race = 1; race <= 2; race++)
        {
            game.Play("J WWWWWW");
            var coins = CurrencyManager.Ins.Coin;
            game.Play("W");
            Assert.InRange(Climb.GetSurvivorCount(), 8, 12);
            coins += 5000 / Climb.GetSurvivorCount();
            Assert.Equal(coins, CurrencyManager.Ins.Coin);
            game.Play("W R R L W");
            Assert.Equal((coins, race), (CurrencyManager.Ins.Coin, CloudSaveManager.Ins.LoadData<int>("ProfileClimbingWins")));
            game.Play("+1d R");
        }
    }

    [Fact]
    public void TeamsFallOnTheWayUpAndNoneComesBack()
    {
        var game = Game();
        (Climb.Config.FewestTeams, Climb.Config.MostTeams) = ([100, 80, 80, 70, 55, 40, 25], [100, 90, 90, 75, 60, 45, 28]);
        HashSet<TeamMarker> first = [];
        for (var race = 0; race < 20; race++)
        {
            game.Play("J");
            var teams = Enumerable.Range(0, 8).Select(Climb.GetDisplaySurvivalCountForStep).ToList();
            Assert.All(teams.Zip(teams.Skip(1)), step => Assert.InRange(step.First - step.Second, 0, 20));
            Assert.Equal(teams, Enumerable.Range(0, 8).Select(Climb.GetDisplaySurvivalCountForStep));
            Assert.Equal((100, Climb.GetSurvivorCount()), (teams[0], teams[7])); // as many teams as share the prize
            first.Add(ClimbTeams.Rival(0));
            game.Play("G +1d");
        }
        Assert.InRange(first.Count, 2, 20); // the first of the other teams must change from day to day
    }

    /// <summary>Earlier versions saved the number of teams under keys that name the race.</summary>
    [Fact]
    public void TeamsThatAnEarlierVersionHasCountedAreStillThere()
    {
        var game = Game();
        game.Play("J");
        var race = $"{StableHash.Of(ClimbRecord.Run):X8}";
        ClimbRecord.SetTeamsAt(3, 61);
        foreach (var (key, teams) in new[] { ("0A1B2C3D_5", 41), ($"{race}_5", 43), ("FFFFFFFF_5", 44), ($"{race}_3", 64) })
            CloudSaveManager.Ins.SaveData($"RaceStreak_DisplaySurvival_{key}", teams);
        CloudSaveManager.Ins.SaveData("RaceStreak_FixedPersistenceKeys_v1", false);
        game.Play("R");
        Assert.Equal((61, 43), (Climb.GetDisplaySurvivalCountForStep(3), Climb.GetDisplaySurvivalCountForStep(5)));
    }

    [Theory]
    [InlineData("RaceStreak_ClaimedStep_0A1B2C3D_7", 0)]
    [InlineData("RaceStreak_HasShowTutorial", 1)]
    public void AChampionOfAnEarlierVersionIsPaidUnlessThatWasDone(string key, int wins)
    {
        var game = Game();
        CloudSaveManager.Ins.SaveData("RaceStreak_HasJoined", true);
        CloudSaveManager.Ins.SaveData("RaceStreak_CurrentStep", 7);
        CloudSaveManager.Ins.SaveData("RaceStreak_FixedPersistenceKeys_v1", false);
        CloudSaveManager.Ins.SaveData(key, true);
        game.Play("R R");
        Assert.Equal((wins, "7 24"), (CloudSaveManager.Ins.LoadData<int>("ProfileClimbingWins"), Shown));
    }
}
