/*
 * Plays the board's animations in world time and checks at chosen moments what is seen and what
 * the rules allow. A test usually builds a TestBoard, starts a move, a deal or an effect, and runs
 * the world for part of its length. Many then look in the midst of the flight, so the times given
 * to Run are part of the test and depend on the lengths of the animations. The deal tests call
 * CloseAllCard first, because the board has already been opened by then.
 */
namespace Marrowick.Tests;

/// <summary>Tests the animations of the board, whose end the rules wait for.</summary>
public class BoardShowTests
{
    /// <summary>
    /// The dock shuts between 1.35 and 1.45 seconds and is free between 2.65 and 2.85. The times
    /// must be the same whether the world is watched or not, since the rules wait for these
    /// callbacks.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ABoxClosesAndFreesItsDock(bool watched)
    {
        var board = new TestBoard("A1|A:1");
        board.World.Watched = watched;
        var log = new List<string>();
        board.Topic(0).Anim.RunAnim(() => log.Add("shut"), () => log.Add("free"));
        board.World.Run(1.35f);
        Assert.Empty(log);
        board.World.Run(.1f);
        Assert.Equal(["shut"], log);
        board.World.Run(1.2f);
        Assert.Equal(["shut"], log);
        board.World.Run(.2f);
        Assert.Equal(["shut", "free"], log);
    }

    /// <summary>
    /// From a plain column A1 and A2 go up with their title card, so it shows 2/4. From an open
    /// pile it goes alone and shows 0/4. The number must be right before the move as well as after
    /// it.
    /// </summary>
    [Theory]
    [InlineData("B1 A1 A2 A:4", false, "2/4")]
    [InlineData("B1 A1 A2 A:4", true, "0/4")]
    public void ATitleCountsTheCardsThatGoUpWithIt(string dock, bool isOpenPile, string count)
    {
        var board = new TestBoard(dock, change: save => save.ListStateCardInDock[0].StackCard = isOpenPile);
        var title = board.Dock(0).TopCard!;
        var promised = Count();
        board.Move(0, topic: board.Topic(0));
        board.World.Run(3);
        Assert.Equal((count, count), (promised, Count()));

        string Count() => title.All<Label>().Single(label => label.Text.EndsWith("/4", StringComparison.Ordinal)).Text;
    }

    [Fact]
    public void AnOpenPileLiesFaceUpAndCountsItsCards()
    {
        // The "#" marks must have no effect in an open pile. Each move takes one card from it, so
        // the count falls from 3 to 1 and is gone once the pile is empty.
        var board = new TestBoard("#A1 #A2 A3|A4|", change: static save => save.ListStateCardInDock[0].StackCard = true);
        foreach (var count in (string[])["3", "2", "1", ""])
        {
            Assert.Equal(count, string.Concat(board.Dock(0).All<DockStack>().Single().All<Label>().Where(static label => label.Active).Select(static label => label.Text)));
            Assert.All(board.Dock(0).ListCard, static card => Assert.True(card is { Hidden: false, Effect.StateFace: true }));
            // Nothing is left to pick at this point, and Move would throw.
            if (count == "") break;
            board.Move(0, board.Dock(1));
            board.World.Run(1);
        }
    }

    /// <summary>The count on a title card must never go back, whatever it showed while the card was held.</summary>
    [Theory]
    [InlineData("A1 A2 A3 A4|B1", "A:9 A5|", "1 2 3 4 5")]
    [InlineData("A1 A2 A3 A:3|B1", "|", "3")]
    [InlineData("12 11 1:4|B1", "|", "2")]
    [InlineData("A:4|A1 A2", "|", "0 1 2")]
    [InlineData("A1 A2 A:6|A3 A4", "|", "2 3 4")]
    [InlineData("A1 A2 A:6|B1", "|", "2 4", "A3 A4")]
    public void TheCountOfATopicOnlyGrows(string docks, string topics, string counts, string magnet = "")
    {
        // With A:9 and A5 in the dock the count starts at 1 and rises with each of four landing
        // cards. Cards that come along with their title card are counted from the start. Cards
        // fetched by the magnet arrive together, so 2 goes straight to 4.
        var board = new TestBoard(docks, topics, pile: magnet);
        board.Move(0, topic: board.Topic(0));
        if (magnet != "") BoosterControler.Ins.StartBooster(BoosterType.Magnet);
        // Read right after the drop, when the title card already belongs to the dock although it
        // may still fly.
        var label = board.Topic(0).ListCardInDock[0].All<Label>().Single(label => label.Text.Contains('/'));
        var seen = new List<string>();
        for (var frame = 0; frame < 150; frame++)
        {
            if (frame == 15 && board.Show(1)[0] == 'A') board.Move(1, topic: board.Topic(0)); // while the others still fly
            // Notes changes only, so a count that fell back for a single frame would add an entry
            // and fail the comparison.
            if (seen.LastOrDefault() != label.Text) seen.Add(label.Text);
            board.World.Step(1 / 60f);
        }
        Assert.Equal(counts, string.Join(' ', seen.Select(text => text.Split('/')[0])));
    }

