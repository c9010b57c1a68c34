using SkiaSharp;

namespace Marrowick;

/// <summary>The looks of a card: faces, flip, lift, tilt and short reactions to a move.</summary>
public class CardEffect : Node
{
    /// <summary>Factor on the time of a flip, which ends a little earlier than its nominal time.</summary>
    const float c_FlipPart = .9f;

    /// <summary>Part of a flip after which the card is seen edge on and changes its face.</summary>
    const float c_EdgeOn = .44f;
    const float c_LowerTime = .1f;

    /// <summary>Height of a card in the hand, in units of the board.</summary>
    const float c_LiftHeight = .12f;
    const float c_LiftScale = .06f;
    const float c_LiftTilt = 4;

    /// <summary>Degrees of tilt for each unit of the board that the card is dragged in a second.</summary>
    const float c_TiltPerSpeed = 1.1f;
    const float c_MostTilt = 16;

    static readonly SKColor s_Refusal = SKColor.Parse("#FF4B55");

    Tween? m_Flip, m_LiftTween, m_Shake;
    CardName? m_NamePanel;
    float m_Turn, m_Squash;
    bool m_Large = true, m_Under, m_InRun;

    public CardEffect(CardControler card) => CardRenderP = Add(new CardBody(card));

    /// <summary>True if the front shows. Changes only when a flip is over.</summary>
    public bool StateFace { get; private set; } = true;

    /// <summary>True while the card is lifted in the player's hand.</summary>
    public bool StateUp { get; private set; }

    public CardBody CardRenderP { get; }

    // Faces

    /// <summary>Turns the card over.</summary>
    /// <param name="speed">Speed as a factor of the usual one.</param>
    public void ChangeFace(float speed = 1) => ChangeFaceIn(DataGameManager.Ins.ScaleTimeChangeFace * c_FlipPart / speed);

    public void ChangeFaceIn(float seconds, bool sound = true)
    {
        FinishFlip();
        m_Flip = Tween.Float(0, 1, seconds, part => Turn(part, sound)).Ease(Ease.Linear).On(this).OnDone(FinishFlip);
    }

    /// <summary>Shows one moment of a flip, from 0 to 1: the card turns edge on, changes its face and lies flat again.</summary>
    void Turn(float part, bool sound)
    {
        m_Turn = part;
        if (part >= c_EdgeOn && CardRenderP.FaceUp == StateFace)
        {
            CardRenderP.Turn(!StateFace);
            if (sound) AudioControler.Ins.PlayAudio(AudioControler.ChangeFaceCard, 1);
        }
        Pose();
    }

    void FinishFlip()
    {
        if (m_Flip == null) return;
        m_Flip.Kill();
        m_Flip = null;
        m_Turn = 0;
        ShowFace(!StateFace);
    }

    public void ChangeFaceInstant(bool face)
    {
        FinishFlip();
        ShowFace(face);
    }

    void ShowFace(bool face)
    {
        StateFace = face;
        if (CardRenderP.FaceUp != face) CardRenderP.Turn(face);
        Pose();
    }

    // In the hand

    /// <summary>Lifts a resting card, lowers a lifted one.</summary>
    public void UpCard() => UpCard(false, 0, 1);

    /// <param name="index">Place of the card in the picked run, whose cards rise one after the other.</param>
    public void UpCard(bool group, int index, int total)
    {
        StateUp = !StateUp;
        if (StateUp) m_InRun = group && total > 1;
        m_LiftTween?.Kill();
        m_LiftTween = StateUp
            ? Tween.To(() => CardRenderP.Lift, SetLift, 1, DataGameManager.Ins.TimeUpCard).Ease(Ease.OutBack).Delay(.04f * index).On(this)
            : Tween.To(() => CardRenderP.Lift, SetLift, 0, c_LowerTime).Ease(Ease.InOutSine).On(this);
        if (!StateUp && Rotation != 0) this.TurnTo(0, .3f).Ease(Ease.OutBack);
        Dress(true);
    }

    void SetLift(float lift)
    {
        CardRenderP.Lift = lift;
        Pose();
    }

    /// <summary>Leans the card into the motion of the hand. Must be called in each frame.</summary>
    /// <param name="speed">Speed of the hand in units of the board per second.</param>
    public void ApplyCardTilt(bool direction, float speed)
    {
        var wanted = MathF.Min(speed * c_TiltPerSpeed, c_MostTilt) * (direction ? -1 : 1);
        Rotation = float.Lerp(Rotation, wanted, Math.Clamp(World.Current.Clock.Delta * 10, 0, 1));
    }

