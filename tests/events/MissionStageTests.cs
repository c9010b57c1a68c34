namespace Marrowick.Tests;

public class MissionStageTests
{
    static MissionStageManager Stage => MissionStageManager.Ins;

    /// <summary>
    /// Starts a game. In its steps "1" to "4" do the missions of the first stage, "9" does enough for all stages, "P" places every piece,
    /// "p" a single one, "O" opens a chest, and "E" sees the end of a season.
    /// </summary>
    static EventGame Game(int level = EventGame.AllOpen) => new(level, "2026-03-02 10:00", SetNumbers,
        ('1', () => CurrencyManager.Ins.Add(500)),
        ('2', () => EventManager.Trigger(new OnCardStreakPoints(80))),
        ('3', () => EventManager.Trigger(new OnCompleteZeltoRushStage(1))),
        ('4', () => EventManager.Trigger(new OnCompleteLevel(3) { Type = TypeLevel.SupperHard })),
        ('9', () => Array.ForEach(Enum.GetValues<MissionStageMissionSlot>(), slot => Stage.TryAddProgress(slot, 9999))),
        ('P', PlaceAll),
        ('p', () => Place()),
        ('O', () => Stage.GrantChest(Stage.PendingChestStageIndex is > 0 and var waiting ? waiting : 1)),
        ('E', () => Stage.OnPressFinishedSeason()));

    /// <summary>Sets the length of a season and of the rest after it, and what each stage asks for.</summary>
    internal static void SetNumbers()
    {
        (Stage.Config.Days, Stage.Config.OffDays) = (4, 4);
        foreach (var (i, stage) in Stage.Config.Stages.Index()) stage.Targets = [500 + 1000 * i, 80 + 100 * i, 1 + i, 1 + i];
    }

    static void PlaceAll()
    {
        while (Place()) { }
    }

    static bool Place() => Enumerable.Range(0, 20).Any(i => Stage.ClaimMission(1 + i / 4, (MissionStageMissionSlot)(i % 4)));

    /// <summary>Phase, highest open stage, number of pieces to place, stage whose chest waits (0 for none), and days left.</summary>
    static string Shown => $"{Stage.CurrentPhase} {Stage.HighestUnlockedStage} {Stage.GetClaimableCount()} {Stage.PendingChestStageIndex} "
        + $"{Stage.GetRemainingTime().TotalDays:0.##}";

    [Theory]
    [InlineData("123", "Active 1 3 0 4")]
    [InlineData("1234 PR", "Active 2 0 1 4")] // the game was killed after the fourth piece: the chest still waits
    [InlineData("1234 P O R O", "Active 2 0 0 4")]
    [InlineData("9 pppp ppp R", "Active 2 1 1 4")] // pieces of the next picture don't take the first one's chest away
    [InlineData("9 PR", "Completed 5 0 1 0")]
    [InlineData("9 P +5d R", "Completed 5 0 1 0")] // no new season begins while chests wait
    [InlineData("9 P OOOO +5d R O R", "Active 1 0 0 4")]
    [InlineData("12 +4d R 34", "WaitingForFinish 1 2 0 0")]
    [InlineData("1234 +40d R", "WaitingForFinish 1 4 0 0")]
    [InlineData("1234 +40d R E R", "Completed 2 0 1 0")] // seeing the end of the season claims what was earned
    [InlineData("1234 +40d R E O +3d R", "Completed 2 0 0 0")]
    [InlineData("1234 +40d R E O +4d R", "Active 1 0 0 4")]
    [InlineData("1 -3d R", "Active 1 1 0 4")] // a clock that once stood ahead
    [InlineData("1 +900d R E -900d R", "Completed 1 0 0 0")]
    [InlineData("1 +900d R E -900d R +4d R", "Active 1 0 0 4")]
    public void DaysOfAPlayer(string days, string shown)
    {
        Game().Play(days);
        Assert.Equal(shown, Shown);
    }

    [Fact]
    public void ASeasonFromTheEndOfTimeGoesOn()
    {
        var game = Game();
        CloudSaveManager.Ins.SaveData("MissionStage_EventStartTime", "9999-12-31T23:59:59.9999999Z");
        game.Play("R");
        Assert.Equal("Active 1 0 0 4", Shown);
    }

    [Fact]
    public void AMonthOfTurnedClocksPaysEachChestOnce()
    {
        var game = Game();
        var random = new Random(7);
        var paid = new HashSet<(DateTime Season, int Stage)>();
        string[] moves = ["1234", "9", "p", "PR", "+7h", "+19h", "-2h", "+2d", "-1d", "E"];
        for (var step = 0; step < 300; step++)
        {
            game.Play(moves[random.Next(moves.Length)]);
            Stage.RefreshEventIfExpired();
            var waiting = Stage.PendingChestStageIndex;
            if (waiting == 0 || random.Next(2) == 0) continue;
            Assert.True(paid.Add((CloudSaveManager.Ins.LoadData<DateTime>("MissionStage_LastDay"), waiting)));
            Assert.NotNull(Stage.GrantChest(waiting));
        }
        Assert.True(paid.DistinctBy(static chest => chest.Season).Count() > 1);
    }

    [Fact]
    public void TheFirstSeasonBeginsWithItsLevelAndAChestHoldsWhatItShows()
    {
        var game = Game(EventGame.Before<MissionStageDataConfig>("mission-stage.json"));
        game.Play("1234 P");
        Assert.False(Stage.IsEventVisible());
        game.Play("+3d W");
        Assert.Equal("Active 1 0 0 4", Shown);
        game.Play("1234 P");
        var progress = Stage.GetSharedProgress(MissionStageMissionSlot.M1);
        game.Play("OOO");
        var coins = Paid.CoinsOf(Stage.Config.Stages[0].rewards);
        Assert.Equal(coins, Paid.By("mission_stage"));
        Assert.Equal(progress + coins, Stage.GetSharedProgress(MissionStageMissionSlot.M1)); // coins of the chest count as well
    }

    [Fact]
    public void AStageWonInTheRushCountsOnce()
    {
        var game = Game();
        ZeltoRushManager.Ins.OpenState();
        game.Play($"{new string('W', ZeltoRushManager.Ins.StepOf(1))} R W");
        Assert.True(ZeltoRushManager.Ins.Data.PlayerWin);
        Assert.Equal(1, Stage.GetSharedProgress(MissionStageMissionSlot.M3));
    }
}
