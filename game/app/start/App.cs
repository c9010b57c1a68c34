namespace Marrowick;

/// <summary>Puts the game into a world.</summary>
public static class App
{
    /// <summary>From the loading scene on, as players see it.</summary>
    public static void Start(World world)
    {
        AddServices(world);
        world.Get<Services>().Stage = world.Root.Add(new DeviceStage());
        world.Root.Add(new LoadScence());
    }

    /// <summary>Back to the loading scene, on what is saved now.</summary>
    public static void Restart(World world)
    {
        world.Find<GameScene>()?.Destroy();
        world.Root.Add(new LoadScence { Begun = world.Clock.Uptime });
    }

    /// <summary>
    /// Straight into the game, for tests and pictures. What greets a player on the first day of a season lies behind them, and no screen
    /// opens at home by itself unless <see cref="HomeUI.Only"/> names it.
    /// </summary>
    /// <param name="level">So many levels are won.</param>
    /// <param name="prepare">Sets what else the game finds saved.</param>
    public static void StartAtHome(World world, int level = 0, Action? prepare = null)
    {
        world.Get<NetworkTime>().IsLocal = true;
        AddServices(world);
        HomeUI.Only = [];
        CollectionManager.SkipSeasonStart();
        if (level > 0) GameSave.CURREN_INDEX_LEVEL.Value = level;
        prepare?.Invoke();
        new GameScene().SetActive(true);
    }

    /// <summary>What outlives every scene: the player's progress, purchases and ads must each be one thing from start to end.</summary>
    static void AddServices(World world)
    {
        world.Get<Services>().Crowd = MonthCrowd.Of;
        world.Root.Add(new CloudSaveManager());
        world.Root.Add(new IAPManager());
        world.Root.Add(new AdsManager());
        world.Root.Add(new MaxManager());
        world.Root.Add(new AdsMobManager());
        world.Root.Add(new AnalyticManager());
        world.Root.Add(new FirebaseManager());
        world.Root.Add(new AppsFlyerObjectScript());
        world.Root.Add(new NotificationManager());
        world.Root.Add(new DeeplinkManager());
        world.Root.Add(new AppUpdateNotice());
        world.Root.Add(new RateAppManager());
    }
}
