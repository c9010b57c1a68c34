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

    /// <summary>The locks, or the keys, of one colour.</summary>
    public List<CardControler> CardsWith(TypeMode mode, TypeModeLockKey colour) =>
        [.. ListDockUnlock.SelectMany(dock => dock.ListCard).Where(card => card.InfoMode.Mode == mode && card.InfoMode.TypeModeLockKey == colour)];

    /// <summary>Cards that are still to be brought home.</summary>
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

    /// <summary>What a tall screen has more above the board, and once more below it.</summary>
    static float Spare => (World.Current.Root.Height - World.Height) / 2 / Unit;

    /// <summary>From the first to the last card of a column, before it gets tighter.</summary>
    public static float ColumnRoom => 7 + 1.4f * Spare;

    /// <summary>On tall screens the rows move apart: the ready row stays near the thumb, and columns may grow longer.</summary>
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
        foreach (var dock in ListDockTopicUnlock) dock.Rest(); // one that shakes its head would end in its old place
        UpdatePosTable(NumberDock, NumberDockTopic);
        foreach (var dock in ListDockUnlock) dock.Respace();
        if (LastDockLadybug != null) Ladybug?.FlyToDock(LastDockLadybug.WorldPosition);
        else if (Ladybug is { IsWaiting: true }) Ladybug.FlyToIdel();
    }

    static float PlaceInRow(int index, int count) => (index - (count - 1) / 2f) * PitchOf(count);

    static float PitchOf(int count) => count < LevelDataBase.MostDocks ? c_Pitch : c_PitchOfFive;

    /// <summary>Empty, for the next level.</summary>
    public void Clear()
    {
        foreach (var dock in ListDock) dock.Clear();
        foreach (var dock in ListDockTopic) dock.Clear();
        DockBonus.Clear();
        DockBonus.ResetDock();
        Pack.Clear();
        LoseLadybug();
    }

    /// <summary>Two cards in docks change what they show; their places, locks and keys stay.</summary>
    public static void SwitchCardInDock(CardControler a, CardControler b)
    {
        var data = a.ExportData();
        a.Become(b.ExportData());
        b.Become(data);
    }

    /// <summary>Covers a topic dock with ice: anew, or again after an undo.</summary>
    public void Freeze(DockTopicControler dock, int layers)
    {
        dock.NumberLockGlass = layers;
        dock.MaxNumberLockGlass = Math.Max(dock.MaxNumberLockGlass, layers);
        dock.LockGlassAnim ??= dock.Add(AnimLockGlass.Make(EffectControler.Ins));
        dock.LockGlassAnim.Config(layers, dock.MaxNumberLockGlass);
    }

    /// <summary>Cards entered a topic dock: each takes one layer off all ice, in the count.</summary>
    public void TriggerLockGlass(int hits)
    {
        foreach (var dock in ListDockTopicLockGlass) dock.NumberLockGlass = Math.Max(0, dock.NumberLockGlass - hits);
    }

    /// <summary>A card landed in a topic dock: one layer breaks off the picture of all ice, which so follows the count.</summary>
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
