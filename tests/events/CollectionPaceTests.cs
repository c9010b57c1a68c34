using Xunit.Abstractions;

namespace Marrowick.Tests;

/// <summary>Measures how fast albums fill for people who play half an hour a day. The output lists it for some of the days.</summary>
public class CollectionPaceTests(ITestOutputHelper output)
{
    const int c_People = 12, c_Days = 60, c_WinsADay = 15;

    static readonly Xorshift s_Chance = new(7);

    static CollectionManager Album => CollectionManager.Ins;

    [Fact]
    public void TheFirstAlbumTakesAWeekAndAllOfThemTheSeason()
    {
        var game = new EventGame(EventGame.AllOpen, "2026-12-01 10:00");
        var people = Enumerable.Range(0, c_People).Select(_ => Live(game.World)).ToList();
        foreach (var day in (int[])[1, 3, 7, 14, 30, 45, 60])
            output.WriteLine($"day {day,2}: {people.Average(full => full[day - 1]),4:0.0} albums full, "
                + $"one at least for {people.Count(full => full[day - 1] > 0)} of {c_People}, all for {people.Count(full => full[day - 1] == 15)}");

        Assert.True(people.Count(full => full[6] > 0) > c_People / 2);
        Assert.True(people.Count(full => full[^1] == 15) > c_People / 2);
    }

    /// <summary>Plays a whole season. Returns the number of full albums at the end of each day.</summary>
    static List<int> Live(World world)
    {
        world.Prefs.Set("Collection_PlayerSaveJson", "");
        Album.Load();
        var full = new List<int>();
        for (var day = 0; day < c_Days; day++)
        {
            Album.TakePacks(PacksOf(day));
            Open();
            full.Add(Album.ActiveAlbums.Count(album => album.IsCompleted));
        }
        return full;
    }

    /// <summary>Packs of a day: from hard levels, the daily gift, the free side of the pass, and once a week from two events.</summary>
    static IEnumerable<Reward> PacksOf(int day)
    {
        var levels = Enumerable.Range(day * c_WinsADay + 1, c_WinsADay).Where(level => level > 10).ToList();
        var rewards = new List<Reward>
        {
            new(RewardType.Collection_Pack_Bronze, levels.Count(level => level % 10 == 5)),
            new(RewardType.Collection_Pack_Silver, levels.Count(level => level % 10 == 0)),
        };
        rewards.AddRange(DailyLoginManger.Ins.Week[day % 7]);
        if (day % 7 == 6) rewards.AddRange(SkyStreakManager.Ins.Milestones.Where(row => row.streakValue <= 53).SelectMany(row => row.rewards));
        if (day % 7 == 6 && s_Chance.Value() < .22f) rewards.Add(new Reward(RewardType.Collection_Pack_Bronze, 1));
        var (before, after) = (day % 30 * 24, (day % 30 + 1) * 24); // coins of the season pass before and after this day
        rewards.AddRange(SeasonPassManager.Ins.Tiers.Where(tier => tier.requiredResource > before && tier.requiredResource <= after)
            .SelectMany(tier => tier[SeasonPassType.Free]));
        return rewards.Where(reward => reward.Amount > 0 && reward.Type.IsPack());
    }

    /// <summary>Opens all packs. Wild cards become the rarest missing card, and stars are spent on a chest as soon as they can.</summary>
    static void Open()
    {
        do
        {
            while (Album.TryOpenNextPendingPack(out _)) { }
            while (Album.NextWildCard is { } isGold)
                if (Album.GetWildCardChoice(isGold).MaxBy(card => card.Rarity) is { } card) Album.UseWildCard(card);
                else Album.ConvertWildCard(isGold);
        }
        while (Album.OpenVault(CollectionVaultTier.Bronze).Count > 0);
    }
}
