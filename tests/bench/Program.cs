using Marrowick.Bench;

// Prints one figure a line: name, value, unit. Ratios are taken within one run, so that another machine gives the same.

PictureBench.Run();
using var screen = new VirtualScreen();
WindowBench.Run();
StartBench.Run();
