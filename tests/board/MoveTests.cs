/*
 * Checks the rules of single moves: what columns and topic docks take or refuse, what a move
 * costs, and how locks, ice, the ready row, the combo and the end of a level follow from it.
 * Boards are written as text, with "|" between docks, "#" before a card that lies face down and
 * "A:4" for a title card that asks for four cards. Board.Move takes from the column with the given
 * index, or from the ready row for -1. The rules are booked at once while the animations need
 * World.Run, so many tests look both right after a move and some time later.
 */
namespace Marrowick.Tests;

public class MoveTests
{
    /// <summary>
    /// In the tables below, null means that the move is accepted, and c_Silent that it is refused
    /// without a notice. c_OpenPile is a text key like the others, but also tells DockTakesARun to
    /// turn the second column into an open pile.
    /// </summary>
    const string c_Silent = "", c_OpenPile = "OpenPileOnlyGives";

    /// <summary>The run on the first column is moved to the second. A refusal is the key of the text that the player must see.</summary>
    [Theory]
    [InlineData("A1 A2", "A3", null)]
    [InlineData("A1 A2", "", null)]
    [InlineData("A1 A2", "J", null)]
    [InlineData("A1 A2", "B1", "NotiGamePlay2")]
    [InlineData("A1 A2", "A:4", "NotiGamePlay4")]
    [InlineData("A1 A:4", "A3", null)]
    [InlineData("A:4", "B1", "NotiGamePlay3")]
    [InlineData("A:4", "J", null)]
    [InlineData("J", "B:4", null)]
    [InlineData("13", "14", null)]
    [InlineData("13", "15", "OrderBelow")]
    [InlineData("13", "12", "OrderBelow")]
    [InlineData("13 12", "14", null)]
    [InlineData("13", "J", null)]
    [InlineData("A1", "A2 A3", c_OpenPile)]
    public void DockTakesARun(string run, string onto, string? refusal)
    {
        var board = new TestBoard($"{run}|{onto}", change: save => save.ListStateCardInDock[1].StackCard = refusal == c_OpenPile);
        board.Move(0, board.Dock(1));
        // An accepted run lies on top in its old order; Trim covers the empty column. After a
        // refusal both columns are unchanged and exactly one notice has come.
        if (refusal == null) Assert.Equal($"{onto} {run}".Trim(), board.Show(1));
        else Assert.Equal((run, onto, Texts.Get(refusal)), (board.Show(0), board.Show(1), board.Notices.Single()));
        // A refused move costs no step, and neither does laying down a lone joker. Any other move
        // takes the count from 50 to 49.
        var isFree = refusal != null || run == "J";
        Assert.Equal(isFree ? 50 : 49, board.Level.Counts.currentStep);
        Assert.Empty(board.Level.Hand.CardSelect);
    }

    /// <summary>
    /// Topics of letters take their cards in any order, those of numbers only upwards from 1: "12
    /// 11" fits on an empty "1:5" because 11 comes first, while "13 12" doesn't. A free place takes
    /// a run only if its title lies on top.
    /// </summary>
    [Theory]
    [InlineData("A2 A3", "A:5 A1", null)]
    [InlineData("A2", "", "NotiGamePlay1")]
    [InlineData("A2 A:5", "", null)]
    [InlineData("A:5", "B:4 B1", c_Silent)]
    [InlineData("A2", "B:4 B1", c_Silent)]
    [InlineData("J", "A:5 A1", "JokerStaysBelow")]
    [InlineData("12 11", "1:5", null)]
    [InlineData("13 12", "1:5", "NotiGamePlayOder2")]
    [InlineData("12", "1:5 11", null)]
    [InlineData("13", "1:5 11", "NotiGamePlayOder2")]
    [InlineData("12", "B:4 B1", c_Silent)]
    [InlineData("12 11 1:5", "", null)]
    [InlineData("12", "", "NotiGamePlayOder1")]
    public void TopicDockTakesARun(string run, string topic, string? refusal)
    {
        var board = new TestBoard($"{run}|E1", topic + "|");
        // Counted before the move, as a topic dock may already hold cards: with two there and a
        // run of two, four are expected.
        var there = board.Topic(0).ListCardInDock.Count;
        board.Move(0, topic: board.Topic(0));
        var cards = run.Split(' ').Length;
        var expected = refusal == null ? (there + cards, 49) : (there, 50);
        Assert.Equal(expected, (board.Topic(0).ListCardInDock.Count, board.Level.Counts.currentStep));
        if (refusal != null) Assert.Equal(refusal == c_Silent ? [] : [Texts.Get(refusal)], board.Notices);
        board.World.Run(2);
        // An accepted run and a refused one must both release undo once their animations are over.
        Assert.False(board.Level.BlockUndo);
    }

