using System.Text.Json;
using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;

namespace Marrowick.Platform;

/// <summary>
/// Everything a phone's services did for the game, each with a stand-in that works on one machine. Made without a folder,
/// they keep everything in memory and know no account, as tests like it.
/// </summary>
public sealed class Services : IDisposable
{
    readonly CloudFile m_CloudFile;
    readonly Preferences m_Device;

    public Services() : this(null, new CloudFile(), null) { }

    /// <param name="folder">Folder in which this device keeps its own notes. Null: they stay in memory.</param>
    /// <param name="cloud">Data that all devices share.</param>
    /// <param name="user">Player who is signed in to the cloud. Null: nobody.</param>
    public Services(string? folder, CloudFile cloud, string? user)
    {
        m_CloudFile = cloud;
        m_Device = folder == null ? new Preferences() : Preferences.Open(Path.Combine(folder, "services.db"));
        Cloud = new LocalCloudStore(this, cloud, m_Device, user);
        Documents = new LocalDocuments(this, cloud, m_Device);
        Store = new LocalStore(this, cloud);
        Ads = new LocalAdNetwork(this, "Lumen Ads");
        SecondAds = new LocalAdNetwork(this, "Harbor Ads", "EUR");
        AppStore = new LocalAppStore(this);
        Analytics = new LocalAnalytics();
        RemoteConfig = new LocalRemoteConfig(this, Assets.Path("content/remote.json"));
        Notifications = new LocalNotifications(this, folder == null ? null : LocalNotifications.ShowOnDesktop);
        Attribution = new LocalAttribution(this);
        Social = new LocalSocial(this);
        Links = folder == null ? new NoLinks() : new DesktopLinks();
        Mail = new DesktopMail(Links);
        Web = folder == null ? new NoWeb() : new HttpWeb();
    }

    public static Services Current => World.Current.Get<Services>();

    public ICloudStore Cloud { get; init; }
    public IDocuments Documents { get; init; }
    public IStore Store { get; init; }
    public IAdNetwork Ads { get; init; }

    /// <summary>Ad network that is asked if the first one has no ad.</summary>
    public IAdNetwork SecondAds { get; init; }

    public IAppStore AppStore { get; init; }
    public IAnalytics Analytics { get; init; }
    public IRemoteConfig RemoteConfig { get; init; }
    public INotifications Notifications { get; init; }
    public IAttribution Attribution { get; init; }
    public ISocial Social { get; init; }
    public ILinks Links { get; init; }
    public IMail Mail { get; init; }
    public IWeb Web { get; init; }

    /// <summary>Names and addresses by which services know this game.</summary>
    public Accounts Accounts { get; init; } = Accounts.Shipped;

    /// <summary>
    /// Draws what a phone would lay over the game. Until the game sets one, ads are over at once and all questions answered with yes.
    /// </summary>
    public IStage Stage { get; set; } = new NoStage();

    /// <summary>
    /// Returns more players for the board of a month ("2026-03") and a region ("global", "DE"), so that nobody is alone on it.
    /// </summary>
    public Func<string, string, IEnumerable<JsonObject>> Crowd { get; set; } = (_, _) => [];

    /// <summary>True in debug builds, which don't report what players do. Can be turned off to see the events of any build.</summary>
    public bool IsDebugBuild { get; set; } =
#if DEBUG
        true;
#else
        false;
#endif

    public Trouble Trouble { get; set; }

    /// <summary>Real seconds until a service answers.</summary>
    public float Delay { get; set; } = .2f;

    public bool Has(Trouble trouble) => (Trouble & trouble) != 0;

    /// <summary>
    /// Calls back after the usual delay, on the game's own thread, with true if the network was
    /// there. Never calls with <see cref="Trouble.Silent"/>.
    /// </summary>
    internal void Answer(Action<bool> done, float? delay = null) => Tween.Call(delay ?? Delay, () =>
    {
        if (!Has(Trouble.Silent)) done(!Has(Trouble.Offline));
    }, real: true);

    /// <summary>Returns an answer after the usual delay, as a task. It fails without a network.</summary>
    internal Task<T> Answer<T>(Func<T> answer)
    {
        var task = new TaskCompletionSource<T>();
        Answer(isOnline =>
        {
            try
            {
                if (!isOnline) throw new IOException("no network");
                task.SetResult(answer());
            }
            catch (Exception fault)
            {
                task.SetException(fault is SqliteException or JsonException ? new IOException(fault.Message, fault) : fault);
            }
        });
        return task.Task;
    }

    public void Dispose()
    {
        (Cloud as LocalCloudStore)?.SendRest();
        m_Device.Dispose();
        m_CloudFile.Dispose();
    }
}
