/*
 * Passes the revenue of a paid ad on to the services that measure it. OnTold calls ReportRevenue
 * for each Paid message, which feeds the campaign events, the analytics event and the attribution
 * service in turn. The social network comes last, because a service that isn't ready ends the
 * method there.
 */
namespace Marrowick;

public sealed partial class MaxManager
{
    // Revenue of one ad in US dollars from which on the social network hears of it
    const double THRESHOLD = .03;
    const double THRESHOLD_IMPRESSION = .01;

    static void ReportRevenue(AdNews news)
    {
        // Banner news never gets here, since OnTold returns early for it, so whatever isn't an
        // interstitial is a rewarded ad.
        var format = news.Kind == AdKind.Interstitial ? "INTER" : "REWARDED";
        OrvLibsCustomEvent.TROASEvent(news.Revenue, format);
        OrvLibsCustomEvent.TROASEvent2(news.Revenue, format);
        OrvLibsCustomEvent.VoduruAdEvent(news.Revenue);
        if (news.Kind == AdKind.Rewarded) OrvLibsCustomEvent.VoduruRewardedEvent(news.Revenue);
        AnalyticManager.LogEvent("ad_impression",
            ("ad_platform", Network.Name), ("ad_source", news.Source), ("ad_unit_name", news.Unit),
            ("ad_format", format), ("value", news.Revenue), ("currency", "USD"));
        AppsflyerEvent.LogAdRevenue(Network, news.Source, news, format, Labels.Placement(news.Kind));
        if (!Services.Current.Social.IsReady) return;
        // Both checks are independent: .03 sends a purchase and an impression, .02 only an
        // impression, .005 neither.
        if (news.Revenue >= THRESHOLD) SendPurchase(news.Revenue);
        if (news.Revenue >= THRESHOLD_IMPRESSION) SendAdImpression(news.Revenue);
    }

    static void SendPurchase(double revenue)
    {
        Services.Current.Social.LogPurchase(revenue, "USD", "ad_revenue");
        Log.Info(FormattableString.Invariant($"SendPurchase MaxManager: {revenue} USD"));
    }

    static void SendAdImpression(double revenue)
    {
        Services.Current.Social.Log("AdImpression", (float)revenue, "ad_impression");
        Log.Info(FormattableString.Invariant($"SendAdImpression MaxManager: {revenue} USD"));
    }
}
