namespace Marrowick;

/// <summary>What the features have to show at home, most important first. A step of another feature goes into its place here.</summary>
static class HomeSteps
{
    static HomeUI Home => UIManager.Ins.GetUI<HomeUI>();

    /// <summary>Paid for earlier: it has arrived by itself.</summary>
    public static readonly HomeStep Purchase = new("purchase", () => IAPManager.Ins.HasUnseen, () => IAPManager.Ins.ShowUnseen());

    public static readonly HomeStep[] AtStart =
    [
        Purchase,
        new("hints became undos", () => BoosterManager.Ins.NeedConvertSuggestPopup(), () => UIManager.Ins.OpenUI<ConvertedBooster>()),
        new("newer version", () => !AppUpdateNotice.Ins.HomeUpdateGateDone, () => AppUpdateNotice.Ins.TryRunHomeUpdateGate(() => { })),
    ];

    public static readonly HomeStep[] AfterWin =
    [
        new("won coins", () => Home.WinActionCoin != null, () => Home.ShowWonCoins()),
        Purchase,
        new("starter pack", () => IAPManager.Ins.IsStartedPackDue, () =>
        {
            IAPManager.Ins.ActivateStartedPack();
            UIManager.Ins.OpenUI<StartedPackUI>();
        }),
    ];

    /// <summary>The player left a level without winning it.</summary>
    public static readonly HomeStep[] AfterLeaving =
    [
        Purchase,
        new("limited pack", () => IAPManager.Ins.IsLimitedPackDue, () =>
        {
            IAPManager.Ins.ActivateLimitedPack();
            UIManager.Ins.OpenUI<LimitedPackUI>();
        }),
    ];
}
