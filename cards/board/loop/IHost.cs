namespace Marrowick;

/// <summary>
/// Whoever the card game is played at. A level says what happened; the host pays, shows what comes next, and sells.
/// </summary>
public interface IHost
{
    // Booked in the frame in which the level books its own end

    void BookWin(int coins);
    void BookLoss(string placement);

    /// <summary>A level comes onto the board: whatever was there before goes.</summary>
    void ClosePages();

    void Pause();
    void OutOfMoves();
    void ShowWin(int coins, int number, Vector2? from);

    /// <param name="hearts">Before the loss.</param>
    void ShowLoss(int hearts);

    // What is for sale beside the board

    void Sell(BoosterContainer booster);
    void Sell(DockTopicControler dock);
    bool TakesFilmForDock { get; }
    void OfferNoAds();
}
