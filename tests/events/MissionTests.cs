/*
 * Checks the daily missions, their chest and the chain of gifts, both through MissionManager and
 * by taps on MissionUI. Game starts a fresh game with the goals of SetNumbers, and a test then
 * plays a string of steps, in which "R" restarts the game and "+1d" moves the clock. Results are
 * read from State, from the coins booked under a source, or from the nodes on the screen. The
 * managers are reached through static instances, so a test must call Game before it touches them;
 * only the test of faulty settings reads its own config instead.
 */
namespace Marrowick.Tests;

public class MissionTests
{
    static MissionManager Manager => MissionManager.Ins;

    /// <summary>
    /// Starts a game. In its steps "F" watches a rewarded ad, "B" uses a booster, "S" spins the wheel, "C" claims all missions twice, as
    /// quick hands do, "G" claims the gifts that follow one another, and "H" comes home from a level.
    /// </summary>
    static EventGame Game(int level = EventGame.AllOpen) => new(level, "2026-03-02 09:00", SetNumbers,
        ('F', () => EventManager.Trigger(new OnWatchAds())), ('B', () => EventManager.Trigger(new OnUseBooster())),
        ('S', () => EventManager.Trigger(new OnCompleteLuckSpin())), ('C', ClaimAll), ('G', TakeGifts), ('H', ComeHome));

    /// <summary>Sets the level of the missions, their goals, the chain of gifts, and how often the free one comes.</summary>
    static void SetNumbers()
    {
        var config = Manager.Config;
        // With EventGame.AllOpen the keeper is already met. The tests that start at level 12 rely
        // on this 19 being out of reach at first.
        GameSetting.Ins.LevelUnlockDailyReward = 19;
        (config.freeTaskCooldownHours, config.freeTaskMaxClaimsPerDay) = (4, 6);
        // Where a type has two goals, one is drawn for the day. Tests therefore do enough for the
        // larger one: five wins finish a goal of 4 or 5, and "FFFF" one of 3 or 4.
        config.Missions = new()
        {
            [MissionType.CompleteLevel] = [new(4, new(RewardType.Coin, 100)), new(5, new(RewardType.Coin, 110))],
            [MissionType.WatchAds] = [new(3, new(RewardType.Coin, 100)), new(4, new(RewardType.Coin, 200))],
            [MissionType.UseBoosters] = [new(3, new(RewardType.UnlimitedLives, 900))],
            [MissionType.CollectZelto] = [new(50, new(RewardType.Coin, 100))],
            [MissionType.CompletedluckySpin] = [new(2, new(RewardType.Coin, 60))],
        };
        // Rewards run from 50 coins at index 0 to 100 at index 5. Index 0 is the free gift that
        // comes back after its cooldown. The last argument is true for index 1 only, the one later
        // gift that shows no ad icon when its turn comes.
        config.Tasks =
            [.. Enumerable.Range(0, 6).Select(static i => new TaskDataBase($"Task{i}", new(RewardType.Coin, 50 + 10 * i), i == 1))];
    }

    static void ComeHome()
    {
        // Going home is not enough to begin a new day: the pointer has to move as well, since a
        // home screen that nobody touches pays nothing for the old day.
        GameManager.Ins.GoHome();
        World.Current.Pointer.MoveTo(Vector2.One);
        World.Current.Run(1);
    }

    static void ClaimAll()
    {
        // Claims are tried on unfinished missions and on a chest that is not yet earned, too.
        // These must change nothing: after "SS BBB FFFF C" the state is 3/5 without a "+".
        for (var tap = 0; tap < 2; tap++)
        {
            foreach (var mission in Manager.Missions) mission.Claim();
            Manager.ClaimMissionChest();
        }
    }

    static void TakeGifts()
    {
        // Goes upwards because each claim moves the chain on by one, from index 1 to 6, which
        // equals the number of tasks. Gifts that ask for an ad are claimed here without one, and
        // those already taken pay nothing again.
        for (var task = 0; task < Manager.Tasks.Count; task++) Manager.ClaimTask(task);
    }

