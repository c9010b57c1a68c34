namespace Marrowick;

/// <summary>One column of cards. To move cards, change the children of <see cref="CardP"/>, then call <see cref="SetupDock"/>.</summary>
public sealed class DockControler : Node
{
    const float c_MoveTime = .2f;
    const float c_ReturnTime = .36f;

    /// <summary>Number of cards in an open pile whose edges can be seen.</summary>
    const int c_StackEdges = 5;
    const float c_StackStep = .07f;

    /// <summary>Height of a hidden card that can be seen even in the longest column, in units of the board.</summary>
    const float c_LeastOfHidden = .28f;

    /// <summary>How far below the column a card may be dropped and still belong to it, in units of the board.</summary>
    const float c_Below = .5f;

    const float c_GatherTime = .4f;

    readonly DockStack m_Stack;
    Tween? m_Settling, m_Gathering;
    bool m_IsGathered;

    public DockControler()
    {
        Add(new GroundPlate(0, static theme => theme.Column));
        GrassSprite = Add(new Image(new Meadow(), CardBody.Width, CardBody.Height) { Zoom = 1 / TableManager.Unit, Alpha = 0 });
        CardP = Add(new Node { Name = "Cards" });
        m_Stack = Add(new DockStack());
        Collider = new HitBox(this);
        UpdateCollider();
    }

    /// <summary>Cards of the column, bottom card first. The last one is the top card.</summary>
    public List<CardControler> ListCard { get; } = [];

    public Node CardP { get; }
    public HitBox Collider { get; }

    /// <summary>Distance to the next column and to the row above: the drop areas touch, so that no card falls between them.</summary>
    public Vector2 Pitch { get; set; } = TableManager.CardSize;

    /// <summary>Grass that grows around the cards while the ladybug sits on this column.</summary>
    public Image GrassSprite { get; }

    /// <summary>True while the ladybug occupies this column: no card can be taken or dropped.</summary>
    public bool ModPossession { get; private set; }

    public bool CanDrop => !ModPossession;

    /// <summary>True for an open pile: all cards lie face up, and only the top one can be taken.</summary>
    public bool StackCard { get; set; }

    /// <summary>True if the last card of an open pile has just left. It is now an ordinary column, unless that move is undone.</summary>
    public bool WasStack { get; private set; }

    public CardControler? TopCard => ListCard.Count > 0 ? ListCard[^1] : null;

    /// <summary>Returns where the card of this index rests, in the space of <see cref="CardP"/>.</summary>
    public Vector2 PlaceOf(int index)
    {
        if (m_IsGathered) return Vector2.Zero;
        var depth = StackCard ? c_StackStep * Math.Min(index, c_StackEdges) : DepthOf(index);
        return new Vector2(0, -depth);
    }

    /// <summary>
    /// Returns how far below the first card the card of this index lies. In a long column the hidden cards, which lie at the bottom, move
    /// closer together first. Those with a key or padlock keep their room, also after the padlock has opened: no card moves because of it.
    /// </summary>
    float DepthOf(int index)
    {
        var step = DataGameManager.Ins.DistansCardIndock;
        var room = TableManager.ColumnRoom;
        var covered = Math.Max(0, ListCard.Count - 1);
        var hidden = CountHidden(covered);
        var open = covered - hidden;
        var hiddenStep = Math.Clamp((room - open * step) / Math.Max(1, hidden), c_LeastOfHidden, step);
        var openStep = MathF.Min(step, (room - hidden * hiddenStep) / Math.Max(1, open));
        var below = CountHidden(Math.Min(index, covered));
        return below * hiddenStep + (index - below) * openStep;

        int CountHidden(int cards) => ListCard.Take(cards).Count(IsPlainBack);

        static bool IsPlainBack(CardControler card) => card is { Hidden: true, InfoMode: { Mode: TypeMode.Normal, MaxNumberLockKey: 0 } };
    }

    /// <summary>Lays the cards out again when the room for the column has changed. Cards in flight land at once.</summary>
    public void Respace()
    {
        for (var i = 0; i < ListCard.Count; i++)
            if (ListCard[i].Parent == CardP) Place(ListCard[i], i, DockSetupMode.Normal, skipAnimation: true);
        UpdateCollider();
    }

