namespace Marrowick;

public partial class HomeUI
{
    /// <summary>Lets the coins of the last win fly to the purse, or null if they have. They are booked already.</summary>
    public Action? WinActionCoin { get; set; }

    /// <summary>Lets the play button bounce, because something has landed in it.</summary>
    public void ButtonVFXPlay()
    {
        PlayButton.Rest().PunchScale(.08f, .3f, 6, .5f);
        Effects.Burst.PlayOn(PlayButton);
    }

    /// <summary>Shows all coins in the purse when the player leaves home, as soon as those that fly there have landed.</summary>
    protected override void OnDisabled()
    {
        WinActionCoin = null;
        ActionManager.Ins.PiggyBankCoinClaim = 0;
        Tween.Call(0, static () => CurrencyManager.Ins.CoinsToCome = 0, real: true).Link(HighCanvas.Ins); // coins of a step can still set out
    }

    /// <summary>Lets the coins of the last win burst out of the play button.</summary>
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
