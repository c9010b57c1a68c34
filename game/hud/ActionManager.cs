namespace Marrowick;

/// <summary>What one feature leaves for the screen of another.</summary>
public sealed class ActionManager
{
    public static ActionManager Ins => World.Current.Get<ActionManager>();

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
