namespace Marrowick.Tests;

/// <summary>A player who wants to go on, whatever opens.</summary>
static class Leaving
{
    /// <summary>Presses the back key each second until that is so.</summary>
    public static void LeaveUntil(this World world, Func<bool> isSo)
    {
        for (var seconds = 0; !isSo(); seconds++)
        {
            Assert.InRange(seconds, 0, 40);
            world.Keys.PressBack();
            world.Run(1);
        }
    }

    /// <summary>Nothing is left to leave, and PLAY answers.</summary>
    public static bool IsHomeFree() => UIManager.Ins.IsAlone(UIManager.Ins.GetUI<HomeUI>()) && !GameManager.Ins.IsBlocked;
}
