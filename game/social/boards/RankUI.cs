namespace Marrowick;

/// <summary>Ranking page with two leaderboards: that of the week and that of the month.</summary>
public class RankUI : MarketPage
{
    readonly TabPair m_Tabs;
    readonly Board m_Week, m_Month;
    readonly SlabButton m_Info;
    readonly Rect m_Locked;

    public RankUI() : base(TabPage.Rank, new Rect())
    {
        m_Week = Add(new WeekBoard());
        m_Month = Add(new MonthBoard());
        Add(new Image(Awning.Golden, World.Width, 104)).At(0, 0);
        m_Info = Add(new SlabButton(Hue.Lagoon, Glyph.Info, 108)).At(30, 172);
        m_Info.SetListener(() =>
        {
            AudioControler.Ins.PlayAudio(AudioControler.RaceStreakTutorial, .6f);
            if (Current is MonthBoard) UIManager.Ins.OpenUI<MonthRulesUI>();
            else UIManager.Ins.OpenUI<WeekRulesUI>();
        });
        m_Locked = Add(new Rect { Touch = true }.Stretch());
        m_Locked.Add(new Image(new Halo("#FFF6B0", .8f), 1000, 1000) { Position = new Vector2(0, 310) });
        m_Locked.Add(new Image(new Picture("trophy"), 560, 560) { Position = new Vector2(0, 310) }).Breathe();
        m_Locked.Add(new LockedNotice(static () => IsOpen ? Week.Config.LevelUnlock + 1 : GameSetting.Ins.LevelUnlockLeaderboard)
        { Position = new Vector2(0, -270) });
        m_Tabs = Add(new TabPair("Rank_Week", "Rank_Month")).At(230, 16);
        m_Tabs.Changed += ShowBoard;
    }

    static FakeLeadeboardManager Week => FakeLeadeboardManager.Ins;

    /// <summary>True if the ranking is unlocked, and with it the board of the month. That of the week may open later or be off.</summary>
    static bool IsOpen => LeaderboardManager.Ins.IsFeatureUnlocked();

    Board Current => m_Tabs.Right ? m_Month : m_Week;

    public override TopBar? Bar => TopBar.Hidden;

    protected override void OnEnabled() => this.Listen<OnCloudNews>(news =>
    {
        ShowParts();
        Current.Refresh();
    });

    protected override void OnFrame() => HighCanvas.Ins.Displace(m_Tabs);

    /// <summary>Opens the board of the week, or that of the month if the other one is locked.</summary>
    public override void Configure()
    {
        m_Tabs.SetActive(IsOpen);
        m_Tabs.Right = IsOpen && !Week.IsFeatureUnlocked();
        m_Month.SetActive(m_Tabs.Right);
        ShowBoard();
        if (IsOpen && UserProfileManager.Ins.ShouldShowEditProfilePopup()) UIManager.Ins.OpenUI<UserNameChangeUI>().Closed += Current.Refresh;
    }

    void ShowBoard()
    {
        ShowParts();
        Current.Show();
    }

    void ShowParts()
    {
        m_Month.FadeOver(m_Week, m_Tabs.Right, c_FadeTime);
        m_Locked.SetActive(!IsOpen || !m_Tabs.Right && !Week.IsFeatureUnlocked());
        m_Info.SetActive(!m_Locked.ActiveSelf);
    }
}
