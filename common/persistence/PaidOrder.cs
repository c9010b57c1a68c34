namespace Marrowick;

/// <summary>One order, and what it brought. The names are the saved form.</summary>
public sealed class PaidOrder
{
    /// <summary>The store's number of it.</summary>
    public string Id = "";

    public List<string> Products = [];
    public List<Reward> Rewards = [];

    /// <summary>When it was granted first, in ticks by UTC.</summary>
    public long Time;
}
