/*
 * Plays boosters on small boards and checks what they move, what they cost and what they leave
 * behind. A test builds its board first, because the helpers reach the managers through their
 * static Ins, and then stocks a booster with Own. Start calls the booster directly, while a tap on
 * its button also involves waiting, notices and buying. Animations advance only with the world's
 * simulated time, so a check right after a call sees the state before the cards land. Many tests
 * end in AssertFree, which lets the board settle and examines it as a whole.
 */
namespace Marrowick.Tests;

/// <summary>
/// Boards are written as text: | parts the docks or the topic places, # marks a hidden card, and
/// the last card of a dock is its top. A:4 is the card that opens topic A, which is full at four
/// cards, so A:4 A3 has one of four. A pile is drawn from its first card.
/// </summary>
public class BoosterTests
{
    /// <summary>
    /// Refreshes the display as well, so that the button matches the new amount when a test taps
    /// it.
    /// </summary>
    static Booster Own(BoosterType type, int amount = 3)
    {
        var booster = BoosterManager.Ins.GetBooster(type)!;
        booster.Unlock = true;
        booster.Amount = amount;
        UIManager.Ins.GetUI<GameplayUI>().UpdateBoosterDisplay();
        return booster;
    }

    /// <summary>
    /// Tells whether the booster accepted the call. For ChooseTopic, true only means that the
    /// choice is open: nothing is paid until a topic is tapped.
    /// </summary>
    static bool Start(BoosterType type)
    {
        BoosterControler.Ins.StartBooster(type);
        return BoosterControler.Ins.LastBoosterSuccess;
    }

    /// <summary>Checks that a finished booster leaves nothing behind and blocks nothing, and that a dead end is announced.</summary>
    static void AssertFree(TestBoard board)
    {
        // Five seconds let flights and closing boxes finish, so what is found afterwards was left
        // behind for good.
        board.World.Run(5);
        Assert.False(BoosterControler.Ins.BoosterRun, "still runs");
        Assert.Equal(board.Level.TriggerWin, BoosterControler.Ins.BlockAllBooster);
        Assert.False(board.Level.BlockAllClick, "still blocks clicks");
        Assert.False(BoosterControler.Ins.Stage.IsOn, "still dark");
        Assert.Empty(BoosterControler.Ins.Stage.Props.Children);
        Assert.DoesNotContain(board.Table.ListDockTopicUnlock, static dock => dock.Layer == Layers.Effects);
        Assert.False(GamePlayManager.Bar.Keeper.Active, "the fox still speaks");
        // The row must have no gap: the first free slot comes right after all cards of the row and
        // those waiting, up to Slots. If B3, B4 and B5 are left, the first three slots are filled.
        // When no slot is free, FindIndex gives -1, which is counted as Slots.
        Assert.Equal(Math.Min(DockPackManager.Slots, board.Row.CardsInRow().Count + board.Row.ListCardWait.Count),
            board.Row.ListCardready.FindIndex(static slot => slot.CardReady == null) is var free and >= 0 ? free : DockPackManager.Slots);
        Assert.Equal(Math.Min(6, board.Pack.ListData.Count), board.Pack.Pile.Children.Count(static part => part is { ActiveSelf: true } and not Rect));
        // Notices holds what was told on this board so far, so the message must be there if no
        // move is left and missing otherwise. A won level is no dead end.
        var isDeadEnd = !board.Level.TriggerWin && !DropRule.IsAnyMoveLeft();
        Assert.True(isDeadEnd == board.Notices.Contains(Texts.Get(DropRule.NothingFits)), "is wrong about a dead end");
        Assert.True(board.Level.TriggerWin || new SavedBoardCheck(BoardSave.ReadBoard()).Passes(), "leaves a board that can't be played on");
    }

    /// <summary>
    /// The last value is how many cards the magnet brings; ChooseTopic is expected to bring one in
    /// each row. A:2 A3 lacks a single card, so the magnet stops at one. Topic 1 is ordered: after
    /// 11 the next two are 12 and 13, and 14 has to wait.
    /// </summary>
    [Theory]
    [InlineData("hidden in docks", "#A1 #A2 B1|B2", "A:4 A3|", "", "", "", 2)]
    [InlineData("in the pile", "B1|B2", "A:4 A3|", "", "", "A1 A2", 2)]
    [InlineData("in the ready row", "B1|B2", "A:4 A3|", "B3 A1 A2", "", "", 2)]
    [InlineData("in the ready row, with others behind it", "B1|B2", "A:4 A3|", "A1 B3 A2", "B4 B5", "", 2)]
    [InlineData("waiting behind the row", "B1|B2", "A:4 A3|", "B3 B4 B5", "A1 A2", "", 2)]
    [InlineData("only one missing", "#A1 B1|B2", "A:2 A3|", "", "", "", 1)]
    [InlineData("one for each of two topics", "#A1 #B4 B1|#A2 B2", "A:4 A3|B:5 B3", "", "", "", 2)]
    [InlineData("an ordered topic takes the next two", "#13 #12 B1|B2", "1:4 11|", "", "", "14", 2)]
    [InlineData("an ordered topic takes the next two from the pile", "B1|B2", "1:4 11|", "", "", "14 13 12", 2)]
    public void BoostersFetchCardsFromWhereverTheyLie(string where, string docks, string topics, string row, string wait, string pile, int pulled)
    {
        foreach (var (type, count) in new[] { (BoosterType.Magnet, pulled), (BoosterType.ChooseTopic, 1) })
        {
            var board = new TestBoard(docks, topics, row, wait, pile);
            var booster = Own(type);
            // ToList fixes the state before the start. The bare query would run only when it is
            // compared and would then include the cards that came.
            var before = board.Table.ListDockTopicUnlock.SelectMany(dock => dock.ListCardInDock).ToList();
            Assert.True(Start(type), where);
            if (type == BoosterType.ChooseTopic)
            {
                board.World.Run(1);
                board.World.Tap(board.Topic(0));
            }
            Assert.Equal(2, booster.Amount);
            // Read before the cards land: they belong to the topic from the moment they take off.
            var came = board.Table.ListDockTopicUnlock.SelectMany(dock => dock.ListCardInDock).Except(before).ToList();
            Assert.Equal(count, came.Count);
            Assert.All(came, card => Assert.True(card.Active, "flies unseen"));
            Assert.False(board.Undo());
            AssertFree(board);
        }
    }

