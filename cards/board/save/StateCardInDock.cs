namespace Marrowick;

public sealed class StateCardInDock
{
    /// <summary>Face up in its dock.</summary>
    public bool Open;

    public DataImportLevel? Data;
}
