/*
 * Times actions in milliseconds and prints results in a form that doesn't depend on the machine's
 * culture.
 */
using System.Diagnostics;

namespace Marrowick.Bench;

/// <summary>Measures times and prints figures.</summary>
static class Figure
{
    public static void Print(string name, double value, string unit) => Console.WriteLine(FormattableString.Invariant($"{name} {value:0.###} {unit}"));

    /// <summary>
    /// An even count gives the upper middle value: 1, 2, 3, 4 yields 3. An empty list throws.
    /// </summary>
    public static double Median(List<double> values) => values.Order().ElementAt(values.Count / 2);

    public static double Time(Action action)
    {
        var start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
