/*
 * Checks that an undo restores the board, both its saved data and its looks. The usual path is to
 * take Saved or another reading, make a move, let the world run, undo and compare. Several tests
 * undo or clear the board while cards still fly, since the data must be right at once and the
 * animations must not spoil it afterwards. One test plays random moves on real levels, each in its
 * own world, with IsAtRest waiting between the steps.
 */
namespace Marrowick.Tests;

public class UndoTests
{
    /// <summary>
    /// The indexes belong to the board in UndoBringsTheSameBoardBack: column 2 is empty, column 3
    /// ends with a joker and column 4 with a title card. "second draw" does the same as "draw"
    /// here, as the test itself adds the other draw.
    /// </summary>
    static readonly Dictionary<string, Action<TestBoard>> s_Moves = new()
    {
        ["run onto its topic"] = board => board.Move(0, board.Dock(1)),
        ["run onto an empty dock"] = board => board.Move(0, board.Dock(2)),
        ["joker onto a dock"] = board => board.Move(3, board.Dock(1)),
        ["run into its topic dock"] = board => board.Move(0, topic: board.Topic(0)),
        ["title card with cards into a free topic dock"] = board => board.Move(4, topic: board.Topic(1)),
        ["ready card onto its topic"] = board => board.Move(-1, board.Dock(1)),
        ["ready card into its topic dock"] = board => board.Move(-1, topic: board.Topic(0)),
        ["draw"] = board => board.Level.Hand.DrawCard(),
        ["second draw"] = board => board.Level.Hand.DrawCard(),
    };

    /// <summary>
    /// Nine moves with two rows each make 18 cases. Both rows end with A5, because the moves from
    /// -1 take the newest card and need one of topic A.
    /// </summary>
    public static TheoryData<string, string, string> Cases()
    {
        var cases = new TheoryData<string, string, string>();
        foreach (var move in s_Moves.Keys)
            foreach (var (row, wait) in new[] { ("A5", ""), ("B3 C3 A5", "C4 B4") })
                cases.Add(move, row, wait);
        return cases;
    }

    [Theory, MemberData(nameof(Cases))]
    public void UndoBringsTheSameBoardBack(string move, string row, string wait)
    {
        // Taking A1 and A2 from column 0 uncovers B1 with its key, so the undo also has to restore
        // the lock on column 1.
        var board = new TestBoard("#B1 A1 A2|#C1 A3||B2 J|#C2 E1 E2 E:5", "A:6 A4||", row, wait, "B:4 C:4 E3 E4 E5 A6", change: Lock);
        var before = board.Saved();
        s_Moves[move](board);
        board.World.Run(3);
        Assert.NotEqual(before, board.Saved());
        // The reference is taken anew after the first draw, since the undo must take back just the
        // second one.
        if (move == "second draw")
        {
            before = board.Saved();
            board.Level.Hand.DrawCard();
        }
        board.World.Run(3);
        Assert.True(board.Undo());
        // Compared right after the undo and again two seconds later: the data must be back at
        // once, and the returning cards must not change it when they land.
        Assert.Equal(before, board.Saved());
        board.World.Run(2);
        Assert.Equal(before, board.Saved());
        Assert.False(board.Level.BlockUndo);
        // Refused in the "second draw" case as well, although another draw went before the one
        // taken back.
        Assert.False(board.Undo());
    }

    /// <summary>A level may end at any moment, because testers can win it by a cheat.</summary>
    [Fact]
    public void ALevelThatEndsInTheMidstOfAMoveOrAnUndoLeavesNothingToTheNext()
    {
        // The board is cleared right after the undo, while the card is on its way back. The second
        // board is cleared right after a drop instead.
        var board = new TestBoard("A1|", pile: "A2");
        board.Level.Hand.DrawCard();
        board.World.Run(1);
        Assert.True(board.Undo());
        board.Level.ClearBoard();
        Assert.Empty(board.World.FindAll<CardControler>());
        board = new TestBoard("A1|");
        board.Move(0, board.Dock(1));
        board.Level.ClearBoard();
        Assert.Null(board.Dock(1).Layer); // the column was drawn above its neighbours during the move
    }

    [Fact]
    public void AnOpenedLockIsWholeAgainHoweverSoonTheUndoComes()
    {
        // The key lies on B1 below A1 and the lock on C1. Once A1 leaves, B1 is uncovered and C1
        // opens, which the text shows by the missing "#".
        var board = new TestBoard("#B1 A1|#C1", "A:6|", change: save => save.DataLockKey = [TestBoard.Key(0, 0), TestBoard.Lock(1, 0)]);
        board.Move(0, topic: board.Topic(0));
        Assert.Equal("C1", board.Show(1));
        // Tries again on every frame for at most 300 / 60 = 5 seconds, so the undo comes at the
        // first moment it is allowed, however much of the opening is still to be shown.
        for (var i = 0; i < 300 && !board.Undo(); i++) board.World.Step(1 / 60f);
        board.World.Run(2);
        Assert.Equal("#C1", board.Show(1));
        // Show reads the Hidden flag; this checks that the picture of the card has turned face
        // down as well.
        Assert.False(board.Dock(1).TopCard!.Effect.StateFace);
    }

