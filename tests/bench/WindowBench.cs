using System.Diagnostics;
using Marrowick.Tests;

namespace Marrowick.Bench;

/// <summary>Measures how many frames a second a real window can show.</summary>
static class WindowBench
{
    const double c_Seconds = 4;

    /// <summary>Number of first frames that aren't counted, because pictures are drawn for the first time in them.</summary>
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
