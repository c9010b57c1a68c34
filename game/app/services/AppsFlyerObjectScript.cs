/*
 * Takes the attribution answer, settles on one campaign name and hands it to analytics. Both
 * callbacks are posted to the world and then wait in AfterFirstSync, so install date and cache are
 * merged with the cloud before Decide or UseCachedCampaign reads them. Names go to the device and
 * the cloud through Keep, and to analytics through SetFirebaseProperty, which may wait for its
 * service to start. s_IsSet carries over to later starts whether a real name was delivered.
 */
using System.Collections;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Marrowick;

/// <summary>Learns which advertising campaign brought the player, keeps it, and marks all events with it.</summary>
public sealed partial class AppsFlyerObjectScript : Singleton<AppsFlyerObjectScript>
{
    /// <summary>
    /// Stored in place of a name when none is known. IsReal treats it like an empty string, so a
    /// later real name may replace it.
    /// </summary>
    const string c_NoCampaign = "no_camp";
    const int c_LongestCampaign = 36;
    const float c_AnalyticsPatience = 30;

    // Values of this device, and copies in the cloud for the player's next device
    static readonly Saved<string> s_Campaign = new("camp_name") { StaysHere = true }, s_CloudCampaign = new("user_property_cloud");
    static readonly Saved<DateTime> s_InstallDate = new("install_date") { StaysHere = true };
    static readonly Saved<string> s_CloudInstallDate = new("install_date_cloud");

    static readonly Saved<int> s_InstallDay = new("install_day") { StaysHere = true };

    /// <summary>True if analytics know the campaign already.</summary>
    static readonly Saved<bool> s_IsSet = new("set_firebase_property") { StaysHere = true };

    protected override void OnStarted()
    {
        // Read here, before the callbacks are made, so that they post to this world whichever
        // thread they run on.
        var world = World.Current; // the service answers from threads of its own
        Services.Current.Attribution.Start(
            conversionData => world.Post(() => Run(AfterFirstSync(() => ProcessConversion(conversionData)))),
            error => world.Post(() =>
            {
                Log.Error("[AF] Conversion data fail: " + error);
                Run(AfterFirstSync(UseCachedCampaign));
            }));
    }

    /// <summary>Calls the action after the first sync, because the cloud may know an older install date and campaign.</summary>
    static IEnumerator AfterFirstSync(Action action)
    {
        yield return new Wait.Until(() => CloudSaveManager.Ins.FirstInitialized);
        ConfigueTimeInstallDate();
        action();
    }

    /// <summary>
    /// Settles the install date once. A readable cloud value beats the older day form, which beats
    /// the present time. TakeInstallDay runs in each of these cases, so the older form is deleted
    /// even when the cloud wins. Afterwards the date is copied to the cloud if nothing is there.
    /// </summary>
    static void ConfigueTimeInstallDate()
    {
        if (!s_InstallDate.Exists)
        {
            var installed = TakeInstallDay() ?? World.Current.Clock.UtcNow;
            s_InstallDate.Value = long.TryParse(s_CloudInstallDate.Value, out var ticks) ? new DateTime(ticks) : installed;
        }
        if (!s_CloudInstallDate.Exists) s_CloudInstallDate.Value = $"{s_InstallDate.Value.Ticks}";
    }

    /// <summary>Returns the install date from its older form, or null: days, with the first of 2026 as 1. Deletes that form.</summary>
    static DateTime? TakeInstallDay()
    {
        if (!s_InstallDay.Exists) return null;
        var day = s_InstallDay.Value;
        // Day 1 adds nothing and gives 1 January; day 32 adds 31 days and gives 1 February.
        var date = new DateTime(2026, 1, 1, 0, 0, 0, DateTimeKind.Utc).AddDays(day - 1);
        s_InstallDay.Forget();
        Log.Info($"[AF] Migrate install day: {day} -> {date:yyyy-MM-dd}");
        return date;
    }

    void ProcessConversion(string conversionData)
    {
        try
        {
            var data = JsonNode.Parse(conversionData)!.AsObject();
            Decide(Text("af_status"), Text("campaign"));

            string Text(string key) => data[key]?.ToString().Trim() ?? "";
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException)
        {
            Log.Error($"[AF] ProcessConversion error: {fault.Message}");
        }
    }

