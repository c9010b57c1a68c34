using System.Diagnostics;

namespace Marrowick.Bench;

/// <summary>How many pictures a second a real window shows, as fast as it can.</summary>
static class WindowBench
{
    const double c_Seconds = 4;

    public static void Run()
    {
        var world = World.Headless();
        var table = new Table(world);
        using var window = new Window("bench", world);
        var frames = 0;
        for (var i = 0; i < 60; i++) Turn();
        var watch = Stopwatch.StartNew();
        for (; watch.Elapsed.TotalSeconds < c_Seconds; frames++) Turn();
        Figure.Print("window.fps", frames / watch.Elapsed.TotalSeconds, "frames a second");

        void Turn()
        {
            table.Move();
            window.Turn();
        }
    }
}
