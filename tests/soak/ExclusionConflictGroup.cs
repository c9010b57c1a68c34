namespace Marrowick.Soak;

/// <summary>A list of which a level has more than one.</summary>
public sealed record ExclusionConflictGroup(string Label, List<string> Hits)
{
    public override string ToString() => $"[{Label}] {string.Join(" + ", Hits)}";
}
