namespace Marrowick;

/// <summary>Brings the running game in line with what came from the cloud.</summary>
public partial class CloudSaveManager
{
    /// <summary>Skips the next <see cref="ApplySyncedDataToRuntime"/>, once.</summary>
    public bool BlockApplySyncedDataToRuntime { get; set; }

    public void ApplySyncedDataToRuntime() { }

    public void ApplyBoostersToRuntime() { }
}
