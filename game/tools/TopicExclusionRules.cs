namespace Marrowick;

/// <summary>Topics that must not meet in one level, because players would wonder where a card belongs.</summary>
public sealed class TopicExclusionRules
{
    readonly HashSet<(string, string)> m_Conflicts = [];

    /// <summary>Rows of "Topic", a group and one of its topics: all topics of a group exclude each other.</summary>
    public static TopicExclusionRules FromCsv(string? csvText)
    {
        var rules = new TopicExclusionRules();
        var rows = (csvText ?? "").Split('\n').Select(line => Array.ConvertAll(line.Split(','), field => field.Trim()));
        foreach (var group in rows.Where(row => row.Length > 2 && row[0] == "Topic").GroupBy(row => row[1], row => row[2]))
            foreach (var a in group)
                foreach (var b in group)
                    if (a != b) rules.m_Conflicts.Add((a, b));
        return rules;
    }

    public bool Conflicts(string a, string b) => m_Conflicts.Contains((a, b));

    public bool IsCompatible(string candidate, IEnumerable<string> existing) => existing.All(topic => topic != candidate && !Conflicts(candidate, topic));
}
