namespace Marrowick.Platform;

/// <summary>The store that the game was installed from. It knows newer versions and takes reviews.</summary>
public interface IAppStore
{
    bool IsAvailable { get; }

    void CheckForUpdate(Action<UpdateStatus> answered, Action<string> failed);

    /// <summary>Shows the store's own prompt for an update. A forced one can't be refused.</summary>
    void PromptUpdate(string title, string message, bool isForced);

    void AskForReview();
}

public enum UpdateStatus
{
    Unknown,
    Available,
    NotAvailable,
    InProgress,

    /// <summary>The update is here and only waits for a restart.</summary>
    Downloaded,
}

/// <summary>Stand-in for a desktop, which has no such store. Testers can make it available, to see its prompts.</summary>
public sealed class LocalAppStore(Services services) : IAppStore
{
    public bool IsAvailable { get; set; }

    public void CheckForUpdate(Action<UpdateStatus> answered, Action<string> failed) => services.Answer(isOnline =>
    {
        if (isOnline) answered(UpdateStatus.NotAvailable);
        else failed("no network");
    });

    public void PromptUpdate(string title, string message, bool isForced)
    {
        if (!IsAvailable) Log.Info("[app store] no updates on this machine");
        else
            services.Stage.Ask(new SystemQuestion(title, message, !isForced),
                isYes => Log.Info($"[app store] update {(isYes ? "accepted" : "declined")}"));
    }

    public void AskForReview()
    {
        if (!IsAvailable) Log.Info("[app store] no reviews on this machine");
        else services.Stage.AskForReview(stars => Log.Info(stars > 0 ? $"[app store] {stars} stars" : "[app store] no review"));
    }
}
