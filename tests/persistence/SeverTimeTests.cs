/*
 * Checks that SeverTime follows the device's clock until a server time is set, then counts on from
 * that by the world's steps: 10:00 and 60 seconds make 10:01, though the clock jumps to 2030.
 */
namespace Marrowick.Tests;

public class SeverTimeTests
{
    [Fact]
    public void NetworkTimeRunsOnWhateverTheDeviceSays()
    {
        var world = World.Headless();
        Assert.Equal(world.Clock.Now, SeverTime.Now);

        SeverTime.SetServerTime(new DateTime(2026, 3, 2, 10, 0, 0));
        world.Step(60);
        world.Clock.Set(new DateTime(2030, 1, 1));
        Assert.Equal(new DateTime(2026, 3, 2, 10, 1, 0), SeverTime.Now, TimeSpan.FromMilliseconds(1));

        // With IsCheat on, the device's clock counts again, even though a server time was set.
        world.Root.Add(new MarketManager { IsCheat = true });
        _ = GameManager.Ins;
        Assert.Equal(world.Clock.Now, SeverTime.Now);
    }
}
