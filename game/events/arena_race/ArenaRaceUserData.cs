namespace Marrowick;

/// <summary>An entry of the arena race: a simulated runner, or the player.</summary>
public sealed class ArenaRaceUserData : BotData
{
    public int CurrentStreak;

    /// <summary>Points and wins of this day that have been shown already. Neither falls any more.</summary>
    public int DaySyncedScore, DaySyncedWins;
}
