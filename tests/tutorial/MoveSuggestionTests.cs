/*
 * Tests which move the game suggests, and how the suggestion appears and goes away. Small boards
 * written as text fix the order of the rules, and Show turns the found move into a text such as
 * "D0 > T1". One test plays whole levels by suggestions alone. The rest let time pass in the world
 * and use its pointer to check when the hint comes, that it gives way to a tap, and that a booster
 * can take over the darkened board without a gap.
 */
namespace Marrowick.Tests;

public class MoveSuggestionTests
{
    /// <summary>"D0 > T1" is a move from column 0 to topic dock 1, and "R" the ready row. what names the rule that must find it.</summary>
    [Theory]
    [InlineData("two columns of a topic", "A1|B1|A2|A3", "A:5 A4|", "", "B2", "D0 > D2")]
    [InlineData("in an ordered topic the one that fits", "13|B1|12", "|", "", "", "D2 > D0")]
    [InlineData("a column into its topic", "A1 A2|B1", "|A:5 A3", "B2", "", "D0 > T1")]
    [InlineData("the ready card onto its like", "A1|B1", "B:4|", "B2", "", "D1 > T0")]
    [InlineData("the ready card onto its like", "A1|B1", "|", "B2", "", "R > D1")]
    [InlineData("the ready card into its topic", "A1|B1", "|C:4", "C2", "", "R > T1")]
    [InlineData("a title to a free place", "A1|B1", "D:3|", "C:3", "", "R > T1")]
    [InlineData("the ready card to an empty column", "A1||", "D:3|", "C1", "", "R > D1")]
    [InlineData("a title goes up with its cards", "A1|#B1 C1 C:3|", "D:3|", "E1", "C2", "D1 > T1")]
    [InlineData("a title onto its like where no place is free", "A1|#B1 C1 C:3|C2", "D:3|E:3", "", "A2", "D1 > D2")]
    [InlineData("what covers others to an empty column", "A1|#B1 C1||", "D:3|", "E1", "C2", "D1 > D2")]
    [InlineData("what covers others onto a joker", "#B1 A1|B2 J", "D:3|", "", "C2", "D0 > D1")]
    [InlineData("from a joker to one that covers nothing", "#B1 A1 J C1|#E1 A2 J|J", "D:3|", "", "C2", "D0 > D2")]
    [InlineData("not to and fro between two jokers", "#B1 A1 J C1|#E1 A2 J", "D:3|", "", "C2", "draw")]
    [InlineData("a draw", "A1|B1", "|", "", "C1", "draw")]
    [InlineData("nothing in a dead end", "#D2 #B:1 A1|#A:1 B1", "D:2 D1", "", "C:1 C1", "")]
    public void TheFirstRuleThatFindsAMoveWins(string what, string docks, string topics, string row, string pile, string expected)
    {
        var board = new TestBoard(docks, topics, row, pile: pile);
        Assert.True(expected == Show(board), $"{what}: {Show(board)}");
    }

    [Fact]
    public void NothingIsSuggestedOntoAPileThatTakesNoCardsOrThatIsLocked()
    {
        // A1 would fit onto A2, but column 1 takes no cards. The suggestion therefore goes the
        // other way, from column 1 to column 0.
        var board = new TestBoard("A1|B1 A2", "|", change: save => save.ListStateCardInDock[1].StackCard = true);
        Assert.Equal("D1 > D0", Show(board));
        // Column 0 is locked and its key lies under B1, so A1 and A2 can't be joined and a draw is
        // left.
        board = new TestBoard("A1|A2|#D1 B1", "|", change: save => save.DataLockKey = [TestBoard.Lock(0, 0), TestBoard.Key(2, 0)], pile: "C1");
        Assert.Equal("draw", Show(board));
    }

    /// <summary>Suggestions must win levels with ice, locks, ordered topics and the ladybug, except for a few dead ends.</summary>
    [Fact]
    public void WhoFollowsAllSuggestionsWins()
    {
        var board = new Soak.Board();
        var levels = Enumerable.Range(1, 20).Select(i => 7 * i).ToList();
        // The levels are 7, 14 and so on up to 140. At most two of these 20 may end without a win.
        Assert.InRange(levels.Count(IsWon), levels.Count - 2, levels.Count);

        bool IsWon(int number)
        {
            board.Start(LevelManager.Ins.ListLevelBase.AllLevelData[number - 1], number, retries: 0, seed: number);
            board.Game.PlayWithoutEnd();
            // Ends with a win, at the limit of moves, or when no move is suggested. The last two
            // leave topics open and count as lost.
            while (board.Game.Counts is { NumberTopic: > 0, MoveUse: < Soak.Board.MostMoves } && SuggestedMove.Find() is { } move)
            {
                Make(move);
                World.Current.Run(2);
            }
            return board.Game.Counts.NumberTopic == 0;
        }

        void Make(ShownMove move)
        {
            var hand = board.Game.Hand;
            // With an empty pile DrawCard answers false, and the move is then to turn the used
            // cards over into a new pile.
            if (move.To == null) Assert.True(hand.DrawCard() || PackCardControl.Ins.ShuffleDeckEvent());
            else Assert.True(move.From is DockControler dock ? hand.PickFromDock(dock) : hand.PickFromRow(move.Cards[0]));
            hand.DropOn(move.To);
        }
    }

