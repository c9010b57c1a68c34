namespace Marrowick;

public sealed partial class TopicSelector
{
    /// <summary>Number of replacements that are tried for each topic: those with the highest scores.</summary>
    const int c_MaxCandidatesPerSlot = 25;

    /// <summary>Random part of a topic's score, so that topics with equal scores take turns.</summary>
    const float c_Jitter = .05f;

    /// <summary>Replaces as few topics as possible. Of equal ways it takes the one with the fewest cards, then the highest score.</summary>
    /// <param name="requiredSprites">Number of pictures that each topic needs; 1 if it isn't listed.</param>
    /// <param name="lockedTopics">Topics that must not be replaced.</param>
    public TopicRepairResult RepairLevel(
        IEnumerable<string?> levelTopics,
        IReadOnlyDictionary<string, int>? requiredSprites,
        ICollection<string>? lockedTopics)
    {
        var topics = levelTopics.OfType<string>().Where(topic => topic.Trim() != "").Distinct(StringComparer.OrdinalIgnoreCase).ToList();
        var violations = m_Rules.FindViolations(topics);
        var result = new TopicRepairResult { ViolationsBefore = violations, Success = violations.Count == 0, Message = "Level không vi phạm exclusion." };
        if (result.Success) return result;
        if (violations.Find(pair => IsLocked(pair.Item1) && IsLocked(pair.Item2)) is (string one, string other))
        {
            result.Message = $"Hai topic bị khoá '{one}' và '{other}' xung đột nhau, không sửa được.";
            return result;
        }
        var candidates = topics.FindAll(topic => !IsLocked(topic) && violations.Exists(pair => pair.Item1 == topic || pair.Item2 == topic));
        for (var count = 1; count <= candidates.Count && !result.Success; count++) TryToReplace(count);
        result.Message = result.Success
            ? $"Đổi {result.Replacements.Count} topic: {string.Join(", ", result.Replacements.Select(pair => $"{pair.Key} → {pair.Value}"))}"
            : "Không tìm được topic thay thế hợp lệ (pool quá ít hoặc exclusion quá chặt).";
        return result;

        bool IsLocked(string topic) => lockedTopics?.Contains(topic) == true;
        int Required(string topic) => Math.Max(1, requiredSprites?.GetValueOrDefault(topic) ?? 1);

        // Writes the best way to replace this number of topics into the result, if there is any
        void TryToReplace(int count)
        {
            var best = (Cost: int.MaxValue, Score: float.MinValue);
            foreach (var set in Combinations(candidates, count))
            {
                var solvesAll = violations.TrueForAll(pair => set.Contains(pair.Item1) || set.Contains(pair.Item2));
                var cost = set.Sum(Required);
                if (!solvesAll || cost > best.Cost) continue;
                if (TryBestAssignment(set, topics, Required) is not var (replacements, score)) continue;
                if (cost == best.Cost && score <= best.Score) continue;
                best = (cost, score);
                (result.Success, result.Replacements, result.CardsChanged) = (true, replacements, cost);
            }
        }
    }

    /// <summary>Returns the replacements with the highest score that fit together and with all topics that stay. Null if none do.</summary>
    (Dictionary<string, string> Replacements, float Score)? TryBestAssignment(List<string> removed, List<string> topics, Func<string, int> required)
    {
        var kept = topics.Except(removed).ToList();
        var known = topics.ToHashSet(StringComparer.OrdinalIgnoreCase);
        var slots = removed.Select(old => (Old: old, Candidates: GetCompatibleTopics(kept, required(old), known)
            .Select(topic => (Topic: topic, Value: Score(topic, required(old)) + c_Jitter * (float)m_Rng.NextDouble()))
            .OrderByDescending(candidate => candidate.Value).Take(c_MaxCandidatesPerSlot).ToList())).OrderBy(slot => slot.Candidates.Count).ToList();
        if (slots[0].Candidates.Count == 0) return null;
        var most = new float[slots.Count + 1];
        for (var i = slots.Count - 1; i >= 0; i--) most[i] = most[i + 1] + slots[i].Candidates[0].Value;
        List<string> picked = [], best = [];
        var bestSum = float.MinValue;
        Visit(0);
        return best.Count == 0 ? null : (slots.Zip(best).ToDictionary(pair => pair.First.Old, pair => pair.Second), bestSum);

        void Visit(float sum)
        {
            if (sum + most[picked.Count] <= bestSum) return;
            if (picked.Count == slots.Count)
            {
                (best, bestSum) = ([.. picked], sum);
                return;
            }
            foreach (var (topic, value) in slots[picked.Count].Candidates)
            {
                if (!m_Rules.IsCompatible(topic, picked)) continue;
                picked.Add(topic);
                Visit(sum + value);
                picked.RemoveAt(picked.Count - 1);
            }
        }
    }

    static IEnumerable<List<string>> Combinations(List<string> items, int count)
    {
        if (count == 0) yield return [];
        else for (var i = 0; i <= items.Count - count; i++)
            foreach (var rest in Combinations(items[(i + 1)..], count - 1)) yield return [items[i], .. rest];
    }
}
