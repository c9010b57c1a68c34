using System.Globalization;

namespace Marrowick;

/// <summary>Public data of a player, as shown on leaderboards and player cards.</summary>
public class PlayerEntry
{
    public int Score;
    public string DisplayName = "";
    public string AvatarName = "";
    public string FrameName = "";

    /// <summary>Name of the player's badge, or "" for none.</summary>
    public string TokenName = "";

    /// <summary>True if the player has the season pass. Their name is golden then.</summary>
    public bool HasZeltoPass;

    public int Level;
    public int FirstTryWins;
    public int ZeltoStreakWins;
    public int PropellerMaxStreak;
    public int AlbumComplete;
    public int ClimbingWins;
    public int ZeltoRushWins;

    public PlayerEntry() { }

    /// <summary>Returns the name in no more than this many letters. A longer one loses the number at its end, or ends in dots.</summary>
    public string ShortName(int letters)
    {
        if (new StringInfo(DisplayName).LengthInTextElements <= letters) return DisplayName;
        var name = new StringInfo(DisplayName.TrimEnd([.. "0123456789"]));
        if (name.LengthInTextElements == 0) name = new StringInfo(DisplayName);
        return name.LengthInTextElements <= letters ? name.String : name.SubstringByTextElements(0, letters - 1).TrimEnd() + "…";
    }

    protected PlayerEntry(PlayerEntry other)
    {
        foreach (var field in typeof(PlayerEntry).GetFields()) field.SetValue(this, field.GetValue(other));
    }
}
