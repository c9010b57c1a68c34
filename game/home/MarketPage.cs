namespace Marrowick;

/// <summary>One of the five pages behind the tabs. A swipe leads to its neighbours.</summary>
public abstract class MarketPage : UICanvas
{
    protected MarketPage(TabPage tab, Rect ground)
    {
        Add(ground);
        var swipes = Add(new BaseButton { SizeClick = 1 });
        swipes.Stretch();
        if (Enum.IsDefined(tab + 1)) swipes.AddListenerSlideLeft(() => GameManager.Ins.ChangeTab(tab + 1));
        if (Enum.IsDefined(tab - 1)) swipes.AddListenerSlideRight(() => GameManager.Ins.ChangeTab(tab - 1));
    }

    public override TopBar? Bar => TopBar.Usual;

    /// <summary>Shows what stands now.</summary>
    public abstract void Configure();
}
