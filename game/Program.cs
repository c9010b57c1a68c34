using System.Globalization;
using Marrowick;

const string name = "Zelto Marrowick";

FreedMemory.GiveBack();

// Must run before the window opens: that changes the locale for a moment, and reading it for the first time just then may crash the game
_ = CultureInfo.CurrentCulture;

StartOptions options;
try
{
    options = StartOptions.Read(args);
}
catch (ArgumentException fault)
{
    Console.Error.WriteLine(fault.Message);
    return 2;
}
if (options.Answer != null)
{
    Console.WriteLine(options.Answer);
    return 0;
}
var log = Path.Combine(options.Data, "log.txt");
var file = new LogFile(log, options.Heading);
(Log.IsTalkative, Log.Heading, Log.File) = (options.ShowsEvents, options.Heading, file);

// Errors on other threads also end the game, but only this thread can show a message
AppDomain.CurrentDomain.UnhandledException += static (_, end) => Log.Error(end.ExceptionObject.ToString()!);

// Loads what the first frame needs while the window opens, because it is slow.
// Must stay below the quick answers above: a program that ends while this is loading may crash
_ = Task.Run(static () => Pictures.Get("fox"));
_ = Task.Run(static () => (Fonts.Logo, Fonts.Of("en")));
_ = Task.Run(static () => (Accounts.Shipped, Texts.Has("")));

try
{
    var opening = Task.Run(() => Doorbell.Open(options.Data, () => Preferences.Open(Path.Combine(options.Data, "preferences.db"))));
    Window.Prepare();
    using var prefs = opening.GetAwaiter().GetResult();
    if (prefs == null) return 0; // the game runs already, and its window has come forward
    using var services = new Services(options.Data, new CloudFile(Path.Combine(options.Cloud, "cloud.db")), options.User) { Trouble = options.Trouble };
    Doorbell.Answer(options.Data, Window.ComeForward); // before the window opens, since on a slow computer the second start may come earlier
    if (options.ShowsEvents) services.IsDebugBuild = false;
    var world = new World { OnFault = fault => Log.Error(fault.ToString()), Backdrop = new Surroundings(), Prefs = prefs };
    world.Set(options);
    world.Set(services);
    using var window = new Window(name, world, new CoinIcon());
    App.Start(world);
    if (options.Link != null) services.Links.Follow(options.Link);
    window.Run();
    return 0;
}
catch (Exception fault)
{
    var saysAll = fault is InUseException or PlatformNotSupportedException;
    Log.Error(saysAll ? fault.Message : fault.ToString());
    // The window is closed by now, as one that fills the screen could hide the message.
    // With --events on, the console is enough: a program may have started the game, and can't close a message
    if (!options.ShowsEvents)
        Window.Say(name, saysAll ? fault.Message
            : "An error has ended the game. " + (file.IsFailing ? fault.Message : $"It is described in this file:\n{log}"));
    return 1;
}
