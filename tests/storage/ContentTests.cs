namespace Marrowick.Tests;

/// <summary>What a designer mistypes is named, and keeps nobody from playing.</summary>
public class ContentTests
{
    [Theory]
    [InlineData("""{ "Days": 0, "Multipliers": [2] }""", 7)]
    [InlineData("""{ "Days": 2000000000, "Multipliers": [2] }""", 7)]
    [InlineData("""{ "Days": 4, "Multipliers": [2] }""", 4)]
    [InlineData("""{ "Days": 4, "Multipliers": null }""", 7)] // none of it can be read
    [InlineData("""{ "Days": 4, "CardStreakDataBases": [null] }""", 7)]
    [InlineData("""{ "Days": 4, "CardStreakDataBases": [{ "exp": 5, "reward": { "Type": "Coin", "Amount": 9, "Picture": "wrapped-gift" } }] }""", 4)]
    [InlineData("""{ "Days": 4, "CardStreakDataBases": [{ "exp": 5, "reward": { "Type": "Coin", "Amount": 9, "Picture": "no-such-thing" } }] }""", 7)]
    public void AnEventHasDaysThatCanBeCounted(string json, int days)
    {
        var name = $"{Guid.NewGuid()}.json";
        File.WriteAllText(Assets.Path($"content/events/{name}"), json);
        Assert.Equal(days, EventConfig.Read<CardStreakConfig>(name).Days);
        File.Delete(Assets.Path($"content/events/{name}"));
    }

    [Theory]
    [InlineData("""{ "Multipliers": [5] }""", "4 5")]
    [InlineData("""{ "Days": 9 }""", "9 2")]
    [InlineData("""{ "Multipliers": [0] }""", "4 2")]
    [InlineData("""{ "Multipliers": "many" }""", "4 2")]
    public void AMonthIsAsUsualButForWhatItsOwnFileSays(string own, string december)
    {
        var name = $"{Guid.NewGuid()}";
        File.WriteAllText(Assets.Path($"content/events/{name}-12.json"), own);
        var months = EventConfig.ReadMonths($"{name}.json", new CardStreakConfig { Days = 4, Multipliers = [2] });
        File.Delete(Assets.Path($"content/events/{name}-12.json"));
        Assert.Equal([.. Enumerable.Repeat("4 2", 11), december], months.Select(month => $"{month.Days} {month.Multipliers[0]}"));
    }

    [Fact]
    public void NumbersThatCannotBeRightGiveWayToTheUsualOnes()
    {
        var faults = new List<string>();
        var tuning = new GameSetting { regenIntervalSeconds = 0, WinCoin = -5, OpendockPrice = 0, LevelGoHome = -1 }.Settle(faults.Add);
        Assert.Equal((300, 100, 0, -1), (tuning.regenIntervalSeconds, tuning.WinCoin, tuning.OpendockPrice, tuning.LevelGoHome));
        Assert.Equal(2, faults.Count);
    }
}
