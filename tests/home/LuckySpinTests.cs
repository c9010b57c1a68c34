namespace Marrowick.Tests;

public class LuckySpinTests
{
    readonly World m_World = World.Headless(seed: 5);

    public LuckySpinTests()
    {
        App.StartAtHome(m_World, 20);
        m_World.Run(.1f);
    }

    [Fact]
    public void APrizeIsBookedWithItsTurnAndFieldsWinByTheirWeight()
    {
        const int turns = 4000;
        var before = CurrencyManager.Ins.Coin;
        var wins = new int[8];
        var coins = 0;
        for (var i = 0; i < turns; i++)
        {
            var (field, prize) = LuckySpin.Ins.Spin();
            wins[field]++;
            coins += prize.Where(reward => reward.Type == RewardType.Coin).Sum(reward => reward.Amount);
        }
        Assert.Equal(before + coins, CurrencyManager.Ins.Coin);
        var weights = new[] { 1, 26, 26, 2, 31, 2, 10, 2 };
        for (var i = 0; i < 8; i++) Assert.InRange(wins[i] * 100f / turns, weights[i] * .7f, weights[i] * 1.3f);
    }

    [Fact]
    public void ThereAreThreeTurnsADay()
    {
        m_World.Clock.Set(new DateTime(2026, 3, 2, 23, 0, 0, DateTimeKind.Local));
        foreach (var left in new[] { 3, 2, 1, 0 })
        {
            Assert.Equal(left, LuckySpin.SpinsLeftToday);
            LuckySpin.Ins.Spin();
        }
        Assert.Equal(TimeSpan.FromHours(1), LuckySpin.TimeUntilDailyReset);
        m_World.Clock.Set(new DateTime(2026, 3, 3, 0, 0, 0, DateTimeKind.Local));
        Assert.Equal(3, LuckySpin.SpinsLeftToday);
    }

    static string Owned =>
        $"{CurrencyManager.Ins.Coin} {CurrencyManager.Ins.IsUnlimited} {string.Join(' ', BoosterManager.Ins.Boosters.Select(booster => booster.Amount))}";

    [Fact]
    public void AWonPrizeSurvivesAGameThatIsKilledWhileTheWheelTurns()
    {
        GameManager.Ins.OffAdsReward = true;
        var before = Owned;
        var wheel = UIManager.Ins.OpenUI<SpinUI>();
        m_World.Run(1);
        m_World.Tap(wheel.Find<TextButton>()!);
        m_World.Run(1);
        var won = Owned;
        Assert.NotEqual(before, won);
        Assert.True(GameManager.Ins.IsBlocked);
        var later = World.Headless();
        later.Prefs = m_World.Prefs;
        App.StartAtHome(later);
        later.Run(.1f);
        Assert.Equal((won, 2), (Owned, LuckySpin.SpinsLeftToday));
        Assert.Equal(1, MissionManager.Ins.Missions[(int)MissionType.CompletedluckySpin].Amount);
    }

    [Fact]
    public void AFourthTurnIsRefused()
    {
        GameManager.Ins.OffAdsReward = true;
        var wheel = UIManager.Ins.OpenUI<SpinUI>();
        m_World.Run(1);
        for (var i = 0; i < 4; i++)
        {
            var before = Owned;
            m_World.Tap(wheel.Find<TextButton>()!);
            m_World.Run(5);
            Assert.Equal(i < 3, before != Owned);
            Assert.False(GameManager.Ins.IsBlocked);
        }
        UIManager.Ins.BackTopUI!.BackKey();
        m_World.Run(.5f);
        Assert.False(wheel.Active);
    }
}
