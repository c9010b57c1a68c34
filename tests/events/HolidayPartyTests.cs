/*
 * Plays a yearly party in which won topics give points, points open presents, and presents are
 * claimed one after another. Play starts a game on a day of the party, fixes its numbers with
 * SetNumbers and runs a string of letters, after which a test compares points, claims and
 * payments. Win triggers the event that the manager turns into points. Progress lives in the cloud
 * save, where some tests write it themselves before it is loaded again. The last tests go the same
 * way through screens and buttons.
 */
namespace Marrowick.Tests;

public class HolidayPartyTests
{
    static HolidayPartyManager Party => HolidayPartyManager.Ins;

    /// <summary>Returns noon of a day, counted from the first day of this year's party.</summary>
    internal static string Noon(int day) =>
        $"{EventConfig.Read<HolidayPartyDataConfig>("holiday-party.json").EventStartUtc.AddDays(day):yyyy-MM-dd} 12:00";

    /// <summary>Plays from this day on. "F" wins at the first try, "B" wins a level of 100 topics, "C" claims the next present.</summary>
    static EventGame Play(int day, string days, int level = EventGame.AllOpen)
    {
        // A topic gives 5 points, so "F" is 3 × 5 × 2 = 30 and "B" is 100 × 5 = 500. The "W" of
        // EventGame, with three topics, is 15. A "C" with no present waiting changes nothing.
        var game = new EventGame(level, Noon(day), SetNumbers,
            ('F', () => Win(3, true)), ('B', () => Win(100, false)), ('C', () => Party.ClaimMilestoneLogic()));
        game.Play(days);
        return game;
    }

    /// <summary>Sets the length of the party, the points of a topic, and thirteen presents with 100, 110, 120... coins.</summary>
    internal static void SetNumbers()
    {
        // With 21 days, a game begun on day 2 finds the party over after "+19d".
        var config = Party.Config;
        (config.Days, config.EventEndUtc, config.TopicPoints, config.FirstTryMultiplier) = (21, default, 5, 2);
        // These are sums since the start, not steps: 1000 points open the first four presents, and
        // sixteen "B" reach the last one.
        int[] points = [100, 300, 600, 1000, 1500, 2100, 2800, 3500, 4300, 5200, 6100, 7000, 8000];
        config.Milestones = [.. points.Select(static (threshold, i) => new HolidayPartyMilestoneEntry
        {
            ThresholdCumulative = threshold, Reward = new(RewardType.Coin, 100 + 10 * i),
        })];
    }

    /// <summary>
    /// Unlike "W", this leaves the level index alone, so features don't open on the way.
    /// </summary>
    static void Win(int topics, bool firstTry) => EventManager.Trigger(new OnCompleteLevel(topics) { FirstTry = firstTry });

    /// <summary>Points, number of claimed presents, and number of presents that wait.</summary>
    static string Shown => $"{Party.TotalPoints} {Party.Claimed} {Party.CountClaimableMilestones()}";

    /// <summary>
    /// Two "B" make 1000 points and open four presents, so one claim leaves three. In the last row
    /// two claims too many and one more win change nothing.
    /// </summary>
    [Theory]
    [InlineData(-2, "WF", "0 0 0")]
    [InlineData(-2, "W +4d WF", "45 0 0")]
    [InlineData(2, "FFFF R", "120 0 1")]
    [InlineData(2, "FFFF C C R C W", "135 1 0")]
    [InlineData(2, "BB C R", "1000 1 3")]
    [InlineData(2, "BB +30d W C C", "1000 2 2")] // what was won stays the player's
    [InlineData(2, "BBBBBBBBBBBBBBBB CCCCCCCCCCCCCCC W", "8000 13 0")]
    public void TopicsOpenOnePresentAfterAnother(int day, string days, string shown)
    {
        Play(day, days);
        Assert.Equal(shown, Shown);
    }

    [Fact]
    public void MorePresentsThanThereAreCountAsAll()
    {
        // The saved index counts from zero, so the number of claimed presents is one more. For the
        // largest int that sum would overflow to a negative number.
        _ = new EventGame(EventGame.AllOpen, Noon(10));
        CloudSaveManager.Ins.SaveData("HolidayParty_Save", """{"ClaimedMilestoneIndex":2147483647}""");
        HolidayPartyManager.Ins.Load();
        Assert.True(HolidayPartyManager.Ins.Completed);
    }

    [Fact]
    public void AVersionWithFewerPresentsGivesNoneBack()
    {
        var game = Play(2, "BBBBBBBBBBBBBBBB CCCCCCCCCCCCC");
        // Ten presents are left while thirteen are claimed. The restart runs SetNumbers again and
        // brings back all thirteen, so a count that was cut to ten in between would show as three
        // presents to claim again.
        Party.Milestones.RemoveRange(10, 3);
        Party.Load();
        Party.MarkEndSummaryShown();
        game.Play("R");
        Assert.Equal("8000 13 0", Shown);
    }

    [Fact]
    public void EachPresentPaysOnce()
    {
        // Six claims meet the four presents that 1000 points open, with restarts in between. The
        // next present is at 1500, hence a progress of 0 out of 500.
        Play(2, "BB C R C CC C R C");
        Assert.Equal(100 + 110 + 120 + 130, Paid.By("holiday_party"));
        Assert.Equal((0, 500), Party.Progress);
    }

