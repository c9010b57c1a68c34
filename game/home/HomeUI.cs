using System.Collections;

namespace Marrowick;

/// <summary>The home page: from here the player goes into the next level.</summary>
public partial class HomeUI : MarketPage
{
    static readonly Vector2 s_Mouth = new(190, 277);

    Routine? m_Return;
    bool m_IsOnTop;

    protected override void OnCreated()
    {
        PlayButton.SetListener(GoOn);
        m_Export.SetListener(LevelExport.ToDownloads);
        m_Editor.SetListener(LevelEditorUI.Enter);
        SettingButton.SetListener(() => UIManager.Ins.OpenUI<SettingUI>());
    }

    protected override void OnEnabled()
    {
        this.Listen<OnCloudNews>(ShowNews);
        Run(LookAhead());
        if (m_Ahead.Count > 0) Show([]);
    }

    /// <summary>Updates home while the player is at another device. New steps wait for their return: some may be seen there.</summary>
    void ShowNews(OnCloudNews news)
    {
        Configure();
        m_Return?.Stop();
        m_Return = Run(AwaitPlayer());
    }

    IEnumerator AwaitPlayer()
    {
        var since = World.Current.Clock.RealTime;
        yield return new Wait.Until(() => World.Current.LastSeen > since);
        StartGameFlowHomeUISequence();
    }

    /// <summary>
    /// Keeps the keeper's bubble at his mouth, wherever the stall stands. When a screen closes, home at once shows what has changed.
    /// </summary>
    protected override void OnLate()
    {
        Buttons.Missions.WorldPosition = m_Place.Stall!.ToWorld(IsTurned ? s_Mouth with { X = -s_Mouth.X } : s_Mouth);
        var wasOnTop = m_IsOnTop;
        m_IsOnTop = UIManager.Ins.TopScreen == this;
        if (!m_IsOnTop || wasOnTop) return;
        Profile.Refresh();
        Buttons.Refresh();
        HomeTab.Ins.Refresh();
    }

    /// <summary>
    /// Creates the screens that the player may open next and has them drawn, one after the other, while nobody waits for them. This happens
    /// again when the player is there later on: nothing stays ready for somebody who is away.
    /// </summary>
    IEnumerator LookAhead()
    {
        while (true)
        {
            foreach (var screen in Enum.GetValues<TabPage>().Select(MarketManager.GetPage).Concat(Buttons.Screens))
            {
                if (Bakery.HasRoom) Bakery.Prepare(screen);
                yield return new Wait.Real(.3f);
            }
            var since = World.Current.Clock.RealTime;
            yield return new Wait.Real(60);
            yield return new Wait.Until(() => World.Current.LastSeen > since);
        }
    }

    public override void Configure()
    {
        PlayButton.Show(LevelManager.Ins.Number, LevelManager.Ins.NextType, BoardSave.Ins.CheckLocalDataGameSave());
        if (WinActionCoin != null) PlayButton.WarnLater();
        m_Export.SetActive(LevelManager.Ins.BuildSave);
        m_Editor.SetActive(LevelManager.Ins.BuildSave);
        Buttons.Refresh();
        m_Place.Show(JourneyManager.Ins.CurrentGameBackground);
        Buttons.Missions.Keeper = m_Place.Stall!.Keeper;
        StreakBar.SetActive(CardStreakManager.HasBegun);
        m_Logo.SetActive(!StreakBar.ActiveSelf);
    }

    /// <summary>Starts the next level, or offers the hearts that are missing for it. Coins of the last win fly meanwhile.</summary>
    public static void Play()
    {
        if (UIManager.Ins.GetUI<HomeUI>() is { WinActionCoin: not null } home) home.ShowWonCoins();
        if (!LevelManager.Ins.HasLevels) Toast.Say("ComingSoon");
        else if (CurrencyManager.Ins.HasHeart) GamePlayManager.Ins.EventStartGame();
        else UIManager.Ins.OpenUI<LiveOutUI>();
    }
}
