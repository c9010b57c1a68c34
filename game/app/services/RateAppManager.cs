namespace Marrowick;

/// <summary>Asks for a review in the store, once in a player's life.</summary>
public sealed class RateAppManager : Singleton<RateAppManager>
{
    static readonly Saved<int> s_HasAsked = new("has_asked_for_rating");

    public void TryAskForRating()
    {
        if (s_HasAsked.Value == 1) return;
        Services.Current.AppStore.AskForReview();
        s_HasAsked.Value = 1;
    }
}
