namespace Marrowick.Soak;

/// <summary>A computer of somebody who drops by: what the game has saved there, and how its home has looked.</summary>
sealed class Device
{
    public Preferences Saved { get; } = new();

    public List<(DateTime At, Dictionary<string, string> Look)> Seen { get; } = [];
}
