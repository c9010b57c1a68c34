namespace Marrowick;

/// <summary>The milestones of the journey.</summary>
public class JourneyUI() : ClosedPage(TabPage.Journey, "world-map");
