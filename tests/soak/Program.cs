using System.Diagnostics;
using Marrowick;
using Marrowick.Engine;
using Marrowick.Soak;

var clock = Stopwatch.StartNew();
var folder = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../../.."));
if (args[0] == "--make")
{
    LevelRecipe.Save(Path.Combine(folder, "content/levels/levels.json"), new LevelMaker(Curve.Load(Path.Combine(folder, "tests/soak/curve.json"))).Make());
}
var levels = LevelRecipe.Load(Path.Combine(folder, "content/levels/levels.json"), TopicCatalogue.Shipped, Console.WriteLine);
for (var i = 0; i < levels.Count; i++)
{
    var level = levels[i];
    var line = $"{i + 1,3} {level.Type,-10} cards {level.NumberCardInDock} topics {level.NumberTopic} docks {level.numberDockNomarl} first {level.ListDock[0].ListDataInDock.Count} td {level.numberDockTopic} moves {level.NumberStep} {(level.HasForm ? level.NameModKeyLock : "")}{(level.Haveladybug ? " ladybug" : "")}{(level.ListDockTopic.Exists(d => d.LockGlass) ? " ice" : "")}{(level.ListDock.Exists(d => d.StackCard) ? " stack" : "")}{(level.ListData.Exists(d => d.TopicOder) ? " order" : "")}";
    foreach (var retry in (int[])[0, 1, 3, 5])
    {
        var won = Trial.Play(level, 200, 99, retry, level.NumberStep);
        line += $" | {won.Count / 2}% {(won.Count > 0 ? won[won.Count / 2] : 0)}";
    }
    Console.WriteLine(line);
}
Console.WriteLine(clock.Elapsed);
