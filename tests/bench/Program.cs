using System.Diagnostics;
using Marrowick.Bench;

// Prints one figure a line: name, value, unit. Ratios are taken within one run, so that another machine gives the same.

PictureBench.Run();
using var screen = new VirtualScreen();
WindowBench.Run();
StartBench.Run();

static class Figure
{
    public static void Print(string name, double value, string unit) => Console.WriteLine(FormattableString.Invariant($"{name} {value:0.###} {unit}"));

    public static double Median(List<double> values) => values.Order().ElementAt(values.Count / 2);

    public static double Time(Action action)
    {
        var start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
