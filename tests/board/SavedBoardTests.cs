/*
 * Checks that a board survives being saved and loaded, and that a damaged save is mended or
 * refused. Most tests build a TestBoard, change its save or play a move, and put or leave the JSON
 * in the preferences. They then let BoardSave read it or GamePlayManager resume level 20 from it;
 * newLoadLevel stays false if the saved board was taken up. The managers are reached through
 * static Ins members and World.Current, so a board or a headless world has to be set up before
 * anything else is called.
 */
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Marrowick.Tests;

public class SavedBoardTests
{
    /// <summary>
    /// The preference that loadStateGame and LoadLevel read the board from; tests write damaged
    /// saves here.
    /// </summary>
    const string c_Key = "STATE_GAME_JSON";

    /// <summary>
    /// Sends the save through JSON and the preferences, as at a real start, instead of handing over
    /// the object. The text stays in the preferences, so a later LoadLevel(20, true) resumes this
    /// very save. 20 is the level asked for, which is why a save with RealIndexGame 19 is refused.
    /// </summary>
    static bool Passes(CurrenStateGame save)
    {
        World.Current.Prefs.Set(c_Key, JsonText.Write(save));
        BoardSave.Ins.loadStateGame();
        return BoardSave.Ins.ValidateDataGameSave(20);
    }

    /// <summary>
    /// On the board that the damages are applied to, this is A2, covered, and A3. The last entry of
    /// a dock is its top card.
    /// </summary>
    static List<StateCardInDock> First(CurrenStateGame save) => save.ListStateCardInDock[0].ListCardInDock;

    /// <summary>
    /// Holds B1, B2 and B3 with their title card B:3 on top, so [^1] is the title.
    /// </summary>
    static List<StateCardInDock> Second(CurrenStateGame save) => save.ListStateCardInDock[1].ListCardInDock;

    /// <summary>
    /// Holds the ordered topic from the bottom up: [0] is the third picture, [1] the second, [2]
    /// the first and [3] the title 1:3.
    /// </summary>
    static List<StateCardInDock> Third(CurrenStateGame save) => save.ListStateCardInDock[2].ListCardInDock;