    /// <summary>Claimed missions as "3/5", "+" for their chest, index of the next gift, and "*" while the free gift waits.</summary>
    static string State =>
        $"{Manager.ClaimedMissions}/{Manager.Missions.Count}{(Manager.IsChestClaimed ? "+" : "")} "
            + $"{Manager.CurrentTaskIndex}{(Manager.Gift.CanClaim ? "*" : "")}";

    /// <summary>
    /// Each row ends in State. In "SS C G +1d" the date has changed, but nobody came home or
    /// restarted, so 1/5 and index 6 stay, while the free gift is back after its 4 hours. Adding
    /// "H" or "R" starts the new day with 0/5 and index 1.
    /// </summary>
    [Theory]
    [InlineData("R C", "0/5 1*")]
    [InlineData("WWWWW C", "1/5 1*")]
    [InlineData("SS BBB R FFFF C", "3/5 1*")]
    [InlineData("SS BBB FFFF WWWWWWWWWWWWWWWWW C R C", "5/5+ 1*")]
    [InlineData("G R G", "0/5 6")]
    [InlineData("G +5h", "0/5 6*")]
    [InlineData("SS C G +1d", "1/5 6*")] // who plays on over midnight keeps the day
    [InlineData("SS C G +1d H", "0/5 1*")]
    [InlineData("SS C G +1d R", "0/5 1*")]
    [InlineData("+1d WWWWW H C", "1/5 1*")] // a level that stayed open over night
    [InlineData("SS G +1d R WWWWW C", "1/5 1*")] // a prize that nobody claimed holds up neither gifts nor missions
    [InlineData("SS G +1d R G C R", "0/5 6")]
    [InlineData("+900d R G -900d R", "0/5 6*")] // a clock that was ahead costs a day at most
    [InlineData("+900d R G -900d R +1d R", "0/5 1*")]
    public void ADayOfMissions(string day, string state)
    {
        Game().Play(day);
        Assert.Equal(state, State);
    }

    [Fact]
    public void TheKeeperTellsOfAFreeGiftWhileTheNextIsOnItsWay()
    {
        var game = Game();
        // From 09:00 this leads to 22:00, when all gifts are taken, and then to 01:00. Only 3 of
        // the 4 hours of cooldown are over, so the free gift is still closed, but the new day has
        // reopened the chain, and that alone gives the notice.
        game.Play("+13h G +3h H");
        Assert.Equal((false, true), (Manager.Gift.CanClaim, Manager.HasNotice));
        game.Play("G");
        Assert.False(Manager.HasNotice);
    }

    [Fact]
    public void ThirtyDaysPayEachMissionChestAndGiftOnce()
    {
        var game = Game();
        var boosters = BoosterManager.Ins.Boosters.Sum(static booster => booster.Amount);
        var goals = Manager.Config.Missions;
        // The chest and the gifts pay the same each day, so their coins are summed once. Those of
        // the missions depend on the draw and are read anew in the loop, before the day is played.
        var others = Paid.CoinsOf([.. Manager.Config.Chest, .. Manager.Tasks.Select(static task => task.Reward)]);
        for (var day = 0; day < 30; day++)
        {
            var coins = Paid.By("mission", "daily_reward");
            var drawn = Paid.CoinsOf(Manager.Missions.Select(static mission => mission.Reward));
            // The second "C G" follows a restart, so a claim that was not saved would be paid
            // twice and break the sum below.
            game.Play("SS BBB FFFF WWWWWWWWWWWWWWWWW C G R C G");
            Assert.Equal(coins + drawn + others, Paid.By("mission", "daily_reward"));
            game.Play("+1d R");
            // Target and reward are compared as a pair, so a target of one goal with the reward of
            // another would fail.
            Assert.All(Manager.Missions, mission => Assert.Contains(new MissionGoal(mission.Target, mission.Reward), goals[mission.Type]));
            Assert.All(Manager.Missions, static mission => Assert.Equal(0, mission.Amount));
            // "B" only triggers the event of a used booster and takes none from the stock, so the
            // sum grows by exactly one a day.
            Assert.Equal(day + 1, BoosterManager.Ins.Boosters.Sum(static booster => booster.Amount) - boosters); // each chest brings a booster
        }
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
        // The position is kept before the claim because the rows move afterwards. Asking the
        // button again would give its new place, not the one where the finger still is.
        var place = rows[MissionType.CompletedluckySpin].Find<TextButton>()!.WorldPosition;
        game.World.Tap(rows[MissionType.CompletedluckySpin].Stamp); // a tap anywhere on the letter counts
        game.World.Run(.3f);
        game.World.Tap(place); // this tap comes too early: another mission lies there by now
        game.World.Run(1);
        // Exactly 60 coins and an open MissionUI show that the early tap neither paid again nor
        // followed the other mission to its goal.
        Assert.Equal((coins + 60, true), (CurrencyManager.Ins.Coin, UIManager.Ins.IsOpened<MissionUI>()));
        game.World.Tap(rows[MissionType.WatchAds].Find<TextButton>()!);
        Assert.True(screen.Find<TabPair>()!.Right, "ads are among the gifts");
        // The rows of missions still exist while the gifts are shown, so they have to be out of
        // reach for taps.
        Assert.DoesNotContain(screen.All<MissionContainer>().SelectMany(static row => row.All<BaseButton>()), static button => button.IsReachable);
        game.World.Tap(screen.Find<TabPair>()!.Find<BaseButton>()!);
        game.World.Run(1);
        game.World.Tap(rows[MissionType.CompleteLevel].Find<TextButton>()!);
        game.World.Run(5);
        Assert.True(UIManager.Ins.IsOpened<GameplayUI>() && !UIManager.Ins.IsOpened<MissionUI>());
    }

