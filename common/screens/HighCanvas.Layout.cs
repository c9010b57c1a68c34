/*
 * Builds the bar and the layers above all screens, then places both counters with Arrange, which
 * needs them to exist and which OnLate and ShowMain call again when the bar takes another form.
 */
namespace Marrowick;

public partial class HighCanvas
{
    const float c_Top = 56;
    const float c_Tall = 78;

    readonly Rect m_Main;
    readonly GameTransition m_Transition;
    readonly AdBreakCover m_AdBreak;
    readonly Label m_Hearts;

    public HighCanvas()
    {
        Stretch();
        m_Main = Add(new Rect().Stretch());
        // Starts hidden to match ShowsBar, which stays false until OnLate first calls ShowMain.
        m_Main.SetActive(false);
        CoinDisplay = m_Main.Add(new Counter(new CoinIcon(), 300, plus: true));
        HearDisplay = m_Main.Add(new Counter(new HeartIcon(), 270, plus: true));
        m_Hearts = HearDisplay.Icon.Add(new Label(Letters.On(Hue.Coral, 44) with { Drop = 0 }) { Position = new Vector2(0, 5) });
        Arrange(TopBar.Usual);
        Notices = Add(new Rect().Stretch());
        Flights = Add(new Rect { BlocksInput = false }.Stretch());
        Add(new Toast());
        m_Transition = Add(new GameTransition());
        m_AdBreak = Add(new AdBreakCover());
    }

    public Counter CoinDisplay { get; }
    public Counter HearDisplay { get; }

    /// <summary>Parent of what features show above all screens.</summary>
    public Rect Notices { get; }

    /// <summary>Parent of what flies to the bar.</summary>
    public Rect Flights { get; }

    void Arrange(TopBar bar)
    {
        // Alone, the coins span 390 to 690, centred on 540; otherwise they end at 500, which
        // leaves 60 before the hearts.
        CoinDisplay.Box(bar == TopBar.Coins ? 390 : 200, c_Top, 300, c_Tall);
        HearDisplay.Box(560, c_Top, 270, c_Tall);
        HearDisplay.SetActive(bar != TopBar.Coins);
        // LoadHeart derives the hearts' plus from this one, so it has to run after Arrange.
        CoinDisplay.ShowPlus(bar == TopBar.Usual);
    }
}
