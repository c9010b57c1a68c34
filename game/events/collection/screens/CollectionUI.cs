using System.Collections;

namespace Marrowick;

/// <summary>The page of the albums: the season, what its cards pay, the way to the vault, and fifteen books.</summary>
public partial class CollectionUI : MarketPage
{
    /// <summary>Seconds until news may open: the page has slid in by then, and the player has seen it.</summary>
    const float c_BeforeNews = .75f;

    static CollectionManager Album => CollectionManager.Ins;

    public override TopBar? Bar => TopBar.Hidden;

    /// <summary>Refreshes the page after news from another device, and when the season ends while it is open.</summary>
    protected override void OnEnabled()
    {
        this.Listen<OnCloudNews>(news => Refresh());
        this.EverySecond(() =>
        {
            if (UIManager.Ins.IsAlone(this) && Album.TryRolloverSeasonIfExpired()) Configure();
        });
    }

    protected override void OnFrame() => HighCanvas.Ins.Displace(m_Tag, m_Clock);

    public override void Configure()
    {
        Album.TryRolloverSeasonIfExpired();
        Album.KeepsWildCards = false;
        Refresh();
        Run(ShowNews());
    }

    /// <summary>Shows what is new in the albums. Packs that came meanwhile are opened here, too.</summary>
    IEnumerator ShowNews()
    {
        yield return c_BeforeNews;
        if (UIManager.Ins.IsAlone(this) && !GameManager.Ins.IsBlocked) CollectionNews.Show();
    }

    public void Refresh()
    {
        var season = CollectionSeason.Of(Album.SeasonMonth);
        var isOpen = Album.IsFeatureUnlocked();
        m_Place.Show(season.Scene);
        m_Season.Say(season.Name);
        m_Open.SetActive(isOpen);
        m_Locked.SetActive(!isOpen);
        m_Tips.Hide();
        m_Books.Content.DestroyChildren();
        if (!isOpen) return;
        var hasPass = SeasonPassManager.Ins.HasPremiumPass;
        m_Player.Text = new PlayerEntry { DisplayName = UserProfileManager.Ins.UserName }.ShortName(13);
        m_Player.Look = hasPass ? Letters.Prize(50) : Letters.OnCream(50);
        NameShine.Show(m_Player, hasPass);
        m_Level.Say("Level", LevelManager.Ins.Number);
        if (Album.SeasonPhaseDisplayNumber == 1) m_Round.Say("Album_Title");
        else m_Round.Say("Album_TitleNumber", Album.SeasonPhaseDisplayNumber);
        m_Stars.Text = $"{Album.StarPoints:N0}";
        m_VaultMark.SetActive(Album.Config.VaultTiers.Keys.Any(Album.CanOpenVault));
        ShowPrize();
        for (var i = 0; i < Album.ActiveAlbums.Count; i++)
            m_Books.Content.Add(new CollectionAlbumContainer(Album.ActiveAlbums[i]))
                .At(30 + i % 3 * c_PitchX, c_FirstBook + i / 3 * c_PitchY);
    }

    /// <summary>Shows the prize for all cards of the season, and how many the player has.</summary>
    void ShowPrize()
    {
        var prize = Album.SeasonPhaseReward;
        m_Bar.Value = (float)Album.CollectedCount / CollectionDataConfig.TotalCardsPerSeason;
        m_Bar.Label.Text = $"{Album.CollectedCount}/{CollectionDataConfig.TotalCardsPerSeason}";
        for (var i = 0; i < m_Prizes.Length; i++)
        {
            m_Prizes[i].Icon.Look = RewardIcon.Of(prize.Rewards[i]);
            m_Prizes[i].Label.Say(prize.Rewards[i]);
        }
        m_Badge.Face!.Look = UserPofileData.Shipped.BadgeOf(Album.SeasonPhaseBadge);
        m_BadgeName.Say(CollectionSeason.NameOfBadge(Album.SeasonPhaseBadge));
    }

    void TellPrizes() =>
        m_Tips.Tell(new RewardBubble(SpeechBubble.Side.Up, .55f, 190, Album.SeasonPhaseReward.Rewards), m_Chest, new Vector2(0, -70));
}
