namespace Marrowick;

/// <summary>What is counted from the deal of a level to its end. The saved board holds all of it.</summary>
public sealed record LevelCounts
{
    /// <summary>Topics still to complete; 0 wins.</summary>
    public int NumberTopic { get; set; }

    /// <summary>Moves the level gives.</summary>
    public int maxStep { get; set; } = 200;

    /// <summary>Moves left.</summary>
    public int currentStep { get; set; }

    public int MoveUse { get; set; }
    public int BoosterSpend { get; set; }
    public int CoinSpend { get; set; }

    /// <summary>Films that the player watched for a prize.</summary>
    public int AdsCount { get; set; }

    /// <summary>Ads that came by themselves.</summary>
    public int InterInGameCount { get; set; }
}
