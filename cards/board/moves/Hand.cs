namespace Marrowick;

/// <summary>The player's hand on the board: picks, drags and lets go. What a double click does stands in Hand.DoubleClick.cs.</summary>
public sealed partial class Hand : Node
{
    /// <summary>Factor on the distance between held cards, which lie closer together than in their dock.</summary>
    const float c_Squeeze = .5f;

    /// <summary>Points that cards must be moved before they can drop elsewhere: half a card, as the next column is right beside.</summary>
    const float c_Back = CardBody.Width / 2;

    readonly List<Vector2> m_CardOffsets = [];

    /// <summary>Distance that each held card still lags behind the hand: it was still moving, or the pointer was ahead of it.</summary>
    readonly List<Vector2> m_Behind = [];

    /// <summary>Offset from the pointer to the middle of the card that it took hold of.</summary>
    Vector2 m_DragOffset;
    Vector2 m_LastPointer;
    double m_PickedAt;
    bool m_PressWaits;
    bool m_CardBelowShows;

    /// <summary>The cards in the player's hand, lowest first. They stay listed in their dock until they are dropped.</summary>
    public List<CardControler> CardSelect { get; } = [];

    /// <summary>The dock or topic dock under the held cards, or null.</summary>
    public Node? Target { get; private set; }

    public DockControler? DockSelect => Target as DockControler;
    public DockTopicControler? DockTopicSelect => Target as DockTopicControler;

    static GamePlayManager Board => GamePlayManager.Ins;

    /// <summary>Place of the card that the pointer took hold of. Half of it stays in sight when the mouse leaves the picture.</summary>
    Vector2 Held
    {
        get
        {
            var edge = World.Current.Root.Size / 2;
            return Vector2.Clamp(World.Current.Pointer.Position + m_DragOffset, -edge, edge);
        }
    }

    protected override void OnFrame()
    {
        var pointer = World.Current.Pointer;
        m_PressWaits = pointer.Down ? !pointer.OverUi || Board.UndoRunning && !pointer.IsStray : m_PressWaits && pointer.Held;
        if (Board.BlockAllClick)
        {
            if (!Openning.Ins.IsDealing && !Board.UndoRunning) m_DrawsDue = 0;
            else if (m_PressWaits && CheckClickPack()) m_PressWaits = false; // the pile can be tapped already
            if (!pointer.Held) DropOn(null);
            return;
        }
        if (pointer.Count > 1)
        {
            CheckDockAround();
            return;
        }
        pointer.BoardInvites |= pointer.IsOverBoard && CanTakeAt(pointer.Position);
        if (m_PressWaits && CardSelect.Count == 0) Press();
        m_PressWaits = false;
        DrawWhatIsDue();
        if (CardSelect.Count == 0) return;
        UpdateSelectionMove();
        CheckDockAround();
        if (pointer.Held) return;
        if (!CanDrop && IsOverLadybug && TableManager.Ins.TurnAway()) CheckDockAround();
        if (IsSecondClick()) SendHome();
        else EndSelection();
    }

    static bool CanTakeAt(Vector2 point)
    {
        var pack = PackCardControl.Ins;
        if (pack.Gives && pack.Collider.Contains(point) && MayTakeFrom(pack)) return true;
        var card = Cards.FindLast(card => RestsAt(card, point));
        if (card is not { CanClick: true }) return false;
        if (card.Dock == null) return MayTakeFrom(DockPackManager.Ins);
        return !card.Dock.ModPossession && MayTakeFrom(card.Dock);
    }

    /// <summary>Cards that can be reached: those in the columns and the newest one of the ready row. Cards on top come last.</summary>
    static List<CardControler> Cards =>
        [.. TableManager.Ins.ListDockUnlock.SelectMany(static dock => dock.ListCard), .. DockPackManager.Ins.CardsInRow().TakeLast(1)];

    /// <summary>True if the player may take cards from this place. A lesson allows only the move that it shows.</summary>
    static bool MayTakeFrom(Node place) => Board.Lessons.Only is not { } only || only.From == place;

    void Press()
    {
        if (!CheckClickPack()) StartSelection();
    }

    /// <summary>Ends a drag as if the cards were let go over nothing, so that the board can be saved.</summary>
    public void CancelSelectionForSave() => DropOn(null);

    /// <summary>Drops the held cards on this dock or topic dock, wherever the hand is. Over nothing (null) they go back.</summary>
    public void DropOn(Node? place)
    {
        Target = place;
        EndSelection();
    }

    // Picking

    /// <summary>Picks the card whose resting place is where the press began, or else a card that flies past there.</summary>
    void StartSelection()
    {
        var at = World.Current.Pointer.PressedAt;
        var clicked = Cards.FindLast(card => RestsAt(card, at)) ?? Cards.FindLast(card => card.Contains(at));
        if (clicked is not { CanClick: true }) ExplainObstacle(clicked, at);
        else if (clicked.Dock is { ModPossession: true } && !TableManager.Ins.TurnAway()) ExplainLadybug();
        else if (clicked.Dock != null) PickFromDock(clicked.Dock);
        else PickFromRow(clicked);
    }

    /// <summary>Takes the run on top of a dock into the hand. Returns false if that isn't possible now.</summary>
    public bool PickFromDock(DockControler dock)
    {
        if (Board.BlockAllClick || dock.ModPossession || CardSelect.Count > 0 || !MayTakeFrom(dock)) return false;
        var run = DropRule.CollectPickRun(dock);
        if (run.Count == 0) return false;
        CardSelect.AddRange(run);
        EffectControler.Ins.EndPraise(dock);
        Lift();
        return true;
    }

