namespace Marrowick.Tests;

public class MissionTests
{
    static MissionManager Manager => MissionManager.Ins;

    /// <summary>
    /// "F" watches a film, "B" uses a booster, "S" spins the wheel. "C" taps all that can be claimed twice, as quick hands do, "G" the gifts
    /// that follow one another. "H" comes home from a level.
    /// </summary>
    static EventGame Game() => new(20, "2026-03-02 09:00",
        ('F', () => EventManager.Trigger(new OnWatchAds())), ('B', () => EventManager.Trigger(new OnUseBooster())),
        ('S', () => EventManager.Trigger(new OnCompleteLuckSpin())), ('C', ClaimAll), ('G', TakeGifts), ('H', () => GameManager.Ins.GoHome()));

    static void ClaimAll()
    {
        for (var tap = 0; tap < 2; tap++)
        {
            foreach (var mission in Manager.Missions) mission.Claim();
            Manager.ClaimMissionChest();
        }
    }

    static void TakeGifts()
    {
        for (var task = 0; task < Manager.Tasks.Count; task++) Manager.ClaimTask(task);
    }

    /// <summary>"3/5" missions claimed, "+" with the chest; then the task in turn, "*" while the free gift waits.</summary>
    static string State =>
        $"{Manager.ClaimedMissions}/{Manager.Missions.Count}{(Manager.IsChestClaimed ? "+" : "")} "
            + $"{Manager.CurrentTaskIndex}{(Manager.Gift.CanClaim ? "*" : "")}";

    [Theory]
    [InlineData("R C", "0/5 1*")]
    [InlineData("WWWWW C", "1/5 1*")]
    [InlineData("SS BBB R FFFF C", "3/5 1*")]
    [InlineData("SS BBB FFFF WWWWWWWWWWWWWWWWW C R C", "5/5+ 1*")]
    [InlineData("G R G", "0/5 6")]
    [InlineData("G +5h", "0/5 6*")]
    [InlineData("SS C G +1d", "1/5 6*")] // who plays on over midnight keeps the day
    [InlineData("SS C G +1d H", "0/5 1*")]
    [InlineData("SS +1d H C", "1/5 1*")] // what was done is still paid
    [InlineData("SS +1d R C", "1/5 1*")] // also after a night with the game closed
    [InlineData("SS +1d R C H", "0/5 1*")]
    [InlineData("SS +1d R WWWWW C", "2/5 1*")] // and holds up none of today's
    [InlineData("SS C G +1d R", "0/5 1*")]
    [InlineData("SS G +1d R", "0/5 1*")] // gifts don't wait for a mission that nobody claimed
    [InlineData("SS G +1d R G C R", "0/5 6")] // and come once
    [InlineData("+900d R G -900d R", "0/5 6*")] // a clock that was ahead costs a day at most
    [InlineData("+900d R G -900d R +1d R", "0/5 1*")]
    public void ADayOfMissions(string day, string state)
    {
        Game().Play(day);
        Assert.Equal(state, State);
    }

    [Fact]
    public void ThirtyDaysPayEachMissionChestAndGiftOnce()
    {
        var game = Game();
        for (var day = 0; day < 30; day++)
        {
            var coins = Paid.By("mission", "daily_reward");
            var drawn = Manager.Missions.Where(mission => mission.Reward.Type == RewardType.Coin).Sum(mission => mission.Reward.Amount);
            game.Play("SS BBB FFFF WWWWWWWWWWWWWWWWW C G R C G");
            Assert.Equal(coins + drawn + 400 + 50 + 100 + 150 + 250, Paid.By("mission", "daily_reward"));
            game.Play("+1d R");
        }
    }

