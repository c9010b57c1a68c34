namespace Marrowick.Tests;

public class RewardsTests
{
    readonly World m_World = TestBoard.Headless(World.Headless());

    static readonly Reward[] s_Chest =
    [
        new(RewardType.Coin, 50), new(RewardType.Booster1, 2), new(RewardType.UnlimitedLives, 600), new(RewardType.Booster4, 0),
        new(RewardType.Collection_Pack_Silver, 2), new(RewardType.Collection_Pack_WildCardGold, 1),
    ];

    static int Undos => BoosterManager.Ins.GetBooster(BoosterType.Undo)!.Amount;

    [Fact]
    public void ClosedAlbumPaysPacksInCoinsAndTheShowPaysNothing()
    {
        var coins = CurrencyManager.Ins.Coin;
        var given = Rewards.Grant(s_Chest, "test");
        Assert.Equal((coins + 50 + 150 + 400, 2, true), (CurrencyManager.Ins.Coin, Undos, CurrencyManager.Ins.IsUnlimited));
        Rewards.Fly(given);
        m_World.Run(4);
        Assert.Equal((coins + 600, 2), (CurrencyManager.Ins.Coin, Undos));
        Assert.Equal($"{coins + 600}", HighCanvas.Ins.CoinDisplay.Label.Text);
    }

    [Theory]
    [InlineData(RewardType.Collection_Pack_Bronze, 50)]
    [InlineData(RewardType.Collection_Pack_Silver, 75)]
    [InlineData(RewardType.Collection_Pack_Gold, 100)]
    [InlineData(RewardType.Collection_Pack_Black, 150)]
    [InlineData(RewardType.Collection_Pack_Royal, 300)]
    [InlineData(RewardType.Collection_Pack_WildCard, 150)]
    [InlineData(RewardType.Collection_Pack_WildCardGold, 400)]
    public void WithoutAnAlbumEachPackHasItsPrice(RewardType pack, int coins) =>
        Assert.Equal([new(RewardType.Coin, 2 * coins)], Rewards.Now([new(pack, 2)]));

    /// <summary>Prizes that fly one after another must be visible from the start, as the screen that showed them has gone.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void PrizesThatWaitForTheirTurnStandThere(bool isPlaying)
    {
        if (isPlaying) UIManager.Ins.OpenUI<GameplayUI>();
        Rewards.Fly(Rewards.Grant([new(RewardType.Booster1, 1), new(RewardType.Booster2, 1), new(RewardType.UnlimitedLives, 600)], "test"));
        m_World.Run(.2f);
        Assert.Equal(3, HighCanvas.Ins.Flights.All<PopupIcon>().Count());
    }

    /// <summary>The time that passes before a prize is claimed must not shorten the endless hearts in it.</summary>
    [Theory]
    [InlineData(0, 1, 1200, 600)]
    [InlineData(0, 1, 240, 600)]
    [InlineData(0, 2, 1200, 1200)]
    [InlineData(3600, 1, 1200, 3000)]
    public void EndlessHeartsLastAsLongAsTheirPrizeSaysFromTheClaimOn(int before, int prizes, int away, int left)
    {
        if (before > 0) CurrencyManager.Ins.BeginInfinityHeart(before);
        var given = Enumerable.Range(0, prizes).Select(static _ => Rewards.Grant([new(RewardType.UnlimitedLives, 600)], "test")).ToList();
        m_World.Clock.Set(m_World.Clock.Now.AddSeconds(away));
        m_World.Step(1); // the purse updates its hearts once a second
        foreach (var prize in given) Rewards.Fly(prize);
        Assert.InRange(CurrencyManager.Ins.GetUnlimitedRemainingSeconds(), left - 2, left);
    }

    /// <summary>The purse must not tell what the wheel is about to win. It updates its hearts each second, also while they fly.</summary>
    [Fact]
    public void EndlessHeartsShowInThePurseOnceTheirPrizeHasBeenClaimedAndHasLanded()
    {
        var hearts = HighCanvas.Ins.HearDisplay;
        var given = Rewards.Grant([new(RewardType.UnlimitedLives, 600)], "test");
        m_World.Run(2.5f - (float)(m_World.Clock.RealTime % 1));
        Assert.IsType<HeartIcon>(hearts.Icon.Look);
        Rewards.Fly(given);
        m_World.Run(.7f);
        Assert.IsType<HeartIcon>(hearts.Icon.Look);
        m_World.Run(.2f);
        Assert.IsType<LivesIcon>(hearts.Icon.Look);
        Assert.StartsWith("9:5", hearts.Label.Text);
    }

    [Fact]
    public void ThePurseShowsHeartsAtOnceAndCountsDownToTheNext()
    {
        var (purse, label) = (CurrencyManager.Ins, HighCanvas.Ins.HearDisplay.Label);
        GameSetting.Ins.regenIntervalSeconds = 300;
        purse.Load();
        purse.LoseHeart(1);
        Assert.Equal("5:00", label.Text);
        m_World.Run(10);
        Assert.StartsWith("4:", label.Text);
        purse.PlusHeart();
        Assert.Equal(Texts.Get("FullHeart"), label.Text);
        purse.SetMaxHearts(8);
        Assert.Equal("5:00", label.Text);
    }