    [Theory]
    [InlineData("A1 A2 A3 A:3", "|")]
    [InlineData("A1 A2 A3 A:5", "|", "A4 A5")]
    [InlineData("A1 A2 A3 A4", "A:9 A5|")]
    [InlineData("13 12 11", "1:4|")]
    public void CardsThatFlyIntoATopicLieOnEachOtherAsTheyDidInTheHand(string run, string topics, string magnet = "")
    {
        var board = new TestBoard(run + "|B1", topics, pile: magnet);
        // A copy in the order of the run, bottom card first, because the column loses these cards
        // with the move.
        var held = board.Dock(0).ListCard.ToList();
        board.Move(0, topic: board.Topic(0));
        if (magnet != "") BoosterControler.Ins.StartBooster(BoosterType.Magnet);
        var most = 0;
        for (var frame = 0; frame < 90; frame++)
        {
            board.World.Step(1 / 60f);
            var flying = held.FindAll(static card => card.Layer == Layers.Moving);
            // The cards in flight, taken in the order of the hand, must have rising indexes, or a
            // lower card would be drawn over a higher one.
            Assert.Equal(flying, flying.OrderBy(static card => card.Index));
            most = Math.Max(most, flying.Count);
        }
        // All held cards must have been in the air at the same time, otherwise the check of their
        // order would prove little. At the end none may stay on a layer of its own.
        Assert.Equal((held.Count, 0), (most, held.Count(static card => card.Layer != null)));
    }

    /// <summary>The card below it must show its whole face, too, until others lie on it again.</summary>
    [Theory]
    [InlineData("let go over nothing")]
    [InlineData("taken back from a column")]
    [InlineData("taken back from a topic")]
    public void ACardInFlightShowsItsWholeFace(string flight)
    {
        var board = new TestBoard("B1 A1 A2 A3||", "A:6 A4|");
        var column = board.Dock(0);
        // B1 stays in the column, and A1 is the lowest card of the run that flies. Place 1 is
        // where A1 comes home to.
        var (below, card) = (column.ListCard[0], column.ListCard[1]);
        if (flight == "let go over nothing") board.World.Drag(column.TopCard!.WorldPosition, new Vector2(400, -500));
        else
        {
            if (flight == "taken back from a column") board.Move(0, board.Dock(2));
            else board.Move(0, topic: board.Topic(0));
            board.World.Run(2);
            Assert.True(board.Undo());
        }
        var (way, seen) = (Away(), 0);
        for (var frame = 0; frame < 60; frame++)
        {
            board.World.Step(1 / 60f);
            // Looks only while between 98 and 50 percent of the way is left. Before that the card
            // has hardly moved, and near its end the cards may cover each other again.
            if (Away() > .98f * way || Away() < way / 2) continue;
            Assert.DoesNotContain(CardShade.Covered, new[] { card, below }.Select(static card => card.Effect.CardRenderP.Shade));
            seen++;
        }
        // Makes sure that some frames did fall into that part of the flight.
        Assert.True(seen > 1);

        float Away() => Vector2.Distance(card.Position, column.PlaceOf(1));
    }

    [Fact]
    public void CardsThatComeRightBehindTheirTitleCardKeepTheirSize()
    {
        // The three cards follow while the dock has only just received its title card. The last of
        // them must have its full size again .25 seconds later.
        var board = new TestBoard("A:4|A1 A2 A3|B1", "|");
        var last = board.Dock(1).TopCard!;
        board.Move(0, topic: board.Topic(0));
        board.World.Run(.4f); // the title card has just landed
        board.Move(1, topic: board.Topic(0));
        board.World.Run(.25f);
        Assert.Equal(1, last.Zoom, 3);
    }

    [Fact]
    public void OnlyTheLastHitShattersTheIce()
    {
        var board = new TestBoard("A1|A:1");
        var ice = board.Topic(1).Add(AnimLockGlass.Make(EffectControler.Ins));
        ice.Config(3, 8);
        // Hits 1 and 2 leave the ice standing and hit 3 removes it. Hits 4 and 5 go to ice that is
        // already gone and must not bring it back.
        for (var hit = 1; hit <= 5; hit++)
        {
            ice.DivNumberLayerText();
            ice.RemoveLayer();
            Assert.Equal(hit < 3, ice.ActiveSelf);
        }
    }

