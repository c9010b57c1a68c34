namespace Marrowick;

/// <summary>A hint: a useful move on the board as it lies now.</summary>
public sealed record MoveSuggestion(MoveSuggestion.Kind What, IReadOnlyList<Node> Source, IReadOnlyList<Node> Target)
{
    public enum Kind { Stack, FillTopic, OpenTopic, Draw }

    /// <summary>Where a hand takes hold: the card that lies on top.</summary>
    public Vector2 From => Source[^1].WorldPosition;

    public Vector2 To => Target[^1].WorldPosition;

    static TableManager Table => TableManager.Ins;

    static CardControler? ReadyCard => DockPackManager.Ins.DockRealyClick?.CardReady;

    /// <summary>The first rule that finds one wins, and the topics come before everything else. Null when there is nothing to suggest.</summary>
    public static MoveSuggestion? Find() => FromDocks(StateCard.Icon, IntoTopic)
        ?? (ReadyCard is { StateCard: StateCard.Icon } title ? IntoTopic([title]) : null)
        ?? FromDocks(StateCard.Nomarl, IntoTopic) ?? FromDocks(StateCard.Nomarl, OntoTopic) ?? FindForReadyCard() ?? FindDraw();

    /// <summary>The first dock with such a card on top whose run has somewhere to go.</summary>
    static MoveSuggestion? FromDocks(StateCard top, Func<List<CardControler>, MoveSuggestion?> find) =>
        OpenDocks.Where(dock => dock.TopCard!.StateCard == top).Select(dock => find(DropRule.CollectPickRun(dock))).FirstOrDefault(move => move != null);

    /// <summary>Locks and keys are left to the player.</summary>
    static IEnumerable<DockControler> OpenDocks =>
        Table.ListDockUnlock.Where(dock => dock is { ModPossession: false, TopCard.InfoMode.Mode: TypeMode.Normal });

    /// <summary>Onto a card of the same topic in another dock.</summary>
    static MoveSuggestion? OntoTopic(List<CardControler> run) =>
        OpenDocks.FirstOrDefault(dock => dock.TopCard!.SelectedTopic == run[0].SelectedTopic && DropRule.FitsDock(run, dock)) is { } dock
            ? new MoveSuggestion(Kind.Stack, run, DropRule.CollectPickRun(dock)) : null;

    static MoveSuggestion? IntoTopic(List<CardControler> run) =>
        Table.ListDockTopicUnlock.Find(dock => dock.CanDrop && DropRule.FitsTopicDock(run, dock)) is { } dock
            ? new MoveSuggestion(dock.HasTopic ? Kind.FillTopic : Kind.OpenTopic, run, [dock]) : null;

    static MoveSuggestion? FindForReadyCard()
    {
        if (ReadyCard is not { } card) return null;
        var empty = card.StateCard == StateCard.Nomarl ? Table.ListDockUnlock.Find(dock => dock.ListCard.Count == 0) : null;
        return OntoTopic([card]) ?? IntoTopic([card]) ?? (empty != null ? new MoveSuggestion(Kind.Stack, [card], [empty]) : null);
    }

    public static MoveSuggestion? FindDraw()
    {
        var pile = PackCardControl.Ins;
        return pile.ListData.Count > 0 || pile.CanShuffle ? new MoveSuggestion(Kind.Draw, [pile.Pile], [pile.Pile]) : null;
    }
}
