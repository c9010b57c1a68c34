namespace Marrowick;

/// <summary>Asks for a review in the store, once in a player's life.</summary>
public sealed class RateAppManager : Singleton<RateAppManager>
{
    public void TryAskForRating() { }
}
