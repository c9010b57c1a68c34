namespace Marrowick;

/// <summary>Where a purchase starts. Whoever buys because the moves ran out gets some along with it.</summary>
public enum PlaceBuyIAP { Shop, OutOfMove }
