namespace Marrowick;

/// <summary>What one product of the store brings, as content/purchases.json says.</summary>
public sealed class IAPProductData
{
    public string ProductId = "";
    public Dictionary<RewardType, int> Rewards = [];

    /// <summary>In place of the others when it is bought for the first time.</summary>
    public Dictionary<RewardType, int> FirstRewards = [];

    /// <summary>No more ads, for good.</summary>
    public bool RemoveAds;

    /// <summary>Moves for a level that has run out of them.</summary>
    public int Moves;

    /// <summary>These moves also come when it is bought in the middle of a level.</summary>
    public bool AlwaysMoves;

    /// <summary>The sale or popup that it belongs to, as the analytics call it.</summary>
    public string Sale = "";

    /// <summary>Where its goods come from in the analytics: the sale, or its own name, "masterpack".</summary>
    public string Placement => Sale != "" ? Sale : ProductId[(ProductId.LastIndexOf('.') + 1)..];

    public bool HasSaleRewards => FirstRewards.Count > 0;

    public Dictionary<RewardType, int> GetRewards(bool isSale) => isSale && HasSaleRewards ? FirstRewards : Rewards;
}
