namespace Marrowick.Tests;

public class NetworkTimeTests
{
    [Fact]
    public void Seconds_beyond_the_sign_bit_are_a_date_of_today()
    {
        var reply = new byte[48];
        new byte[] { 0xE9, 0x3C, 0x7F, 0x00 }.CopyTo(reply, 40);

        Assert.Equal(new DateTime(2024, 1, 1, 0, 0, 0, DateTimeKind.Utc), NetworkTime.Read(reply).ToUniversalTime());
    }

    [Theory]
    [InlineData(47, "Invalid NTP response.")]
    [InlineData(48, "The NTP server refused to answer.")]
    public void Short_and_empty_answers_are_no_time(int length, string fault) =>
        Assert.Equal(fault, Assert.Throws<IOException>(() => NetworkTime.Read(new byte[length])).Message);
}
