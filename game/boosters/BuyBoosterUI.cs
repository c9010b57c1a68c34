namespace Marrowick;

/// <summary>Sells boosters within a level.</summary>
public sealed class BuyBoosterUI : UICanvas;
