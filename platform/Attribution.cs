using System.Globalization;

namespace Marrowick.Platform;

/// <summary>Knows which campaign brought the player.</summary>
public interface IAttribution
{
    string InstallId { get; }

    /// <summary>Calls back from any thread: with the JSON text of the conversion, or with the error.</summary>
    void Start(Action<string> converted, Action<string> failed);

    void Log(string name, IReadOnlyDictionary<string, string>? values = null);

    void LogAdRevenue(string network, string currency, double revenue, IReadOnlyDictionary<string, string> details);
}

/// <summary>Stand-in that knows no campaigns: every player came by themselves.</summary>
public sealed class LocalAttribution(Services services) : IAttribution
{
    public string InstallId => Device.Id;

    public void Start(Action<string> converted, Action<string> failed) => services.Answer(isOnline =>
    {
        if (isOnline) converted("""{"af_status":"Organic"}""");
        else failed("no network");
    });

    public void Log(string name, IReadOnlyDictionary<string, string>? values = null)
    {
        var fields = values?.Select(pair => $"{pair.Key}=\"{pair.Value}\"") ?? [];
        Engine.Log.Info($"[attribution] {name} {string.Join(", ", fields)}");
    }

    public void LogAdRevenue(string network, string currency, double revenue, IReadOnlyDictionary<string, string> details) =>
        Log("ad_revenue", new Dictionary<string, string>(details)
        {
            ["network"] = network,
            ["currency"] = currency,
            ["revenue"] = revenue.ToString(CultureInfo.InvariantCulture),
        });
}
