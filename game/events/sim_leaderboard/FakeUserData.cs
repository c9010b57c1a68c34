namespace Marrowick;

/// <summary>An entry of the weekly leaderboard: a simulated player, or the real one.</summary>
public sealed class FakeUserData : BotData
{
    /// <summary>Points of the week that have raised the level already.</summary>
    public int WeekSyncedScore;

    public FakeUserData Copy() => (FakeUserData)MemberwiseClone();
}
