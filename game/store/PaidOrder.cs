namespace Marrowick;

/// <summary>One order, and what it brought. The names are the saved form.</summary>
public sealed class PaidOrder
{
    /// <summary>The store's number of it.</summary>
    public string Id = "";

    public List<Reward> Rewards = [];
}
