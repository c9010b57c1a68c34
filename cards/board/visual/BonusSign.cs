namespace Marrowick;

/// <summary>
/// Sign on the extra dock while it is for sale: padlock, plus button and price, and an icon if a rewarded ad opens it, too.
/// </summary>
public sealed class BonusSign : Node
{
    static readonly Vector2 s_LockPlace = new(0, 78);

    readonly Node m_Plus, m_Price;
    readonly Image m_AdIcon, m_Lock;

    public BonusSign()
    {
        Zoom = 1 / TableManager.Unit;
        m_Lock = Add(new Image(new PadlockIcon(KeyHue.Yellow), 76, 76) { Position = s_LockPlace });
        m_Plus = Add(new Node { Position = new Vector2(0, -8) });
        m_Plus.Add(new Image(new Slab(Hue.Leaf) { Radius = 32 }, 84, 84));
        m_Plus.Add(new Image(new GlyphIcon(Glyph.Plus, Hue.Leaf), 56, 56) { Position = new Vector2(0, 5) });
        m_AdIcon = m_Plus.Add(new Image(new AdIcon(), 62, 62) { Position = new Vector2(50, -26) });
        m_Price = Add(new Node { Position = new Vector2(0, -83) });
        m_Price.Add(new Image(new CoinIcon(), 48, 48) { Position = new Vector2(-54, 0) });
        m_Price.Add(new Label(Letters.OnScene(44), "", 92) { Position = new Vector2(27, 0) }.Show(() => GameSetting.Ins.OpendockPrice.ToString()));
    }

    protected override void OnEnabled() => this.EverySecond(() => m_AdIcon.SetActive(GamePlayManager.Host.TakesAdForDock));

    /// <summary>Shows the button pressed while the padlock rocks, or lets it spring back.</summary>
    public void Press(bool down)
    {
        m_Plus.KillTweens();
        m_Lock.KillTweens();
        m_Lock.Rotation = 0;
        if (down) m_Lock.Sway(10, .2f);
        if (down) m_Plus.ScaleTo(.9f, .08f);
        else m_Plus.ScaleTo(1, .18f).Ease(Ease.OutBack);
    }

    public void Wave() => m_Plus.Rest().PunchScale(.18f, .7f, 3).Delay(.3f);

    /// <summary>Lets the padlock jump, spring open and vanish, because the dock was bought.</summary>
    public void Unlock(Action? done)
    {
        m_Plus.KillTweens();
        AudioControler.Ins.PlayAudio(AudioControler.UnLockDock1);
        m_Price.FadeTo(0, .2f);
        m_Plus.ScaleTo(0, .2f).Ease(Ease.InBack);
        new Sequence()
            .Append(m_Lock.MoveTo(Vector2.Zero, .2f)).Join(m_Lock.ScaleTo(1.5f, .2f))
            .Append(m_Lock.PunchScale(.3f, .25f, 8, .5f)).Join(m_Lock.PunchTurn(10, .25f, 8))
            .Call(() => m_Lock.Look = new PadlockIcon(KeyHue.Yellow, Open: true))
            .Append(m_Lock.TurnTo(30, .2f).Ease(Ease.OutBack))
            .Append(m_Lock.FadeTo(0, .15f))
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

    /// <summary>Shows the sign again, because the dock is for sale again.</summary>
    public void Reset()
    {
        this.KillTweens();
        m_Plus.KillTweens();
        m_Price.KillTweens();
        m_Lock.KillTweens();
        m_Plus.Zoom = m_Lock.Zoom = m_Lock.Alpha = m_Price.Alpha = 1;
        m_Lock.Rotation = 0;
        m_Lock.Position = s_LockPlace;
        m_Lock.Look = new PadlockIcon(KeyHue.Yellow);
        SetActive(true);
    }
}
