namespace Marrowick;

/// <summary>An entry of the arena race: a simulated runner, or the one who plays.</summary>
public sealed class ArenaRaceUserData : BotData
{
    /// <summary>Wins in a row.</summary>
    public int CurrentStreak;

    /// <summary>Points and wins of this day that were shown already: neither falls any more.</summary>
    public int DaySyncedScore, DaySyncedWins;
}
