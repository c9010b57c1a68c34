namespace Marrowick;

/// <summary>The board: all docks and topic docks, those of this level, and where they stand.</summary>
public sealed partial class TableManager : Singleton<TableManager>
{
    /// <summary>Points of the 1080 x 1920 picture per unit of the board. A card is about 2.9 x 3.7 units.</summary>
    public const float Unit = 70;

    const float c_DockRow = 3.957f;
    const float c_DockTopicRow = 8.7f;
    const float c_ReadyRow = -7.129f;
    const float c_Pitch = 256 / Unit;
    const float c_PitchOfFive = 211 / Unit;

    public static readonly Vector2 CardSize = new(CardBody.Width / Unit, CardBody.Height / Unit);

    public TableManager()
    {
        Zoom = Unit;
        for (var i = 0; i < LevelDataBase.MostDocks; i++) ListDockTopic.Add(Add(new DockTopicControler { Name = $"DockTopic{i + 1}" }));
        for (var i = 0; i < LevelDataBase.MostDocks; i++) ListDock.Add(Add(new DockControler { Name = $"Dock{i + 1}" }));
        DockBonus = Add(new DockTopicControler(isBonus: true) { Name = "DockBonus", Position = new Vector2(-5.8f, c_ReadyRow) });
        Pack = Add(new PackCardControl());
        ObjectCardMove = Add(new Node { Name = "Hand", Layer = Layers.Moving });
        Stretch();
    }

    /// <summary>Holds the cards in the player's hand.</summary>
    public Node ObjectCardMove { get; }

    /// <summary>The extra topic dock, for sale in each level.</summary>
    public DockTopicControler DockBonus { get; }

    public PackCardControl Pack { get; }

    public List<DockControler> ListDock { get; } = [];
    public List<DockTopicControler> ListDockTopic { get; } = [];

    /// <summary>The docks of this level, left to right. Levels, saves and undo number them by their place here.</summary>
    public List<DockControler> ListDockUnlock { get; } = [];

    /// <summary>The topic docks of this level, the extra one last once it is bought.</summary>
    public List<DockTopicControler> ListDockTopicUnlock { get; } = [];

    /// <summary>Topic docks that are still under ice.</summary>
    public List<DockTopicControler> ListDockTopicLockGlass => ListDockTopicUnlock.FindAll(dock => dock.LockGlass);

    public int NumberDock { get; set; } = 2;
    public int NumberDockTopic { get; set; } = 2;

    /// <summary>Returns all locks, or all keys, of one colour.</summary>
    public List<CardControler> CardsWith(TypeMode mode, TypeModeLockKey colour) =>
        [.. ListDockUnlock.SelectMany(dock => dock.ListCard).Where(card => card.InfoMode.Mode == mode && card.InfoMode.TypeModeLockKey == colour)];

    /// <summary>Number of cards that still have to be collected.</summary>
    public int CardsLeft => ListDockUnlock.Sum(dock => dock.ListCard.Count(card => card.StateCard.HasTopic))
        + Pack.ListData.Count + Pack.DockPackManger.CardsInRow().Count + Pack.DockPackManger.ListCardWait.Count;

    public void UpdateTable()
    {
        ShowFirst(ListDock, ListDockUnlock, NumberDock);
        ShowFirst(ListDockTopic, ListDockTopicUnlock, NumberDockTopic);
        UpdatePosTable(NumberDock, NumberDockTopic);
    }

    static void ShowFirst<T>(List<T> all, List<T> shown, int count) where T : Node
    {
        shown.Clear();
        for (var i = 0; i < all.Count; i++)
        {
            all[i].SetActive(i < count);
            if (i < count) shown.Add(all[i]);
        }
    }

    /// <summary>Extra height of a tall screen above the board, in units of the board. There is as much below it.</summary>
    static float Spare => (World.Current.Root.Height - World.Height) / 2 / Unit;

    /// <summary>Room between the first and the last card of a column, in units of the board. Longer columns are laid closer.</summary>
    public static float ColumnRoom => 7 + 1.4f * Spare;

