namespace Marrowick.Soak;

/// <summary>A computer of a player: what the game has saved there, and how its home has looked.</summary>
sealed class Device
{
    public Preferences Saved { get; } = new();

    public List<(DateTime At, Dictionary<string, string> Look)> Seen { get; } = [];
}
