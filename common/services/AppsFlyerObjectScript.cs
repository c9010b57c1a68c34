/*
 * Asks the attribution service for the player's campaign and passes it to the analytics as a user
 * property. Each answer moves to the game's thread and waits for the first cloud sync; then the
 * install date is settled, and Decide or, after an error, UseCachedCampaign picks the campaign.
 * Campaign and install date are kept both in the local preferences and in the cloud, so the sync
 * has to come before anything reads or writes them.
 */
using System.Collections;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Marrowick;

/// <summary>Learns which advertising campaign brought the player, keeps it, and marks all events with it.</summary>
public sealed partial class AppsFlyerObjectScript : Singleton<AppsFlyerObjectScript>
{
    const string c_NoCampaign = "no_camp";
    const int c_LongestCampaign = 36;
    const float c_AnalyticsPatience = 30;

    // Local keys and their twins in the cloud, which a new device finds again
    const string c_Campaign = "camp_name", c_CloudCampaign = "user_property_cloud";
    const string c_InstallDate = "install_date", c_CloudInstallDate = "install_date_cloud";

    const string c_InstallDay = "install_day";

    /// <summary>The analytics know the campaign already.</summary>
    const string c_IsSet = "set_firebase_property";

    static Preferences Prefs => World.Current.Prefs;
    static CloudSaveManager Cloud => CloudSaveManager.Ins;

    protected override void OnStarted()
    {
        var world = World.Current; // the service answers from threads of its own
        Services.Current.Attribution.Start(
            conversionData => world.Post(() => Run(AfterFirstSync(() => ProcessConversion(conversionData)))),
            error => world.Post(() =>
            {
                Log.Error("[AF] Conversion data fail: " + error);
                Run(AfterFirstSync(UseCachedCampaign));
            }));
    }

    /// <summary>The cloud may know an older install date and campaign.</summary>
    static IEnumerator AfterFirstSync(Action action)
    {
        // Before the sync HasKey could miss what another device has saved, and this device's
        // values would be written over it.
        yield return new Wait.Until(() => Cloud.FirstInitialized);
        ConfigueTimeInstallDate();
        action();
    }

    static void ConfigueTimeInstallDate()
    {
        if (!Prefs.Has(c_InstallDate))
        {
            // The old day is taken even if the cloud's date wins, so its key is gone either way.
            // Dates are kept as UTC ticks in text form.
            var installed = (TakeInstallDay() ?? World.Current.Clock.UtcNow).Ticks.ToString();
            Prefs.Set(c_InstallDate, Cloud.HasKey(c_CloudInstallDate) ? Cloud.LoadData<string>(c_CloudInstallDate) : installed);
        }
        if (!Cloud.HasKey(c_CloudInstallDate)) Cloud.SaveData(c_CloudInstallDate, Prefs.GetString(c_InstallDate));
    }

    /// <summary>The older form of the install date: days, with the first of 2026 as 1.</summary>
    static DateTime? TakeInstallDay()
    {
        if (!Prefs.Has(c_InstallDay)) return null;
        var day = Prefs.GetInt(c_InstallDay);
        // Day 1 adds nothing and gives 1 January 2026; day 32 adds 31 days and gives 1 February.
        var date = new DateTime(2026, 1, 1, 0, 0, 0, DateTimeKind.Utc).AddDays(day - 1);
        Prefs.Delete(c_InstallDay);
        Log.Info($"[AF] Migrate install day: {day} -> {date:yyyy-MM-dd}");
        return date;
    }

    void ProcessConversion(string conversionData)
    {
        try
        {
            var data = JsonNode.Parse(conversionData)!.AsObject();
            Decide(Text("af_status"), Text("campaign"));

            // A missing key and a JSON null both become an empty text, which Decide counts as
            // unknown.
            string Text(string key) => data[key]?.ToString().Trim() ?? "";
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException)
        {
            // Text that isn't JSON, or JSON that isn't an object, ends here and leaves the kept
            // campaign as it was.
            Log.Error($"[AF] ProcessConversion error: {fault.Message}");
        }
    }

    /// <summary>A known campaign is never lost to "none"; a new one takes its place. Where the service doesn't know, the makers' own server may.</summary>
    void Decide(string afStatus, string campaign)
    {
        var isNamed = afStatus == "Non-organic" && IsCampaign(campaign);
        // "Organic" is a sure answer without a campaign. Unknown is the rest, such as
        // "Non-organic" with the campaign "null", or an empty status.
        var isUnknown = afStatus != "Organic" && !isNamed;
        // Cut before the comparison below, because the kept name is cut too; a longer one would
        // look new at every start.
        campaign = isNamed ? Cut(campaign) : c_NoCampaign;
        Log.Info($"afStatus: {afStatus} campaign: {campaign}");
        var cached = GetCachedCampaign();
        if (IsReal(cached) && (cached == campaign || !IsReal(campaign)))
        {
            SetCachedProperty(cached);
            return;
        }
        // Real names that match have returned above, so both are "no_camp" here.
        if (cached == campaign)
        {
            if (isUnknown) RequestCampaignFromServer();
            else SetFirebaseProperty(campaign, "Cloud");
            return;
        }
        Keep(campaign);
        // Doesn't go through SetCachedProperty, because c_IsSet may still be true from the
        // campaign that this one replaces.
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

    static string Cut(string campaign) => campaign.Length > c_LongestCampaign ? campaign[..c_LongestCampaign] : campaign;

    /// <summary>
    /// Also brings both stores into line: the cloud's campaign replaces the local one, and a local
    /// one goes up only if the cloud has none.
    /// </summary>
    static string GetCachedCampaign()
    {
        if (Cloud.HasKey(c_CloudCampaign)) Prefs.Set(c_Campaign, Cloud.LoadData<string>(c_CloudCampaign));
        else if (Prefs.Has(c_Campaign)) Cloud.SaveData(c_CloudCampaign, Prefs.GetString(c_Campaign));
        return Prefs.GetString(c_Campaign);
    }

    static void Keep(string campaign)
    {
        // The cloud has to change too, or GetCachedCampaign would bring its old campaign back.
        Cloud.SaveData(c_CloudCampaign, campaign);
        Prefs.Set(c_Campaign, campaign);
    }

    void SetCachedProperty(string campaign)
    {
        // The flag is kept only locally, so a new device that finds the campaign in the cloud
        // still reports it once.
        if (!Prefs.GetBool(c_IsSet)) SetFirebaseProperty(campaign, "Cloud");
    }

    void SetFirebaseProperty(string value, string placeSource) => Run(SetFirebasePropertyWhenReady(value, placeSource));

    static IEnumerator SetFirebasePropertyWhenReady(string value, string placeSource)
    {
        yield return new Wait.Until(() => FirebaseManager.Ins.DoneInitFirebase, c_AnalyticsPatience, real: true);
        // The wait also ends when its 30 seconds are over, so readiness is checked again.
        if (!FirebaseManager.Ins.DoneInitFirebase)
        {
            Log.Error($"[AF] the analytics aren't ready, camp_name \"{value}\" is dropped");
            yield break;
        }
        Services.Current.Analytics.SetUserProperty("camp_name", value);
        // "no_camp" leaves the flag unset, so a real campaign that turns up in the cloud later
        // still gets through SetCachedProperty.
        if (value == c_NoCampaign) yield break;
        Prefs.Set(c_IsSet, true);
        AppsflyerEvent.LogEventAf("set_camp_name", new Dictionary<string, string> { ["place_source"] = placeSource, ["camp_name"] = value });
    }
}
