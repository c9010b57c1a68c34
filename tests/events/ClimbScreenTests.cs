namespace Marrowick.Tests;

/// <summary>Tests the screens of the climb, which must never hold the player up.</summary>
public class ClimbScreenTests
{
    static RaceStreakManager Climb => RaceStreakManager.Ins;

    static EventGame Game() => new(40, "2026-03-02 10:00", ClimbTests.SetNumbers);

    static EventGame InLevel(int wins)
    {
        var game = Game();
        game.World.Run(1);
        Climb.TryStart();
        game.Play(new string('W', wins));
        GameSetting.Ins.CoverSeconds = .1f; // a race that is over begins anew with the next full second after its prize
        GamePlayManager.Ins.EventStartGame();
        game.World.Run(2);
        if (UIManager.Ins.BackTopUI is IntrolUI news) game.World.Tap(news.Find<TextButton>()!);
        game.World.Run(6);
        return game;
    }

    [Theory]
    [InlineData(2, "")]
    [InlineData(2, "+1d")] // the round ends while the rocks are on show
    [InlineData(6, "")]
    [InlineData(6, "+1d")]
    public void TheWinScreenGoesOn(int wins, string wait)
    {
        var game = InLevel(wins);
        GamePlayManager.Ins.WinCheat();
        game.World.Run(5);
        Assert.True(UIManager.Ins.BackTopUI is RaceStreakStageUI or RaceStreakRewardUI);
        Assert.False(UIManager.Ins.GetUI<WinUI>().Find<TextButton>()!.Active);
        game.Play(wait);
        game.World.LeaveUntil(static () => UIManager.Ins.BackTopUI is WinUI);
        game.World.Run(1);
        Assert.True(UIManager.Ins.GetUI<WinUI>().Find<TextButton>()!.Active);
        Assert.Equal((wins + 1, false), (Climb.CurrentStep, GameManager.Ins.IsBlocked));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AStepStaysUntilItWasSeenAndItsRulesWereRead(bool withEnter)
    {
        var game = InLevel(2);
        var screen = UIManager.Ins.OpenUI<RaceStreakStageUI>();
        screen.StepUp(2);
        game.World.Run(.5f);
        screen.Explain();
        foreach (var isSeen in new[] { false, true })
        {
            game.World.Run(9);
            Assert.True(screen.Active);
            if (withEnter) game.World.Keys.PressEnter();
            else game.World.Keys.PressBack();
            game.World.Run(1);
            Assert.Equal(isSeen, !screen.Active);
        }
    }

    [Fact]
    public void StepsOfAnotherDeviceShowOnTheOpenRocks()
    {
        var game = InLevel(2);
        var screen = UIManager.Ins.OpenUI<RaceStreakStageUI>();
        CloudSaveManager.Ins.SaveData("RaceStreak_CurrentStep", 5);
        CloudSaveManager.Ins.ApplySyncedDataToRuntime();
        var texts = screen.All<Label>().Select(static label => label.Text).ToList();
        Assert.Contains("5/7", texts);
        Assert.Contains(Texts.Get("Climb_More", 2), texts);
        screen.StepUp(5);
        game.World.Run(.2f);
        CloudSaveManager.Ins.ApplySyncedDataToRuntime();
        game.World.Run(1.5f);
        Assert.Contains(screen.All<ClimbStep>(), static rock => rock.Number == 4); // news from another device must not cut the jump short
    }

    [Fact]
    public void TheRocksMoveWithTheHeightOfTheWindow()
    {
        var game = InLevel(2);
        var screen = UIManager.Ins.OpenUI<RaceStreakStageUI>();
        foreach (var (height, jumps) in new[] { (2400, false), (1920, false), (2400, true) })
        {
            if (jumps) screen.StepUp(2);
            game.World.Run(1.2f);
            game.World.Fit(1080, height);
            game.World.Run(4);
            var places = Places();
            screen.CloseDirectly();
            screen.Open();
            Assert.Equal(Places(), places);
        }

        List<Vector2> Places() => [.. screen.All<ClimbStep>().Where(static rock => rock.Active).Select(static rock => rock.WorldPosition)];
    }

    /// <summary>The next screen shows the same teams and says how many share the prize, so the numbers must agree.</summary>
    [Fact]
    public void AsManyStandOnTopAsShareThePrize()
    {
        var game = InLevel(6);
        Climb.Config.SurvivorMax = Climb.Config.SurvivorMin;
        GamePlayManager.Ins.WinCheat();
        var teams = 0;
        while (!UIManager.Ins.IsOpened<RaceStreakRewardUI>())
        {
            if (UIManager.Ins.BackTopUI is RaceStreakStageUI stage)
                teams = stage.All<ClimbMarker>().GroupBy(static team => team.Parent).Max(static rock => rock.Count());
            game.World.Run(.1f);
        }
        Assert.Equal(Climb.GetSurvivorCount(), teams);
        Assert.Equal(Climb.GetSurvivorCount(), UIManager.Ins.GetUI<RaceStreakRewardUI>().All<ClimbMarker>().Count());
    }

    [Fact]
    public void AWinnerSeesTheNextRaceComeNearer()
    {
        var game = InLevel(6);
        GamePlayManager.Ins.WinCheat();
        while (!UIManager.Ins.IsOpened<RaceStreakRewardUI>()) game.World.Run(.1f);
        game.World.Run(3);
        var first = Words();
        game.World.Run(61);
        Assert.NotEqual(first, Words());

        static string Words() => string.Join('|', UIManager.Ins.GetUI<RaceStreakRewardUI>().All<Label>().Select(static label => label.Text));
    }

    /// <summary>A tap anywhere must claim the share from the first moment on, and the purse must stay in sight meanwhile.</summary>
    [Fact]
    public void TheShareFliesIntoAPurseThatShows()
    {
        var game = InLevel(6);
        GamePlayManager.Ins.WinCheat();
        while (!UIManager.Ins.IsOpened<RaceStreakRewardUI>()) game.World.Run(.1f);
        game.World.Run(.4f);
        game.World.Tap(default(Vector2));
        for (var seen = 0; seen == 0 || HighCanvas.Ins.PopupIconHudPushCount > 0; seen++)
        {
            game.World.Run(.1f);
            Assert.Equal(TopBar.Plain, UIManager.Ins.Bar);
        }
    }

    /// <summary>When the round ends, a team on its way falls and is invited to the next race. A winner is only led home.</summary>
    [Theory]
    [InlineData(2, true)]
    [InlineData(7, false)]
    public void ARoundEndsUnderThePlayersEyes(int wins, bool isInvited)
    {
        var game = Game();
        game.World.Run(1);
        Climb.TryStart();
        game.Play(new string('W', wins));
        UIManager.Ins.OpenUI<RaceStreakStageUI>();
        game.World.Run(1);
        game.Play("+1d");
        game.World.Run(8);
        if (wins < RaceStreakManager.Top) game.World.Keys.PressBack();
        game.World.Run(1);
        Assert.False(Climb.HasJoined || UIManager.Ins.IsOpened<RaceStreakStageUI>());
        Assert.Equal(isInvited, UIManager.Ins.IsOpened<RaceStreakPopUpUI>());
    }

    /// <summary>An invitation to another try may stay open overnight. Its button must then lead into the next round.</summary>
    [Fact]
    public void AnInvitationThatOutlastsItsRoundLeadsIntoTheNextOne()
    {
        var game = Game();
        game.World.Run(1);
        Climb.TryStart();
        game.Play("L +1h");
        UIManager.Ins.OpenUI<RaceStreakPopUpUI>();
        game.World.Run(1);
        game.Play("+1d");
        game.World.Run(2);
        game.World.Tap(UIManager.Ins.GetUI<RaceStreakPopUpUI>().Find<TextButton>()!);
        game.World.Run(1);
        Assert.True(Climb.HasJoined && UIManager.Ins.IsOpened<RaceStreakFindTeamUI>());
    }

    /// <summary>At the foot of the climb there is no streak to lose, but a loss still means a rest.</summary>
    [Theory]
    [InlineData(3, "LoseStreak")]
    [InlineData(0, "Climb_Rule2")]
    public void WhoMayLoseSeesTheClimbRunDownToItsFoot(int wins, string text)
    {
        var game = InLevel(wins);
        var view = UIManager.Ins.Add(new LossView());
        view.ShowStreak(StreakLosses.Now());
        string Height() => view.All<Label>().Single(static label => label.Text.EndsWith("/7")).Text;
        Assert.Equal($"{wins}/7", Height());
        Assert.Contains(view.All<Label>(), label => label.Text == Texts.Get(text));
        game.World.Run(3);
        Assert.Equal("0/7", Height());
    }

    [Fact]
    public void WhoCantPayForAnotherTryKeepsTheClimb()
    {
        var game = InLevel(3);
        CurrencyManager.Ins.Heart = 0;
        var pause = UIManager.Ins.OpenUI<PauseUI>();
        game.World.Run(1);
        game.World.Tap(pause.All<TextButton>().Last(button => button.Active));
        game.World.Run(1);
        Assert.Equal((true, true), (UIManager.Ins.IsOpened<LiveOutUI>(), Climb.CanCountLevelWin));
    }

    /// <summary>The player is warned of the lost heart first, and then of the lost climb.</summary>
    [Fact]
    public void WhoReplaysInSpiteOfTheClimbBeginsTheLevelAnew()
    {
        var game = InLevel(3);
        var pause = UIManager.Ins.OpenUI<PauseUI>();
        for (var answer = 0; answer < 3; answer++)
        {
            game.World.Run(1);
            game.World.Tap(pause.All<TextButton>().Last(button => button.Active));
        }
        game.World.LeaveUntil(static () => GamePlayManager.Ins.CurrenStateGamePlay == StateGamePlay.Play);
        Assert.Equal((4, false, true), (CurrencyManager.Ins.Heart, UIManager.Ins.IsOpened<PauseUI>(), Climb.PendingLose));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AFallLeadsOnToTheLostLevel(bool isHasty)
    {
        var game = InLevel(3);
        GamePlayManager.Ins.Lose();
        game.World.Run(1);
        GamePlayManager.Ins.GiveUp();
        game.World.Run(.5f);
        if (isHasty) game.World.Keys.PressBack();
        game.World.Run(1.5f);
        Assert.Equal((false, true), (UIManager.Ins.IsOpened<LoseUI>(), Climb.PendingLose));
        Assert.False(UIManager.Ins.IsOpened<OutOfMoveUI>()); // the offer of more moves must not come back while the climb fades
        if (!isHasty) game.World.Run(4);
        game.World.Keys.PressBack();
        game.World.Run(.1f);
        Assert.True(UIManager.Ins.IsOpened<LoseUI>()); // it opens while the climb still fades, or the bright board would flash up
    }

    /// <summary>The way must also work for a player who doesn't wait until all teams have gathered.</summary>
    [Theory]
    [InlineData(6, 1)]
    [InlineData(.1f, 2)]
    public void FromTheInvitationToTheFirstRock(float seconds, int taps)
    {
        var game = Game();
        game.World.Run(1);
        game.World.Tap(UIManager.Ins.OpenUI<RaceStreakPopUpUI>().Find<TextButton>()!);
        game.World.Run(1);
        Assert.True(Climb.HasJoined && UIManager.Ins.IsOpened<RaceStreakFindTeamUI>());
        for (var tap = 0; tap < taps; tap++)
        {
            game.World.Run(seconds);
            game.World.Keys.PressBack();
        }
        game.World.Run(1.5f); // all rocks are in sight, so there is no glide past them to wait for
        Assert.True(UIManager.Ins.GetUI<RaceStreakStageUI>().Find<InfoPanel>()!.Active);
        game.TapThrough();
    }

    [Fact]
    public void NewsFromAnotherDeviceLeaveAFallAsItEnded()
    {
        var game = InLevel(2);
        var screen = UIManager.Ins.OpenUI<RaceStreakStageUI>();
        screen.Fall(2);
        game.World.Run(8);
        CloudSaveManager.Ins.ApplySyncedDataToRuntime();
        game.World.Run(1);
        Assert.Contains(Texts.Get("Climb_Lost"), screen.All<Label>().Select(static label => label.Text));
    }
}
