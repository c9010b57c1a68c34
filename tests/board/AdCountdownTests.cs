/*
 * Tests the ad that interrupts a long level: when it is announced, how its countdown runs, and
 * what a pause or a new load does to it. The constructor prepares a board that is one move short
 * of the announcement, so a test triggers it with a single DrawCard. Afterwards the tests let the
 * world's time run and read the state from Level.AdBreaks, the text in the bar and the saved
 * board.
 */
namespace Marrowick.Tests;

public class AdCountdownTests
{
    /// <summary>
    /// With 29 of 120 moves used, the first draw is the 30th move, which just reaches the minimum
    /// that is set below.
    /// </summary>
    readonly TestBoard m_Board = new("A1 A2|A3|", "A:9 A4|", pile: "B:3 B1 B2 B3", change: save =>
    {
        save.MaxStepMove = 120;
        save.MoveUse = 29;
    });

    readonly List<string> m_Ads = [];

    GamePlayManager Level => m_Board.Level;

    /// <summary>
    /// The text waits beyond the left edge of the picture and counts as announced once its centre
    /// is inside.
    /// </summary>
    static bool IsAnnounced => GamePlayManager.Bar.TextCountDown.WorldPosition.X > -World.Width / 2;

    public AdCountdownTests()
    {
        FirebaseManager.Ins.DataShowAdsInternIngamePlay =
            new DataShowAdsInternIngamePlay { ActiveShowInterInGame = true, MinimumNumberOfMovesUsed = 30, NumberAdsInGamePerLevel = 1 };
        AdsManager.Ins.FirstShowInter = true;
        // Puts the last ads far into the past, so that the time since then can't hold back the one
        // under test.
        AdsManager.Ins.lastInterTime = AdsManager.Ins.lastRewardTime = -1000;
        MaxManager.Ins.Initialize(() => { });
        EventManager.AddListener<SendInterData>(ad => m_Ads.Add(ad.interPlacement));
        m_Board.World.Run(5);
    }

    /// <summary>An ad comes only if all limits allow it. The level has 120 moves, and 30 of them are played.</summary>
    [Theory]
    [InlineData(120, 30, 89, 1, true)]
    [InlineData(120, 30, 89, -1, true)]
    [InlineData(121, 30, 89, 1, false)]
    [InlineData(120, 31, 89, 1, false)]
    [InlineData(120, 30, 90, 1, false)]
    [InlineData(120, 30, 89, 0, false)]
    public void AnAdComesOnlyInTheMidstOfALongLevel(int longest, int played, int left, int most, bool comes)
    {
        // After the draw 120 - 30 = 90 moves are left: more than 89, but not more than 90. The
        // refused cases miss one limit each, by the smallest step. A most of -1 sets no limit,
        // while 0 forbids ads.
        FirebaseManager.Ins.DataShowAdsInternIngamePlay = new DataShowAdsInternIngamePlay
        {
            ActiveShowInterInGame = true,
            NumberOfMovesRequired = longest,
            MinimumNumberOfMovesUsed = played,
            NumberOfFinalMoves = left,
            NumberAdsInGamePerLevel = most,
        };
        Level.Hand.DrawCard();
        m_Board.World.Run(3);
        Assert.Equal(comes, Level.AdBreaks.StartShowInter);
    }

    [Fact]
    public void ALongLevelAnnouncesItsAdAndGoesOnAfterIt()
    {
        Assert.False(Level.AdBreaks.StartShowInter);
        Level.Hand.DrawCard();
        m_Board.World.Run(3);
        Assert.True(Level.AdBreaks.StartShowInter);
        Assert.InRange(Level.AdBreaks.TimeWaitShowInter, 11, 15);
        var told = GamePlayManager.Bar.TextCountDown.Text;
        m_Board.World.Run(2);
        Assert.NotEqual(told, GamePlayManager.Bar.TextCountDown.Text);
        // The ad comes while a card is in the hand and the pointer is still down. The hand must be
        // empty afterwards.
        Assert.True(Level.Hand.PickFromDock(m_Board.Dock(0)));
        m_Board.World.Pointer.Press(default);
        m_Board.World.Run(20);
        Assert.Equal(["intern_in_game"], m_Ads);
        Assert.Empty(Level.Hand.CardSelect);
        m_Board.World.Run(60);
        Assert.Equal((false, 1), (Level.AdBreaks.StartShowInter, Level.Counts.InterInGameCount));
        Assert.True(UIManager.Ins.IsOpened<RemoveAdsSingleUI>());
    }

    [Fact]
    public void APauseGivesAMinuteAndASavedCountdownGoesOn()
    {
        Level.Hand.DrawCard();
        m_Board.World.Run(3);
        Assert.Equal((60, true), (BoardSave.ReadBoard().MoveAdsTime, IsAnnounced));
        UIManager.Ins.OpenUI<PauseUI>();
        // The pause raises the wait to 60 and stops it there: five seconds later it is still 60,
        // and the text has left the picture.
        Assert.Equal(60, Level.AdBreaks.TimeWaitShowInter);
        m_Board.World.Run(5);
        Assert.Equal((60, false), (Level.AdBreaks.TimeWaitShowInter, IsAnnounced));
        BoardSave.Ins.SaveStateGame(false, true);
        UIManager.Ins.CloseUI<PauseUI>();
        var services = Services.Current;
        // The same save is loaded twice. The load without a network must not wipe the saved
        // countdown, or the second one couldn't find its 60 seconds.
        foreach (var isThere in new[] { false, true }) // no ad is announced while none can be shown
        {
            m_Board.World.Set(isThere ? services : new Services { Ads = new AdTests.Network() });
            Level.LoadLevel(20, true);
            Assert.Equal((isThere, isThere ? 60f : 0), (Level.AdBreaks.StartShowInter, Level.AdBreaks.TimeWaitShowInter));
        }
        m_Board.World.Run(3.5f);
        Assert.InRange(Level.AdBreaks.TimeWaitShowInter, 56, 58);
        BoardSave.Ins.SaveStateGame(true, false);
        m_Board.World.Run(70);
        Assert.Equal(1, Level.Counts.InterInGameCount); // an announced ad comes, whatever ads were seen before
        // The level has had the one ad that it allows, so loading it again announces none.
        Level.LoadLevel(20, true);
        Assert.False(Level.AdBreaks.StartShowInter);
    }
}
