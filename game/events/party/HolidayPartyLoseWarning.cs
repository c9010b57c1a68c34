namespace Marrowick;

/// <summary>Where a loss is on show: the points for the holiday party that go with it.</summary>
static class HolidayPartyLoseWarning
{
    /// <summary>Nothing if there are none.</summary>
    public static IEnumerable<(Look Picture, string Amount)> Now()
    {
        var points = HolidayPartyManager.Ins.PointsInLevel;
        if (points > 0) yield return (new Picture("christmas-tree"), $"−{points}");
    }
}
