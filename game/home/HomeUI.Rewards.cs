namespace Marrowick;

public partial class HomeUI
{
    /// <summary>Coins of the win that still have to fly; they are booked already.</summary>
    public Action? WinActionCoin { get; set; }

    /// <summary>The play button's answer to something that lands in it.</summary>
    public void ButtonVFXPlay()
    {
        PlayButton.Rest().PunchScale(.08f, .3f, 6, .5f);
        Effects.Burst.PlayOn(PlayButton);
    }

    /// <summary>Who goes on to another page at once still sees what they have, as soon as all that flies there has landed.</summary>
    protected override void OnDisabled()
    {
        WinActionCoin = null;
        Tween.Call(0, static () => CurrencyManager.Ins.CoinsToCome = 0, real: true).Link(HighCanvas.Ins); // what plays on home lets them fly first
    }

    /// <summary>They burst out of the play button.</summary>
    internal void ShowWonCoins()
    {
        ButtonVFXPlay();
        var fly = WinActionCoin;
        WinActionCoin = null;
        fly?.Invoke();
        Buttons.PiggyBank.Swallow(ActionManager.Ins.PiggyBankCoinClaim);
        ActionManager.Ins.PiggyBankCoinClaim = 0;
    }
}
