namespace Marrowick;

/// <summary>Tells every running event of a won level, in an order on which they rely.</summary>
static class WinEvents
{
    /// <param name="goHome">Kept for the claim, if home has something to show that can't wait.</param>
    public static void Tell(Action goHome)
    {
        var cards = CardStreakManager.Ins;
        foreach (var onWin in (Action[])[CoinManiaManager.Ins.OnWin, MissionStageManager.Ins.OnWin, ArenaRaceManager.Ins.OnWin]) World.Current.Guard(onWin);
        var lessons = cards.NeedShowTutorial || SkyStreakManager.Ins.NeedShowTutorial || ArenaRaceManager.Ins.NeedShowTutorial || MissionStageManager.Ins.NeedShowTutorial;
        var home = (cards.IsEventActive() ? cards.CanClaimReward() : lessons) || JourneyManager.Ins.Arrived != null;
        ActionManager.Ins.WinUICloseActinon = home ? goHome : null;
    }
}
