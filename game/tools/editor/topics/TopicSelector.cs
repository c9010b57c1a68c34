namespace Marrowick;

/// <summary>
/// Picks topics that may meet in one level. Topics that have many pictures, or exclude few others, are picked more often. With the same
/// seed, the same calls return the same topics.
/// </summary>
public sealed partial class TopicSelector
{
    readonly TopicExclusionRules m_Rules;
    readonly Dictionary<string, int> m_SpriteCount = new(StringComparer.OrdinalIgnoreCase);
    readonly List<string> m_Pool = [];
    readonly Random m_Rng;
    readonly int m_MaxDegree;

    /// <param name="pool">Topics to pick from, with the number of their pictures.</param>
    public TopicSelector(TopicExclusionRules rules, IEnumerable<(string Topic, int Sprites)> pool, int? seed)
    {
        m_Rules = rules;
        foreach (var (topic, sprites) in pool)
            if (!string.IsNullOrWhiteSpace(topic) && m_SpriteCount.TryAdd(topic, sprites)) m_Pool.Add(topic);
        m_Rng = seed is { } number ? new Random(number) : new Random();
        m_MaxDegree = m_Pool.Select(rules.Degree).Append(1).Max();
    }

    /// <summary>Creates a selector for the first topics of the catalogue.</summary>
    public static TopicSelector Of(TopicCatalogue catalogue, int? seed = null, int topics = int.MaxValue) =>
        new(TopicExclusionRules.Shipped, catalogue.ListTopic.Take(topics).Select(topic => (topic.TopicName, topic.ListImageTopic.Count)), seed);

    /// <summary>Topics that are seldom picked.</summary>
    public HashSet<string> RecentTopics { get; } = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Topics that are never picked.</summary>
    public HashSet<string> BannedTopics { get; } = new(StringComparer.OrdinalIgnoreCase);

    public float WeightFlexibility { get; set; } = 1;
    public float WeightSpareSprites { get; set; } = .5f;
    public float PenaltyRecent { get; set; } = .8f;

    /// <summary>Number of steps after which the search for a set of topics gives up.</summary>
    public int MaxSearchNodes { get; set; } = 50000;

    /// <summary>Returns how good a choice a topic is. Topics with higher scores are picked more often.</summary>
    public float Score(string topic, int requiredSprites)
    {
        var spare = Math.Clamp(m_SpriteCount.GetValueOrDefault(topic) - Math.Max(1, requiredSprites), 0, 10);
        var score = (1 - (float)m_Rules.Degree(topic) / m_MaxDegree) * WeightFlexibility + 1 + WeightSpareSprites * (spare / 10f);
        return Math.Max(.05f, RecentTopics.Contains(topic) ? score - PenaltyRecent : score);
    }

    bool IsUsable(string topic, int requiredSprites) =>
        !BannedTopics.Contains(topic) && m_SpriteCount.GetValueOrDefault(topic) >= Math.Max(1, requiredSprites);

    public List<string> GetCompatibleTopics(IReadOnlyCollection<string> current, int requiredSprites, ICollection<string>? ignore = null) =>
        m_Pool.FindAll(topic => IsUsable(topic, requiredSprites) && ignore?.Contains(topic) != true && m_Rules.IsCompatible(topic, current));

    /// <summary>Returns a random topic that fits together with all of these, or null if there is none.</summary>
    public string? PickRandomTopic(IReadOnlyCollection<string> current, int requiredSprites, ICollection<string>? ignore = null)
    {
        var topics = GetCompatibleTopics(current, requiredSprites, ignore);
        if (topics.Count == 0) return null;
        var weights = topics.ConvertAll(topic => (double)Score(topic, requiredSprites));
        return topics[weights.Pick(weights.Sum() * m_Rng.NextDouble())];
    }

    /// <summary>Returns this many topics that fit together, or null if none are found. Fixed ones come first and aren't checked.</summary>
    public List<string>? PickTopicSet(int count, int requiredSprites, IEnumerable<string>? fixedTopics = null)
    {
        List<string> chosen = [.. fixedTopics ?? []];
        if (chosen.Count >= count) return chosen;
        var nodes = 0;
        var fitting = GetCompatibleTopics(chosen, requiredSprites);
        return SearchSet(chosen, fitting, count - chosen.Count, requiredSprites, ref nodes) ? chosen : null;
    }

    bool SearchSet(List<string> chosen, List<string> available, int need, int requiredSprites, ref int nodes)
    {
        if (need == 0) return true;
        if (available.Count < need || ++nodes > MaxSearchNodes) return false;
        foreach (var topic in WeightedShuffle(available, requiredSprites))
        {
            chosen.Add(topic);
            if (SearchSet(chosen, available.FindAll(other => m_Rules.IsCompatible(other, [topic])), need - 1, requiredSprites, ref nodes)) return true;
            chosen.RemoveAt(chosen.Count - 1);
            if (nodes > MaxSearchNodes) return false;
        }
        return false;
    }

    /// <summary>Returns the topics in random order. Those with higher scores tend to come first.</summary>
    List<string> WeightedShuffle(List<string> topics, int requiredSprites) =>
        [.. topics.OrderByDescending(topic => Math.Pow(Math.Max(1e-12, m_Rng.NextDouble()), 1 / Score(topic, requiredSprites)))];
}
