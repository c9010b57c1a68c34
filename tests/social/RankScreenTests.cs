/*
 * Drives the ranking screen without a window and reads what its active labels, rows and buttons
 * show. Some tests put a bare BoardList into a world, by Board or a local helper; the others call
 * Open, which starts an EventGame and changes to the ranking tab. A test then taps or plays days
 * and lets the world run, because animations and answers need time to pass before they can be
 * seen. The week is held by FakeLeadeboardManager, the month by LeaderboardManager and the answers
 * of Services.Current, and all of these are shared static state.
 */
namespace Marrowick.Tests;

public class RankScreenTests
{
    static RankUI Page => UIManager.Ins.GetUI<RankUI>();

    /// <summary>
    /// Read from the content at each use, so the tests of payment still hold when the first prize
    /// changes.
    /// </summary>
    static int FirstPrize => Paid.CoinsOf(FakeLeadeboardManager.Ins.Config.FakeLeaderboardRewards[0].rewards);

    /// <summary>A board of another month or country must show nothing of the last one, which was scrolled to its end.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoeverLooksAtAnotherBoardSeesOnlyItsPlayersFromTheFirstOn(bool hasHead)
    {
        var world = World.Headless();
        App.StartAtHome(world);
        // This list lives through all rounds, while each round compares it with a new one that has
        // never shown anything else. Whatever differs must be left over from an earlier board.
        var board = NewList();
        // Long and short boards alternate, so rows are both dropped and needed again. In (31, 30)
        // the rank lies beyond the players, so the own entry is not among them and must still get
        // its row.
        foreach (var (rank, of) in new[] { (40, 50), (2, 5), (12, 12), (3, 30), (31, 30), (4, 4) })
        {
            var own = new PlayerEntry { DisplayName = "Robin" };
            var players = Enumerable.Range(1, of).Select(i => i == rank ? own : new PlayerEntry { DisplayName = $"{i}", Score = 100 - i }).ToList();
            var other = NewList();
            foreach (var list in new[] { board, other })
            {
                list.Show(players, own, static _ => [new Reward(RewardType.Coin, 5)]);
                list.ToTop();
                world.Run(.1f);
            }
            Assert.Equal(Seen(other), Seen(board));
            Assert.Equal(!hasHead || rank > 3, Seen(board).Exists(static part => part.Contains("Robin"))); // the first three stand above the list
            // Both lists have the same size and parent, so the new one has to go before the board
            // below it is scrolled and tapped.
            other.Destroy();
            var rows = board.Find<ScrollView>()!;
            rows.Offset = rows.Range;
            world.Run(.1f);
            // Leaves as much behind as possible for the next round: the list stands at its end and
            // the last button of its last active row has been tapped.
            world.Tap(board.All<BoardRow>().Last(static row => row.Active).All<BaseButton>().Last());
        }

        BoardList NewList()
        {
            var list = world.Root.Add(new BoardList(912, 15, foot: 100, hasHead ? new Rect(World.Width, 300) : null));
            list.Size = new Vector2(World.Width, 800);
            return list;
        }

        // Describes each active part by type, text and place within the list, in drawing order.
        // Places are rounded to whole units, so tiny differences in layout don't count.
        static List<string> Seen(BoardList list) => [.. list.All<Rect>().Where(static part => part.Active)
            .Select(part => $"{part.GetType().Name} {(part as Label)?.Text} {list.ToLocal(part.WorldMiddle):0}")];
    }

