namespace Marrowick;

/// <summary>The box that closes around a complete topic: four flaps, a golden seal, and off it pops.</summary>
public class AnimEndTopic : Node
{
    const float c_Width = 212, c_Height = 270;
    const float c_ShutAfter = 1.4f, c_PopAfter = 2.4f, c_PopTime = .35f;
    const float c_Seal = 116;

    readonly Image m_Top, m_Bottom, m_Left, m_Right, m_Seal;
    Tween? m_Closing;

    public AnimEndTopic()
    {
        Zoom = 1 / TableManager.Unit;
        m_Bottom = AddFlap(BoxFlap.Edge.Bottom, c_Width, c_Height / 2, new Vector2(.5f, 0), new Vector2(0, -c_Height / 2));
        m_Top = AddFlap(BoxFlap.Edge.Top, c_Width, c_Height / 2, new Vector2(.5f, 1), new Vector2(0, c_Height / 2));
        m_Right = AddFlap(BoxFlap.Edge.Right, c_Width / 2, c_Height, new Vector2(1, .5f), new Vector2(c_Width / 2, 0));
        m_Left = AddFlap(BoxFlap.Edge.Left, c_Width / 2, c_Height, new Vector2(0, .5f), new Vector2(-c_Width / 2, 0));
        m_Seal = Add(new Image(new CoinIcon(), c_Seal, c_Seal));
        SetActive(false);
    }

    Image AddFlap(BoxFlap.Edge hinge, float width, float height, Vector2 pivot, Vector2 position) =>
        Add(new Image(new BoxFlap(hinge), width, height) { Pivot = pivot, Position = position });

    /// <summary>True while the box is in the way of new cards.</summary>
    public bool IsClosing => m_Closing is { Alive: true };

    /// <summary>Ends the animation at once, to make room.</summary>
    public void Hurry() => m_Closing?.Complete();

    /// <summary>Sets the speed at which the box closes, as a factor of the usual one.</summary>
    public void Hasten(float factor) => m_Closing?.Speed(factor);

    /// <summary>Closes the box. Calls ActionClose when it is shut, and ActionEnd when it has gone.</summary>
    public void RunAnim(Action ActionClose, Action ActionEnd)
    {
        if (!World.Current.Watched)
        {
            m_Closing = new Sequence().Wait(c_PopAfter + c_PopTime).CallAt(c_ShutAfter, ActionClose).On(this).OnDone(ActionEnd);
            return;
        }
        Open();
        m_Closing = new Sequence()
            .Insert(0, Tilt(m_Bottom, -110, .13f)).Insert(0, Tilt(m_Top, 110, .13f))
            .Insert(.21f, Tilt(m_Bottom, 0, .25f)).Insert(.21f, Tilt(m_Top, 0, .25f))
            .Insert(.28f, Swing(m_Right, 120, .2f)).Insert(.5f, Swing(m_Right, 0, .32f))
            .Insert(.7f, Swing(m_Left, -120, .2f)).Insert(.92f, Swing(m_Left, 0, .32f))
            .Insert(1.24f, Squash(.05f))
            .CallAt(c_ShutAfter, () =>
            {
                AudioControler.Ins.PlayHaptic(HapticType.Emphasis_Medium);
                ActionClose();
            })
            .Insert(c_ShutAfter, LowerSeal())
            .CallAt(1.65f, () => AudioControler.Ins.PlayAudio(AudioControler.DongDauCompleteTopic))
            .CallAt(1.75f, () => EffectControler.Ins.RunEffect("EffectSeal", WorldPosition))
            .Insert(1.75f, Squash(.09f))
            .Insert(c_PopAfter, this.ScaleTo(1.1f / TableManager.Unit, .2f))
            .Append(this.ScaleTo(0, .15f))
            .On(this)
            .OnDone(() =>
            {
                SetActive(false);
                ActionEnd();
            });
    }

    /// <summary>Stops and hides the box, without calling its actions.</summary>
    public void ResetInitialState()
    {
        this.KillTweens();
        SetActive(false);
    }

    /// <summary>Shows the box with all flaps edge on, so that nothing of it can be seen yet.</summary>
    void Open()
    {
        this.KillTweens();
        Zoom = 1 / TableManager.Unit;
        m_Top.Angles = m_Bottom.Angles = new Vector3(90, 0, 0);
        m_Left.Angles = m_Right.Angles = new Vector3(0, 90, 0);
        m_Seal.Alpha = 0;
        SetActive(true);
    }

    static Tween Tilt(Node flap, float degrees, float seconds) => flap.AnglesTo(new Vector3(degrees, 0, 0), seconds).Ease(Ease.InQuad);

    static Tween Swing(Node flap, float degrees, float seconds) => flap.AnglesTo(new Vector3(0, degrees, 0), seconds).Ease(Ease.InQuad);

    Tween Squash(float by) => this.PunchScale(new Vector2(by, -by) / TableManager.Unit, .3f, 10, .6f);

    /// <summary>Returns the motion of the seal, which rises, turns, and comes down hard.</summary>
    Tween LowerSeal()
    {
        m_Seal.Position = new Vector2(-60, 60);
        m_Seal.Rotation = 90;
        m_Seal.Zoom = 1;
        return new Sequence()
            .Append(m_Seal.FadeTo(1, .15f))
            .Join(m_Seal.MoveTo(new Vector2(-30, 70), .25f).Ease(Ease.OutCubic))
            .Join(m_Seal.ScaleTo(1.7f, .25f))
            .Join(m_Seal.TurnTo(30, .25f))
            .Append(m_Seal.MoveTo(Vector2.Zero, .1f).Ease(Ease.InQuad))
            .Join(m_Seal.ScaleTo(1, .1f).Ease(Ease.InQuad))
            .Join(m_Seal.TurnTo(0, .1f));
    }
}