    /// <summary>Takes the newest card of the ready row into the hand. Returns false if that isn't possible now.</summary>
    public bool PickFromRow(CardControler card)
    {
        var row = DockPackManager.Ins;
        if (Board.BlockAllClick || row.IndexOfReady(card) < 0 || CardSelect.Count > 0 || !MayTakeFrom(row)) return false;
        CardSelect.Add(card);
        Lift();
        row.PreviewTakeCardReady(card);
        return true;
    }

    void Lift()
    {
        var lead = CardSelect[0];
        var pointer = World.Current.Pointer;
        var grasped = CardSelect.FindLast(card => RestsAt(card, pointer.PressedAt));
        m_DragOffset = (grasped != null ? RestOf(grasped) : lead.WorldPosition) - pointer.PressedAt;
        m_LastPointer = pointer.Position;
        m_PickedAt = World.Current.Clock.Time;
        m_CardBelowShows = false;
        m_CardOffsets.Clear();
        m_Behind.Clear();
        foreach (var card in CardSelect)
        {
            m_CardOffsets.Add(RestOf(card) - RestOf(grasped ?? lead));
            m_Behind.Add(card.WorldPosition - Held - m_CardOffsets[^1]);
        }
        for (var i = 0; i < CardSelect.Count; i++)
        {
            CardSelect[i].KillTweens();
            CardSelect[i].SetParent(TableManager.Ins.ObjectCardMove);
            CardSelect[i].Effect.UpCard(true, i, CardSelect.Count);
        }
        if (lead.StateCard == StateCard.Nomarl) lead.Effect.OpenNameTopicHover(lead.GetName());
        AudioControler.Ins.PlayAudio(AudioControler.PickCard, 1);
        AudioControler.Ins.PlayHaptic(HapticType.Emphasis_Medium);
    }

    static Vector2 RestOf(CardControler card) => card.CardInDockReady
        ? DockPackManager.Ins.ListCardready[DockPackManager.Ins.IndexOfReady(card)].WorldPosition
        : card.Dock!.CardP.ToWorld(card.Dock.PlaceOf(card.Dock.ListCard.IndexOf(card)));

    static bool RestsAt(CardControler card, Vector2 point) => CardControler.Covers((point - RestOf(card)) / TableManager.Unit);

    // Dragging

    void UpdateSelectionMove()
    {
        var pointer = World.Current.Pointer.Position;
        var part = (float)Math.Clamp((World.Current.Clock.Time - m_PickedAt) / DataGameManager.Ins.TimeUpCard, 0, 1);
        var squeeze = float.Lerp(1, c_Squeeze, Ease.OutCubic(part));
        var speed = (pointer.X - m_LastPointer.X) / TableManager.Unit / MathF.Max(World.Current.Clock.Delta, 1e-4f);
        for (var i = 0; i < CardSelect.Count; i++)
        {
            CardSelect[i].WorldPosition = Held + m_CardOffsets[i] * squeeze + m_Behind[i] * (1 - Ease.OutCubic(part));
            CardSelect[i].Effect.ApplyCardTilt(speed >= 0, MathF.Abs(speed) * Math.Clamp(1 - .1f * i, 0, 1));
        }
        m_LastPointer = pointer;
    }

    /// <summary>
    /// Finds the place where the cards would be dropped now, and shows the card that they uncover. The hand counts, as the cards may still
    /// lag behind it. The card that the pointer took hold of decides, unless the pointer itself is over a choosier place: an empty dock and
    /// a joker take anything, and a joker may lie anywhere. If neither place takes the cards, that under the lead of the run is tried.
    /// </summary>
    void CheckDockAround()
    {
        if (CardSelect.Count == 0) return;
        var pointer = World.Current.Pointer;
        var place = Held;
        if (DropRule.CardBelow(CardSelect) is { } below) ShowUncovered(below, !below.Contains(place));
        Target = null;
        if (Vector2.Distance(pointer.Position, pointer.PressedAt) < c_Back) return;
        List<Node?> places = [PlaceAt(place), PlaceAt(pointer.Position), PlaceAt(place + c_Squeeze * m_CardOffsets[0])];
        Target = places[..2].Where(Takes).MaxBy(Choosiness) ?? places.Find(Takes) ?? places.Find(dock => dock != null);
    }

    int Choosiness(Node? place) => place is DockTopicControler ? 2
        : place is DockControler { TopCard.StateCard.HasTopic: true } && CardSelect[0].StateCard.HasTopic ? 1 : 0;

    Node? PlaceAt(Vector2 point)
    {
        if (TableManager.Ins.ListDockUnlock.Find(dock => dock.Collider.Contains(point)) is { CanDrop: true } dock) return dock;
        return TableManager.Ins.ListDockTopicUnlock.Find(dock => dock.Collider.Contains(point)) is { } topicDock && IsOpen(topicDock) ? topicDock : null;
    }

    /// <summary>True if cards can be dropped here. While a complete topic is cleared away, only the next title card can.</summary>
    bool IsOpen(DockTopicControler dock) => dock.CanDrop || DropRule.FitsTopicDock(CardSelect, dock);

    void ShowUncovered(CardControler below, bool uncovered)
    {
        if (uncovered == m_CardBelowShows) return;
        m_CardBelowShows = uncovered;
        below.ShowWhole(uncovered, animate: true);
    }
}