    [Fact]
    public void CardsInFlightKnowTheRoomOfAResizedWindow()
    {
        // Three cards are dropped on a column of ten, and the window grows .05 seconds later,
        // while they fly. They must land at the places of the new size and not at those they set
        // out for.
        var board = new TestBoard("#A1 #A2 #A3 #A4 #B1 #B2 #B3 C1 C2 C3|C4 C5 C6", "A:4|B:3|C:6|");
        var tight = board.Dock(0).PlaceOf(5);
        board.Move(1, board.Dock(0));
        board.World.Run(.05f);
        board.World.Fit(1080, 2400);
        board.World.Run(1);
        Assert.NotEqual(tight, board.Dock(0).PlaceOf(5));
        Assert.All(board.Dock(0).ListCard, card => Assert.Equal(board.Dock(0).PlaceOf(card.Index), card.Position));
    }

    [Fact]
    public void AKeyStaysInSightInALongColumn()
    {
        // Strip measures how much of a card shows above the next one. The key on card 3 must give
        // it more room than card 2, which is face down too, and as much as the open card 8.
        var dock = new TestBoard("#A1 #A2 #A3 #A4 #B1 #B2 #B3 C1 C2 C3 C4 C5 C6", "A:4|B:3|C:6|").Dock(0);
        dock.ListCard[3].ConfigLockKey(TypeMode.Key, TypeModeLockKey.Red, 1);
        Assert.True(Strip(2) < Strip(3));
        Assert.Equal(Strip(8), Strip(3), 3);

        float Strip(int card) => dock.PlaceOf(card).Y - dock.PlaceOf(card + 1).Y;
    }

