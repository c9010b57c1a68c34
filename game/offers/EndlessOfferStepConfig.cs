namespace Marrowick;

/// <summary>One step of the endless offer: a gift, or a product that has to be bought to go on.</summary>
public sealed class EndlessOfferStepConfig
{
    /// <summary>Id of the product that has to be bought. Empty for a gift.</summary>
    public string ProductId = "";

    /// <summary>Rewards of a gift. Those of a product stand in purchases.json.</summary>
    public List<Reward> Rewards = [];

    public bool IsFree => ProductId == "";

    public IReadOnlyList<Reward> GetRewards() => IsFree ? Rewards : IAPManager.Ins.GetRewards(ProductId);
}
