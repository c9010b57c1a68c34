namespace Marrowick;

/// <summary>
/// Whoever the card game is played at. A level says what happened; the host pays, sells and shows what comes next.
/// Everything is booked in the write that the level has open.
/// </summary>
public interface IHost
{
    // Books
    void BookWin(int coins);
    void BookLoss(string placement);

    // The end of a level
    void ShowWin(int coins, int number, Vector2? from);
    void HideWin();
    void OutOfMoves();
    void ShowLoss(int hearts);
    void Leave();

    // What may lie over the board
    void Pause();
    void EndPause();
    void ClosePopups();

    // What is for sale there
    void Sell(BoosterContainer booster);
    void Sell(DockTopicControler dock);
    bool TakesFilmForDock { get; }
    void OfferNoAds();

    /// <summary>A booster that was won outside of a level flies to where the player will find it.</summary>
    void Keep(Look picture, Vector2 from);
}