    [Fact]
    public void ALongColumnLiesStillWhenALockInItOpens()
    {
        // The lock is on B4, in the middle of a long column, and its key lies below A2. Moving A2
        // away opens the lock, and no card of the long column may shift because of that.
        var board = new TestBoard("#B1 #B2 #B3 #B4 #B5 #B6 C1 C2 C3 C4 C5 C6 C7|#A1 A2|",
            change: save => save.DataLockKey = [TestBoard.Key(1, 0), TestBoard.Lock(0, 3)]);
        var column = board.Dock(0);
        var places = column.ListCard.ConvertAll(card => card.Position);
        board.Move(1, board.Dock(2));
        board.World.Run(4);
        Assert.False(column.ListCard[3].IsLocked);
        Assert.Equal(places, Enumerable.Range(0, places.Count).Select(column.PlaceOf));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void HandAndLadybugStayWithTheirPlacesInAResizedWindow(bool sits)
    {
        var board = new TestBoard("A1|A2", pile: "A3 A4 A5");
        board.Table.BringLadybug();
        board.Table.Ladybug!.FlyToIdel();
        // One short of the limit, so that the draw below makes the ladybug settle on a column. In
        // the other case it stays at its place by the bar.
        if (sits) board.Table.CountOpen = DataGameManager.Ins.NumberStepFirtLadybug - 1;
        board.Level.Hand.DrawCard();
        board.World.Run(2);
        TutorialControl.Ins.Show(new ShownMove(PackCardControl.Ins));
        // Apart gives the way from the pile to the hand and from the ladybug's place to the
        // ladybug. Both must survive the resize, even though the places themselves move.
        var before = Apart();
        board.World.Fit(1080, 2400);
        board.World.Run(2);
        Assert.Equal(before, Apart());
        TutorialControl.Ins.Show(new ShownMove(board.Dock(0), board.Dock(1)));
        board.World.Fit(1080, 1920);
        board.World.Run(1);
        // The hand now shows a move between two columns. Fitting it to the window again must not
        // leave a second copy of the card it carries.
        Assert.Single(TutorialControl.Ins.All<CardBody>());

        (Vector2, Vector2) Apart() => (Round(TutorialControl.Ins.PointsAt!.Value - PackCardControl.Ins.Pile.Top),
            Round(board.Table.Ladybug!.WorldPosition - (board.Table.LastDockLadybug ?? (Node)GamePlayManager.Bar.EndFly).WorldPosition));

        // Rounded to whole units, so that tiny differences in the layout don't count.
        static Vector2 Round(Vector2 way) => new(MathF.Round(way.X), MathF.Round(way.Y));
    }

    [Theory]
    [InlineData("A2|B1 B2 B3|", 1920)]
    [InlineData("A2|#B1 #B2 #B3 #B4 C1 C2 C3 C4 C5 C6 C7 C:7|B:4", 1920)]
    [InlineData("#A2 C:7|#B1 #B2 #B3 #B4 C1 C2 C3 C4 C5 C6 C7 D:6|#B:4 D1 D2 D3 D4 D5 D6", 2400)]
    public void ACheerLeavesTheCardsInSightThatCanBeTaken(string docks, int height)
    {
        // Topic B gets its title card in a dock only if the columns don't hold one already.
        var board = new TestBoard(docks, $"A:2 A1|{(docks.Contains("B:4") ? "" : "B:3")}||");
        board.World.Fit(1080, height);
        FirebaseManager.Ins.AllowComboActive = board.World.Watched = true;
        // Five cards in a row bring one cheer, as NoCheerIsHeardTwiceInARow confirms with 10
        // cheers for 50 cards.
        for (var i = 0; i < 5; i++) ComboManager.Ins.OnCardAddedToTopic(board.Topic(i % 4).WorldPosition);
        board.World.Run(1);
        var cheer = EffectControler.Ins.All<LayerText>().Single(text => text.Active);
        // Empty columns have no top card, and OfType drops their null.
        Assert.All(board.Table.ListDockUnlock.Select(dock => dock.TopCard).OfType<CardControler>(), card =>
        {
            // Two boxes are clear of each other if on one axis their centres are further apart
            // than half the sum of their sizes. A text 450 wide beside a card taken as 150 wide
            // needs more than 300.
            var apart = Vector2.Abs(card.WorldPosition - cheer.WorldPosition);
            Assert.True(apart.X > (cheer.TextSize.X + 150) / 2 || apart.Y > (cheer.FontSize + 200) / 2, $"the cheer lies over {card.NameSprite}");
        });
    }

    /// <summary>The level is won with its last move during the deal, after the player has asked for a pause.</summary>
    [Fact]
    public void ALevelThatIsWonDuringTheDealStaysWon()
    {
        // A:3 has one card, and the run A2 A3 brings the other two. The back key is pressed .1
        // seconds before that, so the pause it asks for must not show up over the won level.
        var board = new TestBoard("A2 A3|", "A:3 A1|", steps: 1);
        Openning.Ins.CloseAllCard();
        board.Level.OpeningEvent(board.Level.SequenceOpenLevel);
        board.World.Run(.6f);
        board.World.Keys.PressBack();
        board.World.Run(.1f);
        board.Move(0, topic: board.Topic(0));
        board.World.Run(1.2f);
        Assert.Null(UIManager.Ins.BackTopUI as PopupUI);
    }

    [Fact]
    public void WhatTheDealHasUncoveredCanBeTaken()
    {
        // The columns differ in length, because the deal uncovers them at different times.
        var board = new TestBoard("#A2 A1|#A3 #B2 B1|A:3 B:2");
        var isOver = false;
        Openning.Ins.CloseAllCard();
        Assert.True(board.Level.BlockAllClick);
        Assert.DoesNotContain(board.Table.ListDockUnlock.SelectMany(dock => dock.ListCard), card => card.Effect.StateFace);
        Openning.Ins.OpenningEvent(() => isOver = true);
        board.World.Run(.4f);
        Assert.True(board.Level.BlockAllClick);
        board.World.Run(.15f);
        // After .55 seconds clicks are allowed again, but only the first of these two columns can
        // be used, while the deal goes on. It ends between 1.25 and 1.55 seconds.
        Assert.Equal((false, true, false), (board.Level.BlockAllClick, board.Dock(0).TopCard!.CanClick, board.Dock(1).TopCard!.CanClick));
        board.World.Run(.7f);
        Assert.False(isOver);
        board.World.Run(.3f);
        Assert.True(isOver);
        foreach (var dock in board.Table.ListDockUnlock)
            for (var i = 0; i < dock.ListCard.Count; i++)
            {
                Assert.Equal(!dock.ListCard[i].Hidden, dock.ListCard[i].Effect.StateFace);
                Assert.Equal(dock.PlaceOf(i), dock.ListCard[i].Position);
            }
    }

    /// <summary>A restored level may be won or lost before its deal is over, by its last card or its last move.</summary>
    [Theory]
    [InlineData("A5", true)]
    [InlineData("#B1 A5|B2 B:2", false)]
    public void ALevelThatGoesOnMayEndDuringItsDeal(string docks, bool isWon)
    {
        // The one move left completes topic A in both cases. With "A5" nothing else remains and
        // the level is won; in the other case topic B is still open and the moves are used up.
        var board = new TestBoard(docks, "A:5 A1 A2 A3 A4|", steps: 1);
        Openning.Ins.CloseAllCard();
        board.Level.SequenceOpenLevel();
        board.World.Run(.6f);
        board.Move(0, topic: board.Topic(0));
        board.World.Run(1.2f);
        // Taken 1.8 seconds after the start of the deal, before either end has its window. The
        // boosters must stay blocked in both cases, so that the end of the deal doesn't free them.
        Assert.Equal((!isWon, true), (UIManager.Ins.GetUI<GameplayUI>().SettingButton.IsInteractable, BoosterControler.Ins.BlockAllBooster));
        board.World.Run(4);
        Assert.Equal((isWon, !isWon), (UIManager.Ins.IsOpened<WinUI>(), UIManager.Ins.IsOpened<OutOfMoveUI>()));
    }

    [Fact]
    public void ADrawDuringTheDealOpensNoBoostersYet()
    {
        // The tap comes .6 seconds into the deal and is a valid move, so 50 steps become 49. The
        // boosters are still blocked at 1.3 seconds and free at 2.3.
        var board = new TestBoard("A1 A2 A3 A4 A5|", "A:6||", pile: "A6");
        Openning.Ins.CloseAllCard();
        board.Level.SequenceOpenLevel();
        board.World.Run(.6f);
        board.World.Tap(board.Pack);
        board.World.Run(.7f);
        Assert.Equal((49, true), (board.Level.Counts.currentStep, BoosterControler.Ins.BlockAllBooster));
        board.World.Run(1);
        Assert.False(BoosterControler.Ins.BlockAllBooster);
    }

    [Fact]
    public void LevelLeftDuringItsDealStaysQuiet()
    {
        // The board is cleared .3 seconds into the deal. The three seconds after that are longer
        // than a deal of this size takes, so a callback still waiting would be called and fail the
        // test.
        var board = new TestBoard("#A2 A1|A:2");
        Openning.Ins.CloseAllCard();
        Openning.Ins.OpenningEvent(() => Assert.Fail("that level is gone"));
        board.World.Run(.3f);
        board.Level.ClearBoard();
        board.World.Run(3);
    }

    [Fact]
    public void PraiseComesWithTheThirdGoodMoveAndGoesWithAPick()
    {
        // Two moves bring no icon, the third brings one, and the fourth adds no other. After
        // ForgetMoves the count starts again, so a single move isn't enough.
        var board = new TestBoard("A1 A2|A:2");
        var dock = board.Dock(0);
        int Icons() => EffectControler.Ins.Children.Count(child => child is Image);
        EffectControler.Ins.Praise(dock);
        EffectControler.Ins.Praise(dock);
        Assert.Equal(0, Icons());
        EffectControler.Ins.Praise(dock);
        EffectControler.Ins.Praise(dock);
        Assert.Equal(1, Icons());
        EffectControler.Ins.EndPraise(dock);
        board.World.Run(.2f);
        Assert.Equal(0, Icons());
        EffectControler.Ins.ForgetMoves();
        EffectControler.Ins.Praise(dock);
        Assert.Equal(0, Icons());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoWantsNoPraiseGetsItNeitherInPicturesNorInWords(bool wanted)
    {
        var board = new TestBoard("A1 A2|A:2");
        // Both switches are on, so that MovePraiseGamePlay alone decides. Five rounds suffice for
        // the icon, which needs three, and for the words, which need five.
        FirebaseManager.Ins.AllowComboActive = board.World.Watched = true;
        GameSave.Ins.MovePraiseGamePlay = wanted;
        for (var i = 0; i < 5; i++)
        {
            EffectControler.Ins.Praise(board.Dock(0));
            ComboManager.Ins.OnCardAddedToTopic(board.Topic(0).WorldPosition);
        }
        Assert.Equal((wanted, wanted), (EffectControler.Ins.Children.Any(child => child is Image), EffectControler.Ins.All<LayerText>().Any(text => text.Active)));
    }

    [Fact]
    public void NoCheerIsHeardTwiceInARow()
    {
        // One cheer for every five cards gives 10 for 50. Pairing the list with itself shifted by
        // one compares every cheer with the next.
        var board = new TestBoard("A1 A2|A:2");
        FirebaseManager.Ins.AllowComboActive = board.World.Watched = true;
        var cheers = new List<string>();
        board.World.Get<SoundBoard>().Played += (name, _) => cheers.Add(name);
        for (var i = 0; i < 50; i++) ComboManager.Ins.OnCardAddedToTopic(board.Topic(0).WorldPosition);
        Assert.Equal(10, cheers.Count);
        Assert.DoesNotContain(cheers.Zip(cheers.Skip(1)), pair => pair.First == pair.Second);
    }
}
