using System.Collections;

namespace Marrowick;

/// <summary>What was paid for and arrives by itself: before the game has started, from another device, or when nobody waits for it any more.</summary>
public partial class IAPManager
{
    /// <summary>Bought in passing: nobody needs a great moment for them at the next start.</summary>
    static readonly string[] s_QuietProducts = ["marrowick.removeads_single", "marrowick.coinmania", "marrowick.saveoffer"];

    /// <summary>Paid for before the game was there to take it.</summary>
    readonly List<Order> m_Early = [];

    /// <summary>What arrived while nobody waited for it, to be shown at home.</summary>
    readonly List<Reward> m_Unseen = [];

    /// <summary>The end of the ads is among it.</summary>
    bool m_HasUnseenNoAds;

    /// <summary>The game has started: now there is somebody to book what was paid for before.</summary>
    public void GrantEarlyOrders()
    {
        m_Unseen.AddRange(GrantPaidElsewhere());
        foreach (var order in m_Early)
        {
            if (Grant(order) is not { } rewards || order.Cart.Any(s_QuietProducts.Contains)) continue;
            m_Unseen.AddRange(rewards);
            m_HasUnseenNoAds |= EndsAds(order);
        }
        m_Early.Clear();
        // The rest comes without a show
        CurrencyManager.Ins.CoinsToCome = m_Unseen.Concat(MissionManager.Ins.PaidLate)
            .Where(static reward => reward.Type == RewardType.Coin).Sum(static reward => reward.Amount);
    }

    /// <summary>The progress of one device has taken the place of another's: what was paid for there comes along.</summary>
    public void TakePaidElsewhere()
    {
        if (!IsInGame || PaidOrders.Missing.Count == 0) return;
        if (GrantPaidElsewhere() is { Count: > 0 } rewards) ShowLate(rewards);
        else HighCanvas.Ins.LoadCointAndHeart();
    }

    /// <summary>With what it opened. Passes see for themselves whether they still count. Gives what is news on this device.</summary>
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
                foreach (var id in order.Products.Where(static id => id != PiggyBank)) Open(id); // this progress has a bank of its own
            });
            if (!isBooked) continue;
            if (isNews) all.AddRange(given.Where(static reward => !reward.Type.IsPack())); // home opens those by itself
            else foreach (var hearts in given.Where(static reward => reward.Type == RewardType.UnlimitedLives))
                CurrencyManager.Ins.BeginInfinityHeart(hearts.Amount); // claimed here before
        }
        return all;
    }

    /// <summary>Nobody waits for it any more. At home the crate comes as soon as nothing else is open; in a level a line has to do until then.</summary>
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

    /// <summary>Everything that arrived by itself, as one delivery.</summary>
    public void ShowUnseen()
    {
        var all = m_Unseen.GroupBy(reward => reward.Type).Select(kind => new Reward(kind.Key, kind.Sum(reward => reward.Amount))).ToList();
        UIManager.Ins.OpenUI<IAPClaim>().ShowReward(all, m_HasUnseenNoAds);
        m_Unseen.Clear();
        m_HasUnseenNoAds = false;
    }
}
