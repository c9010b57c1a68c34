namespace Marrowick;

/// <summary>One place of the ready row.</summary>
public sealed class DockPackControler : Node
{
    public CardControler? CardReady { get; set; }
}