    /// <summary>Damages by name: whether the board can still be played, and the change that damages it.</summary>
    static readonly Dictionary<string, (bool Passes, Action<CurrenStateGame> Do)> s_Damages = new()
    {
        ["nothing"] = (true, save => _ = save),
        ["another level"] = (false, save => save.RealIndexGame = 19),
        ["no docks"] = (false, save => save.ListStateCardInDock.Clear()),
        ["six docks"] = (false, save => save.ListStateCardInDock.AddRange([new(), new(), new(), new(), new()])),
        ["a card without a kind"] = (false, save => save.ListCardInPack.Add(new DataImportLevel())),
        ["a fourth ready card"] = (false, save =>
            save.ListDataInDockPack.AddRange([TestBoard.Data("E1"), TestBoard.Data("E2"), TestBoard.Data("E3"), TestBoard.Data("E4")])),
        ["a lock beyond its dock"] = (false, save => save.DataLockKey = [TestBoard.Key(0, 2)]),
        ["a key that no lock waits for"] = (true, save => save.DataLockKey = [TestBoard.Key(0, 0)]),
        ["a lock without its key"] = (false, save => save.DataLockKey = [TestBoard.Lock(0, 0)]),
        ["a lock that no key is missing for"] = (false, save => save.DataLockKey = [TestBoard.Lock(1, 0, keys: 0)]),
        ["a lock and its key"] = (true, save => save.DataLockKey = [TestBoard.Lock(1, 0), TestBoard.Key(0, 0)]),
        ["a lock on top of its key"] = (false, save => save.DataLockKey = [TestBoard.Lock(0, 1), TestBoard.Key(0, 0)]),
        ["a key on a covered top card"] = (false, save => (First(save)[^1].Open, save.DataLockKey) = (false, [TestBoard.Lock(1, 0), TestBoard.Key(0, 1)])),
        ["two locks of one colour"] = (false, save => save.DataLockKey = [TestBoard.Lock(1, 0), TestBoard.Lock(2, 0), TestBoard.Key(0, 0)]),
        ["the same title card twice"] = (false, save => save.ListCardInPack.Add(TestBoard.Data("B:3"))),
        ["the same picture twice"] = (false, save => save.ListCardInPack.Add(First(save)[0].Data!.Clone())),
        ["a picture twice in place of another"] = (false, save => First(save)[1].Data = First(save)[0].Data!.Clone()),
        ["more cards than the topic takes"] = (false, save => save.ListCardInPack.AddRange([TestBoard.Data("A5"), TestBoard.Data("A6")])),
        ["a title card that asks for too few"] = (false, save => Second(save)[^1].Data!.NumberCardTopic = 2),
        ["negative moves"] = (false, save => save.CurrenStepMove = -3),
        ["a covered top card"] = (true, save => First(save)[^1].Open = false),
        ["an undo of cards that aren't there"] = (true, save =>
            save.UndoData.DataBaseCommad.Add(new DataActionDo
            {
                ListActionDo = [new ActionDo { ActionSource = ActionType.Dock, IndexSource = 7, ListCard = [TestBoard.Data("A1")] }],
            })),
        ["a topic that is gone"] = (true, save => Forget(Second(save))),
        ["an ordered topic that is gone"] = (true, save => Forget(Third(save))),
        ["an ordered topic that is gone and was longer than any other"] = (false, save => Forget(Third(save), further: 99)),
        ["a picture that is gone"] = (true, save => First(save)[0].Data!.NameSprite = "forgotten"),
        ["no title card"] = (true, save => Second(save).RemoveAll(card => card.Data!.StateCard == StateCard.Icon)),
        ["a topic dock that waits for more cards than there are"] = (false, save => save.ListDataInDockTopic[1] = new DockTopicState
        {
            TopicIndock = DataGameManager.Ins.ListTopic[2], MaxNumberTopic = 99,
        }),
        ["a topic dock with wrong counts"] = (true, save => save.ListDataInDockTopic[0].MaxNumberTopic = 77),
        ["a topic on an extra dock that is said to be for sale"] = (true, save =>
            (save.DockBonus, save.ListDataInDockTopic[0]) = (save.ListDataInDockTopic[0], new DockTopicState())),
        ["an ordered card that has forgotten its order"] = (true, save => (Third(save)[0].Data!.TopicOder, Third(save)[0].Data!.IndexOder) = (false, 0)),
        ["an ordered topic that was begun with its second picture"] = (false, save =>
            (save.ListDataInDockTopic[1].TopicIndock, save.ListDataInDockTopic[1].ListCardInDock, save.ListStateCardInDock[2].ListCardInDock) =
                (DataGameManager.Ins.GetTopicByname(Third(save)[3].Data!.SelectedTopic), [Third(save)[3], Third(save)[1]], [Third(save)[0], Third(save)[2]])),
        ["nothing but a joker"] = (false, save =>
            (save.ListStateCardInDock, save.ListDataInDockTopic[0], save.ListCardInPack) = ([new DockState()], new DockTopicState(), [TestBoard.Data("J")])),
    };

    /// <summary>
    /// Turns cards into ones of a topic the game doesn't have. The old picture name stays part of
    /// the new one, so the cards remain distinct. The order numbers rise by further: with 0 a known
    /// topic can take their place, with 99 the order is too long for any.
    /// </summary>
    static void Forget(List<StateCardInDock> topic, int further = 0) => topic.ForEach(card =>
        (card.Data!.SelectedTopic, card.Data.NameSprite, card.Data.IndexOder) = ("Yesterday", $"{card.Data.NameSprite} of old", card.Data.IndexOder + further));

    /// <summary>
    /// Passes on just the names, since test data should be serializable and delegates aren't; the
    /// test looks up the change itself.
    /// </summary>
    public static TheoryData<string> Damages => [.. s_Damages.Keys];

    /// <summary>
    /// Returns each known card as JSON text, so that cards of different saves can be compared by
    /// value. CardsInPlay is joined with the topic docks and the extra dock to cover the whole
    /// board.
    /// </summary>
    static List<string> KnownCards(CurrenStateGame save) =>
    [
        .. save.ListDataInDockTopic.Append(save.DockBonus).SelectMany(static dock => dock.ListCardInDock).Select(static card => card.Data!)
            .Concat(SavedBoardCheck.CardsInPlay(save)).Where(SavedBoardCheck.IsKnown).Select(static card => JsonText.Write(card)),
    ];

