namespace Marrowick;

/// <summary>How far the player is in the holiday party, as it is saved.</summary>
public sealed class HolidayPartyPlayerSaveData
{
    /// <summary>Of the party to which all this belongs.</summary>
    public string? EventId;

    public int TotalPoints;

    /// <summary>Of the last present taken; -1 for none.</summary>
    public int ClaimedMilestoneIndex = -1;

    public bool IntroShown;
    public bool EndSummaryShown;
    public bool Completed;

    /// <summary>Always empty; earlier versions look for it.</summary>
    public string LevelRunJson = "";
}
