namespace Marrowick;

/// <summary>Tells the attribution service how far players come.</summary>
public static class AppsflyerEvent
{
    public static void LogEventAf(string name, Dictionary<string, string>? values = null)
    {
        if (!AnalyticManager.IsSilent) Services.Current.Attribution.Log(name, values);
    }
}