    /// <summary>The player's row must stay in sight however the list is scrolled, at any height, and all others must have rows.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(25)]
    [InlineData(50)]
    [InlineData(51)]
    public void TheOwnRowNeverLeavesTheList(int rank)
    {
        var (world, list) = Board(rank);
        var texts = list.All<Label>().Where(static label => label.Active).Select(static label => label.Text);
        // Except leaves the ranks that no label shows, which must be none. For rank 51 nothing is
        // left out by the Where, as the player stands behind all 50 others.
        Assert.Empty(Enumerable.Range(1, 50).Where(i => i != rank).Select(static i => $"{i}").Except(texts));
        var rows = list.Find<ScrollView>()!;
        foreach (var part in (float[])[0, .02f, .3f, .5f, 1])
            foreach (var height in (float[])[800, 500])
            {
                list.Height = height;
                // Only the height of 800 sets the offset. The round with 500 then shrinks the list
                // where it stands, so the row must also follow a change of height without a
                // scroll.
                if (height == 800) rows.Offset = rows.Range * part;
                world.Run(.1f);
                // The middle of the row must stay 71 units inside both edges: from -329 to 329 at
                // a height of 800, and from -179 to 179 at 500.
                Assert.InRange(list.ToLocal(OwnRow(list).WorldMiddle).Y, 71 - height / 2, height / 2 - 71);
            }
    }

    /// <summary>The player's row lies over the list, where the mouse soon is. Drags and the wheel must work on it, too.</summary>
    [Fact]
    public void TheOwnRowMovesTheListAsAnyOtherDoes()
    {
        var (world, list) = Board(3);
        var rows = list.Find<ScrollView>()!;
        var middle = OwnRow(list).WorldMiddle;
        world.Drag(middle, middle + new Vector2(0, 200), .2f);
        Assert.InRange(rows.Offset, 100, 250);
        // Lets the list come to rest after the drag. Otherwise its own motion would be added to
        // the distance of the wheel measured below.
        world.Run(2);
        var before = rows.Offset;
        // The row is looked up again, since it may have moved with the drag. Two notches of the
        // wheel must then move the list by 240, which is 120 each.
        world.Pointer.MoveTo(OwnRow(list).WorldMiddle);
        world.Pointer.Scroll(-2);
        world.Run(.5f);
        Assert.Equal(before + 240, rows.Offset, .01f);
    }

    /// <summary>The player's row leaves the foot of the list on the way, which must not make the list go further.</summary>
    [Fact]
    public void TheWayToTheEndLeadsNoFurther()
    {
        var (world, list) = Board(48);
        var rows = list.Find<ScrollView>()!;
        world.Drag(list.WorldMiddle, list.WorldMiddle + new Vector2(0, 200), .3f);
        world.Tap(list.All<SlabButton>().Last(static button => button.Active));
        var furthest = 0f;
        // Looks at every one of 60 frames, one second in all. A list that shot past its end and
        // came back would pass if only the last offset were compared.
        for (var i = 0; i < 60; i++)
        {
            world.Step(1 / 60f);
            furthest = MathF.Max(furthest, rows.Offset);
        }
        Assert.Equal((rows.Range, rows.Range), (furthest, rows.Offset));
    }

    /// <summary>All four rows fit into the list, or all but its rim.</summary>
    [Theory]
    [InlineData(800)]
    [InlineData(500)]
    public void ABoardThatIsInSightHasNoButtonsToItsEnds(float height)
    {
        var (world, list) = Board(2, of: 4);
        list.Size = new Vector2(World.Width, height);
        list.ToTop();
        world.Drag(list.WorldMiddle, list.WorldMiddle + new Vector2(0, 200), .3f);
        // Proves that the drag has moved the list, so that the missing buttons are not just those
        // of a list nobody has touched.
        Assert.NotEqual(0, list.Find<ScrollView>()!.Offset);
        Assert.DoesNotContain(list.All<SlabButton>(), static button => button.Active);
    }

