using System.Collections;

namespace Marrowick;

/// <summary>The ladybug on the screen: it walks, flies and flutters.</summary>
public class LadybugControler : Node
{
    const float c_Size = 150;

    /// <summary>Where the ladybug sits, from the middle of a dock: the picture of the card stays free.</summary>
    static readonly Vector2 s_Seat = new(50, -72);

    /// <summary>Turns the picture, which looks to the upper left, so that it looks up as the node does.</summary>
    const float c_PictureTurn = -32;
    public const float FlyTime = 1.2f;
    const float c_WalkTime = 3, c_RestTime = .5f;

    /// <summary>Distance of the shadow below the body: at rest, fluttering and in flight.</summary>
    const float c_RestHeight = 8, c_FlutterHeight = 30, c_FlyHeight = 46;

    readonly Node m_Body;
    readonly Image m_Shadow, m_LeftWing, m_RightWing;
    Routine? m_FlightAfterWalk;
    float m_Height = c_RestHeight, m_Walked;

    /// <summary>True while the ladybug flies, until it has folded its wings again.</summary>
    public bool IsFlying { get; private set; }

    /// <summary>True while the ladybug waits beside the count of moves, or flies there.</summary>
    public bool IsWaiting { get; private set; }

    public LadybugControler()
    {
        Zoom = .8f / TableManager.Unit;
        Layer = Layers.Moving;
        m_Shadow = Add(new Image(new BeetleShadow(), c_Size * .7f, c_Size * .7f));
        m_Body = Add(new Node { Name = "Body" });
        m_LeftWing = m_Body.Add(new Image(new BeetleWing(), 52, 116) { Pivot = new Vector2(.5f, 1), Position = new Vector2(-16, 22) });
        m_RightWing = m_Body.Add(new Image(new BeetleWing(), 52, 116) { Pivot = new Vector2(.5f, 1), Position = new Vector2(16, 22) });
        m_Body.Add(new Image(new Picture("lady-beetle", false), c_Size, c_Size) { Rotation = c_PictureTurn });
        Pose();
    }

    /// <summary>Lets the ladybug walk in along a curve, rest, and fly to its waiting place.</summary>
    public void RunIdel(Vector2 StartMove, Vector2 EndMove)
    {
        WorldPosition = StartMove;
        var middle = (StartMove + EndMove) / 2 + new Vector2(0, .5f * TableManager.Unit);
        Head(this.Path([ToParent(middle), ToParent(EndMove)], c_WalkTime).Ease(Ease.Linear))
            .OnStep(() => m_Walked += World.Current.Clock.Delta)
            .OnDone(() => m_FlightAfterWalk ??= Run(FlyAfterRest()));
    }

    IEnumerator FlyAfterRest()
    {
        yield return c_RestTime;
        m_FlightAfterWalk = null;
        FlyToIdel();
    }

    /// <summary>Flies to a dock and settles there, head up. A moment later the ladybug flutters once.</summary>
    public void FlyToDock(Vector2 position)
    {
        m_FlightAfterWalk?.Stop();
        m_FlightAfterWalk = null;
        IsWaiting = false;
        Fly(position + s_Seat, () => Rise(c_FlutterHeight, .2f).Delay(1).Loops(2, yoyo: true));
        this.TurnTo(0, .5f).Delay(FlyTime - .5f);
    }

    public void FlyToIdel()
    {
        IsWaiting = true;
        Fly(GamePlayManager.Bar.EndFly.WorldPosition);
    }

    /// <summary>Flies to this place. Does nothing if the ladybug sits there already.</summary>
    void Fly(Vector2 position, Action? then = null)
    {
        var goal = ToParent(position);
        var way = goal - Position;
        if (way.Length() < .01f) return;
        this.KillTweens();
        IsFlying = true;
        this.TurnTo(Heading(way), .3f);
        Rise(c_FlyHeight, .25f);
        this.Path([(Position + goal) / 2 + new Vector2(0, .8f), goal], FlyTime).Ease(Ease.InOutQuad).OnDone(() =>
            Rise(c_RestHeight, .3f).OnDone(() =>
            {
                IsFlying = false;
                then?.Invoke();
            }));
    }

    Vector2 ToParent(Vector2 world) => Parent!.ToLocal(world);

    static float Heading(Vector2 way) => MathF.Atan2(way.Y, way.X) * 180 / MathF.PI - 90;

    /// <summary>Turns the ladybug to where it walks.</summary>
    Tween Head(Tween walk)
    {
        var last = Position;
        return walk.OnStep(() =>
        {
            var way = Position - last;
            last = Position;
            if (way.LengthSquared() > 1e-8f) Rotation = Heading(way);
        });
    }

    Tween Rise(float height, float seconds) => Tween.To(() => m_Height, value => m_Height = value, height, seconds)
        .OnStep(Pose).On(this); // also at the last step: at a low frame rate the wings would stay half open

    /// <summary>Updates legs and wings while the ladybug moves.</summary>
    protected override void OnFrame()
    {
        if (IsFlying || this.IsTweening()) Pose();
    }

    void Pose()
    {
        var air = Math.Clamp((m_Height - c_RestHeight) / (c_FlyHeight - c_RestHeight), 0, 1);
        var beat = (float)Math.Sin(World.Current.Clock.Time * 60) * 16;
        m_LeftWing.Alpha = m_RightWing.Alpha = air;
        m_LeftWing.Rotation = -(38 + beat) * air;
        m_RightWing.Rotation = (38 + beat) * air;
        m_Body.Rotation = IsFlying ? 0 : MathF.Sin(m_Walked * 18) * 5;
        m_Body.Zoom = 1 + .22f * air;
        var (sin, cos) = MathF.SinCos(-Rotation * MathF.PI / 180);
        m_Shadow.Position = new Vector2(sin, -cos) * m_Height;
        m_Shadow.Alpha = 1 - .45f * air;
    }
}
