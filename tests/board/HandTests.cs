/*
 * Plays with a pointer on small boards and checks what the hand lifts, where cards land and what a
 * move costs. Pointer calls take effect in the next frame, so a test decides with Step or Run how
 * much happens between a press and a release. In the board texts "|" parts the columns, the last
 * card of a column is on top, "#" marks a hidden card, "A:6" is the title card of a topic with six
 * pictures, and J is a joker. The boards start with 50 moves, so currentStep tells how many were
 * spent.
 */
namespace Marrowick.Tests;

/// <summary>Tests what the pointer does on a real board.</summary>
public class HandTests
{
    /// <summary>
    /// Three columns, three topic docks of which the first is in use, three drawn cards with A5 as
    /// the newest, and three cards in the pile, of which B:1 is drawn first.
    /// </summary>
    readonly TestBoard m_Board = new("#B1 #C1 A1 A2|A3|", "A:6 A4||", "C2 C3 A5", pile: "B:1 C:3 A6");

    GamePlayManager Level => m_Board.Level;
    Pointer Pointer => m_Board.World.Pointer;

    [Fact]
    public void ACardLiftsInTheFrameOfTheTouchAndLandsWhereItIsLetGo()
    {
        // Index 2 is A1, which A2 covers except for a strip at its upper end, so the press aims
        // 100 above its centre. Taking A1 lifts A2 with it, as both are of one topic.
        var covered = m_Board.Dock(0).ListCard[2].WorldPosition + new Vector2(0, 100);
        Pointer.Press(covered);
        m_Board.World.Step(1 / 60f);
        Assert.Equal("A1 A2", TestBoard.Show(Level.Hand.CardSelect));
        // Moves by the distance between the columns, so the finger keeps its hold on the card. The
        // release falls into the same frame and must still use this last position.
        Pointer.MoveTo(covered + m_Board.Dock(1).WorldPosition - m_Board.Dock(0).WorldPosition);
        Pointer.Release();
        m_Board.World.Step(1 / 60f);
        Assert.Equal(("#B1 C1", "A3 A1 A2"), (m_Board.Show(0), m_Board.Show(1)));
    }

    [Fact]
    public void ATapWithinOneFrameLeavesNothingInTheHand()
    {
        // Press and release come before a single frame has run, so the hand learns of both at
        // once.
        Pointer.Press(m_Board.Dock(0).TopCard!.WorldPosition);
        Pointer.Release();
        m_Board.World.Step(1 / 60f);
        m_Board.World.Step(1 / 60f);
        Assert.Empty(Level.Hand.CardSelect);
        m_Board.World.Run(.1f);
        // A press that is held must still lift the run: the tap before it has left nothing behind
        // that blocks the hand.
        Pointer.Press(m_Board.Dock(0).ListCard[2].WorldPosition);
        m_Board.World.Step(1 / 60f);
        Assert.Equal(2, Level.Hand.CardSelect.Count);
    }

    [Fact]
    public void TheCardInTheHandStaysInSightWhereTheMouseLeavesThePicture()
    {
        var card = m_Board.Dock(1).TopCard!;
        // The card is held 60 beside its centre and the mouse goes far out to the right. The
        // centre of the card must stop exactly at the edge of the picture.
        Pointer.Press(card.WorldPosition + new Vector2(60, 0));
        m_Board.World.Run(.3f);
        Pointer.MoveTo(new Vector2(1200, 0));
        m_Board.World.Run(.3f);
        Assert.Equal(World.Width / 2, card.WorldPosition.X);
    }

    [Fact]
    public void ACardInTheHandTellsItsTopicAndShowsWhatItUncovers()
    {
        // B1 lies open but covered. It must look pickable as soon as A1 is lifted, before A1 is
        // put down anywhere.
        var board = new TestBoard("B1 A1|");
        var (below, card) = (board.Dock(0).ListCard[0], board.Dock(0).TopCard!);
        board.World.Pointer.Press(card.WorldPosition);
        board.World.Run(.1f);
        board.World.Pointer.MoveTo(board.Dock(1).WorldPosition);
        board.World.Run(.1f);
        Assert.Equal((card.GetName(), CardShade.Pickable), (card.Find<CardName>()?.Find<Label>()!.Text, below.Effect.CardRenderP.Shade));
    }

