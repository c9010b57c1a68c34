namespace Marrowick;

/// <summary>
/// The one road of everything that is won, bought or given. <see cref="Grant"/> books it at once, <see cref="Fly"/> shows it whenever
/// that suits: a window closed in between loses nothing and pays nothing twice.
/// </summary>
public static class Rewards
{
    const float c_SecondsApart = .15f;
    const float c_PlacesApart = 200;

    /// <summary>Packs of cards can be won.</summary>
    public static bool HasAlbum => KeeperOf(RewardType.Collection_Pack_Bronze) is { IsOpen: true };

    /// <summary>Searched for once, as every manager.</summary>
    static IKeepsRewards? KeeperOf(RewardType type)
    {
        var known = World.Current.Get<Keepers>();
        if (known.Find(type) is { } keeper) return keeper;
        known.All = [.. World.Current.Root.All<IKeepsRewards>()];
        return known.Find(type);
    }

    /// <summary>What the player gets for this list today, each kind once, for screens to show: without an album, coins stand for packs.</summary>
    public static IReadOnlyList<Reward> Now(IEnumerable<Reward> rewards) =>
        [.. rewards.Where(reward => reward is { Amount: > 0, Type: not RewardType.None })
            .Select(reward => HasAlbum || !reward.Type.IsPack() ? reward : new Reward(RewardType.Coin, CoinsFor(reward.Type) * reward.Amount))
            .GroupBy(reward => reward.Type, reward => reward.Amount).Select(kind => new Reward(kind.Key, kind.Sum()))];

    static int CoinsFor(RewardType pack) => pack switch
    {
        RewardType.Collection_Pack_Bronze => 50,
        RewardType.Collection_Pack_Silver => 75,
        RewardType.Collection_Pack_Gold => 100,
        RewardType.Collection_Pack_Black or RewardType.Collection_Pack_WildCard => 150,
        RewardType.Collection_Pack_Royal => 300,
        RewardType.Collection_Pack_WildCardGold => 400,
        _ => 0,
    };

    /// <summary>Books and saves all of the list together, or nothing. Gives what <see cref="Fly"/> needs.</summary>
    /// <param name="placement">Where it comes from, for the analytics.</param>
    /// <param name="boosters">The same for boosters, where they are counted under another name.</param>
    public static IReadOnlyList<Reward> Grant(IEnumerable<Reward> rewards, string placement, string? boosters = null)
    {
        var given = Now(rewards);
        var packs = given.Where(reward => reward.Type.IsPack()).ToList();
        World.Current.Prefs.AllOrNothing(() =>
        {
            if (packs.Count > 0) KeeperOf(packs[0].Type)!.Book(packs, placement);
            foreach (var reward in given) Book(reward, placement, boosters ?? placement);
        });
        return given;
    }

    static void Book(Reward reward, string placement, string boosters)
    {
        switch (reward.Type)
        {
            case RewardType.Coin:
                CurrencyManager.Ins.AddCoinReal(reward.Amount);
                AnalyticManager.LogEarn("coin", reward.Amount, placement);
                break;
            case RewardType.UnlimitedLives:
                CurrencyManager.Ins.ActivateInfinityHeartReal(reward.Amount);
                AnalyticManager.LogEarn("heart", reward.Amount, placement);
                break;
            case var type when type.Booster() != null:
                KeeperOf(type)?.Book([reward], boosters);
                break;
        }
    }

    /// <summary>Shows what was granted on its way to the purse and the boosters: each from its slot, or from a row in the middle.</summary>
    public static void Fly(IReadOnlyList<Reward> given, IReadOnlyList<Node>? slots = null)
    {
        for (var i = 0; i < given.Count; i++)
        {
            var (type, amount) = given[i];
            var from = i < slots?.Count ? slots[i].WorldPosition : new Vector2((i - (given.Count - 1) / 2f) * c_PlacesApart, 0);
            var delay = i * c_SecondsApart;
            if (type == RewardType.Coin) CurrencyManager.Ins.FlyCoins(from, amount, delay);
            else if (type == RewardType.UnlimitedLives) CurrencyManager.Ins.PlayActivateInfinityHeartAnim(from, delay);
            else if (!type.IsPack()) KeeperOf(type)?.Fly(given[i], from, delay);
        }
        if (given.FirstOrDefault(static reward => reward.Type.IsPack()) is { } pack) KeeperOf(pack.Type)?.Fly(pack, Vector2.Zero, 0);
    }

    sealed class Keepers
    {
        public List<IKeepsRewards> All = [];

        public IKeepsRewards? Find(RewardType type) => All.Find(keeper => keeper.Keeps(type) && keeper is Node { Alive: true });
    }
}