    [Fact]
    public void AMissionOfTheWheelLeadsToIt()
    {
        var world = Game().World;
        var screen = UIManager.Ins.OpenUI<MissionUI>();
        world.Run(1);
        world.Tap(screen.Find<TabPair>()!.Find<BaseButton>()!);
        world.Run(1);
        // The wheel has not been spun, so the button leads on instead of paying.
        world.Tap(screen.All<MissionContainer>().Single(static row => row.Mission.Type == MissionType.CompletedluckySpin).Find<TextButton>()!);
        world.Run(1);
        Assert.IsType<SpinUI>(UIManager.Ins.BackTopUI);
    }

    /// <summary>
    /// The steps added to each row pass through home, a restart and another day, so a prize that is
    /// paid at one of them must not come again at the next. With "SS C" the 60 coins were claimed
    /// on the day itself and nothing may be added.
    /// </summary>
    [Theory]
    [InlineData("SS", 60)]
    [InlineData("SS C", 60)]
    [InlineData("SS BBB FFFF WWWWWWWWWWWWWWWWW", -1)] // does all missions, so that their chest is paid as well
    public void WhatNobodyClaimedIsPaidOnTheNextDayOnce(string day, int coins)
    {
        var game = Game();
        // Must be summed before the days are played, as the next day draws other missions. The
        // total can't stand in the row above because the goals are drawn.
        if (coins < 0) coins = Paid.CoinsOf([.. Manager.Config.Chest, .. Manager.Missions.Select(static mission => mission.Reward)]);
        game.Play(day + " +1d H R +1d R");
        Assert.Equal(coins, Paid.By("mission"));
    }

    [Fact]
    public void CoinsOfAnEarlierDayShowInThePurseWhenTheyLand()
    {
        var game = Game();
        game.Play("SS +1d R");
        game.World.Run(.2f);
        // The 60 coins of the wheel mission are paid after the restart, but the label still shows
        // the old sum until they arrive.
        var before = HighCanvas.Ins.CoinDisplay.Label.Text;
        game.World.Run(3);
        Assert.Equal(("500", "560"), (before, HighCanvas.Ins.CoinDisplay.Label.Text));
    }

    /// <summary>The keeper is introduced at level 19. Before, prizes from him would seem to come out of nowhere.</summary>
    [Theory]
    [InlineData("+1d R")]
    [InlineData("+1d WWWWWWW H")]
    public void WhoeverHasNotMetTheKeeperYetIsPaidNothingByHim(string nextDay)
    {
        var game = Game(12);
        game.World.Run(1);
        game.Play("SS");
        // Makes sure that there is a prize to hold back. Otherwise a payment of 0 would prove
        // nothing.
        Assert.True(Manager.HasPrize);
        // In the second row seven wins lead from level 12 to 19, so the keeper is met on the way
        // home, and even then the old prize is not paid.
        game.Play(nextDay);
        Assert.Equal(0, Paid.By("mission"));
    }