    /// <summary>The refusal must not depend on the card that lies face down there, or it would give it away.</summary>
    [Theory]
    [InlineData("A2", "#A1")]
    [InlineData("A2", "#A:4")]
    [InlineData("A2", "#B1")]
    [InlineData("A:4", "#B1")]
    public void ALockedCardOnlySaysThatItIsLocked(string run, string locked)
    {
        // Lying open, the four cards would give different answers: A2 fits on A1, but is refused
        // by A:4 and by B1 with different texts, and the title A:4 is refused by B1 with a third.
        // Under the lock all of them must give the same one.
        var board = new TestBoard($"{run}|#E1 {locked}|#E2 E3", change: save => save.DataLockKey = [TestBoard.Key(2, 0), TestBoard.Lock(1, 1)]);
        board.Move(0, board.Dock(1));
        Assert.Equal((run, Texts.Get(DropRule.Locked)), (board.Show(0), board.Notices.Single()));
    }

    [Theory]
    [InlineData("D:3 D1|", "NotiGamePlay1")]
    [InlineData("D:3 D1|E:3 E1", "NotiGamePlay3")]
    public void ADrawnTitleIsSentUpOnlyWhileAPlaceIsFree(string topics, string refusal)
    {
        // The title comes from the ready row and doesn't fit on B1 in either case. The notice
        // differs only because the first board still has an empty topic dock and the second has
        // none.
        var board = new TestBoard("B1", topics, row: "A:4");
        board.Move(-1, board.Dock(0));
        Assert.Equal(Texts.Get(refusal), board.Notices.Single());
    }

    [Fact]
    public void ACardOnATopicThatJustFillsUpCostsNoCombo()
    {
        // Four cards fill A:4 completely. B2 is dropped 0.3 seconds later, while the full dock is
        // still closing, and so can't be taken.
        var board = new TestBoard("A1 A2 A3 A4|B2", "A:4|", change: save => (save.StreakLevel, save.CurrenlevelStreak, save.CurrenStreak) = (true, 3, 2));
        board.Move(0, topic: board.Topic(0));
        board.World.Run(.3f);
        var combo = StreakManager.Ins.CurrenlevelStreak;
        board.Move(1, topic: board.Topic(0));
        // Compares three things in one go: the combo was 3 after the good move, is the same after
        // the drop, and B2 is back in its column.
        Assert.Equal((3, combo, "B2"), (combo, StreakManager.Ins.CurrenlevelStreak, board.Show(1)));
    }

    /// <summary>
    /// A run ends at another topic, at a card that lies face down, at a joker and at a gap in the
    /// numbers: of "14 13 11" only 11 moves. A title on top takes the cards of its topic below it
    /// along.
    /// </summary>
    [Theory]
    [InlineData("#B1 C1 A1 A2", "A1 A2")]
    [InlineData("A1 #A2 A3", "A3")]
    [InlineData("A1 J", "J")]
    [InlineData("A1 J A2", "A2")]
    [InlineData("A1 A2 A:5", "A1 A2 A:5")]
    [InlineData("14 13 11", "11")]
    [InlineData("13 12 11 1:4", "13 12 11 1:4")]
    public void TheRunOnTopMovesTogether(string dock, string run) =>
        Assert.Equal(run, TestBoard.Show(DropRule.CollectPickRun(new TestBoard($"{dock}|E1").Dock(0))));

