namespace Marrowick;

/// <summary>Asks for a review in the store, once in a player's life.</summary>
public sealed class RateAppManager : Singleton<RateAppManager>
{
    const string kHasAskedForRatingKey = "has_asked_for_rating";

    public void TryAskForRating()
    {
        var (prefs, cloud) = (World.Current.Prefs, CloudSaveManager.Ins);
        if (prefs.GetInt(kHasAskedForRatingKey) == 1 || cloud.LoadData<int>(kHasAskedForRatingKey) == 1) return;
        Services.Current.AppStore.AskForReview();
        cloud.SaveData(kHasAskedForRatingKey, 1);
    }
}
