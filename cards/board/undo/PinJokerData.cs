namespace Marrowick;

/// <summary>Only kept because it belongs to the saved form: no move writes one.</summary>
public sealed class PinJokerData
{
    public int IndexDock;
    public int PinCount;
}
