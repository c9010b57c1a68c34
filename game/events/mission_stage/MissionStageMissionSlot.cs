namespace Marrowick;

/// <summary>What the missions of every stage count. Their names and numbers are saved.</summary>
public enum MissionStageMissionSlot
{
    /// <summary>Coins that came in, wherever from.</summary>
    M1,

    /// <summary>Points of the card streak.</summary>
    M2,

    /// <summary>Won stages of the Zelto rush.</summary>
    M3,

    /// <summary>Won super hard levels.</summary>
    M4,
}
