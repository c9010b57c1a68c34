namespace Marrowick;

/// <summary>The hand that shows what to tap or drag.</summary>
public sealed class TutorialControl : Singleton<TutorialControl>
{
    /// <summary>Offset from the middle of the hand to its fingertip.</summary>
    static readonly Vector2 s_Tip = new(-22, 62);

    /// <summary>Seconds in which the hand fades when the player begins a move. It must not cover what they do.</summary>
    const float c_Leave = .12f;

    readonly Image m_Hand;
    readonly Node m_Ghosts;

    /// <summary>Starts what the hand shows now, from where things lie.</summary>
    Action? m_Loop;

    /// <summary>Height of the window and direction of reading at the last start. If they change, the hand must start anew.</summary>
    (float, bool) m_Layout;

    public TutorialControl()
    {
        Stretch();
        BlocksInput = false;
        m_Ghosts = Add(new Node { Layer = Layers.Top, Order = 1 });
        m_Hand = Add(new Image(new Picture("backhand-index-pointing-up"), 150, 150) { Layer = Layers.Top, Order = 2 });
        m_Hand.SetActive(false);
    }

    /// <summary>Shows how to make this move, again and again until <see cref="StopHandLoop"/> is called.</summary>
    public void Show(ShownMove move) => Begin(() =>
    {
        if (move.To == null) HandClickLoop(move.Start);
        else HandDragLoop(move.Start, move.End, move.Cards);
    });

    /// <summary>Taps at the middle of this thing, again and again until <see cref="StopHandLoop"/> is called.</summary>
    public void Show(Rect thing) => Begin(() => HandClickLoop(thing.WorldMiddle));

    void Begin(Action loop)
    {
        m_Loop = loop;
        m_Layout = Layout;
        loop();
    }

    (float, bool) Layout => (Height, World.Current.Get<Language>().RightToLeft);

    protected override void OnLate()
    {
        if (m_Loop != null && m_Layout != Layout) Begin(m_Loop);
    }

    public Rect Hand => m_Hand;

    /// <summary>Where the fingertip is, or null while no hand is shown.</summary>
    public Vector2? PointsAt => m_Loop != null && m_Hand.Active ? m_Hand.WorldPosition + s_Tip : null;

    void HandClickLoop(Vector2 position)
    {
        ShowHand(position);
        m_Hand.FadeTo(1, .2f);
        new Sequence()
            .Append(m_Hand.ScaleTo(.8f, .15f))
            .Call(() => BoardEffects.SmallBurst.PlayOn(m_Ghosts).WorldPosition = position)
            .Append(m_Hand.ScaleTo(1, .2f).Ease(Ease.OutBack))
            .Wait(.85f)
            .Loops(-1).On(m_Hand);
    }

    /// <summary>Lets the hand take hold, drag and let go. Copies of the cards go along; the cards themselves stay for the player.</summary>
    void HandDragLoop(Vector2 from, Vector2 to, IEnumerable<CardControler> cards)
    {
        ShowHand(from);
        foreach (var card in cards)
        {
            var ghost = m_Ghosts.Add(new CardBody(card) { Zoom = 1, Position = card.WorldPosition - from });
            var shade = card.Effect.CardRenderP.Shade;
            ghost.Renew();
            ghost.Dress(shade, shade == CardShade.Covered, 0);
        }
        m_Ghosts.WorldPosition = from;
        m_Ghosts.Alpha = 0;
        var seconds = .3f + Vector2.Distance(from, to) / 1400;
        new Sequence()
            .Append(m_Hand.FadeTo(1, .2f))
            .Append(m_Hand.ScaleTo(.8f, .15f))
            .Join(m_Ghosts.FadeTo(.75f, .15f))
            .Append(m_Hand.MoveWorld(to - s_Tip, seconds).Ease(Ease.InOutSine))
            .Join(m_Ghosts.MoveWorld(to, seconds).Ease(Ease.InOutSine))
            .Append(m_Hand.ScaleTo(1, .15f))
            .Append(m_Hand.FadeTo(0, .25f))
            .Join(m_Ghosts.FadeTo(0, .25f))
            .Call(() => (m_Hand.WorldPosition, m_Ghosts.WorldPosition) = (from - s_Tip, from))
            .Wait(.35f)
            .Loops(-1).On(m_Hand);
    }

    void ShowHand(Vector2 at)
    {
        m_Hand.KillTweens();
        m_Ghosts.KillTweens();
        m_Ghosts.DestroyChildren();
        m_Hand.SetActive(true);
        m_Hand.Alpha = 0;
        m_Hand.Zoom = m_Ghosts.Alpha = 1;
        m_Hand.WorldPosition = at - s_Tip;
    }

    public void StopHandLoop()
    {
        if (m_Loop == null) return;
        m_Loop = null;
        m_Hand.KillTweens();
        m_Hand.Fade(false, c_Leave);
        m_Ghosts.FadeTo(0, c_Leave).OnDone(m_Ghosts.DestroyChildren);
    }

    protected override void OnDisabled() => StopHandLoop();
}