    [Fact]
    public void TheMouseIsInvitedWhereAPressWouldTakeACard()
    {
        Expect(false, "an empty column", m_Board.Dock(2).WorldPosition);
        var card = m_Board.Dock(0).TopCard!.WorldPosition;
        Expect(true, "a card on top", card);
        Expect(true, "the card below it, of the same topic", m_Board.Dock(0).ListCard[2].WorldPosition + new Vector2(0, 100));
        Expect(false, "a hidden card", m_Board.Dock(0).ListCard[1].WorldPosition + new Vector2(0, 100));
        Expect(true, "the extra place", m_Board.Table.DockBonus.WorldPosition);
        Expect(true, "the edge of the pile's lowest card", m_Board.Pack.WorldPosition - new Vector2(0, 140));
        // While a topic is being chosen the answers turn round: cards no longer invite, and topic
        // docks do if they hold a topic.
        BoosterControler.Ins.StartBooster(BoosterType.ChooseTopic);
        m_Board.World.Run(1);
        Expect(false, "a card while a topic is chosen", card);
        Expect(true, "a topic that can be chosen", m_Board.Topic(0).WorldPosition);
        Expect(false, "an empty topic", m_Board.Topic(1).WorldPosition);
        BoosterControler.Ins.LeaveChoice();
        m_Board.World.Run(1);
        // The steps from here on change the board for good, so they come last.
        m_Board.Pack.ListData.Clear();
        Expect(false, "an empty pile", m_Board.Pack.WorldPosition);
        m_Board.World.Root.Add(new Rect(100, 100) { Touch = true }).WorldPosition = card;
        Expect(false, "a card with something over it", card);

        void Expect(bool invites, string what, Vector2 at)
        {
            Pointer.MoveTo(at);
            // Inviting is worked out in a frame, so one must pass after the pointer has moved.
            m_Board.World.Step(1 / 60f);
            // The description stands on both sides, so that a failure tells which place was wrong.
            Assert.Equal((what, invites), (what, Pointer.Inviting));
        }
    }

    /// <summary>A card must land where the mouse let it go, even if it was still flying out of the pile or hadn't turned yet.</summary>
    [Theory]
    [InlineData(60)]
    [InlineData(15)]
    public void AQuickMouseDropsWhereItLetGo(int frames)
    {
        m_Board.World.Tap(m_Board.Pack);
        // The tap has just started the draw. The press aims at the place where B:1 will lie, while
        // the card is still on its way there.
        Fling(m_Board.Row.ListCardready[2].WorldPosition, m_Board.Topic(1).WorldPosition);
        Assert.Equal("B:1", TestBoard.Show(m_Board.Topic(1).ListCardInDock));
        Fling(m_Board.Dock(0).TopCard!.WorldPosition, m_Board.Topic(0).WorldPosition);
        // C1 was uncovered by the throw before and may not have finished turning. The same goes
        // for B1 in the next throw.
        Fling(m_Board.Dock(0).TopCard!.WorldPosition, m_Board.Dock(2).WorldPosition);
        Assert.Equal(("B1", "C1"), (m_Board.Show(0), m_Board.Show(2)));
        Fling(m_Board.Dock(0).WorldPosition, m_Board.Topic(1).WorldPosition);
        Assert.Equal("B:1 B1", TestBoard.Show(m_Board.Topic(1).ListCardInDock));

        void Fling(Vector2 from, Vector2 to)
        {
            Pointer.Press(from);
            m_Board.World.Step(1f / frames);
            Pointer.MoveTo(to);
            Pointer.Release();
            // The mouse is already elsewhere when the frame comes, so the drop must use the place
            // of the release and not the latest one.
            Pointer.MoveTo(-to);
            m_Board.World.Step(1f / frames);
        }
    }

