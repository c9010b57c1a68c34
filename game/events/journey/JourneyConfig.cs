namespace Marrowick;

public sealed class JourneyConfig : EventConfig
{
    /// <summary>After the last row, this many of the last ones repeat, each time <see cref="RepeatedLevels"/> levels later.</summary>
    public const int Repeated = 10, RepeatedLevels = 100;

    /// <summary>Most gifts between two places. The road has no room for more.</summary>
    const int c_MostGifts = 3;

    /// <summary>Places and gifts, in the order in which they are reached.</summary>
    public List<JourneyDataBase> journeyDataBaseList =
        [.. Enumerable.Range(0, Repeated).Select(row => new JourneyDataBase
        {
            levelRequirement = row * 10, rewards = row % 4 == 0 ? [] : [new Reward(RewardType.Coin, 100)],
        })];

    protected internal override string? Mistake()
    {
        var rows = journeyDataBaseList;
        if (rows.Count < Repeated || rows[0].levelRequirement != 0 || rows[0].rewards.Count > 0)
            return "journeyDataBaseList needs ten rows or more, and a place at level 0";
        var gifts = 0;
        for (var i = 1; i < rows.Count + Repeated; i++)
        {
            if (LevelOf(i) <= LevelOf(i - 1)) return $"journeyDataBaseList, row {i + 1}: each levelRequirement must be higher than the one before";
            var isPlace = RowOf(i).rewards.Count == 0;
            if (!isPlace && !IsPrize(RowOf(i).rewards)) return $"journeyDataBaseList, row {i + 1}: one of its rewards brings nothing";
            gifts = isPlace ? 0 : gifts + 1;
            if (gifts > c_MostGifts) return $"journeyDataBaseList, row {i + 1}: more than {c_MostGifts} gifts without a place";
        }
        return null;
    }

    /// <summary>Returns the row for any index, also beyond the end of the list.</summary>
    public JourneyDataBase RowOf(int index)
    {
        var count = journeyDataBaseList.Count;
        return journeyDataBaseList[index < count ? index : count - Repeated + (index - count) % Repeated];
    }

    public int LevelOf(int index)
    {
        var behind = index - journeyDataBaseList.Count;
        return RowOf(index).levelRequirement + (behind < 0 ? 0 : behind / Repeated + 1) * RepeatedLevels;
    }
}
