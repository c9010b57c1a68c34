namespace Marrowick;

public sealed partial class Deal
{
    /// <summary>
    /// Shuffles the cards and deals them as a staircase: each dock takes one card more than the one before, the pile the rest.
    /// After a lost try every dock mixes the same few bundles of topics, and the pile holds the rest of them in reverse.
    /// </summary>
    void ShuffleOldRule()
    {
        var pool = Pool();
        if (pool.Count == 0 || Docks.Count == 0) return;
        Random.Shuffle(pool);
        DealStaircase(pool, CardInDock > 0 ? CardInDock : Docks[0].Count);
        if (m_Form != null) DealForm();
        else if (Retries > 0) Regroup();
        EnforceTopicIconInPack(protectOder: false);
        KeepIconsOffKeys();
        if (Retries <= 3) ShufflePack();
        if (!LessonAhead) return;
        if (Lesson == ModeLesson.KeyLock) ArrangeKeyLesson();
        if (Lesson == ModeLesson.Ice) ArrangeIceLesson();
    }

    void DealStaircase(List<DataImportLevel> pool, int first)
    {
        first = Math.Min(first, pool.Count);
        while (CardsOnStairs(first) > pool.Count) first--;
        var next = 0;
        for (var i = 0; i < Docks.Count; i++)
        {
            var count = Math.Max(0, first + i);
            Docks[i].Clear();
            Docks[i].AddRange(pool.GetRange(next, count));
            next += count;
        }
        Pack = pool[next..];
    }

    int CardsOnStairs(int first) => Enumerable.Range(first, Docks.Count).Sum(count => Math.Max(0, count));

    void Regroup()
    {
        var groups = TopicGroups(Pool());
        if (groups.Count < 4) return;
        groups.Shuffle();
        var bundles = Bundle(groups, Math.Max(2, Math.Min(Retries >= 5 ? 4 : 3, groups.Count / 2)));
        foreach (var dock in Docks)
        {
            var count = dock.Count;
            dock.Clear();
            for (var b = 0; b < bundles.Count; b++) Take(bundles[b], count / bundles.Count + (b < count % bundles.Count ? 1 : 0));
            while (dock.Count < count) Take(bundles.MaxBy(bundle => bundle.Count)!, 1);

            void Take(List<DataImportLevel> bundle, int cards)
            {
                cards = Math.Min(cards, bundle.Count);
                dock.AddRange(bundle.GetRange(0, cards));
                bundle.RemoveRange(0, cards);
            }
        }
        Pack = [.. bundles.SelectMany(bundle => bundle)];
        Pack.Reverse();
        ShuffleWithStrength(Pack, Retries switch { <= 2 => .6f, <= 4 => .4f, _ => 0 });
    }

    static List<List<DataImportLevel>> Bundle(List<List<DataImportLevel>> groups, int count)
    {
        var bundles = Split(groups, count).ConvertAll(part => part.SelectMany(group => group).ToList());
        foreach (var bundle in bundles) bundle.Shuffle();
        return bundles;
    }

    /// <summary>Splits a list and keeps neighbours together. The first parts get one more if it doesn't divide evenly.</summary>
    static List<List<T>> Split<T>(List<T> list, int parts)
    {
        var result = new List<List<T>>();
        for (int i = 0, next = 0; i < parts; i++)
        {
            var count = list.Count / parts + (i < list.Count % parts ? 1 : 0);
            result.Add(list.GetRange(next, count));
            next += count;
        }
        return result;
    }

    /// <summary>Shuffles a list with a strength from 0, which moves nothing, to 1. In between, entries move only a limited way.</summary>
    internal static void ShuffleWithStrength<T>(List<T> list, float strength)
    {
        if (strength <= 0 || list.Count < 2) return;
        if (strength >= 1)
        {
            Random.Shuffle(list);
            return;
        }
        var window = Math.Max(1, (int)MathF.Round(strength * (list.Count - 1)));
        for (var i = 0; i < list.Count; i++) Swap(list, i, list, Random.Int(Math.Max(0, i - window), Math.Min(i + window, list.Count - 1) + 1));
    }

    /// <summary>Shuffles the pile, and leaves no two title cards in a row where that can be avoided.</summary>
    void ShufflePack()
    {
        Random.Shuffle(Pack);
        for (var i = 0; i < Pack.Count - 1; i++)
        {
            if (Pack[i].StateCard != StateCard.Icon || Pack[i + 1].StateCard != StateCard.Icon) continue;
            var other = Pack.FindIndex(i + 1, card => card.StateCard == StateCard.Nomarl);
            if (other >= 0) Swap(Pack, i + 1, Pack, other);
        }
    }

    /// <summary>Places the cards for the lesson, which drags the title card of the fourth dock onto its picture in the second.</summary>
    void ArrangeKeyLesson()
    {
        if (Docks.Count < 4 || Docks[3].Count < 7 || Docks[1].Count < 5) return;
        var topic = Docks[3][6].SelectedTopic;
        Bring(Docks[3], 6, topic, StateCard.Icon);
        Bring(Docks[1], 4, topic, StateCard.Nomarl);
    }

    /// <summary>Places the cards for the lesson: pictures on the fourth and second dock, and their title card next in the pile.</summary>
    void ArrangeIceLesson()
    {
        if (Docks.Count < 4 || Docks[3].Count < 6 || Docks[1].Count < 4 || Pack.Count == 0) return;
        var topic = Docks[3][5].SelectedTopic;
        Bring(Docks[3], 5, topic, StateCard.Nomarl);
        Bring(Docks[1], 3, topic, StateCard.Nomarl, except: Docks[3][5]);
        Bring(Pack, 0, topic, StateCard.Icon);
    }

    /// <summary>Swaps a card of this topic and kind into this place, unless one lies here already.</summary>
    void Bring(List<DataImportLevel> list, int index, string? topic, StateCard kind, DataImportLevel? except = null)
    {
        if (Fits(list[index])) return;
        foreach (var from in Docks.Append(Pack))
        {
            var found = from.FindIndex(Fits);
            if (found < 0) continue;
            Swap(list, index, from, found);
            return;
        }

        bool Fits(DataImportLevel card) => card.StateCard == kind && card.SelectedTopic == topic && !ReferenceEquals(card, except);
    }
}
