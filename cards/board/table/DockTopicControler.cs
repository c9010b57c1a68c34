namespace Marrowick;

/// <summary>The place where the cards of one topic come together, until the topic is complete.</summary>
public sealed partial class DockTopicControler : Node
{
    /// <summary>Number of collected cards whose edges can be seen under the title card.</summary>
    const int c_EdgesShown = 2;
    const float c_EdgeStep = -.065f;
    const float c_Sinking = .14f;

    Tween? m_Refusal;

    public DockTopicControler(bool isBonus = false)
    {
        Add(new GroundPlate(5, theme => m_Sign is { ActiveSelf: true } || LockGlassAnim is { ActiveSelf: true } ? theme.DockWithoutMark : theme.Dock));
        if (isBonus) m_Sign = Add(new BonusSign());
        CardP = Add(new Node { Name = "Cards" });
        Anim = Add(new AnimEndTopic());
        Collider = new HitBox(this) { Size = TableManager.CardSize };
    }

    /// <summary>False while a complete topic is cleared away.</summary>
    public bool CanDrop => !Anim.IsClosing;

    /// <summary>Cards in the order of their arrival, the title card first. All that the dock knows of its topic is read off them.</summary>
    public List<CardControler> ListCardInDock { get; } = [];

    CardControler? Title => ListCardInDock.Find(card => card.StateCard == StateCard.Icon);

    public Topic? TopicIndock => ListCardInDock is [var first, ..] ? DataGameManager.Ins.GetTopicByname(first.SelectedTopic) : null;
    public bool HasTopic => !string.IsNullOrEmpty(TopicIndock?.TopicName);

    /// <summary>Number of cards that the topic needs, or 0 without a topic.</summary>
    public int MaxNumberTopic => Title?.NumberCardTopic ?? 0;

    /// <summary>Number of collected cards, without the title card.</summary>
    public int CurrenNamberTopic => ListCardInDock.Count(card => card.StateCard != StateCard.Icon);

    /// <summary>True if no card of the topic is missing. Its box closes when the last one has landed.</summary>
    public bool IsComplete => MaxNumberTopic > 0 && CurrenNamberTopic == MaxNumberTopic;

    /// <summary>True if the dock holds cards that must come in order.</summary>
    public bool OderTopicPlace => ListCardInDock.Exists(card => card.OderCard);

    /// <summary>Highest order index of the collected cards.</summary>
    public int IndexOderTopicPlace =>
        ListCardInDock.Where(card => card.StateCard == StateCard.Nomarl).Select(card => card.IndexSprite).DefaultIfEmpty().Max();

    /// <summary>Number of collected cards that are still flying here.</summary>
    public int Flying { get; set; }

    public int Landed => CurrenNamberTopic - Flying;

    /// <summary>Number of cards that came with the title card. Its label counts them from the start, also while they fly.</summary>
    public int Brought { get; set; }

    /// <summary>Tweens of the cards that fly here from the hand.</summary>
    public List<Tween> Flights { get; } = [];

    public Node CardP { get; }
    public HitBox Collider { get; }
    public AnimEndTopic Anim { get; }

    /// <summary>True while ice covers the dock: it takes only cards from the ready row, for the topic that it already has.</summary>
    public bool LockGlass => NumberLockGlass > 0;

    public int MaxNumberLockGlass { get; set; }
    public int NumberLockGlass { get; set; }
    public AnimLockGlass? LockGlassAnim { get; set; }

    /// <summary>Books a card as collected here, even if it still has to fly.</summary>
    public void Collect(CardControler card)
    {
        ListCardInDock.Add(card);
        card.Dock = null;
        card.DockTopic = this;
    }

    /// <summary>Takes these cards out of the dock's list, as if they had never come. Without its title card the dock is free.</summary>
    public void GiveBack(List<CardControler> cards)
    {
        foreach (var card in cards)
            if (ListCardInDock.Remove(card)) card.DockTopic = null;
        if (Title == null) Free();
    }

    /// <summary>True if these cards would complete the topic: all that are missing, or the title card with all of its cards.</summary>
    public bool CompletesWith(List<CardControler> cards) => cards.Find(card => card.StateCard == StateCard.Icon) is { } title
        ? title.NumberCardTopic == cards.Count - 1
        : MaxNumberTopic > 0 && CurrenNamberTopic + cards.Count == MaxNumberTopic;

    /// <summary>Makes the dock free: it forgets its topic and its cards. What the screen shows of them is left to the caller.</summary>
    public void Free()
    {
        ListCardInDock.Clear();
        Flights.Clear();
        Flying = Brought = 0;
    }

    /// <summary>Adds the cards that a new level or a saved board starts with, the title card first.</summary>
    public void TakeStartCards(List<CardControler> cards)
    {
        foreach (var card in cards)
        {
            Collect(card);
            card.SetParent(CardP, keepWorld: false);
        }
        Restack();
    }

    /// <summary>Restores the cards and the ice of a saved board.</summary>
    public void Restore(DockTopicState state)
    {
        TakeStartCards(state.ListCardInDock.ConvertAll(card => CardControler.Make(card.Data!)));
        if (!state.LockGlass) return;
        MaxNumberLockGlass = state.MaxNumberLockGlass;
        TableManager.Ins.Freeze(this, state.NumberLockGlass);
    }

    /// <summary>Lets a landed card sink into the title card, and lays it under that card.</summary>
    public void Rest(CardControler card)
    {
        card.LieAt(Vector2.Zero);
        if (World.Current.Watched)
        {
            card.ScaleTo(.84f, c_Sinking).Ease(Ease.InQuad);
            card.FadeTo(0, c_Sinking).Ease(Ease.InQuad).OnDone(() => LieBelow(card))
                .OnKill(() => (card.Alpha, card.Layer, card.Effect.CardRenderP.Glows) = (1, null, false));
        }
        Restack();
    }

    void LieBelow(CardControler card)
    {
        card.LieAt(Vector2.Zero);
        card.ToBack();
        Restack();
    }

    /// <summary>Lets the cards here swell or shrink and spring back, because something has landed.</summary>
    public void Bump(float by)
    {
        CardP.KillTweens();
        CardP.Position = Vector2.Zero;
        CardP.Zoom = 1;
        CardP.PunchScale(by, .22f, 9, .6f);
    }

    /// <summary>Lays the title card on top. Of the landed cards only the edges of the first ones can be seen.</summary>
    public void Restack()
    {
        var depth = 0;
        foreach (var card in ListCardInDock)
        {
            if (card.StateCard == StateCard.Icon || card.Parent != CardP || card.IsTweening()) continue;
            depth++;
            if (depth <= c_EdgesShown) card.Position = new Vector2(0, c_EdgeStep * depth);
            card.ToBack();
            card.SetActive(depth <= c_EdgesShown);
        }
        Title?.Effect.ShowCount(Math.Max(Landed, Brought), MaxNumberTopic);
    }

    /// <summary>Shakes the dock, because the cards don't belong here.</summary>
    public void AninDontSameTopic()
    {
        m_Refusal?.Kill();
        m_Refusal = this.ShakeMove(.5f, new Vector2(.35f, 0), 23, 37);
    }

    /// <summary>Removes topic, cards and ice, and returns the cards to the pool.</summary>
    public void Clear()
    {
        this.Rest();
        Layer = null;
        CardControler.ReturnAll(CardP);
        Free();
        MaxNumberLockGlass = NumberLockGlass = 0;
        Anim.ResetInitialState();
        LockGlassAnim?.Destroy();
        LockGlassAnim = null;
    }
}
