/*
 * Moves the clock ahead and back between restarts and checks that events neither pay again nor
 * lose their progress. Each event has a method here, such as Climb or Mania, that acts like a
 * greedy player: it leaves a finished round, takes what it can get and tells whether a round is
 * open. The first test runs these methods as steps of a game and again directly at the end, while
 * the second compares the events' states before and after a wrong clock.
 */
namespace Marrowick.Tests;

/// <summary>
/// Players turn their clocks ahead and back. However often they do, each round of an event must pay only once, and nobody may be locked
/// out for longer than a week.
/// </summary>
public class TurnedClockTests
{
    /// <summary>A round of an event. Take claims all that there is, and returns true if a round can be played now.</summary>
    sealed record Round(string Steps, Func<int> Paid, Func<bool> Take);

    /// <summary>
    /// The rush's payments are counted here by its first stage, where the other rounds ask Paid.
    /// xUnit makes a new object for each test case, so the count starts at 0.
    /// </summary>
    int m_FirstChests;

    [Theory]
    [InlineData(1)]
    [InlineData(7)]
    [InlineData(30)]
    [InlineData(365)]
    public void ARoundPaysOnceAndComesBackWithinAWeek(int days)
    {
        // Assert.All runs each round even if an earlier one fails, and each gets a game of its
        // own.
        Assert.All<Round>(
        [
            new("c WWWWWWW", () => Paid.By("ClimbingQuest"), Climb),
            new("r WW r", () => m_FirstChests, Rush),
            new("j", () => Paid.By("mission_stage"), Jigsaws),
            new("m WWWWWWWWWWW m", () => Paid.By("coin_mania"), Mania),
            new("p", () => Paid.By("season_pass"), Pass),
            new("b", () => Paid.By("weekly_leaderboard"), Board),
            new("a", () => Paid.By("arena_race"), Arena),
            new("s WWWWWWWWWWWWWWW s", () => Paid.By("propeller_streak"), SkyStreak),
        ], round =>
        {
            var game = new EventGame(EventGame.AllOpen, "2026-12-13 10:00", SetNumbers, ('c', () => Climb()), ('r', () => Rush()),
                ('j', () => Jigsaws()), ('m', () => Mania()), ('p', () => Pass()), ('b', () => Board()), ('a', () => Arena()),
                ('s', () => SkyStreak()));
            // One trip plays the round today, plays it again after the jump ahead, and returns. A
            // restart follows each jump, so the events also load their saved times under the
            // changed clock.
            var there = $"{round.Steps} +{days}d R {round.Steps} -{days}d R ";
            // Four trips may still earn something, as both dates can have a round of their own.
            // After that the sum has to stand still, however many trips follow.
            game.Play(there + there + there + there);
            var paid = round.Paid();
            Assert.True(paid > 0);
            game.Play(there + there);
            Assert.Equal(paid, round.Paid());
            // Take is tried on the present day first, and then again after each day that passes
            // normally.
            for (var day = 0; !round.Take(); day++)
            {
                Assert.InRange(day, 0, 7);
                game.Play("+1d R");
            }
        });
    }

    /// <summary>A clock may be wrong after an empty battery, or because somebody looked ahead without taking anything.</summary>
    [Theory]
    [InlineData(-20000)]
    [InlineData(2)]
    [InlineData(400)]
    public void AStartWithAWrongClockEndsNothing(int days)
    {
        var game = new EventGame(EventGame.AllOpen, "2026-03-07 10:00", ('c', () => Climb()));
        SeasonPassManager.MarkTutorialSeen();
        ArenaRaceManager.Ins.MarkTutorialSeen();
        game.Play("c");
        // Bought before the wins, so that they can count for the coin mania, too.
        Buy(CoinManiaManager.Product);
        game.Play("WWW");
        var before = State();
        // The format writes the sign that a step needs: 2 gives "+2d R R -2d R", and -20000 gives
        // "-20000d R R +20000d R". Nothing is claimed in between, so the starts alone must not
        // change anything.
        game.Play($"{days:+0;-0}d R R {-days:+0;-0}d R");
        Assert.Equal(before, State());

        // Tuples are compared by value, so the two snapshots are equal only if all of their parts
        // are.
        static object State() => (
            (RaceStreakManager.Ins.CurrentStep, RaceStreakManager.Ins.CanCountLevelWin),
            MissionStageManager.Ins.IsEventActive(),
            (CoinManiaManager.Ins.Score, CoinManiaManager.Ins.IsEventActive()),
            (SeasonPassManager.Ins.CurrentResource, SeasonPassManager.Ins.WaitingForRecycle),
            (WeekRecord.Score, FakeLeadeboardManager.Ins.IsWaitingForRecycle),
            (ArenaRaceManager.Ins.PointsOfNextWin, ArenaRaceManager.Ins.IsEventActive()),
            (SkyStreakManager.Ins.CurrentStreak, SkyStreakManager.Ins.IsEventActive()));
    }

