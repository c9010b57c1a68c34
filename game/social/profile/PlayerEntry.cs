using System.Globalization;

namespace Marrowick;

/// <summary>What everybody may see of a player: on a board, and on the card behind each of its rows.</summary>
public class PlayerEntry
{
    public int Score;
    public string DisplayName = "";
    public string AvatarName = "";
    public string FrameName = "";

    /// <summary>"" for none.</summary>
    public string TokenName = "";

    /// <summary>Their names are golden.</summary>
    public bool HasZeltoPass;

    public int Level;
    public int FirstTryWins;
    public int ZeltoStreakWins;
    public int PropellerMaxStreak;
    public int AlbumComplete;
    public int ClimbingWins;
    public int ZeltoRushWins;

    public PlayerEntry() { }

    /// <summary>For places too narrow for long names: those lose the number at their end, or end in dots.</summary>
    public string ShortName(int letters)
    {
        if (new StringInfo(DisplayName).LengthInTextElements <= letters) return DisplayName;
        var name = new StringInfo(DisplayName.TrimEnd([.. "0123456789"]));
        if (name.LengthInTextElements == 0) name = new StringInfo(DisplayName);
        return name.LengthInTextElements <= letters ? name.String : name.SubstringByTextElements(0, letters - 1).TrimEnd() + "…";
    }

    /// <summary>The same as another one.</summary>
    protected PlayerEntry(PlayerEntry other)
    {
        foreach (var field in typeof(PlayerEntry).GetFields()) field.SetValue(this, field.GetValue(other));
    }
}
