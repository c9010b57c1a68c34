namespace Marrowick;

/// <summary>Introduces the combo streak, once.</summary>
public sealed class CardStreakIntro : IntrolUI;