    [Fact]
    public void HomeThatWasLeftOpenOverNightPaysWhenThePlayerIsBack()
    {
        var game = Game();
        game.Play("SS +1d");
        // Two seconds at home without a touch must not pay, as nobody would see it. The move of
        // the pointer below is what counts as the player's return.
        game.World.Run(2);
        Assert.Equal(0, Paid.By("mission"));
        game.World.Pointer.MoveTo(Vector2.One);
        game.World.Run(1);
        Assert.Equal(60, Paid.By("mission"));
    }

    /// <summary>The level must count for the new day, also while a prize of the old day waits.</summary>
    [Theory]
    [InlineData("W")]
    [InlineData("W SS")]
    public void MissionsThatStoodOpenOverNightLeadToALevelThatCounts(string day)
    {
        var game = Game();
        game.Play(day);
        var screen = UIManager.Ins.OpenUI<MissionUI>();
        game.World.Run(1);
        game.World.Tap(screen.Find<TabPair>()!.Find<BaseButton>()!);
        game.Play("+1d");
        game.World.Run(2);
        game.World.Tap(screen.All<MissionContainer>().First(static row => row.Mission.Type == MissionType.CompleteLevel).Find<TextButton>()!);
        game.World.Run(5);
        game.Play("W H");
        // The win of the day before had already made the amount 1. It would be 2 if the day had
        // not been renewed, and 0 if the level had counted for the old day. Missions are indexed
        // by the value of their type.
        Assert.Equal(1, Manager.Missions[(int)MissionType.CompleteLevel].Amount);
    }

    [Fact]
    public void AnAdPaysItsGiftThoughAnotherDeviceWentOnMeanwhile()
    {
        Game();
        var next = Manager.CurrentTaskIndex;
        // The next gift is 1, so this claims gift 2 out of turn. With byAd the reward is still
        // handed out, but the chain stays at 1 and no gift is skipped.
        Assert.NotNull(Manager.ClaimTask(next + 1, byAd: true));
        Assert.Equal(next, Manager.CurrentTaskIndex);
    }

    [Fact]
    public void AGiftFurtherDownTheRoadSaysWhatComesFirst()
    {
        var game = Game();
        var said = "";
        EventManager.AddListener<OnNotice>(notice => said = notice.Content);
        var screen = UIManager.Ins.OpenUI<MissionUI>();
        game.World.Run(1);
        // Gift 3 is tapped while gift 1 is next, so a notice must come and the index must not
        // move.
        game.World.Tap(screen.All<DailyTaskContainer>().ElementAt(3).Find<TextButton>()!);
        Assert.Equal((Texts.Get("EndlessOfferClaimLater"), 1), (said, Manager.CurrentTaskIndex));
    }

    /// <summary>The first gift comes again, and must say when. A road must lead from each gift to the next.</summary>
    [Fact]
    public void TheRoadOfGiftsShowsWhichAreTakenInTurnOrStillLocked()
    {
        var game = Game();
        var screen = UIManager.Ins.OpenUI<MissionUI>();
        Assert.Equal(["Rod GiftBox Claim", "Rod 1 Claim", "Rod 2 Claim PadlockIcon"], Road().Take(3));
        // Claiming the free gift starts its cooldown, so its button is shown as "(Claim)", while
        // gift 1 gets a seal for good. Gift 2 then trades its padlock for an ad icon.
        Manager.ClaimTask(0);
        Manager.ClaimTask(1);
        game.World.Run(2);
        Assert.Equal(["Rod GiftBox (Claim)", "Rod GlyphIcon DoneSeal", "Rod 2 Claim AdIcon", "Rod 3 Claim PadlockIcon"], Road().Take(4));
        // The last gift has no Rod, as no further one follows it.
        Assert.Equal("5 Claim PadlockIcon", Road().Last());

        // Walks the screen anew at each call and names only the looks that matter, in the order of
        // the nodes. Others become null and are dropped by OfType.
        IEnumerable<string> Road() => screen.All<DailyTaskContainer>().Select(static gift =>
            string.Join(' ', gift.All<Node>().Select(static node => node switch
            {
                Image { Look: Rod or GiftBox or GlyphIcon or DoneSeal or AdIcon or PadlockIcon } image => image.Look.GetType().Name,
                Label { Parent: Image { Look: Milestone } } number => number.Text,
                TextButton button => button.IsInteractable ? "Claim" : "(Claim)",
                _ => null,
            }).OfType<string>()));
    }

