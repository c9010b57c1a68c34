namespace Marrowick;

/// <summary>Where the chance of simulated players begins: on every device alike, so all see the same board.</summary>
public static class BotSeed
{
    public static int Of(string text) => StableHash.Of(text);

    /// <summary>Another one for each week or day.</summary>
    public static int Of(string id, DateTime start) => Of(id) ^ unchecked((start.Year * 1000 + start.DayOfYear) * 486187739);

    /// <summary>Ids that differ in one digit give seeds that lie close together, and those would draw the same things.</summary>
    public static int Spread(int seed)
    {
        var bits = (uint)seed;
        bits = unchecked((bits ^ bits >> 16) * 0x85EBCA6B);
        bits = unchecked((bits ^ bits >> 13) * 0xC2B2AE35);
        return (int)(bits ^ bits >> 16);
    }
}
