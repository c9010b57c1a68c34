namespace Marrowick;

/// <summary>One recorded move: all its parts in the order in which they were recorded.</summary>
public sealed class DataActionDo
{
    public List<ActionDo> ListActionDo = [];
}