    [Theory]
    [InlineData(BoosterType.Magnet, "no topic is open", "|")]
    [InlineData(BoosterType.ChooseTopic, "no topic is open", "|")]
    [InlineData(BoosterType.Magnet, "the last card is locked", "A:2 A2|")]
    [InlineData(BoosterType.ChooseTopic, "the last card is locked", "A:2 A2|")]
    [InlineData(BoosterType.Undo, "nothing was moved", "|")]
    public void ABoosterThatCantHelpCostsNothingAndIsNotSold(BoosterType type, string why, string topics)
    {
        // Lock and Key take the dock and the place in it, both counted from 0: the lock lies on
        // A1, the top of dock 0, and the key on the hidden C1. A:2 A2 lacks just one card, and the
        // only one there is, A1, is locked.
        var board = new TestBoard("#B1 A1|#C1 C2", topics, change: save => save.DataLockKey = [TestBoard.Lock(0, 1), TestBoard.Key(1, 0)]);
        var booster = Own(type);
        Assert.False(Start(type), why);
        Assert.Equal(3, booster.Amount);
        AssertFree(board);
        // With none left a tap could lead to buying. The button must instead say why the booster
        // can't help. As this is the only notice, the direct start above has told nothing.
        booster.Amount = 0;
        board.World.Tap(UIManager.Ins.GetUI<GameplayUI>().ButtonOf(type));
        Assert.False(UIManager.Ins.IsOpened<BuyBoosterUI>());
        Assert.Equal([booster.Notice], board.Notices);
    }

    [Theory]
    [InlineData(BoosterType.Magnet)]
    [InlineData(BoosterType.ChooseTopic)]
    public void ADeadEndThatABoosterLeavesIsTold(BoosterType type)
    {
        // A1 fills topic A, whose box closes and frees the only topic place. B:1 is then buried
        // under C1 and C:1 under B1, and neither C1 nor B1 fits on the other. No move is left, so
        // AssertFree expects the notice.
        var board = new TestBoard("#B:1 C1 A1|#C:1 B1", "A:2 A3");
        Own(type);
        Assert.True(Start(type));
        board.World.Run(1);
        if (type == BoosterType.ChooseTopic) board.World.Tap(board.Topic(0));
        AssertFree(board);
        Assert.False(DropRule.IsAnyMoveLeft());
    }

    /// <summary>The card under the lock swaps pictures with a hidden card, which flies in its place: here one with a key on it.</summary>
    [Theory]
    [InlineData(BoosterType.Magnet)]
    [InlineData(BoosterType.ChooseTopic)]
    public void ACardUnderALockComesAllTheSame(BoosterType type)
    {
        // The lock holds the hidden A1, the key lies on the hidden C1. After the swap dock 0 shows
        // C1 under B1, and the card that flew out of dock 1 took the key along, which opens the
        // lock. A:2 then has both its cards, so it closes and leaves the topic place empty.
        var board = new TestBoard("#A1 B1|#C1 C2|D1 D2 D3|E1 E2 E3", "A:2 A3|", change: save => save.DataLockKey = [TestBoard.Lock(0, 0), TestBoard.Key(1, 0)]);
        Own(type);
        Assert.True(Start(type));
        board.World.Run(1);
        if (type == BoosterType.ChooseTopic) board.World.Tap(board.Topic(0));
        AssertFree(board);
        Assert.Equal(("#C1 B1", "C2", false, false),
            (board.Show(0), board.Show(1), board.Topic(0).HasTopic, board.Dock(0).ListCard[0].IsLocked));
    }

    [Theory]
    [InlineData(BoosterType.ChooseTopic, "#A1 B1|#A2 B2", true)]
    [InlineData(BoosterType.Magnet, "#A1 B1|#A2 B2", true)]
    [InlineData(BoosterType.ChooseTopic, "#A1 #A2 B1|B2", false)]
    [InlineData(BoosterType.Magnet, "#A1 #A2 B1|B2", false)]
    public void BoostersLeaveTheLadybugsDockAlone(BoosterType type, string docks, bool works)
    {
        var board = new TestBoard(docks, "A:3 A3|");
        // Puts the cards of dock 0 out of reach. Where A2 lies in dock 1, it can still come: the
        // topic grows from 1 to 2 and the booster falls from 3 to 2. Where both cards of A lie in
        // dock 0, nothing may change.
        board.Dock(0).ModPossessionDock();
        var (under, booster) = (board.Show(0), Own(type));
        Assert.Equal(works, Start(type));
        board.World.Run(1);
        if (works && type == BoosterType.ChooseTopic) board.World.Tap(board.Topic(0));
        AssertFree(board);
        Assert.Equal((under, works ? (2, 2) : (1, 3)), (board.Show(0), (board.Topic(0).CurrenNamberTopic, booster.Amount)));
        if (works) return;
        board.World.Tap(UIManager.Ins.GetUI<GameplayUI>().ButtonOf(type));
        Assert.Equal([Texts.Get("LadybugRests")], board.Notices);
    }

    /// <summary>The card was refused by a column and is still flying back when the magnet takes it. It must not jump.</summary>
    [Fact]
    public void TheMagnetTakesACardInFlightFromWhereItIs()
    {
        var board = new TestBoard("#B1 #B2 A1|B3", "A:2 A3|");
        Own(BoosterType.Magnet);
        var card = board.Dock(0).TopCard!;
        board.World.Drag(card.WorldPosition, board.Dock(1).WorldPosition);
        board.World.Run(.1f);
        Assert.True(Start(BoosterType.Magnet));
        // Ninety frames are one and a half seconds. A flight moves the card a little in each of
        // them, while a jump to another place would show as a single step of more than 100 units.
        for (var (frame, last) = (0, card.WorldPosition); frame < 90; frame++)
        {
            board.World.Step(1 / 60f);
            Assert.InRange(Vector2.Distance(last, card.WorldPosition), 0, 100);
            last = card.WorldPosition;
        }
        Assert.Same(board.Topic(0), card.DockTopic);
    }