    /// <summary>A damaged board must be mended or refused, and never break the game. Cards that are still known must stay.</summary>
    [Theory, MemberData(nameof(Damages))]
    public void ADamagedBoardIsMendedOrRefused(string how)
    {
        // Thirteen cards of three topics: A with four pictures spread over topic dock, dock and
        // pile, B with three, and the ordered topic 1 with three.
        _ = new TestBoard("#A2 A3|B1 B2 B3 B:3|13 12 11 1:3", "A:4 A1|", pile: "A4");
        var save = BoardSave.ReadBoard();
        // Must be taken before the damage, which changes the save in place.
        var whole = KnownCards(save);
        var (passes, damage) = s_Damages[how];
        damage(save);
        // Counts the known cards that the damage has left; mending may not lose any of them.
        var kept = KnownCards(save).Count;
        Assert.Equal(passes, Passes(save));
        if (!passes) return;
        GamePlayManager.Ins.LoadLevel(20, true);
        GamePlayManager.Ins.ChangeState(StateGamePlay.Play);
        World.Current.Run(1);
        Assert.False(GamePlayManager.Ins.newLoadLevel);
        // An undo may not outlive the mending, least of all the one that names a dock 7 which
        // doesn't exist.
        Assert.False(CommadGoBack.HasCommandToUndo());
        var mended = KnownCards(BoardSave.ReadBoard());
        // Mending has to fill the gaps: three topics and as many cards as before, even if a whole
        // topic was forgotten.
        Assert.Equal((3, whole.Count), (GamePlayManager.Ins.Counts.NumberTopic, mended.Count));
        // Without the title B:3, for example, 12 of the 13 cards are left, so 12 or 13 of the
        // originals must be found again. A replacement needn't equal the card it stands in for.
        Assert.InRange(mended.Intersect(whole).Count(), kept, whole.Count);
        Assert.True(GamePlayManager.Ins.Hand.PickFromDock(TableManager.Ins.ListDockUnlock[0]));
        // The picked card is still in the hand here, and a board read at such a moment must be
        // valid too.
        Assert.True(Passes(BoardSave.ReadBoard()));
    }

    /// <summary>A player may be beyond the last level, after a version that had more levels.</summary>
    [Fact]
    public void BehindTheLastLevelABoardGoesOnEachTime()
    {
        _ = new TestBoard("#A2 A3|B1 B2 B3 B:3|", "A:4 A1|", pile: "A4");
        var (levels, save) = (LevelManager.Ins, BoardSave.ReadBoard());
        var count = levels.ListLevelBase.AllLevelData.Count;
        // Indices start at 0, so count is one beyond the last level. The save has to name the
        // level that RealIndex maps this to, or it would count as a board of another level.
        save.RealIndexGame = LevelManager.RealIndex(count, count);
        World.Current.Prefs.Set(c_Key, JsonText.Write(save));
        levels.IndexLevel = levels.RealIndexLevel = count;
        // The second round loads what SaveMove wrote in the first, so the level index must survive
        // both loading and saving. RealIndexLevel is read anew each time for the same reason.
        for (var time = 0; time < 2; time++)
        {
            GamePlayManager.Ins.LoadLevel(levels.RealIndexLevel, true);
            Assert.False(GamePlayManager.Ins.newLoadLevel);
            BoardSave.Ins.SaveMove();
        }
    }

    /// <summary>Whatever a single field holds, the game must start, and undo must work without losing a card.</summary>
    [Fact]
    public void NoSingleFieldBreaksTheGame()
    {
        // Each value is of the wrong type for many fields, or extreme for those whose type it
        // fits.
        JsonNode[] values = [0, 1, -1, int.MaxValue, true, false, "else", new JsonArray()];
        Parallel.ForEach(values, value =>
        {
            // The board has ordered and plain topics, a pile, locks, keys and glass, so that its
            // save has many kinds of fields to damage.
            var board = new TestBoard("#B1 #A1 A2|#C1 #B2 A3|#13 B3", "A:6 A4|1:4 11|", "C2 C3 A5", "14", "B:3 C:3 A6 12", change: save =>
            {
                // The lock on the bottom card of dock 1 waits for two keys, which lie on both
                // lower cards of dock 0.
                save.DataLockKey = [TestBoard.Lock(1, 0, keys: 2), TestBoard.Key(0, 0), TestBoard.Key(0, 1)];
                save.ListDataInDockTopic[2] = new DockTopicState { LockGlass = true, NumberLockGlass = 2, MaxNumberLockGlass = 2 };
            });
            LevelManager.Ins.CurrenLevel!.ListDock = [new ArrayCard(), new ArrayCard(), new ArrayCard()];
            // Drops A2 on its topic, so that the save also contains an undo step whose fields can
            // be damaged.
            board.Move(0, topic: board.Topic(0));
            board.World.Run(5);
            var text = JsonText.Write(BoardSave.ReadBoard());
            foreach (var field in Fields(JsonNode.Parse(text)!))
            {
                // Parsed anew for each field, so that a save has one damage at a time and the
                // indices from Fields still fit.
                var damaged = JsonNode.Parse(text)!;
                // A JsonNode can have just one parent, so the shared value must be cloned before
                // it is put in.
                Inside(damaged).ElementAt(field).ReplaceWith(value.DeepClone());
                World.Current.Prefs.Set(c_Key, damaged.ToJsonString());
                board.Level.LoadLevel(20, true);
                // Refusing the save and starting the level afresh is a valid outcome; the checks
                // below are for boards that were resumed.
                if (board.Level.newLoadLevel) continue;
                board.Level.ChangeState(StateGamePlay.Play);
                board.World.Run(.5f);
                board.Undo();
                board.World.Run(2);
                Assert.True(Passes(BoardSave.ReadBoard()), damaged.ToJsonString());
            }
        });
    }