    [Fact]
    public void AFreeGiftIsTakenAnywhereOnItsTagWhereNoAdBegins()
    {
        var game = Game();
        var gifts = UIManager.Ins.OpenUI<MissionUI>().All<DailyTaskContainer>().ToList();
        game.World.Run(1);
        game.World.Tap(gifts[1].Prize.WorldPosition);
        // The tap took gift 1, which makes gift 2 the next. As that one needs an ad, its prize
        // must lie outside its button, so that a tap on the tag starts none.
        Assert.Equal((2, false), (Manager.CurrentTaskIndex, gifts[2].Find<TextButton>()!.Contains(gifts[2].Prize.WorldPosition)));
    }

    [Fact]
    public void NewsFromAnotherDeviceLeavesTheTabThatThePlayerChose()
    {
        var game = Game();
        var screen = UIManager.Ins.OpenUI<MissionUI>();
        var tabs = screen.Find<TabPair>()!;
        game.World.Run(1);
        game.World.Tap(tabs.Find<BaseButton>()!);
        game.Play("W");
        CloudSaveManager.Ins.ApplySyncedDataToRuntime();
        Assert.False(tabs.Right);
        // The pattern asks for a label that begins with "1/", which the win gives the level
        // mission. It shows that the rows survived the sync with their progress, and "10/50" would
        // not match.
        Assert.Contains(screen.All<ProgressBar>(), static bar => bar is { Active: true, Label.Text: ['1', '/', ..] });
    }

    /// <summary>Each mistake must be reported, and cost no more than its own row.</summary>
    [Fact]
    public void AMistakeInTheMissionsLeavesAllOthersAsTheyAre()
    {
        World.Headless();
        var config = EventConfig.Read<MissionConfig>("missions.json");
        var (ads, tasks) = (config.Missions[MissionType.WatchAds], config.Tasks);
        // ToList copies the tasks before they are spoiled. A lazy query would run after Settle has
        // removed entries, and its indexes would then point at other tasks.
        var (ad, others) = (ads[1], tasks.Where((_, i) => i is not (0 or 3)).ToList());
        ads[0] = new MissionGoal(0, ad.Reward);
        config.Missions.Remove(MissionType.UseBoosters);
        tasks[0] = tasks[0] with { Reward = new Reward(RewardType.Booster1, 1) };
        tasks[3] = tasks[3] with { taskID = nameof(MissionType.WatchAds) };
        config.Chest = [];
        var faults = new List<string>();
        config.Settle(faults.Add);
        // Only the text before the first colon is compared, but the order counts: missions, chest,
        // then tasks from the last to the first.
        Assert.Equal(["Missions, WatchAds", "Missions, UseBoosters", "Chest needs rewards, each with an Amount above 0",
            "Tasks, taskID \"WatchAds\"", "Tasks, taskID \"Task0\""],
            faults.Select(static fault => fault.Split(':')[0]));
        // Of the two goals for ads only the sound one is left to draw, and the missing type gets a
        // goal with a target of 3. The tasks are compared through the list taken before Settle, so
        // faulty ones must be removed from that same list.
        Assert.Equal(ad, config.Draw(MissionType.WatchAds));
        Assert.Equal(3, config.Draw(MissionType.UseBoosters).Target);
        Assert.Equal(others, tasks);
    }

    [Fact]
    public void WhereThereAreNoGiftsNothingCallsForThem()
    {
        Game();
        // No mission has been done yet, so this notice can come only from the gifts, and it must
        // vanish with them.
        Assert.True(Manager.HasNotice);
        ((List<TaskDataBase>)Manager.Tasks).Clear();
        Assert.False(Manager.HasNotice);
    }
}