    /// <summary>Two prizes were won, and none, one or both are claimed before the game closes: by flying, or on the spot.</summary>
    [Theory]
    [InlineData("", 1200)]
    [InlineData("fly", 600)]
    [InlineData("fly take", 0)]
    public void WhoClosesTheGameBeforeTheClaimHasAllEndlessHeartsAtTheNextStart(string claims, int left)
    {
        var given = Rewards.Grant([new(RewardType.UnlimitedLives, 600)], "test");
        Rewards.Grant(given, "test");
        if (claims.Contains("fly")) Rewards.Fly(given);
        if (claims.Contains("take")) FadingRewardIconManager.Ins.Work(HomeTab.Ins, given[0]);
        foreach (var expected in (int[])[left, 0])
        {
            m_World.Clock.Set(m_World.Clock.Now.AddHours(10));
            CurrencyManager.Ins.Load();
            Assert.Equal(expected, CurrencyManager.Ins.GetUnlimitedRemainingSeconds());
        }
    }

    /// <summary>The counter must not jump when several prizes land together, nor count back if it showed all coins before.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(300)]
    public void ThePurseCountsUpWithoutALeapAndNeverBack(int shown)
    {
        var (purse, last) = (HighCanvas.Ins, CurrencyManager.Ins.Coin + shown);
        var given = Rewards.Grant([new(RewardType.Coin, 300)], "test");
        CurrencyManager.Ins.CoinsToCome -= shown;
        for (var i = 0; i < 3; i++) Rewards.Fly([given[0] with { Amount = 100 }]);
        for (var i = 0; i < 120; i++)
        {
            m_World.Step(1 / 60f);
            var now = int.Parse(purse.CoinDisplay.Label.Text);
            Assert.InRange(now - last, 0, 30);
            last = now;
        }
        Assert.Equal(CurrencyManager.Ins.Coin, last);
    }

    /// <summary>Coins of a win must not show in the purse before they fly, although another prize lands first.</summary>
    [Fact]
    public void CoinsOfTheWinShowWhenTheyFly()
    {
        var (purse, coins) = (HighCanvas.Ins, CurrencyManager.Ins.Coin);
        CurrencyManager.Ins.AddCoinReal(50);
        Rewards.Fly(Rewards.Grant([new(RewardType.Coin, 100)], "test"));
        m_World.Run(4);
        Assert.Equal($"{coins + 100}", purse.CoinDisplay.Label.Text);
        CurrencyManager.Ins.PlayAddCoinAnim(default, 50);
        Assert.Equal($"{coins + 100}", purse.CoinDisplay.Label.Text);
        m_World.Run(4);
        Assert.Equal($"{coins + 150}", purse.CoinDisplay.Label.Text);
    }

    /// <summary>A prize may be shown long after it was booked, when its coins are spent. Coins won since must show all the same.</summary>
    [Fact]
    public void WonCoinsShowAlsoWhileThoseOfASpentPrizeWait()
    {
        CurrencyManager.Ins.Coin = 400;
        CurrencyManager.Ins.AddCoinReal(500);
        CurrencyManager.Ins.Pay(700);
        Rewards.Fly(Rewards.Grant([new(RewardType.Coin, 100)], "test"));
        m_World.Run(4);
        Assert.Equal("100", HighCanvas.Ins.CoinDisplay.Label.Text);
    }

    [Fact]
    public void AnOpenAlbumTakesThePacksIntoItsBag()
    {
        m_World.Root.Add(new CollectionManager());
        LevelManager.Ins.IndexLevel = CollectionManager.Ins.Config.MinLevel;
        var coins = CurrencyManager.Ins.Coin;
        Rewards.Grant(s_Chest, "test");
        Assert.Equal((coins + 50, 2), (CurrencyManager.Ins.Coin, Undos));
        var (silver, wild) = (CollectionPackType.Silver, CollectionPackType.WildCardGold);
        Assert.Equal((2, 1), (CollectionManager.Ins.GetPendingPackCount(silver), CollectionManager.Ins.GetPendingPackCount(wild)));
    }

    /// <summary>A booster with a mistake in its file is left out. The purse must not wait for it, as it hides the count of moves.</summary>
    [Fact]
    public void ABoosterThatTheGameLacksDoesNotFly()
    {
        BoosterManager.Ins.Boosters.RemoveAll(static booster => booster.BoosterType == BoosterType.Joker);
        UIManager.Ins.OpenUI<GameplayUI>();
        Rewards.Fly(Rewards.Grant([new(RewardType.Booster4, 1), new(RewardType.Booster1, 1)], "test"));
        m_World.Run(5);
        Assert.Equal((1, true), (Undos, HighCanvas.Ins.IsSettled));
    }

    [Fact]
    public void ARewardShowsItsOwnPictureUntilItIsPartOfASum()
    {
        var gift = new Reward(RewardType.Coin, 50) { Picture = new("wrapped-gift") };
        Assert.Equal(gift.Picture, RewardIcon.Of(Assert.Single(Rewards.Now([gift]))));
        Assert.Equal(new CoinIcon(), RewardIcon.Of(Assert.Single(Rewards.Now([gift, gift]))));
    }

    [Fact]
    public void SavedRecordsHoldRewards()
    {
        var saved = JsonText.Read<List<Reward>>(JsonText.Write(new List<Reward>(s_Chest)));
        Assert.Equal(s_Chest, saved);
    }
}
