namespace Marrowick;

/// <summary>What is counted from the deal of a level to its end. The saved board holds all of it.</summary>
public sealed record LevelCounts
{
    /// <summary>Number of topics still to complete. At 0 the level is won.</summary>
    public int NumberTopic { get; set; }

    /// <summary>Number of moves that the level starts with.</summary>
    public int maxStep { get; set; } = 200;

    /// <summary>Number of moves left.</summary>
    public int currentStep { get; set; }

    public int MoveUse { get; set; }
    public int BoosterSpend { get; set; }
    public int CoinSpend { get; set; }

    /// <summary>Number of rewarded ads that the player watched.</summary>
    public int AdsCount { get; set; }

    /// <summary>Number of ads that were shown without being asked for.</summary>
    public int InterInGameCount { get; set; }
}
