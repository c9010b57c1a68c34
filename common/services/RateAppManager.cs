namespace Marrowick;

/// <summary>Asks for a review in the store, once in a player's life.</summary>
public sealed class RateAppManager : Singleton<RateAppManager>
{
    const string kHasAskedForRatingKey = "has_asked_for_rating";

    public void TryAskForRating()
    {
        if (CloudSaveManager.Ins.LoadData<int>(kHasAskedForRatingKey) == 1) return;
        Services.Current.AppStore.AskForReview();
        CloudSaveManager.Ins.SaveData(kHasAskedForRatingKey, 1);
    }
}
