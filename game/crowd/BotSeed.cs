namespace Marrowick;

/// <summary>Seeds for all that is random about simulated players. They are equal on every device, as the leaderboards must be.</summary>
public static class BotSeed
{
    public static int Of(string text) => StableHash.Of(text);

    /// <summary>Returns the seed of an id for the week or day that begins at <paramref name="start"/>.</summary>
    public static int Of(string id, DateTime start) => Of(id) ^ unchecked((start.Year * 1000 + start.DayOfYear) * 486187739);

    /// <summary>Scrambles a seed. Similar ids have similar seeds, which would otherwise lead to the same random values.</summary>
    public static int Spread(int seed)
    {
        var bits = (uint)seed;
        bits = unchecked((bits ^ bits >> 16) * 0x85EBCA6B);
        bits = unchecked((bits ^ bits >> 13) * 0xC2B2AE35);
        return (int)(bits ^ bits >> 16);
    }
}
