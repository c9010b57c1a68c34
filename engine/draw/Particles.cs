/*
 * Runs an emitter: Play starts the countdown and throws the burst, OnFrame throws the steady
 * stream and moves what flies, and OnDraw paints it. They share m_Flying, whose first m_Count
 * entries are alive, and m_Left, the seconds of throwing that remain. Play must come before the
 * first OnFrame, or a node with DestroyWhenDone destroys itself at once.
 */
namespace Marrowick.Engine;

/// <summary>Throws many small pictures around itself.</summary>
public class Particles : Node
{
    readonly ParticleLook m_Look;
    Particle[] m_Flying = new Particle[16];
    int m_Count;
    int m_Thrown;
    /// <summary>
    /// Particles owed by the rate; the fraction below 1 carries over to the next frame.
    /// </summary>
    float m_Due;
    float m_Left;
    bool m_IsIdle;

    public Particles(ParticleLook look) => m_Look = look;

    static Xorshift Chance => World.Current.SparkRandom;

    /// <summary>True while particles are thrown, or some still fly.</summary>
    public bool Playing => m_Count > 0 || m_Left > 0;

    /// <summary>True if the node destroys itself once everything has landed, or its screen was hidden.</summary>
    public bool DestroyWhenDone { get; init; }

    struct Particle
    {
        public Vector2 Place, Speed;
        public float Age, Life, Size, Angle, Spin;
        public int Shape;
    }

    public Particles Play()
    {
        m_Left = m_Look.Duration > 0 ? m_Look.Duration : float.PositiveInfinity;
        m_IsIdle = World.Current.Idles || float.IsPositiveInfinity(m_Left);
        m_Due = 0;
        for (var i = 0; i < m_Look.Burst; i++) Throw();
        // With a burst alone there is nothing left to throw, so Playing ends with the last
        // particle.
        if (m_Look.Rate <= 0) m_Left = 0;
        World.Current.Touch();
        return this;
    }

    /// <summary>Throws no more particles. Those that fly go on to their end.</summary>
    public void Stop() => m_Left = 0;

    void Throw()
    {
        if (m_Count == m_Flying.Length) Array.Resize(ref m_Flying, m_Count * 2);
        var (sin, cos) = MathF.SinCos(Pick(m_Look.Direction) * MathF.PI / 180);
        m_Flying[m_Count++] = new Particle
        {
            Place = new Vector2(Chance.Float(-.5f, .5f), Chance.Float(-.5f, .5f)) * m_Look.Area,
            Speed = new Vector2(cos, sin) * Pick(m_Look.Speed),
            Life = Pick(m_Look.Life),
            Size = Pick(m_Look.Size),
            Angle = m_Look.Spin == default ? 0 : Chance.Float(0, 360),
            Spin = Pick(m_Look.Spin),
            Shape = m_Thrown++ % m_Look.Shapes.Count,
        };
    }

    float Pick((float Least, float Most) range) => Chance.Float(range.Least, range.Most);

    protected internal override void OnFrame()
    {
        if (!Playing)
        {
            if (DestroyWhenDone) Destroy();
            return;
        }
        // An endless emitter pauses while unseen; one with an end runs on, so that it can finish.
        if (float.IsPositiveInfinity(m_Left) && !IsSeen) return;
        var seconds = World.Current.Clock.Delta;
        if (m_Left > 0)
        {
            // Only the time left counts: at a rate of 60, a frame of .1 s with .05 s left adds 3,
            // not 6.
            m_Due += MathF.Min(seconds, m_Left) * m_Look.Rate;
            m_Left -= seconds;
            for (; m_Due >= 1; m_Due--) Throw();
        }
        if (m_Count == 0) return;
        // The power makes drag independent of the frame rate: .5 keeps half the speed after one
        // second, however many frames it took.
        var kept = MathF.Pow(1 - Math.Clamp(m_Look.Drag, 0, .999f), seconds);
        for (var i = m_Count - 1; i >= 0; i--)
        {
            ref var particle = ref m_Flying[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life)
            {
                // The last particle fills the gap. Going backwards, it has already moved in this
                // frame, so none is skipped or moved twice.
                particle = m_Flying[--m_Count];
                continue;
            }
            particle.Speed *= kept;
            particle.Speed.Y -= m_Look.Gravity * seconds;
            particle.Place += particle.Speed * seconds;
            particle.Angle += particle.Spin * seconds;
        }
        World.Current.Touch(m_IsIdle);
    }

    protected internal override void OnDisabled()
    {
        m_Left = 0;
        m_Count = 0;
    }

    protected internal override void OnDraw(Painter painter)
    {
        for (var i = 0; i < m_Count; i++)
        {
            ref var particle = ref m_Flying[i];
            var life = particle.Age / particle.Life;
            // Scale against the box of the largest size: 20 of 32, halfway to a Grow of 2, gives
            // 1.5 * 20 / 32 = .94.
            var size = (1 + (m_Look.Grow - 1) * life) * (life < m_Look.PopIn ? life / m_Look.PopIn : 1) * particle.Size / m_Look.Size.Most;
            var flip = m_Look.Flutter > 0 ? MathF.Cos((particle.Age * m_Look.Flutter + particle.Shape * .37f) * MathF.Tau) : 1;
            var alpha = life > 1 - m_Look.FadeOut ? (1 - life) / m_Look.FadeOut : 1;
            var box = m_Look.Size.Most;
            // Height counts upwards in Place but downwards for the painter, hence the minus.
            painter.Turn(particle.Place.X, -particle.Place.Y, particle.Angle, size, size * flip);
            painter.Draw(m_Look.Shapes[particle.Shape], -box / 2, -box / 2, box, box, alpha: alpha);
        }
    }
}
