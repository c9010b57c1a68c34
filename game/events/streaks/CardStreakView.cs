namespace Marrowick;

/// <summary>The card streak as it stands at one moment.</summary>
/// <param name="Streak">Number of wins in a row, up to the highest multiplier.</param>
/// <param name="Target">Index of the next prize.</param>
public readonly record struct CardStreakView(int Streak, int Exp, int Target);
