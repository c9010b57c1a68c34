namespace Marrowick.Tests;

/// <summary>The card game needs no market around it.</summary>
public class AloneTests
{
    readonly World m_World = World.Headless();

    public AloneTests()
    {
        m_World.Watched = false;
        m_World.OnFault = static fault => throw new InvalidOperationException(fault.Message, fault);
        var scene = new Rect();
        scene.SetActive(false);
        m_World.Root.Add(scene).Stretch();
        Rect[] managers =
        [
            new CloudSaveManager(), new GameSave(), new AudioControler(), new CurrencyManager(), new DataGameManager(), new LevelManager(),
            new VisualGamePlayManager(), new BoosterManager(), new BoosterControler(), new StreakManager(), new ComboManager(),
            new FirebaseManager(), new MaxManager(), new AdsManager(), new TutorialControl(), new UIManager(), new HighCanvas(), new GameManager(),
        ];
        foreach (var manager in managers) scene.Add(manager);
        scene.Add(new GamePlayManager()).ToBack();
        scene.SetActive(true);
    }

    [Fact]
    public void AWinLeadsToTheNextLevelAndALossToTheSameAgain()
    {
        var play = GamePlayManager.Ins;
        LevelManager.Ins.IndexLevel = LevelManager.Ins.RealIndexLevel = 6;
        play.EventStartGame();
        m_World.Run(9);
        Assert.True(play.TakesInput);
        play.WinCheat();
        m_World.Run(9);
        Assert.Equal((8, true), (play.BoardNumber, play.TakesInput));
        play.Lose();
        m_World.Run(9);
        Assert.Equal((8, true, 1), (play.BoardNumber, play.TakesInput, LevelManager.Retries(8)));
    }
}
