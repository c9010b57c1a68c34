namespace Marrowick.Tests;

public class CardStreakTests
{
    static CardStreakManager Streak => CardStreakManager.Ins;

    /// <summary>Starts a game. In its steps "C" claims the next prize, and "N" shows home, where new days begin.</summary>
    static EventGame Game(int level, string now) => new(level, now, SetNumbers,
        ('C', () => Streak.ClaimRewardLogic()), ('N', () => Streak.RefreshEventIfExpired()));

    /// <summary>Sets the length of a round, the points of wins in a row, and the first prizes.</summary>
    internal static void SetNumbers()
    {
        (Streak.Config.Days, Streak.Config.Multipliers) = (3, [1, 3, 5, 10, 20]);
        (int, Reward)[] prizes =
        [
            (5, new(RewardType.Coin, 100)), (10, new(RewardType.Booster1, 1)), (15, new(RewardType.UnlimitedLives, 900)),
            (25, new(RewardType.Coin, 150)),
        ];
        foreach (var (row, (exp, reward)) in Streak.Ladder.Zip(prizes)) (row.exp, row.reward) = (exp, reward);
    }

    /// <summary>Points, multiplier of the next win, number of prizes claimed, and days left.</summary>
    static string Shown => $"{Streak.CurrentExp} x{Streak.GetMultiplierNumber(Streak.CurrentWinStreak)} {Streak.CurrentTargetIndex} "
        + $"{Streak.GetRemainingTime().TotalDays:0.##}";

    [Theory]
    [InlineData("WWWWW", "39 x20 0 0.58")] // begun at ten in the morning, the first day ends at midnight
    [InlineData("WWWWWW", "59 x20 0 0.58")]
    [InlineData("WWW L W", "10 x3 0 0.58")]
    [InlineData("WWW L R W R", "10 x3 0 0.58")]
    [InlineData("C WWWWW C R CC C", "9 x20 3 0.58")]
    [InlineData("WWWW +14h N", "19 x20 0 0")] // over, but the next days wait until home has paid two prizes
    [InlineData("WWWW +14h R CC N", "0 x1 0 3")]
    [InlineData("WWWW +14h W", "19 x20 0 0")] // over, but home hasn't begun the next days yet
    [InlineData("+14h N W +6d +12h R", "0 x1 0 2.5")] // nobody saw the days in between
    [InlineData("+14h N WW +2d R L R", "4 x1 0 1")]
    [InlineData("+14h N WW +1d R W", "9 x10 0 2")]
    [InlineData("W +900d R W -900d R W", "4 x5 0 0.58")] // the clock stood ahead for a while
    [InlineData("W +900d R W -900d R W +1d R", "0 x1 0 2.58")]
    [InlineData("WWWWW CCC +5d R WWWWW CCC -5d R +5d R", "9 x20 3 1.58")] // with the clock turned to and fro, each prize comes once
    public void DaysOfWinsAndLosses(string days, string shown)
    {
        Game(EventGame.AllOpen, "2026-03-02 10:00").Play(days);
        Assert.Equal(shown, Shown);
    }

    /// <summary>A player who first meets the event late in the evening must have more than an hour left for it.</summary>
    [Theory]
    [InlineData("2026-03-02 22:45", .25)]
    [InlineData("2026-03-02 23:45", 23.25)]
    public void TheFirstDaysLastForMoreThanAnHour(string opened, double hours)
    {
        Game(EventGame.AllOpen, opened).Play("WW +1h N R W");
        Assert.Equal((9, hours), (Streak.CurrentExp, Math.Round(Streak.GetRemainingTime().TotalHours, 2)));
    }

    [Theory]
    [InlineData("CardStreakEventStartTime", "soon", "9 x10 0 0")]
    [InlineData("CardStreak_WinStreak", 99, "9 x20 0 0.58")]
    [InlineData("CardStreak_CurrentExp", -5, "0 x10 0 0.58")]
    public void WhatCantBeTrueIsReadAsWellAsItCan(string key, object value, string shown)
    {
        var game = Game(EventGame.AllOpen, "2026-03-02 10:00");
        game.Play("WWW");
        CloudSaveManager.Ins.SaveData(key, value);
        game.Play("R");
        Assert.Equal(shown, Shown);
    }

    [Fact]
    public void ThePrizesComeInTheirOrderAndEndFull()
    {
        var game = Game(EventGame.AllOpen, "2026-03-02 00:00");
        var (coins, undos) = (CurrencyManager.Ins.Coin, Undos());
        Streak.AddEXP(30); // exactly enough for the first three prizes
        game.Play("CCCCCCCCCCCCCC");
        Assert.Equal("0 x3 3 1", Shown);
        Assert.Equal((coins + 100, undos + 1), (CurrencyManager.Ins.Coin, Undos()));
        Assert.Equal(900, CurrencyManager.Ins.GetUnlimitedRemainingSeconds(), 2d);
        Streak.AddEXP(5000);
        game.Play(new string('C', Streak.Ladder.Count + 2));
        var last = Streak.Ladder[^1].exp;
        Assert.Equal((last, true, false), (Streak.CurrentExp, Streak.IsMaxLevel, Streak.CanClaimReward()));
        game.Play("WC R C");
        Assert.Equal((last + 5, true, false), (Streak.CurrentExp, Streak.IsMaxLevel, Streak.CanClaimReward()));
        Assert.Equal(Streak.Ladder.Count, CloudSaveManager.Ins.LoadData<int>("ProfileZeltoStreakWins"));

        static int Undos() => BoosterManager.Ins.GetBooster(BoosterType.Undo)!.Amount;
    }

    [Fact]
    public void ItOpensWithItsLevelAndHomeExplainsItFirst()
    {
        var game = Game(EventGame.Before<CardStreakConfig>("card-streak.json") - 1, "2026-03-02 10:00");
        game.Play("W");
        Assert.Equal((false, false), (Streak.IsFeatureUnlocked(), Streak.NeedShowTutorial));
        Assert.False(CloudSaveManager.Ins.HasKey("CardStreakEventStartTime"));
        game.Play("W");
        Assert.Equal((true, true, false, 0), (Streak.IsFeatureUnlocked(), Streak.NeedShowTutorial, Streak.IsEventActive(), Streak.CurrentExp));
        game.Play("R W"); // home hasn't explained the event yet
        Assert.Equal(("1 x3 0 0.58", true), (Shown, Streak.IsFirstLook()));
        game.Play("+1d W"); // the days end in the middle of a level
        Assert.False(Streak.NeedShowTutorial);
    }
}
