namespace Marrowick;

/// <summary>
/// All managers, in the order in which they are made, start, and read again what came from another device: some need what those above
/// have just set up. One that fails is logged and takes nobody else's turn.
/// </summary>
public static class Features
{
    sealed record Feature(Func<Rect?> Make, Action Start, Action Reload);

    static readonly Feature[] s_All =
    [
        Of<AudioControler>(),
        Of<GameSave>(),
        Of<DataGameManager>(),
        Of<LevelManager>(),
        Of<CurrencyManager>(purse => purse.Initialize(), purse => purse.ReloadFromCloud()),
        Of<BoosterManager>(null, boosters => boosters.ReloadFromCloud()),
        Of<PopupIconManger>(),
        Of<FadingRewardIconManager>(),
        Of<ContactManager>(),
        Of<RedeemCodeManager>(codes => codes.TakeLeftParcel(), null),
        Of<MissionManager>(missions => missions.Refresh()),
        Of<CardStreakManager>(streak => streak.Initialized()),
        Of<JourneyManager>(journey => journey.Initialized()),
        Of<UserProfileManager>(profile => profile.Init()),
        Of<SkyStreakManager>(streak => streak.Initialized()),
        Of<MissionStageManager>(stage => stage.RefreshEventIfExpired()),
        Of<IAPManager>(store => store.InitializedIAPValues()),
        Of<IAP3SaleManager>(),
        Of<DoubleSaleManager>(sale => sale.Initialized()),
        Of<CoinManiaManager>(mania => mania.Initialized()),
        Of<HolidayPartyManager>(party => party.Initialized()),
        Of<EndlessOfferManager>(offer => offer.Initialized()),
        Of<FakeLeadeboardManager>(board => board.Initialize()),
        Of<ArenaRaceManager>(race => race.Initialize()),
        Of<RaceStreakManager>(race => race.Initialized()),
        Of<DailyLoginManger>(login => login.RefreshIfNewDay()),
        Of<ZeltoRushManager>(rush => rush.Init()),
        Of<CollectionManager>(album => album.Initialized()),
        Of<SeasonPassManager>(pass => pass.Initialized()),
        Of<VisualGamePlayManager>(looks => looks.Initialize()),
        Of<LocalizationManager>(texts => texts.Initialize()),
        Of<LeaderboardManager>(board => board.InitLeaderboard()),
        Of<AdsManager>(ads => ads.LoadSaveData()),
        Of<BoosterControler>(),
        Of<StreakManager>(),
        Of<ComboManager>(),
    ];

    /// <summary>Into the scene go those that don't outlive it.</summary>
    public static void MakeIn(Node scene)
    {
        foreach (var feature in s_All)
            if (feature.Make() is { } manager) scene.Add(manager);
    }

    public static void Start()
    {
        foreach (var feature in s_All) World.Current.Guard(feature.Start);
    }

    public static void Reload()
    {
        foreach (var feature in s_All) World.Current.Guard(feature.Reload);
    }

    /// <param name="load">Reads what is saved, at the start and again after it came from another device.</param>
    static Feature Of<T>(Action<T>? load = null) where T : Singleton<T>, new() => Of(load, load);

    static Feature Of<T>(Action<T>? start, Action<T>? reload) where T : Singleton<T>, new() =>
        new(() => Singleton<T>.ExistsInScene() ? null : new T(), () => start?.Invoke(Singleton<T>.Ins), () => reload?.Invoke(Singleton<T>.Ins));
}
