namespace Marrowick;

/// <summary>Result of a purchase.</summary>
/// <param name="Problem">Key of the text that says why the product isn't the player's; empty if it is.</param>
public sealed record PurchaseAnswer(string Problem, params IReadOnlyList<Reward> Rewards)
{
    public bool IsBought => Problem == "";
}
