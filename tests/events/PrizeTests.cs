/*
 * Starts a fresh EventGame for each case and plays it through its simulated World, which supplies
 * the taps, keys and passing time. Prizes usually come from Rewards.Grant and then reach the
 * player through PrizeUI, Rewards.Fly or FadingRewardIconManager. The checks read what is on
 * screen, such as seals, open windows and the coin label, so the world must run after an action
 * before an animated result can be seen. Managers and screens are reached through static Ins
 * members, so the game has to be created first.
 */
namespace Marrowick.Tests;

/// <summary>Tests how all events show what was won.</summary>
public class PrizeTests
{
    /// <summary>A claimed prize must have one seal on each screen, and nothing else may have one.</summary>
    [Fact]
    public void WhatWasTakenHasItsSeal()
    {
        var game = new EventGame(EventGame.AllOpen, "2026-03-07 10:00"); // a Saturday, when every event runs
        game.Play("WWWWWWWWWWWWWWW");
        SeverTime.SetServerTime(game.World.Clock.Now);
        IAPManager.Ins.Effects[CoinManiaManager.Product]();
        // Assert.All tries each row even if an earlier one fails. The rows share one game, so what
        // one of them claims stays claimed for the next.
        Assert.All<(Func<UICanvas> Open, Action Take)>(
        [
            (UIManager.Ins.OpenUI<DailyLoginUI>, static () => DailyLoginManger.Ins.LoginClaimDay()),
            (UIManager.Ins.OpenUI<MissionUI>, static () => MissionManager.Ins.ClaimTask(1)),
            (UIManager.Ins.OpenUI<CoinManiaUI>, static () => CoinManiaManager.Ins.TryClaimMilestone(0)),
            (UIManager.Ins.OpenUI<SkyStreakUI>, static () => SkyStreakManager.Ins.ClaimMilestoneLogic(0)),
            (UIManager.Ins.OpenUI<CardStreakUI>, static () => CardStreakManager.Ins.ClaimRewardLogic()),
            (UIManager.Ins.OpenUI<SeasonPassUI>, static () => SeasonPassManager.Ins.ClaimReward(0, SeasonPassType.Free)),
        ], row =>
        {
            // Must be counted before the claim: it proves that the seal comes from Take and wasn't
            // there already.
            var before = Seals(row.Open);
            row.Take();
            Assert.Equal((0, 1), (before, Seals(row.Open)));
        });

        // Opens the screen anew for each count, so the seals reflect the state at that moment, and
        // closes it again so that the next row starts without it.
        int Seals(Func<UICanvas> open)
        {
            open().CloseDirectly(); // the first time it may explain itself
            var screen = open();
            game.World.Run(1);
            // Hidden images don't count, so a screen may keep an inactive seal ready.
            var seals = screen.All<Image>().Count(static image => image is { Active: true, Look: DoneSeal });
            screen.CloseDirectly();
            return seals;
        }
    }

    /// <summary>The button, a tap beside it and both keys must claim the prize. A tap that asks about a pack must not.</summary>
    [Theory]
    [InlineData("button")]
    [InlineData("ground")]
    [InlineData("back")]
    [InlineData("enter")]
    public void APrizeHangsThereUntilItIsClaimed(string by)
    {
        var game = new EventGame(EventGame.AllOpen, "2026-03-02 10:00");
        var world = game.World;
        game.Play("A");
        var prize = PrizeUI.Show(Rewards.Grant(
            [new(RewardType.Coin, 200), new(RewardType.Collection_Pack_Gold, 1), new(RewardType.Collection_Pack_WildCard, 1)], ""), "Vault", Spotlight.Gold, new ChestIcon());
        world.Run(30);
        world.Tap(prize.Find<PackInfo>()!);
        world.Run(1);
        Assert.Equal(UIManager.Ins.GetUI<CollectionInfoUI>(), UIManager.Ins.BackTopUI);
        world.Keys.PressBack();
        world.Run(1);
        // Back has closed only the pack's info on top; the prize beneath it still waits.
        Assert.Equal((true, false), (prize.Active, HighCanvas.Ins.ShowsBar));
        if (by == "button") world.Tap(prize.Find<TextButton>()!);
        else if (by == "ground") world.Tap(new Vector2(400, 300));
        else if (by == "back") world.Keys.PressBack();
        else world.Keys.PressEnter();
        world.Run(1);
        Assert.Equal((false, true), (prize.Active, UIManager.Ins.IsOpened<CollectionPackOpenUI>()));
        // The gold pack opens first, and leaving its screens leads to the wild card.
        world.LeaveUntil(UIManager.Ins.IsOpened<CollectionWildCardOpenUI>);
        world.Run(2);
        Assert.Equal("500", HighCanvas.Ins.CoinDisplay.Label.Text); // the cards come first, then the coins fly
        world.LeaveUntil(Leaving.IsHomeFree);
        world.Run(2);
        // The 200 coins of the prize have now landed on the 500 shown before.
        Assert.Equal("700", HighCanvas.Ins.CoinDisplay.Label.Text);
    }

