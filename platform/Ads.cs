namespace Marrowick.Platform;

/// <summary>A network that fills ad units. Loading and showing report back through <see cref="Told"/>.</summary>
public interface IAdNetwork
{
    event Action<AdNews>? Told;

    string Name { get; }

    /// <summary>Sound of ads off.</summary>
    bool IsMuted { get; set; }

    void Start(Action ready);

    void Load(AdKind kind, string unit);

    bool IsReady(string unit);

    /// <summary>Shows an ad that is ready; it is used up then.</summary>
    void Show(string unit);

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

    /// <summary>The network owes us <see cref="AdNews.Revenue"/> US dollars.</summary>
    Paid,
}

public sealed record AdNews(AdMoment Moment, AdKind Kind, string Unit, double Revenue = 0, string Error = "");

public sealed class LocalAdNetwork(Services services, string name) : IAdNetwork
{
    const float c_InterstitialSeconds = 5;
    const float c_RewardedSeconds = 8;
    const double c_Revenue = .012;

    readonly Dictionary<string, AdKind> m_Ready = [];

    public event Action<AdNews>? Told;

    public string Name => name;
    public bool IsMuted { get; set; }

    public void Start(Action ready) => services.Answer(_ => ready());

    public void Load(AdKind kind, string unit) => services.Answer(isOnline =>
    {
        if (!isOnline || services.Has(Trouble.NoFill))
        {
            Told?.Invoke(new AdNews(AdMoment.LoadFailed, kind, unit, Error: isOnline ? "no fill" : "no network"));
            return;
        }
        m_Ready[unit] = kind;
        Told?.Invoke(new AdNews(AdMoment.Loaded, kind, unit));
    });

    public bool IsReady(string unit) => m_Ready.ContainsKey(unit);

    public void Show(string unit)
    {
        if (!m_Ready.Remove(unit, out var kind)) return;
        if (services.Has(Trouble.AdBreaks))
        {
            Told?.Invoke(new AdNews(AdMoment.DisplayFailed, kind, unit, Error: "the ad is broken"));
            return;
        }
        Told?.Invoke(new AdNews(AdMoment.Displayed, kind, unit));
        Told?.Invoke(new AdNews(AdMoment.Paid, kind, unit, c_Revenue));
        services.Stage.ShowAd(new AdSpot(kind, name, kind == AdKind.Rewarded ? c_RewardedSeconds : c_InterstitialSeconds), result =>
        {
            if (result.Clicked) Told?.Invoke(new AdNews(AdMoment.Clicked, kind, unit));
            if (kind == AdKind.Rewarded && result.WatchedToTheEnd) Told?.Invoke(new AdNews(AdMoment.Rewarded, kind, unit));
            Told?.Invoke(new AdNews(AdMoment.Hidden, kind, unit));
        });
    }

    public void ShowBanner(bool on) => services.Stage.ShowBanner(on);
}
