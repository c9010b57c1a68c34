/*
 * Checks how NetworkTime turns a server's answer into a date, and how SeverTime gets its clock
 * from it. The first tests hand packets straight to Read. The others step a headless world until
 * the time is set, once with a local UDP socket as the server and once without an answer, where
 * the machine's clock has to serve.
 */
using System.Net;
using System.Net.Sockets;

namespace Marrowick.Tests;

public class NetworkTimeTests
{
    /// <summary>
    /// 40 bytes, four of seconds with the highest first, and four more make the 48 of a full
    /// answer. The first byte of the seconds sets the top bit, so a signed number would turn
    /// negative.
    /// </summary>
    static readonly byte[] s_NewYear = [.. new byte[40], 0xE9, 0x3C, 0x7F, 0x00, .. new byte[4]];

    [Fact]
    public void SecondsBeyondTheSignBitAreADateOfToday() =>
        Assert.Equal(new DateTime(2024, 1, 1, 0, 0, 0, DateTimeKind.Utc), NetworkTime.Read(s_NewYear));

    /// <summary>
    /// The 32-bit count of seconds since 1900 runs over on 7 February 2036 at 06:28:16, so a 1
    /// stands for the second after that.
    /// </summary>
    [Fact]
    public void SecondsThatBeganAgainAtZeroAreADateAfterFebruary2036() =>
        Assert.Equal(new DateTime(2036, 2, 7, 6, 28, 17), NetworkTime.Read([.. new byte[43], 1, .. new byte[4]]));

    [Theory]
    [InlineData(47, "Invalid NTP response.")]
    [InlineData(48, "The NTP server refused to answer.")]
    public void ShortAndEmptyAnswersAreNoTime(int length, string fault) =>
        Assert.Equal(fault, Assert.Throws<IOException>(() => NetworkTime.Read(new byte[length])).Message);

    [Fact]
    public void EventsGoByTheServersClockHoweverThisOneStands()
    {
        var world = World.Headless();
        // Port 0 lets the system choose a free one, which the game is then told.
        using var server = new UdpClient(new IPEndPoint(IPAddress.Loopback, 0)) { Client = { ReceiveTimeout = 60_000 } };
        world.Get<NetworkTime>().Server = (IPEndPoint)server.Client.LocalEndPoint!;
        NetworkTime.GetNetworkTimeAsync(SeverTime.SetServerTime);
        IPEndPoint? game = null;
        Assert.Equal(0x1B, server.Receive(ref game)[0]); // version 3, from a client
        server.Send(s_NewYear, game);
        Assert.True(SpinWait.SpinUntil(() =>
        {
            Thread.Sleep(100); // the answer comes while the window is minimised,
            world.Step(3600); // and the game goes on an hour later
            return SeverTime.Initialized;
        }, 60_000));
        // The lower bound is an hour past the time that was sent, so the hour stepped while the
        // answer lay waiting must be counted. The upper one is wide because the loop may step more
        // than once.
        Assert.InRange(SeverTime.UtcNow, new DateTime(2024, 1, 1, 1, 0, 0), new DateTime(2025, 1, 1));
    }

    [Fact]
    public void ThisMachinesClockServesWhereNoServerAnswers()
    {
        var world = World.Headless();
        using var services = new Services();
        world.Set(services);
        world.Get<NetworkTime>().Server = new IPEndPoint(IPAddress.Loopback, 9);
        var failures = 0;
        world.Clock.Set(new DateTime(1970, 1, 1)); // after an empty battery
        NetworkTime.GetNetworkTimeAsync(SeverTime.SetServerTime);
        Assert.True(SpinWait.SpinUntil(() => { world.Step(.1f); return SeverTime.Initialized; }, 60_000)); // other tests may keep all threads busy
        world.Clock.Set(new DateTime(2026, 3, 2)); // the system has put it right
        Assert.Equal(world.Clock.Now, SeverTime.Now);

        services.Trouble = Trouble.Offline;
        world.Get<NetworkTime>().IsLocal = true;
        // Success counts down and failure up, so 1 means that only the failure was called, and
        // before the method returned.
        NetworkTime.GetNetworkTimeAsync(_ => failures--, () => failures++);
        Assert.Equal(1, failures);
    }
}
