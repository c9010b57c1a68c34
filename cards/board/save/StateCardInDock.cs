namespace Marrowick;

public sealed class StateCardInDock
{
    /// <summary>True if the card lies face up in its dock.</summary>
    public bool Open;

    public DataImportLevel? Data;
}
