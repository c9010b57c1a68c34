/*
 * Tests a chain of free and paid steps that must be taken in order and begins anew each Monday.
 * Short texts of days and actions are played by SaleDay, after which the next step and the coins
 * are compared. The later tests open the pond itself and tap its leaves, chests and buttons, to
 * check that the screen agrees with the manager and survives impatient players. The rewards of the
 * first steps are set to fixed numbers, so that the coins tell which ones were paid out.
 */
namespace Marrowick.Tests;

public class EndlessOfferTests
{
    readonly SaleDay m_Day;

    /// <summary>
    /// The free action asks for the step that is next at that moment, while the purchase names one
    /// fixed product, whichever step is next.
    /// </summary>
    public EndlessOfferTests() => m_Day = new SaleDay(EventGame.AllOpen, "2026-03-02 10:00Z", SetNumbers, // a Monday
        ('f', () => Offer.ClaimFree(Offer.GetActiveStepIndex())), ('b', () => m_Day!.Buy("marrowick.endlessoffer.step1")), ('A', TakeAll));

    static EndlessOfferManager Offer => EndlessOfferManager.Ins;

    /// <summary>Sets the coins of the first free steps, and how long the offer stays when all steps are taken.</summary>
    static void SetNumbers()
    {
        // One hour is the line between the cases below: a finished chain is gone after two.
        Offer.Config.CompletingGraceHours = 1;
        Offer.Steps[0].Rewards = [new(RewardType.Coin, 100)];
        Offer.Steps[1].Rewards = [new(RewardType.Booster1, 1)];
        Offer.Steps[2].Rewards = [new(RewardType.Coin, 50)];
        Offer.Steps[4].Rewards = [new(RewardType.Coin, 200)];
    }

    /// <summary>Claims all steps that are left. Paid ones are booked as by an order of the store.</summary>
    static void TakeAll()
    {
        // ClaimFree gives null for a step that must be paid for, and then the effect of its
        // product is run directly. Either way the next step comes up, so the loop ends.
        while (!Offer.HasClaimedAllStepsThisWeek())
            if (Offer.ClaimFree(Offer.GetActiveStepIndex()) == null) IAPManager.Ins.Effects[Offer.Steps[Offer.GetActiveStepIndex()].ProductId]();
    }

    /// <summary>
    /// From 500 coins, three free steps bring 100, a booster and 50, hence 650. The fifth adds 200
    /// and gives 850. After six days it is still the same week, after seven the chain is back at
    /// step 0. Setting the clock back three weeks must not bring the old progress back.
    /// </summary>
    [Theory]
    [InlineData("h", 0, 500)]
    [InlineData("f", 1, 600)]
    [InlineData("fff", 3, 650)]
    [InlineData("fff f f", 3, 650)] // the fourth step isn't free
    [InlineData("fff b", 4, 650)]
    [InlineData("fff b f R h", 5, 850)]
    [InlineData("f b", 1, 600)] // paid for when another step is next: the rewards come all the same
    [InlineData("fff b b", 4, 650)]
    [InlineData("fff b +6d R h", 4, 650)]
    [InlineData("fff +7d b", 0, 650)]
    [InlineData("fff +7d f", 0, 650)] // the tap was meant for a step of last week
    [InlineData("fff +7d h f", 1, 750)]
    [InlineData("fff +21d h -21d h", 0, 650)]
    public void StepsAreTakenInOrderUntilMonday(string days, int next, int freeCoins)
    {
        m_Day.Play(days);
        // Each purchase pays its coins, even when it doesn't move the chain on.
        var coins = freeCoins + days.Count(static step => step == 'b') * Goods.Coins("marrowick.endlessoffer.step1");
        Assert.Equal((next, coins), (Offer.GetActiveStepIndex(), CurrencyManager.Ins.Coin));
    }

    /// <summary>
    /// The grace hour hides a finished chain, and only the next Monday shows it again.
    /// </summary>
    [Theory]
    [InlineData("A h", true)]
    [InlineData("A R h", true)]
    [InlineData("A +2h h", false)]
    [InlineData("A +2h R h", false)]
    [InlineData("A +7d h", true)]
    public void ADoneChainClosesSoonAndComesBackOnMonday(string days, bool isThere)
    {
        m_Day.Play(days);
        Assert.Equal(isThere, m_Day.World.Find<EndlessOfferButton>()!.ActiveSelf);
    }

