namespace Marrowick;

/// <summary>The spider on the Halloween ice, and its walks.</summary>
public sealed class SpiderBotControler : Image
{
    const float c_Size = 78;

    /// <summary>Speeds of a walk and of an escape, in points per second.</summary>
    const float c_Speed = 120, c_Flight = 420;
    const float c_TurnTime = .15f, c_StepTime = .08f;

    static readonly Spider s_Standing = new();
    static readonly Spider[] s_Steps = [new(-1), new(1)];

    float m_Walked;

    public SpiderBotControler() : base(s_Standing, c_Size, c_Size) { }

    /// <summary>Walks to this place head first, then turns upright. A new walk replaces the old one, whose action isn't called.</summary>
    public void Move(Vector2 to, Action? OnComplete, float speed = c_Speed)
    {
        this.KillTweens();
        var way = to - Position;
        if (way.Length() > 1) this.TurnTo(MathF.Atan2(way.Y, way.X) * 180 / MathF.PI + 90, c_TurnTime);
        this.MoveTo(to, way.Length() / speed).Ease(Ease.Linear).OnStep(Step).OnDone(() =>
        {
            Look = s_Standing;
            this.TurnTo(0, c_TurnTime).Ease(Ease.OutSine).OnDone(() => OnComplete?.Invoke());
        });
    }

    void Step()
    {
        m_Walked += World.Current.Clock.Delta;
        Look = s_Steps[(int)(m_Walked / c_StepTime) % 2];
    }

    /// <summary>Lets a copy of the spider run over the sky and vanish, because the ice under this one breaks.</summary>
    public void RunOff(Node sky, Vector2 to)
    {
        var spider = sky.Add(new SpiderBotControler());
        spider.WorldPosition = WorldPosition;
        spider.Move(sky.ToLocal(to), spider.Destroy, c_Flight);
        spider.FadeTo(0, .25f).Delay(.3f);
    }
}