    [Fact]
    public void PadlocksAndCountsLookAsTheyDid()
    {
        // Both moves are made on the same board and compared with the same signs, so whatever the
        // first undo left behind would also fail the second round.
        var board = new TestBoard("#B1 A1|#C1 A2|D1", "A:6|", "D:3", change: save => save.DataLockKey = [TestBoard.Key(0, 0), TestBoard.Lock(1, 0)]);
        var before = Signs();
        foreach (var move in (Action[])[() => board.Move(0, topic: board.Topic(0)), () => board.Move(-1, board.Dock(2))])
        {
            move();
            board.World.Run(3);
            Assert.NotEqual(before, Signs());
            Assert.True(board.Undo());
            board.World.Run(2);
            Assert.Equal(before, Signs());
        }

        // Joins the name, the place of the mark and the label texts of every card in the columns
        // and the row. A card without a mark contributes an empty place.
        string Signs() => string.Join('\n', board.Table.ListDockUnlock.SelectMany(dock => dock.ListCard).Concat(board.Row.CardsInRow())
            .Select(card => $"{TestBoard.Show([card])} {card.Mark?.Position} "
                + string.Join(' ', card.Effect.CardRenderP.All<Label>().Select(label => label.Text))));
    }

    /// <summary>
    /// A:5 counts A1 while it lies on it. It is picked again .3 seconds into its way back and goes
    /// up alone, so its label must read 0/5 and not 1/5.
    /// </summary>
    [Fact]
    public void ATitleCardThatIsTakenOnItsWayHomeForgetsTheCardsThatItLayOn()
    {
        var board = new TestBoard("A1|A:5|");
        board.Move(1, board.Dock(0));
        board.World.Run(2);
        Assert.True(board.Undo());
        board.World.Run(.3f);
        board.Move(1, topic: board.Topic(0));
        board.World.Run(2);
        Assert.Contains("0/5", board.Topic(0).CardP.All<Label>().Select(label => label.Text));
    }

    /// <summary>Puts a key under the first run, its lock on another column, and ice over the last topic dock.</summary>
    static void Lock(CurrenStateGame save)
    {
        // The fixed indexes need a save with at least two columns and three topic docks.
        save.DataLockKey.Add(new DataLockKeyState { IndexDock = 0, IndexCard = 0, Mode = TypeMode.Key, TypeModeLockKey = TypeModeLockKey.Blue });
        save.DataLockKey.Add(new DataLockKeyState
        {
            IndexDock = 1, IndexCard = 0, Mode = TypeMode.Lock, TypeModeLockKey = TypeModeLockKey.Blue, MaxNumberLockKey = 2, CurrenNumberLockKey = 1,
        });
        save.ListDataInDockTopic[2].LockGlass = true;
        save.ListDataInDockTopic[2].NumberLockGlass = 1;
        save.ListDataInDockTopic[2].MaxNumberLockGlass = 4;
    }

    [Fact]
    public void OrderedCardsComeBackInTheirOrder()
    {
        // The run holds pictures 3, 2 and 1 of the ordered topic. Cards put back in reverse would
        // read "#B1 11 12 13".
        var board = new TestBoard("#B1 13 12 11|E1|", "1:6|");
        var before = board.Saved();
        board.Move(0, topic: board.Topic(0));
        board.World.Run(3);
        Assert.True(board.Undo());
        board.World.Run(2);
        Assert.Equal((before, "#B1 13 12 11"), (board.Saved(), board.Show(0)));
    }

    [Fact]
    public void AnOpenPileIsOneAgainWhenItsLastCardComesBack()
    {
        // Column 0 is an open pile with a single card. When that card leaves, the column loses its
        // StackCard flag, and the undo has to set it again together with the card.
        var board = new TestBoard("A1|A2|", "A:6 A4|", change: save => save.ListStateCardInDock[0].StackCard = true);
        Assert.True(board.Dock(0).StackCard);
        var before = board.Saved();
        board.Move(0, board.Dock(1));
        board.World.Run(1);
        Assert.False(board.Dock(0).StackCard);
        Assert.True(board.Undo());
        Assert.Equal(before, board.Saved());
    }

    [Fact]
    public void UndoRebuildsTheRowFromAFilledUpPile()
    {
        // Three cards in the row and two waiting ones go back into the empty pile, which makes the
        // five expected below. The second round shows that the restored board can be shuffled and
        // undone again.
        var board = new TestBoard("A1 A2", "A:8 A4||", "A3 A5 A6", "A7 A8");
        var before = board.Saved();
        for (var time = 0; time < 2; time++)
        {
            Assert.True(board.Pack.ShuffleDeckEvent());
            Assert.Equal(5, board.Pack.ListData.Count);
            board.World.Run(3);
            Assert.True(board.Undo());
            board.World.Run(3);
            Assert.Equal(before, board.Saved());
        }
    }

