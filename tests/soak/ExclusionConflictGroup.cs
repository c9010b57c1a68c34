namespace Marrowick.Soak;

/// <summary>An exclusion list that a level breaks, because it has more than one name of the list.</summary>
public sealed record ExclusionConflictGroup(string Label, List<string> Hits)
{
    public override string ToString() => $"[{Label}] {string.Join(" + ", Hits)}";
}
