/*
 * Repairs a saved board in place, in three stages that SavedBoardCheck.Passes starts with one call
 * to Repair. Single pictures are swapped first, then whole topics, and only then are cards counted
 * and missing ones added, because the count goes by the final topic names. The stages share card
 * objects with the board, so a change made through m_Cards is a change to the save. On failure the
 * changes made so far stay, and the caller rejects the board.
 */
namespace Marrowick;

/// <summary>
/// Mends a saved board whose topics or pictures the catalogue no longer has: others take their places, and missing cards
/// join the end of the draw pile.
/// </summary>
public sealed class SavedBoardRepair
{
    readonly CurrenStateGame m_Board;
    readonly List<DockTopicState> m_TopicDocks;

    /// <summary>All cards, those on topic docks last.</summary>
    readonly List<DataImportLevel> m_Cards;

    /// <summary>
    /// Names found on cards and docks, plus the replacements chosen so far. Without the latter, two
    /// lost topics could get the same substitute and merge into one.
    /// </summary>
    readonly HashSet<string> m_UsedTopics;

    /// <summary>
    /// Needs a board whose cards have data and, where their kind calls for it, a topic name; Passes
    /// checks that first. OpenBonus must be settled too, as it decides whether the bonus dock
    /// counts.
    /// </summary>
    public SavedBoardRepair(CurrenStateGame board)
    {
        m_Board = board;
        m_TopicDocks = SavedBoardCheck.TopicDocks(board);
        m_Cards = SavedBoardCheck.AllCards(board);
        m_UsedTopics = [.. m_Cards.Select(card => card.SelectedTopic).Concat(m_TopicDocks.Select(dock => dock.TopicIndock?.TopicName)).OfType<string>()];
    }

    static DataGameManager Catalogue => DataGameManager.Ins;

    /// <summary>Repairs the board. Returns false if the catalogue has nothing that could help.</summary>
    public bool Repair()
    {
        var broken = m_Cards.FindAll(static card => !SavedBoardCheck.IsKnown(card));
        // Drops the recorded undo step only when a card is broken, since that step may hold the
        // old topics. Merely adding missing cards keeps it.
        if (broken.Count > 0) m_Board.UndoData = new SnapshotDataBaseCommad();
        // ToList finishes the picture swaps before the first topic is replaced. Distinct makes a
        // topic with several lost cards go through ReplaceTopic once.
        var brokenTopics = broken.Where(card => !ReplacePicture(card)).Select(static card => card.SelectedTopic!).Distinct().ToList();
        return brokenTopics.TrueForAll(ReplaceTopic) && FillMissingCards();
    }

    /// <summary>
    /// The catalogue may have lost the topic, so one card saved as ordered is enough.
    /// </summary>
    bool IsOderTopicInSave(string topic) =>
        Catalogue.IsTopicOder(topic) || m_Cards.Exists(card => card.SelectedTopic == topic && card.TopicOder);

    /// <summary>
    /// Built anew on each call, so a picture just handed out by ReplacePicture counts as used for
    /// the next card. Cards on topic docks are included.
    /// </summary>
    HashSet<string?> UsedPictures(string topic) =>
        [.. m_Cards.Where(card => card.StateCard == StateCard.Nomarl && card.SelectedTopic == topic).Select(card => card.NameSprite)];

    /// <summary>Gives the card another picture of its topic, or returns false. An ordered topic is only replaced as a whole.</summary>
    bool ReplacePicture(DataImportLevel card)
    {
        if (IsOderTopicInSave(card.SelectedTopic!)) return false;
        var used = UsedPictures(card.SelectedTopic!);
        if (Catalogue.GetTopicByname(card.SelectedTopic).ListImageTopic.Find(picture => !used.Contains(picture.Name)) is not { } other) return false;
        Log.Info($"Save: thay ảnh {card.SelectedTopic} {card.NameSprite} → {other.Name}");
        card.NameSprite = other.Name;
        return true;
    }

    /// <summary>
    /// Moves the topic's pictures, titles and docks to one unused topic. Title numbers and dock
    /// progress stay as they are, so the substitute must be large enough for them.
    /// </summary>
    bool ReplaceTopic(string topic)
    {
        var ordered = IsOderTopicInSave(topic);
        var pictures = m_Cards.FindAll(card => card.SelectedTopic == topic && card.StateCard == StateCard.Nomarl);
        var titles = m_Cards.FindAll(card => card.SelectedTopic == topic && card.StateCard == StateCard.Icon);
        var docks = m_TopicDocks.FindAll(dock => dock.TopicIndock?.TopicName == topic);
        // With 3 pictures left but a title that asks for 6, the substitute needs 6 pictures, or
        // FillPictures would run short later.
        int[] numbers = [pictures.Count, .. titles.Select(title => title.NumberCardTopic), .. docks.Select(dock => dock.MaxNumberTopic)];
        var needed = numbers.Max();
        var other = ordered ? FindReplaceTopicOder(pictures, needed) : FindReplaceTopic(needed);
        if (other == null)
        {
            Log.Warn($"Save: không có topic thay thế cho {topic}{(ordered ? " (Oder)" : "")}");
            return false;
        }
        Log.Info($"Save: thay topic {topic} → {other}");
        m_UsedTopics.Add(other);
        // Neither lookup can miss: an ordered substitute was chosen for having each IndexOder in
        // use, and any other has at least as many pictures as there are cards here.
        for (var i = 0; i < pictures.Count; i++)
            pictures[i].NameSprite = ordered
                ? Catalogue.GetTopicOderByname(other).ListImageTopic.Find(entry => entry.Index == pictures[i].IndexOder)!.Sprite!.Name
                : Catalogue.GetTopicByname(other).ListImageTopic[i].Name;
        foreach (var card in m_Cards)
            if (card.SelectedTopic == topic) card.SelectedTopic = other;
        foreach (var dock in docks) dock.TopicIndock = Catalogue.GetTopicByname(other);
        return true;
    }

