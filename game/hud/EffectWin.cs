namespace Marrowick;

/// <summary>Poppers in both lower corners, and the confetti they shoot.</summary>
public sealed class EffectWin : Rect
{
    const float c_Edge = World.Width / 2 - 112;

    readonly Rect m_Popup;
    readonly Image[] m_Poppers;
    readonly Particles m_Rain;

    /// <param name="popup">Covers what the poppers shoot, so that it can be read.</param>
    /// <param name="rain">Falls behind it, too.</param>
    public EffectWin(Rect popup, Particles rain)
    {
        m_Popup = popup;
        m_Rain = rain;
        BlocksInput = false;
        FollowsReader = false;
        m_Poppers = [AddPopper(1), AddPopper(-1)];
    }

    Image AddPopper(int side) => Add(new Image(new Picture("party-popper"), 250, 250) { Scale = new Vector2(side, 1) });

    public void PlayEffect()
    {
        for (var i = 0; i < m_Poppers.Length; i++)
        {
            var side = i == 0 ? -1 : 1;
            var popper = m_Poppers[i];
            popper.KillTweens();
            popper.Scale = new Vector2(-side, 1);
            popper.Position = new Vector2(side * (c_Edge + 300), -610);
            popper.MoveX(side * c_Edge, .25f).Ease(Ease.OutBack);
            popper.ScaleTo(new Vector2(-side * 1.16f, 1.16f), .27f).Ease(Ease.InOutSine).Delay(.25f + .1f * i).Loops(8, yoyo: true);
            Tween.Call(.2f + .12f * i, () => Shoot(side)).LinkActive(this);
            Tween.Call(1.1f + .2f * i, () => Shoot(side)).LinkActive(this);
        }
        m_Rain.Play();
        AudioControler.Ins.PlayAudio(AudioControler.Trumpet);
    }

    /// <summary>The last box bursts, and what was in it flies over the cheering.</summary>
    public void Burst(Vector2 box) => (Effects.Confetti with { Direction = (0, 360), Speed = (300, 1500) }).PlayBehind(m_Popup).WorldPosition = box;

    void Shoot(int side) =>
        (Effects.Confetti with { Direction = side < 0 ? (50, 85) : (95, 130) }).PlayBehind(m_Popup, new Vector2(side * (c_Edge - 60), -520));
}
