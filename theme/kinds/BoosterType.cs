namespace Marrowick;

/// <summary>Kinds of booster. Suggest is only known from early versions: what players had of it was turned into Undo.</summary>
public enum BoosterType { Suggest = 0, Magnet = 1, ChooseTopic = 2, Joker = 3, None = 4, Undo = 5 }
