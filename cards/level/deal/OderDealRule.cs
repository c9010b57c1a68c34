namespace Marrowick;

/// <summary>
/// Rearranges the cards of ordered topics inside a finished deal. A slot is a place in a dock or in the pile; its depth
/// counts from the top of its dock. Ordered cards only change places with others.
/// </summary>
sealed class OderDealRule(List<List<DataImportLevel>> docks, List<DataImportLevel> pack, Xorshift rng)
{
    readonly record struct Slot(List<DataImportLevel> List, int Index)
    {
        public DataImportLevel Card
        {
            get => List[Index];
            set => List[Index] = value;
        }
    }

    public static bool IsOder(DataImportLevel card) =>
        card.TopicOder && !string.IsNullOrEmpty(card.SelectedTopic) && card.StateCard.HasTopic;

    /// <summary>Returns the place of a card in its order, from 0 for the title card. Lower ones must be reached first.</summary>
    public static int OrderKey(DataImportLevel card) => card.StateCard == StateCard.Icon ? 0 : card.IndexOder;

    /// <summary>Returns the group of slots for ordered cards. The later it opens, the harder; the first one is never used.</summary>
    public static int TargetChunk(int difficulty, int count) =>
        count < 2 ? 0 : difficulty switch { 1 => count - 1, 2 => (count - 2) / 2 + 1, _ => 1 };

    public List<string> Topics() =>
        [.. docks.Append(pack).SelectMany(list => list).Where(IsOder).Select(card => card.SelectedTopic!).Distinct().Order(StringComparer.Ordinal)];

    IEnumerable<Slot> DockSlots() => docks.SelectMany(dock => Enumerable.Range(0, dock.Count).Select(i => new Slot(dock, i)));

    static bool Is(DataImportLevel card, string topic) => IsOder(card) && card.SelectedTopic == topic;

    static void Swap(Slot a, Slot b) => (a.Card, b.Card) = (b.Card, a.Card);

    /// <summary>Returns cards that must leave the pile, so that the docks hold enough of the topic.</summary>
    List<Slot> AddPackMovers(string topic, int minInDock)
    {
        var count = minInDock - DockSlots().Count(slot => Is(slot.Card, topic));
        if (count <= 0) return [];
        var slots = Enumerable.Range(0, pack.Count).Where(i => Is(pack[i], topic)).Select(i => new Slot(pack, i)).ToList();
        rng.Shuffle(slots);
        return slots[..Math.Min(count, slots.Count)];
    }

    /// <summary>Moves ordered cards out of the pile and to these depths in the docks, or as near to them as possible.</summary>
    public void PlaceByDepthBand(int minDepth, int maxDepth, int minInDock, Func<int, int, bool> canUseSlot)
    {
        var topics = Topics();
        foreach (var topic in topics)
            foreach (var mover in AddPackMovers(topic, minInDock)) Move(mover, int.MaxValue);
        foreach (var topic in topics)
            foreach (var slot in DockSlots().Where(slot => Is(slot.Card, topic) && Distance(slot) > 0).ToList()) Move(slot, Distance(slot));

        int Distance(Slot slot)
        {
            var depth = slot.List.Count - 1 - slot.Index;
            var low = Math.Min(minDepth, slot.List.Count - 1);
            return Math.Max(0, Math.Max(low - depth, depth - Math.Max(maxDepth, low)));
        }

        void Move(Slot from, int limit)
        {
            var free = DockSlots().Where(slot => !IsOder(slot.Card) && canUseSlot(docks.IndexOf(slot.List), slot.Index)).ToList();
            if (free.Count == 0) return;
            var nearest = free.Min(Distance);
            if (nearest > limit) return;
            free.RemoveAll(slot => Distance(slot) != nearest);
            if (docks.Count(dock => dock.Count > 0 && IsOder(dock[^1])) > 1 && free.Exists(slot => slot.Index < slot.List.Count - 1))
                free.RemoveAll(slot => slot.Index == slot.List.Count - 1);
            Swap(from, rng.Of(free));
        }
    }

    /// <summary>Moves ordered cards out of the pile to a group of slots. In a level with locks these open one after the other.</summary>
    public void PlaceInChunks(List<List<(int Dock, int Card)>> chunkSlots, int targetChunk, int minInDock)
    {
        var target = Math.Clamp(targetChunk, 1, chunkSlots.Count - 1);
        int[] tryOrder = [.. Enumerable.Range(target, chunkSlots.Count - target), .. Enumerable.Range(1, target - 1).Reverse()];
        var topics = Topics();
        foreach (var topic in topics)
            foreach (var mover in AddPackMovers(topic, minInDock)) Move(mover, null);
        foreach (var topic in topics)
            foreach (var slot in DockSlots().Where(slot => Is(slot.Card, topic) && ChunkOf(slot) != target).ToList()) Move(slot, ChunkOf(slot));

        int ChunkOf(Slot slot) => chunkSlots.FindIndex(chunk => chunk.Contains((docks.IndexOf(slot.List), slot.Index)));

        void Move(Slot from, int? own)
        {
            foreach (var chunk in tryOrder)
            {
                if (chunk == own) return;
                var free = chunkSlots[chunk].Where(slot => slot.Card < docks[slot.Dock].Count && !IsOder(docks[slot.Dock][slot.Card])).ToList();
                if (free.Count == 0) continue;
                var (dock, card) = rng.Of(free);
                Swap(from, new Slot(docks[dock], card));
                return;
            }
        }
    }

    /// <summary>Sorts each ordered topic: the title card comes to the top, the highest numbers go deepest or into the pile.</summary>
    public void ArrangeByDepth()
    {
        foreach (var topic in Topics()) ArrangeByDepth(topic, (_, _) => false);
    }

    public void ArrangeByDepth(string topic, Func<List<DataImportLevel>, int, bool> stays)
    {
        var slots = DockSlots().OrderBy(slot => slot.List.Count - slot.Index)
            .Concat(Enumerable.Range(0, pack.Count).Select(i => new Slot(pack, i)))
            .Where(slot => Is(slot.Card, topic) && !stays(slot.List, slot.Index)).ToList();
        var cards = slots.Select(slot => slot.Card).OrderBy(OrderKey).ToList();
        foreach (var (slot, card) in slots.Zip(cards)) slot.List[slot.Index] = card;
    }

    /// <summary>Swaps a few neighbours of each ordered topic in the pile.</summary>
    public void ShufflePackSlightly(int maxSwaps)
    {
        if (maxSwaps <= 0) return;
        foreach (var topic in Topics())
        {
            var places = Enumerable.Range(0, pack.Count).Where(i => Is(pack[i], topic)).ToList();
            if (places.Count < 2) continue;
            var pairs = Enumerable.Range(0, places.Count - 1).ToList();
            rng.Shuffle(pairs);
            var swaps = rng.Int(0, maxSwaps + 1);
            var used = new HashSet<int>();
            foreach (var pair in pairs)
            {
                if (swaps == 0) break;
                if (used.Contains(pair) || used.Contains(pair + 1)) continue;
                used.UnionWith([pair, pair + 1]);
                Swap(new Slot(pack, places[pair]), new Slot(pack, places[pair + 1]));
                swaps--;
            }
        }
    }
}