    string? FindReplaceTopic(int needed) => Catalogue.ListTopic
        .Find(topic => !m_UsedTopics.Contains(topic.TopicName) && topic.ListImageTopic.Count >= needed)?.TopicName;

    /// <summary>
    /// Pictures keep their places: cards at 2 and 5 need a topic with entries for both.
    /// </summary>
    string? FindReplaceTopicOder(List<DataImportLevel> pictures, int needed) => Catalogue.ListTopicOder
        .Find(topic => !m_UsedTopics.Contains(topic.TopicName) && topic.ListImageTopic.Count >= needed
            && pictures.TrueForAll(card => topic.ListImageTopic.Exists(entry => entry.Index == card.IndexOder)))?.TopicName;

    /// <summary>Gives every topic its title card and as many pictures as that needs, or returns false.</summary>
    bool FillMissingCards()
    {
        var cards = SavedBoardCheck.CardsInPlay(m_Board);
        var have = new Dictionary<string, int>();
        foreach (var card in cards)
            if (card.StateCard == StateCard.Nomarl) have[card.SelectedTopic!] = have.GetValueOrDefault(card.SelectedTopic!) + 1;
        var wanted = new Dictionary<string, int>();
        // Pictures already laid on a dock are left out on both sides: a dock for 6 that holds 2
        // wants 4 more, and the count above covers only cards in play.
        foreach (var dock in m_TopicDocks)
            if (dock.TopicIndock?.TopicName is { Length: > 0 } name) wanted[name] = dock.MaxNumberTopic - dock.CurrenNamberTopic;
        foreach (var card in cards)
            if (card.StateCard == StateCard.Icon) wanted[card.SelectedTopic!] = wanted.GetValueOrDefault(card.SelectedTopic!) + card.NumberCardTopic;
        foreach (var (topic, count) in have)
        {
            if (wanted.ContainsKey(topic)) continue;
            // An ordered topic with places 1 and 4 in play has 2 pictures but gets a title for 4,
            // so that places 2 and 3 are filled in below.
            wanted[topic] = Math.Max(count, LastPlace(topic));
            Add(new DataImportLevel
            {
                StateCard = StateCard.Icon, SelectedTopic = topic, NumberCardTopic = wanted[topic], TopicOder = Catalogue.IsTopicOder(topic),
            });
            Log.Info("Bù icon topic :" + topic);
        }
        return wanted.All(entry => FillPictures(entry.Key, entry.Value - have.GetValueOrDefault(entry.Key)));
    }

    /// <summary>Returns the last place in use of an ordered topic, which needs all pictures up to there; 0 for other topics.</summary>
    int LastPlace(string topic)
    {
        var used = UsedPictures(topic);
        return Catalogue.GetTopicOderByname(topic).ListImageTopic
            .Where(entry => used.Contains(entry.Sprite?.Name))
            .Select(entry => entry.Index).DefaultIfEmpty().Max();
    }

    bool FillPictures(string topic, int missing)
    {
        // A surplus passes here; CanBeCompleted compares the exact numbers afterwards.
        if (missing < 1) return true;
        var used = UsedPictures(topic);
        var ordered = Catalogue.IsTopicOder(topic);
        // Sorting by place closes the lowest gaps of an ordered topic first. Other topics have 0
        // throughout, and the stable sort keeps their catalogue order.
        var free = (ordered
                ? Catalogue.GetTopicOderByname(topic).ListImageTopic.Select(entry => (entry.Sprite!.Name, entry.Index))
                : Catalogue.GetTopicByname(topic).ListImageTopic.Select(picture => (picture.Name, Index: 0)))
            .Where(picture => !used.Contains(picture.Name)).OrderBy(picture => picture.Index).Take(missing).ToList();
        if (free.Count < missing)
        {
            Log.Warn("Không đủ sprite để bù card topic :" + topic);
            return false;
        }
        foreach (var (name, index) in free)
            Add(new DataImportLevel { StateCard = StateCard.Nomarl, SelectedTopic = topic, NameSprite = name, IndexOder = index, TopicOder = ordered });
        Log.Info($"Bù card topic :{topic} - {missing}");
        return true;
    }

    /// <summary>
    /// The new card doesn't enter m_Cards, so UsedPictures won't see it. That suffices while
    /// FillPictures runs once per topic.
    /// </summary>
    void Add(DataImportLevel card) => m_Board.ListCardInPack.Add(card);
}
