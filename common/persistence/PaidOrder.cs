namespace Marrowick;

/// <summary>One order of the store, and what it brought. The names of the fields are saved with it.</summary>
public sealed class PaidOrder
{
    /// <summary>Number that the store has given the order.</summary>
    public string Id = "";

    public List<string> Products = [];
    public List<Reward> Rewards = [];

    /// <summary>Time at which the order was first granted, in UTC ticks.</summary>
    public long Time;
}
