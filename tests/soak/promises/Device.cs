namespace Marrowick.Soak;

/// <summary>A computer of somebody who drops by: what the game has saved there, and how its home looked when they last saw it.</summary>
sealed class Device
{
    public Preferences Saved { get; } = new();

    public Dictionary<string, string> Look { get; set; } = [];

    public DateTime SeenAt { get; set; }
}
