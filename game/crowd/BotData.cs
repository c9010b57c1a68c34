namespace Marrowick;

/// <summary>An entry on a board of simulated players, saved under the names of its fields.</summary>
public class BotData : PlayerEntry
{
    /// <summary>Those of a board as the player knows them, by its name.</summary>
    public static readonly SavedFamily<string> Known = new("*_BotsLocal") { WaitsForPlayer = true };

    public string UserId = "";

    // How many in a hundred levels have brought them what the profile card shows
    public int FirstTryPercent;
    public int ZeltoPercent;
    public int ClimbingPercent;
    public int ZeltoRushPercent;
    public int AlbumPercent;

    /// <summary>Every so many minutes they may win a point...</summary>
    public int MinutePerUpdateScore;

    /// <summary>...with this chance.</summary>
    public int PercentWinRate;

    /// <summary>Level and looks are those of somebody whom the player has met before.</summary>
    public bool HasPersistedProfile;
}
