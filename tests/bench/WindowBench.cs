using System.Diagnostics;
using Marrowick.Tests;

namespace Marrowick.Bench;

/// <summary>How many pictures a second a real window shows, as fast as it can.</summary>
static class WindowBench
{
    const double c_Seconds = 4;

    /// <summary>Not counted: in these frames pictures are still being drawn for the first time.</summary>
    const int c_First = 240;

    public static void Run()
    {
        var board = World.Headless();
        Show("window.fps", board, new Table(board).Move);
        var home = World.Headless();
        FullHome.Start(home);
        Show("home.fps", home, static () => { });
    }

    static void Show(string name, World world, Action move)
    {
        using var window = new Window("bench", world);
        var frames = 0;
        for (var i = 0; i < c_First; i++) Turn();
        var watch = Stopwatch.StartNew();
        for (; watch.Elapsed.TotalSeconds < c_Seconds; frames++) Turn();
        Figure.Print(name, frames / watch.Elapsed.TotalSeconds, "frames a second");

        void Turn()
        {
            move();
            window.Turn();
        }
    }
}