    [Theory]
    [InlineData(9)]
    [InlineData(10)]
    [InlineData(11)]
    public void TheMagnetLiftsNoCardOutOfThePicture(int seed)
    {
        // A1 can only come from the pile. Each seed fixes the random numbers of the world, so a
        // row plays the same way on each run.
        var board = new TestBoard("B1|B2", "A:2 A3|", "", "", "A1");
        Own(BoosterType.Magnet);
        board.World.Random.Seed(seed);
        Start(BoosterType.Magnet);
        board.World.Run(.6f);
        var card = board.Topic(0).ListCardInDock[^1];
        // These are the two right corners in the card's own space. Turned into world positions
        // they show how far even a tilted card reaches; x is 0 in the middle of the world and
        // Width / 2 at its right edge.
        var half = TableManager.CardSize / 2;
        Assert.All([half, half with { Y = -half.Y }], corner => Assert.InRange(card.ToWorld(corner).X, 0, World.Width / 2));
    }

    /// <summary>A level may end at any moment, by a tester's cheat or because of progress from another device.</summary>
    [Theory]
    [InlineData(BoosterType.Magnet)]
    [InlineData(BoosterType.ChooseTopic)]
    [InlineData(BoosterType.Joker)]
    public void NothingOfABoosterOutlivesItsLevel(BoosterType type)
    {
        // Makes twelve boards for each booster, with waits from 0 to 2.75 s, so that the level is
        // cleared at a different moment of the animation each time.
        for (var seconds = 0f; seconds < 3; seconds += .25f)
        {
            var board = new TestBoard("#A1 #A2 B1|B2", "A:5 A3|");
            Own(type);
            Assert.True(Start(type));
            board.World.Run(.5f);
            if (type == BoosterType.ChooseTopic) board.World.Tap(board.Topic(0));
            board.World.Run(seconds);
            board.Level.ClearBoard();
            // No time passes after ClearBoard, so it has to remove cards, props and darkness
            // itself and can't leave that to animations running out.
            Assert.Empty(board.World.FindAll<CardControler>());
            Assert.Empty(BoosterControler.Ins.Stage.Props.Children);
            Assert.False(BoosterControler.Ins.Stage.IsOn);
            board.Level.LoadLevel(20, true);
            board.Level.ChangeState(StateGamePlay.Play);
            board.World.Run(1);
            Assert.True(Start(type));
            board.World.Run(.5f);
            Assert.Equal(type != BoosterType.Joker, board.Topic(0).Layer == Layers.Effects); // the next booster lights up its topics, too
        }
    }

    [Fact]
    public void TheMagnetMayFollowAMoveAtOnce()
    {
        // Five cards lie in the topic, the move adds A3 and the magnet A1 and A2, which makes 8.
        // The count is right before the cards land; the full topic then closes, so its place is
        // empty at the end.
        var board = new TestBoard("#A1 #A2 B1|A3|B2", "A:8 A4 A5 A6 A7 A8|");
        Own(BoosterType.Magnet);
        board.Move(1, topic: board.Topic(0));
        board.World.Step(.1f);
        Assert.True(Start(BoosterType.Magnet));
        Assert.Equal(8, board.Topic(0).CurrenNamberTopic);
        AssertFree(board);
        Assert.False(board.Topic(0).HasTopic);
    }

    /// <summary>The booster is only used up when a topic is chosen, not when the player taps elsewhere or closes the game.</summary>
    [Fact]
    public void ChooseTopicServesOneTapAloneAndCostsNothingUntilThen()
    {
        var board = new TestBoard("#A1 #A2 #B4 B1|B2", "A:5 A3|B:5 B3");
        var booster = Own(BoosterType.ChooseTopic);
        // Lays B1 onto B2, which gives undo a move that it must not take back once a booster has
        // been used.
        board.Move(0, board.Dock(1));
        board.World.Run(1);
        Assert.True(Start(BoosterType.ChooseTopic));
        board.World.Run(.5f);
        // Dock 0 is no topic: the tap ends the choice, all three boosters are kept and no use is
        // counted.
        board.World.Tap(board.Dock(0));
        Assert.Equal((false, 3, 0), (BoosterControler.Ins.IsChoosingTopic, booster.Amount, board.Level.Counts.BoosterSpend));
        AssertFree(board);
        Assert.True(Start(BoosterType.ChooseTopic));
        // Follows the start with no wait, so the choice isn't ready and the tap must neither bring
        // a card nor cost a booster.
        board.World.Tap(board.Topic(0));
        Assert.Equal((1, 3), (board.Topic(0).CurrenNamberTopic, booster.Amount));
        board.World.Run(.5f);
        board.World.Tap(board.Topic(0).WorldPosition - new Vector2(0, 190)); // on the hand that points there
        // The tap on the hand has already chosen topic 0 and ended the choice, so this one must
        // bring nothing: A grows to 2, B stays at 1 and one booster is paid.
        board.World.Tap(board.Topic(1));
        Assert.Equal((2, 1, 2), (board.Topic(0).CurrenNamberTopic, board.Topic(1).CurrenNamberTopic, booster.Amount));
        AssertFree(board);
        Assert.False(board.Undo());
        Assert.True(Start(BoosterType.ChooseTopic));
        board.World.Run(.5f);
        board.Level.LoadLevel(20, true); // progress of another device has led home meanwhile
        AssertFree(board);
    }