    /// <summary>The prize of the first place gets one reward of each kind, and one more. All of them must be in sight.</summary>
    [Fact]
    public void AllThatAPlaceWinsIsInSight()
    {
        // The rewards are replaced in the step that Open runs before it changes to the tab, so the
        // page is first shown with all eight of them.
        var game = Open(static () => FakeLeadeboardManager.Ins.Config.FakeLeaderboardRewards[0].rewards =
        [
            new(RewardType.Coin, 200), new(RewardType.UnlimitedLives, 3600), new(RewardType.Booster1, 1), new(RewardType.Booster2, 1),
            new(RewardType.Booster3, 1), new(RewardType.Booster4, 1), new(RewardType.Collection_Pack_Gold, 1),
            new(RewardType.Collection_Pack_Silver, 1),
        ]);
        game.World.Tap(Page.Find<BoardList>()!.All<Image>().First(static image => image is { Active: true, Look: ChestIcon }));
        FakeLeadeboardManager.Ins.AddScore(1); // players go on winning while it is read
        game.World.Run(1.2f);
        var prizes = Page.All<RewardSlot>().Where(static slot => slot.Active).ToList();
        Assert.Equal(8, prizes.Count);
        // X is 0 in the middle of the screen, so a slot is wholly in sight sideways when its
        // middle is at most half the screen less half its own width away.
        Assert.All(prizes, static slot => Assert.InRange(MathF.Abs(slot.WorldMiddle.X), 0, (World.Width - slot.Width) / 2));
    }

    /// <summary>Returns a leaderboard above all screens, on which the player has this rank.</summary>
    static (World World, BoardList List) Board(int rank, int of = 50)
    {
        var world = World.Headless();
        App.StartAtHome(world);
        var own = new PlayerEntry { DisplayName = "Robin" };
        // The order of this list makes the ranks. With a rank above the number of players the own
        // entry is left out, and the list gets it only as the second argument of Show.
        var players = Enumerable.Range(1, of).Select(i => i == rank ? own : new PlayerEntry { DisplayName = $"{i}", Score = 100 - i }).ToList();
        var list = world.Root.Add(new BoardList(912, 15, foot: 100));
        list.Size = new Vector2(World.Width, 800);
        list.Show([own], own); // nobody else has won yet
        list.Show(players, own);
        return (world, list);
    }

    /// <summary>
    /// Single fails when no active row or more than one names Robin, so each call also checks that
    /// the player is listed exactly once. Call it anew after each move rather than keep the row.
    /// </summary>
    static BoardRow OwnRow(BoardList list) =>
        list.All<BoardRow>().Single(static row => row.Active && row.All<Label>().Any(static label => label.Text == "Robin"));

    /// <summary>As on every other screen, the bar of tabs must lie behind the rules.</summary>
    [Fact]
    public void RulesAreReadBeforeThePlayerGoesElsewhere()
    {
        var world = Open(static () => { }).World;
        world.Tap(Page.All<SlabButton>().First(static button => button is { Active: true, Width: 108 }));
        world.Run(2);
        // The tap goes to where the home tab is, but the rules must catch it: the tab stays the
        // same and the rules stay on top. Only the back key closes them, and it must not leave the
        // ranking as well.
        world.Tap(HomeTab.Ins.All<TabContainer>().First(static tab => tab.Page == TabPage.Home));
        Assert.Equal((TabPage.Rank, UIManager.Ins.GetUI<WeekRulesUI>()), (HomeTab.Ins.Current, UIManager.Ins.BackTopUI));
        world.Keys.PressBack();
        world.Run(1);
        Assert.Equal((TabPage.Rank, Page), (HomeTab.Ins.Current, UIManager.Ins.BackTopUI));
    }

    [Fact]
    public void AWeekThatIsSwitchedOffLeavesTheMonthOpen()
    {
        var game = Open(static () => FakeLeadeboardManager.Ins.Config.LevelUnlock = EventConfig.Never);
        var notice = Page.Find<LockedNotice>()!;
        game.Play("W");
        // With the week switched off the page opens on the month, and the W counts there. The
        // notice belongs to the week and comes up only after the tap on the first tab.
        Assert.Equal((true, false, 1), (Page.Find<MonthBoard>()!.Active, notice.Active, LeaderboardManager.Score));
        game.World.Tap(Page.Find<TabPair>()!.All<BaseButton>().First());
        game.World.Run(.3f);
        Assert.Equal((true, Texts.Get("ComingSoon")), (notice.Active, notice.Find<Label>()!.Text));
        Assert.DoesNotContain(Page.All<BoardRow>(), static row => row.Active);
    }

