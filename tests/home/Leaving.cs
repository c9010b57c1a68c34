namespace Marrowick.Tests;

/// <summary>Acts for a player who wants to go on, whatever screen opens.</summary>
static class Leaving
{
    /// <summary>Presses the back key once a second until the condition is met. Fails after 40 seconds.</summary>
    public static void LeaveUntil(this World world, Func<bool> isSo)
    {
        for (var seconds = 0; !isSo(); seconds++)
        {
            Assert.InRange(seconds, 0, 40);
            world.Keys.PressBack();
            world.Run(1);
        }
    }

    /// <summary>True if no other screen is open, and PLAY answers.</summary>
    public static bool IsHomeFree() => UIManager.Ins.IsAlone(UIManager.Ins.GetUI<HomeUI>()) && !GameManager.Ins.IsBlocked;
}