    [Fact]
    public void ADrawnCardIsFreeAtOnce()
    {
        var board = new TestBoard("B1|B2", pile: "A1 A2 A3 A4 A5");
        for (var i = 0; i < 5; i++)
        {
            // The draws follow each other every quarter of a second, and each must succeed
            // although the cards before it may still be moving.
            Assert.True(board.Level.Hand.DrawCard());
            board.World.Run(.25f);
        }
        // The row shows the three newest cards; the older ones wait behind it in the order of
        // drawing.
        Assert.Equal(("A3 A4 A5", "A1 A2"), (TestBoard.Show(board.Row.CardsInRow()), TestBoard.Show(board.Row.ListCardWait)));
        // A5 doesn't fit on B1, so it must come back and leave the row as it was.
        board.Move(-1, board.Dock(0));
        Assert.Equal("A3 A4 A5", TestBoard.Show(board.Row.CardsInRow()));
        board.World.Run(1);
        Assert.False(board.Level.BlockUndo);
    }

    [Fact]
    public void TheRowFillsUpFromBehind()
    {
        var board = new TestBoard("|", row: "A3 A4 A5", wait: "A1 A2");
        board.Move(-1, board.Dock(0));
        // A5 has left, so A2, the last to wait, moves in at the front and the others shift up. The
        // second move does the same with A1 and leaves nobody waiting.
        Assert.Equal(("A2 A3 A4", "A1"), (TestBoard.Show(board.Row.CardsInRow()), TestBoard.Show(board.Row.ListCardWait)));
        board.World.Run(1);
        board.Move(-1, board.Dock(0));
        Assert.Equal(("A1 A2 A3", ""), (TestBoard.Show(board.Row.CardsInRow()), TestBoard.Show(board.Row.ListCardWait)));
        Assert.Equal("A5 A4", board.Show(0));
    }

    /// <summary>
    /// The rows cover a ready row of one, two and three cards, and a full one with one or several
    /// waiting behind it. A5 is the newest in all of them and fits on the topic A.
    /// </summary>
    [Theory]
    [InlineData("A5", "")]
    [InlineData("C3 A5", "")]
    [InlineData("C2 C3 A5", "")]
    [InlineData("C2 C3 A5", "C4")]
    [InlineData("C2 C3 A5", "C4 B1 B2")]
    public void WhileItsNewestCardIsHeldTheRowLooksAsItWillWithoutIt(string row, string wait)
    {
        var board = new TestBoard("A1|", "A:6 A4|", row, wait);
        var whole = Look();
        // The card is pressed and held, not dropped. Letting it go must restore the first picture,
        // and really playing it must lead to the second.
        board.World.Pointer.Press(board.Row.CardsInRow()[^1].WorldPosition);
        var without = Look();
        Assert.NotEqual(whole, without);
        board.World.Pointer.Release();
        Assert.Equal(whole, Look());
        board.Move(-1, topic: board.Topic(0));
        Assert.Equal(without, Look());

        // Describes each visible card of the row by name, place and shade, after a second in which
        // movements can end. The list is sorted, so the order of the nodes plays no part.
        string Look()
        {
            board.World.Run(1);
            return string.Join(' ', board.Row.All<CardControler>().Where(static card => card.Active)
                .Select(static card => $"{TestBoard.Show([card])} {card.WorldPosition} {card.Effect.CardRenderP.Shade}").Order());
        }
    }

    [Fact]
    public void WhereABoosterTookTwoTheLastToWaitComesFirst()
    {
        var board = new TestBoard("|", row: "A3 A4 A5", wait: "A1 A2");
        // Clearing the two front slots leaves gaps that an ordinary move can't make, as that takes
        // the newest card. SetupCardReady fills them from the front with A2 and then A1.
        foreach (var slot in board.Row.ListCardready.Take(2)) slot.CardReady = null;
        board.Row.SetupCardReady();
        Assert.Equal(("A2 A1 A5", ""), (TestBoard.Show(board.Row.CardsInRow()), TestBoard.Show(board.Row.ListCardWait)));
    }

