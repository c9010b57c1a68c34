namespace Marrowick;

public sealed partial class Deal
{
    /// <summary>Open places of the form, in groups: those in reach from the start, then those behind the first keys, and so on.</summary>
    List<List<(int Dock, int Card)>> m_KeyLockSlotChunks = [];

    TypeMode ModeOfSlot(int dock, int index) =>
        m_Form?.ListDataCardLockKey.Find(entry => entry.IndexDock == dock && entry.IndexCard == index)?.Mode ?? TypeMode.Normal;

    bool IsLockKeySlot(int dock, int index) => ModeOfSlot(dock, index) != TypeMode.Normal;

    /// <summary>Deals whole topics to each group of places, so that none has to wait for cards under a later lock.</summary>
    void DealForm()
    {
        if (m_Form == null) return;
        var slots = SlotChunks().Chunks;
        m_KeyLockSlotChunks = slots.ConvertAll(chunk => chunk
            .FindAll(entry => entry.Mode == TypeMode.Normal).ConvertAll(entry => (entry.IndexDock, entry.IndexCard)));

        var groups = TopicGroups(Pool());
        groups.Shuffle();
        var share = (groups.Count + slots.Count - 1) / slots.Count;
        var places = Docks.Select((dock, d) => new DataImportLevel?[PlacesOf(d, dock.Count).Count]).ToList();
        Pack = [];
        for (var c = 0; c < slots.Count; c++)
        {
            var cards = groups.Skip(c * share).Take(share).SelectMany(group => group).ToList();
            cards.Shuffle();
            var count = Math.Min(cards.Count, slots[c].Count);
            for (var i = 0; i < count; i++) places[slots[c][i].IndexDock][slots[c][i].IndexCard] = cards[i];
            Pack.AddRange(cards[count..]);
        }
        if (slots.Count == 1) Pack.Shuffle();
        FillGaps(places);
    }

    /// <summary>Returns all places of a dock, top card last. A form may name a place above the cards that the dock has.</summary>
    List<DataCardLockKey> PlacesOf(int dock, int count)
    {
        var named = m_Form!.ListDataCardLockKey.FindAll(entry => entry.IndexDock == dock);
        var needed = named.Select(entry => entry.LeastCards()).DefaultIfEmpty().Max();
        return [.. Enumerable.Range(0, Math.Max(count, needed))
            .Select(i => named.Find(entry => entry.IndexCard == i) ?? new DataCardLockKey { IndexDock = dock, IndexCard = i })];
    }

    /// <summary>Fills places whose group ran out of cards from the pile.</summary>
    void FillGaps(List<DataImportLevel?[]> places)
    {
        for (var i = 0; i < places.Count; i++)
        {
            Docks[i].Clear();
            foreach (var card in places[i])
            {
                if (card == null && Pack.Count == 0) continue;
                Docks[i].Add(card ?? Pack[^1]);
                if (card == null) Pack.RemoveAt(Pack.Count - 1);
            }
        }
    }

    /// <summary>Index of a dock where a key lies below its own lock, so that nobody can win; -1 if all keys can be reached.</summary>
    public int DeadLock => SlotChunks().DeadLock;

    /// <summary>
    /// Splits all places into groups, in the order in which they can be reached. A dock is walked from the top: it stops behind each
    /// key, and at a lock until all keys of its colour were reached in earlier rounds. What no key can open forms one last group.
    /// </summary>
    (List<List<DataCardLockKey>> Chunks, int DeadLock) SlotChunks()
    {
        var deadLock = -1;
        var places = Docks.Select((dock, d) => PlacesOf(d, dock.Count)).ToList();
        var docks = places.ConvertAll(dock => new Stack<DataCardLockKey>(dock));
        var keysLeft = places.SelectMany(dock => dock).Where(entry => entry.Mode == TypeMode.Key).CountBy(entry => entry.TypeModeLockKey).ToDictionary();
        var open = new HashSet<TypeModeLockKey>();
        var chunks = new List<List<DataCardLockKey>>();
        while (docks.Exists(dock => dock.Count > 0))
        {
            var chunk = new List<DataCardLockKey>();
            foreach (var dock in docks)
                while (dock.TryPeek(out var top) && (top.Mode != TypeMode.Lock || open.Contains(top.TypeModeLockKey)))
                {
                    chunk.Add(dock.Pop());
                    if (top.Mode != TypeMode.Key) continue;
                    keysLeft[top.TypeModeLockKey]--;
                    break;
                }
            open.UnionWith(keysLeft.Where(color => color.Value == 0).Select(color => color.Key));
            if (chunk.Count == 0)
            {
                Log.Warn("a form of keys and locks has locks that never open");
                deadLock = docks.FindIndex(dock => dock.Any(entry => entry.Mode == TypeMode.Key));
                if (deadLock < 0) deadLock = docks.FindIndex(dock => dock.Count > 0);
                chunk.AddRange(docks.SelectMany(dock => dock));
                docks.Clear();
            }
            chunks.Add(chunk);
        }
        return (chunks, deadLock);
    }

    /// <summary>Moves title cards away from the places of keys, as long as another card of their topic may take the place.</summary>
    void KeepIconsOffKeys()
    {
        foreach (var key in m_Form?.ListDataCardLockKey ?? [])
        {
            if (key.Mode != TypeMode.Key || key.IndexDock >= Docks.Count || key.IndexCard >= Docks[key.IndexDock].Count) continue;
            var icon = Docks[key.IndexDock][key.IndexCard];
            if (icon.StateCard != StateCard.Icon) continue;
            for (var d = 0; d < Docks.Count; d++)
            {
                var other = Enumerable.Range(0, Docks[d].Count).FirstOrDefault(i => ModeOfSlot(d, i) != TypeMode.Key
                    && Docks[d][i].StateCard == StateCard.Nomarl && Docks[d][i].SelectedTopic == icon.SelectedTopic, -1);
                if (other < 0) continue;
                Swap(Docks[key.IndexDock], key.IndexCard, Docks[d], other);
                break;
            }
        }
    }
}
