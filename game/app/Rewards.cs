namespace Marrowick;

/// <summary>
/// Gives the player everything that is won, bought or given. <see cref="Grant"/> books it at once, <see cref="Fly"/> shows it later:
/// a window closed in between loses nothing and pays nothing twice. Endless hearts start when they are shown, and so last in full.
/// </summary>
public static class Rewards
{
    const float c_SecondsApart = .15f;
    const float c_PlacesApart = 200;

    /// <summary>True if the player can win packs of cards.</summary>
    public static bool HasAlbum => CollectionManager.ExistsInScene() && CollectionManager.Ins.IsFeatureUnlocked();

    /// <summary>Returns what this list gives today, each kind once, for screens to show. Without an album, coins replace packs.</summary>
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

    /// <summary>Books and saves the whole list, or nothing of it. Returns what <see cref="Fly"/> needs.</summary>
    /// <param name="placement">Where the rewards come from, for analytics.</param>
    /// <param name="boosters">Where the boosters come from, for analytics. Without it they aren't reported.</param>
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

    /// <summary>Shows how granted rewards fly to the purse and the boosters: each from its slot, or from a row in the middle.</summary>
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

    /// <summary>Calls <see cref="Fly"/> when this screen closes, or after the screen that follows: the rewards would cross it.</summary>
    public static void FlyAfter(UICanvas screen, IReadOnlyList<Reward> given, IReadOnlyList<Node>? slots = null) => screen.Closed += () =>
    {
        if (UIManager.Ins.BackTopUI is { IsHere: true } and not MarketPage and var next)
            FlyAfter(next, [.. given.Where(static reward => !reward.Type.IsPack())]);
        else Fly(given, slots);
    };

    /// <summary>
    /// Flies a booster to its button in a level, or to the play button, which leads there. From the other tabs it flies to that of home.
    /// </summary>
    static void PlayAddAllBoosterAnim(BoosterType type, Vector2 from, float delay) => HighCanvas.Ins.SetOut(() =>
    {
        var (level, home) = (UIManager.Ins.GetUI<GameplayUI>(), UIManager.Ins.GetUI<HomeUI>());
        if (level.Active) PopupIconManger.Ins.Work(from, level.ButtonOf(type), new BoosterIcon(type), wait: delay);
        else if (home.Active) PopupIconManger.Ins.Work(from, home.PlayButton, new BoosterIcon(type), home.ButtonVFXPlay, delay);
        else PopupIconManger.Ins.Work(from, HomeTab.Ins.Home, new BoosterIcon(type), wait: delay);
    });
}