    /// <summary>Returns the indices of the fields to damage, one of each kind: the first card of the pile stands for all.</summary>
    static List<int> Fields(JsonNode board) =>
        [.. Inside(board).Index().DistinctBy(field => Regex.Replace(field.Item.GetPath(), @"\d+", "")).Select(field => field.Index)];

    /// <summary>
    /// Yields the nodes below the given one, depth first and each parent before its children,
    /// without the node itself. Fields and the replacement both rely on this fixed order.
    /// {"a":[1,2],"b":null} gives the array, 1 and 2.
    /// </summary>
    static IEnumerable<JsonNode> Inside(JsonNode node)
    {
        var members = node switch { JsonObject record => record.Select(member => member.Value), JsonArray list => list, _ => [] };
        // OfType drops members that are null, as there is no node to recurse into or replace.
        return members.OfType<JsonNode>().SelectMany(member => Inside(member).Prepend(member));
    }

    /// <summary>
    /// The cases are no text, text cut short, JSON of the wrong shape, and an object with the right
    /// names and level but nulls and wrong types inside. Reading them may not throw.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("{")]
    [InlineData("[1,2]")]
    [InlineData("""{"RealIndexGame":20,"ListStateCardInDock":[null,{"ListCardInDock":[null]}],"ListDataInDockTopic":null,"UndoData":7}""")]
    public void ForeignTextIsNoBoard(string text)
    {
        TestBoard.Headless(World.Headless());
        World.Current.Prefs.Set(c_Key, text);
        BoardSave.Ins.loadStateGame();
        Assert.False(BoardSave.Ins.ValidateDataGameSave(20));
    }

    /// <summary>What isn't saved would be gone at the next start, such as a half-open lock, broken ice or the extra dock's cards.</summary>
    [Fact]
    public void ABoardIsSavedWithAllThatItWasLoadedWith()
    {
        // Filled inside the change callback, when all changes are made, and compared with what the
        // loaded board writes.
        var saved = "";
        var board = new TestBoard("#B1 A1 A2|#C1 #B2|#C5 A3", "A:6 A4||", "C2 C3 A5", "C4", "B:2 C:5 A6", steps: 33, change: save =>
        {
            (save.StreakLevel, save.CoinStreak, save.CurrenlevelStreak, save.CurrenStreak) = (true, 3, 2, 1);
            (save.NumberTopic, save.CoinSpend, save.AdsCount, save.BoosterSpend, save.InterInGameCount) = (3, 4, 5, 6, 7);
            (save.OpenBonus, save.DockBonus) = (true, save.ListDataInDockTopic[0]);
            (save.DockBonus.MaxNumberTopic, save.DockBonus.CurrenNamberTopic) = (6, 1);
            // The texts are compared whole, so these cards need the same Open value that the game
            // writes for them.
            save.DockBonus.ListCardInDock.ForEach(card => card.Open = false);
            save.ListDataInDockTopic[0] = new DockTopicState { LockGlass = true, NumberLockGlass = 2, MaxNumberLockGlass = 5 };
            save.DataLockKey = [TestBoard.Key(0, 0), TestBoard.Lock(1, 1, keys: 2)];
            // Entry 1 is the lock. One of its two keys counts as used, and the other still lies in
            // dock 0.
            save.DataLockKey[1].CurrenNumberLockKey = 1;
            saved = JsonText.Write(save, indented: true);
        });
        // Saved must use the same indentation as the text above, or equal boards would differ.
        Assert.Equal(saved, board.Saved());
    }

