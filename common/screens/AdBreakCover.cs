namespace Marrowick;

/// <summary>Says that an ad is about to come, and keeps the game from being tapped meanwhile.</summary>
public class AdBreakCover : Rect
{
    readonly Image m_Ground;
    readonly WaitingLabel m_Text;

    public AdBreakCover()
    {
        Stretch();
        Touch = true;
        Add(new Dimmer());
        m_Ground = Add(new Image(new Pill(), 0, 0));
        m_Text = Add(new WaitingLabel(Letters.OnScene(Letters.Button), 900, interval: .35f));
        m_Text.Say("Ad_Break");
        SetActive(false);
    }

    public void Show(bool on)
    {
        m_Ground.Size = m_Text.TextSize + new Vector2(130, 64);
        if (on) this.Fade(true, .25f).Real();
        else this.Fade(false, .15f).Delay(.15f).Real(); // behind the ad, which fades in over it
    }
}
