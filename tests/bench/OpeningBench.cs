using System.Diagnostics;
using Marrowick.Tests;

namespace Marrowick.Bench;

/// <summary>Measures whether the picture stands still as a screen opens, by the slowest frame of each screen behind home.</summary>
static class OpeningBench
{
    /// <summary>Seconds between two frames, and seconds that each screen is watched.</summary>
    const double c_Frame = 1 / 60.0, c_Look = .5;

    public static void Run()
    {
        var world = World.Headless();
        FullHome.Start(world);
        using var window = new Window("bench", world);
        Watch();
        var slowest = new List<double>();
        foreach (var screen in UIManager.Ins.GetUI<HomeUI>().Buttons.Screens)
        {
            screen.Open();
            slowest.Add(Watch());
            screen.CloseDirectly();
        }
        Figure.Print("opening.slowest", Figure.Median(slowest), "ms, slowest frame while a screen opens");
        Figure.Print("opening.worst", slowest.Max(), "ms, the same for the slowest screen");

        double Watch()
        {
            var most = 0.0;
            for (var seconds = 0.0; seconds < c_Look; seconds += c_Frame)
            {
                var cost = Figure.Time(window.Turn);
                most = Math.Max(most, cost);
                Thread.Sleep((int)Math.Max(0, c_Frame * 1000 - cost));
            }
            return most;
        }
    }
}