    /// <summary>Keeps a new campaign, but not "none" in place of a known one. If it is unknown, asks the makers' own server.</summary>
    void Decide(string afStatus, string campaign)
    {
        // Three outcomes: "Non-organic" with a usable name is named, "Organic" is known to have
        // none, and all else is unknown, such as "Non-organic" with "null" or an empty status.
        // Only the unknown case asks the server.
        var isNamed = afStatus == "Non-organic" && IsCampaign(campaign);
        var isUnknown = afStatus != "Organic" && !isNamed;
        campaign = isNamed ? Cut(campaign) : c_NoCampaign;
        Log.Info($"afStatus: {afStatus} campaign: {campaign}");
        var cached = GetCachedCampaign();
        // A real cached name stays if the answer repeats it or brings none. A different real name
        // passes on and replaces it.
        if (IsReal(cached) && (cached == campaign || !IsReal(campaign)))
        {
            SetCachedProperty(cached);
            return;
        }
        // Only c_NoCampaign gets here, as equal real names have returned above. Nothing needs
        // storing, but the server may know more by now.
        if (cached == campaign)
        {
            if (isUnknown) RequestCampaignFromServer();
            else SetFirebaseProperty(campaign, "Cloud");
            return;
        }
        Keep(campaign);
        SetFirebaseProperty(campaign, "appsflyer");
        if (IsReal(campaign)) Services.Current.Attribution.Log("get_camp_name");
        if (isUnknown) RequestCampaignFromServer();
    }

    void UseCachedCampaign()
    {
        var cached = GetCachedCampaign();
        if (IsReal(cached)) SetCachedProperty(cached);
        else RequestCampaignFromServer();
    }

    static bool IsReal(string campaign) => campaign is not ("" or c_NoCampaign);

    static bool IsCampaign(string text) => text is not ("" or "(null)") && !text.Equals("null", StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// Cut before comparing and storing, so a long name equals its cached form on the next start.
    /// </summary>
    static string Cut(string campaign) => campaign.Length > c_LongestCampaign ? campaign[..c_LongestCampaign] : campaign;

    /// <summary>
    /// Reading also levels both copies: the cloud's value overwrites the device's, and the device's
    /// fills an empty cloud.
    /// </summary>
    static string GetCachedCampaign()
    {
        if (s_CloudCampaign.Exists) s_Campaign.Value = s_CloudCampaign.Value;
        else if (s_Campaign.Exists) s_CloudCampaign.Value = s_Campaign.Value;
        return s_Campaign.Value;
    }

    static void Keep(string campaign)
    {
        s_CloudCampaign.Value = s_Campaign.Value = campaign;
    }

    void SetCachedProperty(string campaign)
    {
        // Spares analytics a name they already have. If an earlier attempt was dropped, s_IsSet
        // wasn't set by it, so a later start can try again.
        if (!s_IsSet.Value) SetFirebaseProperty(campaign, "Cloud");
    }

    void SetFirebaseProperty(string value, string placeSource) => Run(SetFirebasePropertyWhenReady(value, placeSource));

    static IEnumerator SetFirebasePropertyWhenReady(string value, string placeSource)
    {
        // Waits in real time, for at most c_AnalyticsPatience seconds, hence the second look at
        // DoneInitFirebase below.
        yield return new Wait.Until(() => FirebaseManager.Ins.DoneInitFirebase, c_AnalyticsPatience, real: true);
        if (!FirebaseManager.Ins.DoneInitFirebase)
        {
            Log.Error($"[AF] the analytics aren't ready, camp_name \"{value}\" is dropped");
            yield break;
        }
        Services.Current.Analytics.SetUserProperty("camp_name", value);
        // The property is set even without a campaign, but s_IsSet and the event are kept for real
        // names.
        if (value == c_NoCampaign) yield break;
        s_IsSet.Value = true;
        AppsflyerEvent.LogEventAf("set_camp_name", new Dictionary<string, string> { ["place_source"] = placeSource, ["camp_name"] = value });
    }
}
