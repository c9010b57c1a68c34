namespace Marrowick;

/// <summary>The place where the cards of one topic come together, until the topic is complete.</summary>
public sealed partial class DockTopicControler : Node
{
    public DockTopicControler()
    {
        DockRender = Add(new DockPlate { IsTopic = true });
        CardP = Add(new Node { Name = "Cards" });
        Anim = Add(new AnimEndTopic());
        Collider = Attach(new HitBox { Layer = HitLayer.Dock, Size = TableManager.CardSize });
    }

    /// <summary>Also false while a complete topic is cleared away.</summary>
    public bool CanDrop { get; set; } = true;

    public Topic? TopicIndock { get; set; }
    public bool HasTopic => !string.IsNullOrEmpty(TopicIndock?.TopicName);

    /// <summary>Cards that the topic needs; 0 without a topic.</summary>
    public int MaxNumberTopic { get; set; }

    /// <summary>Cards collected, the title card not counted.</summary>
    public int CurrenNamberTopic { get; set; }

    /// <summary>In the order of their arrival, the title card first.</summary>
    public List<CardControler> ListCardInDock { get; } = [];

    public Node CardP { get; }
    public HitBox Collider { get; }
    public DockPlate DockRender { get; }
    public AnimEndTopic Anim { get; }

    /// <summary>Under ice: nothing can be dropped here.</summary>
    public bool LockGlass { get; set; }

    public int MaxNumberLockGlass { get; set; }
    public int NumberLockGlass { get; set; }
    public AnimLockGlass? LockGlassAnim { get; set; }

    /// <summary>Holds cards that must come in order.</summary>
    public bool OderTopicPlace { get; set; }

    /// <summary>The highest order index that has arrived.</summary>
    public int IndexOderTopicPlace { get; set; }

    /// <summary>This is the extra dock, and it is still for sale.</summary>
    public bool DockBonus { get; set; }

    /// <summary>Its sale waits: a tutorial runs, or the offer is open already.</summary>
    public bool BlockBuyBonus { get; set; }

    /// <summary>Takes over the topic and order of an arriving card.</summary>
    public void AddTopic(CardControler card)
    {
        TopicIndock = card.Info.topic;
        if (card.StateCard == StateCard.Icon)
        {
            IndexOderTopicPlace = 0;
            OderTopicPlace = card.OderCard;
        }
        else if (card.StateCard == StateCard.Nomarl && card.OderCard)
        {
            OderTopicPlace = true;
            IndexOderTopicPlace = Math.Max(IndexOderTopicPlace, card.IndexSprite);
        }
    }

    public void ResetOderPlace()
    {
        OderTopicPlace = false;
        IndexOderTopicPlace = 0;
    }

    public void RecalculateOderPlace()
    {
        ResetOderPlace();
        foreach (var card in ListCardInDock)
        {
            if (!card.OderCard) continue;
            OderTopicPlace = true;
            if (card.StateCard == StateCard.Nomarl) IndexOderTopicPlace = Math.Max(IndexOderTopicPlace, card.IndexSprite);
        }
    }

    /// <summary>Lays cards in that were here from the start: of a new level or of a saved board.</summary>
    public void TakeStartCards(List<CardControler> cards)
    {
        foreach (var card in cards)
        {
            card.SetParent(CardP, keepWorld: false);
            card.DockTopic = this;
            card.CanClick = false;
            card.ColCard.Enabled = false;
            ListCardInDock.Add(card);
        }
        if (cards.Count == 0) return;
        TopicIndock = cards[0].Info.topic;
        MaxNumberTopic = cards[0].NumberCardTopic;
        CurrenNamberTopic = cards.Count(card => card.StateCard == StateCard.Nomarl);
        RecalculateOderPlace();
        ShowCount(CurrenNamberTopic);
    }

    /// <summary>Writes "3/8" on the title card.</summary>
    public void ShowCount(int collected) { }

    /// <summary>Empty, free and without ice, its cards back in the pool.</summary>
    public void Clear() { }

    /// <summary>Shakes its head: the cards don't belong here.</summary>
    public void AninDontSameTopic() =>
        this.ShakeMove(.5f, new Vector2(.35f, 0), 23, 37);

    /// <summary>The extra dock was bought: its lock opens, then the action runs.</summary>
    public void UnlockDock(Action? actionEnd) => actionEnd?.Invoke();

    /// <summary>For sale again.</summary>
    public void ResetDock() { }
}
