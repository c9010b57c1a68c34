namespace Marrowick.Tests;

public class SkyStreakTests
{
    static SkyStreakManager Streak => SkyStreakManager.Ins;

    /// <summary>
    /// Starts a game. In its steps "C" claims the lowest chest, "G" goes on to the next days, and "S" has days that began at one o'clock,
    /// because the clocks were changed at midnight.
    /// </summary>
    static EventGame Game(int level = EventGame.AllOpen) => new(level, "2026-03-02 00:00", SetNumbers,
        ('C', () => Enumerable.Range(0, Streak.Milestones.Count).Any(index => Streak.ClaimMilestoneLogic(index) != null)),
        ('G', () => Streak.OnContinueNextEvent()),
        ('S', () => CloudSaveManager.Ins.SaveData("SkyStreak_EventStartTime", "2026-03-03T01:00:00.0000000")));

    /// <summary>Sets seven days, and a chest on every fourth rung up to 60. Every third one is a checkpoint, the last one holds a pack.</summary>
    internal static void SetNumbers()
    {
        Streak.Config.Days = 7;
        Streak.Config.MilestoneConfigs = [.. Enumerable.Range(0, 15).Select(static i => new SkyStreakMilestoneConfig
        {
            streakValue = 4 * (i + 1), isCheckpoint = i % 3 == 2, rewards = [new(RewardType.Coin, 200 + 10 * i)],
        })];
        Streak.Milestones[^1].rewards.Add(new(RewardType.Collection_Pack_Black, 1));
    }

    /// <summary>Current and highest rung, number of chests that wait, and days left. "!" means that old days wait for the player.</summary>
    static string Shown => $"{Streak.CurrentStreak}/{Streak.HighestStreak} {Streak.GetRewardWaitingCount()} "
        + $"{Streak.GetRemainingTime().TotalDays:0.##}{(Streak.WaitingForRecycle ? "!" : "")}";

    [Theory]
    [InlineData("WWWWW L", "0/5 1 1")]
    [InlineData("WWWWW L WW C R C", "2/5 0 1")]
    [InlineData("WWWWWWWWWWWWW L L", "12/13 3 1")]
    [InlineData("WWWWWWWWWWWWW L R WW L C R", "12/14 2 1")]
    [InlineData("WWWW +1d R", "4/4 1 0!")]
    [InlineData("WWWW +1d R WW L C R", "4/4 0 0!")] // neither wins nor losses count, prizes stay
    [InlineData("WWWW C +1d R G WW", "2/2 0 7")]
    [InlineData("+1d R WW", "2/2 0 7")] // days without a win hold nobody up
    [InlineData("WWWW +1d R G +7d R W", "1/1 0 7")]
    [InlineData("WWWW +1d R +20d R", "4/4 1 0!")]
    [InlineData("WWWW +1d R +20d R G", "0/0 0 1")]
    [InlineData("WWWW +1d W", "4/4 1 0!")]
    [InlineData("+1d R S +7d +5h R", "0/0 0 6.79")]
    [InlineData("+1d R S +14d R", "0/0 0 7")]
    [InlineData("W +900d R G -900d R W", "1/1 0 1")]
    [InlineData("W +900d R G -900d", "0/0 0 1")] // the clock is put right while the game runs
    public void DaysOfWinsAndLosses(string days, string shown)
    {
        Game().Play(days);
        Assert.Equal(shown, Shown);
    }

    [Fact]
    public void TheTopEndsTheClimbButNotThePrizes()
    {
        var game = Game();
        game.Play(new string('W', 60));
        Assert.Equal((true, false, 14), (Streak.IsCycleDone, Streak.CanShowLoseSectionOnPopup(), Streak.GetHitMilestone()));
        game.Play("L WW R");
        game.Play(new string('C', 20));
        Assert.Equal(("60/60 0 1", 1), (Shown, CollectionManager.Ins.GetPendingPackCount(CollectionPackType.Black)));
        Assert.Equal(4050, Paid.By("propeller_streak"));
        Assert.Equal(60, CloudSaveManager.Ins.LoadData<int>("ProfilePropellerMaxStreak"));
    }

    /// <summary>One version has a mistake in the event's file, the next one only a single chest. Wins must outlast both.</summary>
    [Fact]
    public void WhatWasWonOutlastsOtherVersions()
    {
        var game = Game();
        game.Play("WWWWW");
        var (opens, above) = (Streak.Config.LevelUnlock, Streak.Milestones[1..]);
        Streak.Config.LevelUnlock = EventConfig.Never;
        Streak.Load();
        Streak.Config.LevelUnlock = opens;
        Streak.Milestones.RemoveRange(1, above.Count);
        game.Play("W");
        Assert.Equal(0, Streak.GetHitMilestone()); // the balloon is at the top of this short ladder
        Streak.Milestones.AddRange(above);
        Streak.Load();
        game.Play("WW");
        Assert.Equal("7/7 1 1", Shown);
    }

    [Theory]
    [InlineData(4, 30, null)]
    [InlineData(3, 30, "row 2")]
    [InlineData(4, 0, "row 2")]
    public void AMistakeInTheNumbersIsNamed(int second, int coins, string? named)
    {
        SkyStreakMilestoneConfig Chest(int value, int amount) => new() { streakValue = value, rewards = [new Reward(RewardType.Coin, amount)] };
        var mistake = new SkyStreakConfig { MilestoneConfigs = [Chest(3, 10), Chest(second, coins)] }.Mistake();
        Assert.Equal(named == null, mistake == null);
        Assert.Contains(named ?? "", mistake ?? "");
    }

    [Fact]
    public void OnlyALossThatCostsSomethingIsAnnounced()
    {
        var game = Game();
        Assert.False(Streak.CanShowLoseSectionOnPopup());
        game.Play("W");
        Assert.True(Streak.CanShowLoseSectionOnPopup());
        game.Play(new string('W', 11));
        Assert.Equal((false, 2), (Streak.CanShowLoseSectionOnPopup(), Streak.GetHitMilestone()));
        game.Play("W");
        Assert.Equal((true, -1), (Streak.CanShowLoseSectionOnPopup(), Streak.GetHitMilestone()));
    }

    [Fact]
    public void ItOpensWithItsLevelAndHomeExplainsItFirst()
    {
        var game = Game(EventGame.Before<SkyStreakConfig>("sky-streak.json"));
        Assert.False(Streak.IsFeatureUnlocked());
        game.Play("W");
        Assert.Equal((true, true, false), (Streak.IsFeatureUnlocked(), Streak.NeedShowTutorial, Streak.IsEventActive()));
        Assert.True(Streak.IsFirstLook());
        game.Play("W");
        Assert.Equal("1/1 0 1", Shown);
        game.Play("+1d W"); // the days end in the middle of a level
        Streak.RefreshEventIfExpired();
        game.Play("G W");
        Assert.Equal(("1/1 0 7", false), (Shown, Streak.NeedShowTutorial));
    }

    /// <summary>An update may bring the event to players who are far beyond its level.</summary>
    [Fact]
    public void WhoMeetsItLateHearsItsRulesOnceToo()
    {
        var game = Game();
        Assert.Equal((true, true), (Streak.IsEventActive(), Streak.IsFirstLook()));
        game.Play("W R");
        Assert.Equal(("1/1 0 1", false), (Shown, Streak.NeedShowTutorial));
    }
}