    /// <summary>Sets rounds that come back within a week, and goals that these steps reach.</summary>
    static void SetNumbers()
    {
        ArenaRaceTests.SetNumbers();
        ClimbTests.SetNumbers();
        CoinManiaTests.SetNumbers();
        MissionStageTests.SetNumbers();
        SeasonPassTests.SetNumbers();
        SkyStreakTests.SetNumbers();
        WeeklyBoardTests.SetNumbers();
        ZeltoRushTests.SetNumbers();
    }

    static bool Climb()
    {
        if (RaceStreakManager.Ins.IsWaitingForRecycle) RaceStreakManager.Ins.OnContinueNextEvent();
        return RaceStreakManager.Ins.TryStart();
    }

    bool Rush()
    {
        var rush = ZeltoRushManager.Ins;
        // The claim has to come first, because it pays the prize of the race that has ended. Only
        // then is the next one opened below.
        if (rush.ClaimReward() != null && rush.Data.EventStage == 1) m_FirstChests++;
        rush.PlayerLoseActionUI();
        rush.OpenState();
        return rush.IsRacing;
    }

    static bool Jigsaws()
    {
        var season = MissionStageManager.Ins;
        season.OnPressFinishedSeason();
        season.RefreshEventIfExpired();
        // Read before the claims, as they may finish the season. The answer is about the round
        // that was found, not about what is left of it.
        var isOpen = season.IsEventActive();
        var slots = Enum.GetValues<MissionStageMissionSlot>();
        foreach (var slot in slots) season.TryAddProgress(slot, 9999);
        for (var stage = 1; stage <= MissionStageDataConfig.StageCount; stage++)
        {
            foreach (var slot in slots) season.ClaimMission(stage, slot);
            season.GrantChest(stage);
        }
        return isOpen;
    }

    static bool Mania()
    {
        Buy(CoinManiaManager.Product);
        if (CoinManiaManager.Ins.WaitingForRecycle) CoinManiaManager.Ins.OnContinueNextEvent();
        for (var index = 0; index < CoinManiaManager.Ins.Milestones.Count; index++) CoinManiaManager.Ins.TryClaimMilestone(index);
        return CoinManiaManager.Ins.IsEventActive();
    }

    static bool Pass()
    {
        Buy(SeasonPassManager.Product);
        SeasonPassManager.Ins.OnContinueNextEvent();
        // Takes the first reward of each track, which is enough to notice a season that pays
        // twice.
        foreach (var track in Enum.GetValues<SeasonPassType>()) SeasonPassManager.Ins.ClaimReward(0, track);
        return !SeasonPassManager.Ins.WaitingForRecycle;
    }

    static bool Board()
    {
        FakeLeadeboardManager.Ins.TryRefreshEvent();
        FakeLeadeboardManager.Ins.OnContinueRecycle();
        FakeLeadeboardManager.Ins.AddScore(5000);
        return !FakeLeadeboardManager.Ins.IsWaitingForRecycle;
    }

    static bool Arena()
    {
        ArenaRaceManager.Ins.MarkTutorialSeen();
        ArenaRaceManager.Ins.OnContinueNextEvent();
        for (var win = 0; win < 60; win++) ArenaRaceManager.Ins.OnWin(new OnCompleteLevel(3));
        return ArenaRaceManager.Ins.IsEventActive();
    }

    static bool SkyStreak()
    {
        var streak = SkyStreakManager.Ins;
        streak.RefreshEventIfExpired();
        if (streak.WaitingForRecycle) streak.OnContinueNextEvent();
        for (var chest = 0; chest < streak.Milestones.Count; chest++) streak.ClaimMilestoneLogic(chest);
        // A claimed first chest means that this round has already paid, so it doesn't count as one
        // that can be played.
        return streak.IsEventActive() && !streak.IsClaimed(0);
    }

    /// <summary>Buys a product, if nothing was bought before.</summary>
    static void Buy(string product)
    {
        // All purchases share one order number, so a game buys a single product, and repeated
        // steps don't apply its effect again.
        if (PaidOrders.Has("1")) return;
        IAPManager.Ins.Effects[product]();
        PaidOrders.Add(new PaidOrder { Id = "1", Products = [product], Time = SeverTime.UtcNow.Ticks });
    }
}
