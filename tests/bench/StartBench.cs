/*
 * Runs the game five times as a child process with a fresh data folder and prints the median of
 * the times. Start reads the child's error stream until the line with the first picture comes,
 * takes the fourth word as the time, and then ends the process.
 */
using System.Diagnostics;

namespace Marrowick.Bench;

/// <summary>Measures the start for a new player, from the command to the first picture.</summary>
static class StartBench
{
    const int c_Starts = 5;

    public static void Run()
    {
        var times = new List<double>();
        for (var i = 0; i < c_Starts; i++) times.Add(Start());
        Figure.Print("start.ms", Figure.Median(times), "ms to the first picture");
    }

    static double Start()
    {
        var data = Directory.CreateTempSubdirectory().FullName;
        var game = Path.Combine(AppContext.BaseDirectory, "Marrowick.dll");
        using var process = Process.Start(new ProcessStartInfo("dotnet", [game, "--data", data, "--events", "on"]) { RedirectStandardError = true })!;
        try
        {
            // ReadLine gives null when the child closes its error stream, so a crash at the start
            // ends in the exception below.
            while (process.StandardError.ReadLine() is { } line)
                if (line.StartsWith("first picture after ")) return double.Parse(line.Split(' ')[3]);
            throw new InvalidOperationException("the game ended before its first picture");
        }
        finally
        {
            // The process must have ended before its data folder is deleted, as it may still have
            // files open there.
            process.Kill();
            process.WaitForExit();
            Directory.Delete(data, true);
        }
    }
}
