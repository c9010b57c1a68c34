namespace Marrowick;

/// <summary>How far the player is in the holiday party, as it is saved.</summary>
public sealed class HolidayPartyPlayerSaveData
{
    /// <summary>Name of the party to which this progress belongs.</summary>
    public string? EventId;

    public int TotalPoints;

    /// <summary>Index of the last present taken, or -1 for none.</summary>
    public int ClaimedMilestoneIndex = -1;

    public bool IntroShown;
    public bool EndSummaryShown;
    public bool Completed;

    /// <summary>Always empty. Only saved for earlier versions, which read it.</summary>
    public string LevelRunJson = "";
}
