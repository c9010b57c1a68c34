namespace Marrowick;

/// <summary>What the features have to show at home, most important first. A step of another feature goes into its place here.</summary>
static class HomeSteps
{
    static HomeUI Home => UIManager.Ins.GetUI<HomeUI>();

    public static readonly HomeStep[] AtStart =
    [
        new("hints became undos", () => BoosterManager.Ins.NeedConvertSuggestPopup(), () => UIManager.Ins.OpenUI<ConvertedBooster>()),
        new("newer version", () => !AppUpdateNotice.Ins.HomeUpdateGateDone, () => AppUpdateNotice.Ins.TryRunHomeUpdateGate(() => { })),
    ];

    public static readonly HomeStep[] AfterWin =
    [
        new("won coins", () => Home.WinActionCoin != null, () => Home.ShowWonCoins()),
    ];

    /// <summary>The player left a level without winning it.</summary>
    public static readonly HomeStep[] AfterLeaving =
    [
    ];
}
