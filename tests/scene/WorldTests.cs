/*
 * Runs a headless World to check that it survives trouble in its nodes and in asynchronous code.
 * The first test draws a failing and a good Spot onto one bitmap, and the second awaits a task
 * from three different places.
 */
using SkiaSharp;

namespace Marrowick.Tests;

public class WorldTests
{
    sealed class Spot(SKColor colour, bool isBroken = false) : Node
    {
        protected override void OnDraw(Painter painter)
        {
            painter.Canvas.Save();
            // The broken spot clips to zero width and throws before Restore. Unless the world
            // resets the canvas after a fault, that clip stays and the teal spot paints nothing.
            painter.Canvas.ClipRect(SKRect.Create(isBroken ? 0 : 99, 99));
            if (isBroken) throw new InvalidOperationException("no such picture");
            painter.Canvas.DrawColor(colour);
            painter.Canvas.Restore();
        }
    }

    [Fact]
    public void WhatCannotBeDrawnNeitherEndsTheGameNorHidesTheRest()
    {
        var faults = 0;
        var world = World.Headless();
        world.OnFault = _ => faults++;
        using var picture = new SKBitmap(108, 192);
        using var canvas = new SKCanvas(picture);
        world.Root.Add(new Spot(SKColors.Red, isBroken: true));
        world.Root.Add(new Spot(SKColors.Teal));
        world.Draw(canvas, 108, 192);
        world.Draw(canvas, 108, 192);
        Assert.Equal((2, SKColors.Teal), (faults, picture.GetPixel(54, 96)));
    }

    [Fact]
    public void WhatIsAwaitedGoesOnInItsWorldWhereverItBegan()
    {
        var world = World.Headless();
        var answer = new TaskCompletionSource();
        var places = new List<(World, int)>();
        world.Paused += Ask;
        Ask();
        world.Pause();
        world.Post(Ask);
        // SetResult is posted, so the awaiting calls resume during Run. Ask has by then been
        // called directly, by Paused and by Post, hence three entries.
        world.Post(answer.SetResult);
        world.Run(.1f);
        Assert.Equal(Enumerable.Repeat((world, Environment.CurrentManagedThreadId), 3), places);

        async void Ask()
        {
            await answer.Task;
            places.Add((World.Current, Environment.CurrentManagedThreadId));
        }
    }
}
