namespace Marrowick;

/// <summary>A saved dock, bottom card first.</summary>
public sealed class DockState
{
    public bool StackCard;
    public List<StateCardInDock> ListCardInDock = [];
}