    /// <summary>The card must also be heard when it is released exactly in its place.</summary>
    [Theory]
    [InlineData(2, 0)]
    [InlineData(2, 30)]
    [InlineData(2, 90)]
    [InlineData(1, 0)]
    [InlineData(1, 90)]
    public void ACardIsHeardOnceWhereItIsPutDown(int column, float beside)
    {
        var board = new TestBoard("A1|A3 A4||C2");
        var dock = board.Dock(column);
        board.World.Watched = true;
        var heard = 0;
        board.World.Get<SoundBoard>().Played += (name, _) => heard += name == AudioControler.DropCard ? 1 : 0;
        // PlaceOf with the number of cards gives the place of the next card: 0 in the empty
        // column, 2 on top of A3 and A4. With nothing beside, the card has no way left to fly, and
        // the sound must come all the same.
        board.World.Drag(board.Dock(0).TopCard!.WorldPosition, dock.CardP.ToWorld(dock.PlaceOf(dock.ListCard.Count)) + new Vector2(beside, 0));
        board.World.Run(1);
        Assert.Equal(("", 1), (board.Show(0), heard));
    }

    /// <summary>The first card of a long run hangs far from the finger, over another place or none: the finger must decide.</summary>
    [Theory]
    [InlineData("A1 A2 A3 A4 A5")]
    [InlineData("A1 A2 A3 A4 A:6")]
    public void ALongRunLandsWhereTheFingerIs(string run)
    {
        var board = new TestBoard($"#B1 {run}| |C1");
        board.World.Drag(board.Dock(0).TopCard!.WorldPosition, board.Dock(1).WorldPosition);
        Assert.Equal(run, board.Show(1));
    }

    /// <summary>The refusal must be explained, although a card that is held by the joker below it hangs far below the finger.</summary>
    [Fact]
    public void ACardHeldByTheJokerBelowItIsRefusedWithAWordToo()
    {
        var board = new TestBoard("A1 J A3|B1");
        board.World.Drag(board.Dock(0).TopCard!.WorldPosition + new Vector2(0, 170), board.Dock(1).WorldPosition);
        Assert.Equal(("A1 J A3", 1), (board.Show(0), board.Notices.Count));
    }

    /// <summary>The card is held by its right edge on the narrowest board, so the finger is over the next column at once.</summary>
    [Theory]
    [InlineData(60, 0, "A3")]
    [InlineData(150, 0, "A3 A1")]
    [InlineData(150, -200, "A3")]
    public void ACardThatHardlyMovesOrLiesBelowAllOthersGoesBack(float by, float up, string next)
    {
        var board = new TestBoard("A1|A3|C1|C2|C3");
        var edge = board.Dock(0).TopCard!.WorldPosition + new Vector2(95, 0);
        // The finger starts 95 right of the card's centre and ends 155 or 245 right of it. It is
        // over the second column both times, so the short way alone sends the card back in the
        // first case.
        board.World.Drag(edge, edge + new Vector2(by, up));
        Assert.Equal(next, board.Show(1));
    }

    /// <summary>The card itself hangs over the column below, which would take it, too: the finger must decide.</summary>
    [Theory]
    [InlineData("", "A1 A2", "A:6||", "A:6 A1 A2")]
    [InlineData("", "A1 A:6", "||", "A:6 A1")]
    [InlineData("A3", "A:6", "||", "A:6")]
    public void TheFingerPointsAtTheTopicDock(string below, string run, string topics, string home)
    {
        var board = new TestBoard($"{below}|{run}|C1", topics);
        // Takes the first card of the run by its upper strip, so the card hangs below the finger.
        // The release 80 below the centre of the topic dock makes it hang over the column
        // underneath.
        var strip = board.Dock(1).ListCard[0].WorldPosition + new Vector2(0, 115);
        board.World.Drag(strip, board.Topic(0).WorldPosition - new Vector2(0, 80));
        board.World.Run(2);
        Assert.Equal(home, TestBoard.Show(board.Topic(0).ListCardInDock));
    }

    /// <summary>The card is held by its right edge: it hangs over the second column while the finger is over the third.</summary>
    [Theory]
    [InlineData("A1||A3", "A3 A1")]
    [InlineData("A1|B1 J|A3", "A3 A1")]
    [InlineData("J||A3", "A3")]
    public void TheFingerDecidesOnlyWhereItsColumnTakesLess(string docks, string third)
    {
        var board = new TestBoard(docks);
        var edge = board.Dock(0).TopCard!.WorldPosition + new Vector2(95, 0);
        // The card moves by 300, while the finger ends 395 from where the card's centre was. In
        // the first case the empty second column would take A1 too, but the finger's column gets
        // it. In the last case the joker must not land on A3.
        board.World.Drag(edge, edge + new Vector2(300, 0));
        Assert.Equal(third, board.Show(2));
    }

