using System.Collections;

namespace Marrowick;

/// <summary>The mine of coin mania: milestones below the rails, and the ticket that opens them.</summary>
public sealed partial class CoinManiaUI : EventScreen
{
    const float c_UnlockEvery = .25f;

    static CoinManiaManager Mania => CoinManiaManager.Ins;

    /// <summary>What the days that are over have left, and on to the next ones.</summary>
    public static void ClaimRest() =>
        PrizeUI.Show(Mania.OnContinueNextEvent(), "CoinMania_Rest", Spotlight.Gold, voice: AudioControler.CoinCollect).Of("CoinMania");

    protected override void OnCreated()
    {
        HideTipsWith(m_List);
        m_Price.Bought += () => Run(Unlock());
    }

    /// <summary>It goes with its days, even if the next ones run by then, and the coins that still lay there come at once.</summary>
    protected override void OnEnabled()
    {
        this.Listen<OnCloudNews>(news => Refresh());
        var end = Mania.End;
        this.EverySecond(() =>
        {
            Mania.RefreshEventIfExpired();
            if (Mania.IsEventActive() && Mania.End == end || Leaving || IAPManager.Ins.IsSelling(CoinManiaManager.Product)) return;
            if (Mania.WaitingForRecycle) ClaimRest();
            Close(.25f);
        });
    }

    protected override void Configure()
    {
        Refresh();
        Mania.CacheScore = Mania.Score;
        var ready = Array.Find(m_Rows, row => Mania.CanClaimMilestone(row.Milestone));
        m_List.ScrollTo(ready ?? m_Rows[Mania.GetCurrentTargetMilestoneIndex()], .35f);
        m_Sign.KillTweens();
        m_Sign.Rotation = 14;
        m_Sign.TurnTo(0, 1.1f).Ease(Ease.OutElastic);
        m_Cart.Rest();
        m_Cart.Position = m_Cart.Position with { X = -900 };
        m_Cart.MoveX(0, .7f).Ease(Ease.OutCubic)
            .OnDone(() => m_Cart.Breathe(new Vector2(.01f, -.015f), 1.1f));
    }

    void Refresh()
    {
        foreach (var row in m_Rows) row.Show(Mania.CacheScore, Mania.HasPurchasedPass);
        ShowTicket();
    }

    void ShowTicket()
    {
        m_Price.SetActive(!Mania.HasPurchasedPass);
        m_Owned.SetActive(Mania.HasPurchasedPass);
    }

    void Tap(CoinManiaRow row)
    {
        if (Mania.TryClaimMilestone(row.Milestone) is { } given)
        {
            World.Current.Pointer.Renew(); // a double click only takes them
            AudioControler.Ins.PlayAudio(AudioControler.Claim, .5f);
            Rewards.Fly(given, [row.Coin]);
            row.Show(Mania.Score, true);
            BringReady();
            return;
        }
        row.ShakeLock();
        var hint = Mania.IsClaimed(row.Milestone) ? "CoinMania_Taken"
            : Mania.IsReached(row.Milestone) ? "CoinMania_NeedsPass"
            : Mania.HasPurchasedPass ? "CoinMania_Ahead" : "CoinMania_NeedsBoth";
        Tell(hint, row, new Vector2(320, 74));
    }

    /// <summary>The last coins, which are the most, may lie below those that were just taken.</summary>
    void BringReady()
    {
        var ready = Array.FindAll(m_Rows, static row => Mania.CanClaimMilestone(row.Milestone));
        if (ready.Length > 0 && !Array.Exists(ready, row => m_List.Contains(row.WorldMiddle))) m_List.ScrollTo(ready[0], .6f);
    }

    /// <summary>One row after the other, from the first, which may lie above the window.</summary>
    IEnumerator Unlock()
    {
        ShowTicket();
        AudioControler.Ins.PlayAudio(AudioControler.NewFeature);
        m_Owned.PunchScale(.2f, .5f, 4);
        Effects.Confetti.PlayOn(m_Owned);
        var ready = m_Rows.Where(row => Mania.CanClaimMilestone(row.Milestone)).ToList();
        if (ready.Count > 0) m_List.ScrollTo(ready[0], .35f);
        foreach (var row in ready)
        {
            yield return c_UnlockEvery;
            AudioControler.Ins.PlayAudio(AudioControler.UnLockMode);
            row.Unlock();
        }
    }
}
