namespace Marrowick;

/// <summary>How the player pays in a popup that sells something.</summary>
public enum ClaimType { Coin = 0, Ads = 1 }
