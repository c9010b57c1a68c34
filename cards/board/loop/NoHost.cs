namespace Marrowick;

/// <summary>Host of the card game when it runs alone: a win leads to the next level, a loss to the same one. Nothing is for sale.</summary>
sealed class NoHost : IHost
{
    public static readonly NoHost One = new();

    public void BookWin(int coins) { }

    public void BookLoss(string placement) { }

    public void ClosePages() { }

    public void Pause() { }

    public void OutOfMoves() => GamePlayManager.Ins.GiveUp();

    public void ShowWin(int coins, int number, Vector2? from) => GamePlayManager.Ins.NextLevel();

    public void ShowLoss(int hearts) => GamePlayManager.Ins.PlayAgain();

    public void Sell(BoosterContainer booster) { }

    public void Sell(DockTopicControler dock) { }

    public bool TakesAdForDock => false;

    public void OfferNoAds() { }
}
