namespace Marrowick.Tests;

/// <summary>Counts paid coins by their placement, so that a test of one event doesn't fail when another event pays as well.</summary>
sealed class Paid
{
    readonly Dictionary<string, int> m_Coins = [];

    /// <summary>Returns the coins paid since the <see cref="EventGame"/> began. "" stands for the won levels themselves.</summary>
    public static int By(params string[] placements) => placements.Sum(static placement => World.Current.Get<Paid>().m_Coins.GetValueOrDefault(placement));

    /// <summary>Returns the coins among these rewards.</summary>
    public static int CoinsOf(IEnumerable<Reward> rewards) =>
        rewards.Where(static reward => reward.Type == RewardType.Coin).Sum(static reward => reward.Amount);

    /// <summary>Begins to count in a game that is about to start.</summary>
    public void Listen()
    {
        World.Current.Set(this);
        EventManager.AddListener<OnCoinAdd>(coins => m_Coins[coins.Placement] = m_Coins.GetValueOrDefault(coins.Placement) + coins.CoinAmount);
    }
}
