namespace Marrowick;

/// <summary>The albums.</summary>
public class CollectionUI() : ClosedPage(TabPage.Collection, "framed-picture");
