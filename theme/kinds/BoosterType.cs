namespace Marrowick;

/// <summary>Suggest belongs to early versions: what players had of it has become Undo.</summary>
public enum BoosterType { Suggest = 0, Magnet = 1, ChooseTopic = 2, Joker = 3, None = 4, Undo = 5 }
