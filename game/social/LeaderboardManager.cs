namespace Marrowick;

/// <summary>The monthly board of all players.</summary>
public class LeaderboardManager : Singleton<LeaderboardManager>
{
    public void InitLeaderboard() { }
}
