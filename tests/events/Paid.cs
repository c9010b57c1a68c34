namespace Marrowick.Tests;

/// <summary>Coins by the placement they were booked for. A purse that is compared whole breaks with each new event that pays.</summary>
sealed class Paid
{
    readonly Dictionary<string, int> m_Coins = [];

    /// <summary>Since the <see cref="EventGame"/> began. "" stands for the won levels themselves.</summary>
    public static int By(params string[] placements) => placements.Sum(static placement => World.Current.Get<Paid>().m_Coins.GetValueOrDefault(placement));

    /// <summary>In a game that is about to start.</summary>
    public void Listen()
    {
        World.Current.Set(this);
        EventManager.AddListener<OnCoinAdd>(coins => m_Coins[coins.Placement] = m_Coins.GetValueOrDefault(coins.Placement) + coins.CoinAmount);
    }
}