    /// <summary>Whether the prizes of the missions were taken on the same day or not.</summary>
    [Theory]
    [InlineData(5)]
    [InlineData(3)]
    [InlineData(0)]
    public void AChestThatNobodyOpenedWaitsWhileNewMissionsCount(int taken)
    {
        var game = Game();
        game.Play("SS BBB FFFF WWWWWWWWWWWWWWWWW");
        foreach (var mission in Manager.Missions.Take(taken)) mission.Claim();
        game.Play("+1d R");
        foreach (var mission in Manager.Missions) mission.Claim();
        Manager.RefreshIfNewDay();
        Assert.Equal("0/5 1*", State);
        var paid = Paid.By("mission");
        game.Play("SS C");
        Assert.Equal(("1/5 1*", 400 + 60), (State, Paid.By("mission") - paid));
    }

    [Fact]
    public void AMissionThatIsDoneIsPaidAtATapAndOthersLeadToWhatTheyAskFor()
    {
        var game = Game();
        game.Play("SS");
        var coins = CurrencyManager.Ins.Coin;
        var screen = UIManager.Ins.OpenUI<MissionUI>();
        game.World.Run(1);
        game.World.Tap(screen.Find<TabPair>()!.Find<BaseButton>()!);
        game.World.Run(1);
        var rows = screen.All<MissionContainer>().ToDictionary(row => row.Mission.Type);
        var place = rows[MissionType.CompletedluckySpin].Find<TextButton>()!.WorldPosition;
        game.World.Tap(place);
        game.World.Run(.3f);
        game.World.Tap(place); // too quick: another mission lies there by now
        game.World.Run(1);
        Assert.Equal((coins + 60, true), (CurrencyManager.Ins.Coin, UIManager.Ins.IsOpened<MissionUI>()));
        game.World.Tap(rows[MissionType.WatchAds].Find<TextButton>()!);
        Assert.True(screen.Find<TabPair>()!.Right, "films are among the gifts");
        game.World.Tap(screen.Find<TabPair>()!.Find<BaseButton>()!);
        game.World.Run(1);
        game.World.Tap(rows[MissionType.CompleteLevel].Find<TextButton>()!);
        game.World.Run(5);
        Assert.True(UIManager.Ins.IsOpened<GameplayUI>() && !UIManager.Ins.IsOpened<MissionUI>());
    }

    /// <summary>Before the player's eyes, or at the latest when they leave.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WithYesterdaysPrizeTakenTheMissionsOfTodayCount(bool leavesAtOnce)
    {
        var game = Game();
        game.Play("SS +1d R");
        var screen = UIManager.Ins.OpenUI<MissionUI>();
        game.World.Run(1);
        game.World.Tap(screen.Find<TabPair>()!.Find<BaseButton>()!);
        game.World.Run(1);
        game.World.Tap(screen.All<MissionContainer>().First(static row => row.Rank == 0).Find<TextButton>()!);
        Assert.Equal(1, Manager.ClaimedMissions);
        if (leavesAtOnce) game.World.Keys.PressBack();
        game.World.Run(1.5f);
        Assert.Equal((0, !leavesAtOnce), (Manager.ClaimedMissions, screen.Active));
        Assert.DoesNotContain(screen.All<MissionContainer>(), row => row.Active && row.Rank != 1);
    }

    [Fact]
    public void AFilmPaysItsGiftThoughAnotherDeviceWentOnMeanwhile()
    {
        Game();
        var next = Manager.CurrentTaskIndex;
        Assert.NotNull(Manager.ClaimTask(next + 1, film: true));
        Assert.Equal(next, Manager.CurrentTaskIndex);
    }

    [Fact]
    public void NewsFromAnotherDeviceLeavesTheTabThatThePlayerChose()
    {
        var game = Game();
        var tabs = UIManager.Ins.OpenUI<MissionUI>().Find<TabPair>()!;
        game.World.Run(1);
        game.World.Tap(tabs.Find<BaseButton>()!);
        CloudSaveManager.Ins.ApplySyncedDataToRuntime();
        Assert.False(tabs.Right);
    }
}
