namespace Marrowick.Tests;

public class NetworkTimeTests
{
    [Fact]
    public void SecondsBeyondTheSignBitAreADateOfToday()
    {
        var reply = new byte[48];
        new byte[] { 0xE9, 0x3C, 0x7F, 0x00 }.CopyTo(reply, 40);

        Assert.Equal(new DateTime(2024, 1, 1, 0, 0, 0, DateTimeKind.Utc), NetworkTime.Read(reply).ToUniversalTime());
    }

    [Theory]
    [InlineData(47, "Invalid NTP response.")]
    [InlineData(48, "The NTP server refused to answer.")]
    public void ShortAndEmptyAnswersAreNoTime(int length, string fault) =>
        Assert.Equal(fault, Assert.Throws<IOException>(() => NetworkTime.Read(new byte[length])).Message);

    [Fact]
    public void ThisMachinesClockServesWhereNoServerAnswers()
    {
        var world = World.Headless();
        using var services = new Services();
        world.Set(services);
        world.Get<NetworkTime>().Server = new System.Net.IPEndPoint(System.Net.IPAddress.Loopback, 9);
        var failures = 0;
        world.Clock.Set(new DateTime(1970, 1, 1)); // after an empty battery
        NetworkTime.GetNetworkTimeAsync(SeverTime.SetServerTime);
        Assert.True(SpinWait.SpinUntil(() => { world.Step(.1f); return SeverTime.Initialized; }, 60_000)); // other tests may keep all threads busy
        world.Clock.Set(new DateTime(2026, 3, 2)); // the system has put it right
        Assert.Equal(world.Clock.Now, SeverTime.Now);

        services.Trouble = Trouble.Offline;
        NetworkTime.GetNetworkTimeAsync(_ => failures--, () => failures++);
        Assert.Equal(1, failures);
    }
}
