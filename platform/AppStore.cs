namespace Marrowick.Platform;

/// <summary>Where the game was installed from: it knows newer versions and takes reviews.</summary>
public interface IAppStore
{
    bool IsAvailable { get; }

    void CheckForUpdate(Action<UpdateStatus> answered, Action<string> failed);

    /// <summary>The store's own prompt. A forced one leaves no way around it.</summary>
    void PromptUpdate(string title, string message, bool isForced);

    void AskForReview();
}

public enum UpdateStatus
{
    Unknown,
    Available,
    NotAvailable,
    InProgress,

    /// <summary>It only waits for a restart.</summary>
    Downloaded,
}

/// <summary>A desktop has no such store. Testers can pretend that there is one, to see its prompts.</summary>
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
