namespace Marrowick;

/// <summary>One card on the board: what it is, where it lies and whether it may be taken. Its looks are <see cref="Effect"/>'s.</summary>
public class CardControler : Node
{
    Tween? m_Uncovering;

    public CardControler()
    {
        Effect = Add(new CardEffect(this));
    }

    public CardEffect Effect { get; }

    /// <summary>Nothing holds it where it lies: moves and boosters may take it. Whether a ladybug sits on it, its dock tells.</summary>
    public bool CanLeave => !Hidden && !IsLocked;

    /// <summary>The hand may take it, also while it still flies or turns.</summary>
    public bool CanClick => CanLeave && !OpensSoon;

    /// <summary>Face down in a dock and not uncovered yet.</summary>
    public bool Hidden { get; set; }

    /// <summary>Uncovered, but the deal has yet to turn it, or a key is on the way to it.</summary>
    public bool OpensSoon { get; set; }

    /// <summary>Drawn from the pile and not played yet.</summary>
    public bool CardInDockReady => Dock == null && DockTopic == null;

    public DockControler? Dock { get; set; }
    public DockTopicControler? DockTopic { get; set; }

    public StateCard StateCard { get; private set; } = StateCard.Nomarl;
    public string? SelectedTopic { get; private set; }
    public string? NameSprite { get; private set; }
    public Look? SelectedSprite { get; private set; }

    /// <summary>On a title card: how many cards complete its topic.</summary>
    public int NumberCardTopic { get; private set; }

    public bool OderCard { get; private set; }

    /// <summary>Place in an ordered topic, from 1; 0 otherwise.</summary>
    public int IndexSprite { get; private set; }

    /// <summary>Flies, turns or slides: undo waits for it.</summary>
    public bool IsMoving => this.IsTweening() || Effect.IsTweening();

    public InfoMode InfoMode { get; } = new();

    /// <summary>Face down until its keys have come, also as the top card.</summary>
    public bool IsLocked => InfoMode.Mode == TypeMode.Lock;

    /// <summary>Its padlock, until that is open, or its key.</summary>
    public CardMark? Mark { get; private set; }

    public bool Contains(Vector2 world) => Covers(ToLocal(world));

    /// <summary>The distance from a card's middle is still on the card.</summary>
    public static bool Covers(Vector2 fromMiddle) =>
        MathF.Abs(fromMiddle.X) <= TableManager.CardSize.X / 2 && MathF.Abs(fromMiddle.Y) <= TableManager.CardSize.Y / 2;

    /// <summary>A card from the pool, built from its record, face up and free.</summary>
    public static CardControler Make(DataImportLevel data)
    {
        var card = World.Current.Get<CardPool>().Take();
        card.Become(data);
        return card;
    }

    /// <summary>Shows what this record says. Its place, lock or key stay.</summary>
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

    /// <summary>At rest in this place, whatever it was doing.</summary>
    public void LieAt(Vector2 place)
    {
        this.KillTweens();
        Position = place;
        Rotation = 0;
        Zoom = 1;
    }

    /// <summary>Off the board, back to the pool.</summary>
    public void Return()
    {
        this.KillTweens();
        SetParent(null);
        ResetStateCard();
        World.Current.Get<CardPool>().Add(this);
    }

    /// <summary>Nothing but cards lies on this node: all of them go.</summary>
    public static void ReturnAll(Node holder)
    {
        for (var i = holder.Children.Count - 1; i >= 0; i--) ((CardControler)holder.Children[i]).Return();
    }

    void ApplyOderData(bool topicOder, int indexOder)
    {
        OderCard = topicOder;
        IndexSprite = topicOder ? indexOder : 0;
    }

    /// <summary>Looks like what it is now.</summary>
    void ConvertTopic() => Effect.CardRenderP.Renew();

    /// <param name="total">Keys that the lock needed at first, if some have come already.</param>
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

    /// <summary>Writes "1/3" on the padlock: keys that came and keys needed.</summary>
    public void ShowKeysUsed()
    {
        if (Mark?.Count is { } count) count.Text = $"{InfoMode.MaxNumberLockKey - InfoMode.NumberLockKey}/{InfoMode.MaxNumberLockKey}";
    }

    /// <summary>No lock, chains or key to be seen any more.</summary>
    public void RemoveMarks()
    {
        Mark?.Destroy();
        Mark = null;
        Effect.CardRenderP.Chained = false;
    }

    /// <summary>All of the card can be seen, or only its upper edge: picture, padlock and key find room there.</summary>
    public void ShowWhole(bool whole, bool animate)
    {
        Mark?.Settle(whole, animate);
        if (animate) Effect.ChangeStateIcon(whole);
        else Effect.ChangeStateIconNoAnim(whole);
    }

    /// <summary>Nothing lies on it any more: it can be taken, and turns face up after a moment.</summary>
    public void Uncover(float delay)
    {
        Hidden = OpensSoon = false;
        m_Uncovering?.Kill();
        if (!Effect.StateFace) m_Uncovering = Tween.Call(delay, () => Effect.ChangeFace()).Link(this);
    }

    /// <summary>Something lies on it again; a turn that had not begun doesn't come any more.</summary>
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

    /// <summary>The topic in the player's language.</summary>
    public string GetName() => DataGameManager.Ins.Getlocalize(SelectedTopic);

    /// <summary>Shakes and flashes: something was refused here.</summary>
    public void EffectBackCard()
    {
        Effect.ShakeCard();
        Effect.EffectHit();
    }
}
