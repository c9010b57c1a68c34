namespace Marrowick.Tests;

public class MissionStageScreenTests
{
    static MissionStageManager Season => MissionStageManager.Ins;

    /// <param name="isDone">True if all missions are done. Those of earlier stages are then claimed, too.</param>
    static EventGame Game(int stage, bool isDone = true)
    {
        var game = new EventGame(EventGame.AllOpen, "2026-03-02 10:00", MissionStageTests.SetNumbers,
            ('9', () => Array.ForEach(Enum.GetValues<MissionStageMissionSlot>(), slot => Season.TryAddProgress(slot, 9999))));
        HomeUI.Only = ["chest of a jigsaw", "end of the mission stage"];
        game.World.Run(1);
        game.TapThrough();
        Season.IsFirstLook();
        if (isDone) game.Play("9");
        for (var i = 0; i < stage * 4 - 4; i++) Season.ClaimMission(1 + i / 4, (MissionStageMissionSlot)(i % 4));
        while (Season.GrantChest(Season.PendingChestStageIndex) != null) { }
        return game;
    }

    /// <param name="after">Seconds after the tap for the last piece, when the player leaves the screen or closes the game.</param>
    [Theory]
    [InlineData(1, 9, false)]
    [InlineData(1, .1f, false)]
    [InlineData(1, .1f, true)]
    [InlineData(1, .9f, true)]
    [InlineData(5, 9, false)]
    [InlineData(5, .5f, true)]
    public void TheLastPieceAlwaysBringsItsChest(int stage, float after, bool isKilled)
    {
        var game = Game(stage);
        var screen = UIManager.Ins.OpenUI<MissionStageUI>();
        game.World.Run(1);
        var coins = Paid.By("mission_stage");
        foreach (var row in screen.All<MissionStageMissionContainer>().ToList())
        {
            game.World.Tap(row);
            game.World.Tap(row); // a second tap of quick hands
            Assert.Null(screen.Find<Bubble>());
        }
        game.World.Run(after);
        if (isKilled) game.Play("R");
        game.World.Run(4);
        game.TapThrough();
        game.World.Run(4);
        game.TapThrough();
        Assert.True(Season.IsChestClaimed(stage));
        Assert.Equal(coins + Paid.CoinsOf(Season.Config.Stages[stage - 1].rewards), Paid.By("mission_stage"));
        Assert.Equal(stage == 5, !Season.IsEventVisible());
        Assert.Equal("", Leaving.InTheWay());
    }

    [Fact]
    public void EachMissionShowsHowFarItIs()
    {
        var game = Game(1, isDone: false);
        Season.TryAddProgress(MissionStageMissionSlot.M1, 500);
        Season.TryAddProgress(MissionStageMissionSlot.M3, 3);
        Season.ClaimMission(1, MissionStageMissionSlot.M1);
        var screen = UIManager.Ins.OpenUI<MissionStageUI>();
        Assert.Equal(["DoneSeal", "0/80 PuzzlePiece", "Claim", "0/1 PuzzlePiece"], Rows(1));
        Assert.Equal(["500/1,500 PadlockIcon", "0/180 PadlockIcon", "2/2 PadlockIcon", "0/2 PadlockIcon"], Rows(2));

        IEnumerable<string> Rows(int stage) => screen.All<MissionStageMissionContainer>().Select(row =>
        {
            row.Show(stage, isNext: false);
            return string.Join(' ', row.All<Node>().Select(static node => node switch
            {
                Image { Look: DoneSeal or PuzzlePiece or PadlockIcon } image => image.Look.GetType().Name,
                ProgressBar bar => bar.Label.Text,
                TextButton button => button.Label.Text == Texts.Get("Claim") ? "Claim" : button.Label.Text,
                _ => null,
            }).OfType<string>());
        });
    }

    /// <summary>The season ends with the last picture. The screen's message about an end must not cover it.</summary>
    [Fact]
    public void NothingIsSaidOverTheLastPicture()
    {
        var game = Game(5);
        var screen = UIManager.Ins.OpenUI<MissionStageUI>();
        game.World.Run(2);
        foreach (var row in screen.All<MissionStageMissionContainer>().ToList()) game.World.Tap(row);
        while (!UIManager.Ins.IsOpened<PrizeUI>())
        {
            Assert.Null(screen.Find<Bubble>());
            game.World.Run(.2f);
        }
        game.TapThrough();
    }

    /// <summary>The event's button leaves home for some days after the last chest, so the player must be told when it returns.</summary>
    [Theory]
    [InlineData(4, false)]
    [InlineData(5, true)]
    public void WithTheLastChestThePlayerHearsOfNewPictures(int stage, bool isLast)
    {
        var game = Game(stage);
        foreach (var slot in Enum.GetValues<MissionStageMissionSlot>()) Season.ClaimMission(stage, slot);
        MissionStageUI.OpenChest();
        Assert.Equal(isLast, UIManager.Ins.GetUI<PrizeUI>().All<Label>().Any(static label => label.Text == Texts.Get("MissionStage_Next")));
        game.TapThrough();
    }

    /// <summary>The win that opens the event may also complete a mission. The rules must come before the news of it.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ADoneMissionIsAnnouncedOnceItsRulesAreKnown(bool knowsRules)
    {
        var game = new EventGame(EventGame.AllOpen, "2026-03-02 10:00", MissionStageTests.SetNumbers);
        game.World.Run(1);
        game.TapThrough();
        if (knowsRules) Season.IsFirstLook();
        EventManager.Trigger(new OnCompleteZeltoRushStage(1));
        game.World.Run(2.5f); // long enough for a slow reader
        Assert.Equal((1, knowsRules), (Season.GetClaimableCount(), game.World.FindAll<MissionStageNoticeBadge>().Any(static badge => badge.Alpha == 1)));
    }