    /// <summary>
    /// Only another year's id discards progress. Points without an id are kept, and broken JSON
    /// counts as no progress.
    /// </summary>
    [Theory]
    [InlineData("{\"EventId\":\"last year\",\"TotalPoints\":700,\"ClaimedMilestoneIndex\":2,\"IntroShown\":true}", "0 0 0", true)]
    [InlineData("{\"EventId\":\"this year\",\"TotalPoints\":700,\"ClaimedMilestoneIndex\":1,\"IntroShown\":true}", "700 2 1", false)]
    [InlineData("{\"TotalPoints\":700}", "700 0 3", true)]
    [InlineData("{\"TotalPoints\":", "0 0 0", true)]
    public void EachYearsPartyBeginsFromNothing(string saved, string shown, bool isInvited)
    {
        var game = Play(2, "");
        // An attribute takes only constants, so the real id is put in here.
        CloudSaveManager.Ins.SaveData("HolidayParty_Save", saved.Replace("this year", Party.Config.EventId));
        game.Play("R");
        Assert.Equal((shown, isInvited), (Shown, Party.CanShowIntro));
    }

    [Theory]
    [InlineData(0, 2, "", false, false)]
    [InlineData(0, 2, "W", true, false)]
    [InlineData(9, 2, "FFFF C +30d", false, true)]
    [InlineData(9, 2, "W +30d", false, false)] // no present was won, so there is nothing to tell
    [InlineData(9, 2, "B C +30d", false, false)] // the end isn't told while the second present waits
    public void InvitesAtTheStartAndTellsOfTheEnd(int more, int day, string days, bool isInvited, bool isTold)
    {
        // Before gives one win less than the party needs, so with 0 more it takes the "W" to open
        // it.
        Play(day, days, EventGame.Before<HolidayPartyDataConfig>("holiday-party.json") + more);
        Assert.Equal((isInvited, isTold), (Party.CanShowIntro, Party.CanShowEndSummary));
        Party.MarkIntroShown();
        Party.MarkEndSummaryShown();
        Assert.False(Party.CanShowIntro || Party.CanShowEndSummary);
    }

    [Theory]
    [InlineData("", 0, 30)] // the first try counts twice
    [InlineData("", 1, 15)]
    [InlineData("BBBBBBBBBBBBBBBB CCCCCCCCCCCCC", 0, 0)] // nothing left to win
    [InlineData("+19d", 0, 0)] // the party is over
    public void ALossCostsThePointsOfTheLevel(string days, int lostBefore, int points)
    {
        Play(2, days);
        for (; lostBefore > 0; lostBefore--) LevelManager.CountRetry();
        GamePlayManager.Ins.LoadLevel(30, false);
        Assert.Equal(0, Party.PointsInLevel);
        // Three topics fewer remain, so 3 × 5 points are at stake, doubled as long as no retry was
        // counted.
        GamePlayManager.Ins.Counts.NumberTopic -= 3;
        Assert.Equal(points, Party.PointsInLevel);
        Assert.Equal(points > 0 ? [$"−{points}"] : [], HolidayPartyLoseWarning.Now().Select(static loss => loss.Amount));
    }

    [Fact]
    public void AnOpenPartyGoesOnWithWhatWasWonOnAnotherDevice()
    {
        var game = Play(2, "F");
        var screen = UIManager.Ins.OpenUI<HolidayPartyUI>();
        game.World.Run(1);
        game.World.Tap(screen.All<BaseButton>().First(static button => button.Face?.Look is GiftBox));
        Assert.Contains(Texts.Get("HolidayParty_Next", 1, Party.Milestones.Count), screen.All<Label>().Select(static label => label.Text));
        // An index of -1 means that nothing is claimed. No "C" follows: the open screen itself
        // must claim the present at 100 points.
        CloudSaveManager.Ins.SaveData("HolidayParty_Save", """{"TotalPoints":130,"ClaimedMilestoneIndex":-1}""");
        CloudSaveManager.Ins.ApplySyncedDataToRuntime();
        game.World.Run(3);
        Assert.Equal(("130 1 0", true), (Shown, UIManager.Ins.IsOpened<PrizeUI>()));
    }

    /// <summary>Presents must wait at their button, also when the party is over or has been switched off.</summary>
    [Theory]
    [InlineData("", true)]
    [InlineData("+30d", true)]
    [InlineData("", false)]
    public void PresentsWaitAtTheirButton(string later, bool isOn)
    {
        var game = Play(2, "");
        game.World.Run(1);
        game.World.Tap(Button());
        game.World.LeaveUntil(() => !Party.CanShowIntro);
        game.Play($"B {later} R");
        // Switched off only now, because the points of "B" have to be won while the party is on.
        Party.Config.EventEnabled = isOn;
        game.World.Run(1);
        Assert.Equal("500 0 2", Shown);
        game.World.Tap(Button());
        game.World.LeaveUntil(() => Party.Claimed == 2);
        game.World.LeaveUntil(Leaving.IsHomeFree);
        game.World.Run(1);
        // The button stays only while the party runs. A party that is switched off before its end
        // has no summary to tell.
        Assert.Equal((later == "" && isOn, later != ""), (Button().ActiveSelf, Party.CanShowEndSummary));

        // Looked up at each call, as "R" builds a new home.
        static HolidayPartyButton Button() => UIManager.Ins.GetUI<HomeUI>().Find<HolidayPartyButton>()!;
    }
}
