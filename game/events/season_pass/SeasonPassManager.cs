namespace Marrowick;

/// <summary>
/// The season pass: a season of steps with prizes. Won levels earn coins of the month, harder ones more, and these lead from step to step.
/// The prizes of one track are for everybody, those of the other for players who have bought the pass.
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

    /// <summary>First day of the player's season. Written by earlier versions once the next season had begun.</summary>
    static readonly Saved<string> s_OldStart = new("SeasonPass_LeftStartTime");

    /// <summary>Seasons of the pass, by the trusted time in UTC.</summary>
    readonly EventWindow m_Season;

    public SeasonPassManager() : base(c_File)
    {
        int? days = base.Config.CycleMode == SeasonPassCycleMode.CalendarMonth ? null : base.Config.Days;
        m_Season = new EventWindow(s_Start, days, static () => SeverTime.UtcNow);
        Months = EventConfig.ReadMonths(c_File, base.Config);
        var most = Months.Max(static month => month.Tiers.Count);
        m_Claimed = Array.ConvertAll(Enum.GetValues<SeasonPassType>(), track => new ClaimMarks(s_Claimed, most, $"_{track}"));
    }

    /// <summary>Configuration of each month, January first.</summary>
    internal SeasonPassDataConfig[] Months { get; }

    /// <summary>Configuration for the season that the player is in, until they go on to the next one.</summary>
    public override SeasonPassDataConfig Config => Months[Month - 1];

    public List<SeasonPassTierConfig> Tiers => Config.Tiers;

    /// <summary>Coins of the month that the player has, never more than the last step needs.</summary>
    public int CurrentResource => Math.Clamp(s_Resource.Value, 0, GetMaxTierResource());

    /// <summary>True if the pass is bought for this season.</summary>
    public bool HasPremiumPass { get => CurrencyManager.HasPremium.Value; private set => CurrencyManager.HasPremium.Value = value; }

    public bool IsForSale => IsFeatureUnlocked() && !HasPremiumPass && !WaitingForRecycle;

    /// <summary>Coins in the bonus box, earned by wins behind the last step. Paid when the season ends.</summary>
    public int BonusBoxCoin { get => Math.Clamp(s_BonusCoin.Value, 0, Config.maxCoinInBonusBox); private set => s_BonusCoin.Value = value; }

    /// <summary>Coins of the month that are still too few to bring coins into the bonus box.</summary>
    public int BonusBoxPendingResource { get => Math.Max(0, s_BonusPending.Value); private set => s_BonusPending.Value = value; }

    /// <summary>Month of the player's season, 1 to 12. If a wrong clock has led to a later season, the present month counts.</summary>
    public int Month => (m_Season.SpanOf(IsNowLater ? m_Season.Own : m_Season.Running)?.From ?? SeverTime.UtcNow).Month;

    // What home still has to show

    /// <summary>Coins of the month that the player had when they last looked at the steps.</summary>
    public int SeenResource { get; set; }

    /// <summary>Coins of the month that wins have earned, until home has shown them.</summary>
    public int ResourceWaitingForAnimation { get; set; }

    /// <summary>True if the player has yet to hear that the pass is active: the order may come when they no longer wait for it.</summary>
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
        if (IsFeatureUnlocked() && HasPremiumPass) AddResource(0); // coins beyond the last step may be left from a version with more steps
        if (HasPremiumPass) UserProfileManager.Ins.ReconcileZeltoPassPremiumCosmetics(); // the pass may have been bought on another device
        TakePaidPass();
        if (CurrentResource > 0 || HasPremiumPass || IsClaimed(0, SeasonPassType.Free)) DismissNewSeasonStartPresentation(); // begun on another device
        RefreshEventIfExpired();
    }

    /// <summary>Activates a pass that another device has bought for the player's season.</summary>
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
        if (!WaitingForRecycle) m_Season.GoOn(); // only with a win: at the start, a clock far behind would lead to another month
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

    /// <summary>Adds coins of the month. For players with the pass, those beyond the last step fill the bonus box.</summary>
    public void AddResource(int amount)
    {
        var (sum, most) = (Math.Max(0, s_Resource.Value) + amount, GetMaxTierResource());
        if (HasPremiumPass) FillBonusBox(Math.Max(0, sum - most));
        else most = Math.Max(most, s_Resource.Value); // keeps coins for a later version with more steps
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

    /// <summary>Coins of the month on the way to the next coins in the bonus box, and how many that takes. Equal for a full box.</summary>
    public (int Current, int Total) BonusBoxProgress =>
        IsBonusBoxFull() ? (BonusBoxCoin, BonusBoxCoin) : (BonusBoxPendingResource, Config.resourceCountToConvertToCoin);

    /// <summary>True if all steps lie behind the player, and wins fill the bonus box.</summary>
    public bool IsInBonusBoxPhase => HasPremiumPass && BonusBoxCoin + BonusBoxPendingResource > 0;

    public bool IsBonusBoxFull() => BonusBoxCoin >= Config.maxCoinInBonusBox;

    /// <summary>True if all steps are reached, and no bonus box takes what is won behind them.</summary>
    bool IsDone => CurrentResource == GetMaxTierResource() && (!HasPremiumPass || IsBonusBoxFull());

    // Steps

    public int GetMaxTierResource() => Tiers[^1].requiredResource;

    public bool IsReached(int tier) => tier < Tiers.Count && CurrentResource >= Tiers[tier].requiredResource;

    /// <summary>Returns the step that comes next, or the last one, the coins that count towards it, and the coins that it takes.</summary>
    public (int Tier, int Current, int Total) GetProgress(int resource)
    {
        var tier = Tiers.FindIndex(tier => tier.requiredResource > resource) is >= 0 and var next ? next : Tiers.Count - 1;
        var before = tier == 0 ? 0 : Tiers[tier - 1].requiredResource;
        return (tier, resource - before, Tiers[tier].requiredResource - before);
    }

    // The pass

    /// <summary>Called when the pass is paid for. Brings more hearts and its first prize, and wins count from then on.</summary>
    public void ActivatePremiumPass()
    {
        HasPremiumPass = true;
        DismissNewSeasonStartPresentation();
        CurrencyManager.Ins.ApplyPremiumMaxHearts();
        CurrencyManager.Ins.PlusMaxHeart();
        ClaimReward(0, SeasonPassType.Premium);
        UserProfileManager.Ins.ReconcileZeltoPassPremiumCosmetics();
    }

    /// <summary>True if home still has to explain the pass. Until then wins earn nothing.</summary>
    public bool NeedShowTutorial => IsFeatureUnlocked() && !WaitingForRecycle && !HasSeenTutorial();

    static bool HasSeenTutorial() => s_KnowsRules.Value;

    public static void MarkTutorialSeen() => s_KnowsRules.Value = true;
}
