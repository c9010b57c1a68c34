namespace Marrowick;

/// <summary>
/// A season of steps with prizes: won levels earn the month's coin, the harder the more. Everybody takes the prizes of one track; who buys
/// the pass takes those of the other one as well. How prizes are taken stands in SeasonPassManager.Claims.cs, how one season follows another in
/// .Season.cs.
/// </summary>
public sealed partial class SeasonPassManager : EventBase<SeasonPassManager, SeasonPassDataConfig>
{
    public const string Product = "marrowick.seasonpass";

    const string c_File = "season-pass.json";

    static readonly Saved<int> s_Resource = new("SeasonPass_CurrentResource");
    static readonly Saved<int> s_BonusCoin = new("SeasonPass_BonusBoxCoin"), s_BonusPending = new("SeasonPass_BonusBoxPendingResource");
    static readonly Saved<bool> s_KnowsRules = new("SeasonPass_HasSeenTutorial");
    static readonly SavedFamily<bool> s_Claimed = new("SeasonPass_Claimed_*");

    static readonly Saved<string> s_Start = new("SeasonPass_EventStartTime");

    /// <summary>In earlier versions the beginning of the player's season, once the next one had begun.</summary>
    static readonly Saved<string> s_OldStart = new("SeasonPass_LeftStartTime");

    /// <summary>By the trusted time in UTC.</summary>
    readonly EventWindow m_Season;

    public SeasonPassManager() : base(c_File)
    {
        int? days = base.Config.CycleMode == SeasonPassCycleMode.CalendarMonth ? null : base.Config.Days;
        m_Season = new EventWindow(s_Start, days, static () => SeverTime.UtcNow);
        Months = EventConfig.ReadMonths(c_File, base.Config);
        var most = Months.Max(static month => month.Tiers.Count);
        m_Claimed = Array.ConvertAll(Enum.GetValues<SeasonPassType>(), track => new ClaimMarks(s_Claimed, most, $"_{track}"));
    }

    /// <summary>January first.</summary>
    internal SeasonPassDataConfig[] Months { get; }

    /// <summary>Of the season that the player is in, until they go on to the next one.</summary>
    public override SeasonPassDataConfig Config => Months[Month - 1];

    public List<SeasonPassTierConfig> Tiers => Config.Tiers;

    /// <summary>Coins of the month, never more than the last step needs.</summary>
    public int CurrentResource => Math.Clamp(s_Resource.Value, 0, GetMaxTierResource());

    /// <summary>Bought for this season.</summary>
    public bool HasPremiumPass { get => CurrencyManager.HasPremium.Value; private set => CurrencyManager.HasPremium.Value = value; }

    public bool IsForSale => IsFeatureUnlocked() && !HasPremiumPass && !WaitingForRecycle;

    /// <summary>Coins from what the player won behind the last step; paid when the season ends.</summary>
    public int BonusBoxCoin { get => Math.Clamp(s_BonusCoin.Value, 0, Config.maxCoinInBonusBox); private set => s_BonusCoin.Value = value; }

    /// <summary>Coins of the month that are still too few for the box.</summary>
    public int BonusBoxPendingResource { get => Math.Max(0, s_BonusPending.Value); private set => s_BonusPending.Value = value; }

    /// <summary>1 to 12, for the looks. A season that lies ahead comes from a wrong clock, and goes on as the present one.</summary>
    public int Month => (m_Season.SpanOf(IsNowLater ? m_Season.Own : m_Season.Running)?.From ?? SeverTime.UtcNow).Month;

    // For home, until it has shown them

    /// <summary>Coins of the month when the player last looked at the steps.</summary>
    public int SeenResource { get; set; }

    /// <summary>Earned by wins, and still to fly.</summary>
    public int ResourceWaitingForAnimation { get; set; }

    /// <summary>The pass is paid for, and the player has yet to hear that it is active: its order may come when they no longer wait for it.</summary>
    public bool IsBoughtUnseen { get; set; }

    public TimeSpan GetRemainingTime() => m_Season.Left;

    protected override void OnCreated() => IAPManager.Ins.Effects[Product] = ActivatePremiumPass;

    protected override void OnEnabled()
    {
        this.Listen<OnCompleteLevel>(OnWin);
        RefreshAtHome(RefreshEventIfExpired);
    }

    public override void Load()
    {
        if (s_OldStart.Value != "") s_Start.Value = s_OldStart.Value;
        s_OldStart.Forget();
        foreach (var track in m_Claimed) track.Load();
        foreach (var number in (Saved<int>[])[s_Resource, s_BonusCoin, s_BonusPending]) number.LoadOrWrite(0);
        CurrencyManager.HasPremium.LoadOrWrite(false);
        SeenResource = CurrentResource;
        if (IsFeatureUnlocked() && HasPremiumPass) AddResource(0); // some may be left from a version with more steps
        if (HasPremiumPass) UserProfileManager.Ins.ReconcileZeltoPassPremiumCosmetics(); // it may have been bought on another device
        TakePaidPass();
        if (CurrentResource > 0 || HasPremiumPass || IsClaimed(0, SeasonPassType.Free)) DismissNewSeasonStartPresentation(); // begun on another device
        RefreshEventIfExpired();
    }

