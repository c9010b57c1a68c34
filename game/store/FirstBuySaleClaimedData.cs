namespace Marrowick;

/// <summary>Products whose first purchase is over. The names of the fields are saved, so they must stay.</summary>
public sealed class FirstBuySaleClaimedData
{
    public List<string> productIds = [];
}