    /// <summary>The place must shake at every refusal, and end where it began.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void APlaceThatRefusesACardShakesThoughItIsEmptyOrFrozen(int ice)
    {
        var board = new TestBoard("A1 A2|B2", change: save =>
            save.ListDataInDockTopic[0] = new DockTopicState { LockGlass = ice > 0, MaxNumberLockGlass = ice, NumberLockGlass = ice });
        var place = board.Topic(0).Position;
        // The second refusal comes while the first shake is still under way. If the shake took the
        // current position for its resting place, the dock would end up beside its old one.
        for (var i = 0; i < 2; i++)
        {
            board.Move(0, topic: board.Topic(0));
            board.World.Run(.15f);
            Assert.NotEqual(place, board.Topic(0).Position);
        }
        board.World.Run(.6f);
        Assert.Equal(place, board.Topic(0).Position);
    }

    [Fact]
    public void AFilledUpPileKeepsTheOrderOfDrawing()
    {
        var board = new TestBoard("A:6|A6", pile: "A1 A2 A3 A4 A5");
        for (var i = 0; i < 5; i++)
        {
            board.Level.Hand.DrawCard();
            board.World.Run(.3f);
        }
        // Right after the last draw the refill is refused; a second later it is offered and
        // accepted.
        Assert.False(board.Pack.ShuffleDeckEvent());
        board.World.Run(1);
        Assert.True(OffersIt());
        Assert.True(board.Pack.ShuffleDeckEvent());
        board.World.Run(.4f);
        Assert.False(OffersIt());
        // While the refill runs nothing can be drawn, and the offer has to be gone.
        Assert.False(board.Level.Hand.DrawCard());
        board.World.Run(1.5f);
        // Five draws out of 50 steps leave 45, so neither the refill nor the refused attempts cost
        // one.
        Assert.Equal(45, board.Level.Counts.currentStep);
        Assert.True(board.Level.Hand.DrawCard());
        Assert.Equal("A1", TestBoard.Show(board.Row.CardsInRow()));

        // The offer counts as visible only if its image is active and not fully transparent.
        bool OffersIt() => board.Pack.All<Image>().Any(static image => image is { Active: true, Alpha: > 0 } && image.Look == new GlyphIcon(Glyph.Again, Hue.Lagoon));
    }

    [Fact]
    public void AKeyOpensTheLockOnTop()
    {
        // Both keys lie face down under a top card, and the lock on B2 asks for two of them.
        // Moving A2 and then A4 away uncovers one key each.
        var board = new TestBoard("#A1 A2|#B1 #B2|#A3 A4|",
            change: save => save.DataLockKey = [TestBoard.Key(0, 0), TestBoard.Key(2, 0), TestBoard.Lock(1, 1, keys: 2)]);
        var locked = board.Dock(1).TopCard!;
        Assert.Equal("#B1 #B2", board.Show(1));
        // One key lowers the count from 2 to 1 but leaves the card locked.
        board.Move(0, board.Dock(3));
        Assert.Equal((1, TypeMode.Lock), (locked.InfoMode.NumberLockKey, locked.InfoMode.Mode));
        board.Move(2, board.Dock(3));
        // The card is open in the books at once, though it is picked up only after the animation
        // has had its time.
        Assert.Equal("#B1 B2", board.Show(1));
        board.World.Run(4);
        Assert.True(board.Level.Hand.PickFromDock(board.Dock(1)));
    }

