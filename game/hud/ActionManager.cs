namespace Marrowick;

/// <summary>What one feature leaves for the screen of another.</summary>
public sealed class ActionManager
{
    public static ActionManager Ins => World.Current.Get<ActionManager>();

    /// <summary>Coins on their way into the piggy bank, for the home screen to show.</summary>
    public int PiggyBankCoinClaim;
}
