namespace Marrowick;

/// <summary>Values that can be changed from afar, with what holds until then.</summary>
public sealed class FirebaseManager : Singleton<FirebaseManager>
{
    public DataShowAdsInternIngamePlay DataShowAdsInternIngamePlay { get; set; } = new();
    public int LevelShowInter { get; set; } = 10;
    public bool AllowComboActive { get; set; }

    /// <summary>Ads for more moves a day; -1 for no limit.</summary>
    public int RewardAOMInday { get; private set; } = -1;

    /// <summary>Ads for the extra dock a day; -1 for no limit.</summary>
    public int RewardBSLInday { get; private set; } = -1;

    /// <summary>Where players write to; empty for the built-in address.</summary>
    public string ContactEmail { get; private set; } = "";
}