    [Fact]
    public void APadlockHangsStraightAfterTwoQuickKeys()
    {
        // The lock needs three keys and gets two, so its mark is still there to be looked at in
        // the end. The second key comes 0.1 seconds after the first, before the movement of the
        // mark can have ended.
        var board = new TestBoard("#A1 A2|#B1 #B2|#A3 A4||#C1 C2",
            change: save => save.DataLockKey = [TestBoard.Key(0, 0), TestBoard.Key(2, 0), TestBoard.Key(4, 0), TestBoard.Lock(1, 1, keys: 3)]);
        board.Move(0, board.Dock(3));
        board.World.Run(.1f);
        board.Move(2, board.Dock(3));
        board.World.Run(3);
        var mark = board.Dock(1).TopCard!.Mark!;
        Assert.Equal(("2/3", 0), (mark.Count!.Text, mark.Rotation));
    }

    [Fact]
    public void ALockThatIsCoveredWhileItOpensIsFreeAfterwards()
    {
        var board = new TestBoard("#A1 A2|#B1 #B2|J|", "A:3||", change: save => save.DataLockKey = [TestBoard.Key(0, 0), TestBoard.Lock(1, 1)]);
        board.Move(0, board.Dock(3));
        board.World.Run(.1f);
        // The joker covers B2 while its lock is still opening, so the opening ends under another
        // card. Once the joker is gone, B2 must lie face up and be clickable.
        board.Move(2, board.Dock(1));
        board.World.Run(4);
        board.Move(1, board.Dock(2));
        Assert.True(board.Dock(1).TopCard is { CanClick: true, Effect.StateFace: true });
        Assert.True(board.Level.Hand.PickFromDock(board.Dock(1)));
    }

    [Fact]
    public void CardsInTopicDocksBreakTheIceElsewhere()
    {
        var board = new TestBoard("A2 A3|A4 A5|", "A:9 A1||", change: save =>
        {
            foreach (var dock in save.ListDataInDockTopic.Skip(1))
            {
                dock.LockGlass = true;
                dock.NumberLockGlass = dock.MaxNumberLockGlass = 3;
            }
        });
        // A frozen dock refuses cards from a column, and the refused run breaks no ice.
        board.Move(0, topic: board.Topic(1));
        Assert.Equal(Texts.Get("NotiGamePlay6"), board.Notices.Single());
        board.Move(0, topic: board.Topic(0));
        // Two cards laid down take two from the ice of every frozen dock, so 3 becomes 1. The next
        // two would make it -1, but the count stops at 0 and the ice is gone.
        Assert.Equal((1, true), (board.Topic(1).NumberLockGlass, board.Topic(1).LockGlass));
        board.Move(1, topic: board.Topic(0));
        Assert.Equal((0, false), (board.Topic(2).NumberLockGlass, board.Topic(2).LockGlass));
    }

    [Fact]
    public void UnderIceATopicTakesOnlyDrawnCards()
    {
        var board = new TestBoard("A2|B1", "A:5 A1|", row: "A3", change: static save => (save.ListDataInDockTopic[0].LockGlass,
            save.ListDataInDockTopic[0].NumberLockGlass, save.ListDataInDockTopic[0].MaxNumberLockGlass) = (true, 3, 3));
        board.Move(0, topic: board.Topic(0));
        Assert.Equal(("A2", Texts.Get(DropRule.Frozen)), (board.Show(0), board.Notices.Single()));
        board.Move(-1, topic: board.Topic(0));
        // The drawn card counts against the ice of the very dock that takes it: 3 becomes 2.
        Assert.Equal(("A:5 A1 A3", 2), (TestBoard.Show(board.Topic(0).ListCardInDock), board.Topic(0).NumberLockGlass));
    }

