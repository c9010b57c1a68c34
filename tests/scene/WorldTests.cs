namespace Marrowick.Tests;

public class WorldTests
{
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
