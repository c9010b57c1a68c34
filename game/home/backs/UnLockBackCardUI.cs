namespace Marrowick;

/// <summary>Shows a card back that a won level has brought. Used or kept for later, it flies to the play button.</summary>
public sealed class UnLockBackCardUI : PopupUI
{
    const float c_Wide = 330, c_Tall = 426;

    readonly Rect m_Goods;
    readonly TextButton m_Use;
    readonly TextButton m_Later;
    Image? m_Card;

    public UnLockBackCardUI() : base("NewCardBack", 880, 1040, Hue.Lagoon)
    {
        Sheet.Add(new Image(new OfferPanel(Hue.Lagoon), 760, 640)).At(60, 110);
        m_Goods = Sheet.Add(new Rect(c_Wide, c_Tall) { FollowsReader = false }).At(440 - c_Wide / 2, 216);
        m_Later = Sheet.Add(new TextButton(Hue.Lagoon, "Update_Later", 360)).At(70, 810);
        m_Use = Sheet.Add(new TextButton(Hue.Leaf, "UseNow", 360)).At(450, 810);
        m_Later.SetListener(() => Close(c_FadeTime));
    }

    /// <summary>Hides the top bar, whose way to the shop would take the question away.</summary>
    public override TopBar? Bar => TopBar.Hidden;

    public override void Open()
    {
        base.Open();
        Label.Match(m_Later.Label, m_Use.Label);
        var looks = VisualGamePlayManager.Ins;
        var back = looks.NewBackCard;
        looks.NewBackCard = null;
        if (back == null) return;
        m_Use.SetListener(() =>
        {
            looks.ChangeBackCard(back.key);
            Close(c_FadeTime);
        });
        m_Goods.DestroyChildren();
        var front = m_Goods.Add(new Image(null, c_Wide, c_Tall));
        var card = m_Card = m_Goods.Add(new Image(back.BackCardNormal, c_Wide, c_Tall) { Zoom = 2, Alpha = 0 });
        card.FadeTo(1, .25f).Delay(.1f).OnStart(() => AudioControler.Ins.PlayAudio(AudioControler.UnLockBackCard));
        card.ScaleTo(1, .25f).Ease(Ease.OutBack).Delay(.1f).OnDone(() =>
        {
            Effects.Burst.PlayOn(card);
            if (back.BackCardNormal.Frame is not { } frame) return;
            front.Look = new CardFront("strawberry") { Frame = frame };
            Spread(front, 150, -12);
            Spread(card, -60, 5);
        });
    }

    /// <summary>Moves a card aside, so that the new front that comes with a back can be seen, too.</summary>
    static void Spread(Image card, float by, float turn)
    {
        card.MoveX(by, .35f).Ease(Ease.OutBack);
        card.TurnTo(turn, .35f).Ease(Ease.OutBack);
    }

    public override void Close(float delayTime)
    {
        if (!Leaving && m_Card is { Look: { } look } card && UIManager.Ins.GetUI<HomeUI>() is { Active: true } home)
            home.Add(new PrizeFlight(look, card.WorldPosition, () => home.PlayButton.WorldPosition, 1, (_, _) => home.ButtonVFXPlay(), 150));
        base.Close(delayTime);
    }
}