    /// <summary>Each leaf must show the price of its step, and a tap on a later one must tell the player to wait.</summary>
    [Fact]
    public void EachLeafSaysWhatItsStepCosts()
    {
        // One step is taken first, so step 1 is next and all leaves behind it must wait.
        m_Day.Play("f");
        var waits = 0;
        // Counts the notices, which is how the player is told to wait.
        EventManager.AddListener<OnNotice>(_ => waits++);
        var pond = UIManager.Ins.OpenUI<EndLessUI>();
        m_Day.World.Run(1);
        foreach (var leaf in pond.All<EndlessLeaf>().Where(static leaf => leaf.Step > 0 && !leaf.IsChest))
        {
            var step = Offer.Steps[leaf.Step];
            Assert.Equal(step.IsFree ? Texts.Get("Free") : IAPManager.PriceText(step.ProductId), leaf.All<Label>().Last().Text);
            // The count starts again for each leaf: a tap on step 1 gives no notice, a tap on a
            // later one exactly one.
            waits = 0;
            m_Day.World.Tap(leaf.WorldMiddle);
            Assert.Equal(leaf.Step > 1 ? 1 : 0, waits);
        }
    }

    [Fact]
    public void AllThatLiesInAChestFliesOutOfIt()
    {
        var world = m_Day.World;
        Offer.Steps[0].Rewards = [new(RewardType.Coin, 100), new(RewardType.Booster1, 1), new(RewardType.Booster2, 1), new(RewardType.Booster3, 1)];
        var pond = UIManager.Ins.OpenUI<EndLessUI>();
        world.Run(1);
        var chest = pond.All<EndlessLeaf>().Single(leaf => leaf.Step == 0).WorldMiddle;
        world.Tap(chest);
        // The first tap on the chest only shows what lies in it, one slot for each of the four
        // rewards.
        Assert.Equal(4, pond.Find<RewardBubble>()?.All<RewardSlot>().Count());
        world.Run(1);
        world.Tap(pond.All<TextButton>().First());
        // Keeps for each icon its distance from the chest when it was first seen. TryAdd ignores
        // later frames, in which the icon has already flown on.
        var begins = new Dictionary<PopupIcon, float>();
        for (var frame = 0; frame < 60; frame++)
        {
            world.Step(1 / 60f);
            foreach (var icon in world.FindAll<PopupIcon>().Where(icon => icon.Active)) begins.TryAdd(icon, Vector2.Distance(icon.WorldPosition, chest));
        }
        Assert.Equal(3, begins.Count);
        // Where an icon ends doesn't matter here, only that it begins within 200 units of the
        // chest.
        Assert.All(begins.Values, distance => Assert.InRange(distance, 0, 200));
    }

    [Fact]
    public void AnImpatientFrogGetsToTheEndOfThePond()
    {
        var world = m_Day.World;
        var pond = UIManager.Ins.OpenUI<EndLessUI>();
        world.Run(1);
        for (var taps = 0; !Offer.HasClaimedAllStepsThisWeek(); taps++)
        {
            // Fails the test if the chain gets stuck, where the loop would otherwise never end.
            Assert.InRange(taps, 0, 1000);
            // A claim window on top covers the pond and must be closed first. Otherwise a free
            // step's button is preferred to one with a price.
            var button = UIManager.Ins.GetTopUI() is IAPClaim claim ? claim.Find<TextButton>()
                : pond.Find<TextButton>() ?? (SlabButton?)pond.Find<PriceButton>();
            // Between two steps there may be no button at all, and then time just goes on.
            if (button != null) world.Tap(button);
            world.Run(.2f);
        }
        world.Run(4);
        // Tapping through the animations must not leave the game's input blocked once they are
        // over.
        Assert.False(GameManager.Ins.IsBlocked);
        Assert.Empty(pond.All<PriceButton>());
        Assert.False(pond.Find<NoChargeNote>()!.Active);
        // The pond stays open over the change of week and must show the new chain by itself.
        m_Day.Play("+7d");
        world.Run(2);
        Assert.Equal((0, true), (Offer.GetActiveStepIndex(), pond.Find<NoChargeNote>()!.Active));
        m_Day.Tap(pond.All<TextButton>().First(), .3f);
        Assert.Equal(1, Offer.GetActiveStepIndex());
        // Closing in the middle of the leap must leave no window or block behind.
        world.Keys.PressBack(); // while the frog leaps
        world.Run(1);
        Assert.Equal("", Leaving.InTheWay());
    }
}
