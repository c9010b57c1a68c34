namespace Marrowick;

/// <summary>A simulated player on a leaderboard. Its fields are saved under their names.</summary>
public class BotData : PlayerEntry
{
    /// <summary>Saved simulated players of each leaderboard, by the board's name.</summary>
    public static readonly SavedFamily<string> Known = new("*_BotsLocal") { WaitsForPlayer = true };

    public string UserId = "";

    // Numbers on the profile card, each in percent of the player's level
    public int FirstTryPercent;
    public int ZeltoPercent;
    public int ClimbingPercent;
    public int ZeltoRushPercent;
    public int AlbumPercent;

    /// <summary>Minutes between two chances to win a point.</summary>
    public int MinutePerUpdateScore;

    /// <summary>Chance of winning a point each time, in percent.</summary>
    public int PercentWinRate;

    /// <summary>True if the player has met this bot before. It then keeps its level and looks.</summary>
    public bool HasPersistedProfile;
}
