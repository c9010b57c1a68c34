using System.Collections;

namespace Marrowick;

/// <summary>The mine of coin mania: milestones below the rails, and the ticket that opens them.</summary>
public sealed partial class CoinManiaUI : EventScreen
{
    const float c_UnlockEvery = .25f;

    static CoinManiaManager Mania => CoinManiaManager.Ins;

    /// <summary>Shows the coins that still waited in a round that is over, and goes on to the next one.</summary>
    public static void ClaimRest() =>
        PrizeUI.Show(Mania.OnContinueNextEvent(), "CoinMania_Rest", Spotlight.Gold, voice: AudioControler.CoinCollect).Of("CoinMania");

    protected override void OnCreated()
    {
        HideTipsWith(m_List);
        m_Price.Bought += () => Run(Unlock());
    }

    /// <summary>Closes the screen when its round ends, even if the next one runs by then. Coins that still waited come at once.</summary>
    protected override void OnEnabled()
    {
        this.Listen<OnCloudNews>(news => Refresh());
        var end = Mania.End;
        this.EverySecond(() =>
        {
            Mania.RefreshEventIfExpired();
            var isOver = !Mania.IsEventActive() || Mania.End != end;
            if (!isOver || Leaving || IAPManager.Ins.IsSelling(CoinManiaManager.Product)) return;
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
            World.Current.Pointer.Renew(); // the second click of a double click does nothing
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

    /// <summary>Scrolls to coins that can be claimed if none are in sight: the last ones, which are the most, may lie below.</summary>
    void BringReady()
    {
        var ready = Array.FindAll(m_Rows, static row => Mania.CanClaimMilestone(row.Milestone));
        if (ready.Length > 0 && !Array.Exists(ready, row => m_List.Contains(row.WorldMiddle))) m_List.ScrollTo(ready[0], .6f);
    }

    /// <summary>Unlocks all reached milestones after the pass was bought, one after another.</summary>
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
