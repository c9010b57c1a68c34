namespace Marrowick;

/// <summary>The milestones of the journey.</summary>
public class JourneyUI() : ClosedPage("Tab_Journey", "world-map", TabPage.Home, TabPage.Collection);
