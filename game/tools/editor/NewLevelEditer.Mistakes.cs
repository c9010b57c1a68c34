namespace Marrowick;

/// <summary>Part of the editor that finds out why nobody could win a level, and in which columns the reason lies.</summary>
public sealed partial class NewLevelEditer
{
    string? CardMistake()
    {
        foreach (var topic in Cards.Select(card => card.SelectedTopic!).Distinct())
        {
            if (!Level.ListNameTopic.Contains(topic)) return In(topic, Texts.Get("Editor_NoTitle", topic));
            if (Pictures(topic) == 0) return In(topic, Texts.Get("Editor_TitleAlone", topic));
            if (Cards.Exists(card => card.SelectedTopic == topic && card.IndexOder > Pictures(topic)))
                return In(topic, Texts.Get("Editor_Gap", topic));
        }
        if (Level.NumberTopic == 0) return Texts.Get("Editor_NoCards");
        if (Level.ListDock.Count == 0) return Texts.Get("Editor_NoDock");
        if (Level.ListDockTopic.TrueForAll(dock => dock.LockGlass)) return Texts.Get("Editor_NoTopicDock");
        return Level.ListDockTopic.Select(dock => TopicDockMistake(dock.ListDataInDock) is { } mistake ? $"{NameOf(dock)}: {mistake}" : null)
            .FirstOrDefault(mistake => mistake != null);
    }

    /// <summary>Returns a mistake with the names of all columns that hold cards of the topic.</summary>
    string In(string topic, string mistake) =>
        $"{string.Join(", ", Docks.Append(null).Where(dock => CardsOf(dock).Exists(card => card.SelectedTopic == topic)).Select(NameOf))}: {mistake}";

    /// <summary>Returns the mistake in a topic dock, or null. It must hold the title card, then the first cards of its topic.</summary>
    static string? TopicDockMistake(List<DataImportLevel> cards)
    {
        if (cards.Count == 0) return null;
        var title = cards[0];
        if (title.StateCard != StateCard.Icon) return Texts.Get("Editor_NoTitleHere", title.SelectedTopic);
        if (cards.Find(card => card.SelectedTopic != title.SelectedTopic) is { } other)
            return Texts.Get("Editor_TwoTopics", title.SelectedTopic, other.SelectedTopic);
        if (cards.Count > title.NumberCardTopic) return Texts.Get("Editor_Complete", title.SelectedTopic);
        return cards.Exists(card => card.IndexOder >= cards.Count) ? Texts.Get("Editor_FirstCards", title.SelectedTopic) : null;
    }

    /// <summary>Returns why no deal of the level could be won with these keys and locks, or null if one could.</summary>
    internal static string? DealMistake(LevelDataBase level, StepFormMode? form)
    {
        var deal = new Deal(level, form);
        if (!level.DontSF) deal.Run();
        foreach (var entry in form?.ListDataCardLockKey.FindAll(entry => entry.Mode != TypeMode.Normal) ?? [])
        {
            if (level.ListDock.ElementAtOrDefault(entry.IndexDock) is { StackCard: true })
                return InDock(entry.IndexDock, Texts.Get("Editor_OpenCards", form!.NameFormMode));
            if (deal.Docks.ElementAtOrDefault(entry.IndexDock) is not { } dock || dock.Count < entry.LeastCards())
                return InDock(entry.IndexDock, Texts.Get("Editor_FewCards", form!.NameFormMode, entry.LeastCards()));
        }
        if (form != null && deal.DeadLock >= 0) return InDock(deal.DeadLock, Texts.Get("Editor_KeyBelowLock"));
        var moves = deal.Docks.Sum(dock => dock.Count) + 2 * deal.Pack.Count; // cards come one by one, those of the pile are drawn first
        return level.NumberStep < moves ? Texts.Get("Editor_FewMoves", level.NumberStep, moves) : null;
    }

    internal static string InDock(int index, string mistake) => $"{Texts.Get("Editor_Dock", index + 1)}: {mistake}";
}
