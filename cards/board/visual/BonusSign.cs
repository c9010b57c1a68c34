namespace Marrowick;

/// <summary>On the extra dock while it is for sale: a plus button and the price, and a film if one pays for it, too.</summary>
public sealed class BonusSign : Node
{
    readonly Node m_Plus, m_Price;
    readonly Image m_Film;

    public BonusSign()
    {
        Zoom = 1 / TableManager.Unit;
        m_Plus = Add(new Node { Position = new Vector2(0, 19) });
        m_Plus.Add(new Image(new Slab(Hue.Leaf) { Radius = 36 }, 96, 96));
        m_Plus.Add(new Image(new GlyphIcon(Glyph.Plus, Hue.Leaf), 64, 64) { Position = new Vector2(0, 5) });
        m_Film = m_Plus.Add(new Image(new FilmIcon(), 66, 66) { Position = new Vector2(54, -34) });
        m_Price = Add(new Node { Position = new Vector2(0, -83) });
        m_Price.Add(new Image(new CoinIcon(), 48, 48) { Position = new Vector2(-54, 0) });
        m_Price.Add(new Label(Letters.OnScene(44), "", 92) { Position = new Vector2(27, 0) }.Show(() => GameSetting.Ins.OpendockPrice.ToString()));
    }

    protected override void OnEnabled() => this.EverySecond(() => m_Film.SetActive(GamePlayManager.Host.TakesFilmForDock));

    /// <summary>Follows the finger: pressed down, or back with a little spring.</summary>
    public void Press(bool down)
    {
        m_Plus.KillTweens();
        if (down) m_Plus.ScaleTo(.9f, .08f);
        else m_Plus.ScaleTo(1, .18f).Ease(Ease.OutBack);
    }

    /// <summary>Bought: it jumps, spins away and leaves a free dock behind.</summary>
    public void Unlock(Action? done)
    {
        m_Plus.KillTweens();
        AudioControler.Ins.PlayAudio(AudioControler.UnLockDock1);
        m_Price.FadeTo(0, .2f);
        new Sequence()
            .Append(m_Plus.PunchScale(.3f, .5f, 6, .5f))
            .Append(m_Plus.TurnBy(-200, .3f).Ease(Ease.InQuad))
            .Join(m_Plus.ScaleTo(0, .3f).Ease(Ease.InBack))
            .On(this)
            .OnDone(() =>
            {
                SetActive(false);
                EffectControler.Ins.RunEffect("EffectUnlockDock", WorldPosition);
                AudioControler.Ins.PlayAudio(AudioControler.UnLockDock2);
                AudioControler.Ins.PlayHaptic(HapticType.Emphasis_Medium);
                done?.Invoke();
            });
    }

    /// <summary>For sale again.</summary>
    public void Reset()
    {
        this.KillTweens();
        m_Plus.KillTweens();
        m_Price.KillTweens();
        m_Plus.Zoom = m_Price.Alpha = 1;
        m_Plus.Rotation = 0;
        SetActive(true);
    }
}
