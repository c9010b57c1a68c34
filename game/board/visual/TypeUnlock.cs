namespace Marrowick;

/// <summary>How a card back becomes the player's.</summary>
public enum TypeUnlock { LevelUnLock = 0, Gift = 1 }