    [Theory]
    [InlineData(.1f)]
    [InlineData(1)]
    public void UndoLeavesTheChoiceAndNotTheMoveBefore(float held)
    {
        var board = new TestBoard("#A1 #A2 B1|A4", "A:5 A3|");
        var (booster, undo) = (Own(BoosterType.ChooseTopic), Own(BoosterType.Undo));
        board.Move(1, topic: board.Topic(0));
        board.World.Run(2);
        Assert.True(Start(BoosterType.ChooseTopic));
        board.World.Run(1);
        var button = UIManager.Ins.GetUI<GameplayUI>().ButtonOf(BoosterType.Undo);
        // Tries a quick tap and a long press. In both, press and release together may only leave
        // the choice: A4 stays in its topic and neither booster is paid.
        board.World.Pointer.Press(button.WorldPosition);
        board.World.Run(held);
        board.World.Pointer.Release();
        AssertFree(board);
        Assert.Equal((2, 3, 3), (board.Topic(0).CurrenNamberTopic, booster.Amount, undo.Amount));
        // With the choice closed the same button works as usual. Leaving the choice has kept the
        // earlier move, so A4 goes back and one undo is paid.
        board.World.Tap(button);
        AssertFree(board);
        Assert.Equal((1, 2), (board.Topic(0).CurrenNamberTopic, undo.Amount));
    }

    /// <summary>The pile can be filled up again since the choice began, but this tap must only end the choice.</summary>
    [Theory]
    [InlineData(.1f)]
    [InlineData(1)]
    public void ATapOnTheEmptyPileLeavesTheChoiceAndDoesNothingElse(float held)
    {
        var board = new TestBoard("#A1 #A2 B1|B:1", "A:3 A3|", "C1", pile: "C:1");
        Own(BoosterType.ChooseTopic);
        // Draws the last card, which leaves an empty pile and two cards in the row. A tap on the
        // pile would now turn them back, as the one at the end does.
        board.Level.Hand.DrawCard();
        board.World.Run(.6f);
        Assert.True(Start(BoosterType.ChooseTopic));
        board.World.Run(1);
        board.World.Pointer.Press(board.Pack.WorldPosition);
        board.World.Run(held);
        board.World.Pointer.Release();
        board.World.Step(1 / 60f);
        Assert.Equal((false, 2), (BoosterControler.Ins.IsChoosingTopic, board.Row.CardsInRow().Count));
        AssertFree(board);
        board.World.Tap(board.Pack);
        Assert.Equal(2, board.Pack.ListData.Count);
    }

    [Fact]
    public void AJokerBelongsToItsDockBeforeItLands()
    {
        var board = new TestBoard("A1|A2|A3");
        Own(BoosterType.Joker);
        board.Move(0, board.Dock(1));
        board.World.Run(1);
        Assert.True(Start(BoosterType.Joker));
        // No time has passed since the start. The joker already belongs to a dock and stands in
        // the save while it is still flying, so closing the game now would not lose it.
        Assert.Contains("J", board.Show(0) + board.Show(1) + board.Show(2));
        Assert.Contains("\"StateCard\": 3", board.Saved());
        AssertFree(board);
        Assert.False(board.Undo());
        // Where the joker lands isn't fixed, so its dock is looked up. It then moves to the next
        // one, counted round: after dock 2 comes dock 0.
        var dock = board.Table.ListDockUnlock.FindIndex(dock => dock.TopCard?.StateCard == StateCard.Joker);
        board.Move(dock, board.Dock((dock + 1) % 3));
        Assert.Equal(StateCard.Joker, board.Dock((dock + 1) % 3).TopCard!.StateCard);
    }

    [Fact]
    public void AJokerComesWhereACardMayBeLaidOnIt()
    {
        // StackCard keeps docks 0 and 1 from taking a card, so dock 2 is the only useful place.
        // Later jokers must go there too, on top of the earlier ones.
        var board = new TestBoard("A1|A2|B1", change: save => save.ListStateCardInDock[0].StackCard = save.ListStateCardInDock[1].StackCard = true);
        Own(BoosterType.Joker);
        for (var i = 0; i < 3; i++)
        {
            Assert.True(Start(BoosterType.Joker));
            AssertFree(board);
        }
        Assert.Equal("B1 J J J", board.Show(2));
    }

    [Fact]
    public void OnlyTheFirstJokersSayWhatTheyAreGoodFor()
    {
        var board = new TestBoard("A1|A2|A3");
        Own(BoosterType.Joker, 5);
        for (var i = 0; i < 5; i++)
        {
            Assert.True(Start(BoosterType.Joker));
            AssertFree(board);
        }
        // The list is compared as a whole, so the fourth and fifth joker may add neither this text
        // nor another.
        Assert.Equal(Enumerable.Repeat(Texts.Get("JokerHelps"), 3), board.Notices);
    }

    [Fact]
    public void UndoCostsOnePieceAndGivesTheMoveBack()
    {
        var board = new TestBoard("B1 A1|A2");
        var undo = Own(BoosterType.Undo);
        // The whole save serves as a picture of the board. After the undo it must be the same text
        // except for BoosterSpend, so any other trace of the move would show.
        var before = board.Saved();
        board.Move(0, board.Dock(1));
        board.World.Run(2);
        Assert.True(Start(BoosterType.Undo));
        board.World.Run(3);
        Assert.Equal((before.Replace("\"BoosterSpend\": 0", "\"BoosterSpend\": 1"), 2), (board.Saved(), undo.Amount));
        AssertFree(board);
    }

    [Fact]
    public void ATapOnTheSettingsPausesOnceTheMagnetIsDone()
    {
        var board = new TestBoard("#A1 #A2 B1|B2", "A:5 A3|");
        Own(BoosterType.Magnet);
        Assert.True(Start(BoosterType.Magnet));
        board.World.Tap(UIManager.Ins.GetUI<GameplayUI>().SettingButton);
        Assert.False(UIManager.Ins.IsOpened<PauseUI>());
        // The tap came while the magnet was at work and is kept, not lost: the pause opens without
        // a second one.
        board.World.Run(3);
        Assert.True(UIManager.Ins.IsOpened<PauseUI>());
    }

