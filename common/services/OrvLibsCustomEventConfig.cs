using System.Globalization;
using System.Text.RegularExpressions;

namespace Marrowick;

/// <summary>
/// When revenue becomes an event, from content/services/revenue-events.json. The makers' server may know better values for the
/// player's country; they replace these once, soon after the start.
/// </summary>
public sealed partial class OrvLibsCustomEventConfig
{
    const string c_Path = "/api/v1/config";
    const string c_KeyHeader = "X-OrvLibs-Config-Key";
    const float c_Patience = 30;

    // Purchases: each range of prices has its number of equal events
    public string baseTROASPurchaeEventName = "orv_sdk_rise_iap";
    public List<TROASPurchaseEvent> troasPurchaseEvents = [];

    /// <summary>JSON text: units of each currency per US dollar.</summary>
    public string exchangeRates = "";

    // Sums of ad revenue in US dollars that are worth an event, in two families
    public string baseTROASEventName = "orv_sdk_taichi_";
    public List<float> troasAdEvents = [.1f, .5f, 1];
    public string baseTROASEventName2 = "orv_sdk_taichi2_";
    public List<float> troasAdEvents2 = [.1f, .5f, 1];

    // Counts of ads, all and rewarded ones
    public string baseVoduruAdEventName = "orv_sdk_watch_ad_";
    public List<int> voduruCountAdEvents = [5, 10, 15];
    public string baseVoduruRewardedEventName = "orv_sdk_watch_rewarded_ad_";
    public List<int> voduruCountRewardedEvents = [5, 10, 15];

    /// <summary>Revenue of banners is held back until it is more than this.</summary>
    public float minRevenueThresholdForBannerAndMrec = .1f;

    public static OrvLibsCustomEventConfig Instance => World.Current.Get<Slot>().Config;

    /// <summary>Returns the units of a currency per US dollar, or null if the table lacks it.</summary>
    public double? GetExchangeRate(string currency)
    {
        double? rate = null;
        foreach (Match entry in Rate().Matches(exchangeRates))
            if (entry.Groups[1].Value == currency && double.TryParse(entry.Groups[2].Value, CultureInfo.InvariantCulture, out var number)) rate = number;
        return rate;
    }

    [GeneratedRegex("\"([^\"]+)\"\\s*:\\s*([0-9.]+)")]
    private static partial Regex Rate();

    /// <summary>Gets better values from the makers' server, or keeps the present ones if that fails.</summary>
    public async Task FetchAndApplyHttpAsync()
    {
        var accounts = Services.Current.Accounts;
        if (accounts.RevenueConfigUrl == "") return;
        var country = Device.Country;
        if (country == "")
        {
            Log.Warn("[OrvLibsCustomEventConfig] Auto HTTP config skipped: could not resolve device region country code.");
            return;
        }
        try
        {
            (string, string)[] headers = accounts.RevenueConfigKey == "" ? [] : [(c_KeyHeader, accounts.RevenueConfigKey)];
            var query = $"country={Uri.EscapeDataString(country)}&appId={Uri.EscapeDataString(accounts.AppId)}";
            var address = $"{accounts.RevenueConfigUrl.TrimEnd('/')}{c_Path}?{query}";
            ApplyFromJsonString((await Services.Current.Web.Get(address, c_Patience, headers)).Text);
        }
        catch (HttpRequestException fault)
        {
            Log.Error("[OrvLibsCustomEventConfig] HTTP config failed: " + fault.Message);
        }
    }

    /// <summary>Replaces all values that the JSON text names.</summary>
    public void ApplyFromJsonString(string json)
    {
        try
        {
            JsonText.Overwrite(json, this);
        }
        catch (FormatException fault)
        {
            Log.Error("[OrvLibsCustomEventConfig] ApplyFromJsonString failed: " + fault.Message);
        }
    }

    sealed class Slot
    {
        public readonly OrvLibsCustomEventConfig Config = Content.Read<OrvLibsCustomEventConfig>("services/revenue-events.json");

        public Slot() => Config.exchangeRates = Content.ReadText("services/exchange-rates.json");
    }
}