    /// <summary>Places all docks. On tall screens the rows move apart: the pile stays near the thumb, and columns get more room.</summary>
    void UpdatePosTable(int docks, int topicDocks)
    {
        var (row, topicRow) = (c_DockRow + .45f * Spare, c_DockTopicRow + .65f * Spare);
        for (var i = 0; i < ListDockUnlock.Count; i++)
        {
            ListDockUnlock[i].Position = new Vector2(PlaceInRow(i, docks), row);
            ListDockUnlock[i].Pitch = new Vector2(PitchOf(docks), topicRow - row);
            ListDockUnlock[i].UpdateCollider();
        }
        for (var i = 0; i < ListDockTopicUnlock.Count; i++)
        {
            if (ListDockTopicUnlock[i] == DockBonus) continue;
            ListDockTopicUnlock[i].Position = new Vector2(PlaceInRow(i, topicDocks), topicRow);
            ListDockTopicUnlock[i].Collider.Size = new Vector2(PitchOf(topicDocks), topicRow - row);
        }
        DockBonus.Position = new Vector2(DockBonus.Position.X, c_ReadyRow - .95f * Spare);
        Pack.Position = new Vector2(Pack.Position.X, c_ReadyRow - .95f * Spare);
    }

    protected override void OnResized()
    {
        if (Pack == null) return;
        foreach (var dock in ListDockTopicUnlock) dock.Rest(); // a dock that is still shaking would return to its old place
        UpdatePosTable(NumberDock, NumberDockTopic);
        foreach (var dock in ListDockUnlock) dock.Respace();
        if (LastDockLadybug != null) Ladybug?.FlyToDock(LastDockLadybug.WorldPosition);
        else if (Ladybug is { IsWaiting: true }) Ladybug.FlyToIdel();
    }

    static float PlaceInRow(int index, int count) => (index - (count - 1) / 2f) * PitchOf(count);

    static float PitchOf(int count) => count < LevelDataBase.MostDocks ? c_Pitch : c_PitchOfFive;

    /// <summary>Removes everything from the board, ready for the next level.</summary>
    public void Clear()
    {
        foreach (var dock in ListDock) dock.Clear();
        foreach (var dock in ListDockTopic) dock.Clear();
        DockBonus.Clear();
        DockBonus.ResetDock();
        Pack.Clear();
        LoseLadybug();
    }

    /// <summary>Swaps what two cards in docks show. Their places, locks and keys stay.</summary>
    public static void SwitchCardInDock(CardControler a, CardControler b)
    {
        var data = a.ExportData();
        a.Become(b.ExportData());
        b.Become(data);
    }

    /// <summary>Covers a topic dock with this many layers of ice, also when an undo brings them back.</summary>
    public void Freeze(DockTopicControler dock, int layers)
    {
        dock.NumberLockGlass = layers;
        dock.MaxNumberLockGlass = Math.Max(dock.MaxNumberLockGlass, layers);
        dock.LockGlassAnim ??= dock.Add(AnimLockGlass.Make(EffectControler.Ins));
        dock.LockGlassAnim.Config(layers, dock.MaxNumberLockGlass);
    }

    /// <summary>
    /// Takes layers off all ice: one for each card that has entered a topic dock. The screen shows it when the card lands.
    /// </summary>
    public void TriggerLockGlass(int hits)
    {
        foreach (var dock in ListDockTopicLockGlass) dock.NumberLockGlass = Math.Max(0, dock.NumberLockGlass - hits);
    }

    /// <summary>Breaks one layer off all ice on the screen, because a card has landed in a topic dock.</summary>
    public void TriggerAnimLockGlassBreak()
    {
        foreach (var dock in ListDockTopicUnlock)
        {
            if (dock.LockGlassAnim is not { ActiveSelf: true } ice) continue;
            ice.DivNumberLayerText();
            ice.RemoveLayer();
        }
    }
}