    [Fact]
    public void TheWeeksPrizeIsPaidOnceHoweverOftenThePlayerTaps()
    {
        var game = Open(() => FakeLeadeboardManager.Ins.AddScore(200));
        game.Play("+5d");
        game.World.Run(2); // the page notices by itself that the week is over
        var coins = CurrencyManager.Ins.Coin;
        var end = Page.Find<BoardEnd>()!;
        Assert.Equal(["#1", Texts.Get("Continue")], end.All<Label>().Where(static label => label.Active).Select(static label => label.Text));
        var button = end.Find<TextButton>()!;
        // No time passes between the taps, so the button is still there for the second and third.
        // The coins must be booked by the first one, and six seconds of showing the prize must not
        // add them again.
        for (var tap = 0; tap < 3; tap++) game.World.Tap(button);
        Assert.True(UIManager.Ins.IsOpened<PrizeUI>());
        Assert.Equal(coins + FirstPrize, CurrencyManager.Ins.Coin);
        game.World.Run(6);
        Assert.Equal((coins + FirstPrize, false), (CurrencyManager.Ins.Coin, button.Active));
        Assert.Equal(0, FakeLeadeboardManager.Ins.User.Score);
    }

    /// <summary>Leaving the screen must count as having seen it.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void HomeShowsHowAWeekHasEndedAndFromThenOnWinsCount(bool leaves)
    {
        var game = new EventGame(EventGame.AllOpen, "2026-03-11 10:00");
        HomeUI.Only = ["end of the week"];
        FakeLeadeboardManager.Ins.AddScore(200);
        game.Play("+5d W");
        UIManager.Ins.GetUI<HomeUI>().RewardAnimationSequence();
        game.World.Run(2);
        if (leaves) game.World.Keys.PressBack();
        else game.World.Tap(UIManager.Ins.GetUI<WeekEndUI>().Find<TextButton>()!);
        game.World.LeaveUntil(Leaving.IsHomeFree);
        game.Play("W");
        // Two wins were played since the week ended, but the score is 1. The first came before the
        // player had seen the result and is not counted; the second came after it and opens the
        // new week.
        Assert.Equal((FirstPrize, 1), (Paid.By("weekly_leaderboard"), WeekRecord.Score));
    }

    /// <summary>A beginner may meet the ranking on its last evening.</summary>
    [Theory]
    [InlineData(2, false)]
    [InlineData(30, true)]
    public void HomeSaysNothingOfAWeekInWhichThePlayerHasOvertakenNobody(int points, bool isShown)
    {
        var game = new EventGame(EventGame.AllOpen, "2026-03-15 20:00");
        HomeUI.Only = ["end of the week"];
        FakeLeadeboardManager.Ins.AddScore(points);
        game.Play("+1d R");
        game.World.Run(3);
        Assert.Equal(isShown, UIManager.Ins.IsOpened<WeekEndUI>());
        game.Play("W");
        // With 2 points nothing is shown, the old week is closed silently and the W gives the new
        // one its first point. With 30 the result is open and not yet left, so the W is not
        // counted and the score stays 30.
        Assert.Equal(isShown ? points : 1, WeekRecord.Score);
    }

    [Fact]
    public void PointsFromAnotherDeviceShowOnTheOpenBoard()
    {
        var game = Open();
        FakeLeadeboardManager.Ins.AddScore(77);
        // The test neither reopens nor configures the page after this call, so the open board has
        // to take up the 77 points by itself.
        CloudSaveManager.Ins.ApplySyncedDataToRuntime();
        game.World.Run(1);
        Assert.Contains(Page.Find<WeekBoard>()!.All<BoardRow>().SelectMany(static row => row.All<Label>()), static label => label is { Active: true, Text: "77" });
    }

