namespace Marrowick;

public sealed partial class Deal
{
    // By difficulty, from hard to easy

    /// <summary>How deep in the docks the cards of ordered topics lie, from hard to easy.</summary>
    static readonly (int Min, int Max)[] s_OderDepthByDifficulty = [(4, 6), (2, 3), (0, 1)];

    /// <summary>Most swaps that put an ordered topic in the pile out of order, from hard to easy.</summary>
    static readonly int[] s_OderPackSwapsByDifficulty = [2, 1, 0];

    /// <summary>Least number of cards of an ordered topic that the docks hold.</summary>
    const int c_OderMinCardsInDock = 2;

    /// <summary>Places ordered topics so that they can be played in their order. The difficulty goes from 1 (hard) to 3 (easy).</summary>
    void NormalizeOderDeal(int difficulty)
    {
        if (!Pool().Exists(OderDealRule.IsOder)) return;
        var rng = new Xorshift();
        rng.Seed(Random.Int(int.MinValue, int.MaxValue));
        var rule = new OderDealRule(Docks, Pack, rng);
        if (Lesson is not (ModeLesson.KeyLock or ModeLesson.Ice))
        {
            if (m_KeyLockSlotChunks.Count > 1)
                rule.PlaceInChunks(m_KeyLockSlotChunks, OderDealRule.TargetChunk(difficulty, m_KeyLockSlotChunks.Count), c_OderMinCardsInDock);
            else
            {
                var (min, max) = s_OderDepthByDifficulty[difficulty - 1];
                rule.PlaceByDepthBand(min, max, c_OderMinCardsInDock, (dock, index) => !IsLockKeySlot(dock, index));
            }
            rule.ArrangeByDepth();
            rule.ShufflePackSlightly(s_OderPackSwapsByDifficulty[difficulty - 1]);
        }
        else rule.ArrangeByDepth();
        if (Lesson == ModeLesson.Order && LessonAhead) ArrangeOderTutorialDeal(rule);
    }

    /// <summary>Places the cards for the lesson: it draws the title card, lays card 1 on card 2, and brings both to their topic.</summary>
    void ArrangeOderTutorialDeal(OderDealRule rule)
    {
        if (Pack.Count == 0 || Docks.Count < 3 || Docks[0].Count == 0 || Docks[2].Count == 0)
        {
            Log.Warn($"[OderTutorial] {m_Level.LevelName}: cần pack có lá và dock thường 0, 2 có lá → bỏ qua xếp lá.");
            return;
        }
        var topic = rule.Topics()[0];
        (List<DataImportLevel> List, int Index, int Key)[] targets = [(Pack, 0, 0), (Docks[0], Docks[0].Count - 1, 2), (Docks[2], Docks[2].Count - 1, 1)];
        foreach (var (list, index, key) in targets)
        {
            var from = Docks.Append(Pack).FirstOrDefault(cards => cards.Exists(Fits));
            if (from == null) Log.Warn($"[OderTutorial] {m_Level.LevelName}: Topic Oder {topic} thiếu lá cho ô {(list == Pack ? "pack[0]" : "dock")}.");
            else Swap(list, index, from, from.FindIndex(Fits));

            bool Fits(DataImportLevel card) => OderDealRule.IsOder(card) && card.SelectedTopic == topic && OderDealRule.OrderKey(card) == key;
        }
        rule.ArrangeByDepth(topic, (list, index) => Array.Exists(targets, target => target.List == list && target.Index == index));
    }

    /// <summary>Brings the number of title cards in the pile to the one that the level asks for.</summary>
    void EnforceTopicIconInPack(bool protectOder)
    {
        var missing = m_Level.NumberCardTopicInPack - Pack.Count(card => card.StateCard == StateCard.Icon);
        if (m_Level.NumberCardTopicInPack <= 0 || missing == 0) return;
        var needsTitles = missing > 0;
        var (wanted, given) = needsTitles ? (StateCard.Icon, StateCard.Nomarl) : (StateCard.Nomarl, StateCard.Icon);
        (bool SameTopic, bool Spaced)[] passes = needsTitles
            ? [(true, true), (false, true), (true, false), (false, false)]
            : [(true, true), (false, true)];
        foreach (var (sameTopic, spaced) in passes)
            for (var i = 0; i < Pack.Count && missing != 0; i++)
                if (CanGive(i, spaced) && PickSlot(Pack[i], sameTopic) is var (dock, index))
                {
                    Swap(Pack, i, Docks[dock], index);
                    missing -= Math.Sign(missing);
                }
        if (missing != 0)
            Log.Warn($"[TopicInPack] {m_Level.LevelName}: không đạt NumberCardTopicInPack = {m_Level.NumberCardTopicInPack}, "
                + $"pack đang có {m_Level.NumberCardTopicInPack - missing} Icon (không còn lá để hoán đổi).");

        bool CanGive(int i, bool spaced)
        {
            var isBesideTitle = IsIcon(i - 1) || IsIcon(i + 1);
            return Fits(Pack[i], given) && !(needsTitles && spaced && isBesideTitle);
        }

        bool IsIcon(int i) => i >= 0 && i < Pack.Count && Pack[i].StateCard == StateCard.Icon;

        bool Fits(DataImportLevel card, StateCard kind) => card.StateCard == kind && !(protectOder && OderDealRule.IsOder(card));

        (int, int)? PickSlot(DataImportLevel card, bool sameTopic)
        {
            var slots = new List<(int Dock, int Index)>();
            for (var d = 0; d < Docks.Count; d++)
                for (var i = 0; i < Docks[d].Count; i++)
                {
                    if (!Fits(Docks[d][i], wanted) || IsLockKeySlot(d, i)) continue;
                    if (sameTopic && Docks[d][i].SelectedTopic != card.SelectedTopic) continue;
                    var isInReach = m_KeyLockSlotChunks.Count == 0 || m_KeyLockSlotChunks[0].Contains((d, i));
                    if (needsTitles || isInReach) slots.Add((d, i)); // title cards go only to places that need no key
                }
            if (slots.Count == 0) return null;
            return needsTitles ? slots[0] : PickIconSlot(slots);
        }
    }

    /// <summary>Chooses the place for a title card, rather in the upper half of a dock.</summary>
    (int, int) PickIconSlot(List<(int Dock, int Index)> slots)
    {
        var upper = slots.FindAll(slot => slot.Index >= Docks[slot.Dock].Count / 2);
        var lower = slots.Except(upper).ToList();
        var half = upper.Count > 0 && (lower.Count == 0 || Random.Value() < .7f) ? upper : lower;
        return Random.Of(half);
    }
}
