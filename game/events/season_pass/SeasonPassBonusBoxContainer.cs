namespace Marrowick;

/// <summary>Bonus box behind the last step of the pass. It fills with coins for players who have bought the pass.</summary>
public sealed class SeasonPassBonusBoxContainer : BaseButton
{
    public const float Wide = 1020;

    readonly ProgressBar m_Bar;
    readonly Image m_Lock;

    public SeasonPassBonusBoxContainer() : base(new PassTile(Premium: true), Wide, SeasonPassContainer.Tall)
    {
        SizeClick = .97f;
        Add(new Image(new CoinChest(), 210, 168)).At(70, 2);
        m_Bar = Add(new ProgressBar(620, 66)).At(320, 55);
        m_Lock = Add(new Image(new PadlockIcon(KeyHue.Yellow), 78, 78)).At(953, -13);
    }

    static SeasonPassManager Pass => SeasonPassManager.Ins;

    public void Configure()
    {
        var most = Pass.Config.maxCoinInBonusBox;
        m_Bar.Value = (float)Pass.BonusBoxCoin / most;
        m_Bar.Label.Show(() => $"{Pass.BonusBoxCoin:N0} / {most:N0}");
        m_Lock.SetActive(!Pass.HasPremiumPass);
    }
}
