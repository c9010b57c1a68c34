using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Marrowick.Tests;

public class SavedBoardTests
{
    const string c_Key = "STATE_GAME_JSON";

    static CurrenStateGame Save(string docks, string topics = "|", string pile = "")
    {
        var board = new TestBoard(docks, topics, pile: pile);
        return GameSave.ReadBoard();
    }

    static bool Passes(CurrenStateGame save)
    {
        World.Current.Prefs.Set(c_Key, JsonText.Write(save));
        GameSave.Ins.loadStateGame();
        return GameSave.Ins.ValidateDataGameSave(20);
    }

    public static TheoryData<string, bool> Damages() => new()
    {
        { "nothing", true },
        { "another level", false },
        { "no docks", false },
        { "six docks", false },
        { "a card without a kind", false },
        { "a fourth ready card", false },
        { "a lock beyond its dock", false },
        { "a key that no lock waits for", true },
        { "a lock without its key", false },
        { "a lock and its key", true },
        { "a lock on top of its key", false },
        { "the same title card twice", false },
        { "the same picture twice", false },
        { "more cards than the topic takes", false },
        { "a title card that asks for too few", false },
        { "negative moves", false },
        { "a covered top card", true },
        { "an undo of cards that aren't there", true },
        { "a topic that is gone", true },
        { "a picture that is gone", true },
        { "no title card", true },
        { "a topic dock with wrong counts", true },
    };

    static void Damage(CurrenStateGame save, string how)
    {
        var dock = save.ListStateCardInDock[0].ListCardInDock;
        switch (how)
        {
            case "another level": save.RealIndexGame = 19; break;
            case "no docks": save.ListStateCardInDock.Clear(); break;
            case "six docks": save.ListStateCardInDock.AddRange([new(), new(), new(), new(), new()]); break;
            case "a card without a kind": save.ListCardInPack.Add(new DataImportLevel()); break;
            case "a fourth ready card": save.ListDataInDockPack.AddRange([TestBoard.Data("E1"), TestBoard.Data("E2"), TestBoard.Data("E3"), TestBoard.Data("E4")]); break;
            case "a lock beyond its dock": save.DataLockKey = [TestBoard.Key(0, 9)]; break;
            case "a key that no lock waits for": save.DataLockKey = [TestBoard.Key(0, 0)]; break;
            case "a lock without its key": save.DataLockKey = [TestBoard.Lock(0, 0)]; break;
            case "a lock and its key": save.DataLockKey = [TestBoard.Lock(1, 0), TestBoard.Key(0, 0)]; break;
            case "a lock on top of its key": save.DataLockKey = [TestBoard.Lock(0, 1), TestBoard.Key(0, 0)]; break;
            case "the same title card twice": save.ListCardInPack.Add(TestBoard.Data("B:3")); break;
            case "the same picture twice": save.ListCardInPack.Add(dock[0].Data!.Clone()); break;
            case "more cards than the topic takes": save.ListCardInPack.AddRange([TestBoard.Data("A5"), TestBoard.Data("A6")]); break;
            case "a title card that asks for too few": save.ListStateCardInDock[1].ListCardInDock[^1].Data!.NumberCardTopic = 2; break;
            case "negative moves": save.CurrenStepMove = -3; break;
            case "a covered top card": dock[^1].Open = false; break;
            case "an undo of cards that aren't there":
                save.UndoData.DataBaseCommad.Add(new DataActionDo { ListActionDo = [new ActionDo { ActionSource = ActionType.Dock, IndexSource = 7, ListCard = [TestBoard.Data("A1")] }] });
                break;
            case "a topic that is gone":
                foreach (var card in save.ListStateCardInDock.SelectMany(state => state.ListCardInDock))
                    if (card.Data!.SelectedTopic == TestBoard.Data("B1").SelectedTopic) card.Data.SelectedTopic = "Yesterday";
                break;
            case "a picture that is gone": dock[0].Data!.NameSprite = "forgotten"; break;
            case "no title card": save.ListStateCardInDock[1].ListCardInDock.RemoveAll(card => card.Data!.StateCard == StateCard.Icon); break;
            case "a topic dock with wrong counts": save.ListDataInDockTopic[0].MaxNumberTopic = 77; break;
        }
    }

    /// <summary>A damaged board is mended and can be won, or refused; never does it break the game.</summary>
    [Theory, MemberData(nameof(Damages))]
    public void ADamagedBoardIsMendedOrRefused(string how, bool passes)
    {
        var save = Save("#A2 A3|B1 B2 B3 B:3|", "A:4 A1|", "A4");
        Damage(save, how);
        Assert.Equal(passes, Passes(save));
        if (!passes) return;
        GamePlayManager.Ins.LoadLevel(20, true);
        GamePlayManager.Ins.ChangeState(StateGamePlay.Play);
        World.Current.Run(1);
        Assert.False(GamePlayManager.Ins.newLoadLevel);
        Assert.False(CommadGoBack.HasCommandToUndo());
        Assert.Equal(2, GamePlayManager.Ins.Counts.NumberTopic);
        Assert.True(GamePlayManager.Ins.Hand.PickFromDock(TableManager.Ins.ListDockUnlock[0]));
        Assert.True(Passes(GameSave.ReadBoard()));
    }

