/*
 * Feeds hand-made replies of a time server to NetworkTime.Read, without any network.
 */
namespace Marrowick.Tests;

public class NetworkTimeTests
{
    [Fact]
    public void SecondsBeyondTheSignBitAreADateOfToday()
    {
        var reply = new byte[48];
        // The highest bit of the seconds is set, so reading them as a signed number would give a
        // negative count.
        new byte[] { 0xE9, 0x3C, 0x7F, 0x00 }.CopyTo(reply, 40);

        Assert.Equal(new DateTime(2024, 1, 1, 0, 0, 0, DateTimeKind.Utc), NetworkTime.Read(reply).ToUniversalTime());
    }

    [Theory]
    [InlineData(47, "Invalid NTP response.")]
    [InlineData(48, "The NTP server refused to answer.")]
    public void ShortAndEmptyAnswersAreNoTime(int length, string fault) =>
        Assert.Equal(fault, Assert.Throws<IOException>(() => NetworkTime.Read(new byte[length])).Message);
}
