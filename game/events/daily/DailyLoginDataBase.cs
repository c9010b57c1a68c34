namespace Marrowick;

public sealed class DailyLoginDataBase : EventConfig
{
    /// <summary>Gifts of the seven days: one list for players without an album, one for those who have one.</summary>
    public List<List<Reward>> DataRewardDailyLogin_UseWhenCollectionNotActive = [], DataRewardDailyLogin_UseWhenCollectionActive = [];

    /// <summary>The chests of a round; the last one ends it.</summary>
    public List<RewardPontDatabase> DataRewardLoginPoint = [];

    /// <summary>Gives players with an album the usual week if they have none of their own.</summary>
    protected internal override void Settle(Action<string> complain)
    {
        if (DataRewardDailyLogin_UseWhenCollectionActive.Count == 0)
            DataRewardDailyLogin_UseWhenCollectionActive = DataRewardDailyLogin_UseWhenCollectionNotActive;
    }

    protected internal override string? Mistake()
    {
        foreach (var week in (List<List<Reward>>[])[DataRewardDailyLogin_UseWhenCollectionNotActive, DataRewardDailyLogin_UseWhenCollectionActive])
            if (week.Count != DailyLoginManger.DaysInWeek || !week.TrueForAll(IsPrize))
                return "each week needs seven days with rewards, each with an Amount above 0";
        return MistakeOn(DataRewardLoginPoint, static chest => chest.LevelOpen, static chest => chest.Rewards)
            ?? (DataRewardLoginPoint.Count == 4 ? null : "DataRewardLoginPoint needs four chests");
    }
}