    /// <summary>Adds the cards of a new level, all face down but the top one.</summary>
    public void Fill(List<DataImportLevel> cards, List<DataCardLockKey> locksAndKeys)
    {
        foreach (var data in cards) Add(data, isOpen: false);
        foreach (var mode in locksAndKeys)
            if (mode.IndexCard < ListCard.Count) ListCard[mode.IndexCard].ConfigLockKey(mode.Mode, mode.TypeModeLockKey, mode.NumberLockKey);
        SetupDock(DockSetupMode.Normal, true);
    }

    /// <summary>Adds the cards of a saved board. They are laid out later, when locks and keys are restored, too.</summary>
    public void Restore(DockState state)
    {
        StackCard = state.StackCard;
        foreach (var saved in state.ListCardInDock) Add(saved.Data!, saved.Open);
    }

    void Add(DataImportLevel data, bool isOpen)
    {
        var card = CardControler.Make(data);
        card.Hidden = !isOpen;
        card.Effect.ChangeFaceInstant(isOpen);
        card.SetParent(CardP, keepWorld: false);
        ListCard.Add(card);
    }

    /// <summary>Lays out the cards under <see cref="CardP"/>. A hidden top card turns face up, and a key there is used.</summary>
    public void SetupDock(DockSetupMode mode, bool skipAnimation)
    {
        ListCard.Clear();
        foreach (var child in CardP.Children) ListCard.Add((CardControler)child);
        WasStack = StackCard && ListCard.Count == 0;
        if (WasStack) StackCard = false;
        for (var i = 0; i < ListCard.Count; i++)
        {
            var card = ListCard[i];
            var isTop = i == ListCard.Count - 1;
            card.Dock = this;
            if (isTop && card.Hidden) Uncover(card, mode, skipAnimation);
            Dress(card, isTop, skipAnimation);
            Place(card, i, mode, skipAnimation);
        }
        m_Stack.Show(StackCard ? ListCard.Count : 0, PlaceOf(ListCard.Count - 1));
        UpdateCollider();
        Settle(mode, skipAnimation);
        if (!skipAnimation) GamePlayManager.TriggerKeyIfNeeded(TopCard);
    }

    /// <summary>Turns a card face up, unless it is locked or in an open pile.</summary>
    void Uncover(CardControler card, DockSetupMode mode, bool skipAnimation)
    {
        if (card.IsLocked || StackCard) return;
        if (skipAnimation) card.Effect.ChangeFaceInstant(true);
        card.Uncover(mode == DockSetupMode.Normal ? c_MoveTime : 0);
    }

    void Dress(CardControler card, bool isTop, bool skipAnimation)
    {
        if (StackCard)
        {
            card.Hidden = false;
            card.Effect.ChangeFaceInstant(true);
            card.Effect.ActiveShadowFaceACard(!isTop, !skipAnimation);
        }
        card.ShowWhole(isTop || StackCard, !skipAnimation);
    }

    void Place(CardControler card, int index, DockSetupMode mode, bool skipAnimation)
    {
        var place = PlaceOf(index);
        var isDropped = mode == DockSetupMode.Normal && card.Effect.StateUp;
        if (skipAnimation) card.LieAt(place);
        else if (mode == DockSetupMode.BackFromSelect && !StackCard) Wave(card, index, place);
        else if (isDropped || card.Position != place || card.Zoom != 1 || card.IsTweening()) Slide(card, place, isDropped);
    }

    /// <summary>Moves a card to its place. It lands with a bump if it was in the hand or comes from far away.</summary>
    static void Slide(CardControler card, Vector2 place, bool isDropped)
    {
        isDropped |= Vector2.DistanceSquared(card.Position, place) > .36f;
        card.KillTweens();
        card.Rotation = 0;
        var slide = card.MoveTo(place, c_MoveTime);
        if (isDropped) slide.Ease(Ease.OutCubic).OnDone(card.Effect.Land);
        card.ScaleTo(1, c_MoveTime);
    }

    /// <summary>Moves a card that comes back to the column: it rises a little, then drops into place. Upper cards go first.</summary>
    void Wave(CardControler card, int index, Vector2 place)
    {
        card.KillTweens();
        card.Rotation = 0;
        var part = index / MathF.Max(1, ListCard.Count - 1);
        var (pause, rise) = ((ListCard.Count - 1 - index) * .05f, .25f - .08f * part);
        new Sequence().Wait(pause)
            .Append(card.MoveTo(place + new Vector2(0, .25f + .4f * part), rise))
            .Join(card.ScaleTo(1, .2f))
            .Append(card.MoveTo(place, .18f).Ease(Ease.InQuad))
            .On(card);
        if (card != TopCard && (IsAfar(index) || IsAfar(index + 1))) ShowWhole(card, pause + .4f * rise);
    }