    /// <summary>If none is left, the button shows what the next booster costs, provided that a tap buys it at once.</summary>
    [Theory]
    [InlineData(0, 0, false, 0, "{0} padlock")]
    [InlineData(100, 2, true, 0, "2")]
    [InlineData(100, 0, false, 0, "+")]
    [InlineData(100, 0, true, 0, "{1} coin")]
    [InlineData(100, 0, true, 1, "ad")]
    public void TheButtonTellsHowManyBoostersThereAre(int level, int amount, bool isDirect, int missingCoins, string signs)
    {
        // In the expected signs {0} stands for the text with the unlock level and {1} for the
        // price. Without isDirect an empty stock shows a plus; with it the price, or the ad as
        // soon as a single coin is missing.
        var board = new TestBoard("A1|A2");
        var button = GamePlayManager.Bar.ButtonOf(BoosterType.Joker);
        var joker = button.Booster!;
        var told = string.Format(signs, Texts.Get("OpensAt", joker.BoosterLevelUnlock), joker.BoosterPrice);
        (LevelManager.Ins.IndexLevel, CurrencyManager.Ins.Coin) = (level, joker.BoosterPrice - missingCoins);
        (joker.Unlock, joker.Amount, FirebaseManager.Ins.AllowNewRuleBuyBooster) = (false, amount, isDirect);
        board.World.Run(1);
        Assert.Equal(told, Signs());
        // The rest concerns the locked button: a tap swaps its text for another, which must give
        // way to the usual one within nine seconds.
        if (level > 0) return;
        board.World.Tap(button);
        Assert.Equal($"{Texts.Get("NotYet")} padlock", Signs());
        board.World.Run(9);
        Assert.Equal(told, Signs());

        // Joins what is visible on the button, labels before icons, so the expected texts name the
        // icon last. Images with another look give an empty text and are filtered out.
        string Signs() => string.Join(' ', button.All<Label>().Where(static label => label.Active).Select(static label => label.Text)
            .Concat(button.All<Image>().Where(static image => image.Active).Select(static image => image.Look switch
            {
                PadlockIcon => "padlock",
                GlyphIcon => "+",
                CoinIcon => "coin",
                AdIcon => "ad",
                _ => "",
            })).Where(static sign => sign != ""));
    }

