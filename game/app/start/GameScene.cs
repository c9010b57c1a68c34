namespace Marrowick;

/// <summary>The game itself, behind the loading scene: all its managers, the board, and the screens above it in the order they are drawn.</summary>
public class GameScene : Rect
{
    /// <summary>Creates the scene hidden, yet in the tree, so that its parts find each other while they are made.</summary>
    public GameScene()
    {
        SetActive(false);
        World.Current.Root.Add(this).ToBack();
        Stretch();
        Features.MakeIn(this);
        AudioControler.Ins.FirstTrack = static () => LevelManager.Ins.IndexLevel;
        AddBoard();
        var screens = Add(new UIManager());
        screens.canvasParentTF.Add(new HomeTab());
        var high = screens.Add(new HighCanvas());
        high.Index = screens.canvasHight.Index;
        high.CoinDisplay.Plus!.SetListener(ShopUI.Enter);
        high.HearDisplay.Plus!.SetListener(static () => UIManager.Ins.OpenUI<LiveOutUI>());
        if (World.Current.Get<StartOptions>().IsCheat) high.Notices.Add(new CheatButtons()).At(730, -4);
        high.Notices.Add(new MissionStageNoticeBadge());
        Add(new MarketManager { IsCheat = World.Current.Get<StartOptions>().IsCheat });
    }

    void AddBoard()
    {
        var board = Add(new Rect { KeepsLayers = true }.Stretch());
        board.Add(new GamePlayManager());
        board.Add(new TutorialControl());
    }

    protected override void OnStarted() => MarketManager.Ins.StartGame();
}
