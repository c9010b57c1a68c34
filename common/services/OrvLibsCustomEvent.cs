namespace Marrowick;

/// <summary>
/// Turns revenue into events that ad campaigns learn from. They go straight to the analytics service, from every build. Sums and
/// counts grow for as long as the game is installed.
/// </summary>
public static class OrvLibsCustomEvent
{
    static readonly SavedFamily<float> s_Revenue = new("[OrvLibsSDK]*") { StaysHere = true };
    static readonly SavedFamily<int> s_Count = new("[OrvLibsSDK]*") { StaysHere = true };

    static OrvLibsCustomEventConfig Config => OrvLibsCustomEventConfig.Instance;

    /// <summary>Reports ad revenue as events of the first family: from each threshold on, every further ad reports its revenue.</summary>
    public static void TROASEvent(double revenueUsd, string adFormat)
    {
        var revenue = (float)revenueUsd;
        if (Release(revenue, adFormat) is not { } counted) return;
        var sum = Add("troas_cache", counted);
        for (var i = 0; i < Config.troasAdEvents.Count; i++)
            if (sum >= Config.troasAdEvents[i]) Send(Config.baseTROASEventName + i, MarkFirst("is_first_time_cache_" + i) ? sum : revenue);
    }

    /// <summary>
    /// Reports ad revenue as an event of the second family: at most one for each ad, when enough has been earned since the last event of
    /// its kind.
    /// </summary>
    public static void TROASEvent2(double revenueUsd, string adFormat)
    {
        if (Release((float)revenueUsd, adFormat) is not { } counted) return;
        var sum = Add("troas_cache_2", counted);
        for (var i = 0; i < Config.troasAdEvents2.Count; i++)
        {
            var last = s_Revenue[$"last_send_event_cache_2_{i}"];
            var earned = sum - last.Value;
            if (earned < Config.troasAdEvents2[i]) continue;
            Send(Config.baseTROASEventName2 + i, earned);
            last.Value = sum;
            return;
        }
    }

    /// <summary>
    /// Returns the revenue to be counted now, or null. That of banners is held back until it is worth an event, for both families together.
    /// </summary>
    static float? Release(float revenue, string adFormat)
    {
        if (adFormat.ToLowerInvariant() is not ("banner" or "mrec")) return revenue;
        var held = Add("troas_cache_banner", revenue);
        if (held <= Config.minRevenueThresholdForBannerAndMrec) return null;
        s_Revenue["troas_cache_banner"].Value = 0;
        return held;
    }

    public static void VoduruAdEvent(double revenueUsd) => Count("voduru", Config.voduruCountAdEvents, Config.baseVoduruAdEventName, (float)revenueUsd);

    public static void VoduruRewardedEvent(double revenueUsd) =>
        Count("voduru_rewarded", Config.voduruCountRewardedEvents, Config.baseVoduruRewardedEventName, (float)revenueUsd);

    /// <summary>
    /// Counts an ad. When the number reaches one of these counts, all revenue so far is reported; from then on each ad reports its own.
    /// </summary>
    static void Count(string family, List<int> counts, string eventName, float revenue)
    {
        var count = ++s_Count[family.Replace("voduru", "voduru_count_cache")].Value;
        for (var i = 0; i < counts.Count; i++)
        {
            var sum = Add($"cache_revenue_{family}_{i}", revenue);
            if (count >= counts[i]) Send(eventName + i, MarkFirst($"last_send_event_cache_{family}_{i}") ? sum : revenue);
        }
    }

    /// <summary>Splits a purchase into equal events, as many as its price is worth.</summary>
    public static void TROASPurchaseEvent(string productId, float price, string currency)
    {
        if (Config.GetExchangeRate(currency) is not { } rate)
        {
            Log.Error($"[OrvLibsSDK] no exchange rate for {currency}: {productId} isn't reported");
            return;
        }
        var usd = rate > 0 ? price / rate : price;
        if (Config.troasPurchaseEvents.Find(band => band.minRange <= usd && usd <= band.maxRange) is not { } match) return;
        for (var i = 0; i < match.logCount; i++) Send(Config.baseTROASPurchaeEventName, usd / match.logCount);
    }

    /// <summary>Converts an amount to US dollars. An unknown currency counts as dollars.</summary>
    public static double ConvertToUsd(double amount, string currency) => Config.GetExchangeRate(currency) is > 0 and var rate ? amount / rate : amount;

    static float Add(string key, float revenue) => s_Revenue[key].Value += revenue;

    static bool MarkFirst(string key) => s_Count[key].Change(1);

    static void Send(string name, double value) => Services.Current.Analytics.Log(name, [("value", value), ("currency", "USD")]);
}