    /// <summary>The player must pay exactly the price, even with their last coins, and nothing for a tap by mistake.</summary>
    [Theory]
    [InlineData(false, 3000)]
    [InlineData(true, 0)]
    public void ABoosterThatIsMissingIsBoughtAndUsedAtOnce(bool withOneTap, int left)
    {
        var board = new TestBoard("A1|A2|A3");
        var joker = Own(BoosterType.Joker, 0);
        CurrencyManager.Ins.Coin = joker.BoosterPrice + left;
        if (withOneTap) FirebaseManager.Ins.AllowNewRuleBuyBooster = true;
        board.World.Tap(UIManager.Ins.GetUI<GameplayUI>().ButtonOf(BoosterType.Joker));
        if (!withOneTap)
        {
            Assert.Equal(joker.BoosterPrice + left, CurrencyManager.Ins.Coin);
            board.World.Run(1);
            board.World.Tap(UIManager.Ins.GetUI<BuyBoosterUI>().Find<CoinOrAd>()!.Coins);
            board.World.Run(1);
        }
        var counts = board.Level.Counts;
        Assert.Equal((left, 0), (CurrencyManager.Ins.Coin, joker.Amount));
        // A booster bought on the spot counts as coins spent and not as a booster spent. The
        // amount is 0 again because the joker is used right after the purchase.
        Assert.Equal((joker.BoosterPrice, 0), (counts.CoinSpend, counts.BoosterSpend));
        Assert.Contains("J", board.Show(0) + board.Show(1) + board.Show(2));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhereOneTapBuysAnAdPaysForWhoLacksTheCoinsOrTheShopOpens(bool withoutAds)
    {
        var board = new TestBoard("A1|A2|A3");
        Own(BoosterType.Joker, 0);
        // Without a coin the single tap can't buy. It must lead to an ad, which brings the joker,
        // or, where ads are switched off, to the shop, and then no joker may appear.
        CurrencyManager.Ins.Coin = 0;
        (FirebaseManager.Ins.AllowNewRuleBuyBooster, FirebaseManager.Ins.BoolOffRewardAdsBooster) = (true, withoutAds);
        GameManager.Ins.OffAdsReward = true; // a rewarded ad is over at once
        board.World.Tap(UIManager.Ins.GetUI<GameplayUI>().ButtonOf(BoosterType.Joker));
        board.World.Run(1);
        Assert.Equal(withoutAds, UIManager.Ins.IsOpened<ShopUI>());
        Assert.Equal(!withoutAds, (board.Show(0) + board.Show(1) + board.Show(2)).Contains('J'));
    }

    /// <summary>The popup's button lies right above the magnet, so quick taps must not reach it. A tap elsewhere must count.</summary>
    [Fact]
    public void QuickTapsOnAPopupSpendNothingBehindIt()
    {
        var board = new TestBoard("A1 A2|", "A:5 A3 A4 A5|");
        var magnet = Own(BoosterType.Magnet);
        var place = UIManager.Ins.GetUI<GameplayUI>().ButtonOf(BoosterType.Magnet).WorldPosition + new Vector2(90, 0);
        UIManager.Ins.OpenUI<IAPClaim>().ShowReward([new Reward(RewardType.Coin, 100)]);
        board.World.Run(3);
        for (var tap = 0; tap < 4; tap++)
        {
            board.World.Pointer.Press(place);
            board.World.Pointer.Release(); // on a slow machine a tap fits into one frame
            board.World.Run(.2f);
        }
        Assert.Equal((false, 3), (UIManager.Ins.IsOpened<IAPClaim>(), magnet.Amount));
        // The earlier taps fell 90 units right of the magnet's middle; this one falls 60 units
        // left of it, still on the button. It comes right after them and must work, so the
        // protection may not simply block the whole screen for a while.
        board.World.Tap(place - new Vector2(150, 0));
        Assert.Equal(2, magnet.Amount);
    }

    [Fact]
    public void QuickTapsOnPlayDontSkipANewBooster()
    {
        var world = World.Headless();
        App.StartAtHome(world, BoosterDataBase.LoadAll()[2].BoosterLevelUnlock - 1);
        // A short cover brings the next screen up while the seven taps, about 1.2 s in all, still
        // go on. They keep to the place of the play button and so fall on the new popup, which
        // must stay open.
        GameSetting.Ins.CoverSeconds = .1f;
        world.Run(1);
        var place = UIManager.Ins.GetUI<HomeUI>().PlayButton.WorldMiddle;
        for (var tap = 0; tap < 7; tap++)
        {
            world.Tap(place);
            world.Run(.17f);
        }
        Assert.True(UIManager.Ins.IsOpened<BoosterUnlockUI>());
    }

    [Fact]
    public void ANewBoosterFliesToItsButtonFromWhereItWasShown()
    {
        var board = new TestBoard("A1 A:2|A2");
        var (intro, booster) = (UIManager.Ins.OpenUI<BoosterUnlockUI>(), BoosterManager.Ins.GetBooster(BoosterType.Magnet)!);
        (LevelManager.Ins.IndexLevel, booster.Unlock) = (1, false);
        intro.Configure(booster);
        board.World.Run(2);
        // Place and width are noted before BackKey hides this image, to compare them with the
        // flying one. The button opens only after the flight.
        var shown = intro.All<Image>().Single(image => image.Look == booster.BoosterIcon);
        var (place, width) = (shown.WorldPosition, shown.Width);
        intro.BackKey();
        var flying = UIManager.Ins.EffectCanva.All<Image>().Single(image => image.Look == booster.BoosterIcon);
        Assert.Equal((place, width, false), (flying.WorldPosition, flying.Width, shown.Active));
        var button = GamePlayManager.Bar.ButtonOf(BoosterType.Magnet);
        Assert.False(button.IsOpen);
        board.World.Run(2);
        Assert.True(button.IsOpen);
    }

    [Fact]
    public void TheMagnetIsTaughtOnceItHasSomethingToPull()
    {
        // Both topic places are empty, so the magnet has nothing to pull and the lesson must wait
        // without disabling a button. Once A:4 is moved up, A1 and A2 can come, and the lesson
        // starts.
        var board = new TestBoard("#B1 #A1 A2 A:4|B2", "|");
        var claim = UIManager.Ins.OpenUI<BoosterUnlockUI>();
        claim.Configure(BoosterManager.Ins.GetBooster(BoosterType.Magnet)!);
        board.World.Run(2);
        claim.BackKey();
        Assert.Equal(2, BoosterManager.Ins.GetBooster(BoosterType.Magnet)!.Amount);
        board.World.Run(6);
        Assert.False(UIManager.Ins.IsOpened<SpotlightUI>());
        Assert.All(UIManager.Ins.GetUI<GameplayUI>().boosterContainers, button => Assert.True(button.IsInteractable));
        Assert.True(UIManager.Ins.GetUI<GameplayUI>().ButtonOf(BoosterType.Magnet).IsBlackPanelActive);
        board.Move(0, topic: board.Topic(0));
        board.World.Run(6);
        Assert.True(UIManager.Ins.IsOpened<SpotlightUI>());
        var cards = board.Topic(0).CurrenNamberTopic;
        board.World.Tap(TutorialControl.Ins.PointsAt!.Value - new Vector2(0, 110)); // on the hand, below the button
        Assert.Equal(cards + 2, board.Topic(0).CurrenNamberTopic);
        AssertFree(board);
        Assert.Null(TutorialControl.Ins.PointsAt);
    }

    [Fact]
    public void UndoIsTaughtWithAnyMoveThatCanBeTakenBack()
    {
        var board = new TestBoard("A1 A:2|A2", pile: "B1 B2");
        Own(BoosterType.Undo);
        board.Level.OpenWithLesson(BoosterType.Undo);
        board.World.Run(5);
        // The lesson must accept a move of the player's own choice. The hand is asked for its
        // place only afterwards, when it points at undo.
        board.World.Drag(board.Dock(0).TopCard!.WorldPosition, board.Topic(0).WorldPosition);
        Assert.True(board.Topic(0).HasTopic);
        board.World.Run(2);
        board.World.Tap(TutorialControl.Ins.PointsAt!.Value);
        board.World.Run(2);
        Assert.Equal("A1 A:2", board.Show(0));
        AssertFree(board);
    }

    [Fact]
    public void UndoIsTaughtWithADrawToTakeBackAndForFree()
    {
        var board = new TestBoard("A1|A2", pile: "B1 B2");
        var undo = Own(BoosterType.Undo);
        board.Level.OpenWithLesson(BoosterType.Undo);
        // In the first round the hand points at the draw, which brings B1; in the second at undo,
        // which empties the row again. The amount stays at 3, since the lesson's undo isn't paid.
        foreach (var row in new[] { "B1", "" })
        {
            board.World.Run(5);
            board.World.Tap(TutorialControl.Ins.PointsAt!.Value);
            board.World.Run(1);
            Assert.Equal(row, TestBoard.Show(board.Row.CardsInRow()));
        }
        Assert.Equal(3, undo.Amount);
        AssertFree(board);
        Assert.Null(TutorialControl.Ins.PointsAt);
    }

    /// <summary>A tap beside the topics ends the lesson for this level, so it must come once more, in the next one.</summary>
    [Fact]
    public void WhoTapsBesideTheTopicsInTheLessonLearnsItInTheNextLevel()
    {
        var board = new TestBoard("#B1 #A1 A2 B2|B3", "A:4|");
        var booster = Own(BoosterType.ChooseTopic);
        board.Level.OpenWithLesson(BoosterType.ChooseTopic);
        foreach (var place in (Node[])[board.Dock(1).TopCard!, board.Topic(0)])
        {
            board.World.Run(6);
            board.World.Tap(TutorialControl.Ins.PointsAt!.Value);
            for (var frame = 0; frame < 60; frame++)
            {
                board.World.Step(1 / 60f);
                Assert.InRange(board.World.Root.All<Keeper>().Count(static keeper => keeper.Active), 0, 1); // there is only one fox
            }
            board.World.Tap(place);
            board.World.Run(6);
            Assert.False(UIManager.Ins.IsOpened<SpotlightUI>());
            board.Level.Lessons.End();
            // TeachNewMode must return true after the tap on the card, and this call also starts
            // the lesson that the second round needs. After the tap on the topic it must return
            // false, because the lesson has been learned.
            Assert.Equal(place is DockTopicControler, !board.Level.Lessons.TeachNewMode(() => { }));
        }
        Assert.Equal((1, 3), (board.Topic(0).CurrenNamberTopic, booster.Amount));
    }

    /// <summary>The level must be won only once, although the boxes of two topics may close together.</summary>
    [Theory]
    [InlineData("#A1 C1|C2", "A:2 A2|", 1)]
    [InlineData("#A1 C1|#B1 C2", "A:2 A2|B:2 B2", 2)]
    public void ABoosterCanWinTheLevel(string docks, string topics, int left)
    {
        var board = new TestBoard(docks, topics);
        // Sets how many topics are still to be finished. In the second row one magnet fills A and
        // B, so both boxes close for the same win.
        board.Level.Counts.NumberTopic = left;
        Own(BoosterType.Magnet);
        var cheers = 0;
        board.World.Get<SoundBoard>().Played += (name, _) => cheers += name == AudioControler.LevelCompleted ? 1 : 0;
        var coins = CurrencyManager.Ins.Coin;
        var spent = 0;
        // Reads the count inside the event: the use of the booster must be counted before the win
        // is announced.
        EventManager.AddListener<OnCompleteLevel>(_ => spent = board.Level.Counts.BoosterSpend);
        var told = 0;
        EventManager.AddListener<OnUseBooster>(_ => told++);
        Assert.True(Start(BoosterType.Magnet));
        Assert.Equal((true, 1, 1), (board.Level.TriggerWin, spent, told));
        Assert.True(CurrencyManager.Ins.Coin > coins);
        board.World.Run(6);
        Assert.Equal((true, 1), (UIManager.Ins.IsOpened<WinUI>(), cheers));
    }

    [Fact]
    public void HintsOfEarlyVersionsBecomeUndos()
    {
        var world = World.Headless();
        world.Root.Add(new CloudSaveManager());
        // Has to be saved before the BoosterManager is added, which turns the old hints into undos
        // and clears them, so that they aren't converted twice.
        CloudSaveManager.Ins.SaveData("SuggestAmount", 3);
        var boosters = world.Root.Add(new BoosterManager());
        Assert.Equal((3, false), (boosters.GetBooster(BoosterType.Undo)!.Amount, boosters.NeedConvertSuggestPopup()));
        Assert.Equal(0, CloudSaveManager.Ins.LoadData<int>("SuggestAmount"));
    }

    /// <summary>The tap on the booster waits for the drawn card, and a popup may open meanwhile.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(9)]
    public void NoBoosterStartsBehindAPopup(int moves)
    {
        var board = new TestBoard("A1|A2", pile: "B1 B2", steps: moves);
        var joker = Own(BoosterType.Joker);
        // With one move this draw is the last and a popup follows by itself; with nine the
        // settings button opens one. The joker is tapped while the card flies, so a popup must be
        // looked for when the booster's turn comes, not just at the tap.
        board.World.Tap(board.Pack.Pile.Top);
        if (moves > 1) UIManager.Ins.GetUI<GameplayUI>().SettingButton.Click();
        board.World.Tap(UIManager.Ins.GetUI<GameplayUI>().ButtonOf(BoosterType.Joker));
        for (var i = 0; i < 30; i++) board.World.Step(1 / 15f);
        Assert.Equal((true, 3), (UIManager.Ins.IsBlockRay, joker.Amount));
    }

    [Theory]
    [InlineData(false, "")]
    [InlineData(true, "B1 B2")]
    public void ATapOnUndoWaitsForTheCardsButIsNotMeantForALaterMove(bool drawsAgain, string row)
    {
        var board = new TestBoard("A1|A2", pile: "B1 B2");
        Own(BoosterType.Undo);
        board.Level.Hand.DrawCard();
        // Comes while the drawn card is still flying. Left alone, the tap takes that draw back
        // once the card has landed. A second draw in between makes it void, so B1 and B2 both
        // stay.
        board.World.Tap(UIManager.Ins.GetUI<GameplayUI>().ButtonOf(BoosterType.Undo).WorldPosition);
        if (drawsAgain) board.Level.Hand.DrawCard();
        board.World.Run(2);
        Assert.Equal(row, TestBoard.Show(board.Row.CardsInRow()));
    }

    /// <summary>Undo must wait neither for the box of a full topic nor for cards that are still turning.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void UndoFollowsAQuickMoveAtOnce(bool inTheDeal)
    {
        var board = new TestBoard("#B1 A1|B2", "A:2 A2|", pile: "C1 C2");
        Own(BoosterType.Undo);
        // Makes the board busy in two ways: by the deal, where cards still turn after .6 s, or by
        // A1, which fills A:2 so that its box closes. The check before the tap proves that this is
        // still going on.
        if (inTheDeal)
        {
            Openning.Ins.CloseAllCard();
            board.Level.SequenceOpenLevel();
            board.World.Run(.6f);
        }
        else board.Move(0, topic: board.Topic(0));
        board.Level.Hand.DrawCard();
        Assert.Equal((inTheDeal, !inTheDeal), (Openning.Ins.IsDealing, board.Level.Boxes.CountCheckWin > 0));
        board.World.Tap(UIManager.Ins.GetUI<GameplayUI>().ButtonOf(BoosterType.Undo));
        board.World.Run(1.5f);
        Assert.Equal("", TestBoard.Show(board.Row.CardsInRow()));
    }

    [Fact]
    public void AnotherBoosterFollowsTheOneAtWorkButADoubleClickUsesOne()
    {
        var board = new TestBoard("#A1 #A2 B1|B2", "A:5 A3|", pile: "C1 C2");
        var (joker, magnet) = (Own(BoosterType.Joker), Own(BoosterType.Magnet));
        // The draw keeps the board busy while four taps come in. After a second the joker has been
        // used and the magnet still waits its turn. In the end each is used once: the second tap
        // on a button asks for nothing more.
        board.Level.Hand.DrawCard();
        foreach (var type in new[] { BoosterType.Joker, BoosterType.Joker, BoosterType.Magnet, BoosterType.Magnet })
            board.World.Tap(UIManager.Ins.GetUI<GameplayUI>().ButtonOf(type));
        board.World.Run(1);
        Assert.Equal((2, 3), (joker.Amount, magnet.Amount));
        AssertFree(board);
        Assert.Equal((2, 2), (joker.Amount, magnet.Amount));
    }

    [Fact]
    public void TheSameBoosterFollowsOnceItsCardsHaveLanded()
    {
        // The first magnet brings one card for each topic, which fills A and leaves one B for the
        // second.
        var board = new TestBoard("#A1 C1|#B1 #B2 C2", "A:2 A3|B:5 B4");
        var magnet = Own(BoosterType.Magnet);
        var button = UIManager.Ins.GetUI<GameplayUI>().ButtonOf(BoosterType.Magnet);
        board.World.Tap(button);
        while (board.Level.Boxes.CountCheckWin == 0 || !board.Topic(0).Anim.IsClosing) board.World.Run(.05f);
        // The cards have landed and the box of topic A is closing, but the booster still holds the
        // board. From this phase on a tap on the same button counts as a new request, not as a
        // double click.
        Assert.True(BoosterControler.Ins.BlocksBoard);
        board.World.Tap(button);
        AssertFree(board);
        Assert.Equal(1, magnet.Amount);
    }

    /// <summary>By the second click the joker has landed, or the choice of a topic is open: it must not ask once more.</summary>
    [Theory]
    [InlineData(BoosterType.Joker, .1f, .3f)]
    [InlineData(BoosterType.Joker, .6f, .6f)]
    [InlineData(BoosterType.ChooseTopic, .1f, .5f)]
    [InlineData(BoosterType.ChooseTopic, .6f, .4f)]
    public void ADoubleClickOfSlowHandsAsksForABoosterOnce(BoosterType type, float held, float pause)
    {
        var board = new TestBoard("#A1 B1|B2", "A:5 A3|");
        var booster = Own(type);
        board.World.Run(1);
        var spot = UIManager.Ins.GetUI<GameplayUI>().ButtonOf(type).WorldPosition;
        for (var click = 0; click < 2; click++)
        {
            // A drag from a spot to itself is a press held there for the given time.
            board.World.Drag(spot, spot, held);
            board.World.Run(pause);
        }
        board.World.Run(2);
        // One joker was used, so 2 are left. ChooseTopic still has its choice open and all 3
        // boosters: the second click has neither closed nor paid it.
        Assert.Equal(type == BoosterType.Joker ? (2, false) : (3, true), (booster.Amount, BoosterControler.Ins.IsChoosingTopic));
    }

    [Fact]
    public void ADoubleClickOfSlowHandsOnUndoIsNotToldThatNothingIsLeft()
    {
        var board = new TestBoard("A1|A2|");
        var undo = Own(BoosterType.Undo);
        board.Move(0, board.Dock(1));
        board.World.Run(2);
        // The first click takes back the only move. If the second were taken at its word, the
        // notice that nothing can be undone would appear.
        for (var click = 0; click < 2; click++)
        {
            board.World.Tap(UIManager.Ins.GetUI<GameplayUI>().ButtonOf(BoosterType.Undo));
            board.World.Run(.5f);
        }
        Assert.Equal(2, undo.Amount);
        Assert.Empty(board.Notices);
    }

    /// <summary>The pile lies right behind the corner of the popup's button, which is gone at the second click.</summary>
    [Fact]
    public void ADoubleClickThatBuysAnUndoDrawsNoCard()
    {
        var board = new TestBoard("A1|A2|", pile: "A3");
        CurrencyManager.Ins.Coin = Own(BoosterType.Undo, 0).BoosterPrice;
        board.Move(0, board.Dock(1));
        board.World.Run(2);
        board.World.Tap(UIManager.Ins.GetUI<GameplayUI>().ButtonOf(BoosterType.Undo));
        board.World.Run(1);
        for (var click = 0; click < 2; click++)
        {
            board.World.Tap(board.Pack.WorldPosition + new Vector2(-60, 130));
            board.World.Run(.1f);
        }
        board.World.Run(1);
        // A1 is back in its dock, so the undo was used as soon as it was bought. A card drawn by
        // the second click would show in the step count.
        Assert.Equal(("A1", 50), (board.Show(0), board.Level.Counts.currentStep));
    }

    /// <summary>A second call must neither darken the board again nor keep it light for the next booster.</summary>
    [Fact]
    public void TheLightMayBeCalledBackTwice()
    {
        var world = new TestBoard("A1|B1").World;
        var dimmer = BoosterControler.Ins.Stage.Dimmer;
        dimmer.Show();
        world.Run(1);
        dimmer.Hide();
        world.Run(.25f);
        var before = dimmer.Alpha;
        // The repeated call may only let the darkness fade on from where it is, not begin again
        // from full strength.
        dimmer.Hide();
        world.Step(1 / 60f);
        Assert.InRange(dimmer.Alpha, 0, before);
        world.Run(1);
        Assert.False(dimmer.Active);
        // Called while the dimmer is already off, this must leave nothing pending that would end
        // the following Show.
        dimmer.Hide();
        dimmer.Show();
        world.Run(1);
        Assert.True(dimmer.Active);
    }
}
