using Marrowick;

var options = StartOptions.Read(args);
var world = new World { OnFault = fault => Log.Error(fault.ToString()), Backdrop = new Surroundings() };
using var prefs = world.Prefs = Preferences.Open(Path.Combine(options.Data, "preferences.db"));
using var services = new Services(options.Data, new CloudFile(Path.Combine(options.Cloud, "cloud.db")), options.User) { Trouble = options.Trouble };
world.Set(options);
world.Set(services);
using var window = new Window("Zelto Marrowick", world, new CoinIcon());
App.Start(world);
window.Run();
