namespace Marrowick;

/// <summary>Rules for interstitials in the middle of a level. The values given here count where a remote record leaves one out.</summary>
public sealed class DataShowAdsInternIngamePlay
{
    public bool ActiveShowInterInGame;

    /// <summary>Moves that a level must offer at least.</summary>
    public int NumberOfMovesRequired = 80;

    public int MinimumNumberOfMovesUsed = 40;

    /// <summary>Moves left from which on no ad comes any more.</summary>
    public int NumberOfFinalMoves = 10;

    /// <summary>Seconds that must have passed since the last interstitial.</summary>
    public float CappingInterInGame = 150;

    /// <summary>Seconds of the countdown that announces the ad.</summary>
    public float MinTimeOnResumeGame = 15;

    /// <summary>Most ads in one level. -1: no limit.</summary>
    public int NumberAdsInGamePerLevel = -1;
}
