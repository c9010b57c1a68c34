namespace Marrowick;

/// <summary>One move, taken apart in the order in which it was recorded.</summary>
public sealed class DataActionDo
{
    public List<ActionDo> ListActionDo = [];
}
