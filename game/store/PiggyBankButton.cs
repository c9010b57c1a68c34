namespace Marrowick;

/// <summary>Home button of the piggy bank, drawn as full as it is.</summary>
public class PiggyBankButton : FeatureButton
{
    readonly IconsMoveAnimation m_Coin;

    public PiggyBankButton() : base(new PiggyBank(0), 214, 195, 133) => m_Coin = Add(new IconsMoveAnimation(Picture));

    public override int Level => GameSetting.Ins.LevelUnlockPiggyBank;

    protected override FeatureSign? Sign =>
        new($"{IAPManager.Ins.PiggyBankCoin:N0}", IAPManager.Ins.CHeckPiggyBankCoin() ? Hue.Leaf : null) { Picture = PiggyBankUI.Bank };

    public override UICanvas Screen => UIManager.Ins.GetUI<PiggyBankUI>();

    /// <summary>Shows coins falling into the bank. They are booked already.</summary>
    public void Swallow(int coins)
    {
        if (Active && coins > 0) m_Coin.PlayEffect(coins);
    }
}
