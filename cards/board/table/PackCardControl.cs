namespace Marrowick;

/// <summary>The draw pile. It keeps its cards as records; only a drawn card becomes an object.</summary>
public sealed class PackCardControl : Singleton<PackCardControl>
{
    /// <summary>Seconds after its last card until an empty pile can be filled up again.</summary>
    const float c_ShuffleDelay = .9f;
    const float c_FlyTime = .35f;

    /// <summary>Seconds between two cards that fly onto the pile. Many follow closer, so that nobody waits long for the next one.</summary>
    const float c_BetweenCards = .08f;
    const float c_LongestWait = .9f;

    readonly Node m_Flying;
    Tween? m_AllowsShuffle;

    public PackCardControl()
    {
        Position = new Vector2(5.55f, -7.129f);
        Add(new GroundPlate(700, 300, static theme => theme.ReadyRow) { Position = new Vector2(-3.286f, 0) });
        Pile = Add(new PackPile());
        DockPackManger = Add(new DockPackManager { Position = new Vector2(-3.314f, 0) });
        m_Flying = Add(new Node { Name = "Flying" });
        Collider = new HitBox(this) { Size = PackPile.Size };
    }

    public DockPackManager DockPackManger { get; }
    public PackPile Pile { get; }
    public HitBox Collider { get; }

    /// <summary>Cards left in the pile, the next one first.</summary>
    public List<DataImportLevel> ListData { get; set; } = [];

    /// <summary>True if a tap may fill an empty pile up again.</summary>
    public bool CanShuffle { get; set; }

    /// <summary>True while cards fly back to the pile.</summary>
    public bool IsShuffling { get; private set; }

    /// <summary>Shows as many backs as cards are left, and their number.</summary>
    public void UpdateNumberCount()
    {
        Pile.Show(ListData.Count);
        Pile.PulseCount();
    }

    /// <summary>Turns the next card over into the ready row.</summary>
    public void SpawnBaseCard()
    {
        var card = CardControler.Make(ListData[0]);
        card.SetParent(m_Flying, keepWorld: false);
        card.WorldPosition = Pile.Top;
        card.Effect.ChangeFaceInstant(false);
        card.Effect.ChangeFaceIn(DockPackManager.c_DrawTime, sound: false);
        DockPackManger.AddCardSingle(card);
        ListData.RemoveAt(0);
        UpdateNumberCount();
        AllowShuffleSoon();
    }

    /// <summary>Allows an empty pile to be filled up again after a moment. Called when a card has left the pile.</summary>
    public void AllowShuffleSoon()
    {
        if (ListData.Count > 0) return;
        m_AllowsShuffle?.Kill();
        m_AllowsShuffle = Tween.Call(c_ShuffleDelay, () => CanShuffle = ListData.Count == 0, real: true);
    }

    protected override void OnFrame() => Pile.OffersShuffle = OffersShuffle;

    /// <summary>True if a tap fills the empty pile up again.</summary>
    public bool OffersShuffle => CanShuffle && ListData.Count == 0 && DockPackManger.ListCardready[0].CardReady != null;

    /// <summary>True if a tap draws a card or fills the pile up. At a level's end nothing may be left for either.</summary>
    public bool Gives => ListData.Count > 0 || OffersShuffle;

    /// <summary>Fills the empty pile with all drawn cards, in the order they were drawn. Returns false if it isn't possible now.</summary>
    public bool ShuffleDeckEvent()
    {
        var level = GamePlayManager.Ins;
        if (!OffersShuffle || level.BlockAllClick || level.Hand.CardSelect.Count > 0 || level.Lessons.Only != null) return false;
        CommadBoosterUndo.Ins.RecordShuffle();
        IsShuffling = true;
        CanShuffle = false;
        var cards = DockPackManger.TakeAll();
        ListData.AddRange(cards.Select(card => card.ExportData()));
        cards.Reverse();
        FlyOntoPile(cards, () =>
        {
            Pile.Bounce();
            IsShuffling = false;
        });
        return true;
    }

    /// <summary>Lets cards fly onto the pile and turn over, one by one. After that they are only records again.</summary>
    public void FlyOntoPile(List<CardControler> cards, Action? done = null)
    {
        var below = ListData.Count - cards.Count;
        var landed = 0;
        var pause = Math.Min(c_BetweenCards, c_LongestWait / cards.Count);
        for (var i = 0; i < cards.Count; i++)
        {
            var card = cards[i];
            card.SetParent(m_Flying);
            card.SetActive(true);
            card.ToBack();
            card.KillTweens();
            card.MoveTo(PackPile.TopOf(below + i + 1), c_FlyTime).Delay(i * pause)
                .OnStart(() => card.Effect.ChangeFaceIn(c_FlyTime))
                .OnDone(() =>
                {
                    card.Return();
                    landed++;
                    Pile.Show(Math.Min(below + landed, ListData.Count)); // some may have been drawn again meanwhile
                });
        }
        Tween.Call(pause * cards.Count + c_FlyTime, () =>
        {
            UpdateNumberCount();
            done?.Invoke();
        }).LinkActive(this);
    }

    /// <summary>Puts a card unseen on the pile, to fly from there to its place.</summary>
    public void Deal(CardControler card)
    {
        card.SetParent(m_Flying, keepWorld: false);
        card.WorldPosition = Pile.Top;
        card.SetActive(false);
    }

    /// <summary>Removes all cards, ready for the next level.</summary>
    public void Clear()
    {
        IsShuffling = false;
        m_AllowsShuffle?.Kill();
        CanShuffle = false;
        ListData.Clear();
        DockPackManger.Clear();
        CardControler.ReturnAll(m_Flying);
        Pile.Show(0);
    }
}