    [Fact]
    public void OpenPopupsAndTwoFingersHoldTheHandBack()
    {
        var popup = UIManager.Ins.OpenUI<TutorialAgainUI>();
        Pointer.Press(m_Board.Dock(0).TopCard!.WorldPosition);
        m_Board.World.Step(1 / 60f);
        Assert.Empty(Level.Hand.CardSelect);
        Pointer.Release();
        // The popup must be gone before the second part, or it would hide whether two fingers hold
        // the hand back.
        popup.CloseDirectly();
        m_Board.World.Step(1 / 60f);
        Pointer.Press(m_Board.Dock(0).TopCard!.WorldPosition);
        // The second finger arrives before the frame that would have lifted the card.
        Pointer.Count = 2;
        m_Board.World.Step(1 / 60f);
        Assert.Empty(Level.Hand.CardSelect);
    }

    [Fact]
    public void ACardThatAPopupComesOverStaysInTheHandUntilItIsLetGo()
    {
        Pointer.Press(m_Board.Dock(0).TopCard!.WorldPosition);
        m_Board.World.Run(.1f);
        Pointer.MoveTo(m_Board.Dock(1).WorldPosition);
        UIManager.Ins.OpenUI<TutorialAgainUI>();
        m_Board.World.Run(.1f);
        Assert.Equal("A1 A2", TestBoard.Show(Level.Hand.CardSelect));
        Pointer.Release();
        m_Board.World.Run(.1f);
        // The second column would take this run, as its A3 is of the same topic. With a popup open
        // the release must not play it, so the run goes home.
        Assert.Equal(("", "#B1 #C1 A1 A2"), (TestBoard.Show(Level.Hand.CardSelect), m_Board.Show(0)));
    }

    /// <summary>A double click follows the rules of a drag and costs one move, too. Cards that fit nowhere stay, and the board says why.</summary>
    [Theory]
    [InlineData("A1 A2", "A:6 A4||", "A:6 A4 A1 A2||", null)]
    [InlineData("A1 A:6", "C:5||", "C:5|A:6 A1|", null)]
    [InlineData("A1 A:6", "C:5|D:5", "C:5|D:5", "PlacesTaken")]
    [InlineData("A1", "C:5|D:5", "C:5|D:5", "Tip_1")]
    [InlineData("A1", "C:5|", "C:5|", "NotiGamePlay1")]
    [InlineData("12", "1:6||", "1:6||", "NotiGamePlayOder2")]
    [InlineData("A1 J", "A:6||", "A:6||", "JokerStaysBelow")]
    public void ADoubleClickSendsCardsUp(string run, string topics, string after, string? refusal)
    {
        // The hidden B1 below the run shows the outcome: it turns up if the run has left and stays
        // hidden if the cards were refused.
        var board = new TestBoard($"#B1 {run}|", topics);
        for (var i = 0; i < 2; i++) Click(board, board.Dock(0).TopCard!.WorldPosition);
        board.World.Run(2);
        Assert.Equal(after, string.Join('|', board.Table.ListDockTopicUnlock.Select(dock => TestBoard.Show(dock.ListCardInDock))));
        // A run of two cards costs one move, from 50 to 49. A refusal costs none and leaves a
        // single notice.
        Assert.Equal(refusal == null ? ("B1", 49) : ($"#B1 {run}", 50), (board.Show(0), board.Level.Counts.currentStep));
        Assert.Equal(refusal == null ? [] : [Texts.Get(refusal)], board.Notices);
    }

    /// <summary>The only free place is frozen. A picture has no use for it, so the ice isn't what keeps it down.</summary>
    [Theory]
    [InlineData("A1 A:6", DropRule.Frozen)]
    [InlineData("A1", "Tip_1")]
    public void ADoubleClickNamesTheIceOnlyToTitleCards(string run, string refusal)
    {
        var board = new TestBoard($"{run}|", "C:5|");
        // The second topic dock is the free one, and three layers of ice close it.
        board.Table.Freeze(board.Topic(1), 3);
        for (var i = 0; i < 2; i++) Click(board, board.Dock(0).TopCard!.WorldPosition);
        Assert.Equal(Texts.Get(refusal), board.Notices.Single());
    }

