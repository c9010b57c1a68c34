namespace Marrowick.Tests;

/// <summary>
/// Plays the days of a player at home, with the store open. The days are written in letters, as for <see cref="EventGame"/>; "h" spends a
/// moment at home.
/// </summary>
sealed class SaleDay
{
    readonly EventGame m_Game;

    /// <param name="setNumbers">Sets the numbers on which the test depends, as for an <see cref="EventGame"/>.</param>
    public SaleDay(int level, string now, Action setNumbers, params (char Letter, Action Step)[] steps)
    {
        m_Game = new EventGame(level, now, setNumbers, [('h', () => World.Run(1.1f)), .. steps]);
        Open();
    }

    public World World => m_Game.World;

    public void Play(string days) => m_Game.Play(days);

    public void Buy(string product)
    {
        Open();
        IAPManager.Ins.Buy(product, "test", PlaceBuyIAP.Shop, static _ => { });
        World.Run(1);
    }

    /// <summary>Brings the player home from a level that they didn't win.</summary>
    public void ComeHome()
    {
        World.Run(.1f);
        UIManager.Ins.GetUI<HomeUI>().TryActiveIAPBundle();
        World.Run(1.5f);
    }

    public void Tap(Rect button, float seconds = 4)
    {
        World.Tap(button);
        World.Run(seconds);
    }

    void Open()
    {
        IAPManager.Ins.InitializeIAP();
        World.Run(1);
    }
}
