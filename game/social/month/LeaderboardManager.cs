namespace Marrowick;

/// <summary>The monthly board of all players.</summary>
public class LeaderboardManager : Singleton<LeaderboardManager>
{
    /// <summary>An ad covers the game: what was meant for leaving it can wait.</summary>
    public bool BlockFlushWhenAdsGoBackGroundState { get; set; }

    public void InitLeaderboard() { }

    /// <summary>Reads again what another device saved.</summary>
    public void ReloadScoreFromCloudCache() { }

    public bool IsFeatureUnlocked() => false;

    /// <summary>Moves the player's entry to their cloud account.</summary>
    public Task MigrateUserDocToCloudIdAsync(string? cloudUidOverride) => Task.CompletedTask;
}
