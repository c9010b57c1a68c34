namespace Marrowick;

/// <summary>Where a loss is on show: the points for the holiday party that go with it.</summary>
public sealed class HolidayPartyLoseWarning() : Counter(new Picture("christmas-tree"), 210, 74)
{
    /// <summary>Stays away if there are none.</summary>
    public void Refresh()
    {
        var points = HolidayPartyManager.Ins.PointsInLevel;
        SetActive(points > 0);
        Label.Text = $"−{points}";
    }
}
