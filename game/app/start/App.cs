namespace Marrowick;

/// <summary>Puts the game into a world.</summary>
public static class App
{
    /// <summary>Starts the game with the loading scene, as players see it.</summary>
    public static void Start(World world)
    {
        AddServices(world);
        world.Get<Services>().Stage = world.Root.Add(new DeviceStage());
        world.Root.Add(new LoadScence());
    }

    /// <summary>Starts the game again from the loading scene on, with what is saved now.</summary>
    public static void Restart(World world)
    {
        world.Find<GameScene>()?.Destroy();
        world.Root.Add(new LoadScence { Begun = world.Clock.Uptime });
    }

    /// <summary>
    /// Starts right in the game, for tests and pictures. What greets a player on the first day of a season counts as seen, and no screen
    /// opens at home by itself unless <see cref="HomeUI.Only"/> names it.
    /// </summary>
    /// <param name="level">Number of levels that are won.</param>
    /// <param name="prepare">Called to save whatever else the game shall find.</param>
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

    /// <summary>Adds what outlives every scene: the player's progress, purchases and ads must each exist only once.</summary>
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
