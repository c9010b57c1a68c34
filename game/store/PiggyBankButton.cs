namespace Marrowick;

/// <summary>Home button of the piggy bank, drawn as full as it is.</summary>
public class PiggyBankButton : FeatureButton
{
    readonly IconsMoveAnimation m_Coin;

    /// <summary>Number of coins that are falling into the bank.</summary>
    int m_Falling;

    public PiggyBankButton() : base(new PiggyBank(0), 214, 195, 133) => m_Coin = Add(new IconsMoveAnimation(Picture));

    public override int Level => GameSetting.Ins.LevelUnlockPiggyBank;

    /// <summary>Coins that the button counts: all but those that wait or fall.</summary>
    int SeenCoins => Math.Max(0, IAPManager.Ins.PiggyBankCoin - ActionManager.Ins.PiggyBankCoinClaim - m_Falling);

    protected override FeatureSign? Sign =>
        new($"{SeenCoins:N0}", IAPManager.Ins.CHeckPiggyBankCoin() ? Hue.Leaf : null) { Picture = PiggyBankUI.Bank };

    public override UICanvas Screen => UIManager.Ins.GetUI<PiggyBankUI>();

    /// <summary>Shows coins falling into the bank. They are booked already.</summary>
    public void Swallow(int coins)
    {
        if (!Active || coins < 1) return;
        m_Falling = coins;
        m_Coin.PlayEffect(coins, () =>
        {
            m_Falling = 0;
            Refresh(isNext: false);
        });
    }
}
