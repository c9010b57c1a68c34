/*
 * Checks the coins, hearts and time without loss that CurrencyManager keeps, in a headless world
 * whose clock the tests move. The constructor adds the save store, tests that need an earlier
 * session write its values there, and Start then adds the manager and has it load them, so saving
 * must come before Start. xUnit builds the class anew for each case, which gives each its own
 * world.
 */
namespace Marrowick.Tests;

public class CurrencyManagerTests
{
    readonly World m_World = World.Headless();
    readonly CloudSaveManager m_Save;

    public CurrencyManagerTests()
    {
        // The waits expected below are worked out from these 300 seconds.
        GameSetting.Ins.regenIntervalSeconds = 300;
        m_Save = m_World.Root.Add(new CloudSaveManager());
        m_World.Root.Add(new GamePlayManager()).SetActive(false);
    }

    /// <summary>
    /// A negative number gives a time ahead: Ago(-300) lies five minutes in the future.
    /// </summary>
    long Ago(double seconds) => m_World.Clock.UtcNow.AddSeconds(-seconds).Ticks;

    CurrencyManager Start()
    {
        var manager = m_World.Root.Add(new CurrencyManager());
        manager.Load();
        return manager;
    }

    [Fact]
    public void ANewPlayerHasCoinsAndAllHearts()
    {
        var purse = Start();

        Assert.Equal((500, 5, 5, true), (purse.Coin, purse.Heart, purse.MaxHearts, purse.IsFullHeart));
        Assert.Equal(500, m_Save.LoadData<int>("PLAYER_COIN"));
        Assert.False(m_Save.HasKey("MAX_HEARTS"));
    }

    /// <summary>
    /// 750 seconds hold two waits of 300 and 150 over, so two hearts return and 150 seconds remain.
    /// A saved time in the future brings no heart and begins a full wait, and 1e9 seconds still
    /// stop at five hearts.
    /// </summary>
    [Theory]
    [InlineData(2, 750, 4, 150, "2:30")]
    [InlineData(2, 599.5, 3, 0, "0")] // half a second before the next heart
    [InlineData(4, 1200, 5, 0, "FullHeart")]
    [InlineData(3, -4e8, 3, 300, "5:00")] // saved while the clock was years ahead
    [InlineData(0, 1e9, 5, 0, "FullHeart")]
    public void HeartsComeBackDuringAnAbsence(int hearts, double away, int now, int toNext, string timer)
    {
        m_Save.SaveData("PLAYER_HEART", hearts);
        m_Save.SaveData("LAST_HEART_TIME", Ago(away));
        var purse = Start();

        Assert.Equal(now, purse.Heart);
        Assert.Equal((toNext, Texts.Get(timer)), (purse.GetRemainingSecondsToNextHeart(), purse.GetFormattedHeartTimer()));
        Assert.Equal(now == 5, purse.LastHeartRegenTimeTicks == 0);
    }

    [Fact]
    public void OneHeartComesBackEveryFiveMinutesWhilePlaying()
    {
        var purse = Start();
        purse.LoseHeart(3);
        m_World.Step(200);
        purse.LoseHeart(1); // losing another heart doesn't restart the wait for the next one
        purse.PlusHeart(); // nor does getting a heart restart that wait
        m_World.Step(99);
        Assert.Equal(2, purse.Heart);
        m_World.Step(2);
        Assert.Equal(3, purse.Heart);
        // This ends 901 seconds after the first loss, so the marks at 600 and 900 fall into one
        // step, which has to bring two hearts.
        m_World.Step(600);

        Assert.Equal(5, m_Save.LoadData<int>("PLAYER_HEART"));
    }

    /// <summary>
    /// A grant is added to the time still left (300 + 1800), but counts from now if the old end has
    /// passed. A grant of 0 gives 1200 seconds.
    /// </summary>
    [Theory]
    [InlineData(300, 1800, 2100)]
    [InlineData(-10, 1800, 1800)]
    [InlineData(-10, 0, 1200)]
    public void ATimeWithoutLossMakesARunningOneLonger(double left, float grant, int expected)
    {
        m_Save.SaveData("UNLIMITED_END_TICKS", Ago(-left));
        var purse = Start();
        purse.ActivateInfinityHeartReal(grant);
        purse.LoseHeart(1);

        Assert.Equal(expected, purse.GetUnlimitedRemainingSeconds());
        Assert.Equal(5, purse.Heart);
    }

    [Fact]
    public void ATimeWithoutLossThatWasGivenYearsAheadLastsNoLonger()
    {
        var purse = Start();
        var now = m_World.Clock.Now;
        m_World.Clock.Set(now.AddYears(3));
        purse.ActivateInfinityHeartReal(1800);
        m_World.Clock.Set(now);
        m_World.Step(1);
        Assert.InRange(purse.GetUnlimitedRemainingSeconds(), 1798, 1800);
        m_World.Clock.Set(now.AddMinutes(20));
        // This is the purse's one call at this time, with some 600 seconds left. Once the clock
        // goes back a day, that rest has to count, without a day on top.
        purse.LoseHeart(1);
        m_World.Clock.Set(now.AddDays(-1));
        m_World.Step(1);
        Assert.InRange(purse.GetUnlimitedRemainingSeconds(), 598, 602);
    }

    [Fact]
    public void TheSeasonPassRaisesTheLimitAndItsEndLowersIt()
    {
        m_Save.SaveData("SeasonPass_HasPremium", true);
        var purse = Start();
        Assert.Equal((8, 5, false), (purse.MaxHearts, purse.Heart, purse.IsFullHeart));
        purse.PlusMaxHeart();
        purse.SetMaxHearts(5);

        Assert.Equal((5, 5, 0), (purse.MaxHearts, purse.Heart, purse.LastHeartRegenTimeTicks));
    }

    [Fact]
    public void CoinsAreBookedAtOnceAndNeverBelowNothing()
    {
        var heard = new List<int>();
        EventManager.AddListener<OnCoinAdd>(message => heard.Add(message.CoinAmount));
        var spent = 0;
        EventManager.AddListener<OnCoinSpent>(message => spent += message.Amount);
        // The listeners are there before loading, so heard also shows that the starting coins
        // raise no OnCoinAdd.
        var purse = Start();
        Assert.Equal(500, purse.AddCoinReal(40));
        purse.AddCoinReal(0);
        purse.AddCoinReal(-5);
        Assert.Equal(540, m_Save.LoadData<int>("PLAYER_COIN"));
        purse.Pay(1);
        purse.Pay(600);
        Assert.Equal([40], heard);
        // Pay(600) meets 539 coins: the purse stops at 0, yet OnCoinSpent tells the full 600.
        Assert.Equal((0, 601), (purse.Coin, spent));
        purse.AddCoinReal(int.MaxValue);
        purse.AddCoinReal(100);
        Assert.Equal(int.MaxValue, purse.Coin);
    }
}