    /// <summary>A move is shown only once in a level. The tap that ends it must already take a card.</summary>
    [Fact]
    public void WhoSitsThereForLongIsShownAMoveUntilTheNextTap()
    {
        var board = new TestBoard("A1|B1|#C1 A2", "|", pile: "C2 B2", change: static save => save.MoveUse = 0);
        board.World.Run(38);
        board.World.Tap(board.Topic(0)); // a tap shows that the player is still there
        // The waiting time starts again with the tap: 7 later there must be nothing yet, and after
        // another 7 the hint is there.
        board.World.Run(7);
        Assert.False(BoosterControler.Ins.Stage.IsOn);
        board.World.Run(7);
        Assert.NotNull(TutorialControl.Ins.PointsAt);
        for (var frame = 0; frame < 120; frame++)
        {
            board.World.Step(1 / 60f);
            Assert.False(board.World.IsLively); // the player may have left, so that fewer frames are enough
        }
        board.World.Tap(board.Pack);
        // The tap on the pack does two things at once: it ends the hint and draws C2, the first
        // card of the pile.
        Assert.Equal((null, "C2"), (TutorialControl.Ins.PointsAt, TestBoard.Show(board.Row.CardsInRow())));
        // Sitting still for much longer brings no second hint in this level.
        board.World.Run(60);
        Assert.Null(TutorialControl.Ins.PointsAt);
        // Asks for a suggestion directly, which works although the timed one has been used up.
        board.Level.Suggestion.EventBoosterSuggest();
        board.World.Run(1);
        board.World.Drag(board.Dock(0).TopCard!.WorldPosition, board.Dock(2).TopCard!.WorldPosition);
        board.World.Run(4);
        Assert.Equal(("#C1 A2 A1", null), (board.Show(2), TutorialControl.Ins.PointsAt));
        // Cards of a hint are drawn on a layer of their own. After the move they must be back on
        // the normal one, or they would stay above the rest.
        Assert.All(board.Dock(2).ListCard, card => Assert.Null(card.Layer));
        // Loading a level makes the timed hint available again.
        board.Level.LoadLevel(20, true);
        board.Level.ChangeState(StateGamePlay.Play);
        board.World.Run(45);
        Assert.NotNull(TutorialControl.Ins.PointsAt);
    }

    /// <summary>Uses a touchpad, which presses and releases within one frame.</summary>
    [Theory]
    [InlineData(BoosterType.Magnet)]
    [InlineData(BoosterType.ChooseTopic)]
    public void ABoosterThatFollowsASuggestionHoldsTheBoard(BoosterType type)
    {
        var board = new TestBoard("#A1 #A2 A3|B3", "A:6 A5|");
        (BoosterManager.Ins.GetBooster(type)!.Unlock, BoosterManager.Ins.GetBooster(type)!.Amount) = (true, 1);
        board.Level.Suggestion.EventBoosterSuggest();
        board.World.Run(4);
        // Press and release come without a step of the world in between, so both fall into the
        // same frame.
        board.World.Pointer.Press(GamePlayManager.Bar.ButtonOf(type).WorldPosition);
        board.World.Pointer.Release();
        board.World.Run(1);
        // The booster has taken over: the stage is still on, and the topic dock is lifted to the
        // effects layer for the choice.
        Assert.Equal((true, true, Layers.Effects), (BoosterControler.Ins.BoosterRun, BoosterControler.Ins.Stage.IsOn, board.Topic(0).Layer));
        BoosterControler.Ins.LeaveChoice();
        board.World.Run(4);
        // Leaving the choice must put back both the light and the layer, including what the
        // suggestion had set up before.
        Assert.Equal((false, null), (BoosterControler.Ins.Stage.IsOn, board.Topic(0).Layer));
    }

    /// <summary>The board must not lie in full light for a moment in between.</summary>
    [Fact]
    public void TheBoardStaysDarkFromASuggestionToTheBoosterThatFollows()
    {
        var board = new TestBoard("#A1 #A2 B2|B3", "A:6 A5|");
        (BoosterManager.Ins.GetBooster(BoosterType.Magnet)!.Unlock, BoosterManager.Ins.GetBooster(BoosterType.Magnet)!.Amount) = (true, 1);
        // One pixel is enough to judge the light, so the picture can be small.
        using var pixels = new SkiaSharp.SKBitmap(108, 192);
        using var canvas = new SkiaSharp.SKCanvas(pixels);
        // Measured before the hint, as the full light that the later values are compared with.
        var light = Light();
        board.Level.Suggestion.EventBoosterSuggest();
        board.World.Run(1);
        Assert.InRange(Light(), 0, light / 2);
        board.World.Tap(GamePlayManager.Bar.ButtonOf(BoosterType.Magnet));
        for (var frame = 0; frame < 30; frame++)
        {
            // Looks before each step, so that the very first picture after the tap counts too. 30
            // frames cover half a second, long enough for a fade to show.
            Assert.InRange(Light(), 0, light / 2);
            board.World.Step(1 / 60f);
        }

        int Light()
        {
            board.World.Draw(canvas, 108, 192);
            // Takes a spot close to the left edge and uses its green value as the brightness.
            return pixels.GetPixel(2, 60).Green;
        }
    }

    static string Show(TestBoard board)
    {
        // No move at all gives an empty text, and a move without a target is a draw.
        return SuggestedMove.Find() switch
        {
            null => "",
            { To: null } => "draw",
            var move => $"{Place(move.From)} > {Place(move.To)}",
        };

        // Numbers are positions among the unlocked places, counted from 0. Whatever is neither a
        // column nor a topic dock is taken for the ready row.
        string Place(Node place) => place is DockControler dock ? $"D{board.Table.ListDockUnlock.IndexOf(dock)}"
            : place is DockTopicControler topic ? $"T{board.Table.ListDockTopicUnlock.IndexOf(topic)}" : "R";
    }
}