    [Fact]
    public void ASignAtTheTabStaysUntilThePlayerHasLeftTheWeekThatIsOver()
    {
        var game = Open(static () => FakeLeadeboardManager.Ins.AddScore(1));
        Assert.False(IsShownAtHome());
        game.Play("+5d");
        Assert.True(IsShownAtHome());
        MarketManager.Ins.ChangeTab(TabPage.Rank);
        game.World.Run(1);
        // Having looked at the page is not enough to remove the sign. It goes only when the
        // finished week is closed by OnContinueRecycle.
        Assert.True(IsShownAtHome());
        FakeLeadeboardManager.Ins.OnContinueRecycle();
        Assert.False(IsShownAtHome());

        // Changes to the home tab as a side effect, so a test that wants the ranking afterwards
        // has to go back there.
        bool IsShownAtHome()
        {
            MarketManager.Ins.ChangeTab(TabPage.Home);
            game.World.Run(2);
            return HomeTab.Ins.All<TabContainer>().Single(tab => tab.Page == TabPage.Rank).All<CountBadge>().Any(badge => badge.Active);
        }
    }

    /// <summary>The arrow must also be right after a start, and after a week that ended with a better place.</summary>
    [Theory]
    [InlineData("W R")]
    [InlineData("9 R +7d G")]
    public void AnArrowAtTheTabTellsOnceWhoHasClimbed(string before)
    {
        // The two pairs add letters to the string of days: 9 wins 900 points, and G closes the
        // week that is over.
        var game = new EventGame(EventGame.AllOpen, "2026-03-11 10:00",
            ('9', () => FakeLeadeboardManager.Ins.AddScore(900)), ('G', () => FakeLeadeboardManager.Ins.OnContinueRecycle()));
        game.Play(before);
        // Adding 0 changes no place, so no arrow may show. The 200 points lift the player and
        // bring it, and the last 0 proves that the same climb is not told twice.
        foreach (var points in (int[])[0, 200, 0])
        {
            FakeLeadeboardManager.Ins.AddScore(points);
            UIManager.Ins.GetUI<HomeUI>().RewardAnimationSequence();
            game.World.Run(2);
            Assert.Equal(points > 0, HomeTab.Ins.Find<UpgradeArrowAnimation>()!.Active);
            game.World.Run(5); // until the arrow has gone
        }
    }

    [Fact]
    public void ATapOnAFaceShowsWhoThatIsWithTheNameAsItWasWritten()
    {
        var game = Open(() => UserProfileManager.Ins.Rename("<b>Eve</b>"));
        FakeLeadeboardManager.Ins.AddScore(500);
        Page.Configure();
        game.World.Run(1);
        var first = Page.All<BoardStand>().First(stand => stand.Active && stand.All<Label>().Any(label => label.Text.Contains("Eve")));
        // Aims 100 units above the top edge of the stand, where the face is, so the tap must work
        // outside the stand's own area.
        game.World.Tap(first.WorldMiddle + new Vector2(0, first.Height / 2 + 100));
        game.World.Run(1);
        var names = UIManager.Ins.GetUI<PlayerCardUI>().All<Label>().Append(first.Find<Label>()!)
            .Where(label => label.Active && label.Text.Contains("Eve"));
        Assert.All(names, label => Assert.False(label.Tags));
        // All passes on an empty sequence, so the count is needed: one name on the stand and one
        // on the card. The query runs anew at each use and must be read before the card is closed.
        Assert.Equal(2, names.Count());

        game.World.Keys.PressBack();
        game.World.Run(1);
        game.World.Tap(Page.All<BoardRow>().First(static row => row is { Active: true, IsReachable: true }));
        Assert.True(UIManager.Ins.IsOpened<PlayerCardUI>());
    }

