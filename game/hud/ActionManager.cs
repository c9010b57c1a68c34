namespace Marrowick;

/// <summary>What one feature leaves for the screen of another.</summary>
public sealed class ActionManager
{
    public static ActionManager Ins => World.Current.Get<ActionManager>();

    /// <summary>Number of coins that have gone into the piggy bank, and that the home screen has yet to show.</summary>
    public int PiggyBankCoinClaim;
}
