namespace Marrowick.Tests;

public class LuckySpinTests
{
    readonly World m_World = World.Headless(seed: 5);

    public LuckySpinTests() => App.StartAtHome(m_World);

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
}
