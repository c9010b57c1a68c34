namespace Marrowick;

/// <summary>One card on the board: what it is, where it lies and whether it may be taken. <see cref="Effect"/> draws it.</summary>
public class CardControler : Node
{
    Tween? m_Uncovering;

    public CardControler()
    {
        Effect = Add(new CardEffect(this));
    }

    public CardEffect Effect { get; }

    /// <summary>True if moves and boosters may take the card. Only its dock knows whether a ladybug sits on it.</summary>
    public bool CanLeave => !Hidden && !IsLocked;

    /// <summary>True if the player may pick the card up, also while it still flies or turns.</summary>
    public bool CanClick => CanLeave && !OpensSoon;

    /// <summary>True while the card lies face down in a dock and hasn't been uncovered.</summary>
    public bool Hidden { get; set; }

    /// <summary>True if the card is uncovered but still closed: the deal will turn it soon, or a key is on the way to it.</summary>
    public bool OpensSoon { get; set; }

    /// <summary>True if the card was drawn from the pile and hasn't been played yet.</summary>
    public bool CardInDockReady => Dock == null && DockTopic == null;

    public DockControler? Dock { get; set; }
    public DockTopicControler? DockTopic { get; set; }

    public StateCard StateCard { get; private set; } = StateCard.Nomarl;
    public string? SelectedTopic { get; private set; }
    public string? NameSprite { get; private set; }
    public Look? SelectedSprite { get; private set; }

    /// <summary>Number of cards that complete the topic. Only title cards have it.</summary>
    public int NumberCardTopic { get; private set; }

    public bool OderCard { get; private set; }

    /// <summary>Place in an ordered topic, from 1; 0 otherwise.</summary>
    public int IndexSprite { get; private set; }

    /// <summary>True while the card flies, turns or slides. Undo waits for it.</summary>
    public bool IsMoving => this.IsTweening() || Effect.IsTweening();

    public InfoMode InfoMode { get; } = new();

    /// <summary>True while the card needs keys. Until then it stays face down, also as the top card.</summary>
    public bool IsLocked => InfoMode.Mode == TypeMode.Lock;

    /// <summary>Padlock or key on the card, or null. An opened padlock is gone.</summary>
    public CardMark? Mark { get; private set; }

    public bool Contains(Vector2 world) => Covers(ToLocal(world));

    /// <summary>True if a point at this distance from the middle of a card is still on the card.</summary>
    public static bool Covers(Vector2 fromMiddle) =>
        MathF.Abs(fromMiddle.X) <= TableManager.CardSize.X / 2 && MathF.Abs(fromMiddle.Y) <= TableManager.CardSize.Y / 2;

    /// <summary>Takes a card from the pool and makes it the one in this record, face up and free.</summary>
    public static CardControler Make(DataImportLevel data)
    {
        var card = World.Current.Get<CardPool>().Take();
        card.Become(data);
        return card;
    }

    /// <summary>Turns the card into the one in this record. Its place, lock or key stay.</summary>
    public void Become(DataImportLevel data)
    {
        StateCard = data.StateCard;
        SelectedTopic = data.SelectedTopic;
        NameSprite = data.NameSprite;
        NumberCardTopic = data.NumberCardTopic;
        SelectedSprite = DataGameManager.Ins.GetSprite(data.SelectedTopic, data.NameSprite);
        ApplyOderData(data.TopicOder, data.IndexOder);
        ConvertTopic();
    }

    /// <summary>Puts the card to rest in this place, and stops all its motions.</summary>
    public void LieAt(Vector2 place)
    {
        this.KillTweens();
        Position = place;
        Rotation = 0;
        Zoom = 1;
    }

    /// <summary>Takes the card off the board and returns it to the pool.</summary>
    public void Return()
    {
        this.KillTweens();
        SetParent(null);
        ResetStateCard();
        World.Current.Get<CardPool>().Add(this);
    }

