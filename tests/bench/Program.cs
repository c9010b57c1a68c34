using Marrowick.Bench;

var world = World.Headless();
var table = new Table(world);
using var window = new Window("bench", world);
for (var i = 0; i < 60; i++) { table.Move(); window.Turn(); }
var sw = System.Diagnostics.Stopwatch.StartNew();
for (var i = 0; i < 600; i++) { table.Move(); window.Turn(); }
Console.WriteLine(600 / sw.Elapsed.TotalSeconds);
