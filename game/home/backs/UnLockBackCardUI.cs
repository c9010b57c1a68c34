namespace Marrowick;

/// <summary>Shows a card back that a won level has brought. Used or kept for later, it flies to the play button.</summary>
public sealed class UnLockBackCardUI : PopupUI
{
    const float c_Wide = 330, c_Tall = 426;

    readonly Image m_Card;
    readonly TextButton m_Use;
    readonly TextButton m_Later;

    public UnLockBackCardUI() : base("NewCardBack", 880, 1040, Hue.Lagoon)
    {
        Sheet.Add(new Image(new OfferPanel(Hue.Lagoon), 760, 640)).At(60, 110);
        m_Card = Sheet.Add(new Image(null, c_Wide, c_Tall)).At(440 - c_Wide / 2, 216);
        m_Later = Sheet.Add(new TextButton(Hue.Lagoon, "Update_Later", 360)).At(70, 810);
        m_Use = Sheet.Add(new TextButton(Hue.Leaf, "UseNow", 360)).At(450, 810);
        m_Later.SetListener(() => Close(c_FadeTime));
    }

    public override void Open()
    {
        base.Open();
        var looks = VisualGamePlayManager.Ins;
        var back = looks.NewBackCard;
        looks.NewBackCard = null;
        if (back == null) return;
        m_Card.Look = back.BackCardNormal;
        m_Use.SetListener(() =>
        {
            looks.ChangeBackCard(back.key);
            Close(c_FadeTime);
        });
        m_Card.KillTweens();
        (m_Card.Zoom, m_Card.Alpha) = (2, 0);
        m_Card.FadeTo(1, .25f).Delay(.1f).OnStart(() => AudioControler.Ins.PlayAudio(AudioControler.UnLockBackCard));
        m_Card.ScaleTo(1, .25f).Ease(Ease.OutBack).Delay(.1f).OnDone(() => Effects.Burst.PlayOn(m_Card));
    }

    public override void Close(float delayTime)
    {
        if (!Leaving && m_Card.Look is { } look && UIManager.Ins.GetUI<HomeUI>() is { Active: true } home)
            home.Add(new PrizeFlight(look, m_Card.WorldPosition, () => home.PlayButton.WorldPosition, 1, (_, _) => home.ButtonVFXPlay(), 150));
        base.Close(delayTime);
    }
}
