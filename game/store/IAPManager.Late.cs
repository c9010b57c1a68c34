using System.Collections;

namespace Marrowick;

/// <summary>Part of the purchases: orders that arrive unasked, be it before the start, from another device, or very late.</summary>
public partial class IAPManager
{
    /// <summary>Small products that aren't celebrated if they are delivered at the next start.</summary>
    static readonly string[] s_QuietProducts = ["marrowick.removeads_single", "marrowick.coinmania", "marrowick.saveoffer"];

    /// <summary>Orders that the store delivered before the game had started.</summary>
    readonly List<Order> m_Early = [];

    /// <summary>Rewards of orders that arrived unasked. Home will show them.</summary>
    readonly List<Reward> m_Unseen = [];

    /// <summary>True if one of the orders that home will show has ended the ads.</summary>
    bool m_HasUnseenNoAds;

    /// <summary>Called when the game has started. Books all orders that were paid for before.</summary>
    public void GrantEarlyOrders()
    {
        m_Unseen.AddRange(GrantPaidElsewhere());
        foreach (var order in m_Early)
        {
            var rewards = Grant(order);
            if (rewards == null || order.Cart.Any(s_QuietProducts.Contains)) continue;
            m_Unseen.AddRange(rewards);
            m_HasUnseenNoAds |= EndsAds(order);
        }
        m_Early.Clear();
        // Only these coins are shown arriving at home, all others are counted in at once
        CurrencyManager.Ins.CoinsToCome = m_Unseen.Concat(MissionManager.Ins.PaidLate)
            .Where(static reward => reward.Type == RewardType.Coin).Sum(static reward => reward.Amount);
    }

    /// <summary>Called when one device's progress has replaced another's. Books the paid orders that the present progress lacks.</summary>
    public void TakePaidElsewhere()
    {
        if (!IsInGame || PaidOrders.Missing.Count == 0) return;
        if (GrantPaidElsewhere() is { Count: > 0 } rewards) ShowLate(rewards);
        else HighCanvas.Ins.LoadCointAndHeart();
    }

    /// <summary>Books paid orders that this progress lacks and returns what is new here. Passes check whether they still count.</summary>
    List<Reward> GrantPaidElsewhere()
    {
        var all = new List<Reward>();
        if (!m_Ledger.IsReadable) return all;
        foreach (var order in PaidOrders.Missing)
        {
            IReadOnlyList<Reward> given = [];
            var isNews = !m_Ledger.HasRewardedOrder(order.Id);
            var isBooked = TryBook(order, () =>
            {
                m_Ledger.MarkOrderRewarded(order.Id);
                var late = order.Products.Contains(SeasonPassManager.Product) ? SeasonPassManager.Ins.TakeLeftPass(order) : [];
                given = Rewards.Grant([.. order.Rewards, .. late], "other_device", boosters: "other_device");
                if (order.Rewards.Count == 0) return;
                foreach (var id in order.Products.Where(static id => id != PiggyBank)) Open(id); // the piggy bank here has coins of its own
            });
            if (!isBooked) continue;
            if (isNews) all.AddRange(given.Where(static reward => !reward.Type.IsPack())); // home opens packs by itself
            else foreach (var hearts in given.Where(static reward => reward.Type == RewardType.UnlimitedLives))
                CurrencyManager.Ins.BeginInfinityHeart(hearts.Amount); // the player has claimed them here before
        }
        return all;
    }

    /// <summary>Shows rewards that nobody waits for any more: at home once no popup is open, in a level only as a short note.</summary>
    public void ShowLate(IReadOnlyList<Reward> rewards)
    {
        m_Unseen.AddRange(rewards);
        if (HasUnseen && IsAtHome)
        {
            Run(ShowWhenFree());
            return;
        }
        Toast.Say("Purchase_Arrived");
        HighCanvas.Ins.LoadCointAndHeart();
    }

    static bool IsAtHome => GameManager.Ins.CurrenGameState == GameState.Home;

    IEnumerator ShowWhenFree()
    {
        yield return new Wait.Until(static () => !IsAtHome || MarketManager.Ins.IsPageFree);
        if (IsAtHome && HasUnseen) ShowUnseen();
    }

    public bool HasUnseen => m_Unseen.Count > 0 || m_HasUnseenNoAds;

    /// <summary>Shows everything that arrived unasked, as one delivery.</summary>
    public void ShowUnseen()
    {
        var all = m_Unseen.GroupBy(reward => reward.Type).Select(kind => new Reward(kind.Key, kind.Sum(reward => reward.Amount))).ToList();
        UIManager.Ins.OpenUI<IAPClaim>().ShowReward(all, m_HasUnseenNoAds);
        m_Unseen.Clear();
        m_HasUnseenNoAds = false;
    }
}
