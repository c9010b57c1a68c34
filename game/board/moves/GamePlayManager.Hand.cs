namespace Marrowick;

/// <summary>The player's hand on the board: picks, drags and lets go.</summary>
public sealed partial class GamePlayManager
{
    /// <summary>Held cards lie this much closer together than in their dock.</summary>
    const float c_Squeeze = .5f;

    /// <summary>A swing that was over before its card came to rest still counts for so many seconds.</summary>
    const float c_QuickSwing = .35f;

    /// <summary>A shorter way is a tap.</summary>
    const float c_LeastSwing = 60;

    readonly List<Vector2> m_CardOffsets = [];

    /// <summary>What each card has to catch up with: the finger was ahead of it, or it was still on its way.</summary>
    readonly List<Vector2> m_Behind = [];

    Vector2 m_DragOffset;
    Vector2 m_LastPointer;
    double m_PickedAt;
    double m_HeldAt;
    bool m_PressWaits;
    bool m_CardBelowShows;

    /// <summary>The cards in the player's hand, lowest first. They stay listed in their dock until they are dropped.</summary>
    public List<CardControler> CardSelect { get; } = [];

    /// <summary>The dock under the hand, if it takes cards.</summary>
    public DockControler? DockSelect { get; private set; }

    /// <summary>The topic dock under the hand, when there is no dock.</summary>
    public DockTopicControler? DockTopicSelect { get; private set; }

    bool TakesInput => !BlockAllClick && !UndoRunning && CurrenStateGamePlay == StateGamePlay.Play && currentStep > 0
        && GameManager.Ins.CurrenGameState == GameState.Play && !UIManager.Ins.IsBlockRay;

    protected override void OnFrame()
    {
        var pointer = World.Current.Pointer;
        if (pointer.Down) m_PressWaits = BlockAllClick && !pointer.OverUi;
        if (pointer.Held) m_HeldAt = World.Current.Clock.Time;
        if (!TakesInput) return;
        if (pointer.Count > 1)
        {
            CheckDockAround();
            return;
        }
        if (CardSelect.Count == 0)
        {
            if (pointer.Down) m_PressWaits = !pointer.OverUi && Press();
            else if (m_PressWaits) m_PressWaits = (pointer.Held || IsQuickSwing) && !TryStartSelection();
        }
        if (CardSelect.Count == 0) return;
        UpdateSelectionMove();
        CheckDockAround();
        if (!pointer.Held) EndSelection();
    }

    bool IsQuickSwing => World.Current.Clock.Time < m_HeldAt + c_QuickSwing
        && Vector2.Distance(World.Current.Pointer.Position, World.Current.Pointer.PressedAt) > c_LeastSwing;

    /// <summary>True while the press has found nothing to do: what still moves there is picked as soon as it rests, wherever the finger is by then.</summary>
    bool Press()
    {
        if (!BoosterControler.Ins.EndSuggestion()) return false;
        var drawn = CheckClickPack();
        var picked = !drawn && TryStartSelection();
        if (drawn) AnswerDraw();
        return !drawn && !picked;
    }

    /// <summary>Ends a drag as if the cards were let go over nothing, so that the board can be saved.</summary>
    public void CancelSelectionForSave() => DropOn(null);

    /// <summary>Lets the cards go over this dock or topic dock, wherever the hand is.</summary>
    public void DropOn(DockControler? dock, DockTopicControler? topicDock = null)
    {
        (DockSelect, DockTopicSelect) = (dock, topicDock);
        EndSelection();
    }

    // Picking

    /// <summary>Picks what lies where the press began, if it may be picked; not what flies past above it.</summary>
    bool TryStartSelection()
    {
        var hits = World.Current.HitsAt(World.Current.Pointer.PressedAt, HitLayer.Card);
        if (hits.Count == 0) return false;
        var clicked = (CardControler)(hits.Find(hit => !hit.Owner.IsTweening()) ?? hits[0]).Owner;
        if (clicked.CardInDockReady) return PickFromRow(clicked);
        foreach (var hit in hits)
            if (hit.Owner is CardControler card && card.Dock == clicked.Dock && card.Index > clicked.Index) clicked = card;
        return clicked.Dock != null && clicked.CanClick && PickFromDock(clicked.Dock);
    }