    /// <summary>Coins that land meanwhile, or are claimed on the spot, must not bring those of the waiting prize with them.</summary>
    [Fact]
    public void ThePurseTakesAPrizeWhenItLandsNotWhenItIsBooked()
    {
        var game = new EventGame(EventGame.AllOpen, "2026-03-02 10:00");
        game.World.Run(1);
        Rewards.Fly(Win(100));
        PrizeUI.Show(Win(200), "Vault", Spotlight.Gold);
        FadingRewardIconManager.Ins.Work(HomeTab.Ins, Win(50)[0]);
        // A single frame is enough for the 50 coins claimed on the spot, but not for the 100 in
        // flight.
        game.World.Step(1 / 60f);
        // 500 at the start plus 50. The other 300 are granted too, but must not show yet.
        Assert.Equal("550", HighCanvas.Ins.CoinDisplay.Label.Text);
        game.World.Run(4);
        // The flying 100 have landed, while the 200 still hang in the open prize.
        Assert.Equal("650", HighCanvas.Ins.CoinDisplay.Label.Text);
        // Claims the waiting prize, whose 200 coins then raise 650 to 850.
        game.World.Keys.PressBack();
        game.World.Run(4);
        Assert.Equal("850", HighCanvas.Ins.CoinDisplay.Label.Text);

        static IReadOnlyList<Reward> Win(int coins) => Rewards.Grant([new(RewardType.Coin, coins)], "");
    }

    /// <summary>A player who taps from the first moment on must have the prize within a second.</summary>
    [Fact]
    public void QuickHandsDontWaitForTheChest()
    {
        var game = new EventGame(EventGame.AllOpen, "2026-03-02 10:00");
        var prize = PrizeUI.Show(Rewards.Grant([new(RewardType.Coin, 200)], ""), "Vault", Spotlight.Gold, new ChestIcon());
        for (var tap = 0; tap < 4; tap++)
        {
            game.World.Tap(new Vector2(400, 300));
            game.World.Run(.2f);
            // Checked after the first tap only, which may open the chest but not claim. Later taps
            // may claim at any time.
            Assert.True(tap > 0 || prize.IsHere, "the tap that opens the chest has taken the prize, too");
        }
        // Four taps with .2 seconds after each make .8 seconds in all.
        Assert.False(prize.IsHere);
    }

    [Fact]
    public void PacksThatWereTakenAtHomeOpenThere()
    {
        var game = new EventGame(EventGame.AllOpen, "2026-03-02 10:00");
        game.Play("A");
        Rewards.Fly(Rewards.Grant([new(RewardType.Collection_Pack_Gold, 1)], ""));
        game.World.Run(4);
        Assert.True(UIManager.Ins.IsOpened<CollectionPackOpenUI>());
    }

    /// <summary>
    /// Amounts of unlimited lives are seconds, so 3600 is told as one hour, in Russian here and
    /// without a plus.
    /// </summary>
    [Theory]
    [InlineData(RewardType.Coin, 250, "+250")]
    [InlineData(RewardType.UnlimitedLives, 3600, "1ч")]
    [InlineData(RewardType.Booster2, 2, "x2")]
    public void OnlyCoinsComeOnTopWhicheverLanguageTellsTheTime(RewardType type, int amount, string told)
    {
        var game = new EventGame(EventGame.AllOpen, "2026-03-02 10:00");
        game.World.Get<Language>().Code = "ru";
        FadingRewardIconManager.Ins.Work(HomeTab.Ins, new Reward(type, amount));
        // Read without running the world, so Work itself must have made the icon and its text.
        Assert.Equal(told, HighCanvas.Ins.Flights.Find<FadingRewardIcon>()!.Find<Label>()!.Text);
    }
}
