namespace Marrowick;

/// <summary>The piggy bank on the grass beside the play button, as full as it is.</summary>
public class PiggyBankButton : FeatureButton
{
    readonly IconsMoveAnimation m_Coin;

    public PiggyBankButton() : base(new PiggyBank(0), 214, 195, 133) => m_Coin = Add(new IconsMoveAnimation(Picture));

    public override int Level => GameSetting.Ins.LevelUnlockPiggyBank;

    protected override FeatureSign? Sign =>
        new($"{IAPManager.Ins.PiggyBankCoin:N0}", IAPManager.Ins.CHeckPiggyBankCoin() ? Hue.Leaf : null) { Picture = PiggyBankUI.Bank };

    public override UICanvas Screen => UIManager.Ins.GetUI<PiggyBankUI>();

    /// <summary>Shows coins going in that are there already.</summary>
    public void Swallow(int coins)
    {
        if (Active && coins > 0) m_Coin.PlayEffect(coins);
    }
}
