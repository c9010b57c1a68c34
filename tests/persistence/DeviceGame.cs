namespace Marrowick.Tests;

/// <summary>The game on one of a player's devices.</summary>
sealed class DeviceGame
{
    public readonly World World = World.Headless();
    public readonly Services Services;
    public CloudSaveManager Save = null!;
    public int Starts;

    public DeviceGame(CloudFile file, string? user = "ana")
    {
        Services = new Services(null, file, user);
        World.Set(Services);
    }

    public int Level => World.Prefs.GetInt("CurrenIndexLevel");
    public int Coins => World.Prefs.GetInt("PLAYER_COIN");

    public DeviceGame With(int level, int coins)
    {
        World.Prefs.Set("ListDataPlayerCloud", """{"ListKeyPlayerKey":[{"type":0,"key":"CurrenIndexLevel"},{"type":0,"key":"PLAYER_COIN"}]}""");
        World.Prefs.Set("CurrenIndexLevel", level);
        World.Prefs.Set("PLAYER_COIN", coins);
        return this;
    }

    /// <summary>Starts the game again on the same device, and returns it.</summary>
    public DeviceGame Again(CloudFile file, DateTime now, Trouble trouble = Trouble.None)
    {
        var game = new DeviceGame(file) { World = { Prefs = World.Prefs, Watched = false }, Services = { Trouble = trouble } };
        game.World.Clock.Set(now);
        game.World.Get<NetworkTime>().IsLocal = true;
        HomeUI.Only = [];
        App.Start(game.World);
        game.Run(8);
        game.World.MakeCurrent();
        game.Save = CloudSaveManager.Ins;
        return game;
    }

    /// <summary>Connects to the cloud. Returns the seconds until the game could go on.</summary>
    public float Start()
    {
        World.MakeCurrent();
        Save = World.Root.Add(new CloudSaveManager());
        Save.Initialized(() => Starts++);
        var begin = World.Clock.RealTime;
        while (Starts == 0 && World.Clock.RealTime < begin + 60) World.Step(.05f);
        return (float)(World.Clock.RealTime - begin);
    }

    public void Put(string key, object value)
    {
        World.MakeCurrent();
        Save.SaveData(key, value);
    }

    /// <summary>Lets the player tap something that leaves them with this number of coins.</summary>
    public void Spend(int coins)
    {
        World.Pointer.Press(default);
        World.Pointer.Release();
        Run(.1f);
        Put("PLAYER_COIN", coins);
    }

    public void SignIn(string user)
    {
        World.MakeCurrent();
        ((LocalCloudStore)Services.Cloud).SignIn(user);
    }

    /// <summary>Buys a product in the store, and waits until it is granted.</summary>
    public void Buy(string product)
    {
        World.Post(() =>
        {
            IAPManager.Ins.InitializeIAP();
            IAPManager.Ins.Buy(product, "test", PlaceBuyIAP.Shop, static _ => { });
        });
        Run(8);
    }

    public DeviceGame Run(float seconds)
    {
        for (var t = 0f; t < seconds; t += .1f) World.Step(.1f);
        return this;
    }
}
