namespace Marrowick;

/// <summary>How far the player came in a season of the pass, as it is saved when they leave it.</summary>
public sealed class SeasonPassRecord
{
    /// <summary>First day of the season, in the form of <see cref="EventWindow.Own"/>.</summary>
    public string Id = "";

    public int Resource;
    public bool HasPremium;
    public int BonusCoin;
    public int BonusPending;

    /// <summary>Indices of the steps whose prizes are taken, by track.</summary>
    public List<int>[] Claimed = [];
}
