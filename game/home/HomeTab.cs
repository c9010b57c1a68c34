namespace Marrowick;

/// <summary>The bar with the five tabs. A golden plate slides to the chosen one.</summary>
public class HomeTab : Singleton<HomeTab>
{
    const float c_Height = 170;

    readonly TabContainer[] m_Tabs;
    readonly Image m_Plate;
    readonly UpgradeArrowAnimation m_RankUp;
    readonly CountBadge m_Gift, m_Week, m_Packs;

    public HomeTab()
    {
        SetAnchor(.5f, 0);
        Pivot = new Vector2(.5f, 0);
        Size = new Vector2(World.Width, c_Height);
        Add(new Image(new TabBarPlate(), World.Width, 162)).Position = new Vector2(0, 81);
        m_Plate = Add(new Image(new TabLight(), 280, 240) { Touch = true }); // catches taps, because it stands out over the end of lists
        m_Tabs =
        [
            Add(new TabContainer(TabPage.Shop, "shopping-cart")),
            Add(new TabContainer(TabPage.Rank, "trophy")),
            Add(new TabContainer(TabPage.Home, "house-with-garden")),
            Add(new TabContainer(TabPage.Journey, "world-map")),
            Add(new TabContainer(TabPage.Collection, "framed-picture")),
        ];
        m_RankUp = m_Tabs[(int)TabPage.Rank].Add(new UpgradeArrowAnimation { Position = new Vector2(62, 6) });
        m_Gift = Notice(TabPage.Shop);
        m_Week = Notice(TabPage.Rank);
        m_Packs = Notice(TabPage.Collection);
        Arrange();
    }

    public TabPage? Current { get; private set; }

    /// <summary>Tab that leads to the play button.</summary>
    public Node Home => m_Tabs[(int)TabPage.Home];

    CountBadge Notice(TabPage page) => m_Tabs[(int)page].Add(new CountBadge("!", 46) { Position = new Vector2(52, 52) });

    protected override void OnEnabled() => this.EverySecond(Refresh);

    /// <summary>Updates the signs on the tabs: a free gift in the shop, a week that is over, and news that wait at the album.</summary>
    public void Refresh()
    {
        FakeLeadeboardManager.Ins.TryRefreshEvent();
        m_Gift.SetActive(Current != TabPage.Shop && HourlyGiftManager.Gift.CanClaim);
        m_Week.SetActive(Current != TabPage.Rank && WeekBoard.HasEnded);
        var album = CollectionManager.Ins;
        m_Packs.SetActive(Current != TabPage.Collection && (CollectionNews.IsDue || album.NextWildCard != null || album.IsVaultClosing));
    }

    public void Select(TabPage page)
    {
        if (page == Current) return;
        Current = page;
        foreach (var tab in m_Tabs) tab.Choose(tab.Page == page, Arrange);
        Refresh();
    }

    /// <summary>Flies a prize to the album's tab. Its sound is left out if the player has gone on from home meanwhile.</summary>
    public void FlyToAlbum(Look prize, Vector2 from, int count, string sound, float size = 96) =>
        Add(new PrizeFlight(prize, from, () => m_Tabs[(int)TabPage.Collection].WorldPosition, count, (_, _) =>
        {
            if (IsSeen) AudioControler.Ins.PlayAudio(sound, .6f);
        }, size, most: 20));

    /// <summary>Shows an arrow, once, if the player has climbed on the weekly leaderboard since they last saw it.</summary>
    public void TryPlayFakeLeaderboardRankUpgradeAnimation()
    {
        var board = FakeLeadeboardManager.Ins;
        if (!board.IsFeatureUnlocked() || !board.HasRankImprovedSinceCache() || board.IsWaitingForRecycle) return;
        m_RankUp.StartAnimation();
        board.CommitUserRankCache();
    }

    void Arrange()
    {
        var x = -World.Width / 2;
        var plate = 0f;
        foreach (var tab in m_Tabs)
        {
            tab.Position = new Vector2(x + tab.Width / 2, c_Height / 2);
            plate += tab.Position.X * tab.On;
            x += tab.Width;
        }
        m_Plate.Position = new Vector2(plate, 88);
    }
}