    /// <summary>Lets the card land with its weight: it flattens a little, throws up dust and springs back.</summary>
    public void Land()
    {
        if (!World.Current.Watched || !Active) return;
        if (m_Large)
        {
            AudioControler.Ins.PlayAudio(AudioControler.DropCard, 1);
            EffectControler.Ins.RunEffect("EffectLand", WorldPosition - new Vector2(0, CardBody.Height / 2));
        }
        Tween.Float(1, 0, .34f, squash => { m_Squash = squash; Pose(); }).Ease(Ease.Linear).Link(this);
    }

    void Pose()
    {
        var lift = CardRenderP.Lift;
        var open = m_Turn < c_EdgeOn ? m_Turn / c_EdgeOn : (1 - m_Turn) / (1 - c_EdgeOn);
        var angle = 90 * open * open;
        var arc = MathF.Sin(m_Turn * MathF.PI);
        var squash = .06f * m_Squash * MathF.Cos((1 - m_Squash) * 3 * MathF.PI);
        var scale = (1 + c_LiftScale * lift) * (1 + .1f * arc) / TableManager.Unit;
        CardRenderP.Position = new Vector2(0, c_LiftHeight * lift + .2f * arc - squash * 1.8f);
        CardRenderP.Scale = new Vector2(scale * (1 + squash), scale * (1 - squash));
        CardRenderP.Angles = new Vector3(0, angle, angle / 9 + (m_InRun ? 0 : c_LiftTilt * lift));
    }

    // Name of the topic above the card

    public void OpenNameTopicHover(string text)
    {
        if (!World.Current.Watched) return;
        m_NamePanel ??= Add(new CardName());
        m_NamePanel.Open(text);
    }

    public void CloseNameTopic() => m_NamePanel?.Close();

    // Short reactions

    /// <summary>Shakes the card from side to side.</summary>
    public void ShakeCard()
    {
        m_Shake?.Kill();
        Rotation = 0;
        m_Shake = this.ShakeMove(.4f, new Vector2(.22f, 0), 16, 32).Ease(Ease.InOutSine);
    }

    /// <summary>Flashes the card red for a moment.</summary>
    public void EffectHit()
    {
        if (!World.Current.Watched) return;
        Tween.Float(0, 1, .4f, part =>
        {
            CardRenderP.Flash = s_Refusal.WithAlpha((byte)(90 * MathF.Sin(part * MathF.PI)));
            World.Current.Touch();
        }).Ease(Ease.Linear).Link(this);
    }

    /// <summary>Lets a stripe of light run over the front.</summary>
    public void EffectShine()
    {
        if (!World.Current.Watched) return;
        Tween.Float(0, 1, .4f, part =>
        {
            CardRenderP.Shine = part;
            World.Current.Touch();
        }).Link(this);
    }

    // How reachable it looks

    /// <summary>Shows the whole card (large), or a covered one of which only the upper edge can be seen (small).</summary>
    public void ChangeStateIcon(bool large)
    {
        m_Large = large;
        Dress(true);
    }

    public void ChangeStateIconNoAnim(bool large)
    {
        m_Large = large;
        Dress(false);
    }

    /// <summary>Shades a card that can be seen whole but not taken: an older one of the ready row, a lower one of an open pile.</summary>
    public void ActiveShadowFaceACard(bool active, bool animate)
    {
        m_Under = active;
        Dress(animate);
    }

    void Dress(bool animate) => CardRenderP.Dress(Shade, !m_Large, animate ? .3f : 0);

    CardShade Shade
    {
        get
        {
            if (StateUp) return CardShade.PickedUp;
            if (!m_Large) return CardShade.Covered;
            return m_Under ? CardShade.Under : CardShade.Pickable;
        }
    }

    /// <summary>Writes the count on a title card, as "3/8".</summary>
    public void ShowCount(int collected, int needed) => CardRenderP.Write(collected, needed);

    /// <summary>Resets the looks for the pool: face up, at rest and free.</summary>
    public void Reset()
    {
        m_Flip = m_LiftTween = null;
        this.KillTweens();
        m_NamePanel?.Hide();
        StateUp = m_Under = m_InRun = false;
        m_Large = true;
        m_Turn = m_Squash = 0;
        Position = Vector2.Zero;
        Angles = Vector3.Zero;
        CardRenderP.Reset();
        ShowFace(true);
        Dress(false);
    }
}
