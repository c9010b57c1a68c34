namespace Marrowick;

/// <summary>Style of a card back.</summary>
public enum BackCardType { Zelto = 0, Card = 1 }
