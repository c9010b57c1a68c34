namespace Marrowick;

/// <summary>
/// The one road of everything that is won, bought or given. <see cref="Grant"/> books it at once, <see cref="Fly"/> shows it whenever
/// that suits: a window closed in between loses nothing and pays nothing twice. Endless hearts last in full from then on.
/// </summary>
public static class Rewards
{
    const float c_SecondsApart = .15f;
    const float c_PlacesApart = 200;

    /// <summary>Packs of cards can be won.</summary>
    public static bool HasAlbum => CollectionManager.ExistsInScene() && CollectionManager.Ins.IsFeatureUnlocked();

    /// <summary>What the player gets for this list today, each kind once, for screens to show: without an album, coins stand for packs.</summary>
    public static IReadOnlyList<Reward> Now(IEnumerable<Reward> rewards) =>
        [.. rewards.Where(reward => reward is { Amount: > 0, Type: not RewardType.None })
            .Select(reward => HasAlbum || !reward.Type.IsPack() ? reward : new Reward(RewardType.Coin, CoinsFor(reward.Type) * reward.Amount))
            .GroupBy(reward => reward.Type).Select(kind => kind.Count() == 1 ? kind.First() : new Reward(kind.Key, kind.Sum(reward => reward.Amount)))];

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
    /// <param name="boosters">The same for boosters. Without it the analytics don't hear of them.</param>
    public static IReadOnlyList<Reward> Grant(IEnumerable<Reward> rewards, string placement, string? boosters = null)
    {
        var given = Now(rewards);
        var packs = given.Where(reward => reward.Type.IsPack()).ToList();
        World.Current.Prefs.AllOrNothing(() =>
        {
            if (packs.Count > 0) CollectionManager.Ins.TakePacks(packs);
            foreach (var reward in given) Book(reward, placement, boosters);
        });
        return given;
    }

    static void Book(Reward reward, string placement, string? boosters)
    {
        switch (reward.Type)
        {
            case RewardType.Coin:
                CurrencyManager.Ins.AddCoinReal(reward.Amount, placement);
                AnalyticManager.LogEarn("coin", reward.Amount, placement);
                break;
            case RewardType.UnlimitedLives:
                CurrencyManager.Ins.ActivateInfinityHeartReal(reward.Amount);
                AnalyticManager.LogEarn("heart", reward.Amount, placement);
                break;
            case var type when type.Booster() is { } booster:
                BoosterManager.Ins.AddAllBoosterReal(booster, reward.Amount, boosters);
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
            if (type == RewardType.Coin) CurrencyManager.Ins.PlayAddCoinAnim(from, amount, delay);
            else if (type == RewardType.UnlimitedLives)
            {
                CurrencyManager.Ins.BeginInfinityHeart(amount);
                CurrencyManager.Ins.PlayActivateInfinityHeartAnim(from, amount, delay);
            }
            else if (type.Booster() is { } booster && BoosterManager.Ins.GetBooster(booster) != null)
                PlayAddAllBoosterAnim(booster, from, delay);
        }
        // packs are opened as soon as home is free
        if (given.Any(static reward => reward.Type.IsPack())) UIManager.Ins.GetUI<HomeUI>().Show([HomeSteps.Album]);
    }

    /// <summary>The same as this screen goes, or after what follows it, such as a pack that was won with them: they would cross that.</summary>
    public static void FlyAfter(UICanvas screen, IReadOnlyList<Reward> given, IReadOnlyList<Node>? slots = null) => screen.Closed += () =>
    {
        if (UIManager.Ins.BackTopUI is { IsHere: true } and not MarketPage and var next)
            FlyAfter(next, [.. given.Where(static reward => !reward.Type.IsPack())]);
        else Fly(given, slots);
    };

    /// <summary>In a level to its button, else to the one that leads there.</summary>
    static void PlayAddAllBoosterAnim(BoosterType type, Vector2 from, float delay) => HighCanvas.Ins.SetOut(() =>
    {
        var (level, home) = (UIManager.Ins.GetUI<GameplayUI>(), UIManager.Ins.GetUI<HomeUI>());
        if (level.Active) PopupIconManger.Ins.Work(from, level.ButtonOf(type), new BoosterIcon(type), wait: delay);
        else PopupIconManger.Ins.Work(from, home.PlayButton, new BoosterIcon(type), home.ButtonVFXPlay, delay);
    });
}
