/*
 * Compares the names in a level with lists of names that exclude each other, and returns a group
 * for each list of which the level has two or more. Topics and pictures come from the same CSV
 * text but are kept apart, since topics match in any case and pictures only in exact case.
 */
namespace Marrowick.Soak;

/// <summary>Tells which lists of content/topics a level breaks: lists of topics, and of single pictures that look alike.</summary>
public sealed class TopicLevelConfigSO(string? csvText)
{
    static readonly Lazy<TopicLevelConfigSO> s_Shipped = new(() => new TopicLevelConfigSO(ExclusionList.ShippedCsv));

    readonly List<ExclusionList> m_ExclusionLists = ExclusionList.FromCsv(csvText, "Topic");
    readonly List<ExclusionList> m_SpriteExclusionLists = ExclusionList.FromCsv(csvText, "Sprite");

    public static TopicLevelConfigSO Shipped => s_Shipped.Value;

    public List<ExclusionConflictGroup> GetTopicExclusionConflicts(IEnumerable<string?> topicsInLevel) =>
        CollectMutualExclusionHits(m_ExclusionLists, topicsInLevel, StringComparer.OrdinalIgnoreCase);

    public List<ExclusionConflictGroup> GetSpriteExclusionConflicts(IEnumerable<string?> nameSpritesInLevel) =>
        CollectMutualExclusionHits(m_SpriteExclusionLists, nameSpritesInLevel, StringComparer.Ordinal);

    /// <summary>
    /// Repeats count once on both sides, so two cards with the same picture are no conflict. For a
    /// list A, B, C, the topics "a " and "B" give the hits A and B, in the list's spelling; "B"
    /// alone gives one hit, and the group is dropped.
    /// </summary>
    static List<ExclusionConflictGroup> CollectMutualExclusionHits(List<ExclusionList> lists, IEnumerable<string?> values, StringComparer comparer)
    {
        var present = values.Select(value => value?.Trim()).ToHashSet(comparer!);
        return lists
            .ConvertAll(list => new ExclusionConflictGroup(list.ListName, [.. list.Names.Distinct(comparer).Where(present.Contains)]))
            .FindAll(group => group.Hits.Count > 1);
    }
}
