namespace Marrowick;

/// <summary>
/// The ready row: the drawn cards, of which only the newest can be played. A full row pushes its oldest card into a hidden
/// waiting list, and takes the last one back as soon as it has room.
/// </summary>
public sealed class DockPackManager : Singleton<DockPackManager>
{
    public const int Slots = 3;
    const float c_SlotStep = -1.6f;
    const float PreviewMoveTime = .2f;
    const float ReturnMoveTime = .15f;
    public const float c_DrawTime = .4f;

    readonly List<CardControler> m_PreviewFromWait = [];

    public DockPackManager()
    {
        for (var i = 0; i < Slots; i++)
            ListCardready.Add(Add(new DockPackControler { Name = $"Ready{i + 1}", Position = new Vector2(c_SlotStep * i, 0) }));
        ObjectCardWait = Add(new Node { Name = "Waiting" });
        ObjectCardWait.ToBack();
    }

    /// <summary>Places of the row, oldest card first. Empty places come last.</summary>
    public List<DockPackControler> ListCardready { get; } = [];

    /// <summary>Cards pushed out of the row, oldest first.</summary>
    public List<CardControler> ListCardWait { get; } = [];

    public Node ObjectCardWait { get; }

    /// <summary>Place of the newest card, the only one that can be taken. Null if the row is empty.</summary>
    public DockPackControler? DockRealyClick => ListCardready.FindLast(slot => slot.CardReady != null);

    /// <summary>True while a card moves into the row, or to another place in it.</summary>
    public bool IsMoving => ListCardready.Exists(slot => slot.CardReady is { IsMoving: true });

    /// <summary>The cards of the row, oldest first.</summary>
    public List<CardControler> CardsInRow() => [.. ListCardready.Select(slot => slot.CardReady).OfType<CardControler>()];

    /// <summary>Returns the index of the card's place, or of the first free place for null. Returns -1 if there is none.</summary>
    public int IndexOfReady(CardControler? card) => ListCardready.FindIndex(slot => slot.CardReady == card);

    /// <summary>Adds a drawn card to the row. A full row pushes its oldest card out.</summary>
    public void AddCardSingle(CardControler card)
    {
        var free = IndexOfReady(null);
        if (free < 0)
        {
            PushOut(ListCardready[0].CardReady!);
            for (var i = 0; i < ListCardready.Count - 1; i++) ListCardready[i].CardReady = ListCardready[i + 1].CardReady;
            free = ListCardready.Count - 1;
            for (var i = 0; i < free; i++) MoveToSlot(i, c_DrawTime, .06f * i);
        }
        ListCardready[free].CardReady = card;
        MoveToSlot(free, c_DrawTime).OnDone(card.Effect.Land);
        UpdateVisuals();
    }

    void PushOut(CardControler oldest)
    {
        ListCardWait.Add(oldest);
        oldest.KillTweens();
        Tween.Call(.28f, () => Park(oldest)).Link(oldest);
    }

    /// <summary>Hides a waiting card, unless it has come back into the row meanwhile.</summary>
    void Park(CardControler card)
    {
        if (!ListCardWait.Contains(card) || m_PreviewFromWait.Contains(card)) return;
        card.SetParent(ObjectCardWait, keepWorld: false);
        card.LieAt(Vector2.Zero);
        card.Effect.ActiveShadowFaceACard(true, false);
        card.SetActive(false);
    }

    Tween MoveToSlot(int index, float seconds, float delay = 0)
    {
        var card = ListCardready[index].CardReady!;
        Seat(card, ListCardready[index]);
        return card.MoveTo(Vector2.Zero, seconds).Delay(delay);
    }

    static bool IsSeated(CardControler card, DockPackControler slot) => card.Parent == slot && card.Position == Vector2.Zero;

    static void Seat(CardControler card, DockPackControler slot)
    {
        card.SetActive(true);
        card.KillTweens();
        if (card.Parent != slot) card.SetParent(slot);
        card.Zoom = 1;
        card.Rotation = 0;
    }

    /// <summary>Shows the row as if its newest card were gone, while the player holds that card.</summary>
    public void PreviewTakeCardReady(CardControler card)
    {
        var shown = CardsInRow();
        shown.Remove(card);
        for (var i = ListCardWait.Count - 1; i >= 0 && m_PreviewFromWait.Count + shown.Count < ListCardready.Count; i--)
            m_PreviewFromWait.Add(ListCardWait[i]);
        shown.InsertRange(0, m_PreviewFromWait);
        for (var i = 0; i < shown.Count; i++) Approach(shown[i], ListCardready[i]);
        ShowNewest(shown);
    }

