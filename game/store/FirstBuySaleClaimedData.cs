namespace Marrowick;

/// <summary>Products whose first purchase is over. The names are the saved form.</summary>
public sealed class FirstBuySaleClaimedData
{
    public List<string> productIds = [];
}
