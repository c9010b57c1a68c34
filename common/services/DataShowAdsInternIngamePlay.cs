namespace Marrowick;

/// <summary>When an interstitial may come in the middle of a level. These are the values where a remote record leaves one out.</summary>
public sealed class DataShowAdsInternIngamePlay
{
    public bool ActiveShowInterInGame;

    /// <summary>The level must offer at least so many moves.</summary>
    public int NumberOfMovesRequired = 80;

    public int MinimumNumberOfMovesUsed = 40;

    /// <summary>No more ads once only so many are left.</summary>
    public int NumberOfFinalMoves = 10;

    /// <summary>Seconds since the last interstitial.</summary>
    public float CappingInterInGame = 150;

    /// <summary>Length of the countdown that announces it.</summary>
    public float MinTimeOnResumeGame = 15;

    /// <summary>-1: no limit.</summary>
    public int NumberAdsInGamePerLevel = -1;
}
