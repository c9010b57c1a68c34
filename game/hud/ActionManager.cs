namespace Marrowick;

/// <summary>
/// Notes that one feature leaves for the screen of another: what to do when that screen is done.
/// Who finds one takes it out and runs it: <c>ActionManager.Run(ref ActionManager.Ins.WinUICloseActinon)</c>.
/// </summary>
public sealed class ActionManager
{
    public static ActionManager Ins => World.Current.Get<ActionManager>();

    public Action? WinUICloseActinon;
    public Action? ClaimJourneyRewardAction;
    public Action? ShowSkyStreakFrameAction;
    public Action? ShowZeltoRushStage3FrameAction;
    public Action? ShowBalloonContestRank1FrameAction;
    public Action? ShowZeltoPassFrameAction;

    /// <summary>Coins on their way into the piggy bank, for the home screen to show.</summary>
    public int PiggyBankCoinClaim;

    /// <summary>For any slot that holds an action for one time: empties it, then runs what was in it. True if there was something.</summary>
    public static bool Run(ref Action? slot)
    {
        var action = slot;
        slot = null;
        action?.Invoke();
        return action != null;
    }
}
