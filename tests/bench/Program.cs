using Marrowick.Bench;

// Prints one figure a line: name, value, unit. Ratios are taken within one run, so that another machine gives the same.

try
{
    using var screen = new VirtualScreen();
    PictureBench.Run();
    OpeningBench.Run();
    WindowBench.Run();
    StartBench.Run();
    return 0;
}
catch (PlatformNotSupportedException fault)
{
    Console.Error.WriteLine(fault.Message);
    return 1;
}
