namespace Marrowick;

/// <summary>One product of the store with everything it brings, from content/purchases.json.</summary>
public sealed class IAPProductData
{
    public string ProductId = "";
    public Dictionary<RewardType, int> Rewards = [];

    /// <summary>Rewards of the first purchase, in place of the usual ones. Empty if it brings the same.</summary>
    public Dictionary<RewardType, int> FirstRewards = [];

    /// <summary>True if the product ends all ads for good.</summary>
    public bool RemoveAds;

    /// <summary>Number of moves that the product brings to a level that has run out of them.</summary>
    public int Moves;

    /// <summary>True if the moves also come while the level still has some left.</summary>
    public bool AlwaysMoves;

    /// <summary>The sale or popup that it belongs to, as the analytics call it.</summary>
    public string Sale = "";

    /// <summary>Source of the rewards in the analytics: the sale, or the product's short name, such as "masterpack".</summary>
    public string Placement => Sale != "" ? Sale : ProductId[(ProductId.LastIndexOf('.') + 1)..];

    public bool HasSaleRewards => FirstRewards.Count > 0;

    public Dictionary<RewardType, int> GetRewards(bool isSale) => isSale && HasSaleRewards ? FirstRewards : Rewards;
}
