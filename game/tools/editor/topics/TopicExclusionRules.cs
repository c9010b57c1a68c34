namespace Marrowick;

/// <summary>Topics that must not meet in one level, because players would wonder where a card belongs.</summary>
public sealed class TopicExclusionRules
{
    static readonly Lazy<TopicExclusionRules> s_Shipped = new(() => FromCsv(ExclusionList.ShippedCsv));

    readonly Dictionary<string, HashSet<string>> m_Conflicts = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Rules that come with the game, from content/topics/exclusions.csv.</summary>
    public static TopicExclusionRules Shipped => s_Shipped.Value;

    /// <summary>Reads the rules from a table. All topics of a list exclude each other.</summary>
    public static TopicExclusionRules FromCsv(string? csvText)
    {
        var rules = new TopicExclusionRules();
        foreach (var list in ExclusionList.FromCsv(csvText, "Topic"))
            foreach (var a in list.Names)
                foreach (var b in list.Names.Where(b => !Same(a, b)))
                {
                    if (!rules.m_Conflicts.TryGetValue(a, out var others))
                        rules.m_Conflicts[a] = others = new HashSet<string>(StringComparer.OrdinalIgnoreCase);
                    others.Add(b);
                }
        return rules;
    }

    public static bool Same(string a, string b) => a.Equals(b, StringComparison.OrdinalIgnoreCase);

    public bool Conflicts(string a, string b) => m_Conflicts.TryGetValue(a, out var others) && others.Contains(b);

    /// <summary>Returns the number of topics that this one excludes.</summary>
    public int Degree(string topic) => m_Conflicts.TryGetValue(topic, out var others) ? others.Count : 0;

    public bool IsCompatible(string candidate, IEnumerable<string> existing) =>
        !existing.Any(topic => Same(topic, candidate) || Conflicts(topic, candidate));

    /// <summary>Returns all pairs of these topics that must not meet in a level.</summary>
    public List<(string, string)> FindViolations(List<string> topics) =>
        [.. topics.SelectMany((a, i) => topics.Skip(i + 1).Where(b => Conflicts(a, b)).Select(b => (a, b)))];
}