    /// <summary>The first card completes its topic. While that is cleared away, the next title card takes its place only if no other is free.</summary>
    [Theory]
    [InlineData("C:1|", "|A:6")]
    [InlineData("C:1", "A:6")]
    public void ADoubleClickPrefersAPlaceThatIsFreeAlready(string topics, string after)
    {
        var board = new TestBoard("#B1 C1|#D1 A:6", topics);
        // Two double clicks follow each other without a pause. C1 completes topic C, which needs
        // one picture, and A:6 goes up while that dock is still being cleared.
        foreach (var dock in (int[])[0, 0, 1, 1]) Click(board, board.Dock(dock).TopCard!.WorldPosition);
        board.World.Run(3);
        Assert.Equal(after, string.Join('|', board.Table.ListDockTopicUnlock.Select(dock => TestBoard.Show(dock.ListCardInDock))));
    }

    [Fact]
    public void TheNewestDrawnCardGoesHomeWithADoubleClickToo()
    {
        // A5 is the last card of the row and goes to the dock with A:6.
        for (var i = 0; i < 2; i++) Click(m_Board, m_Board.Row.CardsInRow()[^1].WorldPosition);
        Assert.Equal("A:6 A4 A5", TestBoard.Show(m_Board.Topic(0).ListCardInDock));
    }

    /// <summary>A click after a failed drag, or a slow second click, must not move the card: the player only looks at it.</summary>
    [Fact]
    public void ADragThatFailedAndAClickAreNoDoubleClick()
    {
        var (world, card) = (m_Board.World, m_Board.Dock(0).TopCard!);
        // A2 can't go to an empty topic dock without its title card, so the drag fails. If its
        // press and the click after it counted as a pair, the card would fly to A:6.
        world.Drag(card.WorldPosition, m_Board.Topic(1).WorldPosition);
        Click(m_Board, card.WorldPosition);
        world.Run(1);
        Click(m_Board, card.WorldPosition);
        world.Run(1);
        Assert.Equal("#B1 #C1 A1 A2", m_Board.Show(0));
    }

    /// <summary>A title card that nobody has seen yet must not take a place at the top.</summary>
    [Fact]
    public void FourQuickClicksLeaveTheCardThatTheyUncover()
    {
        var board = new TestBoard("#B:3 A1|", "A:6||");
        var at = board.Dock(0).TopCard!.WorldPosition;
        // The first two clicks send A1 to its topic and turn up B:3 in the same place. Clicks
        // three and four hit B:3 and must do nothing, so one move is spent.
        for (var i = 0; i < 4; i++) Click(board, at);
        board.World.Run(1);
        Assert.Equal(("B:3", 49), (board.Show(0), board.Level.Counts.currentStep));
        // After a second the title card has been seen, and a new double click may take it up for
        // the next move.
        for (var i = 0; i < 2; i++) Click(board, at);
        Assert.Equal(("", 48), (board.Show(0), board.Level.Counts.currentStep));
    }

    /// <summary>
    /// Holds the pointer for .06 seconds and waits .08 after it, so two calls in a row start .14
    /// seconds apart and count as a double click.
    /// </summary>
    static void Click(TestBoard board, Vector2 at)
    {
        board.World.Pointer.Press(at);
        board.World.Run(.06f);
        board.World.Pointer.Release();
        board.World.Run(.08f);
    }

    [Fact]
    public void EachOfThreeQuickClicksOnThePileDrawsItsCard()
    {
        for (var i = 0; i < 3; i++) m_Board.World.Tap(m_Board.Pack);
        // The taps come faster than the cards can fly, so the draws may still be going on. All
        // three must have been counted by now: 50 - 3 = 47.
        m_Board.World.Run(.6f);
        Assert.Equal(47, Level.Counts.currentStep);
    }

    [Fact]
    public void FivePicturesASecondLoseNoQuickClick()
    {
        var board = new TestBoard("A1|", pile: "B1 B2 B3 B4 B5 C1 C2 C3 C4 C5 D1");
        for (var i = 0; i < 10; i++)
        {
            board.World.Pointer.Press(board.Pack.WorldPosition);
            board.World.Pointer.Release();
            // A frame takes a fifth of a second and holds a whole click. Ten frames must draw ten
            // of the eleven cards.
            board.World.Step(.2f);
        }
        board.World.Run(1);
        Assert.Equal(40, board.Level.Counts.currentStep);
    }

