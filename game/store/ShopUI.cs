namespace Marrowick;

/// <summary>The shop. At home it is a page of its own; in a level it opens over the board when the player lacks coins.</summary>
public partial class ShopUI : MarketPage
{
    public override TopBar? Bar => TopBar.Plain;
    public override bool BlocksBoard => true;

    public override bool IsOutdated => IsOfOtherLanguage;

    /// <summary>Opens the shop from anywhere. At home popups close for it; in a level it covers them, and they wait below.</summary>
    public static void Enter()
    {
        if (GameManager.Ins.CurrenGameState == GameState.Home)
        {
            MarketManager.Ins.ChangeTab(TabPage.Shop);
            if (HomeTab.Ins.Current != TabPage.Shop) return;
            UIManager.Ins.ClosePopups(c_FadeTime);
            return;
        }
        var shop = UIManager.Ins.GetUI<ShopUI>();
        shop.OpenAlone();
        shop.Configure();
    }

    /// <summary>Closes the shop and returns to the level.</summary>
    public void Leave() => Close(c_FadeTime);

    /// <summary>Tells the player that they lack coins, and opens the shop.</summary>
    public static void OpenForCoins()
    {
        Toast.Say("NotiSysterm_Not_Enought_Coin");
        Enter();
    }

    protected override void OnEnabled()
    {
        this.Listen<OnIAPPurchase>(Refresh);
        this.Listen<OnCloudNews>(Refresh);
        this.EverySecond(m_Pass.Refresh); // the season of the pass may end
    }

    void Refresh(GameEvent news) => Configure();

    public override void Open()
    {
        base.Open();
        m_List.Stop();
        m_List.Offset = 0;
    }

    public override void BackKey()
    {
        if (m_Close.Active) m_Close.Click();
        else base.BackKey();
    }

    public override void Configure()
    {
        var store = IAPManager.Ins;
        m_Close.SetActive(GameManager.Ins.CurrenGameState == GameState.Play);
        m_Starter.SetActive(store.IsActiveStartedPack());
        m_Limited.SetActive(store.IsActiveLimitedPack());
        m_Beginner.SetActive(!store.BoughtBeginnerPack);
        ArrangePacks();
        foreach (var card in m_Coins) card.Refresh();
        foreach (var moves in this.All<MovesAlong>()) moves.Refresh();
        m_Pass.Refresh();
        m_NoAds.SetActive(!GameManager.RemoveAds && AdsManager.Ins.FirstShowInter);
    }

    /// <summary>Places the packs that are on sale. A single one stands in the middle of the shelf, between flowers.</summary>
    void ArrangePacks()
    {
        var shown = new[] { m_Starter, m_Limited, m_Beginner }.Where(card => card.ActiveSelf).ToList();
        m_Packs.SetActive(shown.Count > 0);
        m_Flowers.SetActive(shown.Count == 1);
        var x = (World.Width - shown.Count * PackCard.Wide - (shown.Count - 1) * c_Gap) / 2;
        for (var i = 0; i < shown.Count; i++) shown[i].At(x + i * (PackCard.Wide + c_Gap), c_Heading);
    }
}
