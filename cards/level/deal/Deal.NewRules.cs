namespace Marrowick;

public sealed partial class Deal
{
    /// <summary>
    /// Deals the topics in groups, so that a few are played at a time. Each dock keeps its number of cards, the pile takes
    /// the rest, and no dock hides too many title cards.
    /// </summary>
    void ShuffleNewRules()
    {
        var pool = Pool();
        if (pool.Count == 0 || Docks.Count == 0) return;
        var order = ShuffleByTopicChunk(pool, m_Level.TopicDiv, m_Level.CountDF);
        var places = m_Level.DistributionCard == distribution.Vertical ? DockAfterDock() : OneToEach();
        foreach (var dock in places) LimitHiddenCardsWithChunkSwap(order, dock, m_Level.numberCardTopicInchunk);
        for (var i = 0; i < Docks.Count; i++)
        {
            Docks[i].Clear();
            Docks[i].AddRange(places[i].Select(place => order[place]));
        }
        Pack = order[places.Sum(dock => dock.Count)..];
    }

    /// <summary>Returns for each dock which places of the order it takes: one dock is filled after the other.</summary>
    List<List<int>> DockAfterDock()
    {
        var places = new List<List<int>>();
        var next = 0;
        foreach (var dock in Docks)
        {
            places.Add([.. Enumerable.Range(next, dock.Count)]);
            next += dock.Count;
        }
        return places;
    }

    List<List<int>> OneToEach()
    {
        var places = Docks.ConvertAll(_ => new List<int>());
        var next = 0;
        for (var turn = 0; turn < Docks.Max(dock => dock.Count); turn++)
            for (var i = 0; i < Docks.Count; i++)
                if (turn < Docks[i].Count) places[i].Add(next++);
        return places;
    }

    /// <summary>Returns the cards in the order in which they are dealt: topics in groups that overlap a little.</summary>
    internal static List<DataImportLevel> ShuffleByTopicChunk(List<DataImportLevel> cards, int chunkCount, float mix)
    {
        var groups = TopicGroups(cards);
        foreach (var group in groups) Random.Shuffle(group);
        Random.Shuffle(groups);
        var chunks = Split(groups, Math.Max(1, chunkCount)).ConvertAll(InterleaveGroups);
        Random.Shuffle(chunks);
        if (mix > 0) MixBetweenChunks(chunks, mix);
        return [.. chunks.SelectMany(chunk => chunk)];
    }

    /// <summary>Returns one card of each topic in turn.</summary>
    static List<DataImportLevel> InterleaveGroups(List<List<DataImportLevel>> groups)
    {
        var result = new List<DataImportLevel>();
        for (var turn = 0; groups.Exists(group => group.Count > turn); turn++)
            result.AddRange(groups.Where(group => group.Count > turn).Select(group => group[turn]));
        return result;
    }

    /// <summary>Moves a share of each chunk to random places of the one before it.</summary>
    internal static void MixBetweenChunks<T>(List<List<T>> chunks, float share)
    {
        for (var i = 0; i < chunks.Count - 1; i++)
        {
            var (to, from) = (chunks[i], chunks[i + 1]);
            var taken = new List<T>();
            for (var n = Math.Min(from.Count, (int)(from.Count * share)); n > 0; n--)
            {
                var pick = Random.Int(0, from.Count);
                taken.Add(from[pick]);
                from.RemoveAt(pick);
            }
            foreach (var card in taken) to.Insert(Random.Int(0, to.Count + 1), card);
        }
    }

    /// <summary>Swaps title cards beyond the limit with ordinary cards that come up at about the same time.</summary>
    void LimitHiddenCardsWithChunkSwap(List<DataImportLevel> order, List<int> dock, int limit)
    {
        if (dock.Count <= limit + 1) return;
        var icons = 0;
        foreach (var place in dock.SkipLast(1))
            if (order[place].StateCard == StateCard.Icon && ++icons > limit) SwapWithNormalInSameChunk(order, place);
    }

    void SwapWithNormalInSameChunk(List<DataImportLevel> order, int place)
    {
        var chunks = Math.Max(1, m_Level.TopicDiv);
        var width = (order.Count + chunks - 1) / chunks;
        var start = place / width * width;
        var other = order.FindIndex(start, Math.Min(width, order.Count - start), card => card.StateCard == StateCard.Nomarl);
        if (other >= 0) Swap(order, place, order, other);
    }
}