    /// <summary>Taps while the pile fills up again must draw a single card in the end, and the rest of a double click none.</summary>
    [Fact]
    public void ThePileGivesWayAtOnceAndDrawsAsSoonAsItIsFilledUp()
    {
        var board = new TestBoard("A1|", row: "C2 C3 C4", wait: "B1 B2 B3 B4 C1 D1 D2 D3 D4");
        // Empties the pile and allows it to be filled from the cards that were played through,
        // which the next tap starts.
        board.Pack.ListData.Clear();
        board.Pack.CanShuffle = true;
        board.World.Tap(board.Pack);
        for (var tap = 0; tap < 3; tap++)
        {
            board.World.Tap(board.Pack);
            // The pile is still filling up, yet it moves under the finger at once. It must be at
            // rest again before the next tap, or this check would see the old movement.
            Assert.Equal((true, true), (board.Pack.IsShuffling, board.Pack.Pile.IsTweening()));
            board.World.Run(.42f);
            Assert.False(board.Pack.Pile.IsTweening());
        }
        board.World.Run(1);
        // Filling up is free, and the waiting taps together draw one card, B1, for one move.
        Assert.Equal(("B1", 49), (TestBoard.Show(board.Row.CardsInRow()), board.Level.Counts.currentStep));
    }

    [Fact]
    public void ACardThatCantBeTakenShakesItsHead()
    {
        // One card lies in the row below the newest, the other is hidden in a column. Both are
        // tapped on the strip that the next card leaves free.
        foreach (var card in (CardControler[])[m_Board.Row.CardsInRow()[1], m_Board.Dock(0).ListCard[1]])
        {
            var at = card.WorldPosition + new Vector2(0, 100);
            m_Board.World.Tap(at);
            Assert.Equal((true, 0), (card.Effect.IsTweening(), Level.Hand.CardSelect.Count));
            m_Board.World.Run(.1f);
            // The second tap comes in the middle of the shake. If the new shake took the swayed
            // position as its place of rest, the card would stay askew.
            m_Board.World.Tap(at);
            m_Board.World.Run(.35f);
            Assert.InRange(card.Effect.Position.X, -.01f, .01f); // the card must come to rest where it lay
        }
        var board = new TestBoard("#A1 A2|#B1|A3|", change: save => save.DataLockKey = [TestBoard.Key(0, 0), TestBoard.Lock(1, 0)]);
        // A2 leaves the first column and uncovers A1, which carries the key to the lock on the
        // second column.
        board.Move(0, to: board.Dock(2));
        board.World.Run(.5f);
        board.World.Tap(board.Dock(1)); // no refusal, as the key is on its way to this lock
        Assert.False(board.Dock(1).TopCard!.Effect.IsTweening());
    }

    [Fact]
    public void WhoTakesHoldOfACardBeforeUndoHasEndedHasItThen()
    {
        // Sends A2 up, so that the undo has a card to bring back.
        m_Board.Move(1, topic: m_Board.Topic(0));
        m_Board.World.Run(2);
        Assert.True(m_Board.Undo());
        m_Board.World.Run(.1f);
        Pointer.Press(m_Board.Dock(0).TopCard!.WorldPosition);
        m_Board.World.Run(.1f);
        // The undo still runs .2 seconds after its start, so the press has to wait. It must be
        // remembered and not lost: .1 seconds later the hand holds the whole run, with the A2 that
        // came back.
        Assert.Empty(Level.Hand.CardSelect);
        m_Board.World.Run(.1f);
        Assert.Equal("A1 A2", TestBoard.Show(Level.Hand.CardSelect)); // they may still be on their way home
    }

    [Fact]
    public void WhoTapsThePileDuringAnUndoDrawsItsCardThen()
    {
        m_Board.Move(1, topic: m_Board.Topic(0));
        m_Board.World.Run(2);
        Assert.True(m_Board.Undo());
        m_Board.World.Tap(m_Board.Pack.WorldPosition);
        m_Board.World.Run(1);
        // The undo returns its move, 50 again, and the waiting tap spends one on a draw: 49, with
        // two of three cards left in the pile.
        Assert.Equal((49, 2), (Level.Counts.currentStep, m_Board.Pack.ListData.Count));
    }

