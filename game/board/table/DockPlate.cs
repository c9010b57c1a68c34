namespace Marrowick;

/// <summary>The empty place under the cards of a dock.</summary>
public sealed class DockPlate : Node
{
    public bool IsTopic { get; init; }
}
