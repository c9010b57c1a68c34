using System.Diagnostics;
using Marrowick.Soak;

// --levels 1-150 --deals 20   plays these levels, each so many times; --more 5 gives five moves more
// --whole --levels 1-40 --moves 100000   plays the whole game like a person, from the first start on
//         --seed 12 --cores 1            begins with the life in which there was trouble; --pictures DIR shows how it ended
//         --days 30           lives by days with a sitting each, and prints what came up at which level, and what it brought
// --make                      makes all levels anew from curve.json, or only those of --levels
// --hasty 15                  plays with a quick mouse at so many frames a second: no drag may be lost
// --cores 3                   how many play at a time
var cores = int.Parse(Option("--cores") ?? Environment.ProcessorCount.ToString());
var clock = Stopwatch.StartNew();
Console.SetError(new Complaints(Console.Error));
var range = (Option("--levels") ?? (args.Contains("--make") ? "1-1000" : "1-150")).Split('-').Select(int.Parse).ToArray();
if (args.Contains("--make"))
{
    var folder = new DirectoryInfo(AppContext.BaseDirectory);
    while (!File.Exists(Path.Combine(folder.FullName, "Marrowick.slnx"))) folder = folder.Parent!;
    new LevelMaker(Curve.Load(Path.Combine(folder.FullName, "tests/soak/curve.json"))).Make(Path.Combine(folder.FullName, "content/levels/levels.json"), range[0], range[^1], cores);
    Console.WriteLine($"made in {clock.Elapsed:hh\\:mm\\:ss}");
    return 0;
}
if (Option("--hasty") is { } frames)
    return HastyHand.Run(range[0], range[^1], int.Parse(Option("--deals") ?? "3"), cores, float.Parse(frames)) ? 0 : 1;
if (args.Contains("--whole"))
    return new WholeRun(cores, int.Parse(Option("--moves") ?? "100000"), Option("--pictures"), int.Parse(Option("--days") ?? "0")).Run(range[0], range[^1], int.Parse(Option("--seed") ?? "1")) ? 0 : 1;
return new Report(cores, int.Parse(Option("--deals") ?? "20"), int.Parse(Option("--more") ?? "0")).Run(range[0], range[^1]) ? 0 : 1;

string? Option(string name) => Array.IndexOf(args, name) is >= 0 and var place && place + 1 < args.Length ? args[place + 1] : null;
