namespace Marrowick;

/// <summary>The albums.</summary>
public class CollectionUI() : ClosedPage("Tab_Collection", "framed-picture", TabPage.Journey, null);
