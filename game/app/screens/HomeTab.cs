/*
 * Lays out the bottom bar and moves its highlight. Select passes the new choice to each tab along
 * with Arrange as a callback, so a tab can have the whole bar laid out again while its own width
 * or On value changes. Arrange reads these values afresh and keeps no state of its own.
 */
namespace Marrowick;

/// <summary>The bar with the five tabs. A golden plate slides to the chosen one.</summary>
public class HomeTab : Singleton<HomeTab>
{
    const float c_Height = 170;

    readonly TabContainer[] m_Tabs;
    readonly Image m_Plate;

    public HomeTab()
    {
        SetAnchor(.5f, 0);
        Pivot = new Vector2(.5f, 0);
        Size = new Vector2(World.Width, c_Height);
        Add(new Image(new TabBarPlate(), World.Width, 162)).Position = new Vector2(0, 81);
        m_Plate = Add(new Image(new TabLight(), 280, 240));
        m_Tabs =
        [
            Add(new TabContainer(TabPage.Shop, "shopping-cart")),
            Add(new TabContainer(TabPage.Rank, "trophy")),
            Add(new TabContainer(TabPage.Home, "house-with-garden")),
            Add(new TabContainer(TabPage.Journey, "world-map")),
            Add(new TabContainer(TabPage.Collection, "framed-picture")),
        ];
        Arrange();
    }

    public TabPage? Current { get; private set; }

    public void Select(TabPage page)
    {
        if (page == Current) return;
        Current = page;
        foreach (var tab in m_Tabs) tab.Choose(tab.Page == page, Arrange);
    }

    /// <summary>Hidden and letting taps through, while a page asks for something first.</summary>
    public void SetActiveHomeTab(bool isActive)
    {
        Alpha = isActive ? 1 : 0;
        BlocksInput = isActive;
    }

    /// <summary>
    /// Packs the tabs edge to edge from the left, so one tab's width shifts all that follow. The
    /// plate's X is the sum of tab centres weighted by On: with .5 at -200 and .5 at 0 it stands at
    /// -100, halfway.
    /// </summary>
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
