namespace Marrowick;

public partial class MarketManager
{
    const float c_SlideSeconds = .25f;

    /// <summary>True while taps on the tabs are ignored.</summary>
    public bool DelayChangeTab { get; set; }

    /// <summary>The page that is shown. During a slide it is still the old one.</summary>
    public TabPage CurrenIndex { get; private set; } = TabPage.Home;

    /// <summary>True if nothing lies over the shown page, so that the next popup may come.</summary>
    public bool IsPageFree => IsFree(GetPage(CurrenIndex));

    public bool IsFree(MarketPage page) => UIManager.Ins.IsAlone(page) && !IsBlocked && !HighCanvas.Ins.IsCovered;

    /// <summary>Slides to another page, which comes in from its own side. The page that leaves takes no taps.</summary>
    public void ChangeTab(TabPage tab)
    {
        if (tab == HomeTab.Ins.Current || DelayChangeTab || IsBlocked) return;
        HomeTab.Ins.Select(tab);
        AudioControler.Ins.PlayAudio(AudioControler.ChangeTabHome);
        var old = CurrenIndex;
        var leaving = GetPage(old);
        HomeTab.Ins.ToBack(); // below a popup that opened with the same tap
        leaving.ToBack();
        var page = OpenPage(tab);
        if (tab == old) return;
        DelayChangeTab = true;
        var way = tab > old ? World.Width : -World.Width;
        page.Anchored = new Vector2(way, 0);
        leaving.Anchored = Vector2.Zero;
        leaving.Interactable = false;
        page.AnchorX(0, c_SlideSeconds);
        leaving.AnchorX(-way, c_SlideSeconds).OnDone(() =>
        {
            DelayChangeTab = false;
            leaving.Close(0);
            CurrenIndex = tab;
        });
    }

    /// <summary>Changes to another page at once, without a slide.</summary>
    public void ChangeTabWithoutAnim(TabPage tab)
    {
        if (tab == HomeTab.Ins.Current || IsBlocked) return;
        ShowOnly(tab);
    }

    /// <summary>Closes all pages and hides the tabs, because a level begins.</summary>
    public void ClosePages()
    {
        HomeTab.Ins.SetActive(false);
        CloseOthers(null);
    }

    void CloseOthers(TabPage? kept)
    {
        DelayChangeTab = false;
        foreach (var page in UIManager.Ins.canvasParentTF.Children.OfType<MarketPage>().ToList())
        {
            page.KillTweens();
            page.Anchored = Vector2.Zero;
            if (page.Tab != kept && page.Active) page.Close(0);
        }
    }

    void ShowOnly(TabPage tab)
    {
        HomeTab.Ins.SetActive(true);
        HomeTab.Ins.Select(tab);
        CloseOthers(tab);
        HomeTab.Ins.ToBack(); // a popup may be open already, and stays above tabs and page
        OpenPage(tab);
        CurrenIndex = tab;
    }

    /// <summary>Shows the home screen with its tab and music, from wherever the player is.</summary>
    void OpenHome()
    {
        AudioControler.Ins.SwitchMusicMode(MusicMode.Home);
        ChangeState(GameState.Home);
        ShowOnly(TabPage.Home);
    }

    public static MarketPage GetPage(TabPage tab) => tab switch
    {
        TabPage.Shop => UIManager.Ins.GetUI<ShopUI>(),
        TabPage.Rank => UIManager.Ins.GetUI<RankUI>(),
        TabPage.Journey => UIManager.Ins.GetUI<JourneyUI>(),
        TabPage.Collection => UIManager.Ins.GetUI<CollectionUI>(),
        _ => UIManager.Ins.GetUI<HomeUI>(),
    };

    static MarketPage OpenPage(TabPage tab)
    {
        var page = GetPage(tab);
        page.Open();
        page.Configure();
        return page;
    }
}
