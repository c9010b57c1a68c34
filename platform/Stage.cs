namespace Marrowick.Platform;

/// <summary>What a phone lays over the game: ads, the banner, the store's sheet, questions of the system. The game draws them.</summary>
public interface IStage
{
    void ShowAd(AdSpot ad, Action<AdResult> closed);

    void ShowBanner(bool on);

    /// <summary>Asks whether to buy; the answer is whether the player accepted.</summary>
    void AskToBuy(Product product, Action<bool> answered);

    void Ask(SystemQuestion question, Action<bool> answered);

    /// <summary>Asks for a review. The answer is the number of stars, or 0 for none.</summary>
    void AskForReview(Action<int> answered);
}

/// <summary>A full-screen ad. It can be closed early, but then there is no reward.</summary>
public sealed record AdSpot(AdKind Kind, string Network, float Seconds, bool IsMuted = false);

public sealed record AdResult(bool WatchedToTheEnd, bool Clicked = false);

public sealed record SystemQuestion(string Title, string Message, bool CanRefuse);

sealed class NoStage : IStage
{
    public void ShowAd(AdSpot ad, Action<AdResult> closed) => closed(new AdResult(true));

    public void ShowBanner(bool on) { }

    public void AskToBuy(Product product, Action<bool> answered) => answered(true);

    public void Ask(SystemQuestion question, Action<bool> answered) => answered(true);

    public void AskForReview(Action<int> answered) => answered(5);
}
