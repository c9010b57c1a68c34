namespace Marrowick;

/// <summary>Offers to remove all ads.</summary>
public sealed class RemoveAdsSingleUI : UICanvas
{
    public Action? CloseAction { get; set; }
}
