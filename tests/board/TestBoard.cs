/*
 * Turns short strings into a running card board for tests. The constructor fills a headless world
 * with the managers, writes a saved game to the preferences, lets level 20 load it and starts
 * play. Tests then act through Move, Undo and Level.Hand, and must run World themselves, because
 * flights and delayed effects go on only with world time. Results are read back in the same card
 * notation by Show, or as JSON by Saved.
 */
namespace Marrowick.Tests;

/// <summary>
/// Builds a board from a few letters, bottom card first: "A3" is the third picture of topic A, "A:5" its title card for five cards.
/// "12" and "1:3" are a picture and the title card of the ordered topic 1, "J" is a joker. "#" lays a card face down, and "|" begins
/// the next column.
/// </summary>
sealed class TestBoard
{
    public readonly World World;
    public readonly GamePlayManager Level;
    public readonly TableManager Table;
    public readonly PackCardControl Pack;
    public readonly DockPackManager Row;
    public readonly List<string> Notices = [];

    public TestBoard(string docks, string topics = "| |", string row = "", string wait = "", string pile = "", int steps = 50,
        Action<CurrenStateGame>? change = null, World? world = null)
    {
        // The world has to be filled before the Ins members below are read, as they hand out the
        // managers that it brings.
        World = Headless(world ?? World.Headless());
        Level = GamePlayManager.Ins;
        Table = TableManager.Ins;
        Pack = PackCardControl.Ins;
        Row = DockPackManager.Ins;
        // The list is padded until index 20 surely exists, and a fresh entry goes there, so that
        // no data of another level mixes with the saved board.
        var levels = LevelManager.Ins;
        while (levels.ListLevelBase.AllLevelData.Count < 120) levels.ListLevelBase.AllLevelData.Add(new LevelDataBase());
        levels.ListLevelBase.AllLevelData[20] = new LevelDataBase();
        levels.IndexLevel = levels.RealIndexLevel = 20;
        // Splitting at "|" keeps empty parts: "A1|" gives two columns, the second empty, and "| |"
        // gives three free topic docks. For row, wait and pile just the card data is kept, so "#"
        // has no effect there. The default steps agree with the other counts (60 - 10 = 50);
        // another value for steps leaves those two unchanged.
        var save = new CurrenStateGame
        {
            CurrenIndexGame = 20,
            RealIndexGame = 20,
            CurrenStepMove = steps,
            MaxStepMove = 60,
            MoveUse = 10,
            ListStateCardInDock = [.. docks.Split('|').Select(dock => new DockState { ListCardInDock = Cards(dock) })],
            ListDataInDockTopic = [.. topics.Split('|').Select(TopicDock)],
            ListDataInDockPack = Cards(row).ConvertAll(card => card.Data!),
            ListDataWait = Cards(wait).ConvertAll(card => card.Data!),
            ListCardInPack = Cards(pile).ConvertAll(card => card.Data!),
        };
        // Runs after the strings are read and before the save is written, so a test can override
        // whatever they produced.
        change?.Invoke(save);
        World.Prefs.Set("STATE_GAME_JSON", JsonText.Write(save));
        // Registered before the level loads, so that notices raised while loading are recorded
        // too.
        EventManager.AddListener<OnBoardNotice>(notice => Notices.Add(notice.Content));
        Level.LoadLevel(20, true);
        // Without this check a save that wasn't accepted would let the test go on with some other
        // board.
        if (Level.newLoadLevel) throw new InvalidOperationException("the board was refused");
        Level.ChangeState(StateGamePlay.Play);
        GameManager.Ins.ChangeState(GameState.Play);
        World.Run(1);
    }

    /// <summary>Adds the board and all that it needs to a world without a window, and returns that world.</summary>
    public static World Headless(World world)
    {
        HomeUI.Only = [];
        GameSetting.Ins.CoverSeconds = .1f;
        Build(world, new HolidayPartyManager(), new MarketManager());
        return world;
    }

    /// <summary>Adds the card game to a world, together with the given parts of the market around it.</summary>
    public static void Build(World world, params Rect[] around)
    {
        // The parent stays inactive until the managers and the board hang below it, so they become
        // active together and can find each other.
        var scene = new Rect();
        scene.SetActive(false);
        world.Root.Add(scene).Stretch();
        Rect[] managers =
        [
            new CloudSaveManager(), new GameSave(), new AudioControler(), new CurrencyManager(), new DataGameManager(), new LevelManager(),
            new VisualGamePlayManager(), new BoosterManager(), new BoosterControler(), new StreakManager(), new ComboManager(),
            new FirebaseManager(), new MaxManager(), new AdsManager(), new TutorialControl(), new UIManager(), new HighCanvas(), .. around,
        ];
        foreach (var manager in managers) scene.Add(manager);
        var board = scene.Add(new Rect { KeepsLayers = true }.Stretch());
        board.Add(new GamePlayManager());
        // The board is added last but must lie behind the user interface that was added before it.
        board.ToBack();
        scene.SetActive(true);
    }

