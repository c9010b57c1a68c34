namespace Marrowick;

/// <summary>Part of the saved form; no move writes one.</summary>
public sealed class PinJokerData
{
    public int IndexDock;
    public int PinCount;
}