    /// <summary>Whatever one field holds: the game starts, and the move that was saved with the board can be taken back without losing a card.</summary>
    [Fact]
    public void NoSingleFieldBreaksTheGame()
    {
        var board = new TestBoard("#B1 #A1 A2|#C1 #B2 A3|#13 B3", "A:6 A4|1:4 11|", "C2 C3 A5", "14", "B:3 C:3 A6 12", change: save =>
        {
            save.DataLockKey = [TestBoard.Lock(1, 0), TestBoard.Key(0, 1)];
            save.ListDataInDockTopic[2] = new DockTopicState { LockGlass = true, NumberLockGlass = 2, MaxNumberLockGlass = 2 };
        });
        LevelManager.Ins.CurrenLevel!.ListDock = [new ArrayCard(), new ArrayCard(), new ArrayCard()];
        board.Move(0, topic: board.Topic(0));
        board.World.Run(5);
        var text = JsonText.Write(GameSave.ReadBoard());
        for (var i = 0; i < Fields(JsonNode.Parse(text)!).Count; i++)
            foreach (var value in (JsonNode[])[0, 1, -1, int.MaxValue, true, false, "else", new JsonArray()])
            {
                var damaged = JsonNode.Parse(text)!;
                Fields(damaged)[i].ReplaceWith(value.DeepClone());
                World.Current.Prefs.Set(c_Key, damaged.ToJsonString());
                board.Level.LoadLevel(20, true);
                if (board.Level.newLoadLevel) continue;
                board.Level.ChangeState(StateGamePlay.Play);
                board.World.Run(.5f);
                board.Undo();
                board.World.Run(2);
                Assert.True(Passes(GameSave.ReadBoard()), damaged.ToJsonString());
            }
    }

    /// <summary>One of each kind: the first card of the pile speaks for all.</summary>
    static List<JsonNode> Fields(JsonNode board) => [.. Inside(board).DistinctBy(node => Regex.Replace(node.GetPath(), @"\d+", ""))];

    static IEnumerable<JsonNode> Inside(JsonNode node)
    {
        var members = node switch { JsonObject record => record.Select(member => member.Value), JsonArray list => list, _ => [] };
        return members.OfType<JsonNode>().SelectMany(member => Inside(member).Prepend(member));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{")]
    [InlineData("[1,2]")]
    [InlineData("""{"RealIndexGame":20,"ListStateCardInDock":[null,{"ListCardInDock":[null]}],"ListDataInDockTopic":null,"UndoData":7}""")]
    public void ForeignTextIsNoBoard(string text)
    {
        TestBoard.Headless(World.Headless());
        World.Current.Prefs.Set(c_Key, text);
        GameSave.Ins.loadStateGame();
        Assert.False(GameSave.Ins.ValidateDataGameSave(20));
    }

    [Fact]
    public void AGameKilledInADragGoesOnWithItsUndo()
    {
        var board = new TestBoard("#B1 A1 A2|#C1 A3|", "A:6 A4|", "C2 C3 A5", pile: "B:1 C:3 A6", change: save => save.StreakLevel = true);
        board.Move(0, board.Dock(1));
        board.World.Run(1);
        var before = board.Saved();
        Assert.True(board.Level.Hand.PickFromDock(board.Dock(1)));
        board.World.Run(.1f);
        var prefs = board.World.Prefs;

        var world = TestBoard.Headless(World.Headless());
        world.Prefs = prefs;
        LevelManager.Ins.IndexLevel = LevelManager.Ins.RealIndexLevel = 20;
        LevelManager.Ins.ListLevelBase.AllLevelData.AddRange(Enumerable.Range(0, 30).Select(_ => new LevelDataBase()));
        Assert.True(GameSave.Ins.CheckLocalDataGameSave());
        GamePlayManager.Ins.LoadLevel(20, true);
        GamePlayManager.Ins.ChangeState(StateGamePlay.Play);
        GameManager.Ins.ChangeState(GameState.Play);
        world.Run(1);
        Assert.Equal(before, TestBoard.SavedNow());
        Assert.True(CommadGoBack.Ins.GoBack());
        Assert.Equal("#B1 A1 A2", TestBoard.Show(TableManager.Ins.ListDockUnlock[0].ListCard));
    }
}
