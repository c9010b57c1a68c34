namespace Marrowick;

/// <summary>Phase of a season of jigsaws. The numbers are saved.</summary>
public enum MissionStageEventPhase
{
    Active,

    /// <summary>Nothing counts any more, but what was earned can still be taken.</summary>
    WaitingForFinish,

    /// <summary>Days of rest, until the next season.</summary>
    Completed,
}
