namespace Marrowick;

/// <summary>Where a purchase starts. Packs that are bought because the moves ran out bring some moves along.</summary>
public enum PlaceBuyIAP { Shop, OutOfMove }