    /// <summary>
    /// A1 fits on A2, and with one step left this move is also the last. The popup opens directly
    /// after the move, so the save has to be written in spite of it.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AMoveIsSavedThoughAPopupComesWithIt(bool isLast)
    {
        var board = new TestBoard("A1|A2", steps: isLast ? 1 : 9);
        board.Move(0, board.Dock(1));
        if (isLast) board.Level.Lose();
        else UIManager.Ins.OpenUI<PauseUI>();
        board.World.Run(.1f);
        // Reads the stored board instead of the running counters, as a new start would.
        BoardSave.Ins.loadStateGame();
        Assert.Equal(11, BoardSave.Ins.NewStategame.MoveUse);
    }

    /// <summary>
    /// Starting with 3 moves and adding 5 must give 8 after loading. Both ways of buying have to
    /// save by themselves within a tenth of a second, as no move follows that would do it.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void BoughtMovesAreThereAfterANewStart(bool forMoney)
    {
        var board = new TestBoard("A1|A2", steps: 3);
        if (forMoney) board.Level.AddPaidMoves(5);
        else board.Level.PlusMoveStep(5, forCoins: true);
        board.World.Run(.1f);
        board.Level.LoadLevel(20, true);
        Assert.Equal(8, board.Level.Counts.currentStep);
    }

    /// <summary>
    /// A1 doesn't fit on B1, so no card changes place. The lower streak, from 3 and 2 to 1 and 0,
    /// must be stored all the same, or ending the game would bring it back.
    /// </summary>
    [Fact]
    public void AComboThatARejectedDropHasCostStaysLostInAKilledGame()
    {
        var board = new TestBoard("A1|B1", change: save => (save.StreakLevel, save.CurrenlevelStreak, save.CurrenStreak) = (true, 3, 2));
        board.Move(0, board.Dock(1));
        board.World.Run(.1f);
        BoardSave.Ins.loadStateGame();
        Assert.Equal((1, 0), (BoardSave.Ins.NewStategame.CurrenlevelStreak, BoardSave.Ins.NewStategame.CurrenStreak));
    }

    /// <summary>
    /// Ends the game while a card is held. The new world gets nothing but the preferences of the
    /// old one, and must show the board as it was before the card was picked up, with the undo of
    /// the last finished move.
    /// </summary>
    [Fact]
    public void AGameKilledInADragGoesOnWithItsUndo()
    {
        var board = new TestBoard("#B1 A1 A2|#C1 A3|", "A:6 A4|", "C2 C3 A5", pile: "B:1 C:3 A6", change: save => save.StreakLevel = true);
        board.Move(0, board.Dock(1));
        board.World.Run(1);
        var before = board.Saved();
        // Picks up the card that has just been moved, so it is in neither dock's resting state
        // when the preferences are taken.
        Assert.True(board.Level.Hand.PickFromDock(board.Dock(1)));
        board.World.Run(.1f);
        var prefs = board.World.Prefs;

        var world = TestBoard.Headless(World.Headless());
        world.Prefs = prefs;
        LevelManager.Ins.IndexLevel = LevelManager.Ins.RealIndexLevel = 20;
        // Adds empty levels so that index 20 lies within the list.
        LevelManager.Ins.ListLevelBase.AllLevelData.AddRange(Enumerable.Range(0, 30).Select(_ => new LevelDataBase()));
        Assert.True(BoardSave.Ins.CheckLocalDataGameSave());
        GamePlayManager.Ins.LoadLevel(20, true);
        GamePlayManager.Ins.ChangeState(StateGamePlay.Play);
        GameManager.Ins.ChangeState(GameState.Play);
        world.Run(1);
        // Has to come before GoBack, which changes the board.
        Assert.Equal(before, TestBoard.SavedNow());
        Assert.True(CommadGoBack.Ins.GoBack());
        // A2 is back from dock 1 on top of A1, so the undo step itself was restored, not just the
        // cards.
        Assert.Equal("#B1 A1 A2", TestBoard.Show(TableManager.Ins.ListDockUnlock[0].ListCard));
    }
}
