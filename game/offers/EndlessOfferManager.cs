namespace Marrowick;

/// <summary>
/// The endless offer: a long chain of gifts with a pack for sale here and there. Only the first step that is left can be taken. Each
/// Monday, by UTC, the chain begins anew.
/// </summary>
public sealed class EndlessOfferManager : EventBase<EndlessOfferManager, EndlessOfferDataConfig>
{
    public const string Placement = "endless_offer";

    static readonly Saved<string> s_WeekStart = new("EndlessOffer_WeekStart");
    static readonly SavedDay s_Week = new(s_WeekStart, "o");
    static readonly SavedMoment s_CompletedAt = new("EndlessOffer_CompletedAt", () => SeverTime.UtcNow) { ComesBack = true };
    static readonly Saved<bool> s_HasAnyPurchase = new("EndlessOffer_HasAnyPurchase");
    static readonly SavedFamily<bool> s_Claimed = new("EndlessOffer_Claimed_*");

    readonly ClaimMarks m_Claimed;

    public EndlessOfferManager() : base("endless-offer.json") => m_Claimed = new ClaimMarks(s_Claimed, Steps.Count);

    public List<EndlessOfferStepConfig> Steps => Config.Steps;

    static DateTime ThisWeek => WeekRecord.WeekOf(SeverTime.UtcNow);

    protected override void OnCreated()
    {
        foreach (var step in Steps.Where(step => !step.IsFree))
            IAPManager.Ins.Effects[step.ProductId] = () => CompletePurchase(step.ProductId);
    }

    public override void Load()
    {
        m_Claimed.Load();
        RefreshEventIfExpired();
        var paid = PaidOrders.Between(ThisWeek, ThisWeek.AddDays(7)); // orders from any device count
        for (var step = 0; step < Steps.Count; step++)
            if (paid.Contains(Steps[step].ProductId)) m_Claimed.Take(step);
    }

    public TimeSpan GetWeekRemainingTime() => ThisWeek.AddDays(7) - SeverTime.UtcNow;

    /// <summary>Returns the index of the only step that can be taken, or the number of steps if all are taken.</summary>
    public int GetActiveStepIndex() => m_Claimed.Next;

    public bool HasClaimedAllStepsThisWeek() => m_Claimed.Next == Steps.Count;

    /// <summary>True while there are steps left, and for some hours after the last one was taken.</summary>
    public bool ShouldShowHomeIcon() => IsFeatureUnlocked()
        && (!HasClaimedAllStepsThisWeek() || s_CompletedAt.Left(TimeSpan.FromHours(Config.CompletingGraceHours)) > TimeSpan.Zero);

    /// <summary>Returns the number of gifts that can be taken before the next step that costs money.</summary>
    public int GetFreeStepCount() => Steps.Skip(m_Claimed.Next).TakeWhile(step => step.IsFree).Count();

    /// <summary>Starts the offer anew if a new week has begun. Steps that weren't taken last week are lost.</summary>
    public void RefreshEventIfExpired()
    {
        if (!IsFeatureUnlocked() || !s_Week.IsOver(ThisWeek)) return;
        s_Week.Begin(ThisWeek);
        s_CompletedAt.Value = null;
        m_Claimed.Clear();
        s_HasAnyPurchase.Value = false;
        Log.Info("[EndlessOffer] New week started: " + s_WeekStart.Value);
    }

    /// <summary>Takes a free step and returns its rewards. Null if it isn't the next step, or isn't free.</summary>
    public IReadOnlyList<Reward>? ClaimFree(int index)
    {
        RefreshEventIfExpired();
        if (index != m_Claimed.Next || index == Steps.Count || !Steps[index].IsFree) return null;
        var given = Rewards.Grant(Steps[index].Rewards, Placement, boosters: Placement);
        Complete();
        return given;
    }

    /// <summary>Takes the step of a bought product if it is still the next one. The purchase pays its rewards in any case.</summary>
    void CompletePurchase(string productId)
    {
        RefreshEventIfExpired();
        if (HasClaimedAllStepsThisWeek() || Steps[m_Claimed.Next].ProductId != productId) return;
        s_HasAnyPurchase.Value = true;
        Log.Info($"[EndlessOffer] Claimed step {m_Claimed.Next + 1} without rewards.");
        Complete();
    }

    void Complete()
    {
        var step = m_Claimed.Next;
        m_Claimed.Take(step);
        if (HasClaimedAllStepsThisWeek())
        {
            s_CompletedAt.Value = SeverTime.UtcNow;
            Log.Info($"[EndlessOffer] All steps completed. Grace until +{Config.CompletingGraceHours}h.");
        }
        AnalyticManager.LogEvent("endless_offer_claim", ("level", LevelManager.Ins.NumberText), ("milestone_id", $"{step + 1}"));
    }
}
