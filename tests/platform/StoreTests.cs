/*
 * Checks the simulated store from purchase to confirmation, across restarts and failures. Start
 * builds a new world and new services and writes what the store reports into m_Events, which goes
 * on growing over several starts. Orders live in the cloud file, so starts that share it continue
 * where the last one ended. The store answers only while the world runs, hence the Run after each
 * call.
 */
namespace Marrowick.Tests;

public sealed class StoreTests : IDisposable
{
    const string c_Pack = "marrowick.rarepack";

    readonly CloudFile m_File = new();
    readonly List<string> m_Events = [];

    public void Dispose() => m_File.Dispose();

    (World, Services) Start(Trouble trouble = Trouble.None, string? user = null, CloudFile? file = null)
    {
        var world = World.Headless();
        // Without a file of its own, a start uses the shared one and so finds the orders of
        // earlier starts by the same user.
        var services = new Services(null, file ?? m_File, user) { Trouble = trouble };
        world.Set(services);
        services.Store.PurchasePending += order => m_Events.Add("pending " + order.Cart[0]);
        services.Store.PurchaseConfirmed += order => m_Events.Add("confirmed " + order.Cart[0]);
        services.Store.PurchaseDeferred += product => m_Events.Add("deferred " + product.Id);
        services.Store.PurchaseFailed += (product, why) => m_Events.Add($"failed {product.Id} {why}");
        services.Store.Opened += (pending, confirmed) => m_Events.Add($"opened {pending.Count} {confirmed.Count}");
        return (world, services);
    }

    /// <summary>
    /// Comparing the whole list makes a second answer within the five seconds fail the test, as
    /// well as a wrong one.
    /// </summary>
    [Theory]
    [InlineData(c_Pack, Trouble.None, "pending marrowick.rarepack")]
    [InlineData(c_Pack, Trouble.PurchaseFails, "failed marrowick.rarepack PaymentDeclined")]
    [InlineData(c_Pack, Trouble.Offline, "failed marrowick.rarepack NetworkError")]
    [InlineData(c_Pack, Trouble.PurchaseWaits, "deferred marrowick.rarepack")]
    [InlineData("unknown", Trouble.None, "failed unknown ProductUnavailable")]
    public void BuyingAnswersOnce(string product, Trouble trouble, string expected)
    {
        var (world, services) = Start(trouble);
        services.Store.Buy(product);
        world.Run(5);
        Assert.Equal([expected], m_Events);
    }

    [Fact]
    public void OrderComesBackUntilItIsConfirmed()
    {
        var (world, services) = Start(Trouble.ConfirmationLost);
        Order? order = null;
        services.Store.PurchasePending += paid => order = paid;
        services.Store.Buy(c_Pack);
        world.Run(1);
        // This confirmation gets lost, so no event follows and the order must still be pending at
        // the next start.
        services.Store.Confirm(order!);
        world.Run(1);

        (world, services) = Start();
        services.Store.Open();
        world.Run(1);
        // The order from the first start is confirmed with the new services. The store then counts
        // it as confirmed: "opened 1 0" becomes "opened 0 1". Another user sees neither.
        services.Store.Confirm(order!);
        world.Run(1);
        services.Store.Open();
        world.Run(1);
        (world, services) = Start(user: "somebody else");
        services.Store.Open();
        world.Run(1);
        Assert.Equal(["pending " + c_Pack, "opened 1 0", "confirmed " + c_Pack, "opened 0 1", "opened 0 0"], m_Events);
    }

    /// <summary>The game is closed while the order waits, and asks the store for its orders more than once.</summary>
    [Fact]
    public void WhatSomebodyHasToAgreeToFirstComesOnceAMinuteLater()
    {
        var (world, services) = Start(Trouble.PurchaseWaits);
        services.Store.Buy(c_Pack);
        world.Run(20);
        // A new world has its own clock. Carrying the time over lets the 20 seconds already waited
        // count towards the minute.
        var now = world.Clock.Now;
        (world, services) = Start();
        world.Clock.Set(now);
        for (var i = 0; i < 2; i++)
        {
            services.Store.Open();
            // 20 + 2 * 19 = 58 seconds have passed after the loop, so the order may not have come
            // yet. Three more make 61.
            world.Run(19);
        }
        Assert.Equal(["deferred " + c_Pack, "opened 0 0", "opened 0 0"], m_Events);
        world.Run(3);
        // Opening the store twice must not make the order arrive twice.
        Assert.Equal(["pending " + c_Pack], m_Events[3..]);
    }

    [Fact]
    public void WhatCantBeKeptIsntCharged()
    {
        // The path leads through the running program, which is a file and not a folder, so nothing
        // can be created there. The purchase must then fail without becoming pending.
        using var file = new CloudFile(Path.Combine(Environment.ProcessPath!, "no folder"));
        var (world, services) = Start(file: file);
        services.Store.Buy(c_Pack);
        world.Run(5);
        Assert.Equal([$"failed {c_Pack} NetworkError"], m_Events);
    }

    [Fact]
    public void PricesAreRealOnlyAfterTheStoreAnswered()
    {
        var (world, services) = Start();
        var product = services.Store.Products.Single(product => product.Id == c_Pack);
        // Before the store has opened there is no price, and the text shows dots instead of a zero
        // that might be taken for real.
        Assert.Equal((0m, "..."), (product.Price, product.PriceText));
        Assert.Equal("EUR9.99", (product with { Price = 9.99m, Currency = "EUR" }).PriceText);
        services.Store.Open();
        world.Run(1);
        var sold = services.Store.Products.Single(product => product.Id == c_Pack);
        Assert.True(sold.Price > 0);
        // The language decides where the sign and the decimal mark stand, not the currency. Arabic
        // is expected to keep Western digits.
        foreach (var (language, price) in new[] { ("en", "$9.99"), ("de", "9,99 $"), ("ja", "$9.99"), ("ar", "$9.99") })
        {
            world.Get<Language>().Code = language;
            // Some languages put a no-break space before the sign, which would not equal the plain
            // space written above.
            Assert.Equal(price, (sold with { Price = 9.99m }).PriceText.Replace('\u00A0', ' '));
        }
    }
}
