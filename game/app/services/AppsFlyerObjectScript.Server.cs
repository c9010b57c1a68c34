/*
 * Falls back to a web request when the attribution service named no campaign.
 * RequestCampaignFromServer checks its conditions, fetches plain text and passes it to
 * TakeFromServer, which stores and reports it only if it looks like a campaign and no real one is
 * known.
 */
namespace Marrowick;

public sealed partial class AppsFlyerObjectScript
{
    const string c_GameName = "marrowick";
    const int c_DaysToAsk = 8;
    const int c_LongestAnswer = 255;
    const float c_ServerPatience = 8;

    bool _isRequestingCampaign;

    /// <summary>Asks the makers' own server for the campaign. It may know that in the first days after the installation.</summary>
    async void RequestCampaignFromServer()
    {
        var (server, id) = (Services.Current.Accounts.AttributionDataUrl, Services.Current.Attribution.InstallId);
        // The install date must be set before this check, which AfterFirstSync sees to. Days 0 to
        // 7 may ask; day 8 may not.
        if (_isRequestingCampaign || server == "" || id == "" || DaysSinceInstall() >= c_DaysToAsk) return;
        var address = $"{server}/api/appflyerdata/{Uri.EscapeDataString(id)}/campaign/{c_GameName}/android";
        Log.Info("[AF] Request: " + address);
        _isRequestingCampaign = true;
        try
        {
            TakeFromServer((await Services.Current.Web.Get(address, c_ServerPatience)).Text.Trim());
        }
        catch (HttpRequestException fault)
        {
            Log.Error("[AF] " + fault.Message);
        }
        finally
        {
            _isRequestingCampaign = false;
        }
    }

    /// <summary>
    /// Counts changes of date, not full 24 hours: installed at 23:50 and read at 00:10 gives 1.
    /// </summary>
    static int DaysSinceInstall() => (World.Current.Clock.UtcNow.Date - s_InstallDate.Value.Date).Days;

    void TakeFromServer(string answer)
    {
        Log.Info("[AF] Server camp = " + answer);
        var isPage = answer.Any(letter => char.IsControl(letter) || "<>{}[]\"".Contains(letter)); // servers may answer with an error page
        if (isPage || !IsCampaign(answer) || answer.Length > c_LongestAnswer) return;
        var campaign = Cut(answer);
        var cached = GetCachedCampaign();
        // The cache is read after the wait, so a real campaign stored meanwhile wins.
        if (IsReal(cached) || cached == campaign) return;
        Keep(campaign);
        SetFirebaseProperty(campaign, "firebase");
    }
}
