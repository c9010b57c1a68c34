namespace Marrowick.Tests;

public class WidgetTests
{
    [Theory]
    [InlineData(1, 1)]
    [InlineData(5, 5)]
    [InlineData(400, 12)]
    public void EachPrizeLandsOnceAndTheFlightIsGoneAfterTheLast(int won, int pieces)
    {
        var world = World.Headless();
        var landed = new List<int>();
        var flight = world.Root.Add(new PrizeFlight(new CoinIcon(), Vector2.Zero, () => new Vector2(300, 800), won, (number, all) =>
        {
            Assert.Equal(pieces, all);
            landed.Add(number);
        }));
        world.Run(3);

        Assert.Equal(Enumerable.Range(0, pieces), landed);
        Assert.False(flight);
    }

    [Fact]
    public void OnlyTheClosedTabOfAPairOpens()
    {
        var world = World.Headless();
        world.Root.Add(new AudioControler());
        var pair = world.Root.Add(new TabPair("Home", "Shop"));
        var changes = 0;
        pair.Changed += () => changes++;
        foreach (var side in (int[])[1, 1, 0]) pair.All<BaseButton>().ElementAt(side).Click();
        Assert.Equal((2, false), (changes, pair.Right));
    }

    [Fact]
    public void BubbleClosesByItselfUnlessOpenedAgain()
    {
        var world = World.Headless();
        var bubble = world.Root.Add(new Bubble(400, 120));
        bubble.Open(closeAfter: 2);
        world.Run(1.5f);
        bubble.Open(closeAfter: 2);
        world.Run(1.5f);
        Assert.True(bubble.Active);
        world.Run(1);
        Assert.False(bubble.Active);
    }
}