    /// <summary>
    /// After an undo the board must be the same and look the same, with all that real levels contain, and with the extra place. Only the
    /// ladybug isn't brought back.
    /// </summary>
    [Fact]
    public void OnRealLevelsEveryMoveCanBeTakenBack()
    {
        // Counted across the parallel bodies, hence the Interlocked call. The check at the end
        // keeps the test from passing when hardly any move was undone.
        var undone = 0;
        // Plays the levels at index 20, 30 and so on up to 140, 13 in total. The bodies run side
        // by side, so each builds its own world before it asks for the managers.
        Parallel.For(2, 15, ten =>
        {
            var index = 10 * ten;
            var world = TestBoard.Headless(World.Headless(index));
            var level = GamePlayManager.Ins;
            LevelManager.Ins.IndexLevel = index;
            level.LoadLevel(index, false);
            StreakManager.Ins.CheckOpenStreak(0);
            TableManager.Ins.DockBonus.Unlock();
            foreach (var dock in TableManager.Ins.ListDockTopicUnlock) dock.LockGlassAnim?.AnimLock();
            level.ChangeState(StateGamePlay.Play);
            GameManager.Ins.ChangeState(GameState.Play);
            for (var i = 0; i < 60 && IsAtRest(world); i++)
            {
                var (before, moves) = (TestBoard.SavedNow(), level.Counts.MoveUse);
                // Look clears the history and lets time pass, so it must come before the move. It
                // is taken for i = 1, 5, 9 and so on, where i is odd and the move is a candidate
                // for an undo.
                var seen = i % 4 == 1 && !TableManager.Ins.Ladybugmod ? Look() : null;
                MoveAnything(level);
                // Moves with an even i stay, so that the level gets on. Skipped too are tries that
                // cost no move, such as a drop that fits nowhere, and moves that left nothing to
                // undo.
                if (!IsAtRest(world) || i % 2 == 0 || level.Counts.MoveUse == moves || !CommadGoBack.HasCommandToUndo()) continue;
                Assert.True(CommadGoBack.Ins.GoBack(), $"level {index + 1}, move {i}");
                var after = TestBoard.SavedNow();
                Assert.True(before == after,
                    $"level {index + 1} keeps of move {i} after the undo: {string.Concat(after.Split('\n').Except(before.Split('\n')))}");
                Assert.True(seen == null || NewStartTests.IsSame(seen, Look()), $"level {index + 1} looks otherwise after the undo of move {i}");
                Interlocked.Increment(ref undone);
            }

            byte[] Look()
            {
                CommadBoosterUndo.Ins.ClearHistory(); // the undo button looks different while there is something to undo
                NewStartTests.Rest(world, 4); // the box of a full topic takes a while to leave
                foreach (var glitter in world.Root.All<Particles>().ToList()) glitter.SetActive(false);
                return NewStartTests.Picture(world);
            }
        });
        Assert.True(undone > 100, $"{undone}");
    }

    /// <summary>Waits until the board takes the next move and its undo. Returns false if the level is over.</summary>
    static bool IsAtRest(World world)
    {
        // Steps at most 600 frames, or 10 seconds. Running out of time is an error only if topics
        // are left and the level is still in play; otherwise the level has ended.
        var level = GamePlayManager.Ins;
        for (var i = 0; i < 600 && level.Counts.NumberTopic > 0; i++)
        {
            if (!level.BlockUndo) return true;
            world.Step(1 / 60f);
        }
        Assert.True(level.Counts.NumberTopic == 0 || level.CurrenStateGamePlay != StateGamePlay.Play, "the board stays blocked");
        return false;
    }

    static void MoveAnything(GamePlayManager level)
    {
        var table = TableManager.Ins;
        var chance = World.Current.Random;
        // The draw also serves when the chosen column gives nothing to pick. In both cases the
        // hand is empty at that point.
        if (chance.Int(0, 3) == 0 || !level.Hand.PickFromDock(chance.Of(table.ListDockUnlock)!))
        {
            level.Hand.DrawCard();
            return;
        }
        // Topic docks go before columns. If nothing fits, DropOn gets null, which is a drop over
        // nothing.
        level.Hand.DropOn(table.ListDockTopicUnlock.FindLast(dock => DropRule.FitsTopicDock(level.Hand.CardSelect, dock))
            ?? (Node?)table.ListDockUnlock.Find(dock => !dock.ModPossession && DropRule.FitsDock(level.Hand.CardSelect, dock)));
    }

    [Fact]
    public void CompletingATopicEndsTheHistory()
    {
        // A:3 needs three cards and has A3. A2 makes it two, which can still be undone; A1
        // completes the topic, and the history must be empty right after the drop.
        var board = new TestBoard("#B1 A1|A2|", "A:3 A3||", pile: "B:1");
        board.Move(1, topic: board.Topic(0));
        board.World.Run(1);
        Assert.True(CommadGoBack.HasCommandToUndo());
        board.Move(0, topic: board.Topic(0));
        Assert.False(CommadGoBack.HasCommandToUndo());
    }
}
