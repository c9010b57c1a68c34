namespace Marrowick;

/// <summary>The card game on its own: a win leads to the next level, a loss to the same again, and nothing is for sale.</summary>
sealed class NoHost : IHost
{
    public static readonly NoHost One = new();

    public bool TakesFilmForDock => false;

    public void BookWin(int coins) { }

    public void BookLoss(string placement) { }

    public void ShowWin(int coins, int number, Vector2? from)
    {
        GamePlayManager.Ins.EndWin();
        GamePlayManager.Ins.NextLevel();
    }

    public void HideWin() { }

    public void OutOfMoves() => GamePlayManager.Ins.GiveUp();

    public void ShowLoss(int hearts) => GamePlayManager.Ins.PlayAgain();

    public void Leave() { }

    public void Pause() { }

    public void EndPause() { }

    public void ClosePopups() { }

    public void Sell(BoosterContainer booster) { }

    public void Sell(DockTopicControler dock) { }

    public void OfferNoAds() { }

    public void Keep(Look picture, Vector2 from) { }
}
