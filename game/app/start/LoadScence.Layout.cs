/*
 * Builds the loading screen in its constructor, from the market scene at the back to the tip near
 * the lower edge. Bar, status and logo are kept in fields so that they can be changed later, while
 * the other parts are only added.
 */
namespace Marrowick;

public partial class LoadScence
{
    /// <summary>
    /// Must match the texts, which are numbered from Tip_1 to Tip_7 without a gap.
    /// </summary>
    const int c_Tips = 7;

    static readonly (string Picture, float X, float Y, float Turn)[] s_Cards =
        [("octopus", -420, 140, 14), ("croissant", 418, 160, -12), ("guitar", -448, -160, -10), ("rocket", 450, -150, 10)];

    readonly ProgressBar m_Bar;
    readonly WaitingLabel m_Status;
    readonly LogoAnimation m_Logo;

    public LoadScence()
    {
        Stretch();
        Touch = true;
        Add(new MarketScene());
        m_Logo = Add(new LogoAnimation { Zoom = 1.02f });
        m_Logo.SetAnchor(.5f, 1).Anchored = new Vector2(0, -424);
        // The last number differs with x, from about 1.75 at -448 to 2.05 at 450, so that the
        // cards don't bob in step.
        foreach (var (picture, x, y, turn) in s_Cards)
            Add(new Image(new CardFront(picture), 140, 181) { Position = new Vector2(x, y), Rotation = turn }).Bob(8, 1.9f + x / 3000);
        Add(new Image(new Dusk(), World.Width, 440)).SetAnchor(.5f, 0).Anchored = new Vector2(0, 220);
        m_Bar = Add(new ProgressBar(740, 64) { FollowsReader = true });
        m_Bar.SetAnchor(.5f, 0).Anchored = new Vector2(0, 188);
        m_Status = Add(new WaitingLabel(Letters.OnScene(50), 960, interval: .4f));
        m_Status.SetAnchor(.5f, 0).Anchored = new Vector2(0, 280);
        var tip = Add(new Label(Letters.OnScene(38), "", 960));
        tip.SetAnchor(.5f, 0).Anchored = new Vector2(0, 84);
        // The remainder is 0 to 6 and 1 is added after it, so the clock picks one of the tips 1 to
        // 7.
        tip.Say($"Tip_{World.Current.Clock.UtcNow.Ticks % c_Tips + 1}");
    }
}
