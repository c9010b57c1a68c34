namespace Marrowick;

/// <summary>Leads from one season to the next, and back if a turned clock does so.</summary>
public sealed partial class SeasonPassManager
{
    /// <summary>Season that the player was in before, as a <see cref="SeasonPassRecord"/>.</summary>
    static readonly Saved<string> s_LeftSeason = new("SeasonPass_LeftSeasonJson");

    /// <summary>True if the player has gone on to a season that they haven't seen yet. Wins don't count until they have.</summary>
    public bool AwaitingNewSeasonStartPresentation { get; private set; }

    /// <summary>True if a level has been won in a season that the player hasn't seen yet. The season may then present itself.</summary>
    public bool HasWinSinceRecycleClaim { get; private set; }

    /// <summary>True if the season is over and its prizes wait for the player.</summary>
    public bool WaitingForRecycle => IsNowLater && (LeadsBack || m_Season.IsOver);

    /// <summary>Begins the first season. Changes it without asking if the clock was turned, or if the player never met the pass.</summary>
    public void RefreshEventIfExpired()
    {
        if (!IsFeatureUnlocked()) return;
        if (m_Season.Own == "")
        {
            m_Season.GoOn();
            Log.Info($"[SeasonPass] New event started at: {m_Season.Own} (mode: {Config.CycleMode})");
        }
        else if (LeadsBack && !(IsNowLater && GetAggregatedUnclaimedRewards().Count > 0)) ChangeSeason();
        else if (WaitingForRecycle && !HasSeenTutorial() && !HasPremiumPass) ChangeSeason();
        if (WaitingForRecycle) DismissNewSeasonStartPresentation(); // the new season is over already, before it could be announced
    }

    /// <summary>True if a turned clock has led back to the season that the player was in before.</summary>
    bool LeadsBack => m_Season.Running is var now && now != m_Season.Own && now == LeftSeason.Id;

    /// <summary>True if the season that runs comes after the player's.</summary>
    bool IsNowLater => string.CompareOrdinal(m_Season.Running, m_Season.Own) > 0;

    /// <summary>Moves the player from a season that is over into the one that runs. Books and returns all prizes that waited.</summary>
    public IReadOnlyList<Reward> OnContinueNextEvent()
    {
        if (!WaitingForRecycle) return [];
        var given = ClaimAllUnclaimedRewards();
        ChangeSeason();
        AwaitingNewSeasonStartPresentation = true;
        HasWinSinceRecycleClaim = false;
        return given;
    }

    static SeasonPassRecord LeftSeason => JsonText.Read<SeasonPassRecord>(s_LeftSeason.Value,
        static fault => Log.Warn($"[SeasonPass] The season before can't be read: {fault}")) ?? new();

    /// <summary>True if the player had the pass in the season before, but not in this one.</summary>
    public bool HasLostPass => LeftSeason.HasPremium && !HasPremiumPass;

    /// <summary>
    /// Moves the player into the season that runs now. A season that they left because of a wrong clock goes on as it was.
    /// </summary>
    void ChangeSeason()
    {
        var next = LeftSeason;
        s_LeftSeason.Value = JsonText.Write(new SeasonPassRecord
        {
            Id = m_Season.Own,
            Resource = s_Resource.Value,
            HasPremium = HasPremiumPass,
            BonusCoin = BonusBoxCoin,
            BonusPending = BonusBoxPendingResource,
            Claimed = Array.ConvertAll(m_Claimed, static track => track.All),
        });
        m_Season.GoOn();
        if (next.Id != m_Season.Own) next = new();
        s_Resource.Value = next.Resource;
        SeenResource = CurrentResource;
        (HasPremiumPass, BonusBoxCoin, BonusBoxPendingResource, ResourceWaitingForAnimation) = (next.HasPremium, next.BonusCoin, next.BonusPending, 0);
        for (var track = 0; track < m_Claimed.Length; track++) m_Claimed[track].All = next.Claimed.ElementAtOrDefault(track) ?? [];
        UserProfileManager.Ins.RemoveZeltoPassCosmetics();
        if (HasPremiumPass) UserProfileManager.Ins.ReconcileZeltoPassPremiumCosmetics();
        CurrencyManager.Ins.ApplyPremiumMaxHearts();
        TakePaidPass();
        Log.Info($"[SeasonPass] Continue → new season started. period={Month}, EventStart={m_Season.Own}");
    }

    /// <summary>Called when another device bought the pass for a season already left here. Returns what it would have brought.</summary>
    public IReadOnlyList<Reward> TakeLeftPass(PaidOrder order)
    {
        var left = LeftSeason;
        if (left.HasPremium || m_Season.SpanOf(left.Id) is not var (from, until)) return [];
        if (order.Time < from.Ticks || order.Time >= until.Ticks) return [];
        var reached = Months[from.Month - 1].Tiers.FindAll(tier => tier.requiredResource <= left.Resource);
        left.HasPremium = true;
        left.Claimed[(int)SeasonPassType.Premium] = [.. Enumerable.Range(0, reached.Count)]; // a turned clock may lead back there
        s_LeftSeason.Value = JsonText.Write(left);
        return [.. reached.SelectMany(static tier => tier.Premium)];
    }

    /// <summary>Notes that the player has seen the new season.</summary>
    public void DismissNewSeasonStartPresentation() => AwaitingNewSeasonStartPresentation = HasWinSinceRecycleClaim = false;
}
