namespace Marrowick;

/// <summary>
/// All managers, in the order in which they are created and loaded: some need what those above have just set up. They are loaded again when
/// progress came from another device. If a manager fails, that is logged, and the others go on.
/// </summary>
public static class Features
{
    sealed record Feature(Func<Rect?> Make, Action Load);

    static readonly Feature[] s_All =
    [
        Of<AudioControler>(),
        Of<GameSave>(),
        Of<DataGameManager>(),
        Of<LevelManager>(),
        Of<CurrencyManager>(),
        Of<BoosterManager>(),
        Of<PopupIconManger>(),
        Of<FadingRewardIconManager>(),
        Of<ContactManager>(),
        Of<RedeemCodeManager>(),
        Of<MissionManager>(),
        Of<CardStreakManager>(),
        Of<JourneyManager>(),
        Of<UserProfileManager>(),
        Of<SkyStreakManager>(),
        Of<MissionStageManager>(),
        Of<IAPManager>(),
        Of<IAP3SaleManager>(),
        Of<DoubleSaleManager>(),
        Of<CoinManiaManager>(),
        Of<HolidayPartyManager>(),
        Of<EndlessOfferManager>(),
        Of<FakeLeadeboardManager>(),
        Of<ArenaRaceManager>(),
        Of<RaceStreakManager>(),
        Of<DailyLoginManger>(),
        Of<ZeltoRushManager>(),
        Of<CollectionManager>(),
        Of<SeasonPassManager>(),
        Of<VisualGamePlayManager>(),
        Of<LocalizationManager>(),
        Of<LeaderboardManager>(),
        Of<AdsManager>(),
        Of<BoosterControler>(),
        Of<StreakManager>(),
        Of<ComboManager>(),
    ];

    /// <summary>Creates the managers that don't exist yet, and adds them to the scene.</summary>
    public static void MakeIn(Node scene)
    {
        foreach (var feature in s_All)
            if (feature.Make() is { } manager) scene.Add(manager);
    }

    public static void Load()
    {
        foreach (var end in CloudSaveKeyConst.Ends) end.Forget();
        foreach (var feature in s_All) World.Current.Guard(feature.Load);
    }

    static Feature Of<T>() where T : Singleton<T>, new() =>
        new(static () => Singleton<T>.ExistsInScene() ? null : new T(), static () => Singleton<T>.Ins.Load());
}
