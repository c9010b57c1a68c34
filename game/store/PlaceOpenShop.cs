namespace Marrowick;

/// <summary>From where the shop was opened; closing it restores what was there.</summary>
public enum PlaceOpenShop { Setting, GamePlay, Home, BoosterBuy, BuySlot }
