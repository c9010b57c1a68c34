/*
 * Covers the screen with a dimmer and a pill whose text ends in running dots. The constructor
 * leaves it hidden; Show(true) fits the pill to the text and starts Step, which reschedules itself
 * until Show kills it.
 */
namespace Marrowick;

/// <summary>Says that an ad is about to come, and keeps the game from being tapped meanwhile.</summary>
public class AdBreakCover : Rect
{
    const float c_DotInterval = .35f;

    readonly Image m_Ground;
    readonly Label m_Text;
    Tween? m_Dots;

    public AdBreakCover()
    {
        Stretch();
        Touch = true;
        Add(new Dimmer());
        m_Ground = Add(new Image(new Pill(), 0, 0));
        m_Text = Add(new Label(Letters.OnScene(Letters.Button), "", 900));
        m_Text.Show(() => Texts.Get("Ad_Break") + "...");
        SetActive(false);
    }

    public void Show(bool on)
    {
        this.KillTweens();
        m_Dots?.Kill();
        SetActive(on);
        if (!on) return;
        m_Ground.Size = m_Text.TextSize + new Vector2(130, 64);
        Alpha = 0;
        this.FadeTo(1, .25f).Real();
        var dots = 0;
        Step();

        void Step()
        {
            // Cycles through Count - 2, Count - 1 and Count, so one, two, then three dots show.
            m_Text.VisibleCount = m_Text.Count - 2 + dots++ % 3;
            m_Dots = Tween.Call(c_DotInterval, Step, real: true).LinkActive(this);
        }
    }
}
