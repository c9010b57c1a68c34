namespace Marrowick;

/// <summary>
/// An ad over everything. A plain one can be closed when its seconds are over. A rewarded one can be closed at any time, but asks before,
/// because the reward would be lost.
/// </summary>
public sealed class FullScreenAd : Overlay
{
    const float c_TroubleShare = .35f;

    readonly Advert m_Advert;
    readonly bool m_IsRewarded;
    readonly Action<AdResult> m_Closed;
    readonly double m_End;
    readonly Rect m_Scene;
    readonly SlabButton m_Close;
    readonly Label m_Left;
    readonly SoundSource m_Tune = new() { Clip = "Advert" };
    bool m_IsClicked;
    SystemDialog? m_Question;

    public FullScreenAd(Advert advert, AdSpot spot, Action<AdResult> closed)
    {
        (m_Advert, m_Closed, m_IsRewarded) = (advert, closed, spot.Kind == AdKind.Rewarded);
        m_End = World.Current.Clock.RealTime + spot.Seconds;
        m_Scene = Add(new Rect().Stretch());
        if (m_IsRewarded) ShowTrouble(spot.Seconds * c_TroubleShare);
        else ShowProduct();

        var mark = Add(new Image(new Pill(), 420, 64));
        mark.SetAnchor(0, 1).Anchored = new Vector2(250, -70);
        mark.Add(new Label(Letters.OnScene(Letters.Caption), "", 380, 60).Show(() => $"{Texts.Get("Ad_Mark")} · {spot.Network}"));
        var time = Add(new Image(new Pill(), m_IsRewarded ? 360 : 96, m_IsRewarded ? 78 : 96));
        time.SetAnchor(1, 1).Anchored = new Vector2(m_IsRewarded ? -330 : -80, -70);
        m_Left = time.Add(new Label(Letters.OnScene(40), "", time.Width - 50, 70));
        m_Close = Add(new SlabButton(Hue.Cream, Glyph.Cross, 96));
        m_Close.SetAnchor(1, 1).Anchored = new Vector2(-80, -70);
        m_Close.SetListener(Back);
        ShowTimeLeft();
        if (!spot.IsMuted) m_Tune.Play();
    }

    public bool IsOver => World.Current.Clock.RealTime >= m_End;

    void ShowTrouble(float seconds)
    {
        m_Scene.Add(new Image(new AdvertGround(Hue.Plum), 0, 0)).Stretch();
        var trouble = m_Scene.Add(new Image(new Picture(m_Advert.Trouble), 460, 460) { Position = new Vector2(0, 360) });
        trouble.MoveY(420, .8f).Ease(Ease.InOutSine).Loops(-1, yoyo: true).Real();
        var customer = m_Scene.Add(new Image(new Picture(m_Advert.Customer), 420, 420) { Position = new Vector2(0, -90) });
        customer.Rotation = -7;
        customer.TurnTo(7, .45f).Ease(Ease.InOutSine).Loops(-1, yoyo: true).Real();
        var hook = m_Scene.Add(new Label(Letters.On(Hue.Plum, 120), "", 960, 180) { Position = new Vector2(0, -440) }.Say(m_Advert.Hook));
        hook.PopIn(.4f, 2).Delay(.3f).Real();
        Tween.Call(seconds, ShowProduct, real: true).Link(this);
    }

    void ShowProduct()
    {
        m_Scene.DestroyChildren();
        m_Scene.Add(new AdvertScene(m_Advert, TapAdvert)).Customer.SetActive(m_IsRewarded);
    }

    /// <summary>
    /// Counts a tap on the advert. Once the reward is earned, the tap also closes the ad, as players expect of a button that says 'Get it'.
    /// </summary>
    void TapAdvert()
    {
        m_IsClicked = true;
        if (m_IsRewarded && IsOver) Close();
    }

    protected override void OnFrame()
    {
        if (IsOver && m_Question) m_Question!.Leave(); // the reward is earned, so there is nothing to ask any more
        ShowTimeLeft();
    }

    void ShowTimeLeft()
    {
        m_Close.SetActive(m_IsRewarded || IsOver);
        var left = (int)Math.Ceiling(m_End - World.Current.Clock.RealTime);
        m_Left.Parent!.SetActive(m_IsRewarded || !IsOver);
        if (!m_IsRewarded) m_Left.Text = $"{left}";
        else m_Left.Text = IsOver ? Texts.Get("Ad_Earned") : Texts.Get("Ad_RewardIn", left);
    }

    public override void Back()
    {
        if (IsOver) Close();
        else if (m_Question) m_Question!.Leave();
        else if (m_IsRewarded)
            m_Question = Add(new SystemDialog(Texts.Get("Ad_LeaveTitle"), Texts.Get("Ad_LeaveNote"), Texts.Get("Ad_Stay"), Texts.Get("Ad_Leave"), stays =>
            {
                if (!stays) Close();
            }));
    }

    void Close()
    {
        if (!Alive) return;
        Leave();
        m_Tune.FadeOut(.2f);
        m_Closed(new AdResult(IsOver, m_IsClicked));
    }
}
