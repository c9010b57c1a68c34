/*
 * Plays a table in a headless world and draws it onto a Skia surface in memory. The first loop
 * times moving frames and the replay of recorded drawing calls, the second times frames in which
 * nothing is moved. Medians of the three lists give the printed figures.
 */
using SkiaSharp;

namespace Marrowick.Bench;

/// <summary>Measures what a frame costs, compared with the bare drawing calls for the same picture.</summary>
static class PictureBench
{
    const int c_Width = 540;
    const int c_Height = 960;
    const int c_Frames = 300;

    public static void Run()
    {
        var world = World.Headless();
        var table = new Table(world);
        using var surface = SKSurface.Create(new SKImageInfo(c_Width, c_Height));
        var (moving, bare, still) = (new List<double>(), new List<double>(), new List<double>());
        long allocated = 0;
        // The 60 rounds below zero warm up, and their times are dropped when i reaches 0.
        for (var i = -60; i < c_Frames; i++)
        {
            if (i == 0) Forget(moving, bare);
            var before = GC.GetAllocatedBytesForCurrentThread();
            moving.Add(Figure.Time(() => Frame(world, surface.Canvas, table.Move)));
            // Allocations are summed from round 0 on, which matches the division by c_Frames
            // below.
            if (i >= 0) allocated += GC.GetAllocatedBytesForCurrentThread() - before;
            using var recorder = new SKPictureRecorder();
            // Frame steps and moves the table once more, so the recorded picture is one step later
            // than the one just timed.
            Frame(world, recorder.BeginRecording(SKRect.Create(c_Width, c_Height)), table.Move);
            using var calls = recorder.EndRecording();
            bare.Add(Figure.Time(() => surface.Canvas.DrawPicture(calls)));
        }
        for (var i = -10; i < c_Frames; i++)
        {
            if (i == 0) Forget(still);
            still.Add(Figure.Time(() => Frame(world, surface.Canvas, static () => { })));
        }
        Figure.Print("frame.moving", Figure.Median(moving), "ms");
        Figure.Print("frame.moving.ratio", Figure.Median(moving) / Figure.Median(bare), "times the bare drawing calls");
        Figure.Print("frame.still.ratio", Figure.Median(still) / Figure.Median(moving), "times a moving frame");
        Figure.Print("frame.alloc.bytes", (double)allocated / c_Frames, "bytes a frame");
    }

    static void Frame(World world, SKCanvas canvas, Action move)
    {
        world.Step(1 / 60f);
        move();
        // An unchanged world isn't drawn, which is what makes a still frame cheaper than a moving
        // one.
        if (world.Changed) world.Draw(canvas, c_Width, c_Height);
    }

    static void Forget(params ReadOnlySpan<List<double>> times)
    {
        foreach (var list in times) list.Clear();
    }
}
