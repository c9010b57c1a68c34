namespace Marrowick;

/// <summary>The card streak as it stands at one moment.</summary>
/// <param name="Streak">Wins in a row, as far as they count.</param>
/// <param name="Target">Index of the prize that the points go to.</param>
public readonly record struct CardStreakView(int Streak, int Exp, int Target);