    /// <summary>In taps "w" and "m" choose the week and the month, "0" to "2" the boards of the month.</summary>
    [Theory]
    [InlineData("m", "월드")]
    [InlineData("m1", "DE")]
    [InlineData("m10", "월드")]
    [InlineData("m1wm", "월드")]
    [InlineData("m12", "")]
    [InlineData("m01012101", "DE")]
    public void QuickChangesEndWithTheLastChoice(string taps, string shown)
    {
        var game = Open();
        var services = Services.Current;
        // An answer takes a second but the taps come every 0.3 seconds, so answers to earlier
        // choices arrive when another board has long been chosen.
        services.Delay = 1;
        services.Crowd = (_, region) =>
            [.. Enumerable.Range(0, 5).Select(_ => new UserIdentity { DisplayName = region == "global" ? "월드" : "DE", Score = 50 }.ToDocument())];
        foreach (var tap in taps)
        {
            game.World.Tap(tap is 'w' or 'm' ? Page.Find<TabPair>()!.All<BaseButton>().ElementAt(tap == 'w' ? 0 : 1)
                : Page.Find<ChoiceBar>()!.All<BaseButton>().ElementAt(tap - '0'));
            game.World.Run(.3f);
        }
        // Watches for four seconds, until all answers are in, since a late one might show the
        // wrong board only for a moment. Names other than the two made up here are let through,
        // such as the player's own.
        for (var i = 0; i < 40; i++)
        {
            game.World.Run(.1f);
            var names = Page.Find<MonthBoard>()!.All<BoardStand>().Where(stand => stand.Active)
                .SelectMany(stand => stand.All<Label>()).Select(label => label.Text);
            Assert.DoesNotContain(names, name => name is "월드" or "DE" && name != shown);
        }
        // Only "m12" ends without a board: its third choice shows a text in place of the stands
        // and the clock. "m1wm" expects the world again, so a return from the week starts with the
        // first board.
        Assert.Equal(shown != "", Page.Find<MonthBoard>()!.All<BoardStand>().Any(stand => stand.Active));
        Assert.Equal(shown != "", Page.Find<MonthBoard>()!.Find<EventClock>()!.Active);
        Assert.Equal(shown == "", Page.All<Label>().Any(static label => label.Active && label.Text == Texts.Get("Rank_MastersText")));
    }

    /// <summary>The usual answer comes so soon that words about waiting would only flash up.</summary>
    [Theory]
    [InlineData(.25f, false)]
    [InlineData(1f, true)]
    public void OnlyWhoWaitsForAMonthReadsSo(float delay, bool isRead)
    {
        var game = Open();
        Services.Current.Delay = delay;
        game.World.Tap(Page.Find<TabPair>()!.All<BaseButton>().ElementAt(1));
        var words = Page.Find<WaitingLabel>()!;
        var clearest = 0f;
        // These 90 frames last 1.5 seconds, longer than either delay, so the words must be gone at
        // the end. They may be active during the short delay as long as they stay at or below half
        // their full strength.
        for (var frame = 0; frame < 90; frame++)
        {
            game.World.Step(1 / 60f);
            if (words.Active) clearest = MathF.Max(clearest, words.Alpha);
        }
        Assert.Equal((isRead, false), (clearest > .5f, words.Active));
    }

    /// <summary>Without a network the player must not read that the month is still being counted, and wait in vain.</summary>
    [Theory]
    [InlineData(Trouble.Offline, "FailedString")]
    [InlineData(Trouble.None, "LeaderboardMonthUpdating")]
    public void AMonthWithoutABoardSaysWhy(Trouble trouble, string why)
    {
        var game = Open();
        Services.Current.Crowd = (_, _) => [];
        // Both cases get the same empty board, so the words can differ only by the trouble that is
        // reported with it.
        Services.Current.Trouble = trouble;
        game.World.Tap(Page.Find<TabPair>()!.All<BaseButton>().ElementAt(1));
        game.World.Run(2);
        Assert.Contains(Page.Find<MonthBoard>()!.All<Label>(), label => label.Active && label.Text == Texts.Get(why, "March"));
    }