    /// <summary>Returns all cards on this node to the pool. The node must hold nothing but cards.</summary>
    public static void ReturnAll(Node holder)
    {
        for (var i = holder.Children.Count - 1; i >= 0; i--) ((CardControler)holder.Children[i]).Return();
    }

    void ApplyOderData(bool topicOder, int indexOder)
    {
        OderCard = topicOder;
        IndexSprite = topicOder ? indexOder : 0;
    }

    /// <summary>Updates the looks of the card after it has become another one.</summary>
    void ConvertTopic() => Effect.CardRenderP.Renew();

    /// <param name="total">Number of keys that the lock needed at first, if some have already come.</param>
    public void ConfigLockKey(TypeMode mode, TypeModeLockKey color, int count, int? total = null)
    {
        InfoMode.Mode = mode;
        InfoMode.TypeModeLockKey = color;
        InfoMode.NumberLockKey = count;
        InfoMode.MaxNumberLockKey = total ?? count;
        RemoveMarks();
        if (mode == TypeMode.Lock)
        {
            Mark = Effect.CardRenderP.Add(CardMark.Padlock(color));
            Effect.CardRenderP.Chained = true;
            ShowKeysUsed();
        }
        else if (mode == TypeMode.Key) Mark = Effect.CardRenderP.Add(CardMark.Key(color));
    }

    /// <summary>Writes the numbers of used and needed keys on the padlock, as "1/3".</summary>
    public void ShowKeysUsed()
    {
        if (Mark?.Count is { } count) count.Text = $"{InfoMode.MaxNumberLockKey - InfoMode.NumberLockKey}/{InfoMode.MaxNumberLockKey}";
    }

    /// <summary>Removes padlock, chains or key from the card.</summary>
    public void RemoveMarks()
    {
        Mark?.Destroy();
        Mark = null;
        Effect.CardRenderP.Chained = false;
    }

    /// <summary>Shows the whole card, or only what fits on the upper edge of a covered one: its picture, padlock or key.</summary>
    public void ShowWhole(bool whole, bool animate)
    {
        Mark?.Settle(whole, animate);
        if (animate) Effect.ChangeStateIcon(whole);
        else Effect.ChangeStateIconNoAnim(whole);
    }

    /// <summary>Frees a card that isn't covered any more. It turns face up after the delay, in seconds.</summary>
    public void Uncover(float delay)
    {
        Hidden = OpensSoon = false;
        m_Uncovering?.Kill();
        if (!Effect.StateFace) m_Uncovering = Tween.Call(delay, () => Effect.ChangeFace()).Link(this);
    }

    /// <summary>Hides a card that is covered again. A turn that hadn't begun is cancelled.</summary>
    public void Cover()
    {
        m_Uncovering?.Kill();
        Hidden = true;
    }

    void ResetStateCard()
    {
        m_Uncovering?.Kill();
        SetActive(true);
        Position = Vector2.Zero;
        Scale = Vector2.One;
        Angles = Vector3.Zero;
        Layer = null;
        ConfigLockKey(TypeMode.Normal, TypeModeLockKey.Red, 0);
        Hidden = OpensSoon = false;
        Dock = null;
        DockTopic = null;
        Effect.Reset();
    }

    public DataImportLevel ExportData() => new()
    {
        TopicOder = OderCard,
        IndexOder = IndexSprite,
        StateCard = StateCard,
        SelectedTopic = SelectedTopic,
        SelectedSprite = SelectedSprite,
        NameSprite = NameSprite,
        NumberCardTopic = NumberCardTopic,
    };

    /// <summary>Returns the name of the card's topic in the player's language.</summary>
    public string GetName() => DataGameManager.Ins.Getlocalize(SelectedTopic);

    /// <summary>Shakes and flashes the card, because something was refused here.</summary>
    public void EffectBackCard()
    {
        Effect.ShakeCard();
        Effect.EffectHit();
    }
}
