namespace Marrowick;

/// <summary>
/// What the card game runs in. A level reports what happened; the host pays, sells, and shows what comes next.
/// </summary>
public interface IHost
{
    // Called in the frame in which the level books its own end, so that both are saved together

    void BookWin(int coins);
    void BookLoss(string placement);

    /// <summary>Closes all pages, because a level comes onto the board.</summary>
    void ClosePages();

    void Pause();
    void OutOfMoves();
    void ShowWin(int coins, int number, Vector2? from);

    /// <param name="hearts">Number of hearts before the loss.</param>
    void ShowLoss(int hearts);

    // What is for sale beside the board

    void Sell(BoosterContainer booster);
    void Sell(DockTopicControler dock);
    bool TakesAdForDock { get; }
    void OfferNoAds();
}
