namespace Marrowick;

/// <summary>The boards of players.</summary>
public class RankUI() : ClosedPage(TabPage.Rank, "trophy");
