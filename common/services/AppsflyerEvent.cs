namespace Marrowick;

/// <summary>Tells the attribution service how far players come.</summary>
public static class AppsflyerEvent
{
    public static void LogEventAf(string name, Dictionary<string, string>? values = null)
    {
        if (!AnalyticManager.IsSilent) Services.Current.Attribution.Log(name, values);
    }

    /// <param name="seller">Who sold the ad, which the network may only have passed on.</param>
    public static void LogAdRevenue(IAdNetwork network, string seller, AdNews news, string type, string placement) =>
        Services.Current.Attribution.LogAdRevenue(seller, news.Currency, news.Revenue, new Dictionary<string, string>
        {
            ["mediation"] = network.Name,
            ["country"] = Device.Country,
            ["ad_unit"] = news.Unit,
            ["ad_type"] = type,
            ["placement"] = placement,
        });
}