    static void Approach(CardControler card, DockPackControler slot)
    {
        Seat(card, slot);
        card.MoveTo(Vector2.Zero, PreviewMoveTime);
    }

    /// <summary>Removes a held card from the row for good, because it was played.</summary>
    public void TakeCardReady(CardControler card)
    {
        foreach (var slot in ListCardready)
            if (slot.CardReady == card) slot.CardReady = null;
        m_PreviewFromWait.Clear();
        SetupCardReady();
    }

    /// <summary>Closes gaps and fills the row up with the cards that were pushed out last, the newest of them first.</summary>
    public void SetupCardReady()
    {
        PullFromWaitDataOnly();
        foreach (var slot in ListCardready)
            if (slot.CardReady is { } card) Approach(card, slot);
        UpdateVisuals();
    }

    /// <summary>Closes gaps and fills the row up for the rules, without moving any card on the screen.</summary>
    public void PullFromWaitDataOnly()
    {
        var kept = CardsInRow();
        var pulled = ListCardWait.TakeLast(Slots - kept.Count).Reverse().ToList();
        ListCardWait.RemoveRange(ListCardWait.Count - pulled.Count, pulled.Count);
        SetSlots([.. pulled, .. kept]);
    }

    void SetSlots(List<CardControler> cards)
    {
        for (var i = 0; i < ListCardready.Count; i++) ListCardready[i].CardReady = cards.ElementAtOrDefault(i);
    }

    /// <summary>Books a played card as the newest of the row again. A full row pushes its oldest card out.</summary>
    public void PutBack(CardControler card)
    {
        List<CardControler> cards = [.. ListCardWait, .. CardsInRow(), card];
        ListCardWait.Clear();
        Fill(cards);
    }

    /// <summary>Books cards in the order in which they were drawn: the newest lie in the row, the others wait behind it.</summary>
    public void Fill(List<CardControler> cards)
    {
        ListCardWait.AddRange(cards.SkipLast(Slots));
        SetSlots([.. cards.TakeLast(Slots)]);
    }

    /// <summary>Restores the cards of a saved board, in the order in which they were drawn.</summary>
    public void Restore(List<CardControler> cards)
    {
        Fill(cards);
        foreach (var slot in ListCardready) slot.CardReady?.SetParent(slot, keepWorld: false);
        ListCardWait.ForEach(Park);
        UpdateVisuals();
    }

    /// <summary>Moves every card to the place where it is booked.</summary>
    public void ShowRow()
    {
        foreach (var slot in ListCardready)
            if (slot.CardReady is { } card && !IsSeated(card, slot)) Approach(card, slot);
        foreach (var card in ListCardWait) PushBack(card);
        UpdateVisuals();
    }

    /// <summary>Returns a held card to the row, because it wasn't played.</summary>
    public void ReturnCardReady(CardControler card)
    {
        var index = IndexOfReady(card);
        foreach (var shown in m_PreviewFromWait) PushBack(shown);
        m_PreviewFromWait.Clear();
        for (var i = 0; i < ListCardready.Count; i++)
            if (i != index && ListCardready[i].CardReady is { } other && !IsSeated(other, ListCardready[i])) MoveToSlot(i, ReturnMoveTime);
        MoveToSlot(index, ReturnMoveTime).OnDone(card.Effect.Land);
        UpdateVisuals();
    }

    void PushBack(CardControler card)
    {
        card.KillTweens();
        Tween.Call(ReturnMoveTime, () => Park(card)).Link(card);
    }

    /// <summary>Shows which card can be taken: the newest one looks free, all others shaded.</summary>
    public void UpdateVisuals() => ShowNewest(CardsInRow());

    static void ShowNewest(List<CardControler> cards)
    {
        foreach (var card in cards) card.Effect.ActiveShadowFaceACard(card != cards[^1], true);
    }

    /// <summary>Removes all cards and returns them in the order in which they were drawn.</summary>
    public List<CardControler> TakeAll()
    {
        List<CardControler> cards = [.. ListCardWait, .. CardsInRow()];
        ListCardWait.Clear();
        m_PreviewFromWait.Clear();
        foreach (var slot in ListCardready) slot.CardReady = null;
        return cards;
    }

    /// <summary>Removes all cards, ready for the next level.</summary>
    public void Clear()
    {
        foreach (var card in TakeAll()) card.Return();
        ListCardready.ForEach(CardControler.ReturnAll); // a draw may be on its way back to the pile
    }
}