    /// <summary>
    /// Empty entries are dropped, so an empty string gives an empty list and Card can rely on a
    /// first character.
    /// </summary>
    static List<StateCardInDock> Cards(string text) => [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Card)];

    static StateCardInDock Card(string text) => new() { Open = text[0] != '#', Data = Data(text.TrimStart('#')) };

    /// <summary>
    /// The first character alone names the topic and the rest is the number. "A3" takes
    /// ListTopic[0] and its picture at index 2, with IndexOder 0; "12" takes ListTopicOder[0] and
    /// its picture at index 1, with IndexOder 2.
    /// </summary>
    public static DataImportLevel Data(string text)
    {
        if (text == "J") return new DataImportLevel { StateCard = StateCard.Joker };
        var game = DataGameManager.Ins;
        var ordered = char.IsDigit(text[0]);
        var topic = ordered ? game.GetTopicByname(game.ListTopicOder[text[0] - '1'].TopicName) : game.ListTopic[text[0] - 'A'];
        if (text[1] == ':')
            return new DataImportLevel
            {
                StateCard = StateCard.Icon, SelectedTopic = topic.TopicName, NumberCardTopic = int.Parse(text[2..]), TopicOder = ordered,
            };
        var place = int.Parse(text[1..]);
        return new DataImportLevel
        {
            StateCard = StateCard.Nomarl,
            SelectedTopic = topic.TopicName,
            NameSprite = topic.ListImageTopic[place - 1].Name,
            TopicOder = ordered,
            IndexOder = ordered ? place : 0,
        };
    }

    /// <summary>
    /// The first card decides the topic of the dock, and a part without cards gives a free dock.
    /// </summary>
    static DockTopicState TopicDock(string text)
    {
        var cards = Cards(text);
        if (cards.Count == 0) return new DockTopicState();
        return new DockTopicState { TopicIndock = DataGameManager.Ins.GetTopicByname(cards[0].Data!.SelectedTopic), ListCardInDock = cards };
    }

    /// <summary>
    /// Key and Lock both leave TypeModeLockKey at its default, so a key made here fits a lock made
    /// here.
    /// </summary>
    public static DataLockKeyState Key(int dock, int card) => new() { Mode = TypeMode.Key, IndexDock = dock, IndexCard = card };

    public static DataLockKeyState Lock(int dock, int card, int keys = 1) =>
        new() { Mode = TypeMode.Lock, IndexDock = dock, IndexCard = card, MaxNumberLockKey = keys };

    public DockControler Dock(int index) => Table.ListDockUnlock[index];

    public DockTopicControler Topic(int index) => Table.ListDockTopicUnlock[index];

    /// <summary>Moves the run on top of a column, or the newest drawn card if from is -1, to a column or a topic dock.</summary>
    public void Move(int from, DockControler? to = null, DockTopicControler? topic = null)
    {
        // Picks and drops at once, without running the world, so the cards are still on their way
        // on return. A refused pick throws, but the outcome of the drop isn't checked.
        if (!(from < 0 ? Level.Hand.PickFromRow(Row.CardsInRow()[^1]) : Level.Hand.PickFromDock(Dock(from))))
            throw new InvalidOperationException("nothing can be picked there");
        Level.Hand.DropOn(to ?? (Node?)topic);
    }

    /// <summary>
    /// Returns false while nothing can be taken back, so a test may call it repeatedly until it
    /// succeeds.
    /// </summary>
    public bool Undo() => CommadGoBack.Ins.GoBack();

    /// <summary>Returns the whole board as it would be saved now, without the undo history.</summary>
    public string Saved() => SavedNow();

    /// <summary>
    /// The history is replaced by an empty one, because it differs before a move and after its undo
    /// even when the boards are equal. It reads the current level, so it also serves tests without
    /// a TestBoard.
    /// </summary>
    public static string SavedNow()
    {
        var board = BoardSave.ReadBoard();
        board.UndoData = new SnapshotDataBaseCommad();
        return JsonText.Write(board, indented: true);
    }

    public string Show(int dock) => Show(Dock(dock).ListCard);

    public static string Show(IEnumerable<CardControler> cards) => string.Join(' ', cards.Select(Show));

    /// <summary>
    /// Writes the notation that Card reads, with indexes counted from one again: a hidden card with
    /// the second picture of the first topic becomes "#A2".
    /// </summary>
    static string Show(CardControler card)
    {
        if (card.StateCard == StateCard.Joker) return "J";
        var game = DataGameManager.Ins;
        var topic = card.OderCard
            ? ((char)('1' + game.ListTopicOder.FindIndex(topic => topic.TopicName == card.SelectedTopic))).ToString()
            : ((char)('A' + game.ListTopic.FindIndex(topic => topic.TopicName == card.SelectedTopic))).ToString();
        var what = card.StateCard == StateCard.Icon
            ? ":" + card.NumberCardTopic
            : (game.GetTopicByname(card.SelectedTopic).ListImageTopic.FindIndex(picture => picture.Name == card.NameSprite) + 1).ToString();
        return (card.Hidden ? "#" : "") + topic + what;
    }
}
