namespace Marrowick;

/// <summary>The combo streak of a level.</summary>
public sealed class StreakManager : Singleton<StreakManager>
{
    /// <summary>Level number from which the streak runs.</summary>
    public int LevelOpenStreak { get; set; } = 8;

    /// <summary>Coins earned by the streak, paid with the win.</summary>
    public int CoinStrick { get; set; }

    public int CurrenlevelStreak { get; set; } = 1;
    public int CurrenStreak { get; set; }

    /// <summary>It runs in this level.</summary>
    public bool StrickLevel { get; set; }

    public void CheckOpenStreak(int levelNumber) { }
    public void AddObsever() { }
    public void RemoveObsever() { }
}
