namespace Marrowick;

/// <summary>An entry on a board of simulated players, saved under the names of its fields.</summary>
public class BotData
{
    public string UserId = "";
    public int Score;
    public string DisplayName = "";
    public string AvatarName = "";
    public string FrameName = "";

    /// <summary>"" for none.</summary>
    public string TokenName = "";

    public int Level;

    // For the profile card: what follows from the level, and how many in a hundred levels
    public int FirstTryWins;
    public int ZeltoStreakWins;
    public int PropellerMaxStreak;
    public bool HasZeltoPass;
    public int AlbumComplete;
    public int FirstTryPercent;
    public int ZeltoPercent;
    public int ClimbingWins;
    public int ZeltoRushWins;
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
