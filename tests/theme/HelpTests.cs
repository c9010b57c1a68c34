/*
 * Compares the short forms of times and coins with fixed texts, in English and Japanese.
 */
namespace Marrowick.Tests;

public class HelpTests
{
    public HelpTests() => World.Headless();

    /// <summary>
    /// What is smaller than the last unit shown is dropped: 3659 seconds are 1h 0m 59s and give
    /// "1h". 104600 are 29h 3m 20s, or one day and 5 hours.
    /// </summary>
    [Theory]
    [InlineData(-5, "0s", "Finished", "0")]
    [InlineData(42, "42s", "42s", "42s")]
    [InlineData(187, "3m", "3m 07s", "3:07")]
    [InlineData(3659, "1h", "1h 00m", "1h00m")]
    [InlineData(3725, "1h2m", "1h 02m", "1h02m")]
    [InlineData(104_600, "29h3m", "1d 05h", "1d 5h")]
    public void TimesAreShort(int seconds, string display, string full, string hearts)
    {
        Assert.Equal(display, Help.FormatTimeDisplay(seconds));
        Assert.Equal(Texts.Get(full), Help.FormatTimeSpanFull(TimeSpan.FromSeconds(seconds)));
        Assert.Equal(hearts, CurrencyManager.FormatHeartDurationDisplay(seconds));
    }

    [Fact]
    public void TimesSpeakThePlayersLanguage()
    {
        World.Current.Get<Language>().Code = "ja";
        Assert.Equal(("14時間59分", "2日 5時間"), (Help.FormatTimeSpanFull(new TimeSpan(14, 59, 0)), CurrencyManager.FormatHeartDurationDisplay(190_800)));
    }

    /// <summary>
    /// Thousands are cut off and not rounded, so 1234567 gives 1234K, and only from 100000 on.
    /// </summary>
    [Theory]
    [InlineData(99_999, "99999")]
    [InlineData(100_000, "100K")]
    [InlineData(1_234_567, "1234K")]
    public void ManyCoinsAreShownInThousands(int coins, string text) => Assert.Equal(text, CurrencyManager.FormatCoinDisplay(coins));
}
