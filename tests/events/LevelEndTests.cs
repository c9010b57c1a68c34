namespace Marrowick.Tests;

/// <summary>A level must be counted in full, even if the game is closed as soon as it is over.</summary>
public class LevelEndTests
{
    /// <summary>Starts a level on a Saturday, when every event runs.</summary>
    static EventGame InLevel()
    {
        var game = new EventGame(EventGame.AllOpen, "2026-03-07 10:00", static () =>
        {
            CardStreakTests.SetNumbers();
            SkyStreakTests.SetNumbers();
            ClimbTests.SetNumbers();
            ArenaRaceTests.SetNumbers();
        });
        RaceStreakManager.Ins.TryStart();
        ArenaRaceManager.Ins.MarkTutorialSeen();
        game.Play("WW");
        GamePlayManager.Ins.EventStartGame();
        game.World.Run(8);
        return game;
    }

    static (int Climb, int Sky, int Arena, int Mania) Counted
    {
        get
        {
            ArenaRaceManager.Ins.GetTop();
            return (RaceStreakManager.Ins.CurrentStep, SkyStreakManager.Ins.CurrentStreak,
                ArenaRaceManager.Ins.User.CurrentStreak, CoinManiaManager.Ins.Score);
        }
    }

    [Fact]
    public void AWinCountsInEveryEventAndFillsThePiggyBank()
    {
        var game = InLevel();
        Assert.Equal((2, 2, 2, 2), Counted);
        var prize = GamePlayManager.Ins.WinPrize;
        GamePlayManager.Ins.WinCheat();
        game.Play("R");
        Assert.Equal((3, 3, 3, 3), Counted);
        Assert.Equal((prize, prize), (Paid.By(""), IAPManager.Ins.PiggyBankCoin));
    }

    /// <summary>The player must be told of all that falls with a loss. The climb shows its fall first, then the lost level.</summary>
    [Fact]
    public void ALossCountsInEveryEventAndEndsTheLevel()
    {
        var game = InLevel();
        Assert.Equal(["2/7 0/7", "2 0", "x5 x1", "x3 x1"],
            StreakLosses.Now().All.Select(static loss => $"{loss.Height(loss.From)} {loss.Height(loss.To)}"));
        GamePlayManager.Ins.GiveUp();
        Assert.False(StreakLosses.Now().Any);
        game.World.Run(1);
        game.World.Quit();
        game.Play("R");
        Assert.Equal((true, 0, 0, 2), (RaceStreakManager.Ins.PendingLose, Counted.Sky, Counted.Arena, Counted.Mania));
        Assert.Equal((4, false), (CurrencyManager.Ins.Heart, BoardSave.Ins.CheckLocalDataGameSave()));
    }

    /// <summary>The level must wait with its saved board.</summary>
    [Fact]
    public void GoingHomeInTheMiddleCostsNothing()
    {
        var game = InLevel();
        var pause = UIManager.Ins.OpenUI<PauseUI>();
        game.World.Run(1);
        game.World.Tap(pause.All<TextButton>().Single(button => button.Label.Text == Texts.Get("Quit_Btn")));
        game.World.Run(4);
        Assert.Equal((true, 5, true), (UIManager.Ins.IsOpened<HomeUI>(), CurrencyManager.Ins.Heart, BoardSave.Ins.CheckLocalDataGameSave()));
        Assert.Equal((2, 2, 2, 2), Counted);
    }
}