    /// <summary>An open topic and an ordinary hidden card must say nothing when they are tapped.</summary>
    [Fact]
    public void LocksAndIceSayWhatOpensThemWhenTapped()
    {
        var board = new TestBoard("#A1 #A2|#A3 A4", "A:9|", change: save =>
        {
            save.DataLockKey = [TestBoard.Key(1, 0), TestBoard.Lock(0, 1)];
            save.ListDataInDockTopic[1].LockGlass = true;
            save.ListDataInDockTopic[1].NumberLockGlass = save.ListDataInDockTopic[1].MaxNumberLockGlass = 3;
        });
        // Taps the locked card, the frozen dock, the open dock and the hidden card in this order.
        // Only the first two may answer, and in the same order.
        foreach (var place in (Node[])[board.Dock(0).TopCard!, board.Topic(1), board.Topic(0), board.Dock(1).ListCard[0]]) board.World.Tap(place.WorldPosition);
        Assert.Equal([Texts.Get(DropRule.Locked), Texts.Get(DropRule.Frozen)], board.Notices);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void TheLastTopicWinsInTheBooksAtOnce(int lostTries)
    {
        var board = new TestBoard("A2 A3|", "A:3 A1|", change: _ => World.Current.Prefs.Set("21retry", lostTries));
        var wins = new List<bool>();
        EventManager.AddListener<OnCompleteLevel>(won => wins.Add(won.FirstTry));
        // The two cards complete the only topic. No time passes until World.Run, so the checks in
        // between see just what the move itself has booked.
        board.Move(0, topic: board.Topic(0));
        // Comparing the whole list also shows that the event came only once.
        Assert.Equal([lostTries == 0], wins);
        // The new index is kept both in memory and in the stored value, and the saved board is
        // gone, so a restart can't bring the won level back.
        Assert.Equal((21, 21, false),
            (LevelManager.Ins.IndexLevel, GameSave.CURREN_INDEX_LEVEL.Value, BoardSave.Ins.CheckLocalDataGameSave()));
        Assert.False(board.World.Prefs.Has("21retry"));
        Assert.False(UIManager.Ins.IsOpened<WinUI>());
        board.World.Run(5);
        Assert.True(UIManager.Ins.IsOpened<WinUI>());
    }

    /// <summary>
    /// A good move brings cards together, or takes one out of the ready row, and fills a star. Three stars pay a coin. A bad move empties
    /// all stars.
    /// </summary>
    [Fact]
    public void GoodMovesFillTheComboUntilTheWinPaysIt()
    {
        var board = new TestBoard("A1|A2||B1", "A:2|", pile: "B2 B:2", change: static save => save.StreakLevel = true);
        var coins = CurrencyManager.Ins.Coin;
        // "0D1" moves from column 0 to column 1, R stands for the ready row and T for a topic
        // dock. "1D2" only shifts a pair to an empty column and fills no star. "3D0" fills the
        // third, which empties the row of stars, so 0 there is a success.
        foreach (var (step, stars) in "0D1 1D2 draw RD0 3D0 2T0 draw RT1".Split(' ').Zip([1, 1, 1, 2, 0, 1, 1, 2]))
        {
            LessonTests.Make(step);
            Assert.Equal((step, stars), (step, Stars()));
        }
        board.Move(0, topic: board.Topic(0)); // a bad move, as this place has no title card
        Assert.Equal(0, Stars());
        LessonTests.Make("0T1");
        // The winning move fills a star again, and the one extra coin comes from the three stars
        // of "3D0"; the refused move emptied the stars but didn't take that coin away.
        Assert.Equal((1, coins + board.Level.WinCoins + 1), (Stars(), CurrencyManager.Ins.Coin));

        int Stars()
        {
            // The stars are counted only after two seconds, when their animation has had time to
            // end.
            board.World.Run(2);
            return GamePlayManager.Bar.Combo.All<Image>().Count(static image => image.Active && image.Look == new StarIcon());
        }
    }

    /// <summary>The win must be booked at once, because the game may be closed before the cards have landed.</summary>
    [Fact]
    public void TheWinPaysWhatItsLastMoveAddsToTheCombo()
    {
        // The saved combo stands so that the winning move completes it. No time runs before the
        // coins are compared, so a combo that was added only on landing would be missing from the
        // payment.
        var board = new TestBoard("A2 A3|", "A:3 A1|", change: save => (save.StreakLevel, save.CurrenlevelStreak, save.CurrenStreak) = (true, 1, 2));
        var coins = CurrencyManager.Ins.Coin;
        board.Move(0, topic: board.Topic(0));
        Assert.Equal((1, coins + board.Level.WinCoins + 1), (StreakManager.Ins.CoinStrick, CurrencyManager.Ins.Coin));
    }

    [Fact]
    public void TheLastMoveLosesUnlessItWins()
    {
        var board = new TestBoard("A2 A3|A4|", "A:9 A1|", steps: 1);
        board.Move(0, board.Dock(1));
        // The loss isn't shown in the moment of the move, but a little later.
        Assert.False(UIManager.Ins.IsOpened<OutOfMoveUI>());
        board.World.Run(1);
        Assert.True(UIManager.Ins.IsOpened<OutOfMoveUI>());

        // The same single step, but it completes the topic: the win has to keep the loss from
        // being announced, even after five seconds.
        board = new TestBoard("A2 A3|", "A:3 A1|", steps: 1);
        board.Move(0, topic: board.Topic(0));
        board.World.Run(5);
        Assert.False(UIManager.Ins.IsOpened<OutOfMoveUI>());
    }

    [Fact]
    public void TwoQuickDropsCompleteATopicOnce()
    {
        var board = new TestBoard("A2 A3|A4 A5|", "A:5 A1|B:4 B1", pile: "B2 B3 B4");
        board.Move(0, topic: board.Topic(0));
        board.World.Run(.1f);
        // The first drop leaves the topic at three of five cards, and the second fills it while
        // the first cards are still flying. Both landings then find a full topic, yet it may be
        // counted only once.
        board.Move(1, topic: board.Topic(0));
        Assert.Equal(1, board.Level.Counts.NumberTopic);
        board.World.Run(4);
        // Afterwards no box is pending, the old cards are gone and the place can be used again.
        Assert.Equal((0, 0, true), (board.Level.Boxes.CountCheckWin, board.Topic(0).CardP.Children.Count, board.Topic(0).CanDrop));
        Assert.False(board.Level.BlockUndo);
    }

    [Theory]
    [InlineData(.1f)]
    [InlineData(1.5f)]
    public void TheNextTopicNeedNotWaitForTheCardsOrTheBoxOfTheLast(float seconds)
    {
        // The run fills the topic A. After 0.1 seconds its cards are still on their way, after 1.5
        // its box is being put away.
        var board = new TestBoard("A2 A3 A4 A5 A6|B1 B:4|B2", "A:6 A1|", pile: "B3 B4");
        board.Move(0, topic: board.Topic(0));
        board.World.Run(seconds);
        board.World.Drag(board.Dock(2).TopCard!.WorldPosition, board.Topic(0).WorldPosition);
        // The place already counts as empty, so B2 is refused for want of a title there, while the
        // title B:4 with B1 is taken.
        Assert.Equal("B2", board.Show(2));
        board.World.Drag(board.Dock(1).TopCard!.WorldPosition, board.Topic(0).WorldPosition);
        Assert.Equal(("B:4 B1", 0, true), (TestBoard.Show(board.Topic(0).ListCardInDock), board.Level.Boxes.CountCheckWin, board.Topic(0).CanDrop));
        board.World.Run(3);
        // Only the two new cards may be left: clearing away the old topic must not take them
        // along.
        Assert.Equal(2, board.Topic(0).CardP.Children.Count);
        Assert.False(board.Level.BlockUndo);
    }

    [Theory]
    [InlineData("#D2 ", "", "", "NothingFits", "NothingFitsYet")]
    [InlineData("#D2 ", "C:1 C1", "", "JokerOrPlaceHelps", "PlaceHelps")]
    [InlineData("#D2 ", "", "C:1 C1", "JokerOrPlaceHelps", "PlaceHelps")]
    [InlineData("", "D2 C:1 C1", "")]
    [InlineData("", "", "C:1 D2 C1")]
    public void ADeadEndIsToldUntilThereIsAWayOut(string below, string row, string pile, params string[] told)
    {
        // Each column hides the title that the other one's open card needs, and D:2 D1 holds the
        // only topic dock. D2 alone could free that dock, so the boards that have it in the row or
        // the pile are no dead ends.
        var board = new TestBoard(below + "#B:1 A1|#A:1 B1", "D:2 D1", row, pile: pile);
        board.Level.CheckForEnd();
        var joker = BoosterManager.Ins.GetBooster(BoosterType.Joker)!;
        (joker.Unlock, joker.BoosterLevelUnlock) = (false, 99);
        board.World.Run(9);
        UIManager.Ins.OpenUI<TutorialAgainUI>();
        board.World.Run(9); // no notice may come behind the popup
        Assert.Equal(told.Select(static key => Texts.Get(key)), board.Notices);
        board.Level.Counts.currentStep = 0;
        board.Level.Lose();
        // The lost screen says that moves alone would have been in vain only for the boards that
        // were dead ends.
        Assert.Equal(told.Length > 0, UIManager.Ins.GetUI<OutOfMoveUI>().All<Label>().Any(static label => label.Text == Texts.Get("MovesAloneAreVain")));
    }

    /// <summary>A topic under ice takes only cards from the ready row, and there are none left to draw.</summary>
    [Theory]
    [InlineData("A1 A2|", "NothingFits")]
    [InlineData("#B1 A1|")]
    [InlineData("A1|A2")]
    public void AWholeColumnInAnEmptyPlaceIsNoWayOutForATopicUnderIce(string docks, params string[] told)
    {
        // In the first board "A1 A2" can only change places with the empty column, which gains
        // nothing. In the second A1 uncovers a hidden card, and in the third A1 and A2 can be
        // joined, so no notice may come.
        var board = new TestBoard(docks, "A:3 A3|", change: static save => (save.ListDataInDockTopic[0].LockGlass,
            save.ListDataInDockTopic[0].NumberLockGlass, save.ListDataInDockTopic[0].MaxNumberLockGlass) = (true, 3, 3));
        board.Level.CheckForEnd();
        Assert.Equal(told.Select(static key => Texts.Get(key)), board.Notices);
    }

    [Fact]
    public void TheWaysOutOfADeadEndWaveAndKeepTheirSizeForWhoDrawsOnQuickly()
    {
        var board = new TestBoard("#D2 #B:1 A1|#A:1 B1", "D:2 D1", "C:1 C1");
        var bar = UIManager.Ins.GetUI<GameplayUI>();
        for (var draw = 0; draw < 6; draw++)
        {
            // Each check starts the wave again half a second after the last one, while the faces
            // are still scaled. A wave that took this for the normal size would let them grow or
            // shrink for good.
            board.Level.CheckForEnd();
            board.World.Run(.5f);
            Assert.All([bar.ButtonOf(BoosterType.Joker), bar.SettingButton], static button => Assert.NotEqual(Vector2.One, button.Face!.Scale));
        }
        board.World.Run(2);
        var ways = bar.All<BaseButton>().Select(static button => button.Face).OfType<Node>();
        // The exact size is demanded of every button face and of the parts of the bonus sign,
        // after two seconds without a new check.
        Assert.All([.. ways, .. board.Table.DockBonus.Find<BonusSign>()!.Children], static way => Assert.Equal(Vector2.One, way.Scale));
    }

    [Fact]
    public void NoCardFallsBetweenTwoPlaces()
    {
        var board = new TestBoard("A1 A:3| |A2 A3", "| | |");
        var (left, right) = (board.Topic(0).WorldPosition, board.Topic(1).WorldPosition);
        // The drops fall at the middle between two docks and a little to either side. Only the
        // emptied column is checked, so either neighbour may take the cards.
        foreach (var part in (float[])[.35f, .5f, .65f])
        {
            board.World.Drag(board.Dock(0).TopCard!.WorldPosition, Vector2.Lerp(left, right, part));
            Assert.Empty(board.Dock(0).ListCard);
            board.World.Run(2);
            // Undo restores the column for the next drop; the time before and after it lets the
            // flights end, so that the top card is back in its place when it is grabbed.
            Assert.True(board.Undo());
            board.World.Run(3);
        }
    }
}
