namespace Marrowick;

/// <summary>Values that can be changed from afar, with what holds until then.</summary>
public sealed class FirebaseManager : Singleton<FirebaseManager>
{
    public DataShowAdsInternIngamePlay DataShowAdsInternIngamePlay { get; set; } = new();
    public int LevelShowInter { get; set; } = 10;
    public bool AllowComboActive { get; set; }
}
