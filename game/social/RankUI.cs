namespace Marrowick;

/// <summary>The boards of players.</summary>
public class RankUI() : ClosedPage("Tab_Rank", "trophy", TabPage.Shop, TabPage.Home);
