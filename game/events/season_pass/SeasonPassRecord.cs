namespace Marrowick;

/// <summary>How far the player came in a season of the pass, as it is saved when they leave it.</summary>
public sealed class SeasonPassRecord
{
    /// <summary>Its beginning, as <see cref="EventWindow.Own"/> names it.</summary>
    public string Id = "";

    public int Resource;
    public bool HasPremium;
    public int BonusCoin;
    public int BonusPending;

    /// <summary>Numbers of the steps whose prizes are taken, by track.</summary>
    public List<int>[] Claimed = [];
}