    /// <summary>Takes the run on top of a dock into the hand.</summary>
    public bool PickFromDock(DockControler dock)
    {
        if (!TakesInput || dock.ModPossession || CardSelect.Count > 0) return false;
        var run = DropRule.CollectPickRun(dock);
        if (run.Count == 0) return false;
        CardSelect.AddRange(run);
        ObSever.Notifi("IsCheckDockSelect", dock);
        Lift();
        return true;
    }

    /// <summary>Takes the newest card of the ready row into the hand.</summary>
    public bool PickFromRow(CardControler card)
    {
        var row = DockPackManager.Ins;
        if (!TakesInput || row.IndexOfReady(card) < 0 || row.IsbackCard || row.IsAddCard || CardSelect.Count > 0) return false;
        CardSelect.Add(card);
        Lift();
        row.PreviewTakeCardReady(card);
        return true;
    }

    void Lift()
    {
        var lead = CardSelect[0];
        var pointer = World.Current.Pointer;
        m_DragOffset = RestOf(lead) - pointer.PressedAt;
        m_LastPointer = pointer.Position;
        m_PickedAt = World.Current.Clock.Time;
        m_CardBelowShows = false;
        m_CardOffsets.Clear();
        m_Behind.Clear();
        foreach (var card in CardSelect)
        {
            m_CardOffsets.Add(RestOf(card) - RestOf(lead));
            m_Behind.Add(card.WorldPosition - pointer.Position - m_DragOffset - m_CardOffsets[^1]);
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

    // Dragging

    void UpdateSelectionMove()
    {
        var pointer = World.Current.Pointer.Position;
        var part = (float)Math.Clamp((World.Current.Clock.Time - m_PickedAt) / DataGameManager.Ins.TimeUpCard, 0, 1);
        var squeeze = float.Lerp(1, c_Squeeze, Ease.OutCubic(part));
        var speed = (pointer.X - m_LastPointer.X) / TableManager.Unit / MathF.Max(World.Current.Clock.Delta, 1e-4f);
        for (var i = 0; i < CardSelect.Count; i++)
        {
            CardSelect[i].WorldPosition = pointer + m_DragOffset + m_CardOffsets[i] * squeeze + m_Behind[i] * (1 - Ease.OutCubic(part));
            CardSelect[i].Effect.ApplyCardTilt(speed >= 0, MathF.Abs(speed) * Math.Clamp(1 - .1f * i, 0, 1));
        }
        m_LastPointer = pointer;
    }

    /// <summary>Finds where the cards would land now, and shows what they uncover.</summary>
    void CheckDockAround()
    {
        if (CardSelect.Count == 0) return;
        var place = CardSelect[0].WorldPosition;
        if (CardBelowSelection() is { } below) ShowUncovered(below, !below.ColCard.Contains(place));
        ChooseTarget(place);
        if (CanDrop) return;
        var (dock, topicDock) = (DockSelect, DockTopicSelect);
        ChooseTarget(World.Current.Pointer.Position);
        if (!CanDrop && (dock != null || topicDock != null)) (DockSelect, DockTopicSelect) = (dock, topicDock);
    }

    /// <summary>The lead card decides. A long run hangs high above the finger: where its lead can't land, the finger gets a say.</summary>
    void ChooseTarget(Vector2 place)
    {
        var dock = TableManager.Ins.ListDockUnlock.Find(dock => dock.Collider.Contains(place));
        DockSelect = dock is { CanDrop: true, ModPossession: false } ? dock : null;
        var topicDock = DockSelect == null ? TableManager.Ins.ListDockTopicUnlock.Find(dock => dock.Collider.Contains(place)) : null;
        var isFree = topicDock != null && (topicDock.CanDrop || topicDock.Anim.IsClosing && DropRule.FitsTopicDock(CardSelect, topicDock));
        DockTopicSelect = isFree ? topicDock : null;
    }

    /// <summary>The card of their dock that lies right under the held ones.</summary>
    CardControler? CardBelowSelection()
    {
        var cards = CardSelect[0].Dock?.ListCard;
        return cards != null && cards.Count > CardSelect.Count ? cards[^(CardSelect.Count + 1)] : null;
    }

    void ShowUncovered(CardControler below, bool uncovered)
    {
        if (uncovered == m_CardBelowShows) return;
        m_CardBelowShows = uncovered;
        if (below.InfoMode.Mode == TypeMode.Lock) below.ChangeSizeLock(uncovered, true);
        else below.Effect.ChangeStateIcon(uncovered);
        if (below.InfoMode.Mode == TypeMode.Key) below.ChangeSizeKey(uncovered, true);
    }
}