    [Fact]
    public void NoMissionIsAnnouncedOverTheCardsForWhoPlaysOn()
    {
        var game = Game(1, isDone: false);
        EventManager.Trigger(new OnCompleteZeltoRushStage(1));
        game.World.Run(1);
        GamePlayManager.Ins.EventStartGame();
        game.World.Run(.7f);
        Assert.Equal((true, 0), (UIManager.Ins.IsOpened<GameplayUI>(), game.World.Find<MissionStageNoticeBadge>()!.Alpha));
    }

    /// <summary>The note must go with a tap, as it lies over the names of topics in a level.</summary>
    [Fact]
    public void WhoPlaysOnSendsTheNoteOnADoneMissionAway()
    {
        var game = Game(1, isDone: false);
        EventManager.Trigger(new OnCompleteZeltoRushStage(1));
        var note = game.World.Find<MissionStageNoticeBadge>()!;
        for (var i = 0; i < 2; i++)
        {
            game.World.Run(.65f);
            game.World.Tap(new Vector2(0, 500));
            game.World.Run(.3f);
            Assert.Equal(i == 0 ? 1 : 0, note.Alpha);
        }
    }

    /// <param name="seconds">Seconds until the next screen covers home.</param>
    [Theory]
    [InlineData(.3f, true)]
    [InlineData(1, false)]
    public void ADoneMissionThatWasReadIsNotAnnouncedAgainAfterTheNextScreen(float seconds, bool comesAgain)
    {
        var game = Game(1, isDone: false);
        EventManager.Trigger(new OnCompleteZeltoRushStage(1));
        game.World.Run(seconds);
        UIManager.Ins.OpenUI<SettingUI>();
        game.World.Run(1);
        UIManager.Ins.CloseUI<SettingUI>();
        game.World.Run(1);
        Assert.Equal(comesAgain, game.World.FindAll<MissionStageNoticeBadge>().Any(static badge => badge.Alpha > 0));
    }

    [Theory]
    [InlineData("ja", -1)]
    [InlineData("ar", 1)]
    public void StagesAreReadFromTheSideOfTheLanguageAndATappedOneComesToTheMiddle(string language, int sideOfFirst)
    {
        var game = Game(2);
        var screen = UIManager.Ins.OpenUI<MissionStageUI>();
        game.World.Run(1);
        UIManager.Ins.CloseUI<MissionStageUI>();
        LocalizationManager.Ins.ChangeLocale(Texts.IndexOf(language)); // after the screen was made in English
        UIManager.Ins.OpenUI<MissionStageUI>();
        game.World.Run(1);
        Assert.Equal(sideOfFirst, MathF.Sign(Tab(screen, 1).WorldPosition.X));

        game.World.Tap(Tab(screen, 4));
        game.World.Run(1);
        Assert.Equal(4, Shown(screen));
    }

    static Node Tab(Node screen, int stage) =>
        screen.All<BaseButton>().First(tab => tab.Find<Label>()?.Text == Texts.Get("MissionStage_Tab", stage));

    /// <summary>Returns the number of the stage whose picture is in the middle.</summary>
    static int Shown(Node screen) => 1 + screen.All<MissionStageJigsawView>().ToList().FindIndex(static view => MathF.Abs(view.WorldPosition.X) < 1);

    /// <summary>Home's button counts pieces to place, so the screen must open there, not at a locked picture that was seen last.</summary>
    [Fact]
    public void ThePictureThatWasLookedAtStaysUntilAPieceWaitsForAnother()
    {
        var game = Game(1, isDone: false);
        var screen = UIManager.Ins.OpenUI<MissionStageUI>();
        game.World.Run(1);
        game.World.Tap(Tab(screen, 4));
        foreach (var (slot, shown) in new (MissionStageMissionSlot?, int)[] { (null, 4), (MissionStageMissionSlot.M4, 1) })
        {
            UIManager.Ins.CloseUI<MissionStageUI>();
            if (slot is { } done) Season.TryAddProgress(done, 1);
            UIManager.Ins.OpenUI<MissionStageUI>();
            game.World.Run(1);
            Assert.Equal(shown, Shown(screen));
        }
    }

    [Fact]
    public void WhoeverLeavesTheLastDayTakesAlongWhatWasEarned()
    {
        var game = Game(1);
        UIManager.Ins.OpenUI<MissionStageUI>();
        game.Play("+5d");
        game.World.Run(4);
        Assert.True(SaysOver());
        game.Play("R");
        game.World.Run(5);
        Assert.True(SaysOver());
        for (var i = 0; i < 5; i++)
        {
            game.TapThrough();
            game.World.Run(2);
        }
        Assert.Equal((MissionStageEventPhase.Completed, 5, 0), (Season.CurrentPhase, Season.HighestUnlockedStage, Season.PendingChestStageIndex));

        static bool SaysOver() => UIManager.Ins.GetUI<MissionStageUI>().All<Label>().Any(static label => label.Text == Texts.Get("MissionStage_Over"));
    }

    /// <summary>The screen checks every three seconds whether its days are over. It must not come back while the player leaves.</summary>
    [Fact]
    public void ThePlayerMayLeaveJustWhenTheDaysEnd()
    {
        var game = Game(1);
        UIManager.Ins.OpenUI<MissionStageUI>();
        game.World.Run(3);
        game.Play("+5d");
        Season.RefreshEventIfExpired();
        UIManager.Ins.GetUI<MissionStageUI>().Close(1);
        game.World.Run(2);
        Assert.False(UIManager.Ins.IsOpened<MissionStageUI>());
    }
}