    /// <summary>Another device may have bought it for the season that the player is in here.</summary>
    void TakePaidPass()
    {
        if (!HasPremiumPass && m_Season.SpanOf(m_Season.Own) is var (from, until) && PaidOrders.Between(from, until).Contains(Product))
            ActivatePremiumPass();
    }

    // Wins

    void OnWin(OnCompleteLevel win)
    {
        if (!IsFeatureUnlocked()) return;
        RefreshEventIfExpired();
        if (!WaitingForRecycle) m_Season.GoOn(); // not at a mere start: a clock that stands long ago would give it another month
        HasWinSinceRecycleClaim = AwaitingNewSeasonStartPresentation;
        if (!HasSeenTutorial() || WaitingForRecycle || AwaitingNewSeasonStartPresentation || IsDone) return;
        var coins = GetResourceForLevelType(win.Type);
        ResourceWaitingForAnimation += coins;
        AddResource(coins);
    }

    public int GetResourceForLevelType(TypeLevel levelType) => levelType switch
    {
        TypeLevel.SupperHard => Config.ResourcePerSuperHardLevel,
        TypeLevel.Hard => Config.ResourcePerHardLevel,
        _ => Config.ResourcePerNormalLevel,
    };

    /// <summary>What goes beyond the last step fills the bonus box of who has the pass.</summary>
    public void AddResource(int amount)
    {
        var (sum, most) = (Math.Max(0, s_Resource.Value) + amount, GetMaxTierResource());
        if (HasPremiumPass) FillBonusBox(Math.Max(0, sum - most));
        else most = Math.Max(most, s_Resource.Value); // a version with more steps may come back
        s_Resource.Value = Math.Min(sum, most);
    }

    void FillBonusBox(int resource)
    {
        var (batch, coins) = (Config.resourceCountToConvertToCoin, Config.resourceCountToConvertToCoin * Config.coinPerResource);
        BonusBoxPendingResource += resource;
        var batches = Math.Min(BonusBoxPendingResource / batch, (Config.maxCoinInBonusBox - BonusBoxCoin) / coins);
        BonusBoxCoin += batches * coins;
        BonusBoxPendingResource = IsBonusBoxFull() ? 0 : BonusBoxPendingResource - batches * batch;
    }

    /// <summary>Coins of the month on their way to the next coins in the box; of a full one these.</summary>
    public (int Current, int Total) BonusBoxProgress =>
        IsBonusBoxFull() ? (BonusBoxCoin, BonusBoxCoin) : (BonusBoxPendingResource, Config.resourceCountToConvertToCoin);

    /// <summary>The player wins for the box: all steps lie behind them.</summary>
    public bool IsInBonusBoxPhase => HasPremiumPass && BonusBoxCoin + BonusBoxPendingResource > 0;

    public bool IsBonusBoxFull() => BonusBoxCoin >= Config.maxCoinInBonusBox;

    /// <summary>All steps are reached, and no box takes what is won behind them.</summary>
    bool IsDone => CurrentResource == GetMaxTierResource() && (!HasPremiumPass || IsBonusBoxFull());

    // Steps

    public int GetMaxTierResource() => Tiers[^1].requiredResource;

    public bool IsReached(int tier) => tier < Tiers.Count && CurrentResource >= Tiers[tier].requiredResource;

    /// <summary>Index of the step to which so many coins lead, or of the last; how many of them count for it, and how many it takes.</summary>
    public (int Tier, int Current, int Total) GetProgress(int resource)
    {
        var tier = Tiers.FindIndex(tier => tier.requiredResource > resource) is >= 0 and var next ? next : Tiers.Count - 1;
        var before = tier == 0 ? 0 : Tiers[tier - 1].requiredResource;
        return (tier, resource - before, Tiers[tier].requiredResource - before);
    }

    // The pass

    /// <summary>Bought: more hearts, and the first prize of its track at once. From now on wins count, also in a season not yet presented.</summary>
    public void ActivatePremiumPass()
    {
        HasPremiumPass = true;
        DismissNewSeasonStartPresentation();
        CurrencyManager.Ins.ApplyPremiumMaxHearts();
        CurrencyManager.Ins.PlusMaxHeart();
        ClaimReward(0, SeasonPassType.Premium);
        UserProfileManager.Ins.ReconcileZeltoPassPremiumCosmetics();
    }

    /// <summary>Home explains the pass the next time. Until then wins earn nothing.</summary>
    public bool NeedShowTutorial => IsFeatureUnlocked() && !WaitingForRecycle && !HasSeenTutorial();

    static bool HasSeenTutorial() => s_KnowsRules.Value;

    public static void MarkTutorialSeen() => s_KnowsRules.Value = true;
}
