namespace Marrowick.Tests;

/// <summary>Acts for a player who wants to go on, whatever screen opens.</summary>
static class Leaving
{
    /// <summary>Presses the back key once a second until the condition is met. Fails after 40 seconds.</summary>
    public static void LeaveUntil(this World world, Func<bool> isSo)
    {
        for (var seconds = 0; !isSo(); seconds++)
        {
            Assert.True(seconds <= 40, $"still in the way: \"{InTheWay()}\"");
            world.Keys.PressBack();
            world.Run(1);
        }
    }

    /// <summary>True if no other screen is open, and PLAY answers.</summary>
    public static bool IsHomeFree() => InTheWay() == "";

    /// <summary>Names the screens that lie over home, and the shield against taps. Returns an empty string if home is free.</summary>
    public static string InTheWay() => string.Join(", ", World.Current.FindAll<Rect>()
        .Where(static node => node is UICanvas { Active: true, GivesWay: false } and not HomeUI or Shield { Active: true })
        .Select(static node => node.Name));
}
