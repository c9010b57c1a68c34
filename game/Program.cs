using System.Globalization;
using Marrowick;

FreedMemory.GiveBack();

// Must run before the window opens: that changes the locale for a moment, and reading it for the first time just then may crash the game
_ = CultureInfo.CurrentCulture;

const string name = "Zelto Marrowick";
var options = new StartOptions();
Preferences prefs;
Services started;
try
{
    options = StartOptions.Read(args);
    if (options.Answer != null)
    {
        Console.WriteLine(options.Answer);
        return 0;
    }

    // Loads what the first frame needs while the window opens, because it is slow.
    // Must stay below the early return: a program that ends while this is loading may crash
    _ = Task.Run(static () => Pictures.Get("fox"));
    _ = Task.Run(static () => (Fonts.Logo, Fonts.Of("en")));
    _ = Task.Run(static () => (Accounts.Shipped, Texts.Has("")));

    (Log.IsTalkative, Log.Heading) = (options.ShowsEvents, options.Heading);
    var opening = Task.Run(() => Doorbell.Open(options.Data, () => Preferences.Open(Path.Combine(options.Data, "preferences.db"))));
    Window.Prepare();
    if (opening.GetAwaiter().GetResult() is not { } opened) return 0;
    prefs = opened;
    started = new Services(options.Data, new CloudFile(Path.Combine(options.Cloud, "cloud.db")), options.User) { Trouble = options.Trouble };
}
catch (ArgumentException fault)
{
    Console.Error.WriteLine(fault.Message);
    return 2;
}
catch (IOException fault)
{
    Console.Error.WriteLine(fault.Message);
    Window.Say(name, fault.Message);
    return 1;
}

using var closing = prefs;
Doorbell.Answer(options.Data, Window.ComeForward); // before the window opens, since on a slow computer the second start may come earlier
var world = new World { OnFault = fault => Log.Error(fault.ToString()), Backdrop = new Surroundings(), Prefs = prefs };
using var services = started;
world.Set(options);
if (options.ShowsEvents) services.IsDebugBuild = false;
world.Set(services);
try
{
    using var window = new Window(name, world, new CoinIcon());
    App.Start(world);
    if (options.Link != null) services.Links.Follow(options.Link);
    window.Run();
    return 0;
}
catch (PlatformNotSupportedException fault)
{
    Console.Error.WriteLine(fault.Message);
    return 1;
}
