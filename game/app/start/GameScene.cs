namespace Marrowick;

/// <summary>The game itself, behind the loading scene: all its managers, the board, and the screens above it in the order they are drawn.</summary>
public class GameScene : Rect
{
    /// <summary>Hidden at first, yet in the tree, so that its parts find each other while they are made.</summary>
    public GameScene()
    {
        SetActive(false);
        World.Current.Root.Add(this).ToBack();
        Stretch();
        Add(new AudioControler());
        Add(new GameSave());
        Add(new CurrencyManager());
        Add(new LocalizationManager());
        Add(new PopupIconManger());
        Add(new FadingRewardIconManager());
        Add(new ContactManager());
        Add(new RedeemCodeManager());
        AddFeatures();
        AddBoard();
        var screens = Add(new UIManager());
        screens.canvasParentTF.Add(new HomeTab());
        screens.Add(new HighCanvas()).Index = screens.canvasHight.Index;
        Add(new GameManager());
    }

    void AddFeatures()
    {
        Add(new MissionManager());
        Add(new MissionStageManager());
        Add(new CardStreakManager());
        Add(new SkyStreakManager());
        Add(new JourneyManager());
        Add(new CoinManiaManager());
        Add(new UserProfileManager());
        Add(new LeaderboardManager());
        Add(new IAP3SaleManager());
        Add(new DoubleSaleManager());
        Add(new EndlessOfferManager());
        Add(new FakeLeadeboardManager());
        Add(new ArenaRaceManager());
        Add(new RaceStreakManager());
        Add(new DailyLoginManger());
        Add(new ZeltoRushManager());
        Add(new CollectionManager());
        Add(new SeasonPassManager());
    }

    void AddBoard()
    {
        Add(new DataGameManager());
        Add(new LevelManager());
        Add(new VisualGamePlayManager());
        Add(new BoosterManager());
        Add(new BoosterControler());
        Add(new StreakManager());
        Add(new ComboManager());
        var board = Add(new Rect { KeepsLayers = true }.Stretch());
        board.Add(new CameraControler());
        board.Add(new GamePlayManager());
        board.Add(new TutorialControl());
    }

    protected override void OnStarted() => GameManager.Ins.StartGame();
}
