namespace Marrowick.Platform;

/// <summary>A network that fills ad units. Loading and showing report back through <see cref="Told"/>, on the game's own thread.</summary>
public interface IAdNetwork
{
    event Action<AdNews>? Told;

    string Name { get; }

    /// <summary>True if ads play without sound.</summary>
    bool IsMuted { get; set; }

    void Start(Action ready);

    void Load(AdKind kind, string unit);

    bool IsReady(string unit);

    /// <summary>Shows an ad that is ready; it is used up then.</summary>
    void Show(string unit);

    /// <summary>Shows or hides the banner. It appears as soon as one is loaded.</summary>
    void ShowBanner(bool on);
}

public enum AdKind
{
    Interstitial,
    Rewarded,
    Banner,
}

public enum AdMoment
{
    Loaded,
    LoadFailed,
    Displayed,
    DisplayFailed,
    Clicked,

    /// <summary>The player watched to the end.</summary>
    Rewarded,
    Hidden,

    /// <summary>The network owes us <see cref="AdNews.Revenue"/>.</summary>
    Paid,
}

public sealed record AdNews(AdMoment Moment, AdKind Kind, string Unit)
{
    /// <summary>Name of the company that sold the ad.</summary>
    public string Source { get; init; } = "";

    public double Revenue { get; init; }
    public string Currency { get; init; } = "USD";
    public string Error { get; init; } = "";
}

public sealed class LocalAdNetwork(Services services, string name, string currency = "USD") : IAdNetwork
{
    const float c_InterstitialSeconds = 5;
    const float c_RewardedSeconds = 8;
    const double c_Revenue = .012;

    /// <summary>Seconds after which a banner that found no ad looks for one again.</summary>
    const float c_BannerRetrySeconds = 30;

    readonly Dictionary<string, AdKind> m_Ready = [];
    bool m_IsBannerWanted;

    public event Action<AdNews>? Told;

    public string Name => name;
    public bool IsMuted { get; set; }

    public void Start(Action ready) => services.Answer(_ => ready());

    public void Load(AdKind kind, string unit) => services.Answer(isOnline =>
    {
        if (!isOnline || services.Has(Trouble.NoFill))
        {
            Tell(AdMoment.LoadFailed, kind, unit, isOnline ? "no fill" : "no network");
            if (kind == AdKind.Banner) services.Answer(_ => Load(kind, unit), c_BannerRetrySeconds);
            return;
        }
        m_Ready[unit] = kind;
        Tell(AdMoment.Loaded, kind, unit);
        if (kind == AdKind.Banner) ShowBanner(m_IsBannerWanted);
    });

    public bool IsReady(string unit) => m_Ready.ContainsKey(unit);

    public void Show(string unit)
    {
        if (!m_Ready.Remove(unit, out var kind)) return;
        if (services.Has(Trouble.AdBreaks))
        {
            Tell(AdMoment.DisplayFailed, kind, unit, "the ad is broken");
            return;
        }
        Tell(AdMoment.Displayed, kind, unit);
        Tell(AdMoment.Paid, kind, unit);
        services.Stage.ShowAd(new AdSpot(kind, name, kind == AdKind.Rewarded ? c_RewardedSeconds : c_InterstitialSeconds, IsMuted), result =>
        {
            if (result.Clicked) Tell(AdMoment.Clicked, kind, unit);
            if (kind == AdKind.Rewarded && result.WatchedToTheEnd) Tell(AdMoment.Rewarded, kind, unit);
            Tell(AdMoment.Hidden, kind, unit);
        });
    }

    public void ShowBanner(bool on)
    {
        m_IsBannerWanted = on;
        services.Stage.ShowBanner(on && m_Ready.ContainsValue(AdKind.Banner));
    }

    void Tell(AdMoment moment, AdKind kind, string unit, string error = "") => Told?.Invoke(new AdNews(moment, kind, unit)
    {
        Source = name + " Exchange",
        Revenue = moment == AdMoment.Paid ? c_Revenue : 0,
        Currency = currency,
        Error = error,
    });
}