    /// <summary>True if the card at this index is still on its way back here.</summary>
    bool IsAfar(int index) => Vector2.Distance(ListCard[index].Position, PlaceOf(index)) > TableManager.CardSize.X / 2;

    /// <summary>Shows the whole face of a card for some seconds, while it or the cards above it are still on their way back.</summary>
    public void ShowWhole(CardControler card, float seconds = c_MoveTime)
    {
        if (StackCard) return;
        card.Effect.ChangeStateIconNoAnim(true);
        Tween.Call(seconds, () =>
        {
            if (card.Dock == this && card != TopCard && card != CardP.Children.LastOrDefault()) card.Effect.ChangeStateIcon(false);
        }).Link(this);
    }

    /// <summary>Keeps the dock above its neighbours until its cards rest, then updates the labels.</summary>
    void Settle(DockSetupMode mode, bool skipAnimation)
    {
        m_Settling?.Kill();
        if (skipAnimation)
        {
            SetTextNumberTopic();
            return;
        }
        if (mode != DockSetupMode.LastOnly) Layer = Layers.Resting;
        m_Settling = Tween.Call(mode == DockSetupMode.BackFromSelect ? c_ReturnTime : c_MoveTime, () =>
        {
            Layer = null;
            SetTextNumberTopic();
        }).Link(this);
    }

    /// <summary>Writes on each title card how many cards move with it: those of its topic that lie open right below it.</summary>
    void SetTextNumberTopic()
    {
        for (var i = 0; i < ListCard.Count; i++)
        {
            var card = ListCard[i];
            if (card.StateCard != StateCard.Icon) continue;
            var movesAlone = card.Hidden || StackCard;
            card.Effect.ShowCount(movesAlone ? 0 : CountBelow(i), card.NumberCardTopic);
        }
    }

    int CountBelow(int index)
    {
        var count = 0;
        for (var i = index - 1; i >= 0; i--)
        {
            var card = ListCard[i];
            if (!card.CanLeave || !card.StateCard.HasTopic || card.SelectedTopic != ListCard[index].SelectedTopic) break;
            count++;
        }
        return count;
    }

    /// <summary>Fits the drop area around the column as it rests.</summary>
    public void UpdateCollider()
    {
        var lowest = ListCard.Count == 0 ? 0 : PlaceOf(ListCard.Count - 1).Y;
        var (top, bottom) = (Pitch.Y / 2, lowest - TableManager.CardSize.Y / 2 - c_Below);
        Collider.Size = new Vector2(Pitch.X, top - bottom);
        Collider.Offset = new Vector2(0, (top + bottom) / 2);
    }

    /// <summary>Reserves the column for the ladybug, which is on its way. When it lands, the cards gather into one pile.</summary>
    public void ModPossessionDock()
    {
        ModPossession = true;
        m_Gathering = Tween.Call(LadybugControler.FlyTime - c_GatherTime, Gather).Link(this);
    }

    public void UnlockModPossessionDock()
    {
        ModPossession = false;
        m_Gathering?.Kill();
        if (m_IsGathered) Gather();
    }

    /// <summary>Gathers the cards into one pile for the ladybug, or spreads them again.</summary>
    void Gather()
    {
        m_IsGathered = ModPossession;
        for (var i = 0; i < ListCard.Count; i++)
        {
            ListCard[i].KillTweens();
            ListCard[i].MoveTo(PlaceOf(i), c_GatherTime).Ease(Ease.InOutBack);
        }
        GrassSprite.FadeTo(m_IsGathered ? 1 : 0, .2f).Delay(.2f);
        UpdateCollider();
    }

    /// <summary>Removes all cards and modes, ready for the next level.</summary>
    public void Clear()
    {
        m_Settling?.Kill();
        m_Gathering?.Kill();
        CardControler.ReturnAll(CardP);
        ListCard.Clear();
        StackCard = WasStack = ModPossession = m_IsGathered = false;
        Layer = null;
        m_Stack.SetActive(false);
        GrassSprite.KillTweens();
        GrassSprite.Alpha = 0;
        UpdateCollider();
    }
}