    [Fact]
    public void WhoTapsTheEmptyPileDuringAnUndoFillsItUpThen()
    {
        while (Level.Hand.DrawCard()) m_Board.World.Run(1);
        // The pile has been drawn empty before this move, so the tap during the undo asks for a
        // refill and not for a card.
        m_Board.Move(1, topic: m_Board.Topic(0));
        m_Board.World.Run(2);
        Assert.True(m_Board.Undo());
        m_Board.World.Tap(m_Board.Pack.WorldPosition);
        m_Board.World.Run(3);
        // The three cards that lay in the row at the start and the three from the pile are all
        // back in it.
        Assert.Equal(6, m_Board.Pack.ListData.Count);
    }

    [Fact]
    public void ThePileNeverShowsMoreCardsThanItHasWhenAnUndoneDrawIsMadeAgain()
    {
        // A draw, its undo and the same draw again: the pile goes from three cards to two, back to
        // three and to two.
        Level.Hand.DrawCard();
        m_Board.World.Run(2);
        Assert.True(m_Board.Undo());
        m_Board.World.Tap(m_Board.Pack.WorldPosition);
        for (var frame = 0; frame < 60; frame++)
        {
            m_Board.World.Step(1 / 60f);
            // Counts the visible parts of the pile that aren't a Rect. There must be two from the
            // first frame on, although the card that was brought back may still be moving.
            Assert.Equal(2, m_Board.Pack.Pile.Children.Count(static part => part is { ActiveSelf: true } and not Rect));
        }
    }

    /// <summary>On a slow computer the mouse may be elsewhere before the next frame. The pile must count the press all the same.</summary>
    [Fact]
    public void WhoTapsThePileInPassingDrawsItsCardToo()
    {
        // No frame runs between these calls, so the first one finds the pointer over a column and
        // already released.
        Pointer.Press(m_Board.Pack.WorldPosition);
        Pointer.MoveTo(m_Board.Dock(0).WorldPosition);
        Pointer.Release();
        m_Board.World.Run(.3f);
        Assert.Equal(49, Level.Counts.currentStep);
    }

    [Fact]
    public void UndoAfterQuickClicksTakesBackTheCardThatHasCome()
    {
        BoosterManager.Ins.AddAllBoosterReal(BoosterType.Undo, 1, "");
        for (var i = 0; i < 3; i++) m_Board.World.Tap(m_Board.Pack);
        // The first tap has drawn its card while the others may still wait. The undo takes back
        // that draw, and the waiting taps must lapse, or fewer than 50 moves would be left.
        m_Board.World.Tap(UIManager.Ins.GetUI<GameplayUI>().ButtonOf(BoosterType.Undo));
        m_Board.World.Run(2);
        Assert.Equal(50, Level.Counts.currentStep);
    }

    /// <summary>The tap on the pile and the press on the card both wait for the end of the deal: only the card must be taken.</summary>
    [Fact]
    public void WhoReachesForTheNewestCardDrawsNoOther()
    {
        // Plays the deal again, during which neither the pile nor the hand acts at once.
        Level.OpeningEvent(null);
        m_Board.World.Run(.1f);
        m_Board.World.Tap(m_Board.Pack);
        Pointer.Press(m_Board.Row.ListCardready[2].WorldPosition);
        m_Board.World.Run(1);
        // The later press wins over the waiting tap: the hand holds A5, and the row has gained no
        // card.
        Assert.Equal(("A5", "C2 C3 A5"), (TestBoard.Show(Level.Hand.CardSelect), TestBoard.Show(m_Board.Row.CardsInRow())));
    }

    [Fact]
    public void WhileABoosterIsTaughtThePileCostsNoMove()
    {
        Level.Lessons.TeachNewBooster(BoosterType.Joker);
        m_Board.World.Run(1);
        m_Board.World.Tap(m_Board.Pack);
        Assert.Equal(50, Level.Counts.currentStep);
        // The lesson ends with its spotlight, and from then on the same tap draws and costs a
        // move.
        UIManager.Ins.CloseUI<SpotlightUI>();
        m_Board.World.Tap(m_Board.Pack);
        Assert.Equal(49, Level.Counts.currentStep);
    }
}