    /// <summary>The next day belongs to the same week. After five days a new week has begun, as the last one had no win.</summary>
    [Theory]
    [InlineData("+1d")]
    [InlineData("+5d")]
    public void AWeekThatStaysOpenOverNightShowsWhatTheOthersHaveWon(string wait)
    {
        var game = Open();
        game.Play(wait);
        game.World.Run(3);
        // Read after the waiting, so the stand is compared with the standings of that moment.
        // Nothing but time has passed, and the page must have followed it.
        var best = FakeLeadeboardManager.Ins.GetTop()[0];
        var stand = Page.Find<WeekBoard>()!.All<BoardStand>().Last(); // the first place is drawn last
        Assert.Equal([best.ShortName(13), $"{best.Score}"], stand.All<Label>().Select(static label => label.Text));
    }

    /// <summary>The first three stand on the stage, the others below. A new name from another device must show at once.</summary>
    [Fact]
    public void TheMonthShowsAllItsPlayersAndWhoThePlayerIsNow()
    {
        var game = Open();
        LeaderboardManager.Ins.AddScore(45);
        // The others have 48, 46, 44, 42, 40 and 38 points. Robin's 45 come third, between P2 and
        // P3; two more make 47 and second place. P6 is not expected among the six names shown.
        Services.Current.Crowd = (_, _) =>
            [.. Enumerable.Range(1, 6).Select(static place => new UserIdentity { DisplayName = $"P{place}", Score = 50 - 2 * place }.ToDocument())];
        game.World.Tap(Page.Find<TabPair>()!.All<BaseButton>().ElementAt(1));
        game.World.Run(2);
        Assert.Equal("P1 P2 Robin P3 P4 P5", Shown());
        UserProfileManager.Ins.Rename("Kim");
        LeaderboardManager.Ins.AddScore(2);
        // Without a tap or a change of tab, this event is what tells the open page that name and
        // score are different now.
        EventManager.Trigger(new OnCloudNews());
        game.World.Run(1);
        Assert.Equal("P1 Kim P2 P3 P4 P5", Shown());

        static string Shown() => string.Join(' ', Page.Find<MonthBoard>()!.All<Label>()
            .Where(static label => label.Active && label.Text is "Robin" or "Kim" or ['P', _]).Select(static label => label.Text));
    }

    /// <summary>Each day has its own board. The first of a month shows how the last one ended.</summary>
    [Fact]
    public void AMonthThatEndsWhileThePlayerLooksGivesWayToTheNext()
    {
        var game = Open(now: "2026-03-30 23:00");
        // The name carries the month that was asked for and the day on which it was asked, so a
        // board kept from the day before gives itself away.
        Services.Current.Crowd = (month, _) => [new UserIdentity { DisplayName = $"{month} {game.World.Clock.Now.Day}", Score = 50 }.ToDocument()];
        game.World.Tap(Page.Find<TabPair>()!.All<BaseButton>().ElementAt(1));
        // The clock goes from the evening of the 30th to one o'clock on the 31st, the 1st and the
        // 2nd. On the 1st the board is fetched anew but still for March; April first shows on the
        // 2nd.
        foreach (var (wait, first) in new[] { ("+0h", "2026-03 30"), ("+2h", "2026-03 31"), ("+1d", "2026-03 1"), ("+1d", "2026-04 2") })
        {
            game.Play(wait);
            game.World.Run(3);
            Assert.Contains(first, Page.Find<MonthBoard>()!.All<BoardStand>().SelectMany(static stand => stand.All<Label>()).Select(static label => label.Text));
        }
    }

    /// <summary>
    /// The order matters: the game sets up the shared state, the player gets a name, and prepare
    /// may then change name, points or content before the page is shown. The default day is a
    /// Wednesday, so "+5d" leads to the Monday after it, into another week, which several tests
    /// rely on.
    /// </summary>
    static EventGame Open(Action? prepare = null, string now = "2026-03-11 10:00")
    {
        var game = new EventGame(EventGame.AllOpen, now);
        UserProfileManager.Ins.Rename("Robin");
        prepare?.Invoke();
        game.World.Run(1);
        MarketManager.Ins.ChangeTab(TabPage.Rank);
        game.World.Run(1);
        return game;
    }
}
