namespace Marrowick;

/// <summary>Tells how many points for the holiday party a loss costs. Asked by the popups that warn of a loss.</summary>
static class HolidayPartyLoseWarning
{
    /// <summary>Returns picture and text of these points, or nothing if there are none.</summary>
    public static IEnumerable<(Look Picture, string Amount)> Now()
    {
        var points = HolidayPartyManager.Ins.PointsInLevel;
        if (points > 0) yield return (new Picture("christmas-tree"), $"−{points}");
    }
}
