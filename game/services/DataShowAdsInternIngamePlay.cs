namespace Marrowick;

/// <summary>When an interstitial may come in the middle of a level.</summary>
public sealed class DataShowAdsInternIngamePlay
{
    public bool ActiveShowInterInGame;
    public int NumberOfMovesRequired = 100;
    public int MinimumNumberOfMovesUsed = 30;
    public int NumberOfFinalMoves = 40;
    public float CappingInterInGame = 120;
    public float MinTimeOnResumeGame = 15;

    /// <summary>-1: no limit.</summary>
    public int NumberAdsInGamePerLevel = -1;
}
