namespace Marrowick;

/// <summary>Four trumpets blow from both sides, and confetti comes out of them.</summary>
public sealed class EffectWin : Rect
{
    const float c_Edge = World.Width / 2 - 112;

    /// <summary>Side, height and turn of each trumpet, and how far, how fast and after how many seconds it swells.</summary>
    static readonly (int Side, float Y, float Turn, float Swell, float Seconds, float Delay)[] s_Places =
    [
        (1, -610, -95, 1.32f, .266f, 0), (1, -390, -70, 1.28f, .3136f, .05f),
        (-1, -610, -95, 1.35f, .252f, .12f), (-1, -390, -70, 1.26f, .3304f, .18f),
    ];

    readonly Rect m_Popup;
    readonly Image[] m_Trumpets;
    readonly Particles m_Rain;

    /// <param name="popup">Popup that covers what the trumpets shoot, so that it can be read.</param>
    /// <param name="rain">Confetti that falls behind the popup, too.</param>
    public EffectWin(Rect popup, Particles rain)
    {
        m_Popup = popup;
        m_Rain = rain;
        BlocksInput = false;
        FollowsReader = false;
        m_Trumpets = [.. s_Places.Select(_ => Add(new Image(new Picture("trumpet"), 250, 250)))];
    }

    public void PlayEffect()
    {
        foreach (var (trumpet, (side, y, turn, swell, seconds, delay)) in m_Trumpets.Zip(s_Places))
        {
            trumpet.KillTweens();
            trumpet.Alpha = 0;
            trumpet.Scale = new Vector2(side, 1);
            trumpet.Rotation = side * turn;
            trumpet.Position = new Vector2(side * (c_Edge + 100), y);
            trumpet.FadeTo(1, .3f);
            trumpet.MoveX(side * c_Edge, .25f).Ease(Ease.OutBack);
            trumpet.ScaleTo(new Vector2(side * swell, swell), seconds).Ease(Ease.InOutSine).Delay(delay).Loops(8, yoyo: true);
            Tween.Call(.25f + delay, () => Shoot(side, y)).LinkActive(this);
        }
        m_Rain.Play();
        AudioControler.Ins.PlayAudio(AudioControler.Trumpet);
    }

    /// <summary>Hides the trumpets, so that the popup has the stage.</summary>
    public void Hush()
    {
        foreach (var trumpet in m_Trumpets)
        {
            trumpet.KillTweens();
            trumpet.FadeTo(0, .25f).Ease(Ease.Linear);
        }
    }

    /// <summary>Lets confetti burst out of the last topic box and fly over the cheering.</summary>
    public void Burst(Vector2 box) => (Effects.Confetti with { Direction = (0, 360), Speed = (300, 1500) }).PlayBehind(m_Popup).WorldPosition = box;

    void Shoot(int side, float y) => (Effects.Confetti with { Direction = side < 0 ? (50, 85) : (95, 130) }).PlayBehind(m_Popup)
        .WorldPosition = ToWorld(new Vector2(side * (c_Edge - 60), y + 90));
}
